namespace Ondrel.Engine;

public enum SoundState
{
    Stopped,
    Starting,
    Playing,
    Stopping,
}

/// <summary>
/// One playing of a sound. What it answers follows from the world's clock alone, so a game without a sound device, or
/// one simulated in no time, goes on just the same.
/// </summary>
public sealed class SoundInstance
{
    private readonly SoundEvent sound;
    private readonly SoundBus bus;
    private readonly Voice? voice;
    private readonly Clock clock;
    private readonly long begun,
        start;
    private long end;
    private bool isStopping;

    internal SoundInstance(SoundEvent sound, SoundBus bus, Voice? voice, Clock clock)
    {
        this.sound = sound;
        this.bus = bus;
        this.voice = voice;
        this.clock = clock;
        begun = clock.Steps;
        start = bus.Steps;
        end = sound.LoopBeats > 0 ? long.MaxValue : start + Math.Max(1, Steps(sound.Seconds));
        bus.Add(this);
    }

    /// <summary>The sound starts with the step in which it was asked to and plays from the next one on.</summary>
    public SoundState State =>
        bus.Steps >= end ? SoundState.Stopped
        : isStopping ? SoundState.Stopping
        : clock.Steps == begun ? SoundState.Starting
        : SoundState.Playing;

    /// <summary>Ends it, by default as slowly as the sound asks for.</summary>
    public void Stop(bool fade = true)
    {
        if (State == SoundState.Stopped)
            return;
        end = Math.Min(end, bus.Steps + (fade ? Steps(sound.FadeOutSeconds) : 0));
        isStopping = true;
        voice?.Stop(fade ? sound.FadeOutSeconds : 0);
    }

    public void SetParameter(string name, float value)
    {
        if (name != sound.ReleasedBy || value <= 0 || end != long.MaxValue)
            return;
        var lap = Steps(sound.LoopSeconds);
        end = bus.Steps + lap - (bus.Steps - start) % lap + Steps(sound.Seconds - sound.LoopSeconds);
        voice?.LeaveLoop();
    }

    private static long Steps(float seconds) => (long)MathF.Round(seconds * Clock.StepsPerSecond);
}
