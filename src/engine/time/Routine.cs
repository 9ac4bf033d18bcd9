/*
 * Runs a component's iterator piece by piece. IsDue and IsDueAtEnd tell whether the present wait
 * is over; Resume then runs on to the next one, which WaitFor records. Iterators yielded by
 * iterators lie on a stack, the innermost on top, and the outer goes on when the inner ends. Both
 * checks count the wait down, so each must be asked only once per step or phase.
 */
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
    /// <summary>
    /// When the present wait began; only a later step or phase can end it.
    /// </summary>
    private long step,
        endPhase;
    private bool executing;

    internal Routine(Routines routines, Component owner, IEnumerator steps)
    {
        this.routines = routines;
        Owner = owner;
        frames.Push(steps);
    }

    public Component Owner { get; }

    public bool HasEnded { get; private set; }

    /// <summary>Ends it where it stands: nothing of it runs any more but its finally blocks. Stopping twice is harmless.</summary>
    public void Stop()
    {
        if (HasEnded)
            return;
        HasEnded = true;
        routines.Ended(this);
        // While the routine stops itself, its iterator is still running, so Resume disposes the
        // frames once MoveNext has returned.
        if (!executing)
            Unwind();
    }

    internal bool IsDue(Clock clock) =>
        awaited is not null
            ? awaited.HasEnded
            : clock.Steps > step
                && wait switch
                {
                    Wait.Kind.NextStep => true,
                    Wait.Kind.Seconds => Passed(clock.Delta),
                    Wait.Kind.RealSeconds => Passed(clock.UnscaledDelta),
                    Wait.Kind.Until => Holds(),
                    _ => false,
                };

    /// <summary>
    /// The amount counts phases: with 2, the first later phase leaves 1 and the second is due.
    /// </summary>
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
            if (HasEnded)
                break;
            // The loop goes straight on with the caller, so the end of an inner iterator costs no
            // step.
            if (!more)
                (frames.Pop() as IDisposable)?.Dispose();
            else if (frame.Current is IEnumerator inner)
                frames.Push(inner);
            else if (WaitFor(frame.Current))
                break;
        }
        executing = false;
        if (HasEnded)
            Unwind();
        else if (frames.Count == 0)
            Stop();
    }

    /// <summary>
    /// False when there is nothing to wait for, such as a routine that has ended, and Resume goes
    /// on at once. Null and unknown values wait for the next step.
    /// </summary>
    private bool WaitFor(object? what)
    {
        step = routines.Clock.Steps;
        endPhase = routines.EndPhase;
        // An awaited routine takes precedence over the other waits, so the old one must be
        // cleared.
        awaited = null;
        switch (what)
        {
            case Routine other:
                awaited = other;
                return !other.HasEnded;
            case Wait instruction:
                wait = instruction.What;
                remaining = instruction.Amount;
                condition = instruction.Condition;
                return wait != Wait.Kind.EndOfStep || remaining > 0;
            default:
                wait = Wait.Kind.NextStep;
                return true;
        }
    }

    /// <summary>A wait ends at the step nearest to its time; only whole steps after its start count.</summary>
    private bool Passed(double delta)
    {
        // At 1/60 a step, .04 seconds leave .0233, then .0067; that is under half a step, so the
        // wait ends after two. With a delta of 0 a running wait stands still.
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
            // A failing condition counts as met; otherwise it would fail and be logged again at
            // each step.
            return true;
        }
    }

    private void Unwind()
    {
        // Innermost first, as nested finally blocks run; a failure in one doesn't keep the outer
        // ones from theirs.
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
