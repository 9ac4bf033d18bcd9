namespace Ondrel;

/// <summary>
/// A screen that the player opens over whatever is going on, and that keeps the keys from the battle behind it. Whoever
/// makes one says what its back button does.
/// </summary>
public abstract class OverlayPanel : Component
{
    protected const float FootY = 1026;

    public bool IsOpened { get; protected set; }

    /// <summary>The back button was pressed, or Escape in its place.</summary>
    public Response OnBack { get; } = new();

    public Button BackButton { get; private set; } = null!;

    protected Screen Screen { get; private set; } = null!;

    protected Label Title { get; private set; } = null!;

    public static T Add<T>(string name, DrawLayer layer, SceneObject? parent = null, Action<T>? setUp = null)
        where T : OverlayPanel, new()
    {
        var screen = Screen.Over(name, layer, parent);
        ChartSky.Add(screen);
        return screen.Object.Add<T>(panel =>
        {
            panel.Screen = screen;
            setUp?.Invoke(panel);
        });
    }

    public virtual void OnEscapePress()
    {
        if (IsOpened && Screen.Back is { IsUsable: true } back)
            back.Click();
    }

    protected override void Wake()
    {
        Title = Screen.Heading();
        BackButton = Screen.BackButton(OnBack.Invoke);
        Screen.BackAction = OnEscapePress;
    }

    /// <summary>A button in the middle of the foot.</summary>
    protected Button AddButton(string key, Action pressed) => Screen.Around(960, FootY, 320, 60).Button(key, pressed);

    /// <summary>While the panel is seen, shortcuts only close it.</summary>
    protected void Fade(bool fadeIn, Action? afterFade = null)
    {
        Screen.Fade.Fade(fadeIn, afterFade);
        World.Sounds.Play(AssetsReference.Asset<SoundEvent>(fadeIn ? "PanelOpen" : "PanelClose"));
        InputManager.Instance.OpenedUICloseItAction = fadeIn ? OnEscapePress : null;
        GameStateManager.InstanceOrNull?.DisableCurrentStateInput = fadeIn;
    }
}
