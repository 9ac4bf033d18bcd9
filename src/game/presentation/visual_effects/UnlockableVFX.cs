namespace Ondrel;

/// <summary>The sparkle on something newly unlocked.</summary>
public sealed class UnlockableVFX : Component
{
    private ParticleEmissionController sparkle = null!;

    /// <summary>In the middle of a part of a screen, and drawn with it. Off until it is tried.</summary>
    public static UnlockableVFX Add(SceneObject parent)
    {
        var thing = parent.NewChild("Unlockable");
        thing.SetActive(false);
        thing.Transform.LocalScale = new(Widgets.PixelsPerUnit);
        return thing.Add<UnlockableVFX>(unlockable => unlockable.sparkle = VisualEffect.Unlockable.AddTo(thing));
    }

    /// <summary>Only for a player who wants to see effects.</summary>
    public void TryActivateUnlockableVFX()
    {
        Object.SetActive(false);
        Object.SetActive(VFXHandler.InstanceOrNull?.IsVFXEnabled() ?? true);
    }

    /// <summary>What was unlocked is about to leave the screen.</summary>
    public void OnDisableUnlockableVFXParticleEmissionController()
    {
        foreach (var closing in sparkle.DisableVFXAnimations)
            closing.DisableVFX();
    }
}
