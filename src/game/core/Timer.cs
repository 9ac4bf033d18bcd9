namespace TewkerMoss.TewkerTools.Components.Timers;

/// <summary>Counts down as far as it is told to, and answers once at zero.</summary>
public sealed class Timer(float duration)
{
    public event Action? OnTimerEnd;

    public float RemainingSeconds { get; private set; } = duration;

    public void Tick(float deltaTime)
    {
        if (RemainingSeconds == 0)
            return;
        RemainingSeconds -= deltaTime;
        if (RemainingSeconds > 0)
            return;
        RemainingSeconds = 0;
        OnTimerEnd?.Invoke();
    }
}

/// <summary>Answers some time after its object has started, and is done.</summary>
public sealed class TimerBehaviour : Component
{
    private Timer timer = null!;

    public float Duration { get; set; } = 1;

    public Response OnTimerEnd { get; } = new();

    protected override void Start()
    {
        timer = new(Duration);
        timer.OnTimerEnd += HandleTimerEnd;
    }

    protected override void Step() => timer.Tick(World.Clock.Delta);

    private void HandleTimerEnd()
    {
        OnTimerEnd.Invoke();
        Remove();
    }
}
