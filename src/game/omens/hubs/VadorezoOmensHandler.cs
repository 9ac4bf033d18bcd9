namespace Ondrel;

/// <summary>The hub for Vadorezo's blessings: sentinels, links and plating.</summary>
public sealed class VadorezoOmensHandler : OmensHandler
{
    public static VadorezoOmensHandler Instance => OmenHubs.Current.Vadorezo;

    public Action? GlowingReactorOmenAction { get; set; }

    /// <summary>Somebody gains a barrier.</summary>
    public Action? GlowingReactorBarrierLightShieldOmenAction { get; set; }

    /// <summary>Somebody becomes incorruptible.</summary>
    public Action? GlowingReactorIncorruptibleLightShieldOmenAction { get; set; }

    /// <summary>A sentinel breaks or is recycled.</summary>
    public Action? EnergyAbsorberOmenAction { get; set; }

    public Action<VadorezoLinkEffect, int, SceneObject, SceneObject?>? LinkDuplicateAction { get; set; }

    /// <summary>The player's hearts have changed.</summary>
    public Action? CarapaceVorpalPlateAction { get; set; }

    public Action<SceneObject, int>? OnEnemyCorruptionBlockedAction { get; set; }

    public Action<SceneObject>? ShiningApparatusOmenAction { get; set; }

    /// <summary>The blessing acts by being asked.</summary>
    public bool IsGlowingReactorOmenActive() => TryCall(GlowingReactorOmenAction);

    public void ActivateEnergyAbsorberOmen() => EnergyAbsorberOmenAction?.Invoke();

    public void ActivateLinkDuplicateAction(
        VadorezoLinkEffect vadorezoLinkEffect,
        int effectAmount,
        SceneObject effectOwner,
        SceneObject? source
    ) => LinkDuplicateAction?.Invoke(vadorezoLinkEffect, effectAmount, effectOwner, source);

    public void ActivateCarapaceVorpalPlate() => CarapaceVorpalPlateAction?.Invoke();

    public void OnEnemyCorruptionBlocked(SceneObject enemyTarget, int corruptionBlockedAmount) =>
        OnEnemyCorruptionBlockedAction?.Invoke(enemyTarget, corruptionBlockedAmount);

    public void OnSentinelsCorruptedActivateShiningApparatus(SceneObject sentinelTarget) =>
        ShiningApparatusOmenAction?.Invoke(sentinelTarget);
}
