using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// A value on its way. It belongs to its target alone: whoever started it may leave, it ends silently when the target
/// is destroyed, and a second tween on the same value does not stop the first.
/// </summary>
public abstract class Tween
{
    private readonly Tweens tweens;
    private double elapsed;
    private int lap;
    private bool begun;

    protected Tween(Tweens tweens, object target, float seconds) => (this.tweens, Target, Duration) = (tweens, target, seconds);

    public object Target { get; }

    /// <summary>Seconds of one lap, without the delay.</summary>
    public float Duration { get; protected set; }

    public bool IsPlaying { get; private set; }

    public bool IsFinished { get; private set; }

    internal float DelaySeconds { get; private set; }

    internal int Laps { get; private set; } = 1;

    protected Ease Shape { get; private set; } = Ease.OutQuad;

    protected Curve? ShapeCurve { get; private set; }

    private bool mirrored, real;
    private Action? completed, lapEnded, updated;

    public Tween Delay(float seconds) { DelaySeconds = seconds; return this; }

    public Tween Eased(Ease ease) { Shape = ease; return this; }

    public Tween Along(Curve curve) { ShapeCurve = curve; return this; }

    /// <summary>Repeats; a negative number goes on for ever. A mirrored lap runs back.</summary>
    public Tween Loops(int laps, bool mirror = false) { (Laps, mirrored) = (laps, mirror); return this; }

    /// <summary>Runs on real time, so a pause does not hold it.</summary>
    public Tween Realtime(bool realtime = true) { real = realtime; return this; }

    public Tween OnComplete(Action action) { completed += action; return this; }

    public Tween OnLap(Action action) { lapEnded += action; return this; }

    public Tween OnUpdate(Action action) { updated += action; return this; }

    public Tween Play()
    {
        if (IsPlaying) return this;
        if (IsFinished) Rewind();
        IsPlaying = true;
        tweens.Add(this);
        return this;
    }

    public Tween Pause() { IsPlaying = false; return this; }

    /// <summary>From the very start, delay included.</summary>
    public Tween Restart() => Pause().Rewind().Play();

    /// <summary>Puts the value back where the tween began.</summary>
    public Tween Rewind()
    {
        if (begun) Apply(0);
        (elapsed, lap, IsFinished) = (0, 0, false);
        return this;
    }

    /// <summary>Stops where it is; its completion is never called.</summary>
    public void Kill() => (IsPlaying, IsFinished) = (false, true);

    internal void Step(Clock clock)
    {
        double delta = real ? clock.UnscaledDelta : clock.Delta;
        if (delta <= 0) return;
        elapsed += delta;
        if (elapsed < DelaySeconds - delta / 2) return;
        if (!begun)
        {
            begun = true;
            Begin();
        }
        var passed = elapsed - DelaySeconds;
        if (passed < Duration - delta / 2)
        {
            Show((float)(passed / Duration));
            return;
        }
        Show(1);
        lap++;
        lapEnded?.Invoke();
        if (Laps < 0 || lap < Laps) elapsed = DelaySeconds + Math.Max(0, passed - Duration);
        else
        {
            (IsPlaying, IsFinished) = (false, true);
            completed?.Invoke();
        }
    }

    /// <summary>As part of a sequence: shows the moment that many seconds after its own start.</summary>
    internal void Seek(float now, float before)
    {
        if (now < DelaySeconds || before >= DelaySeconds + Duration * Laps && begun) return;
        if (!begun)
        {
            begun = true;
            Begin();
        }
        var passed = now - DelaySeconds;
        lap = Duration <= 0 ? Laps - 1 : Math.Min(Laps - 1, (int)(passed / Duration));
        Show(Duration <= 0 ? 1 : Math.Min(1, passed / Duration - lap));
        if (passed >= Duration * Laps) completed?.Invoke();
    }

    /// <summary>Reads the start value, once, when the delay is over.</summary>
    protected abstract void Begin();

    protected abstract void Apply(float progress);

