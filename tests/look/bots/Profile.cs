namespace Ondrel.Look;

/// <summary>The saved game with which a bot begins: every character at the last level, and the ladders open as far as is asked for.</summary>
internal sealed record Profile(int AnomalyLevel = 0, int OndrelLevel = 0)
{
    /// <summary>The goddess level with which the daily run opens.</summary>
    private const int DailyRunLevel = 2;

    /// <summary>The bot plays the daily run of the day with this number.</summary>
    public int? Day { get; init; }

    public static Profile From(Words words) => new(words.Number("--anomaly", 0), words.Number("--goddess", 0));

    /// <summary>Before the first scene of a world, which loads it.</summary>
    public void Save()
    {
        if (Day is { } day)
            DailyRunHandler.Instance.Clock = new SetClock(DailyRunHandler.FirstDay.AddDays(day));
        var saves = SaveSystem.Instance;
        saves.SavePassedTroughSentinelShopFirstTime(true);
        saves.SetPlayedTutorial();
        foreach (var character in CharactersList.Instance.Playable)
        {
            var progression = character.CharacterProgression;
            progression.CharacterUnlocked = true;
            progression.CharacterXP = progression.GetXPSumAmount();
            progression.CurrentAnomalyLevel = 0;
            progression.UnlockedAnomalyLevel = AnomalyLevel;
            progression.CurrentOndrelLevel = 0;
            progression.UnlockedOndrelLevel = Day is null ? OndrelLevel : Math.Max(OndrelLevel, DailyRunLevel);
            saves.SaveCharacterUnlocked(character);
            saves.SaveCharacterXP(character, saveAndStoreCache: true);
            saves.SaveCharacterCurrentAnomalyLevel(character);
            saves.SaveCharacterUnlockedAnomalyLevel(character);
        }
        saves.SaveCurrentAndUnlockedOndrelLevelAllCharacters();
    }
}
