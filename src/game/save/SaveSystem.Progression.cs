namespace Ondrel;

/// <summary>How far the player has come with each character. These keys begin with the name of the character's asset.</summary>
public sealed partial class SaveSystem
{
    private const string UnlockedKey = "UnlockedCharacterSave",
        XPKey = "XPSave",
        HeartReachedKey = "OndrelHeartReachedSave",
        CurrentAnomalyKey = "CurrentAnomalyLevelSave",
        UnlockedAnomalyKey = "UnlockedAnomalyLevelSave",
        CurrentOndrelKey = "CurrentOndrelLevelSave",
        UnlockedOndrelKey = "UnlockedOndrelLevelSave",
        AnomaliesDefeatedKey = "AnomalyLevelsDefeated",
        OndrelsDefeatedKey = "OndrelLevelsDefeated",
        TopAnomalyKey = "MaxNonHiddenAnomalyLevelDefeated",
        TopOndrelKey = "MaxNonHiddenOndrelLevelDefeated",
        BothTopsKey = "MaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime",
        HiddenAnomalyKey = "AnomalyLevelHiddenDefeated",
        HiddenOndrelKey = "OndrelLevelHiddenDefeated",
        FirstChestKey = "firstChestPicksCounterSave";

    /// <summary>The level of a ladder that is not open yet.</summary>
    private const int NoLevel = -1;

    private static readonly string[] ProgressionKeys =
    [
        UnlockedKey,
        XPKey,
        HeartReachedKey,
        CurrentAnomalyKey,
        UnlockedAnomalyKey,
        CurrentOndrelKey,
        UnlockedOndrelKey,
        AnomaliesDefeatedKey,
        OndrelsDefeatedKey,
        TopAnomalyKey,
        TopOndrelKey,
        BothTopsKey,
        HiddenAnomalyKey,
        HiddenOndrelKey,
        FirstChestKey,
    ];

    private static DifficultyLevels Ladders => DifficultyLevels.Instance;

    private static IEnumerable<Character> Characters => CharactersList.Instance.Playable;

    public static string GetCharacterSaveString(Character character, string suffix) => character.Name + suffix;

    public void LoadPlayerProgression()
    {
        foreach (var character in Characters)
            LoadCharacterProgression(character);
        ShareAnomalyAndOndrelLevelBetweenAllCharacters();
    }

    public void LoadCharacterProgression(Character character)
    {
        var progression = character.CharacterProgression;
        LoadCharacterUnlocked(character);
        LoadCharacterXP(character);
        progression.OndrelHeartReached = LoadOf(character, HeartReachedKey, defaultValue: false);
        LoadChosenLevels(character);
        progression.UnlockedAnomalyLevel = LoadLevel(GetCharacterSaveString(character, UnlockedAnomalyKey), Ladders.AnomalyLevel);
        progression.UnlockedOndrelLevel = LoadLevel(GetCharacterSaveString(character, UnlockedOndrelKey), Ladders.OndrelLevel);
        progression.AnomalyLevelsDefeated = LoadDefeated(character, AnomaliesDefeatedKey, Ladders.AnomalyLevel);
        progression.OndrelLevelsDefeated = LoadDefeated(character, OndrelsDefeatedKey, Ladders.OndrelLevel);
        if (LacksLowestOndrelLevel(progression))
        {
            AddDefeated(character, OndrelsDefeatedKey, progression.OndrelLevelsDefeated, level: 0);
            StoreCachedFile();
        }
        progression.MaxNonHiddenAnomalyLevelDefeated = LoadOf(character, TopAnomalyKey, defaultValue: false);
        progression.MaxNonHiddenOndrelLevelDefeated = LoadOf(character, TopOndrelKey, defaultValue: false);
        progression.MaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime = LoadOf(character, BothTopsKey, defaultValue: false);
        progression.AnomalyLevelHiddenDefeated = LoadOf(character, HiddenAnomalyKey, defaultValue: false);
        progression.OndrelLevelHiddenDefeated = LoadOf(character, HiddenOndrelKey, defaultValue: false);
        progression.FirstChestPicksCounter = LoadKey(GetCharacterSaveString(character, FirstChestKey), 0);
    }

    public void LoadCharacterUnlocked(Character character) =>
        character.CharacterProgression.CharacterUnlocked = LoadOf(character, UnlockedKey, defaultValue: false);

    public void LoadCharacterXP(Character character)
    {
        var progression = character.CharacterProgression;
        progression.CharacterXP = LoadKey(GetCharacterSaveString(character, XPKey), 0, least: 0, progression.GetXPSumAmount());
    }

    /// <summary>The levels that were chosen for the run's character.</summary>
    public void LoadAnomalyAndOndrelLevel() => LoadChosenLevels(Player.CurrentCharacter);

