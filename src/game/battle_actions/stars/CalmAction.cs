/*
 * Multiplies the value by the number of other dice in the hand, passes the product to the wrapped
 * action in one cast, and then queues the end of the player's turn.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Casts another action for each die that is left in the hand, and ends the turn without discarding them.</summary>
public sealed class CalmAction : BattleAction
{
    public BattleAction BattleAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new CalmCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        var isInHand = BattleHandler.Instance.CurrentActionInstance is DiceInstance { DiceOwnerEnum: not DiceOwnerEnum.COMPANION };
        // With four dice in hand, one of them being cast, and a value of 2, the wrapped action
        // gets (4 - 1) * 2 = 6.
        var others = PlayerDiceManager.Instance.GetDiceInHandAmount() - (isInHand ? 1 : 0);
        BattleAction.CastTargetAmount(target, others * amount, source);
        Queue.EnqueueAfterAction(EndPlayerTurn());
    }

    private static IEnumerator EndPlayerTurn()
    {
        yield return Wait.Frames(3);
        // Set before the state is entered, so that the flag is already up by then.
        States.EndPlayerTurnState.SetCalmTriggered();
        States.SetState(States.EndPlayerTurnState);
        yield return Wait.Frames(3);
    }
}
