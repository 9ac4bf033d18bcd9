/*
 * Checks what is shown or blocked when the player changes between mouse and pad. Both tests drive
 * the shared input manager and then read whether scene objects are active. The first covers a
 * child switched by ToggleGlyphBasedOnInput, the second the Blocker object that comes with
 * MouseInputBlockerCanvas.
 */
namespace Ondrel.Tests;

public sealed class PromptToggleTests : GameTest
{
    private readonly InputManager input;

    public PromptToggleTests() => input = Managers.Add<InputManager>();

    /// <summary>
    /// With startsOffWithMouse the starting device alone decides: the mouse's thing is hidden with
    /// the mouse and shown with a pad, until the first change of device puts it into its own mode.
    /// </summary>
    [Theory]
    [InlineData(false, false, false, false)]
    [InlineData(false, false, true, true)]
    [InlineData(true, false, false, true)]
    [InlineData(true, false, true, false)]
    [InlineData(true, true, false, false)]
    [InlineData(true, true, true, true)]
    public void A_thing_is_shown_in_its_own_mode(bool isForMouse, bool startsOffWithMouse, bool startsWithPad, bool isShownAtFirst)
    {
        // Set before the toggle exists, because its first state depends on the device in use at
        // its start.
        input.SetIsJoysickBeingUsed(startsWithPad);
        var holder = new SceneObject("Holder");
        var thing = holder.NewChild("Thing");
        holder.Add<ToggleGlyphBasedOnInput>(toggle =>
        {
            toggle.TurnOffOnJoystick = isForMouse;
            toggle.OnStartDisableIfNotJoystick = startsOffWithMouse;
        });
        World.Step(2);
        Assert.Equal(isShownAtFirst, thing.IsActive);
        input.ChangeToKeyboardOrJoystick();
        Assert.Equal(!isForMouse, thing.IsActive);
        input.ChangeToMouse();
        Assert.Equal(isForMouse, thing.IsActive);
    }

    [Fact]
    public void The_mouse_is_blocked_while_a_pad_leads_unless_the_developers_need_it()
    {
        var canvas = MouseInputBlockerCanvas.Add();
        var blocker = World.Scenes.Find("Blocker")!;
        Action[] changes =
        [
            () => World.Step(),
            () => canvas.OnToggleDebug(false),
            input.ChangeToKeyboardOrJoystick,
            () => canvas.OnToggleDebug(true),
            () => canvas.OnToggleDebug(false),
            input.ChangeToMouse,
        ];
        List<bool> blocked = [];
        foreach (var change in changes)
        {
            change();
            blocked.Add(blocker.IsActive);
        }
        // The pad blocks at the third change, debugging lifts that at the fourth, and its end
        // brings the block back until the mouse takes over.
        Assert.Equal([false, false, true, false, true, false], blocked);
    }
}
