/*
 * Follows dice between the draw pool and the discard pile when actions search, draw from or add to
 * them. The tests cast through an Arena and then count what lies in each pile, since the order in
 * which a die lands and an action looks decides the result.
 */
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Actions that take certain dice out of the bag or the discard pile, or put them there.</summary>
public sealed class PileActionTests
{
    private static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;

    [Fact]
    public void A_search_that_finds_the_pile_empty_sets_no_die_aside()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        battle.Cast(new ShownFace("Purify", 1, "VoidSeek"), on: battle.Enemy);
        // The one die on the pile is the thrown die itself. It lands after the search has looked,
        // so it must not be found.
        Assert.Equal((false, 1), (battle.IsSearching, Holder.Discard.GetDicesAmount()));
    }

    [Fact]
    public void An_eaten_die_hides_none_of_the_pile_and_holds_up_no_rebound()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        // The gorger comes after Purify, so Purify reaches the pile and the die eaten is the one
        // that searches.
        battle.Cast("Purify", 1, on: battle.Enemy).Give(battle.Enemy, "DiceGorgerEffect", 1).Cast("VoidSeek");
        Assert.True(battle.IsSearching);
        battle.Pick().Give(battle.Enemy, "DiceGorgerEffect", 1).Cast("AstralRebound", 1, on: battle.Player);
        var inBag = Holder.DrawPool.GetDicesAmount();
        battle.Cast("Purify", 1, on: battle.Enemy);
        Assert.Equal(inBag + 1, Holder.DrawPool.GetDicesAmount());
    }

    [Theory]
    [InlineData(1, 5, 0, 3)]
    [InlineData(1, 0, 0, 0)]
    [InlineData(4, 5, 1, 5)]
    [InlineData(0, 5, 0, 2)]
    public void A_draw_of_three_hexes_empties_the_bag_before_the_pile(int inBag, int onPile, int leftInBag, int leftOnPile)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        battle.Do(() =>
        {
            Hex("Wound").CastAmount(inBag, null);
            Hex("DiscardPileWound").CastAmount(onPile, null);
        });
        battle.Cast("DrawHex", 3);
        // With 1 in the bag and 5 on the pile, one comes from the bag and two from the pile,
        // leaving 0 and 3. If both run out, fewer than three are drawn.
        Assert.Equal((leftInBag, leftOnPile), (HexesIn(Holder.DrawPool), HexesIn(Holder.Discard)));
    }

    [Fact]
    public void The_flight_of_a_hex_does_not_decide_its_pile()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        battle.Do(static () => new HexAction { DiceName = "WoundDie", Bag = false }.Cast(null));
        Assert.Equal((1, 0), (HexesIn(Holder.DrawPool), HexesIn(Holder.Discard)));
    }

    private static HexAction Hex(string name) => (HexAction)BattleActionsList.Instance.GetBattleAction(name)!;

    private static int HexesIn(PlayerDiceInventoryData pile) => pile.GetAllDices().Count(static die => die.DiceTier.Name == DiceTier.Hex);
}
