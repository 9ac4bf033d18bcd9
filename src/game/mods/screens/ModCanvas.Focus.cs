namespace Ondrel;

/// <summary>
/// Leads keys and pads from the filter down the mods to the buttons below them. Pressing a mod leads into what can be done with
/// it, and cancelling out again.
/// </summary>
public sealed partial class ModCanvas
{
    /// <summary>Above the list, from the left.</summary>
    public IReadOnlyList<Button> UpperButtons { get; set; } = [];

    public Button InstallModLoaderButton { get; set; } = null!;

    /// <summary>Below the list, from the left.</summary>
    public IReadOnlyList<Button> LowerButtons { get; set; } = [];

    protected override float ScrollSeconds => .1f;

    private ModContent? FocusedMod => CurrentSelectedObject?.GetAbove<ModContent>();

    private bool IsOnModContent => FocusedMod is { } mod && CurrentSelectedObject != mod.Object;

    private Control AboveMods => InstallModLoaderButton.IsActive ? InstallModLoaderButton : DropdownFilter;

    /// <summary>Out of a mod first, then to the filter, and from there out of the screen.</summary>
    public void GoBack()
    {
        if (Leads && IsOnModContent)
            ChangeSelectedItem(FocusedMod!.Object);
        else if (Leads && (FocusedMod is not null || CurrentSelectedObject == InstallModLoaderButton.Object))
            ChangeSelectedItem(DropdownFilter.Object);
        else
            Screen.Back!.Click();
    }

    /// <summary>Another device begins at the top.</summary>
    public void OnInputChangedToMouseToggleObjects()
    {
        if (!Screen.IsOnTop)
            return;
        Input.DropdownJoystickInput.HideAndDisableInputDropdown();
        DropdownFilter.Hide();
        ChangeSelectedItem(UpperButtons[0].Object);
    }

    protected override void Move(Arrow arrow)
    {
        if (FocusedMod is { } mod)
            MoveFromMod(mod, arrow);
        else if (CurrentSelectedObject?.Get<Control>() is { } control)
            MoveFromControl(control, arrow);
    }

    protected override void Submit(Control control)
    {
        if (control.Object.Get<ModContent>() is { Options: [var first, ..] })
            ChangeSelectedItem(first.Object);
        else
            base.Submit(control);
    }

    /// <summary>While keys or a pad lead, only the mod with the focus has its full colour.</summary>
    protected override void LateStep()
    {
        var focused = FocusedMod;
        foreach (var mod in contents)
            mod.Object.Get<OptionRow>()!.ShowTexts(Leads && mod != focused);
    }

    private void MoveFromMod(ModContent mod, Arrow arrow)
    {
        var option = mod
            .Options.Index()
            .FirstOrDefault(other => other.Item.Object == CurrentSelectedObject, (Index: -1, Item: null!))
            .Index;
        if (arrow is Arrow.Left or Arrow.Right)
        {
            if (option >= 0)
                ChangeSelectedItem(mod.Options[Math.Clamp(option + (arrow == Arrow.Right ? 1 : -1), 0, mod.Options.Count - 1)].Object);
            return;
        }
        var next = contents.IndexOf(mod) + (arrow == Arrow.Up ? -1 : 1);
        if (next < 0)
            ChangeSelectedItem(AboveMods.Object);
        else if (next < contents.Count)
            GoToMod(next, option);
        else
            ChangeSelectedItem((option < 0 ? LowerButtons[0] : LowerButtons[^1]).Object);
    }

    private void MoveFromControl(Control control, Arrow arrow)
    {
        switch (arrow)
        {
            case Arrow.Left or Arrow.Right:
                MoveAlong(control, arrow == Arrow.Right ? 1 : -1);
                break;
            case Arrow.Up when control == DropdownFilter:
                ChangeSelectedItem(UpperButtons[0].Object);
                break;
            case Arrow.Up when control == InstallModLoaderButton:
            case Arrow.Down when UpperButtons.Contains(control):
                ChangeSelectedItem(DropdownFilter.Object);
                break;
            case Arrow.Up when LowerButtons.Contains(control):
                EnterModsFromBelow();
                break;
            case Arrow.Down when control == DropdownFilter && InstallModLoaderButton.IsActive:
                ChangeSelectedItem(InstallModLoaderButton.Object);
                break;
            case Arrow.Down when control == DropdownFilter && contents.Count > 0:
                GoToMod(0);
                break;
            case Arrow.Down when LowerButtons[^1].IsUsable && !LowerButtons.Contains(control):
                ChangeSelectedItem(LowerButtons[^1].Object);
                break;
        }
    }

    private void MoveAlong(Control control, int way)
    {
        foreach (var row in (ReadOnlySpan<IReadOnlyList<Button>>)[UpperButtons, LowerButtons])
        foreach (var (index, button) in row.Index())
            if (button == control && row.ElementAtOrDefault(index + way) is { } next)
                ChangeSelectedItem(next.Object);
    }

    private void EnterModsFromBelow()
    {
        if (contents.Count > 0)
            GoToMod(contents.Count - 1);
        else
            ChangeSelectedItem(AboveMods.Object);
    }

    /// <summary>
    /// Scrolls to the mod, and puts keys and pads on it or on one of its options. There may be fewer mods, or fewer options.
    /// </summary>
    private void GoToMod(int index, int option = -1)
    {
        if (contents.Count == 0 || index < 0)
            return;
        index = Math.Min(index, contents.Count - 1);
        var mod = contents[index];
        var position = contents.Count > 1 ? 1 - index / (contents.Count - 1f) : 1;
        if (!Leads)
            ScrollTo(ScrollView, position);
        else if (option >= 0 && mod.Options.Count > 0)
            ChangeSelectedItem(mod.Options[Math.Min(option, mod.Options.Count - 1)].Object, ScrollView, position);
        else
            ChangeSelectedItem(mod.Object, ScrollView, position);
    }
}
