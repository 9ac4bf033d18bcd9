namespace Ondrel;

/// <summary>Tells what leads through the game now: whatever the player touched last, and in a battle always the mouse.</summary>
public sealed class CanvasControls : Component
{
    public LocalizedLabel Controls { get; set; } = null!;

    protected override void Wake() => Object.When(InputManager.Instance.OnInputChangedToMouseToggleObjects, Show);

    protected override void OnActivated() => Show(!InputManager.Instance.IsJoystickBeingUsed);

    private void Show(bool isMouse) => Controls.Key = isMouse ? "Mouse" : "KeysOrPad";
}
