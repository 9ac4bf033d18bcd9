namespace Ondrel;

/// <summary>Fills the shared sentence frames, by one set of rules for amounts that are variable or endless.</summary>
public sealed partial class LocalizationManager
{
    private const int LastChapter = 3;

    public string GetLocalizedIncreaseDecreaseEffectFormatted(Effect effect, int amount, string idToUse) =>
        Format(idToUse, effect.GetEffectName(), amount == EffectsValues.NO_VALUE ? Shown.Unknown(GetLocalizedString("X")) : amount);

    public string GetLocalizedDecreaseEffect(Effect effect, int decreaseAmount, bool playerEffect = false) =>
        GetLocalizedIncreaseDecreaseEffectFormatted(effect, decreaseAmount, playerEffect ? "DecreaseYourEffect" : "DecreaseEffect");

    public string GetLocalizedThenDecreaseEffect(Effect effect, int decreaseAmount, bool playerEffect = false) =>
        GetLocalizedIncreaseDecreaseEffectFormatted(effect, decreaseAmount, playerEffect ? "ThenDecreaseYourEffect" : "ThenDecreaseEffect");

    public string GetLocalizedThenDecreaseThatSentinelEffect(Effect effect, int decreaseAmount) =>
        GetLocalizedIncreaseDecreaseEffectFormatted(effect, decreaseAmount, "ThenDecreaseThatSentinelEffect");

    public string GetLocalizedThenDecreaseThatEnemyEffect(Effect effect, int decreaseAmount) =>
        GetLocalizedIncreaseDecreaseEffectFormatted(effect, decreaseAmount, "ThenDecreaseThatEnemyEffect");

    public string GetLocalizedThenIncreaseEffect(Effect effect, int increaseAmount) =>
        GetLocalizedIncreaseDecreaseEffectFormatted(effect, increaseAmount, "ThenIncreaseEffect");

    public string GetLocalizedDecreaseEffectDecreaseByHalf(Effect effect) =>
        Format("DecreaseEffect", effect.GetEffectName(), GetLocalizedString("DecreaseByHalf"));

    public string GetLocalizedThenDecreaseEffectFormatted(Effect effect, string amount) =>
        Format("ThenDecreaseEffect", effect.GetEffectName(), amount);

    public string GetLocalizedLoseAllEffect(Effect effect) => Format("LoseAllEffect", effect.GetEffectName());

    public string GetLocalizedThenLoseAllEffect(Effect effect) => Format("ThenLoseAllEffect", effect.GetEffectName());

    public string GetLocalizedThenEnemyLoseAllEffect(Effect effect) => Format("ThenEnemyLoseAllEffect", effect.GetEffectName());

    public string GetLocalizedEffectOwnerReceiveEffectFormatted(Effect effect, int amount) =>
        ReceiveEffect("EffectOwnerReceiveEffect", effect, amount);

    public string GetLocalizedEnemyEffectOwnerReceiveEffectFormatted(Effect effect, int amount) =>
        ReceiveEffect("EnemyEffectOwnerReceiveEffect", effect, amount);

    public string GetLocalizedEffectOwnerReceiveFormatted(bool purify, object amount) =>
        Format("EffectOwnerReceive", SmartText.Format(GetLocalizedString(purify ? "Purify_DReceive" : "Corrupt_DReceive"), amount));

    public string GetLocalizedEffectSentinelsHaveFormatted(Effect effect) => Format("EffectSentinelsHave", effect.GetEffectName());

    /// <summary>A count with a bonus reads as its equation, "3(2+1)", and an unknown count as "X".</summary>
    public string GetLocalizedXTimesFormatted(string firstArgument, Amount amount) => Format("XTimes", firstArgument, amount.InText);

    /// <summary>
    /// A whole sentence, once for each of the things counted. In Japanese, Korean and Traditional Chinese the action comes last,
    /// and keeps its own stop.
    /// </summary>
    /// <param name="severalTimes">The sentence ends with a number of times, and that is meant for each of them.</param>
    public string GetLocalizedForEachFormatted(string sentence, string counted, bool severalTimes = false) =>
        severalTimes
            ? Format(
                "ForEachSeveralTimes",
                LanguagesIndexes.RemoveLastIfNotJapaneseNorKoreanNorTraditionalChinese(sentence.LowercaseFirst()!),
                counted
            )
            : Format("ForEach", LanguagesIndexes.RemoveLastIfNotJapaneseNorKoreanNorTraditionalChinese(sentence), counted);

    public string GetLocalizedWhereX(string firstArgument, bool y, string thirdArgument) =>
        GetLocalizedWhereXFormatted("WhereX", firstArgument, y, thirdArgument, removeThirdArgument: false);

    public string GetLocalizedWhereXTimes(string firstArgument, bool y, string thirdArgument, bool removeThirdArgument = false) =>
        GetLocalizedWhereXFormatted("WhereXTimes", firstArgument, y, thirdArgument, removeThirdArgument);

    /// <summary>
    /// Says what the variable stands for: "Y" where the first argument has an "X" of its own. The frames have no final stop,
    /// so that a caller can go on with the sentence; the third argument brings one.
    /// </summary>
    public string GetLocalizedWhereXFormatted(string id, string firstArgument, bool y, string thirdArgument, bool removeThirdArgument)
    {
        var frame = GetLocalizedString(id);
        if (removeThirdArgument)
            frame = frame.Replace(" {2}", "").Replace("{2}", "");
        return SmartText.Format(frame, firstArgument, GetLocalizedString(y ? "Y" : "X"), thirdArgument);
    }

