using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>How the line reads that tells what an action would do right now.</summary>
public enum PreviewDescriptionType
{
    NORMALPURIFY,
    NORMALCORRUPT,

    /// <summary>The face's amount, as many times as the preview counts.</summary>
    TIMESPURIFY,
    TIMESCORRUPTION,

    /// <summary>Another action, by the preview's amount.</summary>
    OTHERACTION,

    /// <summary>The preview writes the text itself.</summary>
    CUSTOM,
}

/// <summary>Asks an action for the numbers that it would use if it were cast now. A kind answers what its line needs.</summary>
public class PreviewDescription : CustomBattleActionDescriptionSpecifics
{
    protected override Type ActionType => typeof(BattleAction);

    public virtual int GetPreviewAmount(Amount amountModified, BattleAction battleAction) => 0;

    public virtual int GetTimesPreviewAmount(Amount amountModified, BattleAction battleAction) => 0;

    public virtual string GetCustomPreviewDescription(Amount amountModified, BattleAction battleAction) => "";
}

/// <summary>Previews one class of actions.</summary>
public abstract class PreviewDescription<T> : PreviewDescription
    where T : BattleAction
{
    protected sealed override Type ActionType => typeof(T);

    public sealed override int GetPreviewAmount(Amount amountModified, BattleAction battleAction) =>
        AmountOf(amountModified, (T)battleAction);

    public sealed override int GetTimesPreviewAmount(Amount amountModified, BattleAction battleAction) =>
        TimesOf(amountModified, (T)battleAction);

    public sealed override string GetCustomPreviewDescription(Amount amountModified, BattleAction battleAction) =>
        TextOf(amountModified, (T)battleAction);

    protected virtual int AmountOf(Amount amount, T action) => 0;

    protected virtual int TimesOf(Amount amount, T action) => 0;

    protected virtual string TextOf(Amount amount, T action) => "";
}
