namespace Ondrel;

/// <summary>Has the lead while a list is open that keys or a pad have opened, and gives it back to where it came from.</summary>
public sealed class DropdownJoystickInput : Component
{
    private DropDown? tmpDropdown;
    private Control? opener;

    public DropdownJoystickInput() => Enabled = false;

    /// <summary>Opens the list, at its first option.</summary>
    public void Initialize(DropDown dropdown)
    {
        tmpDropdown = dropdown;
        opener = World.Focus.Current;
        dropdown.OnPointerClick(default);
        InputManager.Instance.FadeHighlight();
        // The press that opened the list is still to be seen in this step.
        RoutineHost.Instance.InvokeAfterFrame(() =>
        {
            Enabled = dropdown.IsExpanded;
            if (Enabled)
                World.Focus.Select(dropdown.List!.GetBelow<Toggle>());
        });
    }

    public void DisableDropdownInput()
    {
        Enabled = false;
        World.Focus.Select(opener.OrNull() ?? tmpDropdown);
    }

    /// <summary>For a page that is turned away under its open list, and for another device.</summary>
    public void HideAndDisableInputDropdown()
    {
        if (!Enabled)
            return;
        tmpDropdown.OrNull()?.Hide();
        DisableDropdownInput();
    }

    protected override void Step()
    {
        var input = InputManager.Instance;
        if (input.GetSelectButtonUp() || input.GetCancelButtonUp())
            DisableDropdownInput();
        else if (tmpDropdown.OrNull() is not { IsExpanded: true })
            // The list's page was turned away, and the focus is elsewhere by now.
            Enabled = false;
    }
}
