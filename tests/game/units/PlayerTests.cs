/*
 * Runs the game in real windows on a virtual screen, with clicks that go through that screen. One
 * test starts the program as a process of its own; the others drive a GameWindow directly, where
 * Step moves the game on and Show draws and takes in what the screen has sent. Longer stories are
 * played by a bot through Play, while ShowUntil waits for things that need pictures and not steps.
 * WindowMouse turns the bot's places in the scene into pixels of the screen.
 */
using System.Diagnostics;
using System.Numerics;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The game as a player has it: in its window, with a mouse. Only time runs as fast as the machine can.</summary>
public sealed class PlayerTests
{
    /// <summary>
    /// Play shows one step in ten and gives up after 300 seconds of game time. MostSeconds limits
    /// real time, for waits in which the game itself doesn't advance.
    /// </summary>
    private const int StepsPerPicture = 10,
        MostSteps = 300 * Clock.StepsPerSecond,
        MostSeconds = 180;

    /// <summary>
    /// Only the program itself knows when its next screen is there: the three buttons are tried in turn until it has ended. With the
    /// developers' keys it logs the most, up to its very end.
    /// </summary>
    [Fact]
    public async Task Whoever_starts_the_program_can_skip_the_story_and_quit()
    {
        Vector2[] wayOut = [new(1245, 20), new(1067, 458), new(740, 408)];
        // The program gets a data folder of its own, so it neither reads nor changes the saves of
        // whoever runs the tests.
        var folder = Directory.CreateTempSubdirectory("program");
        using var screen = VirtualScreen.Open();
        using var program = Process.Start(
            new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Ondrel"), "--dev")
            {
                Environment = { ["DISPLAY"] = screen.Name, ["XDG_DATA_HOME"] = folder.FullName },
                RedirectStandardError = true,
                RedirectStandardOutput = true,
            }
        )!;
        // The output has to be drained while the program runs: a full pipe would block it, and it
        // would not get to its end.
        program.BeginOutputReadLine();
        for (var second = 0; !program.HasExited; second++)
        {
            Assert.True(second < MostSeconds, "The program can't be left");
            screen.Click(wayOut[second % wayOut.Length]);
            await Task.Delay(TimeSpan.FromSeconds(1), TestContext.Current.CancellationToken);
        }
        // A clean end means exit code 0 and not a word on the error stream.
        Assert.Equal((0, ""), (program.ExitCode, await program.StandardError.ReadToEndAsync(TestContext.Current.CancellationToken)));
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_click_counts_where_it_was_however_long_a_picture_takes()
    {
        using var screen = VirtualScreen.Open();
        using var world = new World();
        using var window = new GameWindow(world, "Clicks", 640, 360);
        window.Show();
        var corner = Raylib_cs.Raylib.GetWindowPosition();
        // Both clicks are made before the window is shown again, as if one picture had taken very
        // long. They have to wait in line with the places where they happened.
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
        // The one Show above takes in all the events, and the steps hand them out: a press and its
        // release fall in different steps. Places are scaled by 3 in a window 640 wide, so pixels
        // 100, 200 and 300 read 300, 600 and 900.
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
        // The new size may take some pictures to arrive. A press before that would be judged by
        // the old viewport.
        ShowUntil(window, () => world.Devices.Viewport.Size.X == 640);
        screen.Press();
        window.Show();
        window.Step();
        // The mouse still rests on pixel 160. In the grown window that is 160 * 3 = 480; at the
        // old width of 320 it would have been 960.
        Assert.Equal((true, 480), (world.Devices.WasPressed(MouseButton.Left), world.Devices.MousePosition.X));
    }

    [Fact]
    public void A_window_stays_where_it_was_put_until_it_gets_another_size()
    {
        using var screen = VirtualScreen.Open();
        using var world = new World();
        using var window = new GameWindow(world, "Moved", 640, 360);
        window.Show();
        Raylib_cs.Raylib.SetWindowPosition(40, 70);
        // Another setting is changed on purpose: applying it must not move the window as a change
        // of size does.
        world.Get<WindowSettings>().WaitsForScreen = false;
        window.Show();
        Assert.Equal(new(40, 70), Raylib_cs.Raylib.GetWindowPosition());
        world.Get<WindowSettings>().Size = (320, 180);
        window.Show();
        // A new size centres the window again: (1280 - 320) / 2 = 480 and (720 - 180) / 2 = 270.
        Assert.Equal(new(480, 270), Raylib_cs.Raylib.GetWindowPosition());
    }

    /// <summary>It is left at the end: the library would open the next test's window in full screen too.</summary>
    [Fact]
    public void Full_screen_stays_so_when_the_game_waits_for_the_screen()
    {
        using var screen = VirtualScreen.Open();
        using var world = new World();
        using var window = new GameWindow(world, "Whole", 640, 360);
        var settings = world.Get<WindowSettings>();
        settings.Mode = WindowMode.FullScreen;
        // The elements are evaluated from left to right, so the setting goes on, off and on again
        // within the same full screen.
        bool[] seen = [IsWhole(waits: true), IsWhole(waits: false), IsWhole(waits: true)];
        // Full screen is left before anything is asserted, so that a failure can't carry it into
        // the next test.
        settings.Mode = WindowMode.Windowed;
        Assert.False(IsWhole(waits: true));
        Assert.Equal([true, true, true], seen);

        bool IsWhole(bool waits)
        {
            settings.WaitsForScreen = waits;
            window.Show();
            return Raylib_cs.Raylib.IsWindowFullscreen();
        }
    }

    [Fact]
    public void The_pictures_of_a_scene_take_no_memory_once_it_has_been_left()
    {
        using var screen = VirtualScreen.Open();
        using var world = new World();
        using var window = Game.OpenWindow(world, 1280, 720);
        world.Scenes.Register("Sky", static () => Widgets.NewScreen("Sky", Layers.Backdrop).NewPicture("title/sky"));
        world.Scenes.Register("Nothing", static () => { });
        // The sky has to be loaded first, or the empty scene would have nothing to give back.
        Assert.True(MegabytesOf("Sky") > 0);
        Assert.Equal(0, MegabytesOf("Nothing"));

        double MegabytesOf(string scene)
        {
            world.Scenes.Load(scene);
            window.Step();
            window.Step();
            // The atlas is measured when loading is over, since a size read earlier could miss
            // pictures still on their way.
            ShowUntil(window, () => !window.IsLoading);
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
        // Saved before the menu is loaded, so that start leads to a battle. The test below leaves
        // it unset and gets the tutorial.
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        world.Scenes.Load("MainMenu");
        // Played in two stretches, because the victory listener needs a state manager to attach
        // to, and there is none in the menu.
        Play(player, window, static () => GameStateManager.InstanceOrNull is not null);
        var isToldOfVictory = false;
        GameStateManager.Instance.EndOfBattleState.OnPlayerVictory.EventListeners += _ => isToldOfVictory = true;
        Play(player, window, () => isToldOfVictory);
        Assert.Null(world.Log.FirstFailure);
    }

    [Fact]
    public void A_new_player_clicks_through_the_intro_and_the_tutorial_to_the_map()
    {
        using var screen = VirtualScreen.Open();
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        using var window = Game.OpenWindow(world, 640, 360);
        var player = new Bot(world, Skill.Named("careful", new(1)), isHurried: false, new WindowMouse(world, window, screen));
        world.Scenes.Load(GameScenesUtils.BOOTSTRAP_NAME);
        Play(player, window, GameScenesUtils.IsIntroCutscene);
        Play(player, window, static () => FirstStart.Line == "TutorialMeters");
        // The hearts are the last thing that this line speaks of.
        for (var step = 0; step < 4 * Clock.StepsPerSecond; step++)
            window.Step();
        // One size is wider than the 16:9 window of the start and one is square, so the veil is
        // checked with room left over on either side of that shape.
        foreach (var (width, height) in (ReadOnlySpan<(int, int)>)[(900, 396), (480, 480)])
        {
            window.Resize(width, height);
            // The viewport's centre tells that the new size has arrived: (450, 198) for the first
            // one.
            ShowUntil(window, () => world.Devices.Viewport.Center == new Vector2(width, height) / 2 && !window.IsLoading);
            AssertOnlyHeartsAreLit(world, window);
        }
        Play(player, window, static () => FirstStart.IsOnMap);
        Assert.True(SaveSystem.Instance.PlayedTutorial.Load());
        Assert.Null(world.Log.FirstFailure);
    }

    /// <summary>
    /// Shows at least one picture before it asks, and doesn't step the game. The limit is in real
    /// time, because loading and resizing aren't counted in steps.
    /// </summary>
    private static void ShowUntil(GameWindow window, Func<bool> isDone)
    {
        var began = Stopwatch.GetTimestamp();
        do
        {
            Assert.True(Stopwatch.GetElapsedTime(began).TotalSeconds < MostSeconds, "The window never gets there");
            window.Show();
        } while (!isDone());
    }

    /// <summary>
    /// Asks before the first step, so a goal already reached costs nothing. The bot acts before the
    /// window steps, and the failure message names the state in which it got stuck.
    /// </summary>
    private static void Play(Bot player, GameWindow window, Func<bool> isDone)
    {
        for (var step = 0; !isDone(); step++)
        {
            Assert.True(
                step < MostSteps,
                $"Still in {GameStateManager.InstanceOrNull?.CurrentState?.Name ?? World.Current.Scenes.Active.Name}"
            );
            player.Step();
            window.Step();
            if (step % StepsPerPicture == 0)
                window.Show();
        }
    }

    /// <summary>The hearts are red and the sun is yellow: only the veil takes the red out of either.</summary>
    private static void AssertOnlyHeartsAreLit(World world, GameWindow window)
    {
        // A fresh name for every call keeps tests that run side by side from overwriting each
        // other's picture.
        var file = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid()}.png");
        window.Show();
        window.Screenshot(file);
        using var picture = SkiaSharp.SKBitmap.Decode(file);
        // Deleted before the assertions, so that a failing one leaves no file behind.
        File.Delete(file);
        var hearts = world.Scenes.FindFirst<PlayerHearts>()!.Object.Get<HeartRow>()!.Hearts.Where(static heart => heart.IsActive);
        Assert.All(hearts, heart => Assert.InRange(RedAt(Gestures.PlaceOf(heart.Object)), 180, 255));
        Assert.InRange(RedAt(new(3.4f, 2)), 0, 120);

        int RedAt(Vector2 place)
        {
            var pixel = InWindow(world.Devices, place);
            return picture.GetPixel((int)pixel.X, (int)pixel.Y).Red;
        }
    }

    /// <summary>
    /// Places have their origin in the middle of the view with y pointing up, pixels theirs at the
    /// top left with y pointing down. So (0, 0) becomes the viewport's centre, and y = ViewHeight /
    /// 2 its upper edge.
    /// </summary>
    private static Vector2 InWindow(Devices devices, Vector2 place) =>
        devices.Viewport.Position
        + new Vector2(place.X / Camera.ViewWidth + .5f, .5f - place.Y / Camera.ViewHeight) * devices.Viewport.Size;

    /// <summary>Moves the screen's mouse, and has the window notice at once.</summary>
    private sealed class WindowMouse(World world, GameWindow window, VirtualScreen screen) : Mouse(world)
    {
        private readonly Devices devices = world.Devices;

        public override void MoveTo(Vector2 place)
        {
            // InWindow counts from the window's corner and the screen's mouse from the screen's,
            // so the window's position is added on every move.
            screen.MoveTo(Raylib_cs.Raylib.GetWindowPosition() + InWindow(devices, place));
            window.Show();
        }

        public override void Press(MouseButton button = MouseButton.Left)
        {
            screen.Press(button);
            window.Show();
        }

        public override void Release(MouseButton button = MouseButton.Left)
        {
            screen.Release(button);
            window.Show();
        }

        /// <summary>To the sky.</summary>
        public override void Leave() => MoveTo(new(0, 3.5f));
    }
}
