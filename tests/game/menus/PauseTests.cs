/*
 * Plays a run up to its pause and checks who leads there, what Escape closes first, which settings
 * last into the next run, and what the questions before leaving say about the saved run. EnterRun
 * passes through the title, where the given keys decide whether keys or the mouse lead, and then
 * waits until the battle stands. Tap plays single keys, and Focused names the entry in the lead.
 * Ask opens a question and reads its message without a step in between, so the answer belongs to
 * that very moment. Tests of single places and of the draft bring their own world and pass
 * World.Current instead of the field.
 */
using Ondrel.Look;
using Ondrel.Scenes;

namespace Ondrel.Tests;

/// <summary>Which device leads through the pause: the one with which the run was entered.</summary>
public sealed class PauseTests : IDisposable
{
    private readonly World world = Game.NewWorld(1);

    private static InputManager Input => InputManager.Instance;

    /// <summary>
    /// Gives the key of the focused entry's label, which doesn't depend on the language, or null
    /// when no focus is shown, as under the mouse.
    /// </summary>
    private string? Focused => world.Focus.Shown?.Object.GetBelow<LocalizedLabel>()!.Key;

    public void Dispose() => world.Dispose();

    [Fact]
    public void Keys_that_entered_the_run_lead_through_the_pause_and_the_title_after_it()
    {
        EnterRun(Key.Tab);
        // The flag is true for keys as well: no pad is connected here, and Tab in the title was
        // enough.
        Assert.True(Input.IsJoystickBeingUsed);
        Tap(Key.Escape);
        Assert.Equal("Resume", Focused);
        // Down goes to Settings, Return opens it and Escape closes it alone. The pause stays, with
        // the focus on the entry it came from.
        Tap(Key.DownArrow, Key.Return, Key.Escape);
        Assert.Equal((true, "Settings"), (Input.IsPaused, Focused));
        Tap(Key.Escape);
        Assert.Equal((false, null), (Input.IsPaused, Focused));
        GameController.Instance.GoToMainMenu();
        world.Step(3 * Clock.StepsPerSecond);
        Assert.True(Input.IsJoystickBeingUsed);
    }

    /// <summary>One step at once, the next after a moment, and then one after the other to the last entry.</summary>
    [Fact]
    public void A_held_key_walks_down_the_pause_while_time_stands_still()
    {
        EnterRun(Key.Tab);
        Tap(Key.Escape);
        List<string?> seen = [];
        world.Devices.Press(Key.DownArrow);
        for (var step = 0; step < Clock.StepsPerSecond; step++)
        {
            world.Step();
            // Only changes are noted. Resume has the focus before the key goes down, so the first
            // step must already leave it or it would stand in the list. The list also ends with
            // Quit, so a held key doesn't wrap round.
            if (seen.LastOrDefault() != Focused)
                seen.Add(Focused);
        }
        Assert.Equal(["Settings", "LeaveBattle", "Quit"], seen);
        Assert.Equal(0, world.Clock.TimeScale);
    }

    [Fact]
    public void Keys_lead_at_the_end_of_the_run_too()
    {
        EnterRun(Key.Tab);
        RunEndScreen.LostTemplate.Create();
        world.Step(Clock.StepsPerSecond);
        Assert.Equal("GoOn", Input.LastZoomableInstance?.Object.Name);
    }

    [Fact]
    public void Beside_the_mouse_only_Escape_counts()
    {
        EnterRun();
        // If Return reached the first entry, the run would go on. It is still paused and nothing
        // has the focus, so both keys went unheard.
        Tap(Key.Escape, Key.DownArrow, Key.Return);
        Assert.Equal((true, null), (Input.IsPaused, Focused));
        Tap(Key.Escape);
        Assert.False(Input.IsPaused);
    }

