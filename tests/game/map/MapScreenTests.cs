/*
 * Plays the map in a whole game and checks its layout, its tooltips, the texts of its nodes and
 * the moments at which it opens, closes and accepts a choice. The constructor loads the battle
 * scene and waits, so a test starts at the choice of the first node, and WalkTo takes it further
 * into an area. Tests then click node buttons or call the handler and the screen directly, and
 * step the world with Until or UntilChoice. Screen and Map read the current singletons at each
 * use, while nodes are addressed by row and index through NodeAt.
 */
using Hollowlantern.Core;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The tower on the screen: how its nodes are joined, which can be entered, and how the map comes and goes.</summary>
public sealed class MapScreenTests : WholeGameTest
{
    private const int Ruins = 1;

    /// <summary>
    /// The tutorial is marked as played before the scene loads, so that the run goes to the map's
    /// first choice.
    /// </summary>
    public MapScreenTests()
        : base(seed: 3)
    {
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        world.Scenes.Load("BattleScene");
        UntilChoice();
    }

    private static MapManager Screen => MapManager.Instance;

    private static MapHandler Map => MapHandler.Instance;

    /// <summary>
    /// Lists row and node of each enterable node, as in "3:0 4:0 4:1". It is empty when nothing can
    /// be entered.
    /// </summary>
    private static string Enterable =>
        string.Join(' ', Screen.EnterableNodes.Select(static node => $"{node.AreaLevelIndex}:{node.NodeIndex}"));

    /// <summary>
    /// In joins each word is a node of the row, and its digits are the nodes of the next row that
    /// it leads to. "0 01 1" is three nodes of which the middle one leads to two, and "0123 0123"
    /// is two nodes that both lead to four. The digits have no separator, so this holds for indices
    /// below ten.
    /// </summary>
    [Theory]
    [InlineData(Ruins, 2, "0 01 1")]
    [InlineData(Ruins, 0, "0 0 0")]
    [InlineData(Ruins, 3, "01 01")]
    [InlineData(Ruins, 4, "0123 0123")]
    [InlineData(2, 4, "0 01 12 2")]
    [InlineData(MapHandler.OndrelsHeartIndex, 0, "0 01 1")]
    public void Rows_of_places_are_joined_to_their_neighbours_and_battles_to_all(int area, int level, string joins)
    {
        // One level is enough for any row, as the screen holds the nodes of rows that are still
        // ahead.
        WalkTo(area, levels: 1);
        var nodes = Screen.MapLevelNodes[level].Nodes;
        Assert.Equal(joins, string.Join(' ', nodes.Select(static node => string.Concat(node.Outgoing.Select(static to => to.NodeIndex)))));
    }

    [Theory]
    [InlineData(null, 1)]
    [InlineData(DifficultyLevelEnum.FIGHTTWOCORRUPTEDORACLES, 2)]
    [InlineData(DifficultyLevelEnum.FIGHTSIXCORRUPTEDORACLES, 6)]
    public void The_tower_of_the_Heart_wears_a_jewel_on_either_side_for_each_oracle(DifficultyLevelEnum? rung, int oracles)
    {
        var rungs = DifficultyLevels.Instance.OndrelLevel.DifficultyLevelDatas;
        // Without a match FirstOrDefault gives a default pair, whose Index is 0, so the run then
        // has the first level. It is set before the walk so that the tower is shown for it.
        PlayerData.Instance.CurrentRunOndrelLevel = rungs.Index().FirstOrDefault(one => one.Item.DifficultyLevelEnum == rung).Index;
        WalkTo(MapHandler.OndrelsHeartIndex, levels: 1);
        // One jewel on either side makes two for each oracle, so six oracles need twelve active
        // jewels.
        Assert.Equal(2 * oracles, Screen.OndrelsHeart.Looks.SelectMany(static look => look.Jewels).Count(static jewel => jewel.IsActive));
    }

