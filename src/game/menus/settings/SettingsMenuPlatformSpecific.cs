namespace Ondrel;

/// <summary>Leads keys and pads through the settings: down the lines of a page, and along the buttons below them.</summary>
public sealed class SettingsMenuPlatformSpecific : PlatformSpecificUtility
{
    private const float SliderStep = .01f,
        SecondsUntilExit = .2f;

    public static readonly Color InactiveTextColor = new(178 / 255f, 153 / 255f, 105 / 255f);

    private OptionRow[] allOptions = [];
    private Routine? routineChangedTab;
    private ZoomableInstance? currentTooltip;
    private OptionRow? litRow;
    private bool canExit = true,
        isDimmed;

    public Tabs Tabs { get; set; } = null!;

    /// <summary>The list of keys.</summary>
    public ControlMapperManager ControlMapperManager { get; set; } = null!;

    /// <summary>Each has its lines below each other.</summary>
    public IReadOnlyList<SceneObject> Pages { get; set; } = [];

    /// <summary>The buttons that end a page, from the left.</summary>
    public IReadOnlyList<Button> HLayoutAccessibility { get; set; } = [];

    public Button RevertButton { get; set; } = null!;

    public Button ApplyButton { get; set; } = null!;

    public Button? RestoreDefaultsButton { get; set; }

    /// <summary>What else can be opened from here, from the left. It stands below everything.</summary>
    public List<Button> FurtherButtons { get; } = [];

    /// <summary>The line above the list of keys.</summary>
    public SceneObject? HLayoutDropdownControls { get; set; }

    /// <summary>What the key for the way back does.</summary>
    public LocalizedLabel BackPrompt { get; set; } = null!;

    protected override Arrow[] MoveOrder => UpDownLeftRight;

    private OptionRow[] OptionsInTab => Array.FindAll(allOptions, static row => row.IsActive);

    private bool HasAccessibilityButtons => HLayoutAccessibility is [{ IsActive: true }, ..];

    /// <summary>From the left.</summary>
    private Button[] BottomRow =>
        RestoreDefaultsButton is { IsActive: true } defaults ? [RevertButton, ApplyButton, defaults] : [RevertButton, ApplyButton];

    public void GoBack() => Screen.Back!.Click();

    /// <summary>A toggle needs no button of its own: pressing its line flips it.</summary>
    public override bool ClickItem(SceneObject? thing, bool clickEvenIfInactive = false)
    {
        if (base.ClickItem(thing, clickEvenIfInactive))
            return true;
        if (thing is null || !thing.IsActive && !clickEvenIfInactive || thing.GetBelow<Toggle>(withInactive: true) is not { } toggle)
            return false;
        toggle.OnPointerClick(default);
        return true;
    }

    protected override void Wake()
    {
        allOptions = [.. Pages.SelectMany(static page => page.Children).Where(IsOption).Select(OptionRow.Add)];
        Screen.BackAction = () =>
        {
            if (canExit)
                GoBack();
        };
        Tabs.OnOpened.Add(_ => RebuildTab());
        Object
            .When(Tabs.OnTurnedByShoulder, DelayExit)
            .When(Screen.Fade.OnFadeInStarted, RebuildTab)
            .When(Input.OnInputChangedToMouseToggleObjects, OnInputChangedToMouseToggleObjects);

        bool IsOption(SceneObject line) =>
            line.Get<ControlMapper>() is null
            && line.GetBelow<Control>(withInactive: true) is { } control
            && !HLayoutAccessibility.Contains(control);
    }

    protected override void LateStep()
    {
        ShowTexts();
        // From the list of keys it leads only to the line above.
        BackPrompt.Key = Input.Navigation<ControlMapperManagerJoystickInput>().Enabled ? "LeaveList" : "Back";
    }

    protected override void Move(Arrow arrow)
    {
        if (CurrentSelectedObject is not { } focus)
            return;
        if (focus.Get<OptionRow>() is { } row)
            MoveFromRow(row, arrow);
        else if (focus.Get<Button>() is { } button)
            MoveFromButton(button, arrow);
    }

