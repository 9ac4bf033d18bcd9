/*
 * Builds the texts of actions whose numbers or sentences come from the action itself or from
 * another action inside it. The base class casts the action and calls Describe, which fills the
 * action's own text, borrows the inner action's sentence, or joins the two.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class SolarRebirthCustomDescription : CustomBattleActionDescription<SolarRebirthAction>
{
    /// <summary>
    /// The passed amount plays no part; the number is worked out from the action at each call.
    /// </summary>
    protected override string Describe(Amount amount, SolarRebirthAction action) =>
        FillRaw(action, action.GetOndrelOneStartingMaxCorruption() / 2);
}

public sealed class CorruptedScrappingCustomDescription : CustomBattleActionDescription<CorruptedScrappingAction>
{
    /// <summary>
    /// Describe reads shared keys only, so CheckPair must not ask for a text under the action's own
    /// key.
    /// </summary>
    public override bool HasOwnText => false;

    /// <summary>
    /// Passing the total drops the split: 7 with a bonus of 2 reaches the inner action as a plain
    /// 9, not as "9(7+2)".
    /// </summary>
    protected override string Describe(Amount amount, CorruptedScrappingAction action) =>
        Localized("BreakCorruptedAssistant")
        + "\n"
        + ForEach(action.BattleAction.GetActionDescription(amount.Total), Localized("PointOfCorruptionCorruptedAssistant"));

    /// <summary>
    /// The inner action's sentence is part of the text, so its effects are the ones to explain.
    /// </summary>
    protected override IEnumerable<Effect> EffectsOf(CorruptedScrappingAction action) => action.BattleAction.GetEffects();
}

public sealed class DevourCustomBattleActionDescription : CustomBattleActionDescription<DevourAction>
{
    protected override string Describe(Amount amount, DevourAction action) =>
        action.CorruptAction.GetActionDescription(amount.Total) + "\n" + FillRaw(action, action.DevourIncreaseAmount);
}

public sealed class CorruptedAnchorCustomDescription : CustomBattleActionDescription<CorruptedAnchorAction>
{
    /// <summary>
    /// The inner action is told with "X" for its amount, and this action's own text says what "X"
    /// is and ends the sentence.
    /// </summary>
    protected override string Describe(Amount amount, CorruptedAnchorAction action) =>
        WhereX(action.CorruptAction, GetRawLocalizedDescription(action));
}

public sealed class CorruptedAnchorPreviewDescription : PreviewDescription<CorruptedAnchorAction>
{
    protected override int AmountOf(Amount amount, CorruptedAnchorAction action) => action.GetCurrentCorruptionAmount();
}

public sealed class ReshapeCustomDescription : CustomBattleActionDescription<ReshapeAction>
{
    protected override string Describe(Amount amount, ReshapeAction action) =>
        FillRaw(action, action.ActionToTransfigure.GetActionName(), action.ActionValue);
}
