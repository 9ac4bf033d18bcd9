/*
 * Adds to PlayerProgressionData what MainMenuDebugHandler calls for its keys: unlocking
 * everything, erasing everything, and erasing the statistics. The methods change the loaded
 * objects and the save together, through the SaveSystem and the lists of blessings, dice and
 * sentinels. The title has to be loaded again afterwards to show the result, which the caller
 * does.
 */
using Tallbrook;

namespace Ondrel;

/// <summary>What the developers' keys on the title do to a profile.</summary>
public static class ProfileAids
{
    private static SaveSystem Saves => SaveSystem.Instance;

    extension(PlayerProgressionData profile)
    {
        /// <summary>Whom a developer unlocks: everybody who can be played.</summary>
        public IEnumerable<Character> UnlockedCharactersDevelopment => CharactersList.Instance.Playable;

        public void UnlockAllProgression()
        {
            foreach (var character in profile.UnlockedCharactersDevelopment)
            {
                var progression = character.CharacterProgression;
                progression.CharacterUnlocked = true;
                // The amount is read from one character's progression and given to all, whichever
                // character is being unlocked.
                progression.CharacterXP = profile.VevuvuCharacter.CharacterProgression.GetXPSumAmount();
                progression.OndrelHeartReached = true;
                foreach (var ladder in DifficultyLevels.Instance.Both)
                {
                    var progress = progression.On(ladder);
                    // The hidden level is taken from the ladder itself, so the two ladders may
                    // differ in height.
                    progress.UnlockedLevel = ladder.HiddenLevel;
                    progress.IsTopDefeated = true;
                    progress.IsHiddenLevelDefeated = true;
                }
                progression.Anomaly.CurrentLevel = 0;
                progression.Ondrel.CurrentLevel = 1;
                progression.MaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime = true;
                // Saved once for each character, after all its values are set; what is set later
                // would be missing from the save.
                Saves.SaveCharacterProgression(character);
            }
            OmensListsList.Instance.SetAllBlessingsToDiscovered();
            DicesRewardsListsList.Instance.SetAllDiceToDiscovered();
            CompanionsListsList.Instance.SetAllSentinelsDiscovered();
        }

        public void EraseAllProgression()
        {
            // Deleted first and loaded second, so that the profile in memory takes on the emptied
            // state. The other way round, it would keep the old values.
            Saves.DeletePlayerProgression();
            profile.LoadPlayerProgression();
            OmensListsList.Instance.SetAllBlessingsToUndiscoveredOrLocked();
            DicesRewardsListsList.Instance.SetAllDiceToUndiscoveredOrLocked();
            CompanionsListsList.Instance.SetAllCompanionsToUndiscoveredOrLocked();
            // Written separately, so that the flag reads false whatever the deletion covers.
            Saves.IsOndrelDefeated.Save(value: false);
        }

        /// <summary>The history of runs stays.</summary>
        public void EraseStatistics()
        {
            // Goes over the static groups of CharacterStatistics; the profile it is called on
            // plays no part.
            foreach (var group in CharacterStatistics.All)
                group.EraseStatistics();
        }
    }
}
