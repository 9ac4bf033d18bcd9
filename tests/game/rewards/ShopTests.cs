/*
 * Checks what shops charge, what they stock, and what a purchase changes. A test enters a shop
 * through NodeTest, usually by way of Visit with a chosen number of shards, and acts with the
 * moves of ShopMoves. It then compares shards, dice, blessings or wares with what the prices
 * allow. The budgets are chosen to fit: many tests end at exactly 0 shards, or just short of the
 * next price, so that a payment made twice or forgotten shows at once.
 */
using Hollowlantern.Core;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Prices, stock and payment.</summary>
public sealed class ShopTests
{
    private static int Shards => PlayerData.Instance.CurrentGold;

    /// <summary>
    /// Outside the shop's scenery there are no props to search, so the list is empty rather than
    /// null.
    /// </summary>
    private static List<DialogueBox> Greetings => World.Current.Scenes.FindFirst<ShopScenarioProps>()?.Object.AllBelow<DialogueBox>() ?? [];

    [Theory]
    [InlineData("ForgePurify7", 0, false, 105)]
    [InlineData("ForgePurify7", 0, true, 157)]
    [InlineData("DestroyDieShopItem", 0, false, 70)]
    [InlineData("DuplicateShopItem", 1, false, 73)]
    [InlineData("DuplicateShopItem", 3, false, 87)]
    [InlineData("SentinelShopItem", 0, true, 60)]
    [InlineData("EpicDiceShopItem", 0, true, 150)]
    public void A_price_follows_purchases_area_and_only_its_own_shops_discount(string offer, int area, bool isForgeDearer, int price)
    {
        using var node = new NodeTest("Shrine", area: area);
        // The discount takes 30 of each hundred. Destroying a die costs 50 and 25 more for each
        // purchase, so after two purchases 100 becomes 70. The sentinel and the epic die keep
        // their full 60 and 150, since neither this discount nor the dearer forge concerns them.
        MiscOmensHandler.Instance.VeduzusGiftDiscountAmount.Add(30);
        PlayerData.Instance.DestroyDiceShopItemBoughtCounter = 2;
        PlayerData.Instance.DuplicateDiceShopItemBoughtCounter = 1;
        if (isForgeDearer)
            RunModifiersManager.Instance.ForgeShopShopsAreMoreExpensiveRunModifierAction.Add(static cost => cost * 3 / 2);

        Assert.Equal(price, AssetsReference.Asset<ShopItem>(offer).GetCost());
    }

    [Theory]
    [InlineData(
        "DuplicateOffer",
        "Price in chapter 1: 59\nPrice in chapter 2: 73\nPrice in chapter 3: 87\nEach purchase raises the price by 18 "
    )]
    [InlineData("DestroyOffer", "Each purchase raises the price by 17 ")]
    public void The_offers_tell_the_prices_that_the_player_pays(string offer, string prices)
    {
        using var node = new NodeTest("Shrine");
        MiscOmensHandler.Instance.VeduzusGiftDiscountAmount.Add(30);
        PlayerData.Instance.DuplicateDiceShopItemBoughtCounter = 1;

        // The raise is the gap between two prices as paid, each rounded down. Destroying costs 50
        // and then 75 in full, which the discount turns into 35 and 52, so the text says 17 and
        // not 17.5. The chapters count from 1 while areas count from 0: chapter 2 tells the 73
        // that area 1 charges in the test above.
        Assert.Contains(prices, AssetsReference.Asset<ButtonDescriptionData>(offer).ButtonDescription);
    }

