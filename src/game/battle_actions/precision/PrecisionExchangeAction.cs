/*
 * Lets a face be cast only if the Astrium logic accepts its value, then runs the precision.
 */
namespace Ondrel.BattleActions;

/// <summary>A precision that needs Astrium, and spends it.</summary>
public sealed class PrecisionExchangeAction : PaidPrecisionAction
{
    public BattleActionWithMinimumAstriumAction PrecisionExchangeLogicAction { get; init; } = null!;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        PrecisionExchangeLogicAction.CheckAstriumAmount(actionValue);

    public override void CastAmount(int amount, SceneObject? source)
    {
        HandOverDie();
        PrecisionAction.Cast(source);
        // The precision has only queued its wait by now, so this runs before the panel opens.
        PrecisionExchangeLogicAction.CheckAstriumCost();
    }
}
