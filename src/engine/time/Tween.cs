namespace Ondrel.Engine;

/// <summary>
/// A value on its way. It belongs to its target alone: whoever started it may leave, it ends silently when the target
/// is destroyed, and a second tween on the same value does not stop the first.
/// </summary>
public abstract class Tween(object target, float seconds)
{
    private double elapsed;
    private float delay;
    private bool begun,
        swings,
        isOnWayBack,
        real;
    private Action? completed;

    public object Target => target;

    public bool IsPlaying { get; private set; } = true;

    protected Ease Shape { get; private set; } = Ease.OutQuad;

    public Tween Delay(float seconds)
    {
        delay = seconds;
        return this;
    }

    public Tween Eased(Ease ease)
    {
        Shape = ease;
        return this;
    }

    /// <summary>There and back, until somebody ends it.</summary>
    public Tween Swinging()
    {
        swings = true;
        return this;
    }

    /// <summary>Runs on real time, so a pause does not hold it.</summary>
    public Tween Realtime()
    {
        real = true;
        return this;
    }

    public Tween OnComplete(Action action)
    {
        completed += action;
        return this;
    }

    /// <summary>Stops where it is; its completion is never called.</summary>
    public void Kill() => IsPlaying = false;

    /// <summary>Stops, and puts the value back where it was.</summary>
    public void Undo()
    {
        Kill();
        if (begun)
            Apply(0);
    }

    internal void Step(Clock clock)
    {
        double delta = real ? clock.UnscaledDelta : clock.Delta;
        if (delta <= 0)
            return;
        elapsed += delta;
        if (elapsed < delay - delta / 2)
            return;
        if (!begun)
        {
            begun = true;
            Begin();
        }
        var passed = elapsed - delay;
        if (passed < seconds - delta / 2)
        {
            Show((float)(passed / seconds));
            return;
        }
        Show(1);
        if (swings)
        {
            isOnWayBack = !isOnWayBack;
            elapsed = delay + Math.Max(0, passed - seconds);
            return;
        }
        IsPlaying = false;
        completed?.Invoke();
    }

    /// <summary>Reads the start value, once, when the delay is over.</summary>
    protected abstract void Begin();

    protected abstract void Apply(float progress);

    private void Show(float t) => Apply(isOnWayBack ? 1 - t : t);
}

public sealed class Tween<T>(object target, Func<T> get, Action<T> set, T end, float seconds, Blend<T> blend) : Tween(target, seconds)
{
    private T start = default!;

    protected override void Begin() => start = get();

    protected override void Apply(float progress) => set(blend(start, end, Shape.Apply(progress)));
}
