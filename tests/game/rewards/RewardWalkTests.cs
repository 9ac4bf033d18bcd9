/*
 * Walks whole nodes, from chests and battles to shrines, and checks that the gains arrive once and
 * the player returns to the map once. The usual course is to note what the player should own, let
 * TakeAll or single clicks answer the rewards, and compare shards, dice, blessings, hearts and
 * ReturnsToMap. Expected values are noted after the node is built, so that changes made by its
 * prepare callback count as the start. One test loads the battle scene itself instead of using
 * NodeTest, as it needs the real map and Escape.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Every reward is given once and ends once.</summary>
public sealed class RewardWalkTests
{
    private static PlayerData Player => PlayerData.Instance;

    /// <summary>
    /// The numbers are gains in shards, dice, blessings and hearts. Six nodes, each with and
    /// without animations, make twelve cases.
    /// </summary>
    public static MatrixTheoryData<(string, int, int, int, int), bool> Nodes =>
        new(
            [
                ("NormalBattleReward", 35, 2, 0, 0),
                ("HardBattleReward", 60, 1, 1, 0),
                ("BossBattleReward", 100, 1, 1, 2),
                ("SafeChest", 0, 1, 0, 0),
                ("GoldenChest", 0, 1, 0, 0),
                ("Telescope", 0, 0, 1, 0),
            ],
            [true, false]
        );

    [Theory, MemberData(nameof(Nodes))]
    public void A_node_gives_each_of_its_rewards_once((string Name, int Shards, int Dice, int Blessings, int Hearts) gains, bool isAnimated)
    {
        // Starting from one heart leaves room for hearts to be gained.
        using var node = new NodeTest(gains.Name, isAnimated, static () => Player.CurrentPlayerHearts = 1);
        var expected = (Player.CurrentGold + gains.Shards, NodeTest.Dice + gains.Dice, NodeTest.Blessings + gains.Blessings);

        node.TakeAll();

        Assert.Equal(expected, (Player.CurrentGold, NodeTest.Dice, NodeTest.Blessings));
        // Hearts stop at the player's maximum: the boss gives two, so one becomes three unless the
        // maximum is lower.
        Assert.Equal(Math.Min(Player.CurrentPlayerMaxHearts, 1 + gains.Hearts), Player.CurrentPlayerHearts);
        Assert.Equal(1, node.ReturnsToMap);
    }

    [Fact]
    public void The_victory_panel_has_room_for_the_most_rewards_that_a_battle_gives()
    {
        using var node = new NodeTest("BossBattleReward", prepare: static () =>
            AssetsReference.Asset<RunModifier>("BlessedPath").Initialize()
        );
        node.StepUntil(static () => NodeTest.Collect() is not null);
        var rewards = RewardReferences.Instance.BattleVictoryPanel.Value!.Get<BattleVictoryPanel>()!.RewardHolder.GetAllZoomableInstances();
        Assert.Equal(5, rewards.Count);
        // The frame is taken two levels above the first reward, and the outer edges of the first
        // and last rewards must both lie within its width.
        var panel = rewards[0].Object.Parent!.Parent!.GetOutline();
        Assert.InRange(rewards[0].Object.GetOutline().X, panel.X, panel.XMax);
        Assert.InRange(rewards[^1].Object.GetOutline().XMax, panel.X, panel.XMax);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Rewards_with_nothing_to_offer_end_by_themselves(bool isAnimated)
    {
        using var node = new NodeTest("HardBattleReward", isAnimated, static () =>
        {
            var lists = DicesRewardsListsList.Instance;
            // Both the lists for any character and those for the current one are emptied, so that
            // no tier has a die left to fall back on.
            foreach (var tier in lists.DiceTiers)
            {
                lists.GetAnyCharacterUnlockedDiceTierDiceList(tier)!.DiceList.Clear();
                lists.GetCurrentCharacterUnlockedDiceTierDiceList(tier)!.DiceList.Clear();
            }
            OmensListsList.Instance.RemoveOmensFromCurrentCharacterUnlockedOmenTierOmenDatas(static _ => true);
        });
        // Only the 60 shards can still be given. The final 1 is the single return to the map,
        // which shows that the empty rewards didn't hold up the node.
        var expected = (Player.CurrentGold + 60, NodeTest.Dice, NodeTest.Blessings, 1);

        node.TakeAll();

        Assert.Equal(expected, (Player.CurrentGold, NodeTest.Dice, NodeTest.Blessings, node.ReturnsToMap));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Offers_follow_one_another_on_one_panel_and_a_loss_is_taken_once(bool isAnimated)
    {
        using var node = new NodeTest("SafeChest", isAnimated, static () =>
            AssetsReference.Asset<ClearingReward>("SafeChest").Rewards = [
                new GoldReward { GoldAmount = -10 },
                AssetsReference.Asset<DiceReward>("RiskyDiceReward"),
                DiceReward.Epic,
                OmenReward.StarBlessing,
                OmenReward.StarBlessing,
                AssetsReference.Asset<GainSpecificDieReward>("BottleDieReward"),
            ]
        );
        // The 40 is absolute: 50 at the start less the 10 lost, where a loss taken twice would
        // leave 30. The three dice are two chosen from offers and one given outright.
        var expected = (40, NodeTest.Dice + 3, NodeTest.Blessings + 2, 1);

        node.TakeAll();

        Assert.Equal(expected, (Player.CurrentGold, NodeTest.Dice, NodeTest.Blessings, node.ReturnsToMap));
    }

    [Fact]
    public void A_skipped_chest_pays_once_and_is_behind_the_player_within_three_seconds()
    {
        using var node = new NodeTest("SafeChest");
        var start = node.Steps;
        var expected = (Player.CurrentGold + DiceRewardPanel.StarShardsForSkip, NodeTest.Dice);

        node.Offer();
        // A card is selected first, so the skip must win over a choice that was already made.
        node.Click(NodeTest.DicePanel!.Cards.First());
        node.Click(NodeTest.DicePanel.Buttons.Skip);
        // The second click on the skip button must not pay again.
        node.Click(NodeTest.DicePanel.Buttons.Skip);
        node.StepUntil(() => node.ReturnsToMap > 0);

        Assert.Equal(expected, (Player.CurrentGold, NodeTest.Dice));
        // The 180 steps are the three seconds of the test's name, counted from before the offer
        // was read.
        Assert.InRange(node.Steps - start, 1, 180);
    }

    [Theory]
    [InlineData("NormalStarShards")]
    [InlineData("GainHeartReward")]
    [InlineData("RecoverAllHeartsReward")]
    [InlineData("SacrificeHeartReward")]
    [InlineData("BottleDieReward")]
    public void Without_animations_a_reward_with_no_choice_is_over_within_three_seconds(string reward)
    {
        using var node = new NodeTest("Sentinel", prepare: () =>
        {
            // Two hearts leave one to sacrifice without its being the last.
            Player.CurrentPlayerHearts = 2;
            AssetsReference.Asset<ClearingReward>("Sentinel").Rewards = [AssetsReference.Asset<Reward>(reward)];
        });
        var start = node.Steps;

        node.StepUntil(() => node.ReturnsToMap > 0);

        Assert.InRange(node.Steps - start, 1, 3 * Clock.StepsPerSecond);
    }

    [Fact]
    public void The_map_can_be_looked_at_during_an_offer_and_Escape_closes_nothing_else()
    {
        using var world = Game.NewWorld(1);
        new Profile().Save();
        // The profile and this flag are saved before the scene is loaded, so that the scene starts
        // from them.
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        world.Scenes.Load("BattleScene");
        world.Step(8 * Clock.StepsPerSecond);
        MapHandler.Instance.NodePressed(0, 0);
        world.Step(8 * Clock.StepsPerSecond);
        // Noted before the map opens, to be compared once Escape has closed it.
        var offer = NodeTest.Shown();

        world.Scenes.FindFirst<MapButton>()!.OnClickMapButton();
        world.Step(2 * Clock.StepsPerSecond);
        Assert.True(MapManager.Instance.IsOpened);
        InputManager.Instance.OnEscapePress.Raise();
        world.Step(2 * Clock.StepsPerSecond);

        Assert.False(MapManager.Instance.IsOpened);
        // Escape must close the map alone: the blessing panel is on top again and still shows the
        // same offer.
        Assert.True(NodeTest.BlessingPanel!.Object.Get<Screen>()!.IsOnTop);
        Assert.Equal(offer, NodeTest.Shown());
        // Also fails the test if a failure was logged on the way, even though the panels ended up
        // right.
        Assert.Null(world.Log.FirstFailure);
    }

    [Fact]
    public void The_third_boss_leads_through_the_gate_to_the_end_of_the_run_without_rewards()
    {
        // Areas count from zero, so 2 is the third.
        using var node = new NodeTest("BossBattleReward", area: 2);
        var shards = Player.CurrentGold;

        node.StepUntil(static () => NodeTest.Collect() is not null);
        var button = NodeTest.Collect()!;
        node.Click(button);
        // Clicked twice on purpose: a second press must not open a second gate, which the Single
        // below would catch.
        node.Click(button);
        // No return to the map is expected here, so there is no event to wait for and a fixed
        // number of steps is let pass instead.
        var end = node.Steps + 300;
        node.StepUntil(() => node.Steps > end);

        Assert.Single(World.Current.Scenes.Active.Objects, static top => top.Get<OndrelsGate>() is not null);
        Assert.Equal((shards, 0), (Player.CurrentGold, node.ReturnsToMap));
    }

    [Fact]
    public void With_the_heart_open_the_third_boss_gives_its_rewards_before_the_gate()
    {
        // This level is what sets the case apart from the one above, where the same boss in the
        // same area gives nothing.
        using var node = new NodeTest("BossBattleReward", prepare: static () => Player.CurrentRunOndrelLevel = 1, area: 2);
        var expected = (Player.CurrentGold + 100, 1);

        node.TakeAll();

        Assert.Equal(expected, (Player.CurrentGold, node.ReturnsToMap));
        Assert.False(RewardReferences.Instance.BattleVictoryPanel.Value!.IsActive);
    }

    [Fact]
    public void A_blessing_that_must_be_taken_has_no_skip_button_and_the_next_offer_has_one_again()
    {
        using var node = new NodeTest("Telescope", prepare: static () => AssetsReference.Asset<ClearingReward>("Telescope").Rewards = [
                new OmenReward
                {
                    OmenTier = OmenTier.Star,
                    OmenRewardAmount = 1,
                    NonSkippableOmen = true,
                },
                OmenReward.StarBlessing,
            ]);

        Assert.Single(node.Offer());
        // The same panel object is used for both offers, so the last check shows that the hidden
        // skip button is restored on it.
        var panel = NodeTest.BlessingPanel!;
        Assert.False(panel.Buttons.Skip.IsActive);
        node.Click(panel.Cards.First());
        node.Click(panel.Buttons.Confirm);

        Assert.Equal(3, node.Offer().Count);
        Assert.True(panel.Buttons.Skip.IsUsable);
    }

    [Theory]
    [InlineData("Shrine", "HeartPrayer", 1, 0, 0)]
    [InlineData("Shrine", "StarShardsPrayer", 0, 50, 0)]
    [InlineData("Shrine", "SacrificePrayer", -1, 0, 1)]
    [InlineData("Shrine", "LeaveShrine", 0, 0, 0)]
    [InlineData("BrokenShrine", "StarShardsPrayer", 0, 50, 0)]
    public void A_prayer_gives_what_it_says(string shrine, string prayer, int hearts, int shards, int things)
    {
        using var node = new NodeTest(shrine, isAnimated: true, static () => Player.CurrentPlayerHearts = 2);
        // Dice and blessings are added together, because a sacrifice may be repaid with either. It
        // takes two hearts to one and adds one thing.
        var expected = (2 + hearts, Player.CurrentGold + shards, NodeTest.Dice + NodeTest.Blessings + things, 1);

        var button = FindPrayer(node, prayer);
        node.Click(button);
        // It fades as it was, without the padlock of a prayer that can't be said.
        Assert.True(button.Button.Interactable);
        // The second click comes while the prayer is already being answered and must not make it
        // count again.
        node.Click(button);
        node.TakeAll();

        Assert.Equal(expected, (Player.CurrentPlayerHearts, Player.CurrentGold, NodeTest.Dice + NodeTest.Blessings, node.ReturnsToMap));
    }

    /// <summary>
    /// Three hearts stand for a full player and one for the last heart; in both cases the prayer
    /// must be shown as unusable.
    /// </summary>
    [Theory, InlineData("HeartPrayer", 3), InlineData("SacrificePrayer", 1)]
    public void No_prayer_gives_a_heart_too_many_or_takes_the_last(string prayer, int hearts)
    {
        using var node = new NodeTest("Shrine", prepare: () => Player.CurrentPlayerHearts = hearts);

        Assert.False(FindPrayer(node, prayer).Button.Interactable);
    }

    [Fact]
    public void A_broken_shrine_takes_four_found_dice_for_a_heart()
    {
        using var node = new NodeTest("BrokenShrine", prepare: FindFourDice);
        // The four found dice are already in the pool here, so they are subtracted to get the
        // number that must be left.
        var starterDice = NodeTest.Dice - 4;

        node.Click(FindPrayer(node, "DiceForHeartPrayer"));
        node.LeaveToBot();

        Assert.Equal((2, starterDice), (Player.CurrentPlayerHearts, NodeTest.Dice));
        // The count alone could be right with the wrong dice gone. This shows that the found ones
        // were taken and not the starters.
        Assert.Empty(PlayerDiceHolder.Instance.DicePool.GetSpecificDice("Starlight"));
    }

    [Theory]
    [InlineData("BrokenShrine", "DiceForHeartPrayer", true)]
    [InlineData("BarrenShrine", "DiceForBlessingPrayer", false)]
    public void A_prayer_that_asks_for_dice_can_be_skipped_for_nothing_except_at_a_barren_shrine(
        string shrine,
        string prayer,
        bool canBeSkipped
    )
    {
        using var node = new NodeTest(shrine, prepare: FindFourDice);
        var expected = (1, NodeTest.Dice, NodeTest.Blessings, 1);

        node.Click(FindPrayer(node, prayer));
        var skip = node.EditPanel().SkipRewardButton!;
        Assert.Equal(canBeSkipped, skip.IsActive);
        // Where skipping isn't allowed the hidden button is all there is to check, so the rest
        // applies to the other shrine only.
        if (!canBeSkipped)
            return;
        node.Click(skip);
        node.TakeAll();

        Assert.Equal(expected, (Player.CurrentPlayerHearts, NodeTest.Dice, NodeTest.Blessings, node.ReturnsToMap));
    }

    /// <summary>
    /// Leaves the player with one heart, so that a heart gained can be seen, and adds four
    /// Starlight dice. They go in behind the starter dice, so a prayer can't find them just by
    /// taking the first in the pool.
    /// </summary>
    private static void FindFourDice()
    {
        Player.CurrentPlayerHearts = 1;
        var found = AssetsReference.Asset<PlayerDice>("StarlightDie");
        PlayerDiceHolder.Instance.DicePool.IncreaseDiceAmount(found, 4, insertAsFirst: false, updateDicePoolText: false);
    }

    private static EventButton FindPrayer(NodeTest node, string name)
    {
        var buttons = RewardReferences.Instance.ShrineProp.Value!.Get<ShrineProp>()!.EventButtons;
        // The buttons exist before they are shown. Waiting for the first to become active keeps a
        // caller from clicking too early.
        node.StepUntil(() => buttons[0].IsActive);
        // Matched by the name of the action, not by place, since the shrines offer different
        // prayers. A name that the shrine lacks throws here.
        return buttons.First(button => button.EventButtonData.EventAction.Name == name);
    }
}
