/*
 * Words actions that deal with dice and their faces. Each description fills the action's own text
 * by position, so the order of the arguments has to agree with the places in that text in every
 * language. Forging can add a line for a second action, and drawing also has a preview.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class EnhanceWithNewActionCustomDescription : CustomBattleActionDescription<EnhanceWithNewActionAction>
{
    protected override string Describe(Amount amount, EnhanceWithNewActionAction action) =>
        SmartText.Format(GetRawLocalizedDescription(action), amount.InText, action.NewBattleAction.GetActionName(), action.NewActionValue);
}

public sealed class ForgeCustomDescription : CustomBattleActionDescription<ForgeAction>
{
    protected override string Describe(Amount amount, ForgeAction action)
    {
        // The name comes before the amount here, while EnhanceWithNewActionCustomDescription
        // passes the amount first.
        var text = SmartText.Format(GetRawLocalizedDescription(action), action.ActionToTransmute.GetActionName(), amount.InText);
        // The extra action is told with its own value, so a bonus on the forged amount does not
        // reach this line.
        return action.ExtraBattleAction is { } extra ? text + "\n" + extra.GetActionDescription(action.ExtraActionValue) : text;
    }

    protected override IEnumerable<Effect> EffectsOf(ForgeAction action) => action.ExtraBattleAction?.GetEffects() ?? [];
}

/// <summary>Tells how likely an epic die is.</summary>
public sealed class ChaoticCustomDescription : CustomBattleActionDescription<ChaoticAction>
{
    protected override string Describe(Amount amount, ChaoticAction action) =>
        SmartText.Format(GetRawLocalizedDescription(action), action.StartingEpicPercentage);
}

/// <summary>Certain dice, or as many as an effect gives. That number is known in battle alone.</summary>
public sealed class DrawCustomDescription : CustomBattleActionDescription<DrawAction>
{
    /// <summary>
    /// All three pieces are passed whatever the action holds: without tiers the joined list is
    /// empty, and without an effect the name is null.
    /// </summary>
    protected override string Describe(Amount amount, DrawAction action) =>
        SmartText.Format(
            GetRawLocalizedDescription(action),
            amount.InText,
            string.Join(" / ", action.DiceSpecificTiers.Select(static tier => tier.GetLocalizedDiceTierWithDie())),
            action.Effect?.GetEffectName()
        );

    protected override string Preview(Amount amount, DrawAction action) =>
        action.Effect is null ? "" : Fill("Draw_D", action.GetDrawAmountBasedOnEffect()).RemoveLast();

    protected override IEnumerable<Effect> EffectsOf(DrawAction action) => action.Effect is { } effect ? [effect] : [];
}
