/*
 * Supplies the bonus that PurifyMinimunWaveCustomDescription sets into its requirement sentence,
 * twice from a nested action's description and once from the action's own text.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class GeyserUppercutCustomDescription : PurifyMinimunWaveCustomDescription<GeyserUppercutAction>
{
    /// <summary>
    /// The bonus lands inside a longer sentence, so it loses its last character and its capital
    /// letter.
    /// </summary>
    protected override string GetExtraActionDescription(GeyserUppercutAction action, Amount amount) =>
        action.DrawAction.GetActionDescription(action.DrawDiceAmount).RemoveLast().LowercaseFirst();
}

public sealed class RefreshingHeadbuttCustomDescription : PurifyMinimunWaveCustomDescription<RefreshingHeadbuttAction>
{
    protected override string GetExtraActionDescription(RefreshingHeadbuttAction action, Amount amount) =>
        action.RefreshAction.GetActionDescription(EffectsValues.NO_VALUE).RemoveLast().LowercaseFirst();
}

public sealed class TidalJetCustomDescription : PurifyMinimunWaveCustomDescription<TidalJetAction>
{
    /// <summary>
    /// FillRaw below reads the action's own text, so the base class's false is turned back.
    /// </summary>
    public override bool HasOwnText => true;

    protected override string GetExtraActionDescription(TidalJetAction action, Amount amount) =>
        FillRaw(action, amount.InText, action.PurifiedLightningTimesAmount);
}
