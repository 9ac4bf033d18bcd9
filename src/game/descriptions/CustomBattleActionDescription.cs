using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Puts together what an action does when one text with a place for the amount can't say it.</summary>
public abstract class CustomBattleActionDescription : CustomBattleActionDescriptionSpecifics
{
    /// <summary>The key of a text that several actions share, in place of the action's own.</summary>
    [TextKey]
    public string? CustomActionDescritionID { get; init; }

    /// <summary>The action needs a text of its own. Others are told by what they consist of.</summary>
    public virtual bool HasOwnText => true;

    public abstract string GetActionDescription(Amount amountModified, BattleAction battleAction);

    /// <summary>The effects that the sentence names, for the tooltip to explain.</summary>
    public abstract IEnumerable<Effect> GetEffects(BattleAction battleAction);

    public override void CheckPair(AssetCheck check, BattleAction battleAction)
    {
        base.CheckPair(check, battleAction);
        if (HasOwnText)
            check.HasText(GetKey(battleAction), nameof(BaseBattleActionData));
    }

    /// <summary>The action's own text, in which the pieces take their places.</summary>
    public virtual string GetRawLocalizedDescription(BattleAction battleAction) => Localized(GetKey(battleAction));

    protected virtual string GetKey(BattleAction battleAction) =>
        CustomActionDescritionID ?? battleAction.BaseBattleActionData!.GetActionID();

    /// <summary>Fills the action's own text.</summary>
    protected string FillRaw(BattleAction battleAction, params object?[] args) =>
        SmartText.Format(GetRawLocalizedDescription(battleAction), args);

    /// <summary>What an action does, as a line above another. Nothing without an action.</summary>
    protected static string LineAbove(BattleAction? action, Amount amount) =>
        action is null ? "" : action.GetActionDescription(amount) + "\n";

    protected static string LineAbove(OmenLogicActionFace? cast) => cast is null ? "" : cast.GetActionDescription() + "\n";

    /// <summary>A whole sentence, as what follows when the line above it has worked.</summary>
    protected static string IfYouDo(string sentence) => Texts.Format("IfYouDo", sentence.LowercaseFirst());

    /// <summary>A whole sentence, once for each of the things counted.</summary>
    protected static string ForEach(string sentence, string counted, bool severalTimes = false) =>
        Texts.GetLocalizedForEachFormatted(sentence, counted, severalTimes);

    /// <summary>What comes on top of a base, for each of the things counted. Of the two numbers, this is the one on the face.</summary>
    protected static string MoreForEach(Amount amount, string counted) => Texts.Format("AdditionalPurify", amount.InText, counted, "face");

    /// <summary>A whole sentence "for each", where the text around it has said of what.</summary>
    protected static string ForEach(string sentence) => Texts.Format("ForEachOfThem", sentence.RemoveLast());

    /// <summary>The action by the amount "X", and what the unknown stands for. The meaning brings the stop.</summary>
    protected static string WhereX(BattleAction action, string meaning, bool y = false) =>
        Texts.GetLocalizedWhereX(action.GetActionDescription(y ? Amount.Y : EffectsValues.UNLOCKABLES_VALUE).RemoveLast(), y, meaning);
}

/// <summary>Describes one class of actions.</summary>
public abstract class CustomBattleActionDescription<T> : CustomBattleActionDescription
    where T : BattleAction
{
    protected sealed override Type ActionType => typeof(T);

    public sealed override string GetActionDescription(Amount amountModified, BattleAction battleAction) =>
        Describe(amountModified, (T)battleAction);

    public sealed override IEnumerable<Effect> GetEffects(BattleAction battleAction) => EffectsOf((T)battleAction);

    protected abstract string Describe(Amount amount, T action);

    protected virtual IEnumerable<Effect> EffectsOf(T action) => [];
}