    private void MoveFromRow(OptionRow row, Arrow arrow)
    {
        var rows = OptionsInTab;
        var index = Array.IndexOf(rows, row);
        switch (arrow)
        {
            case Arrow.Left or Arrow.Right when row.Slider is { } slider:
                slider.Value += arrow == Arrow.Right ? SliderStep : -SliderStep;
                break;
            case Arrow.Up when index > 0:
                ChangeSelectedItem(rows[index - 1].Object);
                break;
            case Arrow.Down when row.Object == HLayoutDropdownControls:
                EnterControlMapper();
                break;
            case Arrow.Down when index < rows.Length - 1:
                ChangeSelectedItem(rows[index + 1].Object);
                break;
            case Arrow.Down:
                ChangeSelectedItem((HasAccessibilityButtons ? HLayoutAccessibility[0] : ApplyButton).Object);
                break;
        }
    }

    /// <summary>
    /// Three rows of buttons can stand below the lines: those that end the page, those of every page, and what else can be opened.
    /// </summary>
    private void MoveFromButton(Button button, Arrow arrow)
    {
        IReadOnlyList<Button>[] rows = [HasAccessibilityButtons ? HLayoutAccessibility : [], BottomRow, FurtherButtons];
        var line = Array.FindIndex(rows, row => row.Contains(button));
        if (line < 0)
            return;
        var index = rows[line].Index().First(other => other.Item == button).Index;
        var next = (line, arrow) switch
        {
            (_, Arrow.Left) => rows[line].ElementAtOrDefault(index - 1),
            (_, Arrow.Right) => rows[line].ElementAtOrDefault(index + 1),
            (0, Arrow.Down) => index == 0 ? RevertButton : ApplyButton,
            (1, Arrow.Up) when HasAccessibilityButtons => HLayoutAccessibility[button == RevertButton ? 0 : 1],
            (1, Arrow.Down) => FurtherButtons.Find(static further => further.IsActive),
            (2, Arrow.Up) => ApplyButton,
            _ => null,
        };
        if (next is not null)
            ChangeSelectedItem(next.Object);
        else if (arrow == Arrow.Up && OptionsInTab is [.., var last])
            EnterFromBelow(last);
    }

    private void EnterFromBelow(OptionRow last)
    {
        if (last.Object == HLayoutDropdownControls)
            EnterControlMapper();
        else
            ChangeSelectedItem(last.Object);
    }

    /// <summary>The list of keys leads by itself, and back at its top and at its foot.</summary>
    private void EnterControlMapper()
    {
        LendFocus();
        ControlMapperManager.InitializeJoystick(() => TakeFocusBack(HLayoutDropdownControls), () => TakeFocusBack(ApplyButton.Object));
    }

    /// <summary>The focus begins at the first line of a page.</summary>
    private void RebuildTab()
    {
        Screen.LendsFocus = false;
        Screen.FirstFocus = OptionsInTab.FirstOrDefault();
        if (Leads)
            ChangeSelectedItem(Screen.FirstFocus?.Object);
    }

    /// <summary>A press meant for the page before must not leave the settings.</summary>
    private void DelayExit()
    {
        canExit = false;
        routineChangedTab?.Stop();
        routineChangedTab = this.InvokeRealtime(SecondsUntilExit, () => canExit = true);
    }

    private void OnInputChangedToMouseToggleObjects(bool isMouse)
    {
        if (!Screen.IsOpen)
            return;
        Input.DropdownJoystickInput.HideAndDisableInputDropdown();
        World.Scenes.FindFirst<EraseSavePanel>()?.OnErasePanelExit();
        Input.Navigation<ControlMapperManagerJoystickInput>().Disable();
        RebuildTab();
    }

    private void ShowTexts()
    {
        var row = Leads ? CurrentSelectedObject?.Get<OptionRow>() : null;
        if (row == litRow && isDimmed == Leads)
            return;
        litRow = row;
        isDimmed = Leads;
        foreach (var other in allOptions)
            other.ShowTexts(isDimmed && other != row);
        ZoomableInstance.MoveHover(ref currentTooltip, row?.TextTooltip is { Tooltip.IsActive: true } help ? help.Tooltip : null);
    }
}
