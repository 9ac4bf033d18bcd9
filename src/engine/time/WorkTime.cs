using System.Diagnostics;

namespace Ondrel.Engine;

/// <summary>How long one kind of work has taken for the last picture. Work within work of the same kind counts once.</summary>
internal sealed class WorkTime(Clock clock)
{
    private long picture,
        sum,
        last,
        began;

    private int depth;

    public void AddTo(Profiler profiler, string name) => profiler.Add("Time", name, CounterUnit.TimeNanoseconds, () =>
        {
            TurnPage();
            return (long)Stopwatch.GetElapsedTime(0, last).TotalNanoseconds;
        });

    /// <summary>Counts until the returned scope is disposed.</summary>
    public Scope Measure()
    {
        TurnPage();
        if (depth == 0)
            began = Stopwatch.GetTimestamp();
        depth++;
        return new(this);
    }

    private void End()
    {
        depth--;
        if (depth == 0)
            sum += Stopwatch.GetTimestamp() - began;
    }

    private void TurnPage()
    {
        if (picture == clock.Picture)
            return;
        last = picture + 1 == clock.Picture ? sum : 0;
        picture = clock.Picture;
        sum = 0;
    }

    public readonly struct Scope(WorkTime work) : IDisposable
    {
        public void Dispose() => work.End();
    }
}
