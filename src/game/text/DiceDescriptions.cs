/*
 * Builds the sentences of two battle actions by filling each action's own localized text; the
 * order of the arguments must match the numbered places in that text.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class EnhanceWithNewActionCustomDescription : CustomBattleActionDescription<EnhanceWithNewActionAction>
{
    protected override string Describe(Amount amount, EnhanceWithNewActionAction action) =>
        SmartText.Format(GetRawLocalizedDescription(action), amount.InText, action.NewBattleAction.GetActionName(), action.NewActionValue);
}

/// <summary>Certain dice, or as many as an effect gives. That number is known in battle alone.</summary>
public sealed class DrawCustomDescription : CustomBattleActionDescription<DrawAction>
{
    /// <summary>
    /// Several tiers are joined as "a / b"; without an effect the third value is null.
    /// </summary>
    protected override string Describe(Amount amount, DrawAction action) => SmartText.Format(GetRawLocalizedDescription(action), amount.InText,
        string.Join(" / ", action.DiceSpecificTiers.Select(static tier => tier.GetLocalizedDiceTierWithDie())), action.Effect?.GetEffectName());

    /// <summary>
    /// Empty unless an effect sets the number; otherwise the filled text loses its last character.
    /// </summary>
    protected override string Preview(Amount amount, DrawAction action) =>
        action.Effect is null ? "" : Fill("Draw_D", action.GetDrawAmountBasedOnEffect()).RemoveLast();

    protected override IEnumerable<Effect> EffectsOf(DrawAction action) => action.Effect is { } effect ? [effect] : [];
}
