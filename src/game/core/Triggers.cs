using System.Collections;

namespace Ondrel;

/// <summary>Answers some time after its object has come into the scene, or after <see cref="StartTimer"/>.</summary>
public sealed class TimerRoutine : Component
{
    public float Duration { get; set; } = 1;

    public bool StartTimeOnEnable { get; set; }

    public Response OnTimerEnd { get; } = new();

    /// <summary>Each start is a timer of its own.</summary>
    public void StartTimer() => Run(WaitForEnd());

    protected override void OnActivated()
    {
        if (StartTimeOnEnable)
            StartTimer();
    }

    private IEnumerator WaitForEnd()
    {
        yield return Wait.Seconds(Duration);
        OnTimerEnd.Invoke();
    }
}

/// <summary>Answers once when its object starts, or whenever it is told to.</summary>
public sealed class BindableEventInstance : Component
{
    public bool InvokeOnStart { get; set; }

    public Response Event { get; } = new();

    public void Invoke() => Event.Invoke();

    protected override void Start()
    {
        if (InvokeOnStart)
            Invoke();
    }
}

/// <summary>Answers each time a key goes down.</summary>
public sealed class KeyCodeEvent : Component
{
    public Key Key { get; set; }

    public Response Event { get; } = new();

    protected override void Step()
    {
        if (World.Devices.WasPressed(Key))
            Event.Invoke();
    }
}