    [Fact]
    public void The_forge_shuffles_the_same_way_whatever_draws_between_and_never_repeats_a_face()
    {
        var stocks = ShuffleToTheEnd(otherDraws: 0);

        // The extra draws fall between shuffles. Equal stocks show that they do not influence what
        // the forge lays out next.
        Assert.Equal(stocks, ShuffleToTheEnd(otherDraws: 5));
        // All stocks are joined before the check, so a face may return neither within one stock
        // nor in a later one.
        Assert.Distinct(stocks.SelectMany(static stock => stock));
        Assert.All(stocks, static stock => Assert.Equal(5, stock.Count));

        static List<List<string>> ShuffleToTheEnd(int otherDraws)
        {
            using var node = Visit("ForgeShop", shards: 500);
            var shop = node.Shop<ForgeShopPanel>();
            Assert.Equal([200, 200, 200, 150, 50], Wares(shop).Select(static item => item.GetCost()));
            List<List<string>> stocks = [];
            while (true)
            {
                stocks.Add([.. Wares(shop).Select(static item => item.ShopItem!.Name)]);
                // The stock is recorded before this check, so the last one, after which no shuffle
                // is left, is part of the result.
                if (!shop.ShuffleShopItemInstance.IsActive)
                    return stocks;
                for (var i = 0; i < otherDraws; i++)
                    RandomUtilities.RandomIntWithSeed(10);
                node.Buy(shop.ShuffleShopItemInstance);
            }
        }
    }

    [Theory, InlineData(0), InlineData(3)]
    public void The_keepers_greet_the_player_one_after_the_other(int area)
    {
        using var node = new NodeTest("ForgeShop", isAnimated: true, area: area);
        HashSet<string> greetings = [];
        // The condition runs while the game steps, so it also serves as the observer: it fails as
        // soon as two bubbles are seen together. A bubble stays for many steps, and the set keeps
        // its text once, which leaves two texts for two greetings.
        node.StepUntil(() =>
        {
            Assert.InRange(Greetings.Count, 0, 1);
            greetings.UnionWith(Greetings.Select(static bubble => bubble.DialogueText.Text));
            return ShopBot.Panel is not null;
        });
        Assert.Equal(2, greetings.Count);
    }

    [Fact]
    public void No_greeting_outlasts_the_opening_of_a_shop_for_a_player_in_haste()
    {
        using var node = new NodeTest("ForgeShop", isAnimated: true);
        node.StepUntil(static () => Greetings.Count > 0);
        // The click is aimed at a default position rather than at a thing. It comes while a
        // greeting is showing, and none may be left once the shop is open.
        node.Play(static hand => hand.Click(static () => default));
        node.Shop<ForgeShopPanel>();
        Assert.Empty(Greetings);
    }

    [Fact]
    public void Nobody_pays_for_a_copy_of_a_die_who_has_none_to_copy()
    {
        using var node = new NodeTest("ForgeShop", prepare: static () =>
        {
            // With 500 shards the player can pay, so the refusal can only come from the lack of a
            // die to copy.
            PlayerData.Instance.CurrentGold = 500;
            NodeTest.LeaveOnlyEpicDice();
        });
        var shop = node.Shop<ForgeShopPanel>();
        var copy = shop.FixedShopItems.Single(static pair => pair.ShopItem is DuplicateShopItem).ShopItemInstance;
        node.Click(copy);
        node.Rest();
        Assert.False(shop.ConfirmButtonZoomableInstance.Object.IsActive);
        Assert.Equal("You have no die that can be duplicated.", shop.Object.GetBelow<DialogueAntiquarianShopUI>()!.DialogueText.Text);
    }

    [Fact]
    public void The_area_stays_behind_a_shop_and_the_table_returns_with_the_map()
    {
        using var node = Visit("ForgeShop", shards: 0);
        var shop = node.Shop<ForgeShopPanel>();
        var table = World.Current.Scenes.FindFirst<BattleTable>()!;
        Assert.True(table.Object.IsHidden);
        Assert.True(table.Scenario.IsHidden);
        // The table and its scenario are hidden, yet the scenery is visible, so it cannot hang
        // below the scenario meanwhile. Once the player is back on the map it must be the
        // scenario's child again, or later changes to the scenario would miss it.
        Assert.False(table.Scenery.Object.Root.IsHidden);

        node.Click(shop.LeaveButtonZoomableInstance);
        node.StepUntil(() => node.ReturnsToMap > 0);
        node.Rest();
        Assert.False(table.Object.IsHidden);
        Assert.Same(table.Scenario, table.Scenery.Object.Parent);
    }

