using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>How many dice the player's effect is worth.</summary>
public sealed class AlchemicalRevelationPreviewDescription : PreviewDescription<DrawAction>
{
    protected override int AmountOf(Amount amount, DrawAction action) => action.GetDrawAmountBasedOnEffect();
}
