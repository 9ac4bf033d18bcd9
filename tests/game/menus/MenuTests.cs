/*
 * Plays the title menus through a simulated world: a test clicks, presses keys or taps a pad, and
 * then reads the controls, the window, the fader or the saved values. The constructor loads the
 * main menu and clicks past its title button, so a test begins at the menu's entries. Click,
 * Press, Tap and OpenPanel advance the world by a fixed number of steps, and nothing moves, fades
 * or arrives between steps. What is asserted straight after an assignment must therefore have
 * happened within that assignment. Reopening the scene stands for the next start, and shows what
 * was stored and not just held in memory.
 */
using Ondrel.Look;
using Tallbrook;

namespace Ondrel.Tests;

/// <summary>The title as a player has it: clicks and keys, and what comes of them.</summary>
public sealed class MenuTests : IDisposable
{
    private readonly World world = Game.NewWorld(1);
    private readonly Mouse mouse;

    public MenuTests()
    {
        // Open ends with a click, and Click goes through this mouse, so it has to exist before the
        // scene is opened.
        mouse = new(world);
        Open("MainMenu");
    }

    private static SaveSystem Save => SaveSystem.Instance;

    public void Dispose() => world.Dispose();

    [Fact]
    public void What_is_set_is_heard_at_once_taken_back_with_undo_and_there_again_in_the_next_scene()
    {
        Click("Settings");
        var slider = Find("Settings").AllBelow<Slider>()[1];
        var music = world.Sounds.Fader("vca:/music_fader");
        // No step lies between this and the assert, so the slider's change has to reach the fader
        // within the assignment.
        slider.Value = .25f;
        Assert.Equal(.25f, music.Volume);
        Click("Undo");
        Assert.Equal((1f, 1f), (music.Volume, slider.Value));
        slider.Value = .5f;
        // The new value is already heard but not yet kept: the sign of saving stays at 0 until
        // Done.
        Assert.Equal(0, SignOfSaving());
        Click("Done");
        // Click has already made 30 steps since the release, so the sign is looked at 85 steps
        // after it, when it is fully shown.
        world.Step(55);
        Assert.Equal((.5f, 1f), (Save.BgmVolume.Load(), SignOfSaving()));
        // Silencing the fader by hand makes sure that the .5 below can only come from the stored
        // value, loaded with the scene, and is no remnant of the slider.
        music.Volume = 0;
        Open("MainMenu");
        Assert.Equal((.5f, 0f), (music.Volume, SignOfSaving()));

        float SignOfSaving()
        {
            using var _ = world.Enter();
            return AutoSave.Instance.FadeCanvasGroup.CanvasGroupAlpha;
        }
    }

    /// <summary>A row that is kept but not shown, or shown but not kept, would change here.</summary>
    [Fact]
    public void Every_setting_comes_back_as_it_was_left_and_done_changes_nothing()
    {
        using var _ = world.Enter();
        // Each control is moved off its present value without opening the panel, since
        // FindSettings also finds hidden rows. A row left at its default would prove nothing when
        // it comes back.
        foreach (var control in FindSettings())
            switch (control)
            {
                case Toggle toggle:
                    toggle.Value = !toggle.Value;
                    break;
                case DropDown choice:
                    // The choice moves on by one and wraps at the end: with three options, 2
                    // becomes (2 + 1) % 3 = 0. A list with one option stays as it is, and an empty
                    // one would divide by zero.
                    choice.Value = (choice.Value + 1) % choice.Options.Count;
                    break;
                case Slider slider:
                    slider.Value = .25f;
                    break;
            }
        // The values are noted before Settings opens, so an opening that overwrites a control
        // shows up in the comparison as well.
        var left = Describe();
        Click("Settings");
        Click("Done");
        var kept = Stored();

        Open("MainMenu");
        Click("Settings");
        Assert.Equal(left, Describe());
        Click("Done");
        // The second visit touched nothing, so its Done must write the very same text as the
        // first.
        Assert.Equal(kept, Stored());

        // The way in which the player plays is only shown, and nothing is collected that could be consented to.
        List<Control> FindSettings() =>
            Find("Settings")
                .AllBelow<Control>(withInactive: true)
                .FindAll(static control =>
                    control is Toggle or DropDown or Slider && control.Object.Parent!.Name is not ("ControlsNow" or "DataCollection")
                );

        // Just one of the three casts succeeds for a control, and the other two add nothing to the
        // line. The parent's name is part of it because rows may hold controls of the same name.
        List<string> Describe() =>
            FindSettings()
                .ConvertAll(static control =>
                    $"{control.Object.Parent!.Name}/{control.Object.Name}: {(control as Toggle)?.Value}{(control as DropDown)?.Value}{(control as Slider)?.Value}"
                );

        // Both files are joined into one text, so a change in either of them fails the comparison.
        // The step comes first so that the files are read after the world has moved on from the
        // click.
        string Stored()
        {
            world.Step();
            return world.Storage.ReadText("SaveFile.sav") + world.Storage.ReadText("Preferences.sav");
        }
    }

