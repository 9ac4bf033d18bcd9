/*
 * Lays out the text shared by actions with a Wave requirement: subclasses supply the bonus, and
 * Describe sets it below the purifying in one of two sentence frames.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The purifying, and below it what happens with enough Wave and with too little.</summary>
public abstract class PurifyMinimunWaveCustomDescription<T> : CustomBattleActionDescription<T>
    where T : PurifyMinimunWaveBaseAction
{
    public override bool HasOwnText => false;

    /// <summary>The bonus, without a stop.</summary>
    protected abstract string GetExtraActionDescription(T action, Amount amount);

    protected override string Describe(Amount amount, T action)
    {
        var bonus = GetExtraActionDescription(action, amount);
        var purify = LineAbove(action.PurifyAction, amount);
        // Without a cost there is nothing to tell for the other case, so a WaveCost of 0 or less
        // names just the minimum and the bonus.
        if (action.WaveCost <= 0)
            return purify + Texts.Format("WaveRequirementNoCost", action.MinimunWaveAmount, bonus);
        var otherwise = Texts.Format("ThatEnemyEffect", action.WaveAmountToApply, action.WaveEffectAction.Effect.GetEffectName());
        return purify + Texts.Format("WaveRequirement", action.MinimunWaveAmount, bonus, action.WaveCost, otherwise);
    }

    protected override IEnumerable<Effect> EffectsOf(T action) => [action.WaveEffect];
}
