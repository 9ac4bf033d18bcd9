namespace Ondrel;

/// <summary>Keeps a stray mouse from a scene that keys or a pad lead.</summary>
public sealed class MouseInputBlockerCanvas : Component
{
    private SceneObject blockerImage = null!;

    public static MouseInputBlockerCanvas Add()
    {
        var screen = Widgets.NewScreen(nameof(MouseInputBlockerCanvas), Layers.Focus);
        var blocker = screen.NewCover("Blocker");
        blocker.Add<HitRect>();
        return screen.Add<MouseInputBlockerCanvas>(canvas => canvas.blockerImage = blocker);
    }

    /// <param name="value">The mouse plays from now on.</param>
    public void OnInputChangedToMouseToggleObjects(bool value) => blockerImage.SetActive(!value);

    /// <param name="value">The developers' overlay opens.</param>
    public void OnToggleDebug(bool value)
    {
        if (InputManager.Instance.IsJoystickBeingUsed)
            blockerImage.SetActive(!value);
    }

    protected override void Wake() =>
        Object.When(InputManager.Instance.OnInputChangedToMouseToggleObjects, OnInputChangedToMouseToggleObjects);

    protected override void Start() => blockerImage.SetActive(InputManager.Instance.IsJoystickBeingUsed);
}