    [Fact]
    public void Another_language_speaks_at_once_everywhere_and_is_forgotten_unless_kept()
    {
        Click("Settings");
        Click("Accessibility");
        var languages = Find("Settings").GetBelow<LanguagesDropdown>()!;
        var word = Find("Done").GetBelow<Label>()!;
        var before = word.Text;
        // Rows stand one above the language indexes: the row JAPANESE_INDEX + 1, chosen further
        // down, is stored as JAPANESE_INDEX.
        languages.DropDown.Value = LanguagesIndexes.KOREAN_INDEX + 1;
        Assert.Equal("완료", word.Text);
        Click("Undo");
        // Undo has to leave no stored language at all, which is not the same as storing the former
        // one.
        Assert.Equal((before, false), (word.Text, Save.Language.Exists));
        languages.DropDown.Value = LanguagesIndexes.JAPANESE_INDEX + 1;
        Click("Done");
        Assert.Equal(LanguagesIndexes.JAPANESE_INDEX, Save.Language.Load());
    }

    [Fact]
    public void The_window_is_as_it_was_left_as_far_as_the_screen_allows()
    {
        using var _ = world.Enter();
        var window = world.Get<WindowSettings>();
        Click("Settings");
        var graphics = Find("Settings").GetBelow<GraphicsSettings>(withInactive: true)!;
        graphics.ResolutionDropdown.Value = 3;
        graphics.FpsDropdown.Value = 0;
        graphics.SaveGraphicSetting();
        // The window is emptied first, so 1280 x 720 and 30 can only come back from what was saved
        // before.
        window.Size = default;
        window.PicturesPerSecond = 0;
        graphics.ResetGraphicSettings();
        Assert.Equal(((1280, 720), 30, 0), (window.Size, window.PicturesPerSecond, graphics.FpsDropdown.Value));
        // Neither value can be met: no such width fits the screen, and the speeds have no row 99.
        // The size stays at 1280 x 720, while the speed goes from 30 to 0, the value for no limit
        // chosen.
        Save.ResolutionWidth.Save(7680);
        Save.FpsIndex.Save(99);
        GraphicsSettings.ApplySaved();
        Assert.Equal(((1280, 720), 0), (window.Size, window.PicturesPerSecond));
    }

    /// <summary>The first start keeps all that it finds, and the next one has the window so.</summary>
    [Theory]
    [InlineData(60, "60")]
    [InlineData(143, "144")]
    [InlineData(180, "180")]
    public void Until_the_player_chooses_the_game_runs_as_fast_as_the_screen_at_every_start(int screen, string shown)
    {
        using var _ = world.Enter();
        var window = world.Get<WindowSettings>();
        window.ScreenPicturesPerSecond = screen;
        // Without a stored quality the next opening of the menu counts as a first start, which
        // stores what it finds.
        Save.Quality.Delete();
        Open("MainMenu");
        GraphicsSettings.ApplySaved();
        // The window holds 0 as long as nobody has chosen, although the list names a speed. For a
        // screen of 143 it shows 144, and that number must not end up in the window.
        Assert.Equal(0, window.PicturesPerSecond);
        Click("Settings");
        var speeds = Find("Settings").GetBelow<GraphicsSettings>(withInactive: true)!.FpsDropdown;
        Assert.Equal(shown, speeds.Caption!.Text);
        speeds.Value = 0;
        Click("Done");
        GraphicsSettings.ApplySaved();
        Assert.Equal(30, window.PicturesPerSecond);
    }