    public string GetLocalizedDieYouOwn(bool isTheAmountOf) =>
        GetLocalizedString(isTheAmountOf && LanguagesIndexes.IsCurrentLanguageChinese ? "TheAmountOfDieYouOwnChinese" : "DieYouOwn");

    public string GetLocalizedInYourHand(bool removeDotIfJapaneseOrTraditionalChinese)
    {
        var text = GetLocalizedString("InYourHand");
        var hasDot = LanguagesIndexes.IsCurrentLanguageJapanese || LanguagesIndexes.IsCurrentLanguageTraditionalChinese;
        return removeDotIfJapaneseOrTraditionalChinese && hasDot ? text.RemoveLast() : text;
    }

    public string GetLocalizedConditionActivationThenDecreaseFormatFormatted(
        string firstArgument,
        string secondArgument,
        Effect effect,
        int decreaseAmount
    ) =>
        Format(
            "ConditionActivationThenDecreaseFormat",
            firstArgument,
            secondArgument,
            GetLocalizedThenDecreaseEffect(effect, decreaseAmount)
        );

    public string GetLocalizedIfHaveLessThanOtherwiseFormatted(
        Effect effect,
        string firstActionDescription,
        string secondActionDescription
    ) => Format("IfHaveLessThanOtherwise", effect.MaxEffectAmount, effect.GetEffectName(), firstActionDescription, secondActionDescription);

    public string GetLocalizedIncreasesSoulHeatHeatID(int increaseAmount) => Format("IncreasesSoulHeat", increaseAmount);

    public string GetLocalizedWhenReachEffectActivateBaseFormatted(
        string amountToTriggerText,
        Effect effect,
        string activationDescription,
        string amountToTriggerFormatted
    ) =>
        Format(
            "WhenReachEffectActivateBase",
            amountToTriggerText,
            effect.GetEffectName(),
            LanguagesIndexes.RemoveLastIfDotOrComma(activationDescription).UppercaseFirst(),
            GetLocalizedThenDecreaseEffectFormatted(effect, amountToTriggerFormatted)
        );

    public string GetLocalizedAfterFirstCantSeeMeterBase(string meterNameLocalized) =>
        Format("AfterFirstCantSeeMeterBase", meterNameLocalized);

    public string GetLocalizedAfterFirstCantSeeMeterTagBase(string meterNameLocalized, Effect effect) =>
        Format("AfterFirstCantSeeMeterTagBase", meterNameLocalized, effect.GetEffectName());

    /// <summary>
    /// The word alone, out of the frame that goes before an action's name. Russian ends the word with a stop, which a heading
    /// keeps and a sentence gets from elsewhere.
    /// </summary>
    public string GetLocalizedUnforgeableTagName(bool tagName = false)
    {
        var frame = GetLocalizedString("Unforgeable");
        if (LanguagesIndexes.IsCurrentLanguageGerman)
            return frame.Replace(": {0}", "");
        if (LanguagesIndexes.IsCurrentLanguageRussian && !tagName)
            return frame.Replace(". {0}", "");
        return frame.Replace(" {0}", "").Replace("{0} ", "").Replace("{0}", "");
    }

    /// <summary>The chapters in which a die or blessing can turn up, as "C1C3". Empty for one that turns up in all of them.</summary>
    /// <param name="chapterMute">The chapters in which the entry never appears.</param>
    public string GetChapterAppearanceText(IReadOnlyCollection<int> chapterMute)
    {
        if (chapterMute.Count == 0)
            return "";
        var text = string.Concat(Enumerable.Range(1, LastChapter).Except(chapterMute).Select(static chapter => $"C{chapter}"));
        return MapHandler.Instance.IsOnOndrelsHeart && !chapterMute.Contains(LastChapter) ? $"{text}C{LastChapter + 1}" : text;
    }

    /// <summary>In words, what <see cref="GetChapterAppearanceText"/> writes in marks.</summary>
    public string NameChapters(string marks) =>
        SmartText.PlainFormat(GetLocalizedString("ChaptersListed"), List(marks.Split('C', StringSplitOptions.RemoveEmptyEntries)));

    public string List(IEnumerable<string> names) => string.Join(GetLocalizedString("ListComma"), names);

    /// <summary>A word that stands alone, with the stop that the language has.</summary>
    public string AsSentence(string text) => Format("DotAtTheEndFormat", text);

    private string ReceiveEffect(string id, Effect effect, int amount)
    {
        var name = effect.GetEffectName();
        return amount switch
        {
            EffectsValues.NO_VALUE or EffectsValues.UNLOCKABLES_VALUE => Format(id, GetLocalizedString("X"), name),
            >= EffectsValues.INFINITY => SmartText.Format(
                EffectCustomDescription.ReplacePreposition(GetLocalizedString(id)),
                Format("Infinity", name)
            ),
            _ => Format(id, amount, name),
        };
    }

    /// <summary>The text of a key, with these values in its places.</summary>
    public string Format(string id, params object?[] args) => SmartText.Format(GetLocalizedString(id), args);
}
