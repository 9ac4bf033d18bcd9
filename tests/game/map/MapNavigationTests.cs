/*
 * Drives the map through simulated key presses in a world with a fixed seed and checks which node
 * the pad's focus is on. A test enters the world, lets BeginRunWithPad load the battle scene and
 * wait for a choice, sends keys through Tap and reads the focus back as row and node with
 * PlaceOfFocus. Map and Focus look up the current singletons at each use, so they belong after the
 * scene has been loaded.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The map with keys or a pad: to travel, and to be looked at from a battle.</summary>
public sealed class MapNavigationTests : IDisposable
{
    private readonly World world = Game.NewWorld(1);

    public void Dispose() => world.Dispose();

    private static MapManager Map => MapManager.Instance;

    private static ZoomableInstance? Focus => InputManager.Instance.Navigation<MapJoystickInput>().GetCurrentZoomableInstance();

    [Fact]
    public void A_node_is_found_and_entered_and_the_map_is_read_from_the_battle_there()
    {
        using var _ = world.Enter();
        BeginRunWithPad();
        world.Step(60);
        Assert.Equal((0, 0), PlaceOfFocus());
        Tap(Key.Backspace);
        Tap(Key.DownArrow);
        Tap(Key.LeftArrow);
        // Down from row 0 and Left from node 0 lead nowhere, so the focus must stay at (0, 0) and
        // still count as pointed at.
        Assert.Equal(((0, 0), true), (PlaceOfFocus(), Focus!.MouseOver));
        Tap(Key.UpArrow, steps: 60);
        Assert.Equal(1, PlaceOfFocus().Row);
        // The focus is on row 1 while row 0 is still to be chosen, so this press must leave the
        // map open.
        Tap(Key.Return);
        Assert.True(Map.MapObject.IsActive && InputManager.Instance.Navigation<MapJoystickInput>().Enabled);
        Tap(Key.DownArrow, steps: 60);
        Tap(Key.Return);
        Until(static () => BattleBot.IsFree);

        var button = BattleReferences.Instance.MapButton.Value!.Object.Get<ZoomableInstance>()!;
        InputManager.Instance.GoToZoomableInstance(button);
        Tap(Key.Return, steps: 180);
        Assert.Equal((true, (0, 0)), (Map.IsOpened, PlaceOfFocus()));
        // The map is open for a look here, so the select key must neither enter a node nor close
        // it.
        Tap(Key.Return);
        Assert.True(Map.IsOpened);
        Tap(Key.Backspace, steps: 180);
        Assert.Equal((false, false), (Map.MapObject.IsActive, GameStateManager.Instance.DisableCurrentStateInput));
        // Closing the map has to hand the focus back to the button that opened it.
        Assert.Equal((true, button), (InputManager.Instance.IsJoystickInteractionEnabled, InputManager.Instance.CurrentZoomableInstance));
    }

    [Fact]
    public void A_key_that_was_pressed_before_the_map_stood_still_enters_nothing()
    {
        using var _ = world.Enter();
        BeginRunWithPad();
        Map.OnGoToMap();
        // The key goes down before the map waits and is released once it does. The 60 steps that
        // follow give a wrong entry time to show.
        world.Devices.Press(Key.Return);
        Until(static () => Map.IsWaitingForChoice);
        world.Devices.Release(Key.Return);
        world.Step(60);
        Assert.True(Map.IsWaitingForChoice);
        Tap(Key.Return);
        Assert.False(Map.IsWaitingForChoice);
    }

    /// <summary>All nodes that can be entered open their tooltips at first, as if each were pointed at.</summary>
    [Fact]
    public void The_frame_is_on_the_node_that_would_be_entered()
    {
        using var _ = world.Enter();
        BeginRunWithPad();
        Whereabouts.WalkTo(area: 0, levels: 5);
        world.Step(240);
        Tap(Key.PageUp);
        Assert.DoesNotContain(Map.VerticalZoomableInstanceList.SelectMany(static row => row), static node => node.MouseOver);
        Tap(Key.Backspace);
        Key[] moves = [Key.LeftArrow, Key.RightArrow, Key.LeftArrow, Key.UpArrow, Key.DownArrow];
        foreach (var key in moves)
        {
            Tap(key, steps: 60);
            Assert.Equal((Focus, true), (HighlightCursorCanvas.Instance.Highlighted, Focus!.MouseOver));
        }
    }

    /// <summary>
    /// Single fails the test when the focus is in no row or in more than one.
    /// </summary>
    private static (int Row, int Node) PlaceOfFocus() =>
        Map
            .VerticalZoomableInstanceList.Index()
            .Where(static row => row.Item.Contains(Focus!))
            .Select(static row => (row.Index, row.Item.IndexOf(Focus!)))
            .Single();

    /// <summary>
    /// The key is held for two steps. Callers pass more steps where the map needs time to move,
    /// open or close before they look.
    /// </summary>
    private void Tap(Key key, int steps = 4)
    {
        world.Devices.Press(key);
        world.Step(2);
        world.Devices.Release(key);
        world.Step(steps);
    }

    private void BeginRunWithPad()
    {
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        world.Scenes.Load(GameScenesUtils.BATTLE_SCENE_NAME);
        world.Step();
        InputManager.Instance.SetIsJoysickBeingUsed(true);
        Until(static () => MapManager.InstanceOrNull is { IsWaitingForChoice: true });
    }

    /// <summary>
    /// Steps once before the first check, so that a state from before the last input can't end the
    /// wait. It fails after 3600 further steps instead of hanging.
    /// </summary>
    private void Until(Func<bool> isReached)
    {
        world.Step();
        for (var steps = 0; !isReached(); steps++)
        {
            Assert.True(steps < 3600);
            world.Step();
        }
    }
}
