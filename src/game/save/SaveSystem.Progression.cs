namespace Ondrel;

/// <summary>How far the player has come with each character. These keys begin with the name of the character's asset.</summary>
public sealed partial class SaveSystem
{
    private static DifficultyLevels Ladders => DifficultyLevels.Instance;

    private static IEnumerable<Character> Characters => CharactersList.Instance.Playable;

    public void LoadPlayerProgression()
    {
        foreach (var character in Characters)
            LoadCharacterProgression(character);
        ShareAnomalyAndOndrelLevelBetweenAllCharacters();
    }

    public void LoadCharacterProgression(Character character)
    {
        var progression = character.CharacterProgression;
        LoadMembers(progression, prefix: character.Name);
        progression.CharacterXP = Math.Min(progression.CharacterXP, progression.GetXPSumAmount());
        progression.CurrentAnomalyLevel = Math.Min(progression.CurrentAnomalyLevel, Ladders.AnomalyLevel.HiddenLevel);
        progression.UnlockedAnomalyLevel = Math.Min(progression.UnlockedAnomalyLevel, Ladders.AnomalyLevel.HiddenLevel);
        progression.CurrentOndrelLevel = Math.Min(progression.CurrentOndrelLevel, Ladders.OndrelLevel.HiddenLevel);
        progression.UnlockedOndrelLevel = Math.Min(progression.UnlockedOndrelLevel, Ladders.OndrelLevel.HiddenLevel);
        progression.AnomalyLevelsDefeated = OnLadder(progression.AnomalyLevelsDefeated, Ladders.AnomalyLevel);
        progression.OndrelLevelsDefeated = OnLadder(progression.OndrelLevelsDefeated, Ladders.OndrelLevel);
        progression.ShareLowestLevel();
    }

    /// <summary>Whoever has opened a ladder at all may climb it as far as any character has.</summary>
    public void ShareAnomalyAndOndrelLevelBetweenAllCharacters()
    {
        var highestAnomaly = Characters.Max(static character => character.CharacterProgression.UnlockedAnomalyLevel);
        var highestOndrel = Characters.Max(static character => character.CharacterProgression.UnlockedOndrelLevel);
        foreach (var character in Characters)
        {
            var progression = character.CharacterProgression;
            var hasAnomaly = progression.UnlockedAnomalyLevel != CharacterProgression.NoLevel;
            var hasOndrel = progression.UnlockedOndrelLevel != CharacterProgression.NoLevel;
            if (hasAnomaly)
                progression.UnlockedAnomalyLevel = highestAnomaly;
            if (hasOndrel)
                progression.UnlockedOndrelLevel = highestOndrel;
            if (hasAnomaly || hasOndrel)
                SaveCharacterProgression(character);
        }
    }

    public bool IsOndrelLevelTwoUnlockedOnVevuvu() =>
        PlayerProgressionData.Instance.VevuvuCharacter.CharacterProgression.UnlockedOndrelLevel > 1;

    public void SaveCharacterProgression(Character character)
    {
        SaveMembers(character.CharacterProgression, prefix: character.Name);
        StoreCachedFile();
    }

    public void DeletePlayerProgression()
    {
        foreach (var character in Characters)
            DeleteMembers(character.CharacterProgression, prefix: character.Name);
    }

    private static List<int> OnLadder(List<int> levels, DifficultyLevel ladder) =>
        [.. levels.Where(level => level >= 0 && level <= ladder.HiddenLevel).Distinct()];
}
