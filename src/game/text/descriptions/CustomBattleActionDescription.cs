using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// Puts together what an action does when one text with a place for the amount can't say it. It keeps nothing: every call
/// follows the language and the battle of the moment.
/// </summary>
public abstract class CustomBattleActionDescription
{
    /// <summary>The class of actions that it goes with.</summary>
    public abstract Type ActionType { get; }

    /// <summary>The action needs a text of its own. Others are told by what they consist of.</summary>
    public virtual bool HasOwnText => true;

    public abstract string GetActionDescription(Amount amountModified, BattleAction battleAction);

    /// <summary>What the action would do right now, or nothing where its sentence says it all.</summary>
    public abstract string GetPreviewDescription(Amount amountModified, BattleAction battleAction);

    /// <summary>The effects that it speaks of.</summary>
    public abstract IEnumerable<Effect> GetEffects(BattleAction battleAction);

    protected static string Localized(string key) => LocalizationManager.Instance.GetLocalizedString(key);

    /// <summary>Fills the text of a key.</summary>
    protected static string Fill(string key, params object?[] args) => SmartText.Format(Localized(key), args);

    /// <summary>The action's own text, in which the pieces take their places.</summary>
    protected static string GetRawLocalizedDescription(BattleAction battleAction) =>
        Localized(battleAction.BaseBattleActionData!.GetActionID());
}

/// <summary>Describes one class of actions.</summary>
public abstract class CustomBattleActionDescription<T> : CustomBattleActionDescription
    where T : BattleAction
{
    public sealed override Type ActionType => typeof(T);

    public sealed override string GetActionDescription(Amount amountModified, BattleAction battleAction) =>
        Describe(amountModified, (T)battleAction);

    public sealed override string GetPreviewDescription(Amount amountModified, BattleAction battleAction) =>
        Preview(amountModified, (T)battleAction);

    public sealed override IEnumerable<Effect> GetEffects(BattleAction battleAction) => EffectsOf((T)battleAction);

    protected abstract string Describe(Amount amount, T action);

    protected virtual string Preview(Amount amount, T action) => "";

    protected virtual IEnumerable<Effect> EffectsOf(T action) => [];
}
