using System.Collections;

namespace Ondrel;

/// <summary>
/// Plays the sounds of the scene. Whoever wants to stop one later, or to know whether it still plays, keeps it in a
/// slot of its own; an empty slot doesn't play.
/// </summary>
public sealed class SFXHandler : ReferenceSingleton<SFXHandler>
{
    /// <summary>In game time: many dice or units that sound at once are heard as two, not as a bang.</summary>
    private const float GuardSeconds = .005f;

    private readonly List<SoundEvent> eventReferencesWaitingForDelay = [],
        eventReferencesWaitingForDelaySecond = [];
    private SoundInstance? debugEventInstance;

    public SoundEvent? UiDiceRoll { get; set; }

    public SoundEvent? DebugSFX { get; set; }

    public int DebugSFXAmount { get; set; } = 1;

    public IReadOnlyList<SoundEvent> DebugSFXAtTheSameTime { get; set; } = [];

    /// <summary>A slot for others to fill: the sound of the player being corrupted.</summary>
    public SoundInstance? PlayerReceivingCorruptionEventInstance;

    private SoundBus SfxBus => World.Sounds.Bus("bus:/SFX");

    /// <summary>The same sound starts at most twice at a time; none is silence.</summary>
    public void PlaySFX(SoundEvent? eventReference)
    {
        if (eventReference is null)
            return;
        if (!eventReferencesWaitingForDelay.Contains(eventReference))
        {
            eventReferencesWaitingForDelay.Add(eventReference);
            this.Run(ForgetAfterDelay(eventReference));
        }
        else if (!eventReferencesWaitingForDelaySecond.Contains(eventReference))
            eventReferencesWaitingForDelaySecond.Add(eventReference);
        else
            return;
        World.Sounds.Play(eventReference);
    }

    public void PlaySFXWithEventInstanceReference(ref SoundInstance? eventInstance, SoundEvent? eventReference) =>
        eventInstance = World.Sounds.Play(eventReference);

    /// <summary>The one before fades out.</summary>
    public void PlayOneInstanceOnlySFX(ref SoundInstance? eventInstance, SoundEvent? eventReference)
    {
        if (IsSFXPlaying(eventInstance))
            StopSFX(eventInstance);
        PlaySFXWithEventInstanceReference(ref eventInstance, eventReference);
    }

    public void PlayLoopableSFX(ref SoundInstance? eventInstance, SoundEvent? eventReference)
    {
        if (!IsSFXPlaying(eventInstance))
            PlaySFXWithEventInstanceReference(ref eventInstance, eventReference);
    }

    /// <summary>One that is only starting, or fading out, doesn't count.</summary>
    public bool IsSFXPlaying(SoundInstance? eventInstance) => eventInstance?.State == SoundState.Playing;

    public void StopSFX(SoundInstance? eventInstance) => eventInstance?.Stop();

    public void StopAllSFX() => SfxBus.StopAll(fade: false);

    public bool IsPlayerReceivingCorruptionSFXPlaying() => IsSFXPlaying(PlayerReceivingCorruptionEventInstance);

    public void SetSFXBusPaused(bool paused) => SfxBus.IsPaused = paused;

    public void OnRollDices() => PlaySFX(UiDiceRoll);

    public void PlayDebugSFX()
    {
        for (var i = 0; i < DebugSFXAmount; i++)
            World.Sounds.Play(DebugSFX);
    }

    public void PlayDebugSFXEventReferencesWaitingForDelay()
    {
        for (var i = 0; i < DebugSFXAmount; i++)
            PlaySFX(DebugSFX);
    }

    public void PlayOnInstanceOnlyDebugSFX()
    {
        for (var i = 0; i < DebugSFXAmount; i++)
            PlayOneInstanceOnlySFX(ref debugEventInstance, DebugSFX);
    }

    public void PlayAllDebugsAtTheSameTimeSFX()
    {
        foreach (var sound in DebugSFXAtTheSameTime)
            World.Sounds.Play(sound);
    }

    private IEnumerator ForgetAfterDelay(SoundEvent eventReference)
    {
        yield return Wait.Seconds(GuardSeconds);
        eventReferencesWaitingForDelay.Remove(eventReference);
        eventReferencesWaitingForDelaySecond.Remove(eventReference);
    }
}
