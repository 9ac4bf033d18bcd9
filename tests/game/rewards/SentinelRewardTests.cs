/*
 * Checks which sentinels a reward offers, at which level, and that taking, skipping, upgrading or
 * copying them finishes the reward exactly once. Most tests build a SentinelNode with the levels
 * that the player owns, give a reward, click through it, and compare the owned sentinels with the
 * counters Visits, Ends and ReturnsToEvent. Levels run from 0 to 4. A reward finishes either by
 * ending, which raises Ends, or by leading back to its event, which raises ReturnsToEvent, so
 * tests often assert both numbers as a pair.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class SentinelRewardTests
{
    [Theory]
    [InlineData(1, new int[0], 0)]
    [InlineData(2, new int[0], 1)]
    [InlineData(7, new int[0], 3)]
    [InlineData(12, new int[0], 4)]
    [InlineData(0, new[] { 3 }, 0)]
    [InlineData(2, new[] { 1, 3 }, 2)]
    [InlineData(0, new[] { 4, 4 }, 4)]
    public void Offers_rise_with_visits_and_above_the_weaker_of_two(int visits, int[] owned, int level)
    {
        // The initializer sets Visits after the constructor has run but before Give, which is when
        // the offer is made. With fewer than two sentinels the visits decide: 7 visits give level
        // 3. With two, the weaker one does: levels 1 and 3 give 2, and 4 and 4 stay at the top
        // level 4.
        using var node = new SentinelNode(owned) { Visits = visits };
        node.Give();
        // Assert.All passes on an empty list, so the cards must be shown to exist first.
        Assert.NotEmpty(node.Cards);
        Assert.All(node.Cards, card => Assert.Equal(level, card.CurrentLevel));
    }

    /// <summary>The price on the map is that of the next shop's sentinels, and follows every visit and every change of the player's own.</summary>
    [Theory]
    [InlineData("CompanionReward", new int[0], 1, 90)]
    [InlineData("CompanionReward", new[] { 0, 0 }, 3, 90)]
    [InlineData("CompanionDuplicateReward", new[] { 2 }, 0, 160)]
    [InlineData("AllCompanionUpgradeReward", new[] { 0, 0 }, 0, 120)]
    public void After_a_reward_the_map_tells_todays_price(string reward, int[] owned, int visits, int price)
    {
        // The price belongs to the level that the next shop would offer. A copy turns [2] into [2,
        // 2], so level 3 is next, at 160; raising [0, 0] to [1, 1] makes level 2 next, at 120. One
        // visit that grows to two gives level 1, at 90.
        using var node = new SentinelNode(owned) { Visits = visits };
        node.Give(reward);
        // Only CompanionReward opens the panel that is read here, and skipping it is what
        // completes the visit. The other two rewards finish without a click.
        if (node.Ends == 0 && reward == "CompanionReward")
            node.Click(node.Panel.Buttons.Skip);
        node.Wait();
        PlayerData.Instance.CurrentGold = price;
        Assert.EndsWith($" {price} star shards.", AssetsReference.Asset<NodeViewData>("SentinelShopView").ButtonDescription);
    }

    [Fact]
    public void A_choice_of_epic_rewards_offers_only_what_the_player_has_room_for()
    {
        // Two sentinels fill the player's room, so the companion button stays off until
        // MaxCompanions grows by one. Setting MaxOmens to 0 then turns the omen off in the same
        // way. Both limits are changed before the OK press, and the buttons are read after it.
        using var battle = Arena.With("Vevuvu").WithSentinel("TinBeetle").WithSentinel("BastionTurtle").AgainstDummy();
        battle.Do(static () => { });
        var panel = EpicRewardPanel.Add();
        panel.OnCorruptionSourcePurged();
        Assert.Equal((false, true, false), Offered());
        panel.OnRewardOkButtonPressed();
        Assert.Equal((false, true, true), Offered());
        panel.MaxCompanions++;
        panel.MaxOmens = 0;
        panel.OnRewardOkButtonPressed();
        Assert.Equal((true, false, true), Offered());

        (bool, bool, bool) Offered() =>
            (panel.CompanionButton.Interactable, panel.OmenButton.Interactable, panel.EpicDiceButton.Interactable);
    }

    [Fact]
    public void A_newcomer_is_offered_no_sentinel_that_is_owned_foreign_or_for_experts()
    {
        using var node = new SentinelNode([0]);
        // A hundred draws of three make it very likely that each permitted sentinel turns up. The
        // names are compared as one sorted list, so a sentinel that is missing fails the test just
        // as one that should not be offered does. The owned turtle must be absent.
        var offered = Enumerable.Range(0, 100).SelectMany(static _ => CompanionReward.Instance.GetCompanionDatas(3, shown: []));
        Assert.Equal(
            "BurrHedgehog CometRam DartWren InkwellMouse KettleFrog LensSpider SextantHeron TinBeetle TuningLampfish",
            string.Join(' ', offered.Select(static data => data.Name).Distinct().Order())
        );
    }

    [Fact]
    public void However_often_they_are_replaced_there_are_as_many_sentinels_to_choose_from()
    {
        using var node = new SentinelNode([0, 0]);
        List<RuntimeCompanion> offer = [];
        for (var i = 0; i < 20; i++)
        {
            // Each offer goes back in as the one to replace. Twenty rounds of three need sixty
            // sentinels, far more than there are, so those from earlier rounds must become
            // available again or the offer would shrink.
            offer = CompanionReward.Instance.GetRuntimeCompanions(3, offer);
            Assert.Equal(3, offer.DistinctBy(static sentinel => sentinel.CompanionData).Count());
        }
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void Taken_or_skipped_an_offer_counts_and_ends_once(bool isTaken, bool isAnimated)
    {
        using var node = new SentinelNode([], isAnimated);
        var card = node.Give().Cards[1];
        var buttons = node.Panel.Buttons;
        // Confirming with no card selected must do nothing, and neither arrow nor confirm may
        // close the panel. The arrow also leaves the card on level 1, while a taken sentinel is
        // still expected at level 0.
        node.Click(buttons.Confirm, card.RightArrow);
        Assert.True(node.Panel.IsOpen);
        if (isTaken)
            node.Click(card.NameText, buttons.Confirm);
        // These presses come on top of a finished choice when the card was taken, and Confirm also
        // follows Skip when it was not. Visits and Ends must still be 1.
        node.Click(buttons.Skip, buttons.Confirm).Wait();
        Assert.Equal(isTaken ? [card.RuntimeCompanion!] : [], node.Current.RuntimeCompanions);
        Assert.Equal(isTaken ? [0] : [], node.Levels);
        Assert.Equal((1, 1), (node.Visits, node.Ends));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void With_two_sentinels_backing_out_moves_nobody_and_a_choice_replaces_one(int place)
    {
        using var node = new SentinelNode([0, 0]);
        List<RuntimeCompanion> owned = [.. node.Current.RuntimeCompanions];
        var offer = node.Give().Offer;
        var card = node.Cards[0];
        var confirm = node.Panel.Buttons.Confirm;
        var choice = CompanionPreviewPanel.Instance;
        Assert.Equal("Replace one", confirm.Object.GetBelow<Label>()!.Text);

        // Confirm opens the question of whom to replace, and the back button leaves it. Afterwards
        // the offer is unchanged, but the card shows its sentinel instead of the die and the
        // selection is gone, so Confirm is off and the card must be clicked again below.
        node.Click(node.Panel.SwitchBetweenDiceCompanionButton, card.NameText, confirm, choice.BackButton).Wait();
        Assert.Equal(owned, node.Current.RuntimeCompanions);
        Assert.Equal(offer, node.Offer);
        Assert.Equal((true, true, false), (node.Panel.IsOpen, card.ShowingCompanion, confirm.Interactable));
        Assert.Equal((0, 0), (node.Visits, node.Ends));

        node.Click(card.NameText, confirm).Choose(place).Wait();
        // The expected list is patched at the chosen place: for place 1, [a, b] becomes [a, new].
        // The same order must hold for the sentinels standing beside the player.
        owned[place] = card.RuntimeCompanion!;
        Assert.Equal(owned, node.Current.RuntimeCompanions);
        Assert.Equal(owned, node.Standing);
        Assert.Equal((1, 1), (node.Visits, node.Ends));
    }

    [Fact]
    public void An_offer_without_sentinels_ends_once()
    {
        using var node = new SentinelNode([]);
        // With the tier lists emptied there is nothing to put on a card, so the reward has to end
        // without any click, or the player would be stuck.
        foreach (var list in CompanionsTierListsList.Instance.CompanionsLists)
            list.Companions.Clear();
        node.Give().Wait();
        Assert.False(node.Panel.IsOpen);
        Assert.Equal(1, node.Ends);
    }

    [Fact]
    public void A_shuffle_shows_other_sentinels_once_and_the_same_whatever_was_drawn_meanwhile()
    {
        // The two runs differ only in how many numbers are drawn from the shared seeded source
        // before the shuffle. Equal names show that the shuffle does not depend on how far that
        // source has advanced.
        Assert.Equal(Shuffled(strayDraws: 0), Shuffled(strayDraws: 5));

        static List<string> Shuffled(int strayDraws)
        {
            using var node = new SentinelNode([]);
            OmenChannels.Current.ShuffleOmenActiveBoolReference.SetValue(true);
            var before = node.Give().Offer;
            for (var i = 0; i < strayDraws; i++)
                World.Current.Random.Seeded.Int(0, 100);
            // The dice view and a selected card are set up on purpose: the shuffle has to return
            // the cards to the sentinel view and drop the selection, which leaves Confirm off. The
            // shuffle button itself disappears after one use.
            node.Click(node.Panel.SwitchBetweenDiceCompanionButton, node.Cards[0].NameText, node.Panel.Buttons.Shuffle);
            Assert.Empty(node.Offer.Intersect(before));
            Assert.All(node.Cards, static card => Assert.True(card.CompanionInitializer.IsActive));
            Assert.False(node.Panel.Buttons.Shuffle.IsActive || node.Panel.Buttons.Confirm.Interactable);
            return node.Offer.ConvertAll(static data => data.Name);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_card_pages_through_its_levels_in_either_view(bool showsDice)
    {
        using var node = new SentinelNode([]) { Visits = 4 };
        var card = node.Give().Cards[0];
        var offered = card.RuntimeCompanion!;
        Assert.NotEmpty(offered.StartingEffectsAdded);
        if (showsDice)
            node.Click(node.Panel.SwitchBetweenDiceCompanionButton);
        // Four visits offer level 2, so the walk starts one above it, climbs to the top and then
        // goes down to 0. Comparing with the current level picks the arrow: right for 3 and 4,
        // left for the rest.
        foreach (var level in (int[])[3, 4, 3, 2, 1, 0])
        {
            node.Click(level > card.CurrentLevel ? card.RightArrow : card.LeftArrow);
            var shown = card.CompanionInitializer.RuntimeCompanion;
            Assert.Equal((level, level != 2, !showsDice), (shown.CompanionLevel, card.IsShaded, card.ShowingCompanion));
            Assert.Equal((level > 0, level < 4), (card.LeftArrow.Button.IsUsable, card.RightArrow.Button.IsUsable));
            // The added effects belong to the offered level 2 and those above; a preview of level
            // 0 or 1 shows none.
            Assert.Equal(level >= 2 ? offered.StartingEffectsAdded : [], shown.StartingEffectsAdded);
            Assert.Same(shown.LevelEntry.CompanionDice, card.DiceFaceInstance2Ds[0].Dice);
        }
        // Whoever takes the card sees what they get.
        node.Click(card.NameText);
        Assert.Equal((2, false), (card.CurrentLevel, card.IsShaded));
    }

    [Fact]
    public void A_card_that_offers_an_upgrade_tells_today_s_level_from_those_to_come()
    {
        using var node = new SentinelNode([1]);
        var card = node.Give().Cards[0];
        var own = node.Current.RuntimeCompanions[0];
        own.AddStartingEffect(new(AssetsReference.Asset<Effect>("BarrierEffect"), 1));
        // The card is filled again with the player's own sentinel of level 1 and its next level,
        // 2. One step left is today's level, two steps left is level 0, a mere preview, and two
        // steps right lead back to the offer.
        card.InitializeCompanionReward(own, own.NextLevel);
        var offered = card.TierText.Text;
        node.Click(card.LeftArrow);
        Assert.Equal("Current level", card.TierText.Text);
        // Without the effect, the upgrade would seem to bring it.
        Assert.Equal(own.StartingEffectsAdded, card.CompanionInitializer.RuntimeCompanion.StartingEffectsAdded);
        node.Click(card.LeftArrow);
        Assert.Equal("Only a preview", card.TierText.Text);
        node.Click(card.RightArrow, card.RightArrow);
        Assert.Equal(offered, card.TierText.Text);
    }

    [Theory]
    [InlineData("CompanionUpgradeReward", new int[0], new int[0])]
    [InlineData("CompanionUpgradeReward", new[] { 1 }, new[] { 2 })]
    [InlineData("CompanionUpgradeReward", new[] { 4, 2 }, new[] { 4, 3 })]
    [InlineData("CompanionUpgradeReward", new[] { 4, 4 }, new[] { 4, 4 })]
    [InlineData("AllCompanionUpgradeReward", new int[0], new int[0])]
    [InlineData("AllCompanionUpgradeReward", new[] { 0, 3 }, new[] { 1, 4 })]
    [InlineData("RandomCompanionUpgradeReward", new[] { 4 }, new[] { 4 })]
    [InlineData("RandomCompanionUpgradeReward", new[] { 2 }, new[] { 3 })]
    [InlineData("RandomCompanionUpgradeReward", new[] { 4, 2 }, new[] { 4, 3 })]
    [InlineData("RandomCompanionUpgradeReward", new[] { 2, 4 }, new[] { 3, 4 })]
    public void An_upgrade_that_needs_no_choice_ends_once(string reward, int[] before, int[] after)
    {
        // No choice is needed when at most one sentinel can still rise, as in [4, 2], or when the
        // reward picks or raises by itself. With nothing to raise, as in [4, 4] or an empty list,
        // the reward must still end.
        foreach (var isAnimated in (bool[])[true, false])
        {
            using var node = new SentinelNode(before, isAnimated);
            // Give has already waited one second, which makes three with these two. An animated
            // reward gets the longer wait below before it is judged.
            node.Give(reward).Wait(2);
            Assert.True(isAnimated || node.Ends == 1, "Without animations the reward is over within three seconds");
            node.Wait();
            Assert.Equal(after, node.Levels);
            Assert.Equal((1, 0), (node.Ends, node.ReturnsToEvent));
        }
    }

    [Theory]
    [InlineData("CompanionMaxUpgradeReward", new int[0], new int[0], 0)]
    [InlineData("CompanionMaxUpgradeReward", new[] { 1, 4 }, new[] { 4, 4 }, 0)]
    [InlineData("CompanionDuplicateReward", new int[0], new int[0], 0)]
    [InlineData("CompanionDuplicateReward", new[] { 2 }, new[] { 2, 2 }, 0)]
    [InlineData("AutoTurretCompanionReward", new int[0], new int[0], 0)]
    [InlineData("AutoTurretCompanionReward", new[] { 1 }, new[] { 1 }, 1)]
    public void The_gift_of_an_event_leads_back_to_it_once(string reward, int[] before, int[] after, int gainedEffects)
    {
        using var node = new SentinelNode(before);
        node.Give(reward).Wait();
        Assert.Equal(after, node.Levels);
        Assert.Equal(gainedEffects, node.Current.RuntimeCompanions.Sum(static companion => companion.StartingEffectsAdded.Count));
        // These rewards finish the other way round from the upgrades above: they return to the
        // event and must not also start the next reward.
        Assert.Equal((0, 1), (node.Ends, node.ReturnsToEvent));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_copy_takes_the_place_of_the_other_sentinel(int place)
    {
        using var node = new SentinelNode([1, 3]);
        var original = node.Current.RuntimeCompanions[place];
        node.Give("CompanionDuplicateReward").Choose(place).Wait();
        // With two places, 1 - place is the other one: choosing 0 puts the copy at 1, and choosing
        // 1 puts it at 0. The copy must be an object of its own, or a later upgrade would change
        // both.
        var copy = node.Current.RuntimeCompanions[1 - place];
        Assert.Same(original, node.Current.RuntimeCompanions[place]);
        Assert.NotSame(original, copy);
        Assert.Equal((original.CompanionData, original.CompanionLevel), (copy.CompanionData, copy.CompanionLevel));
        Assert.Equal(node.Current.RuntimeCompanions, node.Standing);
        Assert.Equal((0, 1), (node.Ends, node.ReturnsToEvent));
    }

    [Theory]
    [InlineData("CompanionUpgradeReward", 3, 0, 1)]
    [InlineData("CompanionMaxUpgradeReward", 4, 0, 0)]
    [InlineData("AutoTurretCompanionReward", 2, 1, 0)]
    public void Of_two_sentinels_only_the_chosen_one_gains(string reward, int level, int gainedEffects, int ends)
    {
        using var node = new SentinelNode([1, 2]);
        node.Give(reward).Choose(place: 1).Wait();
        Assert.Equal([1, level], node.Levels);
        Assert.Equal([0, gainedEffects], node.Current.RuntimeCompanions.Select(static companion => companion.StartingEffectsAdded.Count));
        // One of the two counters is 1 and the other 0, so a reward that finished both ways, or
        // neither, fails here.
        Assert.Equal((ends, 1 - ends), (node.Ends, node.ReturnsToEvent));
    }

    [Fact]
    public void The_upgrade_card_of_a_sentinel_at_the_top_can_be_neither_turned_nor_selected()
    {
        using var node = new SentinelNode([4]);
        var card = NewCard();
        var button = CompanionRewardButton.AddTo(card);
        var sentinel = node.Current.RuntimeCompanions[0];
        // At level 4 there is no higher level to offer, so the card must ignore the switch to
        // dice, the click and the left arrow.
        card.InitializeCompanionReward(sentinel, sentinel.NextLevel);
        card.OnSwitchBetweenDiceCompanion();
        node.Click(card);
        Assert.Equal((true, false, false), (card.ShowingCompanion, button.Selected, card.LeftArrow.IsActive));
    }

    [Fact]
    public void The_compendium_gives_nothing_away_of_an_unknown_sentinel()
    {
        using var node = new SentinelNode([]);
        var squid = node.Find<CompanionData>("OrrerySquid");
        squid.SetCompendiumItemState(CompendiumItemState.Undiscovered);
        squid.Character.CharacterProgression.CharacterUnlocked = false;
        var card = NewCard();
        // The flag is set before the card is filled, so that the card is filled as a compendium
        // entry. Name, tier and description must then be masked, and neither the picture nor the
        // right arrow may betray the sentinel.
        card.Compendium = true;
        card.InitializeCompanionReward(new(squid, 0), 0, compendiumItemState: squid.CompendiumItemState);
        node.Wait(1);
        Assert.All([card.NameText.Text, card.TierText.Text, card.DescriptionText.Text], static text => Assert.EndsWith("??????", text));
        Assert.False(card.CompanionInitializer.IsActive || card.RightArrow.IsActive);
    }

    private static CompanionRewardInstance NewCard() => CompanionRewardInstance.Add(Widgets.NewScreen("Cards", Layers.Menu), 0, 0);
}