    [Fact]
    public void Full_screen_is_as_fine_as_the_screen_until_the_player_wants_less_and_the_window_keeps_its_own_size()
    {
        using var _ = world.Enter();
        var window = world.Get<WindowSettings>();
        window.Size = (1111, 700);
        Click("Settings");
        Click("Picture");
        var graphics = Find("Settings").GetBelow<GraphicsSettings>()!;
        Assert.Equal((1920, 1080), SizeIn(WindowMode.FullScreen));
        // This is chosen in full screen, so it must change that size alone: the window still has
        // 1111 x 700 when the mode goes back.
        graphics.ResolutionDropdown.Value = 3;
        Assert.Equal((1111, 700), SizeIn(WindowMode.Windowed));
        Assert.Equal((1280, 720), SizeIn(WindowMode.FullScreen));
        // Undo takes back the mode too, as the window's own size returns. The smaller full-screen
        // size is forgotten with it, so the next look finds 1920 x 1080 again.
        Click("Undo");
        Assert.Equal((1111, 700), window.Size);
        Assert.Equal((1920, 1080), SizeIn(WindowMode.FullScreen));
        Click("Done");
        // The next start, beside a smaller screen.
        Save.ResolutionWidth.Save(7680);
        // The last mode kept by Done is full screen. The stored width of 7680 is beyond this
        // screen, so ApplySaved has to take 1920 x 1080 and not leave the window at the size set
        // here.
        window.Size = (1280, 720);
        GraphicsSettings.ApplySaved();
        Assert.Equal((1920, 1080), window.Size);

        (int, int) SizeIn(WindowMode mode)
        {
            // The mode is used as the row's number, so the rows must keep the order of WindowMode.
            // Each call also checks that the caption names the size the window really has.
            graphics.ScreenDropdown.Value = (int)mode;
            Assert.Equal($"{window.Size.Width} x {window.Size.Height}", graphics.ResolutionDropdown.Caption!.Text);
            return window.Size;
        }
    }

    [Fact]
    public void Undo_takes_back_the_first_size_ever_chosen_and_a_size_given_by_hand_is_shown()
    {
        using var _ = world.Enter();
        var window = world.Get<WindowSettings>();
        window.Size = (1111, 700);
        Click("Settings");
        Assert.Equal(1.3f, Find("Sound").GetBelow<Label>()!.Transform.LocalScale.X, .001f);
        Click("Picture");
        var sizes = Find("Settings").GetBelow<GraphicsSettings>()!.ResolutionDropdown;
        Assert.Equal("1111 x 700", sizes.Caption!.Text);
        // Nothing was stored before this choice, so Undo has to return to the size the window had
        // on opening. Done then stores 1111, and not the width of row 0.
        sizes.Value = 0;
        Click("Undo");
        Click("Done");
        Assert.Equal(((1111, 700), 1111), (window.Size, Save.ResolutionWidth.Load()));
    }

    /// <summary>Escape closes only the topmost thing, even while that is still fading.</summary>
    [Fact]
    public void Keys_alone_lead_into_every_menu_and_out_again()
    {
        Press(Key.Escape);
        Assert.Equal("QuitQuestion", OpenPanel());
        Press(Key.Escape);
        Assert.Null(OpenPanel());
        // The first key only takes the lead from the mouse. Then it goes past the daily run.
        Press(Key.LeftArrow);
        Press(Key.LeftArrow);
        Press(Key.LeftArrow);
        Press(Key.Return);
        Assert.Equal("Settings", OpenPanel());
        // The focus is checked before each step down, so the first row must have it as soon as
        // Settings opens.
        foreach (var row in (ReadOnlySpan<string>)["MasterVolume", "MusicVolume", "EffectsVolume"])
        {
            Assert.Equal(row, world.Focus.Current!.Object.Name);
            Press(Key.DownArrow);
        }
        Find("Settings").GetBelow<Tabs>()!.Open(4);
        Press(Key.Return);
        // This Escape comes 20 steps after Return is let go, without the 30 that OpenPanel would
        // add. It may close only what Return opened, and Settings has to remain for the next one.
        Press(Key.Escape);
        Assert.Equal("Settings", OpenPanel());
        Press(Key.Escape);
        Assert.Null(OpenPanel());
        Assert.False(world.HasEnded);
    }

