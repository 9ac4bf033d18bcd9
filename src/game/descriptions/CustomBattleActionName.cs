using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Puts together a name that one text can't say.</summary>
public abstract class CustomBattleActionName : DataAsset
{
    /// <summary>The key of a text that several actions share, in place of the action's own name.</summary>
    [TextKey]
    public string? CustomActionNameID { get; init; }

    public abstract string GetActionName(BattleAction battleAction);
}

/// <summary>Says which tier the action draws.</summary>
public sealed class DrawSpecificTierCustomName : CustomBattleActionName
{
    public override string GetActionName(BattleAction battleAction) =>
        SmartText.Format(
            LocalizationManager.Instance.GetLocalizedString(CustomActionNameID ?? battleAction.BaseBattleActionData!.ActionID + "_N"),
            ((DrawAction)battleAction).DiceSpecificTier!.GetLocalizedDiceTier()
        );
}
