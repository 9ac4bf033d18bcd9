using System.Diagnostics;

namespace Ondrel;

public enum EEventToHalt
{
    Created,
    Enabled,
    Disabled,
    Destroyed,
}

/// <summary>Has every callback and does nothing in it, to measure what callbacks cost.</summary>
public sealed class ZRTestComponentEvents : Component
{
    protected override void Wake() { }

    protected override void OnActivated() { }

    protected override void OnDeactivated() { }

    protected override void OnDestroyed() { }
}

/// <summary>Holds the game up in one of its callbacks, to see what comes of a slow one.</summary>
public sealed class ZRTestComponentEventsHalter : Component
{
    public float TimeToHaltMs { get; set; } = 5;

    public EEventToHalt EventToHalt { get; set; }

    protected override void Wake() => HaltAt(EEventToHalt.Created);

    protected override void OnActivated() => HaltAt(EEventToHalt.Enabled);

    protected override void OnDeactivated() => HaltAt(EEventToHalt.Disabled);

    protected override void OnDestroyed() => HaltAt(EEventToHalt.Destroyed);

    private void HaltAt(EEventToHalt callback)
    {
        if (callback == EventToHalt)
            ForceComponentEventHalter();
    }

    private void ForceComponentEventHalter()
    {
        var watch = Stopwatch.StartNew();
        while (watch.ElapsedMilliseconds < TimeToHaltMs)
            Thread.SpinWait(1);
    }
}