    /// <summary>The button that means back leaves a question to be answered; the start button takes its first answer.</summary>
    [Fact]
    public void A_pad_leads_through_menus_and_prompts_show_its_buttons()
    {
        var pad = new Pad("Pad");
        world.Devices.Connect(pad);
        Tap(PadButton.Left);
        Tap(PadButton.Left);
        Tap(PadButton.Left);
        Tap(PadButton.South);
        Assert.Equal("Settings", OpenPanel());
        var prompts = Find("Prompts").Get<SettingsCanvasJoystickKeyboardGlyphPanelBase>()!;
        // The three parts say that the prompts are fully visible, that they show a picture of a
        // pad's button, and that no keyboard key is among them.
        Assert.Equal(
            (1f, true, false),
            (
                prompts.FadeCanvasGroup.CanvasGroupAlpha,
                prompts.Object.AllBelow<Image>().Any(static image => image.Sprite == Gallery.Shared.Find("pads/place:15:0")),
                prompts.Object.AllBelow<Component>().Any(static part => part.Object.Name == "Key")
            )
        );
        // If the left shoulder led round to another page, the right one would only lead back to
        // the page Settings opened with. The picture page is reached instead, so the left one has
        // stopped at the end.
        Tap(PadButton.LeftShoulder);
        Tap(PadButton.RightShoulder);
        Assert.NotNull(Find("Settings").GetBelow<GraphicsSettings>());
        Press(Key.RightArrow);
        Assert.True(Find("Key").IsActive);
        Tap(PadButton.East);
        Assert.Null(OpenPanel());
        Tap(PadButton.East);
        Tap(PadButton.Right);
        Assert.Equal(("QuitQuestion", "Quit"), (OpenPanel(), world.Focus.Current!.Object.Name));
        // Within the question this button only moves the focus from Quit to Stay. Elsewhere, as
        // with Settings above, it closes the panel.
        Tap(PadButton.East);
        Assert.Equal(("QuitQuestion", "Stay"), (OpenPanel(), world.Focus.Current!.Object.Name));
        Tap(PadButton.Start);
        Assert.Null(OpenPanel());
        // The first click only takes the lead back.
        Click("Settings");
        Assert.Null(OpenPanel());
        Click("Settings");
        Assert.Equal(0, Find("Prompts").Get<CanvasGroup>()!.Alpha);

        void Tap(PadButton button)
        {
            pad.Press(button);
            world.Step(2);
            pad.Release(button);
            world.Step(30);
        }
    }

