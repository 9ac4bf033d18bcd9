using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// Puts together what an action does when one text with a place for the amount can't say it. It keeps nothing: every call
/// follows the language and the battle of the moment.
/// </summary>
public abstract class CustomBattleActionDescription : DataAsset
{
    public abstract string GetActionDescription(Amount amountModified, BattleAction battleAction);

    /// <summary>The text in which the pieces take their places.</summary>
    public virtual string GetRawLocalizedDescription(BattleAction battleAction) => Localized(battleAction.BaseBattleActionData!.GetActionID());

    protected static string Localized(string key) => LocalizationManager.Instance.GetLocalizedString(key);

    /// <summary>Fills the text of a key.</summary>
    protected static string Fill(string key, params object?[] args) => SmartText.Format(Localized(key), args);
}

/// <summary>How an action is called whose name depends on its settings.</summary>
public abstract class CustomBattleActionName : DataAsset
{
    public abstract string GetActionName(BattleAction battleAction);
}
