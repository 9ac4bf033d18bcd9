namespace Ondrel;

/// <summary>Sounds whenever it comes into the scene.</summary>
public sealed class OnEnablePlaySFX : Component
{
    public SoundEvent? Sfx { get; set; }

    protected override void OnActivated() => SFXHandler.InstanceOrNull?.PlaySFX(Sfx);
}
