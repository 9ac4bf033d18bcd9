namespace Ondrel;

/// <summary>The strip that tells how to get about without a mouse. Whoever uses one doesn't see it.</summary>
public sealed class SettingsCanvasJoystickKeyboardGlyphPanelBase : Component
{
    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    public void OnInputChangedToMouseToggleObjects(bool value) => FadeCanvasGroup.Fade(!value);

    protected override void Wake() =>
        Object
            .When(InputManager.Instance.OnInputChangedToMouseToggleObjects, OnInputChangedToMouseToggleObjects)
            .When(InputManager.Instance.OnUpdateGlyphs, FollowMode);

    protected override void OnActivated() => FollowMode();

    private void FollowMode() => OnInputChangedToMouseToggleObjects(!InputManager.Instance.IsJoystickBeingUsed);
}