    private void Show(float t)
    {
        Apply(mirrored && lap % 2 == 1 ? 1 - t : t);
        updated?.Invoke();
    }
}

public delegate T Blend<T>(T from, T to, float progress);

public sealed class Tween<T>(Tweens tweens, object target, Func<T> get, Action<T> set, T end, float seconds, Blend<T> blend) : Tween(tweens, target, seconds)
{
    private T start = default!;

    protected override void Begin() => start = get();

    protected override void Apply(float progress) =>
        set(blend(start, end, ShapeCurve?.Evaluate(progress) ?? Shape.Apply(progress)));
}

/// <summary>Tweens one after another or side by side, played as one.</summary>
public sealed class TweenSequence(Tweens tweens, object target) : Tween(tweens, target, 0)
{
    private readonly List<(float At, Tween Part)> parts = [];
    private readonly List<(float At, Action Call)> calls = [];
    private float lastStart, shown;

    /// <summary>After everything so far.</summary>
    public TweenSequence Append(Tween part) => Add(Duration, part);

    /// <summary>Together with the part appended last.</summary>
    public TweenSequence Join(Tween part) => Add(lastStart, part);

    public TweenSequence AppendInterval(float seconds) { Duration += seconds; return this; }

    public TweenSequence AppendCall(Action call) { calls.Add((Duration, call)); return this; }

    protected override void Begin() => shown = -1;

    protected override void Apply(float progress)
    {
        var now = progress * Duration;
        if (now < shown) shown = -1;
        foreach (var (at, part) in parts) part.Seek(now - at, shown - at);
        foreach (var (at, call) in calls)
            if (at > shown && at <= now) call();
        shown = now;
    }

    private TweenSequence Add(float at, Tween part)
    {
        part.Pause();
        parts.Add((at, part));
        lastStart = at;
        Duration = Math.Max(Duration, at + part.DelaySeconds + part.Duration * Math.Max(1, part.Laps));
        return this;
    }
}

public sealed class Tweens(World world)
{
    private readonly List<Tween> playing = [];

    public int Count => playing.Count;

    /// <summary>Starts moving a value from wherever it then is to an end. <paramref name="target"/> is what it lives on.</summary>
    public Tween To<T>(object target, Func<T> get, Action<T> set, T end, float seconds, Blend<T> blend) =>
        new Tween<T>(this, target, get, set, end, seconds, blend).Play();

    public Tween To(object target, Func<float> get, Action<float> set, float end, float seconds) =>
        To(target, get, set, end, seconds, static (a, b, t) => a + (b - a) * t);

    public Tween To(object target, Func<Vector2> get, Action<Vector2> set, Vector2 end, float seconds) =>
        To(target, get, set, end, seconds, Vector2.Lerp);

    public Tween To(object target, Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) =>
        To(target, get, set, end, seconds, Vector3.Lerp);

    public Tween To(object target, Func<Color> get, Action<Color> set, Color end, float seconds) =>
        To(target, get, set, end, seconds, Color.Lerp);

    public TweenSequence Sequence(object target)
    {
        var sequence = new TweenSequence(this, target);
        sequence.Play();
        return sequence;
    }

    /// <summary>Stops every tween that was started on this target, without its completion.</summary>
    public void Kill(object target)
    {
        foreach (var tween in playing)
            if (ReferenceEquals(tween.Target, target)) tween.Kill();
    }

    internal void Add(Tween tween)
    {
        if (!playing.Contains(tween)) playing.Add(tween);
    }

    internal void Step()
    {
        for (int i = 0, count = playing.Count; i < count; i++)
        {
            var tween = playing[i];
            if (!tween.IsPlaying) continue;
            if (!tween.Target.IsAlive())
            {
                tween.Kill();
                continue;
            }
            try
            {
                tween.Step(world.Clock);
            }
            catch (Exception exception)
            {
                world.Log.Failure("A tween", exception);
                tween.Kill();
            }
        }
        playing.RemoveAll(static tween => !tween.IsPlaying);
    }
}
