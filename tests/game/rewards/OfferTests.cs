/*
 * Checks which dice and blessings may be offered, some by playing a node and reading names with
 * Offer, others by calling GetDice, GetOmens or the filter on the reward directly. The direct
 * tests build a node first too, because they then work on singletons such as PlayerData,
 * PlayerCurrentOmens and the dice lists. Rules about chance are checked over many draws, and
 * comparisons of whole lists bring out repeats and forbidden entries.
 */
using Hollowlantern.Core;

namespace Ondrel.Tests;

/// <summary>What is offered, and what never is.</summary>
public sealed class OfferTests
{
    [Theory, InlineData("BalancedChest"), InlineData("Telescope")]
    public void A_node_has_the_same_offer_and_shuffle_whatever_else_draws_between(string reward)
    {
        // The same node is played with no foreign draws and again with seven before each offer. An
        // offer that took its numbers from the stream that those draws advance would come out
        // different the second time.
        var (first, shuffled) = Play(otherDraws: 0);

        Assert.Equal(3, shuffled.Count);
        Assert.Empty(first.Intersect(shuffled));
        // Equivalent compares lists without regard to order, so this asks for the same names, not
        // the same places.
        Assert.Equivalent((first, shuffled), Play(otherDraws: 7), strict: true);

        (List<string>, List<string>) Play(int otherDraws)
        {
            using var node = new NodeTest(reward, isAnimated: true, static () =>
                OmenChannels.Current.ShuffleOmenActiveBoolReference.SetValue(value: true)
            );
            var start = node.Steps;
            // Lets the animated node get under way, so that the first foreign draws fall after its
            // start and before the offer is read.
            node.StepUntil(() => node.Steps > start + 45);
            DrawElsewhere();
            var first = node.Offer();
            DrawElsewhere();
            node.Shuffle();
            // One shuffle uses the button up. The reward decides which panel is there, hence the
            // fallback from dice to blessings.
            Assert.False((NodeTest.DicePanel?.Buttons ?? NodeTest.BlessingPanel!.Buttons).Shuffle.IsActive);
            return (first, node.Offer());

            void DrawElsewhere()
            {
                for (var i = 0; i < otherDraws; i++)
                    RandomUtilities.RandomIntWithSeed(10);
            }
        }
    }

    [Fact]
    public void A_shuffle_keeps_the_keepers_own_gifts_and_changes_the_blessing_between_them()
    {
        using var node = new NodeTest("VeduzusThanks", prepare: static () =>
            OmenChannels.Current.ShuffleOmenActiveBoolReference.SetValue(value: true)
        );
        var first = node.Offer();

        node.Shuffle();

        // Except leaves the names that vanished in the shuffle. That must be the middle one alone,
        // so the gifts on both sides stayed.
        Assert.Equal([first[1]], first.Except(node.Offer()));
    }

    [Theory, InlineData("RiskyDiceReward", "SafeDiceReward"), InlineData("StarBlessingReward", "BlackHoleBlessingReward")]
    public void An_offer_that_was_left_open_changes_nothing_in_the_next_run(string first, string second)
    {
        using var node = new NodeTest("SafeChest", prepare: () =>
        {
            // With one fixed run seed, the second offers of the two visits can be compared.
            PlayerRunData.Instance.RunSeedIntReference.SetValue(5);
            AssetsReference.Asset<ClearingReward>("SafeChest").Rewards =
            [
                AssetsReference.Asset<Reward>(first),
                AssetsReference.Asset<Reward>(second),
            ];
        });
        // The first offer is skipped and the second is read but not answered, so the node is
        // entered again with that offer still open.
        var leftOpen = SecondOffer();

        node.Enter();

        Assert.Equal(leftOpen, SecondOffer());

        List<string> SecondOffer()
        {
            node.Offer();
            node.Skip();
            return node.Offer();
        }
    }

