/*
 * Drives a running game world through the upper bar and what surrounds it: the map button and its
 * tooltip, the area name, the ribbon, the shard counter and the hiding of menus. A test enters its
 * world, usually brings it to the map or into a battle with the helpers at the end of the class,
 * acts through clicks, keys, events or direct calls, and then steps the world until the result can
 * be read. Nothing advances between steps, so the step counts decide whether an animation is
 * caught midway or after it has settled.
 */
using Hollowlantern.Core;
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class UpperBarTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so no case inherits scenes,
    /// player data or menus from another through this field.
    /// </summary>
    private readonly World world = Game.NewWorld(1);

    /// <summary>
    /// Runs after the test method has returned, when the scope from world.Enter has already been
    /// closed by its using.
    /// </summary>
    public void Dispose() => world.Dispose();

    /// <summary>
    /// Looked up at each use and not kept, because the instance belongs to the world of the running
    /// test.
    /// </summary>
    private static MenuManagerCanvasGroup Menus => MenuManagerCanvasGroup.Instance;

    [Fact]
    public void The_map_button_opens_and_closes_the_map_only_from_a_node_and_never_halfway()
    {
        using var _ = world.Enter();
        ComeToMap();
        var map = MapManager.Instance;
        var button = Find<MapButton>();
        // No node has been entered yet, so there is nothing to go back to and the click must leave
        // the map open.
        Press(times: 1);
        Assert.True(map.MapObject.IsActive);

        EnterBattle();
        // The second click comes three steps after the first, while the map is still moving. Were
        // it obeyed, the two would cancel out and the map would end closed; it ends open, so only
        // the first counted. The next pair shows the same for closing.
        Press(times: 2);
        Assert.Equal((true, button.SprMapIconClose), (map.IsOpened, button.ImageMapButton.Sprite));
        Assert.Equal((true, false), (IsBarSeen(), IsBattleSeen()));
        Press(times: 2);
        Assert.Equal((false, button.SprMapIconOpen), (map.MapObject.IsActive, button.ImageMapButton.Sprite));
        Assert.True(IsBattleSeen());

        void Press(int times)
        {
            for (var i = 0; i < times; i++)
            {
                button.ButtonMap.Click();
                world.Step(3);
            }
            world.Step(120);
        }
    }

    [Fact]
    public void Beside_the_mouse_no_key_does_what_a_panel_or_the_map_would_hide()
    {
        using var _ = world.Enter();
        ComeToBattle();
        var map = MapManager.Instance;
        Tap(Key.P);
        Tap(Key.M);
        Assert.False(map.IsOpened);
        // The same key now opens the map with nothing pressed in between, so the earlier tap
        // failed only because of what P had brought up.
        Tap(Key.M);
        Tap(Key.Alpha1);
        Assert.Equal((true, null), (map.IsOpened, BattleHandler.Instance.CurrentActionInstance));

        void Tap(Key key)
        {
            world.Devices.Press(key);
            world.Step(2);
            world.Devices.Release(key);
            world.Step(150);
        }
    }

    [Fact]
    public void A_tooltip_that_stays_open_on_the_map_button_goes_with_what_the_button_did()
    {
        using var _ = world.Enter();
        ComeToBattle();
        var button = Find<MapButton>().MouseOverButtons;
        button.BeginHover();
        foreach (var (opens, does) in ((bool, string)[])[(true, "CloseMapButton"), (false, "OpenMapButton")])
        {
            // The description must change under a resting pointer, since BeginHover is not called
            // again. The second round starts with the panel open, so its null after 20 steps shows
            // that the old panel was really taken away before the new one came.
            MapHandler.Instance.OnToggleMap.Raise(opens);
            world.Step(20);
            Assert.Null(button.ActionDescriptionPanel);
            world.Step(120);
            Assert.NotNull(button.ActionDescriptionPanel);
            Assert.Equal(does, button.ButtonDescriptionData!.Name);
        }
    }

    [Fact]
    public void The_way_to_a_new_area_already_bears_its_name_and_to_the_Heart_leads_no_music()
    {
        using var _ = world.Enter();
        ComeToMap();
        var name = Find<CurrentArea>().Object.GetBelow<Label>()!;
        Assert.Equal("High Reef", name.Text);
        Whereabouts.StandOn(NodeEnum.BATTLEBOSS);
        GameStateManager.Instance.MapState.OnGoToMap.Raise();
        // Checked without a step in between: the name has to change within the event itself, not
        // when the journey ends.
        Assert.Equal("Varudedeve Ruins", name.Text);

        Until(static () => MapManager.Instance.IsWaitingForChoice);
        Assert.Equal(1, world.Sounds.Bus("bus:/Music").Count);
        // One index before the Heart, so the way from this boss leads there, and the music bus
        // must fall from one sound to none.
        Whereabouts.StandOn(NodeEnum.BATTLEBOSS, MapHandler.OndrelsHeartIndex - 1);
        GameStateManager.Instance.MapState.OnGoToMap.Raise();
        Until(static () => MapManager.Instance.IsWaitingForChoice);
        Assert.Equal(0, world.Sounds.Bus("bus:/Music").Count);
    }

    [Fact]
    public void After_a_defeat_the_map_opens_over_the_end_of_the_run_and_leads_back_to_it()
    {
        using var _ = world.Enter();
        ComeToBattle();
        var map = MapManager.Instance;
        // With a single heart left, the one loss below ends the run.
        PlayerData.Instance.CurrentPlayerHearts = 1;
        Find<PlayerHearts>().OnPlayerLoseHeart();
        Until(static () => RunEndBot.IsRunOver);
        // The first click must put the map's looking screen on top, the second must bring the end
        // panel back.
        foreach (var screen in (Screen[])[map.LookingScreen, PlayerLoseVictoryPanel.Instance.Screen])
        {
            Find<MapButton>().ButtonMap.Click();
            world.Step(120);
            Assert.Same(screen, ScreenStack.Current.Top);
        }
    }

    [Fact]
    public void A_full_menu_hides_only_the_map_and_the_reward_where_they_cover_the_battle_and_else_everything()
    {
        using var _ = world.Enter();
        ComeToMap();
        var map = MapManager.Instance;
        var reward = new SceneObject("Reward").Add<CanvasGroup>();
        // Gives the menus a reward to hide, so its alpha can be followed along with the map's.
        Menus.DiceRewardCanvasReference.Set(reward.Object);
        Menus.DisableAllMenus();
        Assert.Equal((0f, 0f, false), (map.Object.Get<CanvasGroup>()!.Alpha, reward.Alpha, IsBarSeen()));
        Menus.EnableAllMenus();
        Assert.Equal((1f, 1f, true, false), (map.Object.Get<CanvasGroup>()!.Alpha, reward.Alpha, IsBarSeen(), IsBattleSeen()));
        reward.Object.Destroy();

        EnterBattle();
        Menus.DisableAllMenus();
        Assert.Equal((false, false), (IsBarSeen(), IsBattleSeen()));
        Menus.EnableAllMenus();
        Assert.Equal((true, true), (IsBarSeen(), IsBattleSeen()));

        // Two hidings overlap here. The inner DisableAllMenus and EnableAllMenus may give back
        // only what they hid themselves, so the bar stays away until the gameplay menus are
        // enabled too.
        Menus.DisableAllGameplayMenus(withDice: true);
        Menus.DisableAllMenus();
        Menus.EnableAllMenus();
        Assert.False(IsBarSeen());
        // The next menu closes before it has hidden anything.
        Menus.EnableAllMenus();
        Assert.False(IsBarSeen());
        Menus.EnableAllGameplayMenus(withDice: true);
        Menus.EnableAllMenus();
        Assert.True(IsBarSeen());
    }

    [Fact]
    public void Enemies_that_a_panel_hides_still_strike()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20, rolls: new("Corrupt", 2));
        battle
            .Do(static () => Menus.DisableLowerMenus(withDice: true))
            .Do(static () => GameStateManager.Instance.SetState(GameStateManager.Instance.EndPlayerTurnState));
        // Equals the 2 in the dummy's roll, so the strike landed in full although the lower menus
        // were hidden before the turn ended.
        Assert.Equal(2, battle.Player.Corruption.CurrentCorruption);
    }

    [Theory]
    [InlineData(0, 0, 0, "")]
    [InlineData(3, 4, 44 + 4 * 40, "3")]
    [InlineData(int.MaxValue, 6, 44 + 5 * 40, "?")]
    public void The_ribbon_is_as_long_as_the_levels_and_modifiers_need(int anomaly, int modifiers, float height, string level)
    {
        // The expected heights fit 44 plus 40 for each modifier up to four, and one more 40 for
        // the panel that stands for the rest: four give 204, six give 244.
        using var _ = world.Enter();
        Gauntlet.Load(world);
        world.Step(5);
        // Brings int.MaxValue down to one past the highest level that is not hidden, which the
        // panel shows as a question mark.
        PlayerData.Instance.CurrentRunAnomalyLevel = Math.Min(anomaly, DifficultyLevels.Instance.AnomalyLevel.MaxNonHiddenLevel + 1);
        for (var i = 0; i < modifiers; i++)
            RunModifiersHandler.Instance.ActiveRunModifiers.Add(new());
        var info = Find<CharacterInfoPanel>();
        // Called after the level and modifiers are set, so that the ribbon is laid out from them.
        info.Initialize();
        Assert.Equal((height, height > 0), (info.DifficultyLevelsLine.SizeDelta.Y, info.DifficultyLevelsLine.Object.IsActive));
        Assert.Equal(level, info.AnomalyLevelPanel.Text.IsActive ? info.AnomalyLevelPanel.Text.Text : "");
        Assert.Equal(modifiers > 4, info.MoreModifierLevelIconAndLevelPanelUpperHUD.IsActive);
    }

    [Fact]
    public void The_chapter_comes_and_goes_beside_the_ribbon()
    {
        using var _ = world.Enter();
        ComeToMap();
        for (var i = 0; i < 6; i++)
            RunModifiersHandler.Instance.ActiveRunModifiers.Add(new());
        var info = Find<CharacterInfoPanel>();
        info.Initialize();
        var ribbon = info.DifficultyLevelsLine.Object.GetDrawnOutline();
        var chapter = Find<CurrentArea>();
        foreach (var move in (Action[])[chapter.OnStartChapterAnimation, chapter.OnMapScrollTopBottomAnimationEnded])
        {
            move();
            // Looks after every single step, because an overlap in the middle of the movement
            // would be gone by its end.
            for (var step = 0; step < 150; step++)
            {
                world.Step();
                Assert.False(chapter.CurrentChapterText.Object.GetDrawnOutline().Intersects(ribbon));
            }
        }
    }

    [Fact]
    public void The_shards_count_up_to_the_last_total_when_two_gains_overlap()
    {
        using var _ = world.Enter();
        Gauntlet.Load(world);
        world.Step(30);
        var counter = Find<StarShardsCounter>().AmountText;
        var before = PlayerData.Instance.CurrentGold;
        Assert.Equal($"{before}", counter.Text);
        PlayerData.Instance.ModifyGold(100);
        world.Step(5);
        // Both ends are left out, which proves the count is still under way when the second gain
        // arrives.
        Assert.InRange(int.Parse(counter.Text), before + 1, before + 99);
        PlayerData.Instance.ModifyGold(20);
        world.Step(60);
        Assert.Equal($"{before + 120}", counter.Text);
    }

    private static bool IsBarSeen() => Menus.GameplayCanvasGroup[0].Alpha > 0;

    /// <summary>Figures and dice, as the picture is drawn from them.</summary>
    private bool IsBattleSeen() =>
        new SceneOrder()
            .Collect(world)
            .ToArray()
            .Any(static seen =>
                seen.Around.Alpha > 0
                && (seen.What.Object.GetAbove<UnitSkeleton>() is not null || seen.What.Object.GetAbove<DiceInstance>() is not null)
            );

    private T Find<T>()
        where T : class => world.Scenes.FindFirst<T>()!;

    private void ComeToMap()
    {
        // Saved before the scene loads, so the run starts with the tutorial already played.
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        world.Scenes.Load(GameScenesUtils.BATTLE_SCENE_NAME);
        Until(static () => MapManager.InstanceOrNull is { IsWaitingForChoice: true });
    }

    private void ComeToBattle()
    {
        ComeToMap();
        EnterBattle();
    }

    /// <summary>
    /// Needs a map that is waiting for a choice; First throws if no node can be entered.
    /// </summary>
    private void EnterBattle()
    {
        MapManager.Instance.EnterableNodes.First().Object.GetBelow<Button>()!.Click();
        Until(static () => BattleBot.IsFree);
    }

    private void Until(Func<bool> isReached)
    {
        // Steps once before looking, so a condition still true from before the last action has a
        // chance to change. After that it allows 3600 more steps and then fails the test instead
        // of hanging.
        world.Step();
        for (var steps = 0; !isReached(); steps++)
        {
            Assert.True(steps < 3600);
            world.Step();
        }
    }
}
