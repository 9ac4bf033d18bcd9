/*
 * Checks the drafts that open a modified run: what is offered, how many dice are gained, and what
 * happens when a draft is left, skipped or clicked too often. ModifiedRun plays the game forward
 * until a condition holds, and the tests then read the open panel or the collected dice. There are
 * two kinds of panel, the sealed pool and the ordinary choice of dice, and IsDrafting is true for
 * either.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class DraftTests
{
    /// <summary>
    /// Polled while the run moves on. A panel that does not exist yet counts as closed instead of
    /// failing.
    /// </summary>
    private static bool IsDrafting => SealedPoolBot.Panel is { IsOpened: true } || NodeTest.DicePanel is { IsOpen: true };

    /// <summary>
    /// The third row begins with eight dice from ReliableEight. These survive leaving the draft,
    /// and the pool adds its eight to make 16.
    /// </summary>
    [Theory]
    [InlineData(0, 10, "CustomizedOpening")]
    [InlineData(0, 8, "SealedPool")]
    [InlineData(8, 16, "ReliableEight", "SealedPool")]
    public void A_draft_that_is_left_begins_anew_with_the_same_dice(int kept, int drafted, params string[] modifiers)
    {
        using var run = new ModifiedRun(modifiers).Until(static () => IsDrafting);
        var first = Shown();
        // Leaves after three picks. The picks must be gone when the run continues, but the offer
        // must be the same, so leaving cannot be used to see other dice.
        run.PlayUntil(() => ModifiedRun.Dice.Count == kept + 3).Continue().Until(static () => IsDrafting);
        Assert.Equal(kept, ModifiedRun.Dice.Count);
        Assert.Equal(first, Shown());
        run.ToMap();
        Assert.Equal(drafted, ModifiedRun.Dice.Count);

        static List<string> Shown() => SealedPoolBot.Panel?.Dices.ConvertAll(static die => die.Name) ?? NodeTest.Shown();
    }

    [Theory, InlineData("CustomizedOpening", 20), InlineData("SealedPool", 16)]
    public void Stellar_paradox_copies_what_is_picked_from_any_draft(string draft, int dice)
    {
        using var run = new ModifiedRun(draft, "StellarParadox").ToMap();
        Assert.Equal(dice, ModifiedRun.Dice.Count);
    }

    [Fact]
    public void The_sealed_pool_keeps_to_the_only_chest_and_gives_no_ninth_die()
    {
        using var run = new ModifiedRun("OnlyRiskyChests", "SealedPool").Until(static () => IsDrafting);
        var panel = SealedPoolBot.Panel!;
        Assert.Equal(Enumerable.Repeat("Risky", 20), panel.Dices.Select(static die => die.DiceTier.Name));
        var card = (DicePreviewSealedPool)panel.DicePreviews[0];
        // The pool holds 20 dice and eight may be taken, so the ninth click on the same card must
        // do nothing and leave 12.
        for (var click = 0; click < 9; click++)
            card.DiceChosen();
        run.Until(static () => ModifiedRun.IsOnMap);
        Assert.Equal((8, 12), (ModifiedRun.Dice.Count, DraftDiceRunModifier.PlayerAllDiceTemporary.GetDicesAmount()));
        Assert.True(panel.IsDestroyed);
    }

    [Fact]
    public void A_player_who_skips_the_whole_draft_can_continue_and_fight_without_a_die()
    {
        using var run = new ModifiedRun("TheChosenPool", "TaintedBag").PlayUntil(static () => ModifiedRun.IsOnMap, skill: "ascetic");
        run.Continue().Until(static () => ModifiedRun.IsOnMap);
        Assert.Empty(ModifiedRun.Dice);
        // Waits for a free turn, for its end and for the next one, which shows that a full round
        // passes without any dice.
        run.PlayUntil(static () => BattleBot.IsFree).PlayUntil(static () => !BattleBot.IsFree).PlayUntil(static () => BattleBot.IsFree);
    }

    [Fact]
    public void A_pick_from_the_sealed_pool_keeps_the_page_for_as_long_as_there_is_one()
    {
        using var run = new ModifiedRun("SealedPool").Until(static () => IsDrafting);
        var panel = SealedPoolBot.Panel!;
        for (var page = 0; page < 3; page++)
            panel.GoToNextPage();
        // Three pages on, the first die shown is number 15, at five a page. Four picks leave 16
        // dice and the page still has one; the fifth leaves 15, numbers 0 to 14, so the view falls
        // back to 10.
        foreach (var firstShown in (int[])[15, 15, 15, 15, 10])
        {
            ((DicePreviewSealedPool)panel.DicePreviews[0]).DiceChosen();
            Assert.Equal(firstShown, panel.FirstShown);
        }
    }

    [Fact]
    public void The_offers_are_counted_and_the_draft_is_named_until_it_ends()
    {
        using var run = new ModifiedRun("CustomizedOpening").Until(static () => IsDrafting);
        run.Do(static gestures => gestures.Wait(30));
        Assert.Equal(("Choose a die (1 of 10)", "Customized Opening"), Read());
        run.PlayUntil(static () => ModifiedRun.Dice.Count == 2).Do(static gestures => gestures.Wait(30));
        Assert.Equal(("Choose a die (3 of 10)", "Customized Opening"), Read());
        // The next offer after the map no longer belongs to the draft, so its caption must be
        // empty.
        run.ToMap().PlayUntil(static () => IsDrafting).Do(static gestures => gestures.Wait(30));
        Assert.Equal("", Read().Caption);

        static (string Heading, string Caption) Read() => (TextOf<OfferNumber>(), TextOf<DraftCaption>());

        static string TextOf<T>()
            where T : Component => NodeTest.DicePanel!.Object.GetBelow<T>()!.Object.Get<Label>()!.Text;
    }

    [Fact]
    public void Only_the_opening_offers_cannot_be_skipped()
    {
        using var run = new ModifiedRun("CustomizedOpening").Until(static () => IsDrafting);
        Assert.False(NodeTest.DicePanel!.Buttons.Skip.IsActive);
        run.ToMap().PlayUntil(static () => IsDrafting).Do(static gestures => gestures.Wait(30));
        Assert.True(NodeTest.DicePanel!.Buttons.Skip.IsActive);
    }
}
