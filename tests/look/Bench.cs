using System.Diagnostics;
using static Ondrel.Look.Results;

namespace Ondrel.Look;

/// <summary>
/// Measures how fast the fullest battle runs. What the bot thinks doesn't count: over dice that it meets for the first time it
/// thinks longer than hundreds of steps take.
/// </summary>
internal sealed class Bench(GameWindow window, Bot bot)
{
    private const int FramesPerPicture = 30;

    /// <summary>A shorter time sees only the first turn, in which every other step starts a flight, a number or a sound.</summary>
    private const int SecondsOfSeveralTurns = 24;

    private readonly List<double> frames = [],
        bareFrames = [];
    private readonly List<long> bytes = [];

    public static int Run(Words words)
    {
        GameContent.ReadAhead();
        var seed = words.Number("--seed", 1);
        using var world = new World(seed);
        Workshop.Listen(world, words);
        var (width, height) = words.Size();
        using var window = Game.OpenWindow(world, width, height);
        if (!window.IsOpen)
            return 1;
        Game.Fill(world);
        var bot = new Bot(world, Skill.Named("careful", new(seed)), isHurried: false);
        Gauntlet.Load(world);
        window.Step();
        window.Step();
        window.Show();
        Print("start_ms", (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds);
        using (world.Enter())
            BattleSamples.FullestBattle();
        world.Get<WindowSettings>().WaitsForScreen = false;
        new Bench(window, bot).Measure(words.Number("--seconds", SecondsOfSeveralTurns));
        Print("steps_per_second", StepsPerSecond(seed));
        return 0;
    }

    private void Measure(int seconds)
    {
        for (var frame = 0; frame < 120 || window.IsLoading; frame++)
        {
            Play(bot);
            Frame();
        }
        bytes.Clear();
        var end = Stopwatch.GetTimestamp() + seconds * Stopwatch.Frequency;
        while (Stopwatch.GetTimestamp() < end)
        {
            var bare = window.CopyPicture();
            // In turns, so that whatever else the machine does slows both.
            for (var i = 0; i < FramesPerPicture; i++)
            {
                Play(bot);
                frames.Add(Time(Frame));
                bareFrames.Add(Time(bare.Show));
            }
        }
        Print("frames_per_second", frames.Count * 1000 / frames.Sum());
        Print("frame_ms_p99", Ranked(frames, .99));
        Print("draw_calls", window.DrawCalls);
        Print("atlas_megabytes", window.Megabytes);
        Print("bytes_per_step", Ranked(bytes, .5));
        Print("ratio_to_bare_loop", Ranked(frames, .5) / Ranked(bareFrames, .5));
    }

    private void Frame()
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        window.Step();
        window.Show();
        bytes.Add(GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>In a world of its own without a window, so that the same steps are measured each time.</summary>
    private static double StepsPerSecond(int seed)
    {
        const int steps = 6000;
        using var world = Game.NewWorld(seed);
        using var _ = world.Enter();
        var bot = new Bot(world, Skill.Named("careful", new(seed)), isHurried: false);
        Sample.Open(world, nameof(BattleSamples.FullestBattle));
        var milliseconds = 0.0;
        for (var i = 0; i < steps; i++)
        {
            Play(bot);
            milliseconds += Time(Step);
        }
        return steps * 1000 / milliseconds;

        void Step() => world.Step();
    }

    /// <summary>The enemies would win within three turns, and the score would be measured in place of the battle.</summary>
    private static void Play(Bot bot)
    {
        PlayerData.Instance.CurrentPlayerHearts = PlayerHearts.MostHearts;
        bot.Step();
    }

    private static double Time(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static T Ranked<T>(List<T> values, double rank) => values.Order().ElementAt((int)((values.Count - 1) * rank));
}
