namespace Ondrel;

/// <summary>Shows its first child only while keys or a pad lead, or only while the mouse does.</summary>
public sealed class ToggleGlyphBasedOnInput : Component
{
    /// <summary>Given, this is faded and the child is left alone.</summary>
    public FadeCanvasGroup? FadeCanvasGroup { get; set; }

    /// <summary>The thing belongs to the mouse.</summary>
    public bool TurnOffOnJoystick { get; set; }

    /// <summary>At the start the child is only ever switched off, and only if the mouse plays.</summary>
    public bool OnStartDisableIfNotJoystick { get; set; }

    /// <param name="value">The mouse plays from now on.</param>
    public void OnInputChangedToMouseToggleObjects(bool value)
    {
        var isShown = value == TurnOffOnJoystick;
        if (FadeCanvasGroup is { } fade)
            fade.Fade(isShown);
        else
            Object.Children[0].SetActive(isShown);
    }

    protected override void Wake() =>
        Object.When(InputManager.Instance.OnInputChangedToMouseToggleObjects, OnInputChangedToMouseToggleObjects);

    protected override void Start() =>
        this.InvokeAfterFrame(() =>
        {
            var isMouse = !InputManager.Instance.IsJoystickBeingUsed;
            if (!OnStartDisableIfNotJoystick)
                OnInputChangedToMouseToggleObjects(isMouse);
            else if (isMouse)
                Object.Children[0].SetActive(false);
        });
}
