/*
 * Plays the menus with keys alone and checks where the focus goes. A test makes a world, enters
 * it, opens a sample, tells InputManager that keys lead, and then presses keys through a
 * FocusWalk. It compares world.Focus, the highlighted thing or the screen on top with what is
 * expected. The world is entered before any manager is reached through its Instance, and the entry
 * ends before the world is disposed of, as using variables are released in reverse order. The
 * theory over Menus explores whole screens, while the other tests follow single ways that need a
 * certain order of keys.
 */
using Ondrel.Look;
using Tallbrook;

namespace Ondrel.Tests;

/// <summary>The menus without a mouse.</summary>
public sealed class PadTests
{
    /// <summary>
    /// These are named one by one because the filter on the main menu's scene in Menus doesn't have
    /// to let them in.
    /// </summary>
    private static readonly string[] PauseSamples = ["Pause", "PauseSettings", "LeaveBattleQuestion", "QuitRunQuestion"];

    /// <summary>Developers have a mouse, and any key can be the awaited one.</summary>
    private static readonly string[] WithoutFocus = ["Developer", "AwaitedKey"];

    /// <summary>Marks beside what can have the focus.</summary>
    private static readonly string[] OnlyForTheMouse = ["Hearts", "TierLine", "Gauge"];

    /// <summary>
    /// The names of the samples to explore, one test case each. WithoutFocus holds beginnings of
    /// names, not whole ones: "Developer" leaves out DeveloperConsole and DeveloperStates alike.
    /// </summary>
    public static TheoryData<string> Menus =>
        [
            .. Sample
                .All.Where(static sample => sample.Setting.In == GameScenesUtils.MAIN_MENU_NAME || PauseSamples.Contains(sample.Name))
                .Where(static sample => !Array.Exists(WithoutFocus, sample.Name.StartsWith))
                .Select(static sample => sample.Name),
        ];

