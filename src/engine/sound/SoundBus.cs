namespace Ondrel.Engine;

/// <summary>A volume that the player sets, from 0 to 1. It acts at once on every bus it governs.</summary>
public sealed class SoundFader
{
    public float Volume { get; set; } = 1;
}

/// <summary>
/// A way that sounds take together: they are paused, stopped and mixed as one. Its time stands still in a pause.
/// </summary>
public sealed class SoundBus
{
    private readonly Clock clock;
    private readonly SoundFader[] faders;
    private readonly List<SoundInstance> playing = [];
    private long pausedAt,
        missed;

    internal SoundBus(Clock clock, params SoundFader[] faders)
    {
        this.clock = clock;
        this.faders = faders;
    }

    public bool IsPaused
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (value)
                pausedAt = clock.Steps;
            else
                missed += clock.Steps - pausedAt;
        }
    }

    /// <summary>How many sounds are on it now.</summary>
    public int Count => playing.Count(static sound => sound.State != SoundState.Stopped);

    /// <summary>Steps that its sounds have heard.</summary>
    internal long Steps => (IsPaused ? pausedAt : clock.Steps) - missed;

    /// <summary>What a snapshot makes of it.</summary>
    internal SoundSnapshot? Snapshot { get; set; }

    /// <summary>The ear takes a tenth of the power for half as loud, so the faders count squared.</summary>
    internal float Gain
    {
        get
        {
            var gain = Snapshot?.Gain ?? 1;
            foreach (var fader in faders)
                gain *= fader.Volume * fader.Volume;
            return gain;
        }
    }

    public void StopAll(bool fade)
    {
        foreach (var sound in playing)
            sound.Stop(fade);
    }

    internal void Add(SoundInstance sound)
    {
        playing.RemoveAll(static old => old.State == SoundState.Stopped);
        playing.Add(sound);
    }
}
