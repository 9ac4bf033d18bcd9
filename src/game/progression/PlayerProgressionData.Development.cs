/*
 * Opens or wipes a whole profile at once, for trying things out. Both ways change the characters'
 * progression as well as the discovery states of blessings, dice and sentinels, which are kept in
 * lists of their own and must be set separately.
 */
using Tallbrook;

namespace Ondrel;

/// <summary>What the developers' keys on the title do to a profile.</summary>
public sealed partial class PlayerProgressionData
{
    /// <summary>
    /// These are all playable characters, whether or not they are unlocked.
    /// </summary>
    public IEnumerable<Character> UnlockedCharactersDevelopment => Characters.Playable;

    public void UnlockAllProgression()
    {
        var ladders = DifficultyLevels.Instance;
        foreach (var character in UnlockedCharactersDevelopment)
        {
            var progression = character.CharacterProgression;
            progression.CharacterUnlocked = true;
            // Each character is given the sum from Vevuvu's progression, not from its own.
            progression.CharacterXP = VevuvuCharacter.CharacterProgression.GetXPSumAmount();
            progression.OndrelHeartReached = true;
            progression.CurrentAnomalyLevel = 0;
            // With the hidden level as the highest unlocked one, the whole ladder is open, while
            // the current level stays low.
            progression.UnlockedAnomalyLevel = ladders.AnomalyLevel.HiddenLevel;
            progression.CurrentOndrelLevel = 1;
            progression.UnlockedOndrelLevel = ladders.OndrelLevel.HiddenLevel;
            progression.MaxNonHiddenAnomalyLevelDefeated = true;
            progression.MaxNonHiddenOndrelLevelDefeated = true;
            progression.MaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime = true;
            progression.AnomalyLevelHiddenDefeated = true;
            progression.OndrelLevelHiddenDefeated = true;
            // Saved inside the loop, once all fields of this character are set.
            Saves.SaveCharacterProgression(character);
        }
        OmensListsList.Instance.SetAllBlessingsToDiscovered();
        DicesRewardsListsList.Instance.SetAllDiceToDiscovered();
        CompanionsListsList.Instance.SetAllSentinelsDiscovered();
    }

    public void EraseAllProgression()
    {
        Saves.DeletePlayerProgression();
        // Loading must follow the deletion: it brings the emptied state in and unlocks Vevuvu
        // again, so that there is someone to play.
        LoadPlayerProgression();
        OmensListsList.Instance.SetAllBlessingsToUndiscoveredOrLocked();
        DicesRewardsListsList.Instance.SetAllDiceToUndiscoveredOrLocked();
        CompanionsListsList.Instance.SetAllCompanionsToUndiscoveredOrLocked();
        // This flag is a saved value of its own and is reset by itself.
        Saves.IsOndrelDefeated.Save(value: false);
    }

    /// <summary>The history of runs stays.</summary>
    public void EraseStatistics()
    {
        foreach (var group in CharacterStatistics.All)
            group.EraseStatistics();
    }
}
