namespace Ondrel.BattleActions;

/// <summary>Purifies one unit, the more the more it has of an effect.</summary>
public sealed class PurifyEffectBasedAction : EffectScaledPurifyAction
{
    /// <summary>Added to every blow, so that the action needs no enemy with the effect.</summary>
    public int BasePurifyAmount { get; init; }

    /// <summary>A unit without the effect counts as having one step of it.</summary>
    public bool BasePurifyAmountIsAmount { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new PurifyEffectBasedCustomDescription();

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        BasePurifyAmount > 0 || CurrentCorruptedAnimals.Instance.IsAnyEnemyWithEffect(Effect);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        var purifyAmount = Scale(target, amount, BasePurifyAmountIsAmount) + BasePurifyAmount;
        ShowThenLand(VfxDelay, () => ShowOn(target), Land);

        void Land()
        {
            PurifyAction.CastTargetAmount(target, purifyAmount, source);
            CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        }
    }
}
