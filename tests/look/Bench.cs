using System.Diagnostics;
using static Ondrel.Look.Results;

namespace Ondrel.Look;

/// <summary>Measures how fast the fullest battle runs.</summary>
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
        return 0;
    }

    private void Measure(int seconds)
    {
        for (var frame = 0; frame < 120 || window.IsLoading; frame++)
            Frame();
        bytes.Clear();
        var end = Stopwatch.GetTimestamp() + seconds * Stopwatch.Frequency;
        while (Stopwatch.GetTimestamp() < end)
        {
            var bare = window.CopyPicture();
            // In turns, so that whatever else the machine does slows both.
            for (var i = 0; i < FramesPerPicture; i++)
            {
                frames.Add(Time(Frame));
                bareFrames.Add(Time(bare.Show));
            }
        }
        Print("frames_per_second", frames.Count * 1000 / frames.Sum());
        Print("frame_ms_p99", Ranked(frames, .99));
        Print("steps_per_second", StepsPerSecond());
        Print("draw_calls", window.DrawCalls);
        Print("atlas_megabytes", window.Megabytes);
        Print("bytes_per_step", Ranked(bytes, .5));
        Print("ratio_to_bare_loop", Ranked(frames, .5) / Ranked(bareFrames, .5));
    }

    private void Frame()
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        Step();
        window.Show();
        bytes.Add(GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private void Step()
    {
        bot.Step();
        window.Step();
    }

    private double StepsPerSecond()
    {
        const int steps = 6000;
        return steps
            * 1000
            / Time(() =>
            {
                for (var i = 0; i < steps; i++)
                    Step();
            });
    }

    private static double Time(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static T Ranked<T>(List<T> values, double rank) => values.Order().ElementAt((int)((values.Count - 1) * rank));
}