    [Fact]
    public void The_way_behind_the_player_is_lit_through_a_double_battle_and_the_row_ahead_is_in_sight()
    {
        WalkTo(Ruins, levels: 6);
        var lit = Screen.PathsParent.AllBelow<NodePath>().Where(static path => path.FillLine.Object.IsActive);
        // Six rows gone through, 0 to 5, have five paths between them. Row 4 is the double battle:
        // the path into it ends at ANY_INDEX and the path out of it starts there, instead of
        // naming one of its two nodes. Order makes the comparison independent of the order in the
        // scene.
        Assert.Equal(
            [(0, 0, 0), (1, 0, 0), (2, 0, 0), (3, 0, MapHistory.ANY_INDEX), (4, MapHistory.ANY_INDEX, 0)],
            lit.Select(static path => (path.RowLevelIndex, path.FromNodeIndex, path.ToNodeIndex)).Order()
        );
        Assert.Equal("6:0", Enterable);
        // The row ahead must have been scrolled to the middle of the view, at height 0.
        Assert.InRange(Screen.EnterableNodes.Single().Transform.Position.Y, -.1f, .1f);
        var won = (BattleNodeView)NodeAt(4, 0).NodeView!;
        Assert.Equal((true, false), (won.VisitedHighlight.IsActive, won.SlashCut.Object.IsActive));
        Assert.False(NodeAt(4, 1).NodeView!.VisitedHighlight.IsActive);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(0, 4)]
    [InlineData(0, 5)]
    [InlineData(Ruins, 2)]
    [InlineData(Ruins, 4)]
    [InlineData(Ruins, 5)]
    [InlineData(2, 5)]
    [InlineData(MapHandler.OndrelsHeartIndex, 1)]
    public void The_tooltips_of_the_places_ahead_point_at_them_and_hide_neither_one_another_nor_a_place(int area, int levels)
    {
        WalkTo(area, levels);
        // A resting pointer could open a tooltip of its own and disturb the check.
        world.Devices.TakeMouseAway();
        world.Step(120);
        // Panels that are fully transparent cover nothing and are left out.
        List<ActionDescriptionPanel> panels = [.. Shown<ActionDescriptionPanel>().Where(static panel => panel.CanvasGroup.Alpha > 0)];
        Assert.NotEmpty(panels);
        Assert.All(panels, static panel => Assert.True(panel.ActionDescriptionInstancePositioner.Pointer.Object.IsActive));
        List<Rect> tooltips = panels.ConvertAll(static panel => panel.Column.Object.GetDrawnOutline());
        var views = Screen.MapLevelNodes.SelectMany(static level => level.Nodes).Select(static node => node.NodeView!);
        // Places that the player has left behind may be covered, so they don't count.
        List<Rect> places = [.. views.Where(static view => !view.IsLeftBehind).Select(static view => view.Object.GetOutline())];
        // The joined list contains the tooltip itself, so a single hit means that it meets nothing
        // else. Shrinking the other outline by .05 lets neighbours touch at their edges.
        Assert.All(tooltips, tooltip => Assert.Single(tooltips.Concat(places), other => other.Expand(-.05f).Intersects(tooltip)));
    }

    [Theory]
    [InlineData(Ruins, "black hole blessing")]
    [InlineData(2, "gate of Ondrel’s Heart")]
    public void A_boss_promises_rewards_unless_the_run_ends_with_it(int area, string promise)
    {
        WalkTo(area, levels: 1);
        var text = AssetsReference.Asset<BossCustomButtonDescriptionData>("BossNodeText").GetLocalizedDescription("BattleBoss_D");
        Assert.Contains(promise, text);
    }

