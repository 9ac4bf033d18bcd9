namespace Ondrel;

/// <summary>A wait for people to speak, which a click anywhere or the select button cuts short.</summary>
public sealed class HurriedWait : Component, IPointerPress
{
    private Routine? timer;
    private Action? next;

    public static HurriedWait Add(SceneObject parent, DrawLayer layer)
    {
        var screen = Widgets.NewScreen(nameof(HurriedWait), layer, parent);
        screen.Add<HitRect>();
        screen.SetActive(false);
        return screen.Add<HurriedWait>();
    }

    /// <param name="next">Happens once.</param>
    public void Begin(float seconds, Action next)
    {
        this.next = next;
        timer = InvokeAlternatives.Invoke(RoutineHost.Instance, seconds, End);
        Object.SetActive(true);
        // The press that has led here is over.
        InputManager.Instance.ForgetSelectPress();
    }

    public void OnPointerDown(PointerEvent pointer) => End();

    public void OnPointerUp(PointerEvent pointer) { }

    protected override void Step()
    {
        // A page that the player has opened meanwhile needs the button itself.
        if (ScreenStack.Current.Top is null && InputManager.Instance.GetSelectButtonDown())
            End();
    }

    private void End()
    {
        timer?.Stop();
        InputManager.Instance.ForgetSelectPress();
        Object.SetActive(false);
        var last = next;
        next = null;
        last?.Invoke();
    }
}
