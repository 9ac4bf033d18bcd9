namespace Ondrel.Engine;

/// <summary>A mix for a while: some buses step back and sound as if from the next room.</summary>
public sealed class SoundSnapshot
{
    private readonly SoundBus[] buses;

    internal SoundSnapshot(params SoundBus[] buses) => this.buses = buses;

    internal float Gain { get; init; } = 1;

    /// <summary>In hertz: what is higher is taken away.</summary>
    internal float Cutoff { get; init; }

    public void Start()
    {
        foreach (var bus in buses)
            bus.Snapshot = this;
    }

    public void Stop()
    {
        foreach (var bus in buses)
            if (bus.Snapshot == this)
                bus.Snapshot = null;
    }
}
