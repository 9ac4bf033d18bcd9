namespace Ondrel;

/// <summary>Presses the button on its object when the player wants back, as long as he could press it himself.</summary>
public sealed class EscButtonListener : Component
{
    /// <summary>It answers a question: the button of a pad that only means back leads to it, and leaves the answer to the player.</summary>
    public bool IsAnswer { get; set; }

    public void OnEscapePress()
    {
        if (Object.Get<Button>() is { IsUsable: true } button)
            button.Click();
    }

    protected override void OnActivated() => InputManager.Instance.OnEscapePress.EventListeners += Hear;

    protected override void OnDeactivated() => InputManager.InstanceOrNull?.OnEscapePress.EventListeners -= Hear;

    private void Hear(Tallbrook.Events.Void _)
    {
        if (IsAnswer && InputManager.Instance.GetCancelButtonUp())
            World.Focus.Select(Object.Get<Button>());
        else
            OnEscapePress();
    }
}
