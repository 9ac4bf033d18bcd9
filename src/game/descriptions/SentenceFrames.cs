/*
 * Looks up a localized frame by its key and fills its places with names, amounts and finished
 * sentences. The methods hang on LocalizationManager and keep nothing, so each call follows the
 * language of the moment. Amounts of effects run through two shared helpers:
 * GetLocalizedIncreaseDecreaseEffectFormatted for raising and lowering, and ReceiveEffect for
 * receiving. Their frames take name and amount in opposite order, so a key of one can't be handed
 * to the other. Where a sentence goes into another frame, its stop or its first letter may be
 * changed to fit.
 */
namespace Ondrel;

/// <summary>Fills the sentence frames that descriptions share, by one set of rules for amounts that are variable or endless.</summary>
public static class SentenceFrames
{
    extension(LocalizationManager texts)
    {
        // The name fills "{0}" and the amount "{1}", so idToUse must be the key of a frame in that
        // order. NO_VALUE is the one code that turns into "X" here; any other amount goes in as a
        // number.
        public string GetLocalizedIncreaseDecreaseEffectFormatted(Effect effect, int amount, string idToUse) =>
            texts.Format(
                idToUse,
                effect.GetEffectName(),
                amount == EffectsValues.NO_VALUE ? ShownNumber.Unknown(texts.GetLocalizedString("X")) : amount
            );

        // The flag only picks the frame; name and amount are treated alike in both.
        public string GetLocalizedDecreaseEffect(Effect effect, int decreaseAmount, bool playerEffect = false) =>
            texts.GetLocalizedIncreaseDecreaseEffectFormatted(
                effect,
                decreaseAmount,
                playerEffect ? "DecreaseYourEffect" : "DecreaseEffect"
            );

        public string GetLocalizedThenDecreaseEffect(Effect effect, int decreaseAmount, bool playerEffect = false) =>
            texts.GetLocalizedIncreaseDecreaseEffectFormatted(
                effect,
                decreaseAmount,
                playerEffect ? "ThenDecreaseYourEffect" : "ThenDecreaseEffect"
            );

        public string GetLocalizedThenDecreaseThatSentinelEffect(Effect effect, int decreaseAmount) =>
            texts.GetLocalizedIncreaseDecreaseEffectFormatted(effect, decreaseAmount, "ThenDecreaseThatSentinelEffect");

        public string GetLocalizedThenDecreaseThatEnemyEffect(Effect effect, int decreaseAmount) =>
            texts.GetLocalizedIncreaseDecreaseEffectFormatted(effect, decreaseAmount, "ThenDecreaseThatEnemyEffect");

        public string GetLocalizedThenIncreaseEffect(Effect effect, int increaseAmount) =>
            texts.GetLocalizedIncreaseDecreaseEffectFormatted(effect, increaseAmount, "ThenIncreaseEffect");

        // Shares its frame with GetLocalizedDecreaseEffect but puts a phrase where that one puts a
        // number, so a change to the frame has to read well with both.
        public string GetLocalizedDecreaseEffectDecreaseByHalf(Effect effect) =>
            texts.Format("DecreaseEffect", effect.GetEffectName(), texts.GetLocalizedString("DecreaseByHalf"));

        // Takes the amount as finished text and recognises no codes, so the caller must have
        // turned an unknown amount into "X" already.
        public string GetLocalizedThenDecreaseEffectFormatted(Effect effect, string amount) =>
            texts.Format("ThenDecreaseEffect", effect.GetEffectName(), amount);

        public string GetLocalizedLoseAllEffect(Effect effect) => texts.Format("LoseAllEffect", effect.GetEffectName());

        public string GetLocalizedThenEnemyLoseAllEffect(Effect effect) => texts.Format("ThenEnemyLoseAllEffect", effect.GetEffectName());

        public string GetLocalizedEffectOwnerReceiveEffectFormatted(Effect effect, int amount) =>
            texts.ReceiveEffect("EffectOwnerReceiveEffect", effect, amount);

        public string GetLocalizedEnemyEffectOwnerReceiveEffectFormatted(Effect effect, int amount) =>
            texts.ReceiveEffect("EnemyEffectOwnerReceiveEffect", effect, amount);

