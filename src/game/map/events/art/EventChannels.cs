namespace Ondrel;

/// <summary>On which an event's options reach its picture.</summary>
public sealed class EventChannels
{
    public static EventChannels Current => World.Current.Get<EventChannels>();

    /// <summary>The player has taken the temple's prophecy along.</summary>
    public VoidEvent OnDisableFalseProphecyImage { get; } = new();

    /// <summary>The laboratory has spent its charge.</summary>
    public VoidEvent OnDisableTinkeringLabGlow { get; } = new();
}