    /// <summary>The player has read about a ware, presses it, and then looks for the button that buys it.</summary>
    [Theory]
    [InlineData("ForgeShop")]
    [InlineData("EpicShop")]
    public void No_tooltip_of_a_picked_ware_lies_over_the_keepers_answer(string shop)
    {
        using var node = Visit(shop, shards: 5000);
        var panel = node.Shop<ShopPanel>();
        var answer = panel.Object.GetBelow<DialogueAntiquarianShopUI>()!;
        // These two must stay uncovered after a ware is pressed: what the keeper says, and the
        // button that buys.
        SceneObject[] needed = [answer.DialogueText.Object, panel.ConfirmButtonZoomableInstance.Object];
        var tooltips = 0;
        foreach (var item in panel.Object.AllBelow<ShopItemInstance>().Where(static item => item.IsShopItemInstanceActive))
        {
            // The answer to the previous ware is put away first, so that each ware starts from a
            // closed bubble.
            answer.UnitDialogue.DialogueBoxSceneObject!.SetActive(false);
            node.Play(hand =>
            {
                // The right click opens the description, and the left click then picks the ware.
                // The waits let whatever opens or closes come to rest before the outlines are
                // compared.
                hand.RightClick(() => Gestures.PlaceOf(item.Object));
                hand.Wait(60);
                hand.Click(item.Object);
                hand.Wait(60);
            });
            foreach (var tooltip in World.Current.Scenes.Active.Objects.SelectMany(static top => top.AllBelow<ActionDescriptionPanel>()))
            {
                tooltips++;
                var column = tooltip.Column.Object.GetDrawnOutline();
                Assert.DoesNotContain(needed, thing => thing.GetOutline().Intersects(column));
            }
        }
        // Without this count the test would also pass if no tooltip had ever been found.
        Assert.True(tooltips > 0);
    }

    [Fact]
    public void Escape_closes_one_thing_at_a_time_and_only_a_confirmed_change_is_paid()
    {
        // 125 shards pay for exactly two dice, at 50 and 75.
        using var node = Visit("ForgeShop", shards: 125);
        var shop = node.Shop<ForgeShopPanel>();
        var destroy = shop.FixedShopItems.Single(static pair => pair.ShopItem is DestroyDieShopItem).ShopItemInstance;
        var dice = NodeTest.Dice;

        node.Buy(destroy);
        node.Click(node.EditPanel().DicePreviews[0].NameText);
        // The first escape closes the question and leaves the pool panel open; the second closes
        // that panel and leaves the shop. Nothing has been paid and no die is lost, since only a
        // confirmed question charges.
        node.Escape();
        Assert.NotNull(PoolEditBot.Panel);
        node.Escape();
        Assert.Equal((shop, false, 125, dice), (ShopBot.Panel, InputManager.Instance.IsPaused, Shards, NodeTest.Dice));

        foreach (var price in (int[])[50, 75])
        {
            node.Shop<ForgeShopPanel>();
            Assert.Equal($"{price}", destroy.ShopItemCostText.Text);
            node.Buy(destroy);
            node.PickDie();
        }
        // Nothing is left for a third die, so this purchase must change neither shards nor dice.
        // With only the shop open, the next escape reaches the pause.
        node.Buy(destroy);
        Assert.Equal((shop, 0, dice - 2), (ShopBot.Panel, Shards, NodeTest.Dice));
        node.Escape();
        Assert.True(InputManager.Instance.IsPaused);
    }

    [Fact]
    public void Escape_closes_the_pause_then_the_map_then_the_panel_below_them()
    {
        using var node = new NodeTest("ForgeShop", prepare: static () => PlayerData.Instance.CurrentGold = 500, withMap: true);
        // The panels are opened from the bottom up: first the forge's pool panel, then the map,
        // then the settings, which pause the game.
        node.Buy(Wares(node.Shop<ForgeShopPanel>()).First());
        var forge = node.EditPanel();
        node.PressInBar(BattleReferences.Instance.MapButton);
        World.Current.Scenes.FindFirst<OptionsCanvasBattle>()!.OpenSettings();
        node.Rest();

        // stillOpen counts the layers that remain. At 3 all flags are true, at 2 the pause is
        // gone, at 1 the map as well, and at 0 the forge panel too. The state is checked before
        // each escape.
        for (var stillOpen = 3; stillOpen >= 0; stillOpen--)
        {
            Assert.Equal(
                (stillOpen > 2, stillOpen > 1, stillOpen > 0),
                (InputManager.Instance.IsPaused, MapManager.Instance.IsOpened, forge.IsOpened)
            );
            node.Escape();
            node.Rest();
        }
    }