        // Fills two frames, one inside the other: the amount goes into the purify or corrupt
        // phrase, and that phrase into the sentence. The amount is an object so that a caller can
        // hand over Amount.InText; codes are not translated here.
        public string GetLocalizedEffectOwnerReceiveFormatted(bool purify, object amount) =>
            texts.Format(
                "EffectOwnerReceive",
                SmartText.Format(texts.GetLocalizedString(purify ? "Purify_DReceive" : "Corrupt_DReceive"), amount)
            );

        public string GetLocalizedEffectSentinelsHaveFormatted(Effect effect) =>
            texts.Format("EffectSentinelsHave", effect.GetEffectName());

        /// <summary>A count with a bonus reads as its equation, "3(2+1)", and an unknown count as "X".</summary>
        public string GetLocalizedXTimesFormatted(string firstArgument, Amount amount) =>
            texts.Format("XTimes", firstArgument, amount.InText);

        /// <summary>
        /// A whole sentence, once for each of the things counted. In Japanese, Korean and Traditional Chinese the action comes last,
        /// and keeps its own stop.
        /// </summary>
        /// <param name="severalTimes">The sentence ends with a number of times, and that is meant for each of them.</param>
        public string GetLocalizedForEachFormatted(string sentence, string counted, bool severalTimes = false) =>
            severalTimes
                ? texts.Format(
                    "ForEachSeveralTimes",
                    LanguagesIndexes.RemoveLastIfNotJapaneseNorKoreanNorTraditionalChinese(sentence.LowercaseFirst()!),
                    counted
                )
                : texts.Format("ForEach", LanguagesIndexes.RemoveLastIfNotJapaneseNorKoreanNorTraditionalChinese(sentence), counted);

        // Keeps the place of the meaning, so thirdArgument has to bring the final stop.
        public string GetLocalizedWhereX(string firstArgument, bool y, string thirdArgument) =>
            texts.GetLocalizedWhereXFormatted("WhereX", firstArgument, y, thirdArgument, removeThirdArgument: false);

        // With removeThirdArgument the text breaks off before the meaning, and thirdArgument is
        // then ignored.
        public string GetLocalizedWhereXTimes(string firstArgument, bool y, string thirdArgument, bool removeThirdArgument = false) =>
            texts.GetLocalizedWhereXFormatted("WhereXTimes", firstArgument, y, thirdArgument, removeThirdArgument);

        /// <summary>
        /// Says what the variable stands for: "Y" where the first argument has an "X" of its own. The frames have no final stop,
        /// so that a caller can go on with the sentence; the third argument brings one.
        /// </summary>
        public string GetLocalizedWhereXFormatted(string id, string firstArgument, bool y, string thirdArgument, bool removeThirdArgument)
        {
            var frame = texts.GetLocalizedString(id);
            // The place has to go before the frame is filled. The first cut takes the blank along,
            // the second serves frames that have none before it: "{0}, where {1} is {2}" becomes
            // "{0}, where {1} is", with no blank left at the end.
            if (removeThirdArgument)
                frame = frame.Replace(" {2}", "").Replace("{2}", "");
            return SmartText.Format(frame, firstArgument, texts.GetLocalizedString(y ? "Y" : "X"), thirdArgument);
        }

        // Chinese alone has a wording of its own after "the amount of"; elsewhere the flag changes
        // nothing.
        public string GetLocalizedDieYouOwn(bool isTheAmountOf) =>
            texts.GetLocalizedString(
                isTheAmountOf && LanguagesIndexes.IsCurrentLanguageChinese ? "TheAmountOfDieYouOwnChinese" : "DieYouOwn"
            );

        public string GetLocalizedInYourHand(bool removeDotIfJapaneseOrTraditionalChinese)
        {
            var text = texts.GetLocalizedString("InYourHand");
            // The language decides, not the text: the last character is cut unseen, so
            // "InYourHand" must end with a stop in these two languages.
            var hasDot = LanguagesIndexes.IsCurrentLanguageJapanese || LanguagesIndexes.IsCurrentLanguageTraditionalChinese;
            return removeDotIfJapaneseOrTraditionalChinese && hasDot ? text.RemoveLast() : text;
        }

