/*
 * Checks effects whose timing hangs on the end of a turn: some wait for the next one, some are
 * lent for this one and taken back, some change the next draw. A test casts or gives the effect,
 * calls EndTurn to play the enemy's part and reach the player's next turn, and then compares
 * amounts, hand size or corruption. The enemy's roll is fixed where its turn could disturb the
 * result or has to cause it. The last test leaves battles aside and goes through the dice of a
 * whole world.
 */
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Effects that wait for the next turn, or last only for this one.</summary>
public sealed class TurnEffectTests
{
    [Fact]
    public void Frenzy_doubles_for_exactly_the_next_turn()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(30, rolls: new("Purify", 1));
        battle.Cast("Frenzy", on: battle.Player);
        // The same Purify 3 is cast in three turns: 3 in the turn of the Frenzy, 6 in the next,
        // and 3 again after it.
        foreach (var left in (ReadOnlySpan<int>)[27, 21, 18])
        {
            battle.Cast("Purify", 3, on: battle.Enemy);
            Assert.Equal(left, battle.Enemy.Corruption.CurrentCorruption);
            battle.EndTurn();
        }
    }

    [Theory]
    [InlineData("Inspired", "EmpowerEffect")]
    [InlineData("GlimmeringBreeze", "DodgeEffect")]
    public void A_loan_that_a_solstice_has_doubled_is_taken_back_whole(string action, string effect)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        battle.Give(battle.Player, "BloodySolsticeActiveEffect", 1).Cast(action, 3, on: battle.Player);
        // The loan of 3 has become 6, so taking back the 3 named by the cast would leave 3 behind.
        Assert.Equal(6, battle.Amount(battle.Player, effect));
        Assert.Equal(0, battle.EndTurn().Amount(battle.Player, effect));
    }

    [Fact]
    public void A_breeze_that_dies_down_takes_no_dodge_that_a_blessing_always_leaves()
    {
        using var battle = Arena.With("Zarove").Holding("ApianLamp").AgainstDummy();
        battle.Cast("GlimmeringBreeze", 40, on: battle.Player);
        // Part of the dodge is gone before the loan of 40 falls due. Taking back the full 40 must
        // still stop at the 10 that the lamp keeps.
        battle.Do(() => battle.Player.Effects.DecreaseEffect(EffectsList.Instance.DodgeEffect, 6)).EndTurn();
        Assert.Equal(10, battle.Amount(battle.Player, "DodgeEffect"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Hammerhead_Will_empowers_after_a_sunken_curse_has_taken_its_part_seen_or_not(bool areEffectsOff)
    {
        using var battle = Arena.With("Vizuvodad").AgainstDummy();
        battle.Do(() => VFXHandler.Instance.SetVFXDisabled(areEffectsOff));
        battle.Give(battle.Player, "HammerheadWillEffect", 2).Give(battle.Player, "SunkenCurseEffect", 1).EndTurn();
        // The curse takes 1 at the end of the turn. Had the Will given its 2 before that, 1 would
        // be left. Both settings are tried, since hidden effects could change the order in which
        // the two settle.
        Assert.Equal(2, battle.Amount(battle.Player, "EmpowerEffect"));
    }

    [Fact]
    public void A_hurricane_pays_each_dodge_with_a_die_now_or_in_the_next_draw()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(rolls: new("Corrupt", 1));
        var usual = battle.Hand.Count;
        // The dodge in this first enemy turn adds no die to the next hand, as the count further
        // down shows.
        battle.Give(battle.Player, "AutoDodgeEffect", 1).Cast("Hurricane", on: battle.Player).EndTurn();
        battle
            .Cast("Purify", 1, on: battle.Enemy)
            .Do(() =>
            {
                for (var i = 0; i < 3; i++)
                {
                    // One automatic dodge is given for each corruption, so each of the three
                    // attacks is dodged and pays one die at once.
                    battle.Player.Effects.AddEffect(PlayerEffectsList.Instance.AutoDodgeEffect, 1);
                    battle.Player.Corruption.Corrupt(1);
                }
            });
        // One die went on the Purify and three came from the dodges.
        Assert.Equal(usual - 1 + 3, battle.Hand.Count);
        battle.Give(battle.Player, "AutoDodgeEffect", 1).EndTurn();
        // A dodge in the enemy's turn cannot pay at once, so its die comes with the next draw, and
        // the hurricane ends there.
        Assert.Equal(usual + 1, battle.Hand.Count);
        Assert.False(battle.Player.Effects.IsEffectActive(PlayerEffectsList.Instance.HurricaneActiveEffect));
    }

    /// <summary>Each purifying warms the soul by 1, and the wager is on 2.</summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(3, 1)]
    [InlineData(3, 1, true)]
    public void A_bloody_solstice_doubles_a_turn_and_takes_a_heart_unless_the_heat_is_right(
        int casts,
        int heartsLost,
        bool missesEnemies = false
    )
    {
        using var battle = Arena.With("Ravavi").AgainstDummy(30, rolls: new("EnemyStunned", 1));
        battle.Cast("BloodySolstice", 2, on: battle.Player).EndTurn();
        // The doubling arrives some time after the turn has ended, and purifying before it would
        // count singly.
        battle.Until(() => battle.Amount(battle.Player, "BloodySolsticeActiveEffect") == 2);
        var hearts = PlayerData.Instance.CurrentPlayerHearts;
        for (var i = 0; i < casts; i++)
            battle.Cast("Purify", 2, on: battle.Enemy);
        // Each Purify 2 is doubled to 4, so two casts leave 22 and three leave 18.
        Assert.Equal(30 - 4 * casts, battle.Enemy.Corruption.CurrentCorruption);
        if (missesEnemies)
            battle.Give(battle.Player, "HourglassMirageEffect", 1);
        // The hearts are settled when this turn ends, so they were noted after the solstice began
        // and are compared after this call.
        battle.EndTurn();
        Assert.Equal(hearts - heartsLost, PlayerData.Instance.CurrentPlayerHearts);
        Assert.Equal(0, battle.Amount(battle.Player, "BloodySolsticeActiveEffect"));
    }

    [Fact]
    public void Paralyze_shrinks_one_turns_draw_by_its_whole_amount_and_no_draw_before_it()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(rolls: new("EnemyParalyze", 1));
        var usual = battle.Hand.Count;
        // Draw costs one die and brings one, so an unchanged hand shows that the 2 of paralysis
        // did not touch a draw within the turn.
        battle.Give(battle.Player, "ParalyzeEffect", 2).Cast("Draw", 1);
        Assert.Equal(usual, battle.Hand.Count);
        battle.EndTurn();
        // The enemy's roll adds 1 to the 2 before the draw, so three dice are missing and the
        // effect is used up. The next turn brings a fresh 1 and costs one die.
        Assert.Equal((usual - 3, 0), (battle.Hand.Count, battle.Amount(battle.Player, "ParalyzeEffect")));
        Assert.Equal(usual - 1, battle.EndTurn().Hand.Count);
    }

    /// <summary>
    /// 2 of one's own and 3 lent make 5. The first two actions take back the 3, while the curse
    /// takes just 1 and leaves 4.
    /// </summary>
    [Theory]
    [InlineData("Inspired", "EmpowerEffect", 2)]
    [InlineData("GlimmeringBreeze", "DodgeEffect", 2)]
    [InlineData("SunkenCurse", "EmpowerEffect", 4)]
    public void What_was_lent_is_taken_back(string action, string effect, int left)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(rolls: new("Purify", 1));
        battle.Give(battle.Player, effect, 2).Cast(action, 3, on: battle.Player);
        Assert.Equal(5, battle.Amount(battle.Player, effect));
        Assert.Equal(left, battle.EndTurn().Amount(battle.Player, effect));
    }

    /// <summary>
    /// The row of 70 lends more than the 60 already owned, so a return that is reckoned wrongly
    /// would reach into them.
    /// </summary>
    [Theory]
    [InlineData("Inspired", "EmpowerEffect", 3)]
    [InlineData("GlimmeringBreeze", "DodgeEffect", 3)]
    [InlineData("GlimmeringBreeze", "DodgeEffect", 70)]
    public void A_loan_costs_nothing_of_ones_own(string action, string effect, int lent)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(rolls: new("Purify", 1));
        battle.Give(battle.Player, effect, 60).Give(battle.Player, "HollowSkinEffect", 1).Cast(action, lent, on: battle.Player);
        Assert.Equal(60, battle.EndTurn().Amount(battle.Player, effect));
    }

    [Theory]
    [InlineData("SuperpositionedEffect", "Confuse")]
    [InlineData("CorruptedConvertEffect", "Corrupt")]
    [InlineData("DazedEffect", "RandomPurify")]
    public void A_converting_effect_spends_one_point_on_each_die_drawn(string effect, string becomes)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(rolls: new("Purify", 1));
        battle.Give(battle.Player, effect, 2).EndTurn();
        // Counts by the first face of each die. This works as long as the usual hand has no die
        // that already starts with the converted action.
        Assert.Equal(2, battle.Hand.Count(die => die.Dice.GetDiceFaces()[0].BattleAction!.Name == becomes + "Action"));
        Assert.Equal(0, battle.Amount(battle.Player, effect));
    }

    [Fact]
    public void Whatever_purifies_or_corrupts_on_a_players_die_has_a_confusing_twin()
    {
        using var world = Game.NewWorld(1);
        // The world has to be entered while its assets are used. It is left before it is disposed,
        // since using declarations end in reverse order.
        using var _ = world.Enter();
        Expect.None(
            world
                .Assets.All<PlayerDice>()
                .SelectMany(static die => die.GetDiceFaces())
                .SelectMany(static face => new[] { face.BattleAction, face.SecondBattleAction })
                .Distinct()
                .Where(static action =>
                    action is PurifyAction or CorruptAction && SuperpositionedEffect.GetConvertedBattleAction(action) is not ConfuseAction
                )
                .Select(static action => action!.Name)
        );
    }
}
