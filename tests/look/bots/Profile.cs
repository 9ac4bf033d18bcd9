namespace Ondrel.Look;

/// <summary>
/// The saved game with which a bot begins: all characters at one level, and the ladders open as far as is asked for.
/// </summary>
internal sealed record Profile(int AnomalyLevel = 0, int OndrelLevel = 0)
{
    /// <summary>The goddess level with which the daily run opens.</summary>
    private const int DailyRunLevel = 2;

    private const int MostDrawnModifiers = 7;

    /// <summary>What a character opens with experience is in its runs from the level on that opens it.</summary>
    public int CharacterLevel { get; init; } = CharacterProgression.MaxLevel;

    /// <summary>The bot plays the daily run of the day with this number.</summary>
    public int? Day { get; init; }

    /// <summary>By name; chosen for every character.</summary>
    public IReadOnlyList<string> Modifiers { get; init; } = [];

    /// <summary>The world's seed chooses the modifiers.</summary>
    public bool DrawsModifiers { get; init; }

    public static Profile From(Words words) =>
        new(words.Number("--anomaly", 0), words.Number("--goddess", 0))
        {
            CharacterLevel = words.Number("--level", CharacterProgression.MaxLevel),
            DrawsModifiers = words.Has("--modifiers"),
        };

    /// <summary>Before the first scene of a world, which loads it.</summary>
    public void Save()
    {
        if (Day is { } day)
            DailyRunHandler.Instance.Clock = new SetClock(DailyRunHandler.FirstDay.AddDays(day));
        var saves = SaveSystem.Instance;
        saves.PassedSentinelShop.Save(value: true);
        saves.PlayedTutorial.Save(value: true);
        var modifiers = DrawsModifiers ? DrawModifiers() : Modifiers;
        foreach (var character in CharactersList.Instance.Playable)
        {
            var progression = character.CharacterProgression;
            progression.CharacterUnlocked = true;
            progression.CharacterXP = progression.CharacterLevelTable.LevelXP.Take(CharacterLevel).Sum();
            progression.Anomaly.CurrentLevel = 0;
            progression.Anomaly.UnlockedLevel = AnomalyLevel;
            progression.Ondrel.CurrentLevel = 0;
            progression.Ondrel.UnlockedLevel = Day is null ? OndrelLevel : Math.Max(OndrelLevel, DailyRunLevel);
            if (modifiers.Count > 0)
                saves.ChosenModifiers(character.CharacterName).Save([.. modifiers]);
            saves.SaveCharacterProgression(character);
        }
    }

    /// <summary>Any set that a player could choose by hand, in the order in which the choice is saved.</summary>
    private static List<string> DrawModifiers()
    {
        var allowed = RunModifiersHandler.Instance.AllRunModifiersList.Where(static modifier => !modifier.DailyRunOnly).ToList();
        List<RunModifier> drawn = [];
        for (var left = RandomUtilities.RandomInt(1, MostDrawnModifiers + 1); left > 0; left--)
        {
            var picked = allowed.PopRandom(seeded: false);
            drawn.Add(picked);
            allowed.RemoveAll(picked.RunModifiersToMute.Contains);
        }
        return [.. drawn.OrderBy(static modifier => modifier.RunModifierType).Select(static modifier => modifier.Name)];
    }
}
