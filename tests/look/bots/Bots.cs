using System.Collections.Concurrent;
using System.Diagnostics;
using static Ondrel.Look.Results;

namespace Ondrel.Look;

/// <summary>Lets somebody play whole runs without a window, as many at once as there are cores, and says how it went.</summary>
internal static class Bots
{
    public const int Areas = 4;

    private const int RunsAtPlayersPace = 12;

    /// <summary>Of the runs with a pad one in so many begins as a new player does, with the intro and the tutorial.</summary>
    private const int RunsToANewcomer = 10;

    /// <summary>Whom a new player has.</summary>
    private const string FirstCharacter = "Vevuvu";

    public static int Run(Words words)
    {
        var amount = words.Number("--bots", 100);
        var firstSeed = words.Number("--seed", 1);
        var skill = words.Text("--skill", "careful");
        var characters = Characters(words);
        var profile = Profile.From(words);
        var reloads = words.Has("--reload");
        var usesPad = words.Has("--pad");
        var isDaily = words.Has("--daily");
        var isTallied = words.Has("--tally");
        // A misspelt skill is the caller's mistake, not the failure of every run.
        var player = Skill.Named(skill, new(firstSeed));

        var start = Stopwatch.GetTimestamp();
        var runs = Play(amount, isHurried: true);
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        var unhurried = Play(isTallied ? 0 : Math.Min(amount, RunsAtPlayersPace), isHurried: false);
        int[] turns = [.. runs.SelectMany(static run => run.Battles).Select(static battle => battle.Turns)];
        int[] waits = [.. unhurried.SelectMany(static run => run.Waits).Order()];
        BotRun[] failed = [.. runs.Concat(unhurried).Where(static run => run.Failure is not null)];

        if (words.Has("--each"))
            foreach (var run in runs)
                Console.WriteLine(Outcome(run));
        Print("runs", runs.Length);
        Print("won", runs.Count(static run => run.IsWon));
        for (var area = 0; area < Areas; area++)
            Print($"ended_in_area_{area}", runs.Count(run => !run.IsWon && run.Area == area));
        Print("battles", turns.Length);
        if (reloads)
            Print("reloads", runs.Sum(static run => run.TimesReloaded));
        if (waits.Length > 0)
            Print("wait_seconds", (double)waits[waits.Length / 2] / Clock.StepsPerSecond);
        Print("longest_turns", turns.DefaultIfEmpty().Max());
        Print("battles_per_second", turns.Length / seconds);
        Print("processor_seconds", Environment.CpuUsage.TotalTime.TotalSeconds);
        if (isTallied)
            Tally.PrintAll(runs);
        if (isTallied && player is Curious)
            PieceTally.Print(runs);
        Print("failures", failed.Length);
        foreach (var run in failed)
        {
            var who = string.Join(", ", [run.Character, .. run.Modifiers]);
            Console.WriteLine($"seed {run.Seed} ({who}{(run.IsHurried ? "" : ", at the default speed")}): {run.Failure}");
        }
        return failed.Length > 0 ? 1 : 0;

        bool IsNewcomer(int seed) => usesPad && !isDaily && seed % RunsToANewcomer == 0;

        // The seed picks the character, so that a seed alone plays a failed run again.
        BotRun[] Play(int count, bool isHurried) =>
            PlayAll([
                .. Enumerable
                    .Range(firstSeed, Math.Max(0, count))
                    .Select(seed => new BotRun(
                        seed,
                        skill,
                        IsNewcomer(seed) ? FirstCharacter : characters[(uint)(seed - 1) % characters.Length]
                    )
                    {
                        IsHurried = isHurried,
                        Profile = isDaily ? profile with { Day = seed } : profile,
                        Reloads = reloads,
                        UsesPad = usesPad,
                        SavedGame = IsNewcomer(seed) ? new() : null,
                    }),
            ]);
    }

    /// <summary>All who can be played, or the one who is asked for.</summary>
    public static string[] Characters(Words words)
    {
        var wanted = words.Has("--character") ? words.Text("--character", "") : null;
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        string[] all = [.. CharactersList.Instance.Playable.Select(static character => character.Name)];
        return wanted is null ? all
            : Array.Find(all, name => name.Equals(wanted, StringComparison.OrdinalIgnoreCase)) is { } found ? [found]
            : throw new FormatException($"There is no character {wanted}: try {string.Join(", ", all)}");
    }

    /// <summary>The same line for the same run, as long as no change to the game touches how it is played.</summary>
    private static string Outcome(BotRun run)
    {
        var end = run.IsWon ? "won" : $"lost in area {run.Area}";
        var turns = run.Battles.Sum(static battle => battle.Turns);
        return $"seed {run.Seed}: {run.Character} {end}, {run.Battles.Count} battles, {turns} turns";
    }

    public static BotRun[] PlayAll(BotRun[] runs)
    {
        var oneAtATime = Partitioner.Create(runs, EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(oneAtATime, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, static run => run.Play());
        return runs;
    }
}
