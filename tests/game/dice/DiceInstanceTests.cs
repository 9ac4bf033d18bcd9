/*
 * Plays with dice on a full battle table: how they are picked up, which marks they show, where
 * they go when spent and what a reused one must not keep. The tests give a die of the hand a
 * certain action, act on it as the game would, and let time pass until its animations have run.
 * Marks, state and bags are then read from the same objects that the battle uses.
 */
namespace Ondrel.Tests;

/// <summary>What a die on the table shows, and what it must have forgotten when it is used again.</summary>
public sealed class DiceInstanceTests : TableTest
{
    private static DiceInstance EnemyDie => Enemies[0].DiceActivation.BasicDiceInstance!;

    [Fact]
    public void A_unit_s_die_that_comes_home_ends_the_cast()
    {
        States.SetNoInteractionState();
        // The enemy's die is made the current one by hand, so that its way home has a cast to end.
        BattleHandler.Instance.SetCurrentActionInstance(EnemyDie);
        EnemyDie.GoBackToOriginalPositionAnimation(returningToHandAfterDrag: false, callback: null);
        UntilChoice();
        Assert.Null(BattleHandler.Instance.CurrentActionInstance);
    }

    [Theory]
    [InlineData("Purify", true, DiceState.Dragged)]
    [InlineData("Purify", false, DiceState.OnHand)]
    [InlineData("Reroll", true, DiceState.OnHand)]
    public void A_pad_carries_only_an_enabled_die_that_is_aimed(string action, bool isEnabled, DiceState state)
    {
        var die = Hand[0];
        Show(die, action, 1);
        die.ToggleActionEnabled(isEnabled);
        // The result tells whether the die was picked up to be aimed.
        Assert.Equal(state == DiceState.Dragged, die.JoystickActionSelected());
        // A disabled die leaves the player choosing. An enabled Reroll is not carried, since it
        // needs no aim, yet it leaves the choice too.
        Assert.Equal((state, !isEnabled), (die.DiceState, States.IsOnChooseActionState));
    }

    [Theory]
    [InlineData("SelfCorrupt", false, "must")]
    [InlineData("Purify", true, "kept")]
    [InlineData("Purify", false, "")]
    [InlineData("Convert", false, "idle")]
    public void A_mark_without_colour_tells_what_must_be_used_what_stays_and_what_does_nothing_until_the_die_is_spent(
        string action,
        bool stays,
        string mark
    )
    {
        var die = Hand[0];
        // The rest of the hand gets the same plain action, so the cases differ only in the die
        // under test.
        foreach (var other in Hand)
            Show(other, "Purify", 1);
        Show(die, action, 1);
        die.SetDisableDiscard(stays);
        die.UpdateDiceFace(updateOutline: true);
        // Marks fade, and Marks() counts a badge only when it is nearly opaque.
        Wait(.5);
        Assert.Equal(mark, Marks());
        // In a throw, nobody knows yet what will have to be used.
        die.SetDiceState(DiceState.Rolling);
        Wait(.5);
        Assert.Equal("", Marks());
        die.SetDiceState(DiceState.FinishedRolling);
        Wait(.5);
        Assert.Equal(mark, Marks());
        die.SetDisableDiscard(false);
        // With the discard allowed again and the action disabled, even a die that had to be used
        // shows nothing.
        die.ToggleActionEnabled(false);
        Wait(.5);
        Assert.Equal("", Marks());

        // Joins all visible badges, so a second mark beside the expected one would fail the
        // comparison.
        string Marks() =>
            string.Join(
                ' ',
                die.Object.AllBelow<DieMark>()
                    .Select(static mark => mark.Object.Get<SpriteRenderer>()!)
                    .Where(static badge => badge.Alpha > .9f)
                    .Select(static badge => badge.Sprite!.Name.Replace("hand-icons/", "", StringComparison.Ordinal))
            );
    }

    [Fact]
    public void A_die_from_the_pool_has_no_slot_and_no_shine_of_its_last_life()
    {
        var die = Hand[0];
        var shine = ((DiceInstanceOutlineHandler)die.ActionInstanceOutlineHandler).Shine;
        die.DicePlacedOnDiceTargetCastSpace(new SceneObject("Slot").Add<DiceTargetCastSpaceInstance>());
        die.ActionInstanceOutlineHandler.PlayActionBrightnessAnimation();
        // The shine must really be lit before the die goes, or its absence later would prove
        // nothing.
        Until(() => shine.Alpha > .9f);
        die.DestroyDiceDisposeAction();
        // Takes objects out of the pool until this very one comes. That relies on the line before
        // having put it back.
        while (PoolHandler.Instance.GetObject(DiceTemplates.DiceInstance3D) != die.Object) { }
        die.Initialize(die.Dice, new(), Player, DiceOwnerEnum.PLAYER, hideDiceFace: false);
        Assert.Equal((null, 0), (die.DiceTargetCastSpaceInstance, shine.Alpha));
    }

    [Fact]
    public void An_anchor_that_rebounds_lies_in_the_bag_to_which_it_flies()
    {
        var die = Hand[0];
        Show(die, "PurgingAnchor", 1);
        Player.Effects.AddEffect(PlayerEffectsList.Instance.AstralReboundEffect, 1);
        PlayerEffectsList.Instance.AstralReboundEffect.CheckAstralReboundJustApplied();
        die.DisposeAction();
        // Gives the die time to fly; only then are the bags compared.
        Wait(1);
        // The single charge is used up by the rebound.
        Assert.False(Player.Effects.IsEffectActive(PlayerEffectsList.Instance.AstralReboundEffect));
        // The bag holds the model, so the question is asked with the original die and not with the
        // copy in the hand.
        Assert.Equal((true, 0), (Holder.DrawPool.HasDice(die.OriginalDice), Holder.Discard.GetDicesAmount()));
    }
}
