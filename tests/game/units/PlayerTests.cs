using System.Numerics;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The game as a player has it: in its window, with a mouse. Only time runs as fast as the machine can.</summary>
public sealed class PlayerTests
{
    private const int StepsPerPicture = 10,
        MostSteps = 300 * Clock.StepsPerSecond;

    [Fact]
    public void A_click_counts_where_it_was_however_long_a_picture_takes()
    {
        using var screen = VirtualScreen.Open();
        using var world = new World();
        using var window = new GameWindow(world, "Clicks", 640, 360);
        window.Show();
        var corner = Raylib_cs.Raylib.GetWindowPosition();
        for (var click = 1; click <= 2; click++)
        {
            screen.MoveTo(corner + new Vector2(100 * click, 90));
            screen.Press();
            screen.Release();
        }
        screen.MoveTo(corner + new Vector2(300, 90));
        window.Show();
        var seen = new List<(bool, bool, float)>();
        for (var step = 0; step < 5; step++)
        {
            window.Step();
            seen.Add(
                (world.Devices.WasPressed(MouseButton.Left), world.Devices.WasReleased(MouseButton.Left), world.Devices.MousePosition.X)
            );
        }
        Assert.Equal([(true, false, 300), (false, true, 300), (true, false, 600), (false, true, 600), (false, false, 900)], seen);
    }

    [Fact]
    public void A_resting_mouse_clicks_what_is_under_it_after_the_window_has_grown()
    {
        using var screen = VirtualScreen.Open();
        using var world = new World();
        using var window = new GameWindow(world, "Growing", 320, 180);
        window.Show();
        screen.MoveTo(Raylib_cs.Raylib.GetWindowPosition() + new Vector2(160, 90));
        window.Show();
        window.Resize(640, 360);
        while (world.Devices.Viewport.Size.X != 640)
            window.Show();
        screen.Press();
        window.Show();
        window.Step();
        Assert.Equal((true, 480), (world.Devices.WasPressed(MouseButton.Left), world.Devices.MousePosition.X));
    }

    [Fact]
    public void The_pictures_of_a_scene_take_no_memory_once_it_has_been_left()
    {
        using var screen = VirtualScreen.Open();
        using var world = new World();
        using var window = Game.OpenWindow(world, 1280, 720);
        world.Scenes.Register("Sky", static () => Widgets.NewScreen("Sky", Layers.Backdrop).NewPicture("title/sky"));
        world.Scenes.Register("Nothing", static () => { });
        Assert.True(MegabytesOf("Sky") > 0);
        Assert.Equal(0, MegabytesOf("Nothing"));

        double MegabytesOf(string scene)
        {
            world.Scenes.Load(scene);
            window.Step();
            window.Step();
            do window.Show();
            while (window.IsLoading);
            return window.Atlas.Megabytes;
        }
    }

    [Fact]
    public void A_player_presses_start_and_wins_his_first_battle()
    {
        using var screen = VirtualScreen.Open();
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        using var window = Game.OpenWindow(world, 640, 360);
        Assert.True(window.IsOpen);
        var player = new Bot(world, Skill.Named("careful", new(1)), isHurried: false, new WindowMouse(world, window, screen));
        world.Scenes.Load("MainMenu");
        Play(static () => GameStateManager.InstanceOrNull is not null);
        var isToldOfVictory = false;
        GameStateManager.Instance.EndOfBattleState.OnPlayerVictory.EventListeners += _ => isToldOfVictory = true;
        Play(() => isToldOfVictory);
        Assert.Null(world.Log.FirstFailure);

        void Play(Func<bool> isDone)
        {
            for (var step = 0; !isDone(); step++)
            {
                Assert.True(step < MostSteps, $"Still in {GameStateManager.InstanceOrNull?.CurrentState?.Name ?? "the title"}");
                player.Step();
                window.Step();
                if (step % StepsPerPicture == 0)
                    window.Show();
            }
        }
    }

    /// <summary>Moves the screen's mouse, and has the window notice at once.</summary>
    private sealed class WindowMouse(World world, GameWindow window, VirtualScreen screen) : Mouse(world)
    {
        private readonly Devices devices = world.Devices;

        public override void MoveTo(Vector2 place)
        {
            var part = new Vector2(place.X / Camera.ViewWidth + .5f, .5f - place.Y / Camera.ViewHeight);
            screen.MoveTo(Raylib_cs.Raylib.GetWindowPosition() + devices.Viewport.Position + part * devices.Viewport.Size);
            window.Show();
        }

        public override void Press()
        {
            screen.Press();
            window.Show();
        }

        public override void Release()
        {
            screen.Release();
            window.Show();
        }

        /// <summary>To the sky.</summary>
        public override void Leave() => MoveTo(new(0, 3.5f));
    }
}
