/*
 * Plays a number of independent runs in parallel and prints totals, then a line for each run that
 * failed. Play gives each run a world, a bot and a skill of its own and steps them until the run
 * is won, lost or broken. Run only adds up the results once all of them are in.
 */
using System.Diagnostics;
using System.Globalization;

namespace Ondrel.Look;

/// <summary>Lets somebody play whole runs without a window, as many at once as there are cores, and says how it went.</summary>
internal static class Bots
{
    private const int MostTurns = 200, MostStepsBetweenChoices = 60 * 60;

    public static int Run(Words words)
    {
        var (runs, seed, skill) = (words.Number("--bots", 100), words.Number("--seed", 1), words.Text("--skill", "careful"));
        var results = new Result[runs];
        var start = Stopwatch.GetTimestamp();
        // Each run writes only its own slot, so the array needs no lock. The seed depends on the
        // run's number and not on the thread, so a failure can be played again from the seed
        // printed with it.
        Parallel.For(0, runs, run => results[run] = Play(seed + run, skill));
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        Print("runs", runs);
        Print("won", results.Count(static result => result.IsWon));
        // A run counts for each level up to its last: one that ended on the third adds to
        // reached_1, reached_2 and reached_3.
        for (var level = 1; level <= 8; level++) Print($"reached_{level}", results.Count(result => result.Battles >= level));
        var battles = results.Sum(static result => result.Battles);
        Print("battles", battles);
        Print("longest_turns", results.Max(static result => result.MostTurns));
        Print("battles_per_second", battles / seconds);
        Result[] failures = [.. results.Where(static result => result.Failure is not null)];
        Print("failures", failures.Length);
        foreach (var failure in failures) Console.WriteLine($"seed {failure.Seed}: {failure.Failure}");
        // A lost run is a normal result. Only failures make the exit code 1.
        return failures.Length > 0 ? 1 : 0;
    }

    private static Result Play(int seed, string skill)
    {
        using var world = Game.NewWorld(seed);
        // The world has to be entered before the Instance properties below are read, as many
        // worlds are played at once.
        using var _ = world.Enter();
        world.Scenes.Load("BattleScene");
        world.Step();
        GameplayHandler.Instance.OnBattleSpeedChanged(3);
        GameplayHandler.Instance.OnNoDiceRollingToggle(true);
        var (bot, states) = (new Bot(world, Skill.Named(skill, new(seed))), GameStateManager.Instance);
        var (mostTurns, steps) = (0, 0);
        while (true)
        {
            bot.Step();
            world.Step();
            // Starts again from 0 whenever the bot may choose, so a long run isn't taken for a
            // hang, only 3601 steps in a row without a choice.
            steps = states.IsOnChooseActionState ? 0 : steps + 1;
            var turns = PlayerRunData.Instance.CurrentBattle?.BattleTurnCounter ?? 0;
            mostTurns = Math.Max(mostTurns, turns);
            // The end of any other battle doesn't end the run; the loop plays on into the next
            // one.
            var isWon = states.CurrentState == states.EndOfBattleState && MapHandler.Instance.BossBattle;
            // The first logged failure goes before the two limits, as it says more about the cause
            // than a hang that may follow from it.
            var failure = world.Log.FirstFailure ?? (steps > MostStepsBetweenChoices ? $"It hangs in {states.CurrentState}" : turns > MostTurns ? "It never ends" : null);
            if (isWon || states.IsOnDeathState || failure is not null) return new(seed, MapHandler.Instance.CurrentAreaLevelIndex + 1, isWon, mostTurns, failure);
        }
    }

    private static void Print(string name, double value) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}: {value:0.##}"));

    private sealed record Result(int Seed, int Battles, bool IsWon, int MostTurns, string? Failure);
}