    [Fact]
    public void No_new_character_is_offered_a_locked_die_neither_by_chance_nor_as_a_first_pick()
    {
        using var node = new NodeTest("Shrine");
        var lists = DicesRewardsListsList.Instance;
        var all = AllPlayerDicesList.Instance;
        var reward = AssetsReference.Asset<DiceReward>("BattleDiceReward");
        List<PlayerDice> offered = [];

        foreach (var character in CharactersList.Instance.Playable)
        {
            PlayerData.Instance.CurrentCharacter = character;
            // The character is made current first, because these lists are filled for the current
            // character.
            lists.PopulateAnyAndCurrentCharacterUnlockedDiceTierDiceList(dailyRun: false);
            var firstPicks = character.CharacterProgression.FirstChestPicksStrings.SelectMany(static offer => offer.FirstChestPickStrings);
            offered.AddRange(firstPicks.Select(name => all.GetDice(name)!));
            for (var draw = 0; draw < 100; draw++)
                offered.AddRange(reward.GetDice(lists.DiceTiers, 1, shop: false, shown: []).Cast<PlayerDice>());
        }

        // Without a locked die in the game the next check would pass while proving nothing.
        Assert.Contains(all.Dice, IsLocked);
        Expect.None(offered.Where(IsLocked).Select(static die => die.Name).Distinct());

        static bool IsLocked(PlayerDice die) => die.CompendiumItemState == CompendiumItemState.Locked;
    }

    [Fact]
    public void Of_three_dice_one_is_always_the_characters_own_and_none_comes_twice_or_is_muted()
    {
        using var node = new NodeTest("Shrine", area: 3);
        var reward = AssetsReference.Asset<DiceReward>("BalancedDiceReward");
        var muted = AllPlayerDicesList.Instance.Dice.Where(static die => die.ChapterMute.Contains(3)).ToList();
        // At least one muted die must share the first tier of the reward, or there would be
        // nothing for the draws to avoid.
        Assert.Contains(muted, die => die.DiceTier == reward.DiceTiers[0]);

        for (var seed = 0; seed < 300; seed++)
        {
            // Seeding with the loop counter makes the 300 offers repeatable.
            RandomUtilities.SetEngineRandomSeed(seed);
            var offer = reward.GetDice(reward.DiceTiers, 3, shop: false, shown: []);

            Assert.Equal(3, offer.Distinct().Count());
            Assert.Contains(offer, static die => die.Owner == PlayerData.Instance.CurrentCharacter);
            Assert.Empty(offer.Intersect(muted));
        }
    }

    [Theory]
    [InlineData("ArtisanStaff", "Boost++Die")]
    [InlineData("ContemplationSarcophagus", "Concentration+Die InnerWarmthDie")]
    [InlineData("ContemplationSarcophagus FervorousSundial", "InnerWarmthDie")]
    public void A_die_that_a_held_blessing_leaves_without_a_use_is_not_offered(string held, string missing)
    {
        using var node = new NodeTest("Shrine");
        // Several blessings are parted by spaces. ContemplationSarcophagus alone takes out two
        // dice, while FervorousSundial beside it brings Concentration+Die back, so only
        // InnerWarmthDie is missing.
        foreach (var blessing in held.Split(' '))
            PlayerCurrentOmens.Instance.Add(AssetsReference.Asset<OmenData>(blessing + "OmenData"), 0);
        // Dice with any chapter mute are left out beforehand, so that what goes missing is due to
        // the held blessings.
        List<Dice> offered = [.. AllPlayerDicesList.Instance.Dice.Where(static die => die.ChapterMute.Count == 0)];
        var all = offered.ToList();

        DiceReward.RemoveCharactersAndChapterMutedDiceFromList(offered);

        // Sorting the names makes the result independent of the order of the list.
        Assert.Equal(missing, string.Join(' ', all.Except(offered).Select(static die => die.Name).Order()));
    }

    [Fact]
    public void A_boss_offers_a_further_die_first_and_nothing_that_the_player_holds()
    {
        using var node = new NodeTest("Shrine");
        var reward = AssetsReference.Asset<OmenReward>("BlackHoleBlessingReward");
        // Taking the held blessing from a real offer ensures that it belongs to the pool that the
        // later draws use.
        var held = reward.GetOmens(3, shown: [])[0];
        PlayerCurrentOmens.Instance.Add(held, 0);

        for (var draw = 0; draw < 50; draw++)
        {
            var offer = reward.GetOmens(3, shown: []);

            Assert.True(offer[0].DrawAdditionalDieOmen);
            // Except drops the held blessing and also repeats, so three remain only if the offer
            // is three different ones that the player lacks.
            Assert.Equal(3, offer.Except([held]).Count());
        }
    }

