/*
 * Casts actions directly through their own methods or through an Arena battle, and compares faces,
 * corruption, hand size or counters afterwards. Where a switch matters, a test builds the action
 * itself with that property set, so the shared assets stay as they are; otherwise Action fetches
 * the asset by its short name. Calls that start game routines go through battle.Do, and its
 * callback can hold assertions that must be true before the routines have finished. The battle is
 * disposed at the end of each test.
 */
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>What the switches of an action's asset change, and the ways in which blessings and effects cast it.</summary>
public sealed class ActionOptionTests
{
    private static GameStateManager States => GameStateManager.Instance;

    private static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;

    /// <summary>
    /// No die is selected before the cast, so the action falls back on the hand: the own die turns
    /// to purifying in both rows. The enemy's die follows only with ConvertEverything.
    /// </summary>
    [Theory]
    [InlineData(false, "CorruptAction")]
    [InlineData(true, "PurifyAction")]
    public void A_convert_without_a_choice_takes_the_hand_and_other_dice_only_when_told(bool convertEverything, string enemyFace)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(rolls: new("Corrupt", 2));
        var own = battle.Show(battle.Hand[0], new("Corrupt", 1));
        var convert = convertEverything
            ? new ConvertAction { InteractWithCorruptAction = true, ConvertEverything = true }
            : Action("Manipulate");
        battle.Do(() => convert.Cast(battle.Player));
        Assert.Equal("PurifyAction", own.ActionFace.BattleAction!.Name);
        Assert.Equal(enemyFace, battle.DieOf(battle.Enemy).ActionFace.BattleAction!.Name);
    }

    /// <summary>
    /// The value becomes 5 in both rows; only the count of enhanced dice tells them apart, 1 for an
    /// ordinary enhancement and 0 with AmplifyInsight.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void Insight_is_never_counted_as_an_enhancement(bool amplifyInsight, int counted)
    {
        using var battle = Arena.With("Vevuvu");
        var die = battle.Show(battle.Hand[0], new("Purify", 1));
        var enhance = new EnhanceAction { NewActionValue = 5, AmplifyInsight = amplifyInsight };
        enhance.DiceSelected(die);
        battle.Do(() => enhance.Cast(battle.Player));
        Assert.Equal(5, die.ActionFace.ActionValue);
        Assert.Equal(counted, Holder.EnhancedDiceAmount);
    }

    /// <summary>With a visual effect, these actions end only once it has been seen.</summary>
    [Theory]
    [InlineData("Insight", "Purify", "PurifyAction", 5)]
    [InlineData("BrightEnhancement", "Purify", "PurifyAction", 8)]
    [InlineData("Convert", "Corrupt", "PurifyAction", 1)]
    public void Chosen_dice_light_up_and_the_player_may_go_on(string action, string before, string after, int value)
    {
        using var battle = Arena.With("Vevuvu");
        DiceInstance[] dice = [battle.Show(battle.Hand[0], new(before, 1)), battle.Show(battle.Hand[1], new(before, 1))];

        // Makes sure that the visual effect is on, because the end of the action depends on it and
        // the test would otherwise take another path.
        Assert.True(Action(action).IsVFXEnabled());
        battle.Cast(action, 2, choosing: dice);
        Assert.All(dice, die => Assert.Equal((after, value), (die.ActionFace.BattleAction!.Name, die.ActionFace.ActionValue)));
        // Asked after the cast, this shows that the action has let go of both dice and the cast
        // button would be turned off.
        Assert.True(((ChooseDiceAction)Action(action)).DiceDeselectedTurnOffCastButton());
    }

    [Theory]
    [InlineData("SandstormAction")]
    [InlineData("PurgingEruptionAction")]
    [InlineData("LacertianBeamAction")]
    [InlineData("MadnessSurgeAction")]
    public void A_storm_is_heard_until_its_last_strike(string name)
    {
        using var battle = FurnishedBattle.ToCast(new(name, 2), name == "SandstormAction" ? "Ravavi" : "Vevuvu");
        var storm = battle.World.Assets.Find<BattleAction>(name)!.BaseBattleActionData!;
        // A missing sound gives null, and `null > 0` is false, so the action must really have a
        // looping sound. Otherwise the silence checked at the end would prove nothing.
        Assert.True((storm.SFXWithParameter ?? storm.ActionLoopableSFX)?.LoopBeats > 0);

        battle.Cast(Move.Find(battle.Hand[0]).First());
        // Long enough for the last strike; a loop that nobody stopped would still be counted on
        // the bus.
        battle.World.Step(240);
        Assert.Equal(0, battle.World.Sounds.Bus("bus:/SFX").Count);
    }

    [Fact]
    public void A_shark_rush_casts_the_second_action_of_its_face_once_and_on_every_enemy()
    {
        using var battle = Arena.With("Vizuvodad").AgainstDummy().AgainstDummy();
        // The target gains 3 from the first action and loses 4 to the second, 20 + 3 - 4 = 19; the
        // other enemy has only the area action, 20 - 4 = 16. A second cast of the area action
        // would leave 15 and 12.
        battle.Cast(new ShownFace("SharkRush", 3, "RushAreaPurify", 4), on: battle.Enemy);
        Assert.Equal([20 + 3 - 4, 20 - 4], battle.Enemies.Select(static enemy => (int)enemy.Corruption.CurrentCorruption));
    }

    [Fact]
    public void A_draw_of_tiers_that_have_no_die_draws_nothing()
    {
        using var battle = Arena.With("Vevuvu");
        var before = battle.Hand.Count;
        // Even with the order to fill the hand, tiers without a die in the bag must end the draw
        // instead of keeping it waiting.
        var draw = new DrawAction { DrawUntilHandIsFull = true, DiceSpecificTiers = [Tier(DiceTier.Epic), Tier(DiceTier.Risky)] };
        battle.Do(() => draw.Cast(battle.Player));
        Assert.Equal(before, battle.Hand.Count);

        // Starter stands between two tiers that yield nothing, so both dice have to come from it
        // and the empty tiers must be passed over.
        draw = new() { DiceSpecificTiers = [Tier(DiceTier.Epic), Tier(DiceTier.Starter), Tier(DiceTier.Risky)] };
        battle.Do(() => draw.CastAmount(2, battle.Player));
        Assert.Equal(before + 2, battle.Hand.Count);
    }

    [Fact]
    public void A_lightning_can_go_ahead_of_those_that_wait()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20);
        var lightning = (PurifiedLightningAction)Action("PurifiedLightning");
        List<string> strikes = [];
        battle.Do(() =>
        {
            // All three are asked for in the same callback, before any has struck. The one cast
            // last must not end up last: "waiting" has to be third, while the order of the other
            // two is left open. Fewer than three strikes would fail on the index.
            lightning.SingleTargetCastDefault(battle.Enemy, 1, 1, battle.Player, () => strikes.Add("first"));
            lightning.SingleTargetCastDefault(battle.Enemy, 1, 1, battle.Player, () => strikes.Add("waiting"));
            lightning.SingleTargetCastDefaultBeforeMainActionRoutine(battle.Enemy, 1, 1, battle.Player, () => strikes.Add("ahead"));
        });
        Assert.Equal("waiting", strikes[2]);
    }

    [Fact]
    public void A_draw_that_answers_a_reroll_throws_its_dice_too()
    {
        using var battle = Arena.With("Vevuvu");
        var before = battle.Hand.Count;
        battle.Do(() =>
        {
            // With this flag set, the drawn die is thrown along with the two that are rerolled.
            States.DrawDiceState.OrreryBlessingTriggered = true;
            Action("Draw").CastAmount(1, battle.Player);
            ((RerollAction)Action("Reroll")).ExternalCast([battle.Hand[0], battle.Hand[1]], RollDiceActionType.REROLL, battle.Player);
            // Checked inside the callback, directly after the cast and before the world moves on.
            Assert.Equal(0, States.RerollingDiceState.RollsUnderWay);
        });
        Assert.Equal(before + 1, battle.Hand.Count);
        Assert.All(battle.Hand, static die => Assert.Equal(DiceState.OnHand, die.DiceState));
        // The drawn die is thrown but not counted: the hand grows by one, yet only the two chosen
        // dice are rerolls.
        Assert.Equal(2, Holder.RerolledDiceAmount);
    }

    [Fact]
    public void A_mod_s_action_is_cast_and_described_like_any_other()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20);
        var modded = new ModdedPurify();
        // Setup comes first, since it supplies the name "Scrub" by which the cast below asks for
        // the action.
        battle.Do(modded.SetupModdedBattleAction).World.Assets.Add(modded);
        battle.Cast("Scrub", 4, on: battle.Enemy);
        Assert.Equal(16, battle.Enemy.Corruption.CurrentCorruption);
        // The placeholder `{0}` in the description is filled with the amount asked for, here 3,
        // whatever was cast before.
        Assert.Equal("Scrub: Scrubs off 3.", $"{modded.GetActionName()}: {modded.GetActionDescription(3)}");
    }

    /// <summary>
    /// The `!` hides a missing action from the compiler, so a misspelt name shows up as null where
    /// the result is used.
    /// </summary>
    private static BattleAction Action(string name) => BattleActionsList.Instance.GetBattleAction(name)!;

    private static DiceTier Tier(string name) => World.Current.Assets.Find<DiceTier>(name)!;

    /// <summary>
    /// Only the setup is overridden. The effect comes from PurifyAction, so a cast of 4 takes 20
    /// down to 16.
    /// </summary>
    private sealed class ModdedPurify : PurifyAction
    {
        public override void SetupModdedBattleAction() =>
            SetupModdedBattleAction(
                "Scrub",
                "Scrubs off {0}.",
                BattleActionInteractionEnum.PURIFY,
                DiceActionLogicsList.DiceActionLogicEnum.DiceActionLogic_ChooseEnemy,
                Action("Purify").BattleActionSprite
            );
    }
}
