/*
 * Tells how many times each of these actions would strike now, by reading the count from the
 * action itself. The face's amount plays no part, and AmountOf keeps its default of 0.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class SandstormPreviewDescription : PreviewDescription<SandstormAction>
{
    protected override int TimesOf(Amount amount, SandstormAction action) => action.SoulHeatCounter;
}

public sealed class SharkRupturePreviewDescription : PreviewDescription<SharkRuptureAction>
{
    protected override int TimesOf(Amount amount, SharkRuptureAction action) => action.GetPlayerCurrentCorruption();
}

public sealed class LacertianBeamPreviewDescription : PreviewDescription<LacertianBeamAction>
{
    protected override int TimesOf(Amount amount, LacertianBeamAction action) => action.GetLinkAmount();
}
