/*
 * Loads, evens out and saves the progress of each playable character. PartsOf splits a character
 * into three objects, the progression and its two ladders, and pairs each with the function that
 * names its keys; loading, saving and deleting all go through it, so they agree on the keys.
 * Levels are shared between characters only after all have been loaded.
 */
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
        // The highest level is known only once every character is loaded. This can make a write
        // due, although it is part of loading.
        ShareAnomalyAndOndrelLevelBetweenAllCharacters();
    }

    public void LoadCharacterProgression(Character character)
    {
        foreach (var (owner, nameKey) in PartsOf(character))
            LoadMembers(owner, nameKey);
        var progression = character.CharacterProgression;
        // XP beyond the sum becomes that sum: 1,200 with a sum of 1,000 is 1,000.
        progression.CharacterXP = Math.Min(progression.CharacterXP, progression.GetXPSumAmount());
        foreach (var ladder in Ladders.Both)
            progression.On(ladder).FitTo(ladder);
        progression.ShareLowestLevel();
    }

    /// <summary>Whoever has opened a ladder at all may climb it as far as any character has.</summary>
    public void ShareAnomalyAndOndrelLevelBetweenAllCharacters()
    {
        foreach (var ladder in Ladders.Both)
        {
            // With levels 3 and 5 on open ladders, both become 5, while a closed ladder keeps its
            // own. Max needs at least one character.
            var highest = Characters.Max(character => character.CharacterProgression.On(ladder).UnlockedLevel);
            foreach (var character in Characters)
                if (character.CharacterProgression.On(ladder) is { IsOpen: true } progress)
                    progress.UnlockedLevel = highest;
        }
        // Saving waits until both ladders are done, so each character is stored once with its
        // final levels.
        foreach (var character in Characters)
            if (character.CharacterProgression is { Anomaly.IsOpen: true } or { Ondrel.IsOpen: true })
                SaveCharacterProgression(character);
    }

    /// <summary>
    /// Level 1 gives false, level 2 and above true.
    /// </summary>
    public bool IsOndrelLevelTwoUnlockedOnVevuvu() =>
        PlayerProgressionData.Instance.VevuvuCharacter.CharacterProgression.Ondrel.UnlockedLevel > 1;

    public void SaveCharacterProgression(Character character)
    {
        foreach (var (owner, nameKey) in PartsOf(character))
            SaveMembers(owner, nameKey);
        StoreCachedFile();
    }

    /// <summary>
    /// Removes the keys alone; the progress in memory stays until it is loaded again.
    /// </summary>
    public void DeletePlayerProgression()
    {
        foreach (var character in Characters)
        foreach (var (owner, nameKey) in PartsOf(character))
            DeleteMembers(owner, nameKey);
    }

    /// <summary>What is saved of a character, and how each part names its keys.</summary>
    private static IEnumerable<(object Owner, Func<string, string> NameKey)> PartsOf(Character character)
    {
        // For Duzuv, "{ladder}" at the start of a key turns into "DuzuvAnomaly" or "DuzuvOndrel",
        // which keeps the two ladders from overwriting each other.
        var progression = character.CharacterProgression;
        yield return (progression, key => character.Name + key);
        yield return (progression.Anomaly, key => character.Name + key.Replace("{ladder}", "Anomaly"));
        yield return (progression.Ondrel, key => character.Name + key.Replace("{ladder}", "Ondrel"));
    }
}
