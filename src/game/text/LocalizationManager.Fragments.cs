namespace Ondrel;

/// <summary>Pieces of rules that many descriptions share, so that the same thing is always said in the same words.</summary>
public sealed partial class LocalizationManager
{
    public UnforgeableTag UnforgeableTag => AssetsReference.Asset<UnforgeableTag>();

    public Tag TimelessTag => AssetsReference.Asset<Tag>();

    public Tag MandatoryTag => AssetsReference.Asset<Tag>();

    /// <summary>For those whose target the player may choose.</summary>
    public Tag MandatoryChoiceTag => AssetsReference.Asset<Tag>();

    public Tag OverCorruptionTag => AssetsReference.Asset<Tag>();

    public string GetLocalizedX() => GetLocalizedString("X");

    public string GetLocalizedUntilStartOfYourNextTurn() => GetLocalizedString("UntilStartOfYourNextTurn");

    public string GetLocalizedAtTheStartOfYourTurn(bool withSpace) => TurnStringWithSpace("AtTheStartOfYourTurn", withSpace);

    public string GetLocalizedAtTheEndOfYourTurn(bool withSpace) => TurnStringWithSpace("AtTheEndOfYourTurn", withSpace);

    public string GetLocalizedAtTheEndOfItsTurn(bool withSpace) => TurnStringWithSpace("AtTheEndOfItsTurn", withSpace);

    public string GetLocalizedDecreaseEffect(Effect effect, int decreaseAmount) =>
        DecreaseFormatted(effect, decreaseAmount, "DecreaseEffect");

    public string GetLocalizedThenDecreaseEffect(Effect effect, int decreaseAmount) =>
        DecreaseFormatted(effect, decreaseAmount, "ThenDecreaseEffect");

    public string GetLocalizedDecreaseEffectDecreaseByHalf(Effect effect) =>
        SmartText.Format(GetLocalizedString("DecreaseEffect"), effect.GetEffectName(), GetLocalizedString("DecreaseByHalf"));

    public string GetLocalizedEffectOwnerReceiveFormatted(bool purify, object amount) =>
        SmartText.Format(
            GetLocalizedString("EffectOwnerReceive"),
            SmartText.Format(GetLocalizedString(purify ? "Purify_DReceive" : "Corrupt_DReceive"), amount)
        );

    public string GetLocalizedConditionActivationThenDecreaseFormatFormatted(
        string first,
        string second,
        Effect effect,
        int decreaseAmount
    ) =>
        SmartText.Format(
            GetLocalizedString("ConditionActivationThenDecreaseFormat"),
            first,
            second,
            GetLocalizedThenDecreaseEffect(effect, decreaseAmount)
        );

    public string GetLocalizedXTimesFormatted(string firstArgument, Amount amount) =>
        SmartText.Format(GetLocalizedString("XTimes"), firstArgument, amount.InText);

    public string GetLocalizedIfHaveLessThanOtherwiseFormatted(
        Effect effect,
        string firstActionDescription,
        string secondActionDescription
    ) =>
        SmartText.Format(
            GetLocalizedString("IfHaveLessThanOtherwise"),
            effect.MaxEffectAmount,
            effect.GetEffectName(),
            firstActionDescription,
            secondActionDescription
        );

    /// <summary>A word that stands alone, with the stop that the language has.</summary>
    public string AsSentence(string text) => SmartText.Format(GetLocalizedString("DotAtTheEndFormat"), text);

    /// <summary>The word alone, out of the text that goes with the name of such an action.</summary>
    public string GetLocalizedUnforgeableTagName() => GetLocalizedString("Unforgeable").Replace("{0}", "").Trim(' ', '\u00A0', ':', '.');

    private string TurnStringWithSpace(string id, bool withSpace) =>
        GetLocalizedString(id) + (withSpace ? GetLocalizedString("Space") : "");

    private string DecreaseFormatted(Effect effect, int amount, string id) =>
        SmartText.Format(
            GetLocalizedString(id),
            effect.GetEffectName(),
            amount == EffectsValues.NO_VALUE ? Shown.Unknown(GetLocalizedX()) : amount
        );
}