    /// <summary>Whoever has opened a ladder at all may climb it as far as any character has.</summary>
    public void ShareAnomalyAndOndrelLevelBetweenAllCharacters()
    {
        var highestAnomaly = Characters.Max(static character => character.CharacterProgression.UnlockedAnomalyLevel);
        var highestOndrel = Characters.Max(static character => character.CharacterProgression.UnlockedOndrelLevel);
        foreach (var character in Characters)
        {
            var progression = character.CharacterProgression;
            if (progression.UnlockedAnomalyLevel != NoLevel)
            {
                progression.UnlockedAnomalyLevel = highestAnomaly;
                SaveCharacterUnlockedAnomalyLevel(character);
            }
            if (progression.UnlockedOndrelLevel != NoLevel)
            {
                progression.UnlockedOndrelLevel = highestOndrel;
                SaveCharacterUnlockedOndrelLevel(character);
            }
        }
    }

    public bool HasCharacterUnlockedKey(Character character) => HasKey<bool>(GetCharacterSaveString(character, UnlockedKey));

    public bool IsOndrelLevelTwoUnlockedOnVevuvu() => LoadLevel("Vevuvu" + UnlockedOndrelKey, Ladders.OndrelLevel) > 1;

    public void SaveCharacterUnlocked(Character character) =>
        SaveOf(character, UnlockedKey, character.CharacterProgression.CharacterUnlocked, saveAndStoreCache: true);

    public void SaveCharacterXP(Character character, bool saveAndStoreCache) =>
        SaveOf(character, XPKey, character.CharacterProgression.CharacterXP, saveAndStoreCache);

    public void SaveCurrentCharacterXP() => SaveCharacterXP(Player.CurrentCharacter, saveAndStoreCache: false);

    public void SaveCharacterOndrelHeartReached(Character character) =>
        SaveOf(character, HeartReachedKey, character.CharacterProgression.OndrelHeartReached, saveAndStoreCache: true);

    public void SaveCharacterCurrentAnomalyLevel(Character character) =>
        SaveOf(character, CurrentAnomalyKey, character.CharacterProgression.CurrentAnomalyLevel, saveAndStoreCache: true);

    public void SaveCurrentAnomalyLevelCurrentCharacter() => SaveCharacterCurrentAnomalyLevel(Player.CurrentCharacter);

    public void SaveCharacterUnlockedAnomalyLevel(Character character) =>
        SaveOf(character, UnlockedAnomalyKey, character.CharacterProgression.UnlockedAnomalyLevel, saveAndStoreCache: true);

    public void SaveUnlockedAnomalyLevelCurrentCharacter() => SaveCharacterUnlockedAnomalyLevel(Player.CurrentCharacter);

    public void SaveCharacterCurrentOndrelLevel(Character character) =>
        SaveOf(character, CurrentOndrelKey, character.CharacterProgression.CurrentOndrelLevel, saveAndStoreCache: true);

    public void SaveCurrentOndrelLevelCurrentCharacter() => SaveCharacterCurrentOndrelLevel(Player.CurrentCharacter);

    public void SaveCharacterUnlockedOndrelLevel(Character character) =>
        SaveOf(character, UnlockedOndrelKey, character.CharacterProgression.UnlockedOndrelLevel, saveAndStoreCache: true);

    public void SaveUnlockedOndrelLevelCurrentCharacter() => SaveCharacterUnlockedOndrelLevel(Player.CurrentCharacter);

    public void SaveCurrentAndUnlockedOndrelLevelAllCharacters()
    {
        foreach (var character in Characters)
        {
            SaveOf(character, CurrentOndrelKey, character.CharacterProgression.CurrentOndrelLevel);
            SaveOf(character, UnlockedOndrelKey, character.CharacterProgression.UnlockedOndrelLevel);
        }
    }

    public void SaveUnlockedAnomalyLevelAndOndrelLevelAllCharacters()
    {
        foreach (var character in Characters)
        {
            SaveOf(character, UnlockedOndrelKey, character.CharacterProgression.UnlockedOndrelLevel);
            SaveOf(character, UnlockedAnomalyKey, character.CharacterProgression.UnlockedAnomalyLevel);
        }
    }

    /// <summary>The run's levels count as beaten.</summary>
    public void SaveCurrentCharacterAnomalyAndOndrelLevelDefeated(bool onlyAnomaly)
    {
        var character = Player.CurrentCharacter;
        var progression = character.CharacterProgression;
        AddDefeated(character, AnomaliesDefeatedKey, progression.AnomalyLevelsDefeated, Player.CurrentRunAnomalyLevel);
        if (LacksLowestOndrelLevel(progression))
            AddDefeated(character, OndrelsDefeatedKey, progression.OndrelLevelsDefeated, level: 0);
        if (!onlyAnomaly)
            AddDefeated(character, OndrelsDefeatedKey, progression.OndrelLevelsDefeated, Player.CurrentRunOndrelLevel);
    }

