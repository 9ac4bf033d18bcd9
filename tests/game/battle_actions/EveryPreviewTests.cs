/*
 * Holds the amount that an action's description promises against what its cast changes. Try builds
 * a battle, reads the promise from the text, takes Measure before and after the cast and throws if
 * the difference isn't the promise. An action with dice logic is cast from the hand; one without
 * is rolled by the enemy and set off by ending the turn. Both happen with and without visual
 * effects.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The line "Now: …" of every action that has one is held against what its cast then does.</summary>
public sealed partial class EveryPreviewTests : EveryActionTests
{
    private protected override bool IsCastSo(BattleAction action) => action.BaseBattleActionData?.PreviewDescription is not null;

    private protected override void Try(BattleAction action)
    {
        Try(action, withEffects: true);
        Try(action, withEffects: false);
    }

    private static void Try(BattleAction action, bool withEffects)
    {
        var logic = action.GetDiceActionLogic(2);
        var face = new ShownFace(action.Name, FurnishedBattle.ValueFor(action, (ActionLogic?)logic ?? action.EnemyActionLogic!));
        // For the player, the bag is filled with a die that shows the action if the game has one,
        // else it keeps its plain dice.
        using var battle = logic is null
            ? Arena.With("Vevuvu").Corrupted(2, of: 40).AgainstDummy(rolls: face)
            : FurnishedBattle.ToCast(face, FurnishedBattle.CharacterFor(action), FurnishedBattle.DiceWith(action).FirstOrDefault());
        battle.Do(() => VFXHandler.Instance.SetVFXDisabled(!withEffects));
        // Whether the die goes to its pile or is eaten, it does what it has said.
        battle.Give(battle.Enemy, "DiceGorgerEffect", 1);
        // Given before the text is read and before the first measurement, so that the preview has
        // to reckon with them and they aren't taken for the cast's own doing.
        battle.Give(battle.Player, "EmpowerEffect", 1).Do(static () => EvilSoulHeat.Instance.ModifyEvilSoulHeat(3));
        var before = Measure(battle, action);
        var die = logic is null ? battle.DieOf(battle.Enemy) : battle.Hand[0];
        var own = die.ActionFace.BattleAction!;
        var text = own.BaseBattleActionData!.GetActionDescription(new(own, die.ActionFace.Amount) { Dice = die.Dice });
        // The preview is the last line from "Now: " on that isn't the bare "Exhaust.".
        var preview = text[text.IndexOf("Now: ", StringComparison.Ordinal)..].Split('\n').Last(static line => line != "Exhaust.");
        // The numbers are multiplied, as in blows times amount: "3(2+1)" and then "2" promise 6,
        // since the lookbehind skips the parts in brackets. A preview without a number promises 1.
        var promised = Number()
            .Matches(preview)
            .Aggregate(1, static (all, number) => all * int.Parse(number.Value, CultureInfo.InvariantCulture));

        if (logic is null)
            battle.EndTurn();
        else
            battle.Cast(Move.Find(battle.Hand[0]).OrderByDescending(move => move.Target == battle.Enemy).First());

        // Measure negates what a cast lowers, such as an enemy's corruption, so a cast that works
        // gives a positive difference.
        var done = Measure(battle, action) - before;
        // A promise of 0 fails even if it's kept, since a cast that does nothing would prove
        // nothing.
        if (done != promised || promised == 0)
            throw new ArenaException($"\"{preview}\" and it did {done}{(withEffects ? "" : " without visual effects")}");
    }

    /// <summary>What the action's preview speaks of, as a number that the cast raises.</summary>
    private static int Measure(Arena battle, BattleAction action) =>
        action switch
        {
            ChainedChantingAction => battle.Amount(battle.Player, "ChantingEffect"),
            ConjureAction => PlayerDiceHolder.Instance.CosmicOrbCastedAmount,
            DrawAction => -PlayerDiceHolder.Instance.DrawPool.GetDicesAmount(),
            SearingRitualAction => battle.Amount(battle.Enemy, "ReliefEffect"),
            { BaseBattleActionData.OtherAction: DefaultEffectAction gain } => battle.Amount(battle.Player, gain.Effect.Name),
            { EnableEnemyLogics: true } => CorruptionOf([battle.Player]),
            MadnessSurgeAction => CorruptionOf(CurrentActiveUnits.Instance.GetCurrentActiveUnits()),
            SandstormAction => -CorruptionOf(battle.Enemies),
            // The enemy that they are aimed at takes a blow of its own too.
            ClarityWhirlwindAction or DazzlingLightAction => -CorruptionOf([battle.Enemies[1]]),
            _ => -CorruptionOf([battle.Enemy]),
        };

    private static int CorruptionOf(IEnumerable<SceneObject> units) => (int)units.Sum(static unit => unit.Corruption.CurrentCorruption);

    /// <summary>Of "3(2+1)" only the 3.</summary>
    [GeneratedRegex(@"(?<![(+\d])\d+")]
    private static partial Regex Number();
}
