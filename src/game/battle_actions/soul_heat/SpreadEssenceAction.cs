/*
 * Copies the target's amount of one effect onto the other active units when the heat reaches the
 * face's value, and casts the second action on the target below that. The base class picks the
 * tier and spends the heat; the spreading runs when the visual lands.
 */
namespace Ondrel.BattleActions;

/// <summary>From the heat that its face says, everybody else gains what the target has of an effect.</summary>
public sealed class SpreadEssenceAction : MultipleSoulHeatTierAction
{
    public Effect EffectToSpread { get; init; } = null!;

    public float VfxDelay { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new SpreadEssenceCustomDescription();

    public override bool CheckCondition(SceneObject target, int actionValue)
    {
        Player?.ShowEffect(PlayerEffectsList.Instance.DistortionHieroglyph);
        // Below the asked heat the second action is cast, so the target needs no effect. From that
        // heat on, there must be something to spread.
        return GetSoulHeatAmountToUse() < actionValue || target.Effects.IsEffectActiveGetAmount(EffectToSpread) > 0;
    }

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        CastOnUnitByValue(() => Spread(target), target, amount, source);

    private void Spread(SceneObject target) => ShowThenLand(VfxDelay, () => ShowOn(target), () => DefaultCast(target));

    private void DefaultCast(SceneObject target)
    {
        States.TryEnterNoInteractionState();
        // Read once on landing, before the loop. A target with 3 keeps its 3, and each other unit
        // gains 3; at zero nothing is added.
        var amount = target.Effects.ShowEffectGetAmount(EffectToSpread);
        foreach (var unit in CurrentActiveUnits.Instance.GetCurrentActiveUnits())
            if (amount > 0 && unit != target)
                unit.Effects.AddEffect(EffectToSpread, amount);
        States.TryEnterChooseActionState(WaitForFramesType.ThreeFrames);
    }
}