    /// <summary>Whoever follows a setting hears of a change, and must load it as well when the next scene begins.</summary>
    [Fact]
    public void What_is_set_in_the_pause_also_holds_in_the_next_run()
    {
        EnterRun();
        var settings = world.Scenes.FindFirst<SettingsPanel>(withInactive: true)!;
        // Flipping each toggle, hidden ones too, takes it off its present value, so a follower
        // that falls back to a default in the next run is noticed.
        foreach (var toggle in settings.Object.AllBelow<Toggle>(withInactive: true))
            toggle.Value = !toggle.Value;
        settings.CanvasGameplay.BattleSpeedDropdown.Value = GameplayHandler.FastestSpeed;
        settings.CanvasGameplay.SaveSettings();
        settings.CanvasAccessibility.SaveSettings();
        var before = InForce();
        // Loading the scene again, without passing through the title, begins with new followers,
        // which have to load the stored values since no change is raised for them.
        world.Scenes.Load("BattleScene");
        world.Step(Clock.StepsPerSecond);
        Assert.Equal(before, InForce());

        // Properties are found by reflection, so a new bool on a follower is compared without a
        // change here, while inherited ones are left out. The list is filled at once, so the first
        // result keeps the old run's values.
        static IEnumerable<string> InForce() =>
            [
                $"Battle speed: {GameplayHandler.Instance.GetTimeScaleSpeed()}",
                .. from follower in (Component[])[GameplayHandler.Instance, CameraHandler.Instance, VFXHandler.Instance]
                from setting in follower.GetType().GetProperties()
                where setting.DeclaringType == follower.GetType() && setting.PropertyType == typeof(bool)
                select $"{follower.GetType().Name}.{setting.Name}: {setting.GetValue(follower)}",
            ];
    }

    [Fact]
    public void The_questions_say_how_much_of_the_run_is_saved()
    {
        EnterRun();
        var map = MapHandler.Instance;
        // FindIndex gives -1 if there is no shop, so the map of this world must have one, with a
        // battle somewhere after it.
        var shop = map.Map.MapLevels.FindIndex(static level => level.NodeDatas[0].NodeEnum == NodeEnum.SHOP);
        Assert.Equal("BattleBeginsAnew", SavedRunOf(world));
        map.NodePressed(0, shop);
        world.Step(5 * Clock.StepsPerSecond);
        Assert.Equal("ShopBeginsAnew", SavedRunOf(world));
        GameStateManager.Instance.SetState(GameStateManager.Instance.MapState);
        // Going back to the map doesn't change the answer after a shop, but it does after a
        // battle, where it becomes RunIsSaved.
        Assert.Equal("ShopBeginsAnew", SavedRunOf(world));
        map.NodePressed(0, map.BattleIndexes.First(level => level > shop));
        world.Step(5 * Clock.StepsPerSecond);
        Assert.Equal("BattleBeginsAnew", SavedRunOf(world));
        GameStateManager.Instance.SetState(GameStateManager.Instance.MapState);
        Assert.Equal("RunIsSaved", SavedRunOf(world));
    }

    [Fact]
    public void On_a_disk_that_refuses_no_question_calls_the_run_saved_until_it_takes_it()
    {
        EnterRun();
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        world.Step();
        var folder = Directory.CreateTempSubdirectory("refusing");
        world.Storage.Folder = folder.FullName;
        // A folder now has the name under which the new save would be written, so no file can be
        // created there and saving fails.
        var obstacle = folder.CreateSubdirectory(SaveSystem.SaveFileName + ".new");
        // The two questions word the loss differently here, so they are asked one by one:
        // SavedRunOf fails unless both say the same.
        Assert.Equal(("PlaceBeginsAnewUnsaved", "QuitLosesUnsaved"), (Ask<MainMenuPanel>(world), Ask<QuitPanel>(world)));
        GameStateManager.Instance.SetState(GameStateManager.Instance.MapState);
        Assert.Equal("QuitLosesUnsaved", SavedRunOf(world));
        obstacle.Delete();
        // No step has passed since the obstacle went, so asking must itself lead to another
        // attempt at saving. The file is then found in the folder.
        Assert.Equal("RunIsSaved", SavedRunOf(world));
        Assert.True(folder.GetFiles(SaveSystem.SaveFileName).Length > 0);
        // The world is closed before its folder is deleted. Dispose runs once more after the test,
        // so closing it twice has to be harmless.
        world.Dispose();
        folder.Delete(recursive: true);
    }