    [Fact]
    public void A_shop_that_opens_below_the_dice_pool_leaves_escape_to_the_pool()
    {
        using var node = new NodeTest("ForgeShop", isAnimated: true);
        // The pool is opened before the shop appears, so the shop arrives below a panel that is
        // already on top. Escape must close the pool and not pause the game, although the shop
        // came later.
        node.PressInBar(BattleReferences.Instance.DicePoolButton);
        var pool = ScreenStack.Current.Top!.Object.Get<DicePoolPanel>()!;
        node.StepUntil(static () => World.Current.Scenes.FindFirst<ShopPanel>() is not null);
        node.Rest();

        node.Escape();

        Assert.Equal((false, false), (pool.IsOpened, InputManager.Instance.IsPaused));
    }

    [Fact]
    public void A_refusal_that_has_closed_by_itself_is_not_seen_again_on_leaving()
    {
        using var node = Visit("ForgeShop", shards: 0);
        var shop = node.Shop<ForgeShopPanel>();
        node.Buy(shop.ShuffleShopItemInstance);
        var bubble = shop.Object.GetBelow<DialogueBox>()!;
        // With 0 shards the shuffle is refused, and the keeper says so in a bubble. A vertical
        // scale of 0 is how a closed bubble is recognised, and leaving the shop must not open it
        // again.
        node.StepUntil(() => bubble.Transform.LocalScale.Y == 0);

        node.Click(shop.LeaveButtonZoomableInstance);

        Assert.Equal(0, bubble.Transform.LocalScale.Y);
    }

    [Fact]
    public void A_face_is_sold_once_and_stays_sold_when_the_player_comes_back()
    {
        using var node = Visit("ForgeShop", shards: 900);
        var shop = node.Shop<ForgeShopPanel>();
        var stock = Wares(shop).Select(static item => item.ShopItem).ToList();
        var face = Wares(shop).First();

        node.Buy(face);
        node.PickFace(0);
        node.Answer(confirm: true);
        // The face is already sold, so the second attempt must not charge: 900 - 200 leaves 700,
        // and one face is forged.
        node.Buy(face);
        node.ComeBack();

        // Only the first ware may be missing, and the others must lie in the same order, so the
        // shop was not stocked anew.
        Assert.Equal(stock.Skip(1), Wares(node.Shop<ForgeShopPanel>()).Select(static item => item.ShopItem));
        Assert.Equal((700, 1), (Shards, PlayerData.Instance.DiceFacesForgedAmount));
    }

    [Fact]
    public void The_epic_shop_gives_once_for_each_payment_however_often_the_player_confirms()
    {
        using var node = Visit("EpicShop", shards: 429);
        var shop = node.Shop<EpicShopPanel>();
        // A die at 150 and an omen at 130 leave 149 of 429 shards. That is one short of the second
        // die tried at the end.
        var expected = (149, NodeTest.Dice + 1, NodeTest.Blessings + 1);

        foreach (var item in new[] { shop.DiceRewardInstances[0].ShopItemInstance!, shop.OmenRewardInstances[0].ShopItemInstance! })
        {
            node.Buy(item);
            // The button's event is raised directly, which repeats the confirmation whether or not
            // the button could still be clicked. Buying the same ware again follows, and neither
            // may charge or give a second time.
            shop.ConfirmButtonZoomableInstance.Button!.OnClick.Invoke();
            node.Buy(item);
        }
        node.Buy(shop.DiceRewardInstances[1].ShopItemInstance!);
        shop.ConfirmButtonZoomableInstance.Button!.OnClick.Invoke();

        Assert.Equal(expected, (Shards, NodeTest.Dice, NodeTest.Blessings));
    }

