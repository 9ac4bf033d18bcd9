/*
 * Tests what PlatformSpecificUtility gives its subclasses, through a small Lead that adds only a
 * way to move the focus. One test calls ClickItem directly; the other drives a line with a
 * drop-down choice by keys alone. Both note in heard which actions ran and in what order.
 */
namespace Ondrel.Tests;

/// <summary>What all leads through menus have in common.</summary>
public sealed class MenuLeadTests : GameTest
{
    private readonly List<string> heard = [];
    private readonly Lead lead;

    public MenuLeadTests()
    {
        Managers.Add<InputManager>();
        lead = SceneObject.NewRect("Menu").Add<Lead>();
        World.Step();
    }

    [Fact]
    public void A_click_does_what_the_pointer_would_do_there()
    {
        var button = NewThing("Button");
        button.Add<Button>(it => it.OnClick.Add(() => heard.Add("pressed")));
        AddTriggers(button);
        Assert.True(lead.ClickItem(button));
        button.SetActive(false);
        Assert.False(lead.ClickItem(button));
        Assert.True(lead.ClickItem(button, clickEvenIfInactive: true));
        Assert.False(lead.ClickItem(null) || lead.ClickItem(NewThing("Nothing")));

        Assert.True(lead.ClickItem(AddTriggers(NewThing("Plain"))));
        // The button was pressed twice, and its triggers stayed silent beside it; the thing with
        // triggers alone ran just the first of its two.
        Assert.Equal(["pressed", "pressed", "first"], heard);
    }

    [Fact]
    public void A_list_opens_at_its_first_option_and_gives_the_lead_back_to_its_line()
    {
        InputManager.Instance.ChangeToKeyboardOrJoystick();
        var line = NewThing("Line");
        var choice = new Box(line).Choice();
        choice.SetOptions(["One", "Two", "Three"]);
        choice.Value = 2;
        AddTriggers(choice.Object);
        var row = OptionRow.Add(line);
        World.Focus.Select(row);

        Tap(Key.Return);
        Assert.True(choice.IsExpanded);
        Assert.Equal(["first", "second"], heard);
        // The choice had 2 but opens at 0, so one Down leads to 1. Return takes it and the focus
        // goes back to the row.
        Tap(Key.DownArrow, Key.Return);
        Assert.Equal((1, false, row), (choice.Value, choice.IsExpanded, World.Focus.Current));
        // Return opens the list again and Backspace leaves it without a change.
        Tap(Key.Return, Key.Backspace);
        Assert.Equal((1, false, row), (choice.Value, choice.IsExpanded, World.Focus.Current));
    }

    /// <summary>
    /// Hangs the thing below the lead's own object, so the lead must exist first.
    /// </summary>
    private static SceneObject NewThing(string name) => SceneObject.NewRect(name, World.Current.Scenes.FindFirst<Lead>()!.Object);

    private SceneObject AddTriggers(SceneObject thing)
    {
        thing.Add<PointerTriggers>(it =>
        {
            it.Add(PointerAct.Click, () => heard.Add("first"));
            it.Add(PointerAct.Click, () => heard.Add("second"));
        });
        return thing;
    }

    private void Tap(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            World.Devices.Press(key);
            World.Step();
            World.Devices.Release(key);
            World.Step(2);
        }
    }

    private sealed class Lead : PlatformSpecificUtility
    {
        protected override void Move(Arrow arrow) => World.Focus.MoveByPlace(arrow);
    }
}
