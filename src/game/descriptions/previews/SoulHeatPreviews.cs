/*
 * Previews for actions tied to soul heat, sands of time and relief. Each hands the question to the
 * action class, and they differ in what they pass: nothing, the base amount or the total. Chained
 * chanting writes text instead of returning a number.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class ChantingPreviewDescription : PreviewDescription<ChantingAction>
{
    /// <summary>
    /// The static method takes neither the face's amount nor this action, so both arguments go
    /// unused.
    /// </summary>
    protected override int AmountOf(Amount amount, ChantingAction action) => ChantingAction.PurifyAmount();
}

public sealed class ChainedChantingPreviewDescription : PreviewDescription<ChainedChantingAction>
{
    /// <summary>
    /// Repeats the chanting text by the current count and drops the final stop.
    /// </summary>
    protected override string TextOf(Amount amount, ChainedChantingAction action) =>
        Texts.GetLocalizedXTimesFormatted(Localized("Chanting_D"), ChainedChantingAction.GetTimesAmount()).RemoveLast();
}

public sealed class SoulHeatBasedPreviewDescription : PreviewDescription<SoulHeatBasedAction>
{
    /// <summary>
    /// An evil soul heat action is asked with 1 in place of the face: a total of 4 gives
    /// GetAmount(1), not GetAmount(4).
    /// </summary>
    protected override int AmountOf(Amount amount, SoulHeatBasedAction action) =>
        action.GetAmount(action.IsEvilSoulHeatBased ? 1 : amount.Total);
}

public sealed class GainSandsOfTimePreviewDescription : PreviewDescription<GainSandsOfTimeBasedAction>
{
    protected override int AmountOf(Amount amount, GainSandsOfTimeBasedAction action) => action.GetSandsOfTimeAmount(amount.Base);
}

public sealed class SearingRitualPreviewDescription : PreviewDescription<SearingRitualAction>
{
    protected override int AmountOf(Amount amount, SearingRitualAction action) => SearingRitualAction.GetReliefAmount();
}
