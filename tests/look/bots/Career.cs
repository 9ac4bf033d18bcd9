/*
 * Plays one profile through many runs by handing a saved game from each to the next. Play
 * alternates between PlanRun, which opens the save in a short-lived world to note progress and
 * pick a character, and the run itself, whose save feeds the next plan. The loop ends when nothing
 * is left to do or when Failure is set, by a failed run or by the limit on runs.
 */
using static Ondrel.Look.Results;

namespace Ondrel.Look;

/// <summary>
/// One player from an empty profile on, run after run, until everything is open and the hidden levels are beaten. The
/// game is closed after each run, so only what was saved counts. Enemies are weakened, since the top rungs are rarely won.
/// </summary>
internal sealed class Career(int firstSeed)
{
    private const int MostRuns = 120;

    private const float EnemyWeakness = .75f;

    private KeyStore savedGame = new();

    public List<BotRun> Runs { get; } = [];

    /// <summary>Each thing that has opened, and after how many runs.</summary>
    public OrderedDictionary<string, int> Opened { get; } = [];

    public List<string> AchievementsLeft { get; private set; } = [];

    public string? Failure { get; private set; }

    private static DifficultyLevels Ladders => DifficultyLevels.Instance;

    public static int Run(Words words)
    {
        var career = new Career(words.Number("--seed", 1)).Play();
        Print("runs", career.Runs.Count);
        Print("won", career.Runs.Count(static run => run.IsWon));
        foreach (var (thing, runs) in career.Opened)
            Print($"opened_{thing}", runs);
        Console.WriteLine($"achievements not met: {string.Join(", ", career.AchievementsLeft)}");
        if (career.Failure is null)
            return 0;
        Console.WriteLine(career.Failure);
        return 1;
    }

    public Career Play()
    {
        while (Failure is null && PlanRun() is { } run)
        {
            Runs.Add(run.Play());
            // A run that was given a save replaces it with the state it ended in, so this carries
            // the progress on.
            savedGame = run.SavedGame!;
            if (run.Failure is not null)
                Failure = $"Run {Runs.Count} ({run.Character}): {run.Failure}";
            else if (Runs.Count == MostRuns)
                Failure = $"After {MostRuns} runs only this is open: {string.Join(", ", Opened.Keys)}";
        }
        return this;
    }

    /// <summary>Whoever has the most pressing thing left to do.</summary>
    private static Character? Choose(Character[] open)
    {
        // The order is the priority. The last task ignores its argument: it holds for everybody
        // until one open character has beaten both hidden levels.
        Predicate<CharacterProgression>[] tasks =
        [
            static one => !one.OndrelHeartReached,
            one => open.Length < CharactersList.Instance.Playable.Count() && OpensSomebody(one),
            static one => !one.MaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime,
            static one => one.GetCharacterLevel() < CharacterProgression.MaxLevel,
            _ =>
                !open.Any(static one =>
                    one.CharacterProgression is { Anomaly.IsHiddenLevelDefeated: true, Ondrel.IsHiddenLevelDefeated: true }
                ),
        ];
        // Tasks form the outer loop, so an earlier task of any character beats a later one of
        // another. If the first character only lacks levels and the second the heart, the second
        // is chosen.
        return tasks.SelectMany(task => open.Where(character => task(character.CharacterProgression))).FirstOrDefault();
    }

    private static bool OpensSomebody(CharacterProgression progression) =>
        progression.CharacterLevelUnlockables.Any(static level => level.Character is { CharacterProgression.CharacterUnlocked: false });

    /// <returns>Null when nothing is left to do.</returns>
    private BotRun? PlanRun()
    {
        using var world = Game.NewWorld(firstSeed);
        using var _ = world.Enter();
        world.Storage.Save(SaveSystem.SaveFileName, savedGame);
        world.Scenes.Load(GameScenesUtils.MAIN_MENU_NAME);
        // Half a second of the title scene passes before progress is read from the loaded save.
        world.Step(Clock.StepsPerSecond / 2);
        Character[] open = [.. CharactersList.Instance.Playable.Where(static one => one.CharacterProgression.CharacterUnlocked)];
        NoteProgress(open);
        if (Choose(open) is not { CharacterProgression: var progression } character)
            return null;
        // The seed moves on with each run: from 1, the third run gets 3. Since a save is given,
        // the profile isn't written over it and only names the rungs to play, here the highest
        // unlocked.
        return new(firstSeed + Runs.Count, "careful", character.Name)
        {
            SavedGame = savedGame,
            Profile = new(progression.Anomaly.UnlockedLevel, progression.Ondrel.UnlockedLevel),
            EnemyWeakness = EnemyWeakness,
        };
    }

    private void NoteProgress(Character[] open)
    {
        foreach (var character in open)
        {
            var progression = character.CharacterProgression;
            Note(character.Name, isOpen: true);
            // These are kept once for the whole player, so the first character to get there sets
            // the count.
            Note("heart", progression.Ondrel.UnlockedLevel > 0);
            Note("hidden_anomaly", progression.Anomaly.UnlockedLevel == Ladders.AnomalyLevel.HiddenLevel);
            Note("hidden_goddess", progression.Ondrel.UnlockedLevel == Ladders.OndrelLevel.HiddenLevel);
        }
        Note("daily_run", SaveSystem.Instance.IsOndrelLevelTwoUnlockedOnVevuvu());
        AchievementsLeft = [.. AchievementsList.Instance.All.Where(static goal => !goal.IsUnlocked()).Select(static goal => goal.Name)];
    }

    /// <summary>
    /// TryAdd keeps the earliest count. Progress is noted before the next run is added, so 0 means
    /// open from the start and 3 means open after three finished runs.
    /// </summary>
    private void Note(string thing, bool isOpen)
    {
        if (isOpen)
            Opened.TryAdd(thing, Runs.Count);
    }
}
