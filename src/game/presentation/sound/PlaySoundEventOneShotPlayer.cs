namespace Ondrel;

/// <summary>A sound as a step of a sequence. Backwards it is silent.</summary>
public sealed class PlaySoundEventOneShotPlayer : Component, IPlayableComponent
{
    public SoundEvent? SfxToPlay { get; set; }

    public void Play() => World.Sounds.Play(SfxToPlay);

    public void PlayReverse() { }
}
