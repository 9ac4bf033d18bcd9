using Tallbrook;

namespace Ondrel;

/// <summary>What the developers' keys on the title do to a profile.</summary>
public sealed partial class PlayerProgressionData
{
    public IEnumerable<Character> UnlockedCharactersDevelopment => Characters.Playable;

    public void UnlockAllProgression()
    {
        var ladders = DifficultyLevels.Instance;
        foreach (var character in UnlockedCharactersDevelopment)
        {
            UnlockCharacter(character, unlock: true);
            SetExperience(character, VevuvuCharacter.CharacterProgression.GetXPSumAmount());
            OndrelHeartReached(character, reached: true);
            SetLadders(character, (0, ladders.AnomalyLevel.HiddenLevel), (1, ladders.OndrelLevel.HiddenLevel), areTopsDefeated: true);
        }
        OmensListsList.Instance.SetAllBlessingsToDiscovered();
        DicesRewardsListsList.Instance.SetAllDiceToDiscovered();
        CompanionsListsList.Instance.SetAllSentinelsDiscovered();
    }

    public void EraseAllProgression()
    {
        foreach (var character in UnlockedCharactersDevelopment)
        {
            UnlockCharacter(character, unlock: character == VevuvuCharacter);
            SetExperience(character, 0);
            OndrelHeartReached(character, reached: false);
            SetLadders(character, anomaly: (-1, -1), ondrel: (-1, -1), areTopsDefeated: false);
            character.CharacterProgression.FirstChestPicksCounter = 0;
            Saves.SaveCharacterFirstChestPicksCounter(character);
        }
        OmensListsList.Instance.SetAllBlessingsToUndiscoveredOrLocked();
        DicesRewardsListsList.Instance.SetAllDiceToUndiscoveredOrLocked();
        CompanionsListsList.Instance.SetAllCompanionsToUndiscoveredOrLocked();
        Saves.SaveIsDefeatedOndrelAtLeastOnce(value: false);
    }

    /// <summary>The history of runs stays.</summary>
    public void EraseStatistics()
    {
        foreach (var group in CharacterStatistics.All)
            group.EraseStatistics();
    }

    private static void SetExperience(Character character, int experience)
    {
        character.CharacterProgression.CharacterXP = experience;
        Saves.SaveCharacterXP(character, saveAndStoreCache: true);
    }

    private static void SetLadders(
        Character character,
        (int Current, int Unlocked) anomaly,
        (int Current, int Unlocked) ondrel,
        bool areTopsDefeated
    )
    {
        var progression = character.CharacterProgression;
        (progression.CurrentAnomalyLevel, progression.UnlockedAnomalyLevel) = anomaly;
        (progression.CurrentOndrelLevel, progression.UnlockedOndrelLevel) = ondrel;
        progression.MaxNonHiddenAnomalyLevelDefeated = areTopsDefeated;
        progression.MaxNonHiddenOndrelLevelDefeated = areTopsDefeated;
        progression.MaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime = areTopsDefeated;
        progression.AnomalyLevelHiddenDefeated = areTopsDefeated;
        progression.OndrelLevelHiddenDefeated = areTopsDefeated;
        Saves.SaveCharacterCurrentAnomalyLevel(character);
        Saves.SaveCharacterUnlockedAnomalyLevel(character);
        Saves.SaveCharacterCurrentOndrelLevel(character);
        Saves.SaveCharacterUnlockedOndrelLevel(character);
        Saves.SaveCharacterDifficultyBools(character);
        Saves.StoreCachedFile();
    }
}
