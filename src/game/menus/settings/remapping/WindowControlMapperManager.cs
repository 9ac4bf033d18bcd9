namespace Ondrel;

/// <summary>A window over the grid of bindings: waits for a key, or asks what is to become of one that is taken.</summary>
public sealed class WindowControlMapperManager : FocusGuide
{
    private readonly List<Button> buttons = [];
    private Screen screen = null!;
    private Label title = null!,
        message = null!,
        more = null!;
    private JoystickKeyboardGlyph glyph = null!;
    private Button waiting = null!;
    private Box answers = null!;
    private bool isShown,
        isInputLocked;

    public VoidEvent OnOpenWindowControlMapperManager { get; } = new();

    public VoidEvent OnCloseWindowControlMapperManager { get; } = new();

    public static WindowControlMapperManager Add()
    {
        var screen = Screen.Over("RemappingWindow", Layers.Question).Veil();
        var panel = screen.Panel(width: 1000);
        return panel.Object.Add<WindowControlMapperManager>(window =>
        {
            window.screen = screen;
            window.title = panel.Value(size: TextSizes.Head).Bold().Gold();
            window.glyph = panel.Row().Sized(height: 72).Glyph(InputConsts.Action.Select);
            window.glyph.Action = null;
            window.message = panel.Value(size: TextSizes.Button).Sized(height: 96);
            var line = panel.Row().Sized(height: 56);
            window.more = line.Value(size: TextSizes.Button).Bold().Gold();
            window.waiting = line.AsButton(static () => { });
            window.waiting.UseSound = null;
            window.answers = panel.Row(Gaps.Padding).Sized(height: 72);
        });
    }

    /// <summary>Asks something, and opens if it is closed.</summary>
    /// <param name="about">The key or button that is meant, which is shown.</param>
    /// <param name="answers">The first declines: cancelling presses it.</param>
    public void Ask(string title, ActionElementMap? about, string message, params ReadOnlySpan<(string Key, Action Act)> answers)
    {
        Show(title, about, message, answers);
        waiting.Object.SetActive(false);
        screen.Back = buttons[0];
        Select(0);
    }

    /// <summary>Every key may be meant, so that only the mouse can press the button.</summary>
    public void WaitForKey(string title, string message, string decline, Action declined)
    {
        Show(title, about: null, message, [(decline, declined)]);
        buttons[0].IsFocusable = false;
        waiting.Object.SetActive(true);
        screen.Back = null;
        World.Focus.Select(waiting);
    }

    /// <summary>A line below the message.</summary>
    public void Tell(string text) => more.Text = text;

    /// <summary>A button that is still held does nothing here until it has been let go.</summary>
    public void LockInputTillUp() => isInputLocked = true;

    /// <summary>Closes the window.</summary>
    /// <param name="onAfter">Called when nothing is seen of it any more.</param>
    public void Destroy(Action? onAfter = null)
    {
        if (!isShown)
            return;
        isShown = false;
        OnCloseWindowControlMapperManager.Raise();
        screen.Fade.Fade(toggle: false, onAfter);
    }

    protected override void Steer(Arrow arrow)
    {
        var way =
            arrow == Arrow.Right ? 1
            : arrow == Arrow.Left ? -1
            : 0;
        if (!isInputLocked && !waiting.IsActive)
            Select(Math.Clamp(buttons.FindIndex(button => button == World.Focus.Current) + way, 0, buttons.Count - 1));
    }

    protected override void Step() => isInputLocked &= !World.Devices.AreKeysAndPadsAtRest && !InputManager.Instance.GetAnyInput();

    private void Select(int index) => World.Focus.Select(buttons[index]);

    private void Show(string title, ActionElementMap? about, string message, ReadOnlySpan<(string Key, Action Act)> answers)
    {
        this.title.Text = title;
        this.message.Text = message;
        this.message.Object.SetActive(message != "");
        glyph.Object.Parent!.SetActive(about is not null);
        if (about is not null)
            glyph.SetGlyph(about);
        more.Text = "";
        this.answers.Clear();
        buttons.Clear();
        foreach (var (key, act) in answers)
            buttons.Add(this.answers.Button(key, () => Press(act), isPrimary: buttons.Count > 0 && buttons.Count == answers.Length - 1));
        if (isShown)
            return;
        isShown = true;
        screen.Open();
        RoutineHost.Instance.InvokeAfterFrame(OnOpenWindowControlMapperManager.Raise);
    }

    private void Press(Action act)
    {
        if (!isInputLocked)
            act();
    }
}
