using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>For one round the player purifies critically, takes double corruption, and gets a die for every dodge.</summary>
public sealed class HurricaneActiveEffect : Effect
{
    /// <summary>The dodges that the queued draw has yet to pay for.</summary>
    private int drawAmount;

    public DrawAction DrawAction { get; init; } = null!;

    public OmenLogic OmenLogic { get; init; } = null!;

    /// <summary>Outside the player's turn the die has to wait for the next draw.</summary>
    public DefaultEffectAction BoostEffectAction { get; init; } = null!;

    public OmenLogic PlayerOmenLogic { get; init; } = null!;

    public string GetDrawActionDescription() => DrawAction.GetActionDescription(1).LowercaseFirst();

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => drawAmount = 0;

    /// <summary>The player has dodged.</summary>
    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        if (!TurnManager.IsPlayerTurn)
        {
            PlayerOmenLogic.ActivateOmen(BoostEffectAction, 1);
            return effectAmount;
        }
        drawAmount++;
        if (drawAmount == 1)
            Queue.EnqueueAction(DrawRoutine());
        return effectAmount;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) => Describe(GetDrawActionDescription());

    private IEnumerator DrawRoutine()
    {
        OmenLogic.ActivateOmen(DrawAction, drawAmount);
        drawAmount = 0;
        yield return Wait.EndOfStep;
    }
}
