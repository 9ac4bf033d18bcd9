/*
 * Multiplies the face's value by the heat counter and casts the inner action on one target with
 * the product. The counter is the player's heat or the evil one, as the base class is set up.
 */
namespace Ondrel.BattleActions;

/// <summary>Casts its action by the face's value for each point of heat.</summary>
public sealed class SoulHeatBasedAction : SoulHeatCountingAction
{
    public BattleAction BattleAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new SoulHeatBasedCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) => BattleAction.Deals(kind);

    public int GetAmount(int amount) => amount * Counter;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        SoulHeat.Instance.SoulHeatCounter > 0;

    /// <summary>
    /// A face without a value counts as 1, so the inner action gets the heat itself.
    /// </summary>
    public override void CastTarget(SceneObject target, SceneObject? source) => CastTargetAmount(target, 1, source);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        PlaySFX();
        SpawnVFXOn(target);
        BattleAction.CastTargetAmount(target, GetAmount(amount), source);
        // Reset only after the amount was worked out from the counter: value 3 at heat 4 casts 12,
        // then the heat goes.
        if (ResetSoulHeatAfterUse)
            ResetCounter();
    }
}
