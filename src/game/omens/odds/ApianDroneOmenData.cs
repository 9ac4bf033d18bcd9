/*
 * Listens for dodges and pays for those of units whose meter is a CompanionCorruptionStats. In the
 * player's turn the dodges are counted, and one queued routine pays for them together; in the
 * enemies' turn each dodge fires its action at once. The two halves of the first way share
 * drawAmount: OnDodge raises it, and the routine puts it back to zero, which lets the next dodge
 * queue a new routine.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Rewards a sentinel's dodges: in one way during the player's turn, in another during the enemies'.</summary>
public sealed class ApianDroneOmenData : OnStartOfBattleOmenData
{
    /// <summary>Dodges of the player's turn that wait for their reward.</summary>
    private int drawAmount;

    /// <summary>What a reward in the player's turn costs the sentinel.</summary>
    public int DodgeDecreaseAmount { get; init; }

    public OmenLogicActionFace PlayerTurnDodgeOmenLogicActionFace { get; init; } = null!;

    public OmenLogicActionFace EnemiesTurnDodgeOmenLogicActionFace { get; init; } = null!;

    public override IReadOnlyList<BattleAction> FurtherBattleActions =>
        [PlayerTurnDodgeOmenLogicActionFace.ActionFace.BattleAction!, EnemiesTurnDodgeOmenLogicActionFace.ActionFace.BattleAction!];

    private static DodgeEffect DodgeEffect => EffectsList.Instance.DodgeEffect;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        drawAmount = 0;
        Subscribe(ZaroveOmensHandler.Instance.OnDodgeOmenActions, OnDodge);
    }

    public override string OmenConvertedDescription() =>
        Lines(
            Texts.Format(
                OmenIDDescription,
                Clause(PlayerTurnDodgeOmenLogicActionFace.ActionFace),
                Texts.GetLocalizedThenDecreaseThatSentinelEffect(DodgeEffect, DodgeDecreaseAmount),
                Clause(EnemiesTurnDodgeOmenLogicActionFace.ActionFace)
            ),
            GetStartOfBattleFormatedDescription()
        );

    /// <summary>A battle that ended before a reward was paid must not keep the next one from being queued.</summary>
    protected override void StartOfBattleOmenAction()
    {
        drawAmount = 0;
        base.StartOfBattleOmenAction();
    }

    private static string? Clause(ActionFace face) =>
        LanguagesIndexes.RemoveLastIfDotOrComma(face.BattleAction!.GetActionDescription(face.ActionValue)).LowercaseFirst();

    private void OnDodge(SceneObject unit)
    {
        if (unit.Corruption is not CompanionCorruptionStats)
            return;
        if (TurnManager.IsPlayerTurn)
        {
            drawAmount++;
            // Only the first dodge queues the routine; those that follow before it runs just raise
            // the count. Three dodges with a value of 2 thus give one cast of 6.
            if (drawAmount == 1)
            {
                GameStateManager.Instance.ActionsQueueState.EnqueueAction(ActivateOmenRoutine());
            }
            PopUp();
            // The sentinel pays for each dodge at once, though the reward still waits in the
            // queue.
            unit.Effects.IsEffectActiveAndDecreaseEffect(DodgeEffect, DodgeDecreaseAmount);
        }
        else if (TurnManager.Instance.CurrentTurn == TurnManager.Instance.EnemyTurn)
        {
            // A dodge in a phase that is neither side's turn earns nothing.
            PopUp();
            EnemiesTurnDodgeOmenLogicActionFace.Activate();
        }
    }

    private IEnumerator ActivateOmenRoutine()
    {
        PopUp();
        var face = PlayerTurnDodgeOmenLogicActionFace.ActionFace;
        // The logic is called directly because the face's own Activate would pass the value
        // without the count.
        PlayerTurnDodgeOmenLogicActionFace.OmenLogic.ActivateOmen(face.BattleAction, face.ActionValue * drawAmount);
        // Cleared only after the product is taken. If it stayed, the next dodge would not bring it
        // to 1, and no routine would be queued for the rest of the battle.
        drawAmount = 0;
        yield return Wait.EndOfStep;
    }
}
