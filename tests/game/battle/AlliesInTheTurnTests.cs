/*
 * Checks how sentinels, virtues, blessings and the anomaly ladder join in the turns of a battle.
 * Each test builds an arena, casts dice or ends turns through it, and then reads gauges, counters
 * or spoken lines from the game's own singletons. Where a cast can't bring about a situation, the
 * test sets a field, raises a channel or changes the state itself inside Do. Most battles start
 * from one helper that puts a turtle sentinel at the player's side.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Where the course of a battle calls on sentinels, virtues, blessings and ladders.</summary>
public sealed class AlliesInTheTurnTests
{
    /// <summary>
    /// Looked up on each use instead of being kept, so it belongs to the battle that is running.
    /// </summary>
    private static GameStateManager States => GameStateManager.Instance;

    /// <summary>A unit that another one covers can't be aimed at, and a die that must go there would keep the turn from ending.</summary>
    [Fact]
    public void On_a_full_stage_every_unit_can_be_hit()
    {
        using var battle = WithSentinel(Arena.PlainFace).WithSentinel("DartWren", rolls: Arena.PlainFace);
        battle.AgainstDummy().AgainstDummy().AgainstDummy();
        // Three dummies, two sentinels and the player make at least six targets, more than the
        // five dice of a fresh hand.
        foreach (var unit in battle.Enemies.Concat(battle.Sentinels).Append(battle.Player))
        {
            // Read before the turn may end below, so the final sum also demands that the turn
            // leaves this unit's gauge as it was.
            var before = unit.Corruption.CurrentCorruption;
            // A new turn deals new dice, without which the last targets couldn't be reached.
            if (battle.Hand.Count == 0)
                battle.EndTurn();
            battle.Cast("Corrupt", 1, on: unit);
            Assert.Equal(before + 1, unit.Corruption.CurrentCorruption);
        }
    }

    /// <summary>
    /// The die shows 1 and is left alone, and the turn's end turns it into one point of the effect
    /// on the player.
    /// </summary>
    [Fact]
    public void An_unused_requiem_die_of_a_sentinel_swells_the_song()
    {
        using var battle = WithSentinel(new("SeaRequiem", 1)).EndTurn();
        Assert.Equal(1, battle.Amount(battle.Player, "SeaRequiemEffect"));
    }

    [Fact]
    public void A_new_player_is_reminded_of_an_unused_sentinel_and_virtue_until_they_are_cast()
    {
        using var battle = WithSentinel(Arena.PlainFace).WithVirtue(0, "Purify", 1);
        List<string> said = [];
        battle.Do(() => BattleHandler.Instance.OnShowThenHideDialogueCustomizedPlayer.EventListeners += said.Add);
        // No experience and the warning not yet switched off are what make the player count as new
        // here.
        PlayerData.Instance.CurrentCharacter.CharacterProgression.CharacterXP = 0;
        PlayerData.Instance.DisableSentinelDiceTutorialRunWarning = false;
        var hover = DiceChannels.Current.OnHoverEndTurn;
        var speech = battle.Player.Get<UnitDialogue>()!;
        // Using a die from the hand doesn't answer the reminder, so it stays. Casting the
        // sentinel's die does, and takes it away.
        battle.Do(hover.Raise).Cast("Purify", 1, on: battle.Enemy);
        Assert.True(speech.IsSpeakingInPassing);
        battle.Cast(battle.DieOf(battle.Sentinels[0]), on: battle.Enemy);
        Assert.False(speech.IsSpeakingInPassing);
        battle.Do(hover.Raise);
        Assert.True(speech.IsSpeakingInPassing);
        // With both used, this last hover must add nothing, which is why two lines are expected
        // from three hovers.
        battle.Cast(battle.Virtue(0), on: battle.Enemy).Do(hover.Raise);
        // The texts come from the localization, so the test doesn't depend on their wording.
        var virtues = LocalizationManager.Instance.GetLocalizedString("VirtuesNotUsedWarning");
        var sentinels = LocalizationManager.Instance.GetLocalizedString("SentinelsDieNotUsedWarning");
        Assert.Equal([$"{sentinels}\n{virtues}", virtues], said);
    }

    [Fact]
    public void A_reminder_of_what_is_unused_goes_with_the_turn()
    {
        using var battle = WithSentinel(Arena.PlainFace);
        PlayerData.Instance.DisableSentinelDiceTutorialRunWarning = false;
        var speech = battle.Player.Get<UnitDialogue>()!;
        // Everything happens inside one Do, without a world step in between: the line has to
        // vanish with the change of state itself, not after some time.
        battle.Do(() =>
        {
            DiceChannels.Current.OnHoverEndTurn.Raise();
            Assert.True(speech.IsSpeakingInPassing);
            States.SetState(States.EndPlayerTurnState);
            Assert.False(speech.IsSpeakingInPassing);
        });
    }

    [Fact]
    public void That_the_hand_is_full_is_said_only_once_the_line_before_is_gone()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(99);
        // From five dice, the first cast leaves 5 - 1 + 2 = 6 and the second 6 - 1 + 3 = 8, which
        // is the limit. Both warnings are now due, but just the one about the limit has been
        // given.
        battle.Cast("Draw", 2).Cast("Draw", 3);
        Assert.Equal(
            (8, true, false),
            (battle.Hand.Count, PlayerData.Instance.HandLimitWarningShowedInThisRun, PlayerData.Instance.HandFullWarningShowedInThisRun)
        );
        // After the wait the first line is gone, and the next start of choosing brings the second.
        battle.Play(static hand => hand.Wait(600)).Do(BattleHandler.Instance.OnStartChooseActionState);
        Assert.True(PlayerData.Instance.HandFullWarningShowedInThisRun);
    }

    /// <summary>
    /// One die and one virtue are cast, so a virtue that also counted as a die would make the first
    /// number 2.
    /// </summary>
    [Fact]
    public void A_sentinel_s_die_counts_as_a_die_and_a_virtue_does_not()
    {
        using var battle = WithSentinel(Arena.PlainFace).WithVirtue(0, "Purify", 1);
        battle.Cast(battle.DieOf(battle.Sentinels[0]), on: battle.Enemy).Cast(battle.Virtue(0), on: battle.Enemy);
        var dice = PlayerDiceHolder.Instance;
        Assert.Equal((1, 1, 1), (dice.DiceUsedAmount, dice.VirtuesUsedAmount, PlayerData.Instance.VirtuesUsedAmount));
    }

    /// <summary>
    /// The gauge itself shows when the listeners ran: 20 before the die acted and 18 after it. A
    /// virtue that was reported would add further entries to the list.
    /// </summary>
    [Fact]
    public void Blessings_hear_of_a_die_before_and_after_it_acts_and_never_of_a_virtue()
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "Purify", 1).AgainstDummy(20);
        var enemy = battle.Enemy.Corruption;
        List<float> seen = [];
        MiscOmensHandler.Instance.OnSpecificDiceUsedBeforeCastActions.Add(_ => seen.Add(enemy.CurrentCorruption));
        MiscOmensHandler.Instance.OnSpecificDiceUsedActions.Add(_ => seen.Add(enemy.CurrentCorruption));
        battle.Cast("Purify", 2, on: battle.Enemy).Cast(battle.Virtue(0), on: battle.Enemy);
        Assert.Equal([20, 18], seen);
    }

    [Fact]
    public void A_malfunctioning_sentinel_stays_broken()
    {
        using var battle = WithSentinel(Arena.PlainFace)
            .Do(static () => RunModifiersManager.Instance.MalfunctioningSentinelsRunModifierActive = true);
        // The 99 is meant to overwhelm the sentinel, and the four turns give it time to recover.
        // It must still be among the decayed ones afterwards.
        battle.Cast("Corrupt", 99, on: battle.Sentinels[0]).EndTurn().EndTurn().EndTurn().EndTurn();
        Assert.Equal(battle.Sentinels, CurrentCompanions.Instance.DecayedCompanions);
    }

    [Fact]
    public void A_virtue_that_is_carried_when_the_queue_ends_goes_home()
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "Purify", 1);
        var virtue = battle.Virtue(0);
        // Picks the virtue up as a mouse would and lets the queue take over while it is held. That
        // it can be cast afterwards, bringing the enemy from 20 to 19, proves it is back in its
        // place.
        battle.Do(() =>
        {
            virtue.StartFollowingMouse();
            virtue.DiceDragInputComputed();
            States.SetActionsQueueState();
        });
        battle.Cast(virtue, on: battle.Enemy);
        Assert.Equal(19, battle.Enemy.Corruption.CurrentCorruption);
    }

    [Fact]
    public void High_on_the_anomaly_ladder_a_long_battle_corrupts_at_the_end_of_each_turn()
    {
        using var battle = Arena.With("Vevuvu");
        var ladder = DifficultyLevels.Instance.AnomalyLevel;
        // Counts the entries before the wanted one, which gives its position in the list. The
        // level is set to that, so the test survives a reordering of the ladder.
        var rung = ladder
            .DifficultyLevelDatas.TakeWhile(static it => it.DifficultyLevelEnum != DifficultyLevelEnum.TARGETSRECEIVECORRUPTION)
            .Count();
        battle.Do(() => PlayerData.Instance.CurrentRunAnomalyLevel = rung);
        // Ends one turn fewer than the threshold. With a threshold of 10 that would be nine turns
        // without corruption, and the tenth, ended below, brings the first point.
        for (var turn = 1; turn < ladder.TurnsToStartActivatingReceiveCorruptionAmount; turn++)
            battle.EndTurn();
        Assert.Equal(0, battle.Player.Corruption.CurrentCorruption);
        Assert.Equal(1, battle.EndTurn().Player.Corruption.CurrentCorruption);
    }

    /// <summary>A draw of more dice than the bag holds waits for the pile, and outlasts the reroll.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    [InlineData(6, false)]
    [InlineData(6, true)]
    public void A_reroll_and_a_draw_of_one_face_give_control_back_once_when_all_dice_are_home(int drawn, bool doDiceRoll)
    {
        using var battle = WithSentinel(Arena.PlainFace);
        battle.Cast(battle.Hand[0], on: battle.Enemy);
        // The toggle is phrased as a negative, hence the inversion. Both ways of rolling must give
        // control back in the same manner.
        GameplayHandler.Instance.OnNoDiceRollingToggle(!doDiceRoll);
        // Gets one entry whenever the player may choose again, telling whether the whole hand was
        // in place at that moment. Expecting exactly one true rules out both a second return and
        // an early one.
        List<bool> wereHome = [];
        States.ChooseActionState.OnStateChangeVoid.EventListeners += _ =>
            wereHome.Add(battle.Hand.All(static die => die.DiceState == DiceState.OnHand));
        battle.Cast(
            new ShownFace("Reroll", 3, "Draw", drawn),
            choosing: [battle.Hand[1], battle.Hand[2], battle.DieOf(battle.Sentinels[0])]
        );
        Assert.Equal([true], wereHome);
        // Two of five dice are spent, the plain one and this one, so 3 remain. Drawing 1 makes 4,
        // while drawing 6 would make 9 and stops at the limit of the hand.
        Assert.Equal(Math.Min(3 + drawn, PlayerDiceManager.Instance.HandLimit), battle.Hand.Count);
    }

    /// <summary>
    /// The turtle is the first sentinel added, so tests find it at index 0.
    /// </summary>
    private static Arena WithSentinel(ShownFace rolls) => Arena.With("Vevuvu").WithSentinel("BastionTurtle", rolls: rolls);
}
