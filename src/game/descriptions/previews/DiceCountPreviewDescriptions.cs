/*
 * Previews numbers that the actions work out themselves. The face's base amount is passed on, not
 * its total, and the shadow mastery writes its own text because it has two numbers to show.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class DiceOnHandBasedPreviewDescription : PreviewDescription<DiceOnHandBasedPurifyAction>
{
    protected override int AmountOf(Amount amount, DiceOnHandBasedPurifyAction action) => action.GetPurifyAmount(amount.Base);
}

public sealed class LunarAlignmentPreviewDescription : PreviewDescription<LunarAlignmentAction>
{
    protected override int AmountOf(Amount amount, LunarAlignmentAction action) => action.GetPurifyAmount(amount.Base);
}

/// <summary>The price, and below it the gain.</summary>
public sealed class ShadowMasteryPreviewDescription : PreviewDescription<ShadowMasteryAction>
{
    /// <summary>
    /// The price is one more than GetDoomAmount returns, so a result of 3 is told as 4.
    /// </summary>
    protected override string TextOf(Amount amount, ShadowMasteryAction action) =>
        action.PlayerSelfDoomAction.GetActionDescription(action.GetDoomAmount(amount.Base) + 1).RemoveLast()
        + "\n"
        + Texts.Format("Purify_D", action.GetPurifyAmount(0));
}
