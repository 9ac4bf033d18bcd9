namespace Ondrel;

/// <summary>Where Duzuv wakes. There is nothing to see yet, so the scene leads straight back to the gate.</summary>
public sealed class DuzuvUnlockCutscene : Component
{
    public static Template Template { get; } = new(nameof(DuzuvUnlockCutscene), static thing => thing.Add<DuzuvUnlockCutscene>());

    protected override void Start() =>
        InvokeAlternatives.Invoke(this, 1, Object.GetAbove<OndrelsGate>()!.OnDuzuvUnlockCutsceneUnlockablesPanelContinueButtonPressed);
}