    [Theory]
    [InlineData("NormalBattleReward", "WonBattleBeginsAnew")]
    [InlineData("BalancedChest", "PlaceBeginsAnew")]
    [InlineData("DicesmithStatue", "PlaceBeginsAnew")]
    [InlineData("CorruptedChestBattle", "PlaceBeginsAnew")]
    public void The_questions_say_what_is_lost_before_the_player_is_back_on_the_map(string place, string expected)
    {
        using var node = new NodeTest(place);
        Assert.Equal(expected, SavedRunOf(World.Current));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Once_the_run_has_ended_no_question_calls_it_saved(bool isWon)
    {
        EnterRun();
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        SaveSystem.Instance.SaveRunData();
        PlayerData.Instance.IsRunWon = isWon;
        (isWon ? RunEndScreen.WonTemplate : RunEndScreen.LostTemplate).Create();
        // Asked while the end is shown but not yet left: a won run counts as saved, while a lost
        // one would begin its battle anew.
        Assert.Equal(isWon ? "RunIsSaved" : "BattleBeginsAnew", SavedRunOf(world));
        PlayerLoseVictoryPanel.Instance.ContinueButtonPressed();
        var question = world.Scenes.FindFirst<QuitPanel>()!;
        question.Screen.Open();
        // This is the label that Ask reads. Once the end has been left it must be hidden, and not
        // merely say something else.
        Assert.False(question.Object.AllBelow<LocalizedLabel>(withInactive: true)[1].Object.IsActive);
    }

    [Fact]
    public void The_questions_say_that_a_draft_begins_anew()
    {
        using var run = new ModifiedRun("CustomizedOpening").Until(static () => NodeTest.DicePanel is { IsOpen: true });
        Assert.Equal("PlaceBeginsAnew", SavedRunOf(World.Current));
    }

    [Theory]
    [InlineData("Dice")]
    [InlineData("Die")]
    [InlineData("Hearts")]
    [InlineData("Sentinels")]
    [InlineData("Search")]
    public void Escape_pauses_only_once_nothing_lies_over_the_battle(string panel)
    {
        EnterRun();
        var pool = PlayerDiceHolder.Instance.DicePool;
        Open();
        world.Step();
        // The first Escape may only close what lies over the battle, and the second one pauses.
        Tap(Key.Escape);
        Assert.False(Input.IsPaused);
        Tap(Key.Escape);
        Assert.True(Input.IsPaused);

        void Open()
        {
            // Panels are opened through the channels the game itself uses. An unknown name would
            // open nothing, and the test would fail because the first Escape already pauses.
            switch (panel)
            {
                case "Dice":
                    DiceChannels.Current.OnShowPoolCanvas.Raise(pool);
                    break;
                case "Search":
                    DiceChannels.Current.OnShowChooseDiceOnPoolCanvas.Raise(pool);
                    break;
                case "Die":
                    DiceChannels.Current.OnShowDicePreview.Raise(pool.InventoryItems[0].Dice);
                    break;
                case "Hearts":
                    DiceChannels.Current.OnShowHeartsPreview.Raise();
                    break;
                case "Sentinels":
                    CompanionChannels.Current.OnChooseCompanionToDuplicate.Raise();
                    break;
            }
        }
    }

    /// <summary>What both questions say of it, before anything that was on its way goes on.</summary>
    private static string SavedRunOf(World world) => Assert.Single(new[] { Ask<MainMenuPanel>(world), Ask<QuitPanel>(world) }.Distinct());

    /// <summary>
    /// The message is the second label below the question, counted with hidden ones, so another
    /// label before it would shift the index. The question is closed again so that the next one
    /// finds the screen as it was.
    /// </summary>
    private static string Ask<T>(World world)
        where T : ConfirmationPanel
    {
        var question = world.Scenes.FindFirst<T>()!;
        question.Screen.Open();
        var key = question.Object.AllBelow<LocalizedLabel>(withInactive: true)[1].Key;
        question.Screen.Close();
        return key;
    }

    /// <summary>
    /// Without keys nothing is tapped, and the mouse keeps the lead into the run.
    /// </summary>
    private void EnterRun(params Key[] inTitle)
    {
        world.Scenes.Load("MainMenu");
        world.Step(Clock.StepsPerSecond);
        Tap(inTitle);
        Gauntlet.Load(world);
        world.Step(12 * Clock.StepsPerSecond);
    }

    /// <summary>
    /// Each key is down for one step, followed by half a second with nothing held, so it counts as
    /// a single press and doesn't repeat as a held key does.
    /// </summary>
    private void Tap(params Key[] keys)
    {
        foreach (var key in keys)
        {
            world.Devices.Press(key);
            world.Step();
            world.Devices.Release(key);
            world.Step(Clock.StepsPerSecond / 2);
        }
    }
}