    /// <summary>The first press begins, and takes the lead from the mouse. Then all that is to be pressed has the focus.</summary>
    [Fact]
    public void One_key_leads_from_the_title_into_a_run()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        // Saved before the menu loads, for the way expected below has no tutorial in it.
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        world.Scenes.Load(GameScenesUtils.MAIN_MENU_NAME);
        world.Step(Clock.StepsPerSecond);
        List<string?> pressed = [];
        // The limit of ten ends the loop if the focus is stuck. The comparison below then shows
        // the way that was taken, where an endless loop would show nothing.
        while (!GameScenesUtils.IsBattleScene() && pressed.Count < 10)
        {
            // Noted before the press, so each entry is what the key acts on, and null means that
            // nothing had the focus yet.
            pressed.Add(world.Focus.Shown?.Object.Name);
            new FocusWalk(world).Press(Key.Space);
            world.Step(Clock.StepsPerSecond);
        }
        // Five presses lead into the battle. The first only wakes the focus, and a thing named
        // Vevuvu has it for two presses in a row before Play.
        Assert.Equal([null, "NewGame", "Vevuvu", "Vevuvu", "Play"], pressed);
        Assert.Null(world.Log.FirstFailure);
    }

    /// <summary>A new player may look for the keys before anything else.</summary>
    [Fact]
    public void The_list_of_keys_shows_its_focus_during_the_intro_too()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        world.Scenes.Load(GameScenesUtils.INTRO_CUTSCENE_NAME);
        world.Step(3 * Clock.StepsPerSecond);
        var walk = new FocusWalk(world);
        // Each key gets a second to take effect, since the next one acts on whatever is open by
        // then.
        foreach (var key in (ReadOnlySpan<Key>)[Key.Space, Key.Escape, Key.PageDown, Key.PageDown, Key.PageDown, Key.DownArrow])
        {
            walk.Press(key);
            world.Step(Clock.StepsPerSecond);
        }
        // An enabled navigation alone doesn't prove that the player sees where the focus is, so
        // the highlight is checked as well.
        Assert.True(InputManager.Instance.Navigation<ControlMapperManagerJoystickInput>().Enabled);
        Assert.NotNull(HighlightCursorCanvas.InstanceOrNull?.Highlighted);
    }

    [Fact]
    public void Another_filter_of_the_compendium_leads_to_the_first_die_of_its_list()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Open(world, "Compendium");
        InputManager.Instance.ChangeToKeyboardOrJoystick();
        world.Step(10);
        var dice = world.Scenes.FindFirst<DiceCanvas>()!;
        var walk = new FocusWalk(world);
        walk.Press(Key.DownArrow);
        // The first key has to land on the die that is already selected, not merely on some die of
        // the list.
        Assert.Same(dice.SelectedItem!.Object, world.Focus.Shown!.Object);

        // Play leads to the filters from anywhere in the list, which opens at its first option.
        foreach (var key in (ReadOnlySpan<Key>)[Key.F, Key.Return, Key.DownArrow, Key.DownArrow, Key.Return])
            walk.Press(key);
        world.Step(60);
        // The list of filters opens at option 0, so two presses down choose option 2. The
        // selection then has to be at index 0 of the new list, and the focus goes with it.
        Assert.Equal((2, 0), (dice.ListDiceDropdown.Value, dice.Items.IndexOf(dice.SelectedItem!)));
        Assert.Same(dice.Items[0].Object, world.Focus.Shown!.Object);

        // A page that is turned away takes its open list along.
        foreach (var key in (ReadOnlySpan<Key>)[Key.F, Key.Return, Key.PageDown, Key.PageDown, Key.DownArrow])
            walk.Press(key);
        // IsType wants exactly this type. Had the open list kept the keys, the last press would
        // have moved among its options and not to a sentinel.
        Assert.IsType<SentinelItem>(world.Focus.Shown!.Object.Get<CompendiumItem>());
        Assert.False(dice.ListDiceDropdown.IsExpanded);
    }

    [Fact]
    public void From_both_faces_at_the_left_of_a_sentinels_card_the_way_leads_back_to_the_list()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Open(world, "CompendiumSentinels");
        InputManager.Instance.ChangeToKeyboardOrJoystick();
        world.Step(10);
        var walk = new FocusWalk(world);
        // Both ways are walked in one world, so the second begins where the first one ended. It
        // can succeed only if the left key really led back to the list.
        foreach (
            var way in (Key[][])
                [
                    [Key.RightArrow],
                    [Key.RightArrow, Key.DownArrow],
                ]
        )
        {
            foreach (var key in way)
                walk.Press(key);
            // Makes sure that the way did arrive at the card. Without this, the check after the
            // left key would also pass if the focus had never left the list.
            Assert.True(ShopRewardCompanionPreviewJoystickInput.Instance.DicePreviewOrSentinelEffectsOn);
            walk.Press(Key.LeftArrow);
            Assert.False(ShopRewardCompanionPreviewJoystickInput.Instance.DicePreviewOrSentinelEffectsOn);
        }
    }

    [Fact]
    public void The_pause_begins_anew_at_its_first_entry()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Open(world, "Pause");
        InputManager.Instance.ChangeToKeyboardOrJoystick();
        world.Step(10);
        var walk = new FocusWalk(world);
        // The first key leaves the first entry, then Escape closes the pause and opens it again. A
        // focus that was remembered would now be on the second entry, not on Resume.
        foreach (var key in (ReadOnlySpan<Key>)[Key.DownArrow, Key.Escape, Key.Escape])
        {
            walk.Press(key);
            world.Step(Clock.StepsPerSecond);
        }
        Assert.Equal("Resume", world.Focus.Shown?.Object.Name);
    }

    [Theory]
    [InlineData("CustomModifiers", true)]
    [InlineData("DailyRun", false)]
    [InlineData("Statistics", false)]
    public void A_page_offers_to_select_only_what_can_be(string sample, bool canSelect)
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Open(world, sample);
        InputManager.Instance.ChangeToKeyboardOrJoystick();
        world.Step(10);
        // The prompt is looked up from the focus: up to the screen that holds it, then down
        // through that screen's content. So something must have the focus before this line.
        var prompts = world.Focus.Shown!.Object.GetAbove<Screen>()!.Content.GetBelow<SelectPromptHider>()!;
        Assert.Equal(canSelect, prompts.Prompt.IsActive);
    }

    [Fact]
    public void What_keys_read_in_a_past_run_has_a_frame_until_the_mouse_leads()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Open(world, "PastRuns");
        InputManager.Instance.ChangeToKeyboardOrJoystick();
        world.Step(10);
        new FocusWalk(world).Press(Key.DownArrow);
        world.Step(Clock.StepsPerSecond);
        var frame = HighlightCursorCanvas.Instance;
        var virtue = Assert.IsType<RuneInstance>(frame.Highlighted);
        // A highlighted thing without an outline would have a frame around nothing, so its width
        // is checked too.
        Assert.True(virtue.Object.GetOutline().Size.X > 0);

        // No step follows, so the highlight has to be gone as soon as the mouse takes the lead.
        InputManager.Instance.ChangeToMouse();
        Assert.Null(frame.Highlighted);
    }

    [Fact]
    public void What_stands_beside_the_ring_leads_back_to_the_planet_that_was_left()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Open(world, "Title");
        InputManager.Instance.ChangeToKeyboardOrJoystick();
        world.Step(10);
        var pad = world.Scenes.FindFirst<MainMenuPlatformSpecific>()!;
        var content = pad.Object.Get<Screen>()!.Content;
        // The buttons are made here and put into the menu's fields below, before the first key is
        // pressed, so the way between them can be tested whatever the sample itself shows.
        var (notes, mods, logo, link) = (Add("Notes"), Add("Mods"), Add("Logo"), Add("Link"));
        pad.PatchNotesSettingsButton = notes;
        pad.ModSettingsButton = mods;
        pad.StudioLogos = [logo];
        pad.SocialMedias = [link];
        var walk = new FocusWalk(world);
        // Leaves the planet that has the focus at first. The one reached now is ContinueGame, to
        // which the last key has to return.
        walk.Press(Key.RightArrow);
        // The focus is set by hand, so the walk starts at the notes without depending on a way
        // that leads there.
        world.Focus.Select(notes.Get<Button>());
        var way = "";
        foreach (var key in (ReadOnlySpan<Key>)[Key.DownArrow, Key.DownArrow, Key.RightArrow, Key.LeftArrow, Key.UpArrow])
        {
            walk.Press(key);
            way += world.Focus.Shown!.Object.Name + " ";
        }
        // From the notes, down leads to Mods and down again to Link. Right finds nothing further
        // and stays on Link, left goes to Logo, and up returns to the ring.
        Assert.Equal("Mods Link Link Logo ContinueGame ", way);

        SceneObject Add(string name) => content.NewButton(name, 0, 0).Object;
    }

    /// <summary>A console's request comes while the player is anywhere in the menus, or before the game has begun.</summary>
    [Theory]
    [InlineData("Title", ActivityType.MainActivity, "Characters")]
    [InlineData("Title", ActivityType.DailyRun, "Daily")]
    [InlineData("LoreOfVevuvu", ActivityType.DailyRun, "Daily")]
    [InlineData("LoreOfVevuvu", ActivityType.MainActivity, "Characters")]
    [InlineData("DailyRunQuestion", ActivityType.MainActivity, "Characters")]
    [InlineData("PatchNotes", ActivityType.DailyRun, "Daily")]
    [InlineData("VeteranTitle", ActivityType.MainActivity, "Characters")]
    [InlineData("ApplyModsQuestion", ActivityType.MainActivity, "Characters")]
    [InlineData("StarterDiceSets", ActivityType.DailyRun, "Daily")]
    public void A_requested_activity_takes_the_place_of_whatever_is_open(string sample, ActivityType activity, string screen)
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Open(world, sample);
        // The request has to be there before the menu is told to carry it out. LaunchingActivity
        // must be false again at the end, which shows that the request was used up.
        GameController.Instance.BeginActivityLaunch(activity);
        world.Scenes.FindFirst<MainMenuPlatformSpecific>()!.LaunchActivity();
        world.Step(3 * Clock.StepsPerSecond);
        Assert.Equal((screen, false), (ScreenStack.Current.Top!.Object.Name, GameController.Instance.LaunchingActivity));
        Assert.Null(world.Log.FirstFailure);
    }

    [Theory]
    [MemberData(nameof(Menus))]
    public void Keys_reach_all_that_the_mouse_can_press_or_read_and_lead_out_again(string name)
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Open(world, name);
        InputManager.Instance.ChangeToKeyboardOrJoystick();
        world.Step(10);
        var walk = new FocusWalk(world);
        // Some samples, such as a title, begin with no screen on the stack. A key has to open one
        // first, because IsLedOtherwise reads the Back button of the top screen.
        if (ScreenStack.Current.Top is null)
            walk.Press(Key.Space);
        // What Explore reports is neither reached by keys nor excused by IsLedOtherwise. The
        // excuse is judged against the screen that is on top at that moment. The restore button is
        // excused everywhere but in samples whose name ends with "Controls".
        Expect.None(walk.Explore(IsLedOtherwise));
        // Comes after exploring, so the way out is tried from wherever the exploration ended.
        Assert.True(walk.LeadsOut());
        Assert.Null(world.Log.FirstFailure);

        // The shoulder buttons turn tabs and pages, Play turns a sentinel's card, and a modifier's line says what its icon does.
        // The default controls are beside other buttons on one page only, which is looked at by itself.
        bool IsLedOtherwise(SceneObject thing) =>
            thing.Get<Control>() == ScreenStack.Current.Top!.Back
            || thing.Get<SettingsTabItem>() is not null
            || thing.Get<PageArrow>() is not null
            || thing.GetAbove<SwitchBetweenDiceCompanionButton>() is not null
            || OnlyForTheMouse.Contains(thing.Name)
            || thing.Name == "RemapRestoreDefaultsButtonLabel" && !name.EndsWith("Controls")
            || thing.GetAbove<ModifierLevelIconModifiersPanel>() is not null;
    }

    /// <summary>
    /// Opens a sample and gives it 90 steps to settle. Callers switch to the keys only afterwards
    /// and step again, so that the focus is chosen on a finished screen.
    /// </summary>
    private static void Open(World world, string name)
    {
        Sample.Open(world, name);
        world.Step(90);
    }
}
