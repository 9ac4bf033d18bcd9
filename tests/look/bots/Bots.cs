using System.Diagnostics;
using static Ondrel.Look.Results;

namespace Ondrel.Look;

/// <summary>Lets somebody play whole runs without a window, as many at once as there are cores, and says how it went.</summary>
internal static class Bots
{
    private const int Battles = 8,
        MostTurns = 200,
        LongestTurn = 300 * Clock.StepsPerSecond,
        RunsAtPlayersPace = 8;

    public static int Run(Words words)
    {
        var runs = words.Number("--bots", 100);
        var seed = words.Number("--seed", 1);
        var skill = words.Text("--skill", "careful");
        var start = Stopwatch.GetTimestamp();
        var results = Play(runs, seed, skill, isHurried: true);
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        int[] waits = [.. Play(RunsAtPlayersPace, seed, skill, isHurried: false).SelectMany(static result => result.Waits).Order()];
        Print("runs", runs);
        Print("won", results.Count(static result => result.IsWon));
        for (var battle = 1; battle <= Battles; battle++)
            Print($"reached_{battle}", results.Count(result => result.Battles >= battle));
        var battles = results.Sum(static result => result.Battles);
        Print("battles", battles);
        if (waits.Length > 0)
            Print("wait_seconds", (double)waits[waits.Length / 2] / Clock.StepsPerSecond);
        Print("longest_turns", results.Max(static result => result.LongestTurns));
        Print("battles_per_second", battles / seconds);
        Result[] failures = [.. results.Where(static result => result.Failure is not null)];
        Print("failures", failures.Length);
        foreach (var failure in failures)
            Console.WriteLine($"seed {failure.Seed}: {failure.Failure}");
        return failures.Length > 0 ? 1 : 0;
    }

    private static Result[] Play(int runs, int seed, string skill, bool isHurried)
    {
        var results = new Result[runs];
        Parallel.For(0, runs, run => results[run] = Play(seed + run, skill, isHurried));
        return results;
    }

    /// <summary>One run, to its end or to the first thing that goes wrong.</summary>
    public static Result Play(int seed, string skill, bool isHurried)
    {
        using var world = Game.NewWorld(seed);
        using var _ = world.Enter();
        world.Get<View>().IsWatched = false;
        var bot = new Bot(world, Skill.Named(skill, new(seed)), isHurried);
        world.Scenes.Load("BattleScene");
        world.Step();
        var states = GameStateManager.Instance;
        var waits = new List<int>();
        var longestTurns = 0;
        var turns = 0;
        var steps = 0;
        var ended = 0;
        while (true)
        {
            bot.Step();
            world.Step();
            steps++;
            if (PlayerRunData.Instance.CurrentBattle is { } battle && battle.BattleTurnCounter != turns)
            {
                turns = battle.BattleTurnCounter;
                steps = 0;
            }
            longestTurns = Math.Max(longestTurns, turns);
            if (ended > 0)
                ended++;
            else if (states.CurrentState == states.EndPlayerTurnState)
                ended = 1;
            if (states.IsOnChooseActionState)
            {
                if (ended > 0 && turns > 1)
                    waits.Add(ended);
                ended = 0;
            }
            var isWon = states.CurrentState == states.EndOfBattleState && MapHandler.Instance.BossBattle;
            var failure = world.Log.FirstFailure
                ?? (
                    steps > LongestTurn ? $"It hangs in {states.CurrentState}"
                    : turns > MostTurns ? "It never ends"
                    : null
                );
            if (isWon || states.IsOnDeathState || failure is not null)
                return new(seed, MapHandler.Instance.CurrentAreaLevelIndex + 1, isWon, longestTurns, waits, failure);
        }
    }

    public sealed record Result(int Seed, int Battles, bool IsWon, int LongestTurns, List<int> Waits, string? Failure);
}
