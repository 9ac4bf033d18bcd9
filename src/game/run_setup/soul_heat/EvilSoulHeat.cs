/*
 * Keeps a counter from 0 to 10 and ends the player's turn when it is full. Modifying and resetting
 * both go through Set, which stores a changed value, queues the end of the turn if the counter
 * stands at 10, and then raises the HUD event. The queued routine puts itself off while dice are
 * being drawn or rerolled.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The heat of the corrupted Ravavi's soul. When it boils over, the player's turn ends.</summary>
public sealed class EvilSoulHeat
{
    public const int EvilSoulHeatMaxCounter = 10;

    private const int FramesBeforeTurnEnds = 7;

    public static EvilSoulHeat Instance => World.Current.Get<EvilSoulHeat>();

    public VoidEvent OnUpdateEvilSoulHeatHUD { get; } = new();

    public int EvilSoulHeatCounter { get; private set; }

    private static GameStateManager States => GameStateManager.Instance;

    public void ModifyEvilSoulHeat(int amount) => Set(Math.Clamp(EvilSoulHeatCounter + amount, 0, EvilSoulHeatMaxCounter));

    public void ResetSoulHeat() => Set(0);

    public void ActivateOnSoulHeatHitValueEffects()
    {
        if (EvilSoulHeatCounter < EvilSoulHeatMaxCounter)
            return;
        States.ActionsQueueState.EnqueueAfterAction(EndPlayerTurn());
    }

    /// <summary>Dice that are in the air land first.</summary>
    private static IEnumerator EndPlayerTurn()
    {
        yield return Wait.Frames(FramesBeforeTurnEnds);
        if (States.IsOnDrawDicesState || States.IsOnRerollDiceState)
        {
            // Goes back into the queue instead of looping here, and marks the queue as not
            // executing.
            States.ActionsQueueState.EnqueueAfterAction(EndPlayerTurn(), startsQueue: false);
            States.ActionsQueueState.SetActionsQueueExecuting(value: false);
        }
        else
            States.SetState(States.EndPlayerTurnState);
    }

    private void Set(int counter)
    {
        // At 10, a further +3 is clamped to 10 and stops here, so no second end of turn is queued.
        if (counter == EvilSoulHeatCounter)
            return;
        EvilSoulHeatCounter = counter;
        ActivateOnSoulHeatHitValueEffects();
        OnUpdateEvilSoulHeatHUD.Raise();
    }
}