    public void SaveCharacterMaxNonHiddenAnomalyLevelDefeated(Character character) =>
        SaveOf(character, TopAnomalyKey, character.CharacterProgression.MaxNonHiddenAnomalyLevelDefeated);

    public void SaveCurrentCharacterMaxNonHiddenAnomalyLevelDefeated() =>
        SaveCharacterMaxNonHiddenAnomalyLevelDefeated(Player.CurrentCharacter);

    public void SaveCharacterMaxNonHiddenOndrelLevelDefeated(Character character) =>
        SaveOf(character, TopOndrelKey, character.CharacterProgression.MaxNonHiddenOndrelLevelDefeated);

    public void SaveCurrentCharacterMaxNonHiddenOndrelLevelDefeated() =>
        SaveCharacterMaxNonHiddenOndrelLevelDefeated(Player.CurrentCharacter);

    public void SaveCharacterMaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTimeSaveString(Character character) =>
        SaveOf(character, BothTopsKey, character.CharacterProgression.MaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime);

    public void SaveCurrentCharacterMaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTimeSaveString() =>
        SaveCharacterMaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTimeSaveString(Player.CurrentCharacter);

    public void SaveCharacterAnomalyLevelHiddenDefeated(Character character) =>
        SaveOf(character, HiddenAnomalyKey, character.CharacterProgression.AnomalyLevelHiddenDefeated);

    public void SaveCurrentCharacterAnomalyLevelHiddenDefeated() => SaveCharacterAnomalyLevelHiddenDefeated(Player.CurrentCharacter);

    public void SaveCharacterOndrelLevelHiddenDefeated(Character character) =>
        SaveOf(character, HiddenOndrelKey, character.CharacterProgression.OndrelLevelHiddenDefeated);

    public void SaveCurrentCharacterOndrelLevelHiddenDefeated() => SaveCharacterOndrelLevelHiddenDefeated(Player.CurrentCharacter);

    public void SaveCharacterDifficultyBools(Character character)
    {
        SaveCharacterMaxNonHiddenAnomalyLevelDefeated(character);
        SaveCharacterMaxNonHiddenOndrelLevelDefeated(character);
        SaveCharacterMaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTimeSaveString(character);
        SaveCharacterAnomalyLevelHiddenDefeated(character);
        SaveCharacterOndrelLevelHiddenDefeated(character);
    }

    public void SaveCharacterFirstChestPicksCounter(Character character) =>
        SaveOf(character, FirstChestKey, character.CharacterProgression.FirstChestPicksCounter, saveAndStoreCache: true);

    public void SaveCurrentCharacterFirstChestPicksCounter() =>
        SaveOf(Player.CurrentCharacter, FirstChestKey, Player.CurrentCharacterProgression.FirstChestPicksCounter);

    public void DeletePlayerProgression() =>
        DeleteKey([.. Characters.SelectMany(static character => ProgressionKeys.Select(key => GetCharacterSaveString(character, key)))]);

    /// <summary>The lowest level is the same run on both ladders, so beating it on one beats it on the other.</summary>
    private static bool LacksLowestOndrelLevel(CharacterProgression progression) =>
        progression.AnomalyLevelsDefeated.Contains(0) && !progression.OndrelLevelsDefeated.Contains(0);

    private void AddDefeated(Character character, string key, List<int> defeated, int level)
    {
        if (level < 0 || defeated.Contains(level))
            return;
        defeated.Add(level);
        SaveOf(character, key, defeated);
    }

    private void LoadChosenLevels(Character character)
    {
        var progression = character.CharacterProgression;
        progression.CurrentAnomalyLevel = LoadLevel(GetCharacterSaveString(character, CurrentAnomalyKey), Ladders.AnomalyLevel);
        progression.CurrentOndrelLevel = LoadLevel(GetCharacterSaveString(character, CurrentOndrelKey), Ladders.OndrelLevel);
    }

    private int LoadLevel(string key, DifficultyLevel ladder) => LoadKey(key, NoLevel, least: NoLevel, ladder.HiddenLevel);

    private List<int> LoadDefeated(Character character, string key, DifficultyLevel ladder) =>
        [.. LoadOf<List<int>>(character, key, []).Where(level => level >= 0 && level <= ladder.HiddenLevel).Distinct()];

    private T LoadOf<T>(Character character, string key, T defaultValue) => LoadKey(GetCharacterSaveString(character, key), defaultValue);

    private void SaveOf<T>(Character character, string key, T value, bool saveAndStoreCache = false) =>
        SaveKey(GetCharacterSaveString(character, key), value, saveAndStoreCache);
}