        // The third place takes a whole sentence, built by GetLocalizedThenDecreaseEffect in the
        // form that doesn't address the player. A decreaseAmount of NO_VALUE therefore reads as
        // "X" there.
        public string GetLocalizedConditionActivationThenDecreaseFormatFormatted(
            string firstArgument,
            string secondArgument,
            Effect effect,
            int decreaseAmount
        ) =>
            texts.Format(
                "ConditionActivationThenDecreaseFormat",
                firstArgument,
                secondArgument,
                texts.GetLocalizedThenDecreaseEffect(effect, decreaseAmount)
            );

        // The limit is the effect's own MaxEffectAmount, so the caller brings only the two
        // outcomes. The frame takes them in order, after the limit and the name.
        public string GetLocalizedIfHaveLessThanOtherwiseFormatted(
            Effect effect,
            string firstActionDescription,
            string secondActionDescription
        ) =>
            texts.Format(
                "IfHaveLessThanOtherwise",
                effect.MaxEffectAmount,
                effect.GetEffectName(),
                firstActionDescription,
                secondActionDescription
            );

        public string GetLocalizedIncreasesSoulHeatHeatID(int increaseAmount) => texts.Format("IncreasesSoulHeat", increaseAmount);

        // The amount comes in twice because it is told twice: amountToTriggerText in the
        // condition, amountToTriggerFormatted in the sentence about the decrease. The activation
        // stands in the middle, so it loses a final dot or comma and begins with a capital: "gain
        // 3 Shield." goes in as "Gain 3 Shield".
        public string GetLocalizedWhenReachEffectActivateBaseFormatted(
            string amountToTriggerText,
            Effect effect,
            string activationDescription,
            string amountToTriggerFormatted
        ) =>
            texts.Format(
                "WhenReachEffectActivateBase",
                amountToTriggerText,
                effect.GetEffectName(),
                LanguagesIndexes.RemoveLastIfDotOrComma(activationDescription).UppercaseFirst(),
                texts.GetLocalizedThenDecreaseEffectFormatted(effect, amountToTriggerFormatted)
            );

        public string GetLocalizedAfterFirstCantSeeMeterBase(string meterNameLocalized) =>
            texts.Format("AfterFirstCantSeeMeterBase", meterNameLocalized);

        public string GetLocalizedAfterFirstCantSeeMeterTagBase(string meterNameLocalized, Effect effect) =>
            texts.Format("AfterFirstCantSeeMeterTagBase", meterNameLocalized, effect.GetEffectName());

        /// <summary>
        /// The word alone, out of the frame that goes before an action's name. Russian ends the word with a stop, which a heading
        /// keeps and a sentence gets from elsewhere.
        /// </summary>
        public string GetLocalizedUnforgeableTagName(bool tagName = false)
        {
            var frame = texts.GetLocalizedString("Unforgeable");
            // German parts word and name with a colon, which has to go with the place; the general
            // cut at the end would leave it standing.
            if (LanguagesIndexes.IsCurrentLanguageGerman)
                return frame.Replace(": {0}", "");
            // From "Word. {0}" this makes "Word" for a sentence. For a heading the general cut
            // below takes only the blank and the place, which leaves "Word.".
            if (LanguagesIndexes.IsCurrentLanguageRussian && !tagName)
                return frame.Replace(". {0}", "");
            // The name may stand after the word, before it, or against it without a blank. The
            // bare place must be cut last, or the blank beside it would stay.
            return frame.Replace(" {0}", "").Replace("{0} ", "").Replace("{0}", "");
        }

        // Here the amount fills "{0}" and the name "{1}". Unlike the helper for raising and
        // lowering, it reads both NO_VALUE and UNLOCKABLES_VALUE as "X".
        private string ReceiveEffect(string id, Effect effect, int amount)
        {
            var name = effect.GetEffectName();
            // From INFINITY upwards no number is shown, as in Amount.ToString. The "Infinity"
            // frame then joins amount and name into one phrase, which is the only argument, so the
            // sentence frame first goes through ReplacePreposition. An ordinary 3 fills the frame
            // unchanged, with the name after it.
            return amount switch
            {
                EffectsValues.NO_VALUE or EffectsValues.UNLOCKABLES_VALUE => texts.Format(id, texts.GetLocalizedString("X"), name),
                >= EffectsValues.INFINITY => SmartText.Format(
                    EffectCustomDescription.ReplacePreposition(texts.GetLocalizedString(id)),
                    texts.Format("Infinity", name)
                ),
                _ => texts.Format(id, amount, name),
            };
        }
    }
}
