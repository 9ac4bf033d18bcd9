/*
 * Tests moving through the upper bar in two ways. The theory calls UpperBarPlace.Move with plain
 * numbers and compares the place it returns. The other test runs the real bar in a loaded
 * gauntlet, where a small Panel takes the part of the screen that lends its focus to the bar and
 * gets it back on cancel.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The upper bar with keys or a pad.</summary>
public sealed class UpperBarNavigationTests : IDisposable
{
    private readonly World world = Game.NewWorld(1);

    public void Dispose() => world.Dispose();

    /// <summary>L is a place on the left, counted from the ribbon's foot, and R a button on the right. "out" leaves the bar.</summary>
    [Theory]
    [InlineData(0, 14, "L11", Arrow.Right, "R0")]
    [InlineData(0, 14, "L13", Arrow.Right, "R0")]
    [InlineData(0, 14, "L12", Arrow.Right, "L13")]
    [InlineData(0, 14, "L1", Arrow.Down, "L13")]
    [InlineData(0, 14, "L5", Arrow.Down, "L13")]
    [InlineData(0, 14, "L13", Arrow.Down, "out")]
    [InlineData(0, 14, "L13", Arrow.Up, "L1")]
    [InlineData(0, 14, "L1", Arrow.Up, "L1")]
    [InlineData(0, 14, "L0", Arrow.Left, "L0")]
    [InlineData(3, 17, "L3", Arrow.Left, "L2")]
    [InlineData(3, 17, "L15", Arrow.Left, "L2")]
    [InlineData(3, 17, "L2", Arrow.Up, "L3")]
    [InlineData(3, 3, "L2", Arrow.Up, "R0")]
    [InlineData(3, 3, "L0", Arrow.Right, "R0")]
    [InlineData(3, 17, "L0", Arrow.Right, "L3")]
    [InlineData(3, 17, "L1", Arrow.Left, "L1")]
    [InlineData(3, 17, "L1", Arrow.Down, "L0")]
    [InlineData(3, 17, "L0", Arrow.Down, "out")]
    [InlineData(7, 37, "L12", Arrow.Down, "L24")]
    [InlineData(7, 37, "L30", Arrow.Down, "L36")]
    [InlineData(7, 37, "L31", Arrow.Down, "out")]
    [InlineData(2, 32, "R0", Arrow.Left, "L13")]
    [InlineData(2, 2, "R0", Arrow.Left, "L1")]
    [InlineData(0, 0, "R0", Arrow.Left, "R0")]
    [InlineData(0, 0, "R5", Arrow.Right, "R5")]
    [InlineData(0, 0, "R5", Arrow.Left, "R4")]
    [InlineData(0, 0, "R3", Arrow.Down, "out")]
    [InlineData(0, 0, "R3", Arrow.Up, "R3")]
    public void Moves_follow_the_column_of_signs_the_lines_of_blessings_and_the_buttons(
        int ribbon,
        int left,
        string from,
        Arrow arrow,
        string to
    )
    {
        var index = int.Parse(from[1..]);
        var start = from[0] == 'L' ? new UpperBarPlace(index, -1) : new(-1, index);
        // The left side holds the ribbon's places first and then lines of twelve. With ribbon 7
        // and left 37 the lines are L7 to L18, L19 to L30 and L31 to L36, so Down from L12 gives
        // L24, while L30 finds a shorter line and gives its last place, L36. Six buttons make R5
        // the last on the right.
        var end = start.Move(arrow, ribbon, left, right: 6);
        // None is tested first, so that leaving the bar is never read as a place or a button.
        Assert.Equal(
            to,
            end == UpperBarPlace.None ? "out"
                : end.Left >= 0 ? $"L{end.Left}"
                : $"R{end.Right}"
        );
    }

    [Fact]
    public void The_shoulders_lead_into_the_bar_and_cancel_gives_the_focus_back_to_the_panel()
    {
        using var _ = world.Enter();
        Gauntlet.Load(world);
        world.Step(30);
        var input = InputManager.Instance;
        input.SetIsJoysickBeingUsed(true);
        var panel = input.Object.Add<Panel>();
        panel.Item = SceneObject.NewRect("Offer").Add<ZoomableInstance>();
        // Item has to be set before this, since it starts as null and is what the panel names as
        // its current focus.
        panel.Enabled = true;
        input.UpperHUDJoystickInput.Initialize(panel, map: false);
        var heard = new List<bool>();
        input.Object.When(PromptChannels.Current.OnToggleShopRewardGlyphs, heard.Add);

        // With no omens and nothing else on the left, the first PageUp must find no place to go.
        // The level and the omen added afterwards give the left side its two places.
        PlayerCurrentOmens.Instance.ActiveOmens.Clear();
        Tap(Key.PageUp);
        Assert.Null(panel.Bar.CurrentZoomableInstanceUpperHUD);
        PlayerData.Instance.CurrentRunAnomalyLevel = 3;
        world.Scenes.FindFirst<CharacterInfoPanel>()!.Initialize();
        world.Scenes.FindFirst<OmensPanel>()!.Gain(world.Assets.All<OmenData>().First());
        Tap(Key.PageUp);
        Assert.IsType<OmenInstance>(panel.Bar.CurrentZoomableInstanceUpperHUD);
        Tap(Key.LeftArrow);
        Assert.Equal("AnomalyLevelBadge", panel.Bar.CurrentZoomableInstanceUpperHUD!.Object.Name);
        Tap(Key.PageDown);
        Tap(Key.RightArrow);
        var sentinels = panel.Bar.CurrentZoomableInstanceUpperHUD!;
        // The bar's button is hovered and the panel's item is not, so only one of them has the
        // focus.
        Assert.Equal(("SentinelsButton", true, false), (sentinels.Object.Name, sentinels.MouseOver, panel.Item.MouseOver));
        Tap(Key.Backspace);
        Assert.Equal((false, true), (sentinels.MouseOver, panel.Item.MouseOver));
        // Just two calls are expected: false on entering the bar and true on leaving it. The
        // PageUp that found nothing and the moves within the bar must raise none.
        Assert.Equal([false, true], heard);
    }

    /// <summary>
    /// Key down and key up each get two steps, so that the next tap counts as a new press.
    /// </summary>
    private void Tap(Key key)
    {
        world.Devices.Press(key);
        world.Step(2);
        world.Devices.Release(key);
        world.Step(2);
    }

    /// <summary>
    /// Passes each of its steps on to the bar, which is how the taps reach it.
    /// </summary>
    private sealed class Panel : BaseJoystickInput
    {
        public ZoomableInstance Item { get; set; } = null!;

        public UpperHUDJoystickInput Bar => InputManager.UpperHUDJoystickInput;

        public override ZoomableInstance GetCurrentZoomableInstance() => Item;

        protected override void Step() => Bar.Execute();
    }
}
