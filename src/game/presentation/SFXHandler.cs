namespace Ondrel;

/// <summary>Plays the sounds of the scene.</summary>
public sealed class SFXHandler : ReferenceSingleton<SFXHandler>
{
    public void PlaySFX(SoundEvent? eventReference) { }
}
