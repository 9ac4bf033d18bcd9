/*
 * Words actions that give, double or trigger effects. Composite actions ask their nested actions
 * for finished sentences and join them with line breaks, or lower their first letter and fit them
 * into a shared sentence. Nested actions that take the face's value receive amount.Base, so their
 * lines leave out its bonus. EffectsOf stands beside Describe and reports effects that the text
 * speaks of, so a change to one calls for a look at the other.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Two sentences, one for each.</summary>
public class GainTwoEffectsCustomDescription<T> : CustomBattleActionDescription<T>
    where T : GainTwoEffectsAction
{
    public override bool HasOwnText => false;

    /// <summary>
    /// Each override replaces the face's value for its own effect, and only null falls back, so an
    /// override of 0 counts. With a base of 3 and only the second override set to 1, the lines tell
    /// 3 and 1.
    /// </summary>
    protected override string Describe(Amount amount, T action) =>
        action.FirstEffectAction.GetActionDescription(action.FirstEffectAmountToOverride ?? amount.Base)
        + "\n"
        + action.SecondEffectAction.GetActionDescription(action.SecondEffectAmountToOverride ?? amount.Base);

    protected override IEnumerable<Effect> EffectsOf(T action) =>
        [.. action.FirstEffectAction.GetEffects(), .. action.SecondEffectAction.GetEffects()];
}

/// <summary>
/// Closes the generic class over GainTwoEffectsAction for the table of descriptions. An action with
/// more to tell derives from the generic class with its own type, as the next one does.
/// </summary>
public sealed class GainTwoEffectsCustomDescription : GainTwoEffectsCustomDescription<GainTwoEffectsAction>;

public sealed class VolatileReactionCustomDescription : GainTwoEffectsCustomDescription<VolatileReactionAction>
{
    /// <summary>
    /// The third effect has no override and takes the face's base value.
    /// </summary>
    protected override string Describe(Amount amount, VolatileReactionAction action) =>
        base.Describe(amount, action) + "\n" + action.ThirdEffectAction.GetActionDescription(amount.Base);

    protected override IEnumerable<Effect> EffectsOf(VolatileReactionAction action) =>
        [.. base.EffectsOf(action), .. action.ThirdEffectAction.GetEffects()];
}

public sealed class ApplyEffectDrawDieCustomDescription : CustomBattleActionDescription<ApplyEffectDrawDieAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// The face's value belongs to the effect alone; the number of dice comes from the action.
    /// </summary>
    protected override string Describe(Amount amount, ApplyEffectDrawDieAction action) =>
        action.EffectAction.GetActionDescription(amount.Base) + "\n" + action.DrawAction.GetActionDescription(action.DrawDiceAmount);

    protected override IEnumerable<Effect> EffectsOf(ApplyEffectDrawDieAction action) => action.EffectAction.GetEffects();
}

public sealed class CheckBrillianceCustomDescription : CustomBattleActionDescription<CheckBrillianceAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// Both outcomes are lowered because they stand inside the sentence about brilliance. The
    /// second is told with a fixed 1, whatever the face shows.
    /// </summary>
    protected override string Describe(Amount amount, CheckBrillianceAction action) =>
        LocalizationManager.Instance.GetLocalizedIfHaveLessThanOtherwiseFormatted(
            PlayerEffectsList.Instance.BrillianceEffect,
            action.ApplyEffectAction.GetActionDescription(amount.Base).LowercaseFirst(),
            action.CriticalConfuseMultiplierEffectAction.GetActionDescription(1).LowercaseFirst()
        );

    protected override IEnumerable<Effect> EffectsOf(CheckBrillianceAction action) =>
        [PlayerEffectsList.Instance.BrillianceEffect, .. action.ApplyEffectAction.GetEffects()];
}

/// <summary>Tells what happens to those who have nothing to double too.</summary>
public sealed class DoubleEffectsCustomDescription : CustomBattleActionDescription<DoubleEffectsAction>
{
    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, DoubleEffectsAction action)
    {
        // Only the first effect lends its name to the text, though EffectsOf returns the whole
        // list. An empty list would throw here.
        var name = action.ActionDoubleEffects[0].GetEffectName();
        // This piece is filled in either case but used only when there is a
        // NothingToDoubleEffectAction; it is lowered to stand inside the sentence for the target.
        var otherwise = Fill("ThatTargetEffect", action.NothingToDoubleEffectActionAmount, name).LowercaseFirst();
        var text = action.NothingToDoubleEffectAction is null ? Fill("DoubleEffect", name) : Fill("DoubleEffectOnTarget", name, otherwise);
        // The face's amount appears only in this line, so without a FortifyEffect the description
        // doesn't show it.
        return action.FortifyEffect is { } fortify ? text + "\n" + Fill("PlayerSelfEffect", amount.InText, fortify.GetEffectName()) : text;
    }

    protected override IEnumerable<Effect> EffectsOf(DoubleEffectsAction action) =>
        action.FortifyEffect is { } fortify ? [.. action.ActionDoubleEffects, fortify] : action.ActionDoubleEffects;
}

public sealed class TriggerEffectCustomDescription : CustomBattleActionDescription<TriggerEffectAction>
{
    protected override string Describe(Amount amount, TriggerEffectAction action) =>
        SmartText.Format(GetRawLocalizedDescription(action), action.Effect.GetEffectName());

    protected override IEnumerable<Effect> EffectsOf(TriggerEffectAction action) => [action.Effect];
}

public sealed class SelflessIgniteCustomDescription : CustomBattleActionDescription<SelflessIgniteAction>
{
    protected override string Describe(Amount amount, SelflessIgniteAction action) =>
        Fill("PlayerSelfEffect", amount.InText, action.Effect.GetEffectName())
        + "\n"
        + SmartText.Format(GetRawLocalizedDescription(action), action.Effect.GetEffectName());

    protected override IEnumerable<Effect> EffectsOf(SelflessIgniteAction action) => [action.Effect];
}
