namespace Ondrel;

/// <summary>Tells when the portraits have come or gone.</summary>
public sealed class ShowAvatars : Component
{
    public VoidEvent OnOpeningCharacterSelectScreenAnimationEnded { get; } = new();

    public VoidEvent OnClosingCharacterSelectScreenAnimationEnded { get; } = new();

    public void OpeningCharacterSelectScreenAnimationEnded() => OnOpeningCharacterSelectScreenAnimationEnded.Raise();

    public void ClosingCharacterSelectScreenAnimationEnded() => OnClosingCharacterSelectScreenAnimationEnded.Raise();
}

/// <summary>Tells when the lore panel has come or gone.</summary>
public sealed class ShowLore : Component
{
    public VoidEvent OnOpeningLorePanelAnimationEnded { get; } = new();

    public VoidEvent OnClosingLorePanelAnimationEnded { get; } = new();

    public void OpeningLorePanelAnimationEnded() => OnOpeningLorePanelAnimationEnded.Raise();

    public void ClosingLorePanelAnimationEnded() => OnClosingLorePanelAnimationEnded.Raise();
}

/// <summary>Swallows the pointer while things slide about, so that a second click doesn't hit what has come under it.</summary>
public sealed class MouseInputBlockerCanvasCharacterSelection : Component
{
    public SceneObject MouseInputBlockerObject { get; set; } = null!;

    public bool IsBlocking => MouseInputBlockerObject.IsActive;

    public void OnEnableMouseInputBlockerCanvasCharacterSelection() => MouseInputBlockerObject.SetActive(true);

    public void OnDisableMouseInputBlockerCanvasCharacterSelection() => MouseInputBlockerObject.SetActive(false);

    protected override void Start() => OnDisableMouseInputBlockerCanvasCharacterSelection();
}
