namespace Ondrel;

/// <summary>
/// Leads keys or a pad through one panel of the run while it is enabled. All of them lie on the hub's object, which starts the
/// one whose panel opens.
/// </summary>
public abstract class BaseJoystickInput : Component
{
    protected BaseJoystickInput() => Enabled = false;

    protected static InputManager InputManager => InputManager.Instance;

    /// <summary>What has the focus.</summary>
    public virtual ZoomableInstance? GetCurrentZoomableInstance() => null;

    /// <param name="value">True: the focus comes, which only keys or a pad bring. False: it goes.</param>
    public virtual void CurrentZoomableInstanceOnMouseOverExit(bool value)
    {
        if (!value)
            GetCurrentZoomableInstance()?.EndHover();
        else if (InputManager.IsJoystickBeingUsed)
            GetCurrentZoomableInstance()?.BeginHover();
    }

    /// <summary>The pause menu opens above the panel.</summary>
    public virtual void OnAfterOptionPressed() { }

    /// <summary>The pause menu has closed.</summary>
    public virtual void OnAfterResumePressed() { }

    /// <inheritdoc cref="InputManager.GetMove"/>
    protected static Arrow? GetArrow() => InputManager.GetMove();

    protected override void OnActivated()
    {
        InputManager.OnAfterOptionPressed += OnAfterOptionPressed;
        InputManager.OnAfterResumePressed += OnAfterResumePressed;
    }

    protected override void OnDeactivated()
    {
        if (InputManager.InstanceOrNull is not { } input)
            return;
        input.OnAfterOptionPressed -= OnAfterOptionPressed;
        input.OnAfterResumePressed -= OnAfterResumePressed;
    }
}
