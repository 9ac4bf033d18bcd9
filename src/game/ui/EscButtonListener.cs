namespace Ondrel;

/// <summary>Presses the button on its object when the player wants back, as long as he could press it himself.</summary>
public sealed class EscButtonListener : Component
{
    public void OnEscapePress()
    {
        if (Object.Get<Button>() is { IsUsable: true } button) button.Click();
    }

    protected override void OnActivated() => InputManager.Instance.OnEscapePress.EventListeners += Hear;

    protected override void OnDeactivated() => InputManager.Instance?.OnEscapePress.EventListeners -= Hear;

    private void Hear(Tallbrook.Events.Void _) => OnEscapePress();
}
