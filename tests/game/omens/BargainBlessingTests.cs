/*
 * Checks blessings through the same singletons the game uses, so what a blessing did is read back
 * from PlayerData, PlayerCurrentOmens or ShopItem, not from the blessing itself. Each test opens
 * an Arena in a using declaration, holds blessings in it, fires the events or handlers the
 * blessings listen to, and compares the shared state afterwards. Because that state is shared,
 * values such as the shard count are read only once the arena is set up. One test builds its gift
 * by hand and calls its start and end methods directly.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Blessings that act on the run: on its star shards, its offers, and on themselves.</summary>
public sealed class BargainBlessingTests
{
    private static PlayerCurrentOmens Held => PlayerCurrentOmens.Instance;

    /// <summary>
    /// Keeps the order in which the blessings are held, so the tests can check places as well as
    /// names.
    /// </summary>
    private static IEnumerable<string> HeldNames => Held.GetOmenDataList().Select(static omen => omen.OmenID);

    [Fact]
    public void The_vault_swallows_shards_and_opens_once_in_its_place()
    {
        using var battle = Arena.With("Vevuvu").Holding("CrimsonVault", "NestEgg").Do(static () => { });
        var shards = PlayerData.Instance.CurrentGold;
        // The gain of 30 must leave no trace while the loss of 10 still counts, which is why the
        // total expected below is shards - 10 + 500.
        PlayerData.Instance.ModifyGold(30);
        PlayerData.Instance.ModifyGold(-10);
        MiscOmensHandler.Instance.CrimsonVaultReachedGroundZeroAction.Call();
        // The second call must find the vault already opened: paying twice would give shards - 10
        // + 1000.
        MiscOmensHandler.Instance.CrimsonVaultReachedGroundZeroAction.Call();
        SaveSystem.Instance.LoadOmen();
        Assert.Equal(shards - 10 + 500, PlayerData.Instance.CurrentGold);
        Assert.Equal(["DestroyedVault", "NestEgg"], HeldNames);
        // The replacement takes index 0, where the vault stood before NestEgg; appending it to the
        // end would fail here.
        Assert.Equal("DestroyedVault", Held.ActiveOmens[0].OmenData.OmenID);
    }

    [Theory]
    [InlineData(500)]
    [InlineData(0, "StellarHeritage")]
    [InlineData(1000, "StarShower")]
    public void The_vault_promises_what_it_pays_in_this_run(int shards, params string[] modifiers)
    {
        using var battle = Arena.With("Vevuvu").Under(modifiers).Holding("CrimsonVault").Do(static () => { });
        var before = PlayerData.Instance.CurrentGold;
        var offer = AssetsReference.Asset<EventAction>("ReachForVault");
        // The word "gain" before the number matters: a bare "0." would also match the end of
        // "500.", so the row for zero would prove nothing.
        Assert.EndsWith($"gain {shards}.", offer.GetEventButtonResultText("ReefRuinsOption3Result"));
        Assert.EndsWith($"gain {shards} star shards.", Held.GetOmenDataList().Single().OmenConvertedDescription());
        MiscOmensHandler.Instance.CrimsonVaultReachedGroundZeroAction.Call();
        // Both texts above and this payment are held to one number, so a modifier that changes
        // only the text or only the payment fails.
        Assert.Equal(before + shards, PlayerData.Instance.CurrentGold);
    }

    [Fact]
    public void The_fallen_star_closes_the_virtues_and_rises_after_its_third_battle()
    {
        using var battle = Arena.With("Vevuvu").Holding("FallenStar").WithVirtue(0, "Purify", 1).EndTurn();
        // Slot 0 counts as used although nothing here has cast its virtue.
        Assert.Contains(0, PlayerCurrentRunes.Instance.UsedRuneIndexes);

        var hub = StartBattleStartEndTurnOmensHandler.Instance;
        var battlesSeenByTheNext = 0;
        // This listener joins after the blessing is held. It has to count 3, so the third pass, in
        // which FallenStar is replaced, must still reach it.
        hub.EndOfBattleOmenActions.Add(() => battlesSeenByTheNext++);
        hub.RestartOmensEndOfBattle();
        hub.RestartOmensEndOfBattle();
        // Two battles leave the star as it was; the swap is due on the third call and not before.
        Assert.Equal(["FallenStar"], HeldNames);
        hub.RestartOmensEndOfBattle();
        Assert.Equal(["RisingStar"], HeldNames);
        Assert.Equal(3, battlesSeenByTheNext);
        Assert.False(PlayerCurrentRunes.Instance.PlayerHaveFallenStar);
        Assert.Equal(17, battle.Cast("Purify", 2, on: battle.Enemy).Enemy.Corruption.CurrentCorruption);
    }

    [Theory]
    [InlineData("VeduzusGift", 5, 7)]
    [InlineData("ZavezsGift", 7, 5)]
    public void A_gift_lowers_the_prices_of_its_own_shop_rounded_down(string gift, int forge, int sentinel)
    {
        using var battle = Arena.With("Vevuvu").Holding(gift).Do(static () => { });
        // Both prices start from 7 and only one may fall, so a gift that leaked into the other
        // shop would give 5 twice.
        Assert.Equal((forge, sentinel), (ShopItem.GetCostWithVeduzuDiscount(7), ShopItem.GetCostWithZavezDiscount(7)));
    }

    [Fact]
    public void A_gift_of_a_fifth_makes_a_price_of_seven_into_five_until_it_is_lost()
    {
        using var battle = Arena.With("Vevuvu").Do(static () => { });
        // With 20 percent off, 7 becomes 5.6 and is cut to 5, while 10 and 75 come out whole at 8
        // and 60. The row of 7 is the one that shows the rounding.
        VeduzusZavezGiftOmenData gift = new() { VeduzuGift = true, ActionValue = 20 };
        gift.Initialize(null);
        Assert.Equal([5, 8, 60], new[] { 7, 10, 75 }.Select(ShopItem.GetCostWithVeduzuDiscount));
        // The price methods are static and never receive the gift, so its removal has to undo what
        // Initialize set up for them.
        gift.OmenRemoved();
        Assert.Equal(7, ShopItem.GetCostWithVeduzuDiscount(7));
    }
}