    [Fact]
    public void The_epic_shop_remembers_what_is_sold_until_a_shuffle_replaces_everything()
    {
        using var node = new NodeTest("EpicShop", isAnimated: true, static () => PlayerData.Instance.CurrentGold = 300);
        var shop = node.Shop<EpicShopPanel>();
        var first = Stock();

        node.Buy(shop.DiceRewardInstances[0].ShopItemInstance!);
        node.Buy(shop.OmenRewardInstances[0].ShopItemInstance!);
        node.ComeBack();
        node.Shop<EpicShopPanel>();
        // The stock lists two dice and then two omens. With the first of each sold, entries 1 and
        // 3 remain.
        Assert.Equal([first[1], first[3]], Stock());

        node.Buy(shop.ShuffleShopItemInstance);
        // 300 shards less 150, 130 and 20 for the shuffle leave 0. Four names that were not there
        // before show that the sold places are filled again and that the unsold wares are replaced
        // too.
        Assert.Equal((4, 0), (Stock().Except(first).Count(), Shards));

        List<string> Stock() =>
            [
                .. shop.DiceRewardInstances.Where(static card => card.IsActive).Select(static card => card.Dice!.Name),
                .. shop.OmenRewardInstances.Where(static card => card.IsActive).Select(static card => card.OmenData.Name),
            ];
    }

    [Fact]
    public void Sentinels_are_bought_replaced_and_upgraded_and_the_visit_counts_when_the_level_is_left()
    {
        using var node = new NodeTest("SentinelShop", prepare: static () =>
        {
            PlayerData.Instance.CurrentGold = 1000;
            NodeVisit.AddSentinels("TinBeetle");
        });
        var shop = node.Shop<SentinelShopPanel>();
        var own = CurrentCompanions.Instance.RuntimeCompanions;

        // The first card costs 60 and fills the second place. From then on a purchase asks whom to
        // replace, and going back from that question must cost nothing, so 940 shards remain.
        foreach (var card in shop.NewCompanionRewardInstances)
            node.Buy(card.ShopItemInstance!);
        node.StepUntil(static () => CompanionPreviewPanel.InstanceOrNull is { IsOpened: true });
        node.Play(CompanionPreviewBot.GoBack);
        node.Shop<SentinelShopPanel>();
        Assert.Equal((940, 2), (Shards, own.Count));
        Assert.Equal(
            ("ReplaceSentinel", "Confirm"),
            (
                shop.NewCompanionRewardInstances[1].ShopItemInstance!.ConfirmKey,
                shop.CompanionUpgradeRewardInstances[0].ShopItemInstance!.ConfirmKey
            )
        );
        // With two sentinels, later shops offer better ones. Those that still lie here are no dearer for it.
        Assert.Equal("60", shop.NewCompanionRewardInstances[1].ShopItemInstance!.ShopItemCostText.Text);

        node.Click(shop.SwitchBetweenSentinelUpgradeAndNewSentinelButton);
        // Four upgrades lead from level 0 to 4, at 90, 120, 160 and 200. The fifth attempt finds
        // nothing to raise and must not charge.
        for (var i = 0; i < 5; i++)
            node.Buy(shop.CompanionUpgradeRewardInstances[1].ShopItemInstance!);
        node.ComeBack();
        node.Shop<SentinelShopPanel>();
        Assert.Equal((940 - 90 - 120 - 160 - 200, 4), (Shards, own[1].CompanionLevel));
        var gap = shop.CompanionUpgradeRewardInstances[1].SentinelUpgradeShopItemInstance!.GapText.PlainText;
        Assert.Equal($"{own[1].CompanionData.GetLocalizedCompanionName()}\nAlready at the highest level", gap);

        // Coming back to the same shop is still the same visit. It counts only when the player
        // presses a node of the next level, and the counter rises at that moment.
        Assert.Equal(0, PlayerData.Instance.SentinelShopOrRewardTimesVisitedCounter);
        MapHandler.Instance.NodePressed(0, MapHandler.Instance.CurrentAreaLevelIndex + 1);
        Assert.Equal(1, PlayerData.Instance.SentinelShopOrRewardTimesVisitedCounter);
        // The weaker of the two sentinels is still at level 0, so the next shop starts at level 1,
        // whose price is 90.
        Assert.EndsWith("Prices start at 90 star shards.", AssetsReference.Asset<NodeViewData>("SentinelShopView").ButtonDescription);
    }

