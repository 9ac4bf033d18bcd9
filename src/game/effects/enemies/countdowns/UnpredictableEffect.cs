/*
 * Each activation lowers the count by one, and the last step queues a routine that throws the
 * owner's dice again. ActivateEffect puts the owner into the base class's AlreadyActivated, and
 * Reroll takes the effect off and then releases the owner. In between, further activations for
 * that owner change nothing.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>At the end of the count its owner throws its dice again.</summary>
public sealed class UnpredictableEffect : RepeatingCountdownEffect
{
    public RerollAction RerollAction { get; init; } = null!;

    /// <summary>Between the turns, and in the enemies' own, the dice stay as they lie.</summary>
    private static bool CanReroll =>
        States.PreviouslyGameState != States.StartPlayerTurnState
        && States.PreviouslyGameState != States.EndPlayerTurnState
        && TurnManager.Instance.CurrentTurn != TurnManager.Instance.EnemyTurn;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        if (!CanReroll || AlreadyActivated.Contains(owner) || owner.DiceActivation.BasicDiceInstance is null)
            return UNCHANGED;
        // The amount is the one before this step: at 2 the icon blinks and 1 is left, at 1 the
        // reroll is queued and the count falls to 0.
        if (effectAmount == 1)
        {
            AlreadyActivated.Add(owner);
            Queue.EnqueueAfterAction(Reroll(owner), startsQueue: States.CurrentState != States.PrecisionActionState);
        }
        CountDown(effectAmount, owner);
        return UNCHANGED;
    }

    private IEnumerator Reroll(SceneObject owner)
    {
        yield return Wait.Frames(3);
        // The owner may have fallen since the reroll was queued. It then stays in AlreadyActivated
        // until Initialize removes it.
        if (owner.Corruption.IsDefeated())
            yield break;
        PlayEffectActivationSFX();
        var dice = owner.DiceActivation.GetDiceInstancesToRoll(ignoreDisabledActions: false);
        if (States.IsOnDrawDicesState)
            dice.ForEach(States.DrawDiceState.JoinThrowAtOnce);
        else
            RerollAction.ExternalCast(dice, RollDiceActionType.EXTERNALREROLL, owner);
        BattleHandler.Instance.PlayerEffects?.OnRerollEffects(dice.Count);
        SpawnVFXOn(owner);
        owner.Effects.RemoveEffect(this, activateFeedback: false);
        yield return Wait.Seconds(.1);
        AlreadyActivated.Remove(owner);
    }
}
