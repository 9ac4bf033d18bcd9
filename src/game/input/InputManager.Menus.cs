namespace Ondrel;

/// <summary>What the leads through menus ask of the hub.</summary>
public sealed partial class InputManager
{
    public DropdownJoystickInput DropdownJoystickInput => Object.Get<DropdownJoystickInput>() ?? Object.Add<DropdownJoystickInput>();

    /// <summary>A direction is pushed, or held and due again.</summary>
    public bool IsPushed(Arrow way) =>
        way switch
        {
            Arrow.Up => GetVerticalAxisUp(),
            Arrow.Down => GetVerticalAxisDown(),
            Arrow.Left => GetHorizontalAxisLeft(),
            _ => GetHorizontalAxisRight(),
        };

    /// <summary>Opens a list for keys or a pad.</summary>
    public void InitializeDropdownJoystickInput(DropDown dropdown) => DropdownJoystickInput.Initialize(dropdown);
}
