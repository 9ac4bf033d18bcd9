namespace Ondrel;

/// <summary>The hub for Vadorezo's blessings: sentinels, links and plating.</summary>
public sealed class VadorezoOmensHandler
{
    public static VadorezoOmensHandler Instance => OmenHubs.Current.Vadorezo;

    /// <summary>Half of the player's light shield stays, or corruption from the player's own side has passed it.</summary>
    public Hook<Action> GlowingReactorOmenAction { get; } = new();

    /// <summary>Somebody gains a barrier.</summary>
    public Hook<Action> GlowingReactorBarrierLightShieldOmenAction { get; } = new();

    /// <summary>Somebody becomes incorruptible.</summary>
    public Hook<Action> GlowingReactorIncorruptibleLightShieldOmenAction { get; } = new();

    /// <summary>A sentinel breaks or is recycled.</summary>
    public Hook<Action> EnergyAbsorberOmenAction { get; } = new();

    /// <summary>A sentinel gains a link of so much, from somebody or nobody.</summary>
    public Hook<Action<VadorezoLinkEffect, int, SceneObject, SceneObject?>> LinkDuplicateAction { get; } = new();

    /// <summary>The player's hearts have changed.</summary>
    public Hook<Action> CarapaceVorpalPlateAction { get; } = new();

    /// <summary>The player's side corrupts an enemy, who holds off so much of it.</summary>
    public Hook<Action<SceneObject, int>> OnEnemyCorruptionBlocked { get; } = new();

    /// <summary>A sentinel is corrupted or scrapped.</summary>
    public Hook<Action<SceneObject>> OnSentinelsCorruptedActivateShiningApparatus { get; } = new();
}