    [Fact]
    public void The_sign_at_the_end_of_a_dies_name_is_explained_where_one_points_at_it()
    {
        using var node = new NodeTest("GoldenChest");
        node.Offer();
        var card = NodeTest.DicePanel!.Cards.First();
        node.Click(card.NameText);
        node.Play(static gestures => gestures.Wait(60));
        Assert.NotNull(card.Object.GetBelow<TierHint>()!.ActionDescriptionPanel);
    }

    [Fact]
    public void No_blessing_on_offer_is_explained_over_the_buttons()
    {
        using var node = new NodeTest("Telescope");
        node.Offer();
        var panel = NodeTest.BlessingPanel!;
        List<string> covering = [];
        foreach (var omen in OmensListsList.Instance.GetCurrentCharacterUnlockedOmenTierOmenDataList(OmenTier.BlackHole)!.OmenDatas)
        foreach (var card in panel.Cards)
        {
            // Each blessing is put on each card in turn, since where the explanation opens may
            // depend on the card as well as on its text.
            card.Initialize(omen);
            node.Click(card);
            node.StepUntil(() => card.Zoomable.ActionDescriptionPanel is { Object.IsActive: true });
            var tooltip = card.Zoomable.ActionDescriptionPanel!.Column.Object.GetDrawnOutline();
            if (((Button[])[panel.Buttons.Skip, panel.Buttons.Confirm]).Any(button => button.Object.GetOutline().Intersects(tooltip)))
                covering.Add(omen.Name);
        }

        Assert.Empty(covering);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Random_dice_join_the_pool_at_once_and_may_repeat(bool areEpic)
    {
        using var node = new NodeTest("Shrine");
        // The total is relative but the epic count is absolute, so the starting pool must hold no
        // epic die.
        var expected = (NodeTest.Dice + 30, areEpic ? 30 : 0);

        // Nothing is stepped between this call and the check, which is what proves that the dice
        // join at once.
        new RandomDiceReward { NoEpicDice = !areEpic, OnlyEpicDice = areEpic }.GetRewardAmount(30);

        Assert.Equal(expected, (NodeTest.Dice, PlayerDiceHolder.Instance.DicePool.GetDiceAmountFromSpecificTier(DiceTier.EpicDiceTier)));
    }

    [Fact]
    public void A_new_character_is_offered_its_first_picks_and_all_of_them_exist()
    {
        using var node = new NodeTest("SafeChest", withLessons: true);

        Assert.Equal(PlayerData.Instance.CurrentCharacterProgression.FirstChestPicksStrings[0].FirstChestPickStrings, node.Offer());
        Expect.None(
            CharactersList
                .Instance.Playable.SelectMany(static character => character.CharacterProgression.FirstChestPicksStrings)
                .SelectMany(static offer => offer.FirstChestPickStrings)
                .Where(static name => AllPlayerDicesList.Instance.GetDice(name) is null)
        );
    }

    [Fact]
    public void The_first_offer_of_the_second_area_shows_a_die_of_some_chapters_only()
    {
        using var node = new NodeTest("RiskyChest", area: 1, withLessons: true);

        Assert.Equal("Starlight++Die", node.Offer()[1]);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void On_a_phone_a_tap_skips_nothing_and_a_hold_fills_and_drains_at_one_speed(bool isClickable)
    {
        using var node = new NodeTest("SafeChest", prepare: static () => Platform.Instance.Current = PlatformFlags.Android);
        node.Offer();
        var buttons = NodeTest.DicePanel!.Buttons;
        var held = buttons.Skip.Object.Get<SkipButtonMobileController>()!;
        node.Click(buttons.Skip);
        // Set only after the tap, so both cases begin with the same tap on a usable button.
        buttons.Skip.Interactable = isClickable;

        Wait(30);
        // The handlers are called directly, so the length of a hold is counted exactly in steps.
        held.OnPointerDown(default!);
        Wait(24);
        held.OnPointerUp(default!);
        Wait(12);
        held.OnPointerDown(default!);
        // Filling for 24, draining for 12 and filling for 16 leaves 28 steps' worth, which must
        // not be enough. The 40 that follow make 68, which must be.
        Wait(16);
        Assert.False(buttons.IsAnswered);
        Wait(40);
        // A button that isn't clickable must not answer even after the full hold.
        Assert.Equal(isClickable, buttons.IsAnswered);

        void Wait(int steps)
        {
            var end = node.Steps + steps;
            node.StepUntil(() => node.Steps == end);
        }
    }
}