    /// <summary>
    /// Angles are in radians. GetPosition turns an angle into a place on the ring and
    /// CalculateAngle turns it back, so each check compares where the ring stands with the angle
    /// asked for.
    /// </summary>
    [Fact]
    public void A_ring_takes_the_shorter_way_and_no_longer_for_half_a_turn_than_for_a_sixth()
    {
        using var _ = world.Enter();
        var ring = new SceneObject("Cursor").Add<RingOrbitUI>(ring => ring.Center = new SceneObject("Center").Transform);
        var stops = 0;
        // An entry may lie under the mouse as the ring appears.
        ring.SetTargetPosition(ring.GetPosition(1));
        world.Step(60);
        Assert.Equal(1, ring.CalculateAngle(ring.Transform.LocalPosition), .001f);

        ring.OnMoveStopCallback = () => stops++;
        // The long way from .1 to 6.1 is 6 radians, while the short one over zero is 2π - 6, about
        // .28. Only the short one fits into six steps.
        Assert.InRange(Steps(.1f, 6.1f), 1, 6);
        // The last argument is a tolerance: the two turns may differ by one step.
        Assert.Equal(Steps(0, MathF.PI / 3), Steps(0, MathF.PI), 1f);
        // The callback was set after the first move, so it counts one stop for each of the three
        // calls of Steps. Putting the ring at its start doesn't count as a stop.
        Assert.Equal(3, stops);

        // Put elsewhere on its way, it is there and no longer moves.
        ring.SetTargetPosition(ring.GetPosition(1));
        ring.SetPositionInstant(ring.GetPosition(2));
        world.Step(2);
        Assert.False(ring.IsMoving());

        // Unlike SetPositionInstant, this moves the ring but not its target, which is still at 2.
        // The ring therefore glides back there.
        ring.SetCursorPosition(ring.GetPosition(1));
        Assert.True(ring.IsMoving());
        world.Step(60);
        Assert.Equal(2, ring.CalculateAngle(ring.Transform.LocalPosition), .001f);

        // Hidden on its way, it has arrived when it is seen again.
        ring.SetTargetPosition(ring.GetPosition(1));
        ring.Object.SetActive(false);
        ring.Object.SetActive(true);
        Assert.False(ring.IsMoving());
        Assert.Equal(1, ring.CalculateAngle(ring.Transform.LocalPosition), .001f);

        // Returns how many steps the ring needs between two angles, and checks that it arrives.
        // The loop ends only when the ring stops, so a ring that never does would hang the test.
        float Steps(float from, float to)
        {
            world.Step();
            ring.SetPositionInstant(ring.GetPosition(from));
            ring.SetTargetPosition(ring.GetPosition(to));
            var steps = 0;
            for (; ring.IsMoving(); steps++)
                world.Step();
            Assert.Equal(to, ring.CalculateAngle(ring.Transform.LocalPosition), .001f);
            return steps;
        }
    }

    /// <summary>
    /// Enters the world by itself, also when the calling test has already entered it, so entering
    /// has to work nested. The click at the end leads past the title to the entries.
    /// </summary>
    private void Open(string scene)
    {
        using var _ = world.Enter();
        world.Scenes.Load(scene);
        world.Step(60);
        Click("TitleButton");
    }

    /// <summary>
    /// Looks among the top objects first, then among components below them. So Settings gives the
    /// panel, although an entry of the menu has the same name. Throws if nothing is found.
    /// </summary>
    private SceneObject Find(string name) =>
        world.Scenes.Active.Objects.FirstOrDefault(top => top.Name == name)
        ?? world
            .Scenes.Active.Objects.SelectMany(top => top.AllBelow<Component>())
            .First(component => component.Object.Name == name)
            .Object;

    /// <summary>
    /// Waits 30 steps for fades, then gives the first open top screen in the scene's order. The
    /// list of entries is a screen as well and is passed over, so null means that nothing lies over
    /// it.
    /// </summary>
    private string? OpenPanel()
    {
        world.Step(30);
        return world
            .Scenes.Active.Objects.FirstOrDefault(static top => top.Name != "Entries" && top.Get<Screen>() is { IsOpen: true })
            ?.Name;
    }

    /// <summary>With the mouse, where the control stands.</summary>
    private void Click(string name)
    {
        var control = world
            .Scenes.Active.Objects.SelectMany(static top => top.AllBelow<Control>())
            .First(control => control.Object.Name == name);
        // The pointer rests on the control for two steps before the button goes down, so hovering
        // is noticed first. Whether the click counts is up to the game: the first one after a pad
        // only takes the lead back.
        mouse.MoveTo(control.Transform.Position.ConvertToVector2());
        world.Step(2);
        mouse.Press();
        world.Step(2);
        mouse.Release();
        world.Step(30);
    }

    /// <summary>
    /// A press lasts two steps and is followed by 20 more, fewer than after a click, so the next
    /// key can come while something still fades.
    /// </summary>
    private void Press(Key key)
    {
        world.Devices.Press(key);
        world.Step(2);
        world.Devices.Release(key);
        world.Step(20);
    }
}
