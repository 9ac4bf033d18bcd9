namespace Ondrel;

/// <summary>Opens the pause of a battle with the start button, and leads keys and pads down its entries.</summary>
public sealed class PauseMenuPlatformSpecific : PlatformSpecificUtility
{
    /// <summary>The press that has closed the settings is not meant for the menu behind them.</summary>
    private const float SecondsAfterSettings = .35f;

    private Routine? settingsClosing;
    private bool isOnSettings;

    /// <summary>From the top. The first one goes on with the battle.</summary>
    public List<Button> Options { get; set; } = [];

    /// <summary>Entries that the player's device has no use for.</summary>
    public IReadOnlyList<Button> RemoveOptions { get; set; } = [];

    /// <summary>The battle's own button for the pause.</summary>
    public Action OpenPause { get; set; } = null!;

    public void OnEnterSettingsButtonPressed()
    {
        settingsClosing?.Stop();
        isOnSettings = true;
    }

    public void OnExitSettingsButtonPressed() => settingsClosing = this.InvokeRealtime(SecondsAfterSettings, () => isOnSettings = false);

    protected override void Wake()
    {
        foreach (var removed in RemoveOptions)
        {
            Options.Remove(removed);
            removed.Object.SetActive(false);
        }
        Screen.BackAction = () =>
        {
            if (!isOnSettings)
                Screen.Back!.Click();
        };
    }

    protected override void Step()
    {
        if (Input is { IsJoystickBeingUsed: true, IsPaused: false } && Input.GetStartButtonUp())
            OpenPause();
    }

    protected override void Move(Arrow arrow)
    {
        var way =
            arrow == Arrow.Up ? -1
            : arrow == Arrow.Down ? 1
            : 0;
        var index = Options.FindIndex(option => option.Object == CurrentSelectedObject) + way;
        if (!isOnSettings)
            ChangeSelectedItem(Options[Math.Clamp(index, 0, Options.Count - 1)].Object);
    }

    protected override void Submit(Control control)
    {
        if (!isOnSettings)
            base.Submit(control);
    }
}
