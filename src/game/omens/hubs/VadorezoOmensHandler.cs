namespace Ondrel;

/// <summary>Asked for the blessings of the engineer.</summary>
public sealed class VadorezoOmensHandler
{
    public static VadorezoOmensHandler Instance => World.Current.Get<VadorezoOmensHandler>();

    /// <summary>Somebody becomes incorruptible.</summary>
    public Action? GlowingReactorIncorruptibleLightShieldOmenAction { get; set; }

    /// <summary>Somebody gains a barrier.</summary>
    public Action? GlowingReactorBarrierLightShieldOmenAction { get; set; }

    /// <summary>Acts when it is held.</summary>
    public bool IsGlowingReactorOmenActive() => false;

    public void OnEnemyCorruptionBlocked(SceneObject enemy, int corruptionBlockedAmount) { }

    public void ActivateCarapaceVorpalPlate() { }
}
