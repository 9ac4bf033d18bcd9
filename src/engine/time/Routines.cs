using System.Collections;

namespace Ondrel.Engine;

/// <summary>The handle of a running routine; another routine can yield it to wait for its end.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> frames = new();
    private readonly Routines routines;
    private Wait.Kind wait;
    private double remaining;
    private Func<bool>? condition;
    private Routine? awaited;
    private long step, endPhase;
    private bool executing;

    internal Routine(Routines routines, Component owner, IEnumerator steps)
    {
        (this.routines, Owner) = (routines, owner);
        frames.Push(steps);
    }

    public Component Owner { get; }

    public bool HasEnded { get; private set; }

    /// <summary>Ends it where it stands: nothing of it runs any more but its finally blocks. Stopping twice is harmless.</summary>
    public void Stop()
    {
        if (HasEnded) return;
        HasEnded = true;
        routines.Ended(this);
        if (!executing) Unwind();
    }

    internal bool IsDue(Clock clock) => awaited is not null ? awaited.HasEnded : clock.Steps > step && wait switch
    {
        Wait.Kind.NextStep => true,
        Wait.Kind.Seconds => Passed(clock.Delta),
        Wait.Kind.RealSeconds => Passed(clock.UnscaledDelta),
        Wait.Kind.Until => Holds(),
        _ => false,
    };

    internal bool IsDueAtEnd(long phase) =>
        awaited is not null ? awaited.HasEnded : wait == Wait.Kind.EndOfStep && phase > endPhase && --remaining <= 0;

    internal bool WaitsForEnded => awaited is { HasEnded: true };

    /// <summary>Runs up to the next wait. A part that fails is logged and counts as ended, so its caller goes on.</summary>
    internal void Resume()
    {
        executing = true;
        while (!HasEnded && frames.TryPeek(out var frame))
        {
            bool more;
            try
            {
                more = frame.MoveNext();
            }
            catch (Exception exception)
            {
                routines.Log.Failure($"A routine of {Owner.Object.Name} ({Owner.GetType().Name})", exception);
                more = false;
            }
            if (HasEnded) break;
            if (!more) (frames.Pop() as IDisposable)?.Dispose();
            else if (frame.Current is IEnumerator inner) frames.Push(inner);
            else if (WaitFor(frame.Current)) break;
        }
        executing = false;
        if (HasEnded) Unwind();
        else if (frames.Count == 0) Stop();
    }

    private bool WaitFor(object? what)
    {
        (step, endPhase, awaited) = (routines.Clock.Steps, routines.EndPhase, null);
        switch (what)
        {
            case Routine other:
                awaited = other;
                return !other.HasEnded;
            case Wait instruction:
                (wait, remaining, condition) = (instruction.What, instruction.Amount, instruction.Condition);
                return wait != Wait.Kind.EndOfStep || remaining > 0;
            default:
                wait = Wait.Kind.NextStep;
                return true;
        }
    }

    /// <summary>A wait ends at the step nearest to its time; only whole steps after its start count.</summary>
    private bool Passed(double delta)
    {
        remaining -= delta;
        return remaining <= 0 || remaining < delta / 2;
    }

    private bool Holds()
    {
        try
        {
            return condition!();
        }
        catch (Exception exception)
        {
            routines.Log.Failure($"A condition of {Owner.Object.Name}", exception);
            return true;
        }
    }

    private void Unwind()
    {
        while (frames.TryPop(out var frame))
        {
            try
            {
                (frame as IDisposable)?.Dispose();
            }
            catch (Exception exception)
            {
                routines.Log.Failure($"The end of a routine of {Owner.Object.Name}", exception);
            }
        }
    }
}

/// <summary>
/// Runs every routine of a world, oldest first. A routine belongs to a component and ends when that component's
/// object leaves the scene; switching off the component alone changes nothing.
/// </summary>
public sealed class Routines(World world)
{
    private readonly List<Routine> running = [];
    private bool someEnded;

    internal Clock Clock => world.Clock;

    internal Log Log => world.Log;

    internal long EndPhase { get; private set; }

    public int Count => running.Count;

    /// <summary>Starts a routine, which runs at once up to its first wait. On an object out of the scene nothing starts.</summary>
    public Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(this, owner, steps);
        owner.Object.RoutineCount++;
        if (!owner.IsAlive() || !owner.Object.IsActive)
        {
            world.Log.Write($"{owner.Object.Name} is not in the scene: its routine does not start");
            routine.Stop();
            return routine;
        }
        running.Add(routine);
        routine.Resume();
        return routine;
    }

    public void StopAll(Component owner)
    {
        for (var i = 0; i < running.Count; i++)
            if (running[i].Owner == owner) running[i].Stop();
    }

    internal void StopAll(SceneObject owner)
    {
        if (owner.RoutineCount == 0) return;
        for (var i = 0; i < running.Count; i++)
            if (running[i].Owner.Object == owner) running[i].Stop();
    }

    internal void Step()
    {
        for (int i = 0, count = running.Count; i < count; i++)
            if (!running[i].HasEnded && running[i].IsDue(Clock)) running[i].Resume();
        Settle();
    }

    internal void EndStep()
    {
        EndPhase++;
        for (int i = 0, count = running.Count; i < count; i++)
            if (!running[i].HasEnded && running[i].IsDueAtEnd(EndPhase)) running[i].Resume();
        Settle();
    }

    internal void Ended(Routine routine)
    {
        someEnded = true;
        routine.Owner.Object.RoutineCount--;
    }

    /// <summary>Whoever waited for a routine that has ended goes on within the same step.</summary>
    private void Settle()
    {
        while (someEnded)
        {
            someEnded = false;
            for (var i = 0; i < running.Count; i++)
                if (!running[i].HasEnded && running[i].WaitsForEnded) running[i].Resume();
        }
        running.RemoveAll(static routine => routine.HasEnded);
    }
}
