/*
 * Checks blessings that interrupt, enlarge or sort a draw of dice, by looking at the hand, the
 * enemy and the state of the queue. Most tests first fix the bag with Carrying, because the number
 * of dice left in it decides how a draw ends. The aurora's panel is worked by Press, which plays
 * the gesture and lets the battle settle, so the state can be read right after it.
 */
using System.Collections;
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Blessings that step into the draw.</summary>
public sealed class DrawBlessingTests
{
    /// <summary>
    /// Rerolling takes 6 from the enemy and cancelling takes nothing. In both rows the hand is full
    /// and the boost used up once the question is answered.
    /// </summary>
    [Theory]
    [InlineData(true, 14)]
    [InlineData(false, 20)]
    public void The_aurora_holds_every_draw_until_it_is_answered_and_its_reroll_counts_as_one(bool rerolls, int left)
    {
        using var battle = Arena.With("Vevuvu").Holding("BottledAurora", "SpinningTop").AgainstDummy(20);
        battle.Give(battle.Player, "PlayerBoostEffect", 1);
        var panel = BottledAuroraBot.Panel!;
        Press(battle, panel.HideButton);
        Assert.True(panel.IsPutAside);
        Press(battle, panel.UnhideButton);
        Press(battle, rerolls ? panel.RerollButton : panel.CancelButton);
        Assert.True(BattleBot.IsFree);
        Assert.Equal((5, 0), (battle.Hand.Count, battle.Amount(battle.Player, "PlayerBoostEffect")));
        Assert.Equal(left, battle.Enemy.Corruption.CurrentCorruption);

        // A later draw in the same turn passes without a question, which returns with the next
        // turn.
        battle.Cast("Draw", 1);
        Assert.False(panel.IsAsking);
        battle.EndTurn();
        Assert.True(panel.IsAsking);
    }

    /// <summary>
    /// With ten dice the orrery finds one more to draw and the hand grows to 6. With five they are
    /// all in hand already, so it stays at 5.
    /// </summary>
    [Theory]
    [InlineData(10, 6)]
    [InlineData(5, 5)]
    public void The_aurora_asks_once_when_its_reroll_makes_the_orrery_draw_and_later_rerolls_land(int dice, int hand)
    {
        using var battle = Arena.With("Vevuvu").Holding("BottledAurora", "BrassOrrery");
        battle.Carrying(DieOf(battle, DiceTier.Safe), dice).Do(static () => { });
        var panel = BottledAuroraBot.Panel!;
        Press(battle, panel.RerollButton);
        Assert.False(panel.IsAsking);
        Assert.Equal(hand, battle.Hand.Count);

        // The cast die is spent and the rerolled one lands back in the hand, so the hand shrinks
        // by exactly one.
        battle.Cast("Reroll", 1, choosing: battle.Hand[1]);
        Assert.Equal(hand - 1, battle.Hand.Count);
        battle.EndTurn();
        Assert.True(panel.IsAsking);
    }

    /// <summary>
    /// Five dice fill the hand and one is cast, which leaves 4. The next step must already see 5,
    /// even in the row where the enemy is freed first and victory is due.
    /// </summary>
    [Theory]
    [InlineData(20)]
    [InlineData(0)]
    public void A_draw_out_of_the_queue_comes_before_the_next_step_and_before_the_victory(int corruption)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20).Carrying("WoundDie", 5);
        // With the bag empty, the draw has to shuffle first and takes long.
        battle.Cast("Purify", 1, on: battle.Player);
        var handAtNextStep = 0;
        battle.Do(() =>
        {
            battle.Enemy.Corruption.Purify(20 - corruption);
            var queue = GameStateManager.Instance.ActionsQueueState;
            queue.EnqueueAfterAction(Step(static () => AssetsReference.Asset<DrawAction>("DrawAction").CastAmount(1, null)));
            queue.EnqueueAfterAction(Step(() => handAtNextStep = battle.Hand.Count));
        });
        Assert.Equal((5, corruption == 0), (handAtNextStep, battle.IsWon));
        Assert.False(GameStateManager.Instance.ActionQueueLock);

        // An iterator runs its body when the queue first advances it, so the action does not
        // happen at the moment of queuing.
        static IEnumerator Step(Action action)
        {
            action();
            yield break;
        }
    }

    /// <summary>
    /// Four risky dice among thirty safe ones would seldom meet in one hand by chance.
    /// </summary>
    [Fact]
    public void The_sextant_takes_the_risky_dice_for_the_first_hand_only()
    {
        using var battle = Arena.With("Vevuvu").Holding("SingularitySextant");
        battle.Carrying(DieOf(battle, DiceTier.Risky), 4).Carrying(DieOf(battle, DiceTier.Safe), 30);
        Assert.Equal(4, Count(battle, DiceTier.Risky));
        Assert.True(Assert.Single(MiscOmensHandler.Instance.SingularitySextantAction).AlreadyUsed);
    }

    [Fact]
    public void The_sages_card_adds_a_die_for_each_hex_to_the_throw_that_is_under_way()
    {
        using var battle = Arena.With("Vevuvu").Holding("SagesCard");
        battle.Carrying("WoundDie", 4).Carrying(DieOf(battle, DiceTier.Balanced), 8);
        var hexes = battle.Hand.Count - Count(battle, DiceTier.Balanced);
        // Without a hex in the throw the next check would hold for a card that does nothing. Hexes
        // among the added dice count too, so two in the final hand mean seven dice.
        Assert.NotEqual(0, hexes);
        Assert.Equal(5 + hexes, battle.Hand.Count);
        Assert.False(GameStateManager.Instance.DrawDiceState.SagesCardBlessingTriggered);
    }

    /// <summary>
    /// The empty Do gives the battle the chance to act on the button before the caller looks.
    /// </summary>
    private static void Press(Arena battle, Button button) =>
        battle.Play(gestures => BottledAuroraBot.Press(gestures, button)).Do(static () => { });

    private static string DieOf(Arena battle, string tier) =>
        battle.World.Assets.All<PlayerDice>().First(die => die.DiceTier.Name == tier).Name;

    private static int Count(Arena battle, string tier) => battle.Hand.Count(die => die.Dice.DiceTier.Name == tier);
}