    /// <summary>
    /// The rules are asset names with spaces between them, and an empty string is a run without
    /// any. The promise is compared with the end of the description, so some begin in the middle of
    /// a sentence and what comes before goes unchecked.
    /// </summary>
    [Theory]
    [InlineData("", "BattleView", "If you win:\nGain 35 star shards.\nGain 2 dice.")]
    [InlineData("", "ShrineView", "gain 50 star shards, or give a heart for a star blessing or an Epic die, depending on the shrine.")]
    [InlineData("", "DuplicateDieView", "Gain a copy of one of your dice that is not Epic.")]
    [InlineData("StarShower", "StarShardsView", "Gain 120 star shards.")]
    [InlineData("CrimsonVault", "StarShardsView", "Gain 0 star shards.")]
    [InlineData("CrimsonVault", "BrokenShrineView", "Destroy 4 non-Starter dice to recover a heart, or gain 0 star shards.")]
    [InlineData("BlessedPath", "BattleHardView", "\nGain 60 star shards.\nGain a die.\nGain 2 star blessings.")]
    [InlineData("TheChosenPool", "BattleView", "If you win:\nGain 35 star shards.")]
    [InlineData("TheChosenPool", "ReefWhaleView", "\nGain an Epic die.\nGain a black hole blessing.\nRecover all hearts.")]
    [InlineData("TheChosenPool OnlySafeChests", "ReefWhaleView", "\nGain a Safe die.\nGain a black hole blessing.\nRecover all hearts.")]
    [InlineData("OnlySafeChests RestlessJourney", "ReefWhaleView", "shards.\nGain a Safe die.\nGain a black hole blessing.")]
    [InlineData("EventHorizon", "BattleHardView", "\nGain a die.\nGain a black hole blessing.")]
    [InlineData("EventHorizon", "TelescopeView", "Choose a black hole blessing.")]
    [InlineData("EventHorizon", "EpicShopView", "Buy Epic dice and black hole blessings.\nPrices start at 130 star shards.")]
    public void A_node_promises_what_this_run_gives(string rules, string view, string promise)
    {
        foreach (var rule in rules.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (rule == "CrimsonVault")
                MiscOmensHandler.Instance.CrimsonVaultOmenActive.Add(AssetsReference.Asset<OmenData>("CrimsonVaultOmenData"));
            else
                AssetsReference.Asset<RunModifier>(rule).Initialize();
        // Exactly the lowest price in the shop's text, so that the price is not marked as too
        // dear.
        PlayerData.Instance.CurrentGold = 130;
        Assert.EndsWith(promise, AssetsReference.Asset<NodeViewData>(view).ButtonDescription);
    }

    [Fact]
    public void A_price_that_the_player_can_t_pay_is_struck_out_as_in_the_shop()
    {
        var shop = AssetsReference.Asset<NodeViewData>("EpicShopView");
        PlayerData.Instance.CurrentGold = 130;
        Assert.DoesNotContain(ShopItemInstance.TooDear, shop.ButtonDescription);
        // With 130 shards the cheapest price can just be paid, and with 129 it can't. The
        // description is read again to follow the change.
        PlayerData.Instance.CurrentGold--;
        Assert.Contains(ShopItemInstance.TooDear.GetSpriteText(), shop.ButtonDescription);
        Assert.NotNull(world.Get<TextSettings>().FindIcon!(ShopItemInstance.TooDear));
    }

    [Fact]
    public void A_shop_stays_open_until_the_player_goes_on_and_is_left_only_once()
    {
        WalkTo(Ruins, levels: 4);
        // The shop in row 3 can be entered again while both nodes of row 4 are open too.
        Assert.Equal("3:0 4:0 4:1", Enterable);
        var left = 0;
        Map.AddOnLastShopNodeExit(() => left++);
        NodeAt(3, 0).NodeButton.Click();
        // Entering the shop again is not leaving it: the callback has not run, and row 4 has no
        // visited node yet.
        Assert.Equal((0, "", null), (left, Enterable, Map.MapHistory.VisitedArea[Ruins].VisitedNodes.ElementAtOrDefault(4)));
        // Node 1 of row 4 is pressed through the handler, as no node is enterable at this moment.
        // This is what leaves the shop.
        Map.NodePressed(1, 4);
        Assert.Equal(1, left);
    }

    [Fact]
    public void From_a_battle_the_map_is_only_looked_at_and_Escape_leads_back_without_a_pause()
    {
        var node = Screen.EnterableNodes.Single();
        node.NodeButton.Click();
        Until(static () => GameStateManager.Instance.IsOnChooseActionState && !Screen.MapCanvas.Enabled);
        Assert.Equal(new(0, 0, "BattleView"), Map.MapHistory.GetLastVisitedNode());
        Map.OnToggleMap.Raise(true);
        world.Step();
        // Escape comes one step after the map was asked for. It must neither close the map nor
        // pause the game, which the checks 90 steps later show.
        PressEscape();
        world.Step(90);
        Assert.Equal((true, "", true), (Screen.IsOpened, Enterable, node.NodeView!.IsCurrentlyHighlighted));
        Assert.True(world.Clock.TimeScale > 0);
        PressEscape();
        Until(static () => !Screen.MapCanvas.Enabled);
        Assert.True(world.Clock.TimeScale > 0);
        Assert.Empty(Shown<ActionDescriptionPanel>());
    }

    [Fact]
    public void The_tooltips_of_the_row_ahead_make_way_for_the_pause()
    {
        Until(() => Shown<ActionDescriptionPanel>().Any());
        world.Step(30);
        PressEscape();
        world.Step(60);
        Assert.Equal(0, world.Clock.TimeScale);
        Assert.Empty(Shown<ActionDescriptionPanel>());
    }

    /// <summary>On its way to them, the map may bring another node under a resting pointer.</summary>
    [Fact]
    public void No_other_tooltip_covers_those_of_the_row_ahead()
    {
        Until(() => Shown<ActionDescriptionPanel>().Any());
        var other = Screen.MapLevelNodes[1].Nodes[0].NodeView!;
        // Opens the tooltip by hand, in place of a pointer that rests on the node.
        other.ToggleActionDescriptionPanel(true);
        Until(() => other.Tooltip.MouseOver);
        Screen.AnimateScrollToCurrentNode();
        // Scrolling must close the foreign tooltip first, and then the one of the enterable node
        // has to come back.
        Until(() => !other.Tooltip.MouseOver);
        Until(static () => Screen.EnterableNodes.Single().NodeView!.Tooltip.MouseOver);
    }

    /// <summary>A node that the player has not seen, or has missed because it moved, can't be taken back.</summary>
    [Fact]
    public void A_press_counts_only_once_the_curtain_is_open_and_the_map_stands_still()
    {
        WalkTo(Ruins, levels: 3);
        // The node and the level are kept from before the map closes, to show later that the early
        // presses changed nothing.
        var (node, level) = (Screen.EnterableNodes.Last(), Map.CurrentAreaLevelIndex);
        Map.OnToggleMap.Raise(false);
        Until(static () => !Screen.MapCanvas.Enabled);
        Screen.OnGoToMap();
        Until(static () => Screen.MapObject.IsActive);
        var mouse = new Mouse(world);
        // Presses the node over and over from the moment the map is active until it waits for a
        // choice.
        while (!Screen.IsWaitingForChoice)
        {
            Assert.False(node.NodeView!.IsCurrentlyHighlighted);
            Press();
        }
        world.Step(60);
        Assert.Equal((true, level), (Screen.IsWaitingForChoice, Map.CurrentAreaLevelIndex));
        // The same press that had no effect before must now enter the node.
        Press();
        Assert.Equal((node.AreaLevelIndex, node.NodeIndex), (Map.CurrentAreaLevelIndex, Map.CurrentNodeIndex));

        void Press()
        {
            // The place is worked out anew for each press, because the node moves with the map.
            mouse.MoveTo(Gestures.PlaceOf(node.Object));
            mouse.Press();
            world.Step();
            mouse.Release();
            world.Step();
        }
    }

    [Fact]
    public void An_event_that_has_no_page_leads_back_to_the_map()
    {
        // An empty event has no page to show, so the node ends by itself.
        Map.SetEventDebug(new());
        Screen.EnterableNodes.Single().NodeButton.Click();
        // The map must be seen to close first, or the wait for a choice could be met before it was
        // left.
        Until(() => !Screen.MapCanvas.Enabled);
        UntilChoice();
        Assert.Equal("1:0", Enterable);
    }

    [Fact]
    public void A_reward_that_is_given_on_the_map_opens_the_next_row_at_once()
    {
        var gift = new Gift();
        // The reward and the override are set before the click, since the click is what uses them.
        Map.SetClearingReward(new() { DontGoToBattleScene = true, Rewards = [gift] }, goToEndOfBattleState: false);
        Map.SetOverrideSetBattleScene(true);
        var node = Screen.EnterableNodes.Single();
        node.NodeButton.Click();
        world.Step(90);
        // The gift is given once, the next row is open, and the entered node has lost its
        // highlight.
        Assert.Equal((1, "1:0", false), (gift.TimesGiven, Enterable, node.NodeView!.IsCurrentlyHighlighted));
        Assert.Equal((true, false), (Screen.MapObject.IsActive, SaveSystem.Instance.OnBattle.Load()));
    }

    [Fact]
    public void Star_shards_are_saved_on_the_map_and_the_next_node_is_still_built_out_of_sight()
    {
        WalkTo(area: 0, levels: 1);
        var before = PlayerData.Instance.CurrentGold;
        Screen.EnterableNodes.Single().NodeButton.Click();
        UntilChoice();
        // Read from the save and not from the player, to show that the shards were written.
        Assert.Equal(before + 60, SaveSystem.Instance.LoadKey<int>("CurrentGoldSave"));
        Screen.EnterableNodes.Single().NodeButton.Click();
        // Checked without a step after the click: the map must still be drawn above the node's
        // layer.
        Assert.True(Screen.MapCanvas.Order > Layers.Node.Order);
    }

    /// <summary>A node that has nothing to show leads back at any moment of the map's going.</summary>
    [Fact]
    public void The_map_comes_back_however_soon_a_node_ends()
    {
        // Tries 24 moments, from 0 to 69 steps after the map began to go.
        for (var steps = 0; steps < 70; steps += 3)
        {
            Map.OnToggleMap.Raise(false);
            world.Step(steps);
            Screen.OnGoToMap();
            UntilChoice();
            // Lets the map settle, so that each round starts from the same state and a late fade
            // would show.
            world.Step(60);
            Assert.Equal(
                (true, true, 0f),
                (Screen.MapObject.IsActive, Screen.MapCanvas.Enabled, Screen.PurpleNebulosaFadeCanvasGroup.CanvasGroupAlpha)
            );
        }
    }

    [Fact]
    public void A_node_may_end_at_any_moment_after_the_player_has_asked_for_a_look_at_the_map()
    {
        for (var steps = 0; steps < 70; steps++)
        {
            Map.OnToggleMap.Raise(false);
            // The map has to be gone before the look is asked for, so that the steps count from a
            // closed map.
            Until(static () => !Screen.MapCanvas.Enabled);
            Map.OnToggleMap.Raise(true);
            world.Step(steps);
            Screen.OnGoToMap();
            UntilChoice();
            // IsOpened belongs to a map opened for a look. Once the node has ended, the map must
            // offer a choice instead.
            Assert.False(Screen.IsOpened);
        }
    }

    [Fact]
    public void Every_node_that_a_map_can_hold_has_a_picture_and_explains_itself_in_every_language()
    {
        var views = NodeViewFactory.Instance;
        var areas = AreaEnumsList.Instance.AreaEnums;
        var rewards = world.Assets.All<RewardLocation>().Select(static place => place.ClearingReward);
        rewards = rewards.Concat(world.Assets.All<ShopLocation>().Select(static place => place.ClearingReward));
        rewards = rewards.Concat(world.Assets.All<ShrineRewardLocation>().Select(static place => place.BrokenShrineClearingReward));
        Expect.None(rewards.Where(static reward => reward.Data is null));
        // An area's last level holds its bosses. The last area's shuffled hard battles are added
        // because they need a boss picture too.
        var bosses = areas.SelectMany(static area => area.AreaLevels[^1].BattleCorruptedAnimals);
        // A battle is pictured by its first animal.
        var leaders = bosses
            .Concat(Map.AreaOrder[^1].ShuffleHardBattleCorruptedAnimals)
            .Select(static battle => battle.CorruptedAnimals[0]);
        Expect.None(leaders.Where(leader => views.GetNodeViewBoss(leader) is null));
        foreach (var language in GameContent.Languages)
        {
            Workshop.Speak(world, language);
            world.Step(2);
            var texts = views.AllNodeViews.SelectMany(static view => new[] { view.GetLocalizedName(), view.ButtonDescription });
            // A brace is left over from a value that was not filled in, and an underscore from a
            // key that was not translated, such as "BattleBoss_D".
            Expect.None(texts.Where(static text => text == "" || text.Contains('{') || text.Contains('_')));
        }
    }

    /// <summary>
    /// Released without a further step, so callers must step the world before the release is
    /// noticed.
    /// </summary>
    private void PressEscape()
    {
        world.Devices.Press(Key.Escape);
        world.Step();
        world.Devices.Release(Key.Escape);
    }

    private static Node NodeAt(int level, int index) => Screen.MapLevelNodes[level].Nodes[index];

    /// <summary>
    /// Counts the rows gone through, so the row ahead has that number as its index: after six
    /// levels "6:0" can be entered.
    /// </summary>
    private void WalkTo(int area, int levels)
    {
        Whereabouts.WalkTo(area, levels);
        UntilChoice();
    }

    private IEnumerable<T> Shown<T>()
        where T : Component => world.Scenes.Active.Objects.SelectMany(static top => top.AllBelow<T>());

    /// <summary>
    /// The map may not exist yet while the scene loads, and a missing one counts as not waiting.
    /// </summary>
    private void UntilChoice() => Until(static () => MapManager.InstanceOrNull?.IsWaitingForChoice == true);

    /// <summary>
    /// Checks before it steps, so a condition that already holds costs no time. A failure in the
    /// log fails the test even when the condition was reached.
    /// </summary>
    private void Until(Func<bool> condition)
    {
        for (var steps = 0; !condition(); steps++)
        {
            Assert.True(steps < 1500, world.Log.FirstFailure ?? "Nothing happens");
            world.Step();
        }
        Assert.Null(world.Log.FirstFailure);
    }

    private sealed class Gift : Reward
    {
        public int TimesGiven { get; private set; }

        public override void GetReward() => TimesGiven++;
    }
}
