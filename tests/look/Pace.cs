using System.Diagnostics;
using System.Runtime;

namespace Ondrel.Look;

/// <summary>Plays frames as a player gets them, each one drawn and none early, and finds the longest.</summary>
internal sealed class Pace(GameWindow window)
{
    private static readonly TimeSpan FrameTime = TimeSpan.FromSeconds(1.0 / Clock.StepsPerSecond);

    private readonly List<Frame> frames = [];

    /// <summary>Compiling and collecting garbage happen within stepping and drawing.</summary>
    private sealed record Frame(TimeSpan Whole, TimeSpan Stepping, TimeSpan Compiling, TimeSpan Collecting);

    public void PlayFrame()
    {
        var compiled = JitInfo.GetCompilationTime(currentThread: true);
        var collected = GC.GetTotalPauseDuration();
        var start = Stopwatch.GetTimestamp();
        window.Step();
        var stepping = Stopwatch.GetElapsedTime(start);
        window.Show();
        var whole = Stopwatch.GetElapsedTime(start);
        frames.Add(
            new(whole, stepping, JitInfo.GetCompilationTime(currentThread: true) - compiled, GC.GetTotalPauseDuration() - collected)
        );
        if (whole < FrameTime)
            Thread.Sleep(FrameTime - whole);
    }

    /// <summary>Prints a line about the frames since the last one.</summary>
    public void Report(string name)
    {
        if (frames.Count == 0)
            return;
        var ranked = frames.OrderBy(static frame => frame.Whole).ToList();
        var (whole, stepping, compiling, collecting) = ranked[^1];
        Console.WriteLine(
            $"{name}: longest frame {Ms(whole)} (stepping {Ms(stepping)}, drawing {Ms(whole - stepping)}; "
                + $"of these compiling {Ms(compiling)}, collecting {Ms(collecting)}), median {Ms(ranked[ranked.Count / 2].Whole)}"
        );
        frames.Clear();
    }

    private static string Ms(TimeSpan time) => $"{time.TotalMilliseconds:0} ms";
}