    [Fact]
    public void The_map_knows_the_price_of_the_shop_that_is_still_open_from_that_of_the_next()
    {
        using var node = new NodeTest(
            "SentinelShop",
            prepare: static () =>
            {
                PlayerData.Instance.CurrentGold = 200;
                NodeVisit.AddSentinels("TinBeetle");
            },
            withMap: true
        );
        var shop = node.Shop<SentinelShopPanel>();
        // This purchase gives the player a second sentinel. From now on the next shop offers level
        // 1 at 90, while the wares of the present shop stay at 60.
        node.Buy(shop.NewCompanionRewardInstances[0].ShopItemInstance!);
        node.Click(node.Shop<SentinelShopPanel>().LeaveButtonZoomableInstance);
        node.StepUntil(static () => MapManager.Instance.IsWaitingForChoice);

        var text = AssetsReference.Asset<NodeViewData>("SentinelShopView");
        Assert.EndsWith(" 90 star shards.", text.ButtonDescription);
        // Pointing at the shop just left switches the same text to that shop's price, so it is
        // read once before and once after.
        MapManager.Instance.MapLevelNodes[1].Nodes[0].NodeView!.ToggleActionDescriptionPanel(true);
        node.Rest();
        Assert.EndsWith(" 60 star shards.", text.ButtonDescription);
    }

    [Fact]
    public void A_sentinel_shows_another_level_and_its_die_until_the_card_is_pressed()
    {
        using var node = Visit("SentinelShop", shards: 0);
        var shop = node.Shop<SentinelShopPanel>();
        var card = shop.NewCompanionRewardInstances[1];
        for (var level = 1; level <= CompanionRewardInstance.MaxLevel; level++)
        {
            node.Click(card.RightArrow);
            node.Rest();
            Assert.Equal((level, false), (card.CurrentLevel, IsPriced()));
        }
        // The last level in the list is the one that the loop has reached, so the die shown must
        // be that level's, and not the die of the offered level 0.
        var die = card.RuntimeCompanion!.CompanionData.GetCompanionLevels()[^1].CompanionDice;
        node.Click(shop.SwitchBetweenDiceCompanionButton);
        Assert.Equal((false, true, die), (card.ShowingCompanion, card.IsShaded, card.DiceFaceInstance2Ds[0].Dice));
        node.Click(card.NameText);
        // Pressing the card ends the preview: it returns to the level that is for sale, and the
        // price is seen again.
        Assert.Equal((0, false, true), (card.CurrentLevel, card.IsShaded, IsPriced()));

        bool IsPriced() => card.ShopItemInstance!.PriceTagSceneObject.Get<CanvasGroup>()!.Alpha > 0;
    }

    [Fact]
    public void Beside_the_button_that_buys_stands_what_and_for_how_much()
    {
        using var node = Visit("SentinelShop", shards: 1000);
        var shop = node.Shop<SentinelShopPanel>();
        var bill = shop.Object.GetBelow<DialogueAntiquarianShopUI>()!.BillText;
        var card = shop.NewCompanionRewardInstances[1];

        node.Click(card.RightArrow);
        node.Click(card);
        // The arrow had moved the card to its next level, but pressing it returns to the offer.
        // The bill therefore asks 60, the price of level 0, which the player reads as Level 1.
        Assert.Equal($"{card.NameText.Text}\nLevel 1\n60", BillInWords());
        node.Click(shop.ShuffleShopItemInstance);
        Assert.Equal("Shuffle\n20", BillInWords());

        // Characters from 128 upwards are dropped, so that symbols among the words do not matter;
        // line breaks stay and separate the parts.
        string BillInWords() => new([.. bill.PlainText.Where(static letter => letter < 128)]);
    }

    private static NodeTest Visit(string shop, int shards) => new(shop, prepare: () => PlayerData.Instance.CurrentGold = shards);

    private static IEnumerable<ShopItemInstance> Wares(ForgeShopPanel shop) =>
        shop.DiceFaceInstance2DForgeShops.Select(static slot => slot.ShopItemInstance).Where(static item => item.IsShopItemInstanceActive);
}
