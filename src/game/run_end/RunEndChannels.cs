namespace Ondrel;

/// <summary>What the screens at the end of a run tell the rest of the scene.</summary>
public sealed class RunEndChannels
{
    public static RunEndChannels Current => World.Current.Get<RunEndChannels>();

    public VoidEvent OnMoveCameraToCenter { get; } = new();

    /// <summary>What was unlocked is about to leave the screen, and stops sparkling.</summary>
    public VoidEvent OnDisableUnlockableVFXParticleEmissionController { get; } = new();

    public VoidEvent OnDuzuvUnlockCutsceneUnlockablesPanelContinueButtonPressed { get; } = new();
}
