namespace Ondrel;

/// <summary>Words and sentence frames that many descriptions share, so that the same thing is always said in the same way.</summary>
public sealed partial class LocalizationManager
{
    private const int HiddenNameLength = 6;

    public string GetLocalizedClick() => GetLocalizedString("Click");

    public string GetLocalizedTouch() => GetLocalizedString("Touch");

    public string GetLocalizedX() => GetLocalizedString("X");

    public string GetLocalizedY() => GetLocalizedString("Y");

    public string GetLocalizedSpace() => GetLocalizedString("Space");

    public string GetLocalizedColon() => GetLocalizedString("Colon");

    /// <summary>Such as "01h 03m 00s". Whole days are left out.</summary>
    public string GetLocalizedDuration(TimeSpan time)
    {
        return $"{Amount(time.Hours, "HoursAbbreviation")} {Amount(time.Minutes, "MinutesAbbreviation")} {Amount(time.Seconds, "SecondsAbbreviation")}";

        string Amount(int amount, string unit) => $"{amount:00}{GetLocalizedString(unit)}";
    }

    /// <summary>Such as "30h 5m 0s", whole days included.</summary>
    public string GetLocalizedTotalTime(long seconds) =>
        $"{seconds / 3600}{GetLocalizedString("HoursAbbreviation")} {seconds / 60 % 60}{GetLocalizedString("MinutesAbbreviation")} {seconds % 60}{GetLocalizedString("SecondsAbbreviation")}";

    public string GetLocalizedDotAtTheEndFormat() => GetLocalizedString("DotAtTheEndFormat");

    public string GetLocalizedDiceTypeCharacterOwnerFormatt() => GetLocalizedString("DiceTypeCharacterOwnerFormatt");

    public string GetLocalizedActionTopicFormat() => GetLocalizedString("ActionTopicFormat");

    public string GetLocalizedNeutral() => GetLocalizedString("Neutral");

    public string GetLocalizedInfinity() => GetLocalizedString("Infinity");

    public string GetLocalizedUnforgeable() => GetLocalizedString("Unforgeable");

    public string GetLocalizedCustom() => GetLocalizedString("Custom");

    public string GetLocalizedMuted() => GetLocalizedString("Muted");

    public string GetLocalizedRoundedUp() => GetLocalizedString("RoundedUp");

    public string GetLocalizedRoundedDown() => GetLocalizedString("RoundedDown");

    public string GetLocalizedPurifyWord() => GetLocalizedString("Purification");

    public string GetLocalizedCorruptionWord() => GetLocalizedString("Corruption");

    /// <summary>For a place within a sentence.</summary>
    public string GetLocalizedPurifyOrCorruptionWord(bool purify) =>
        LanguagesIndexes.WithinSentence(purify ? GetLocalizedPurifyWord() : GetLocalizedCorruptionWord());

    public string GetLocalizedPurifyReceive() => GetLocalizedString("Purify_DReceive");

    public string GetLocalizedCorruptReceive() => GetLocalizedString("Corrupt_DReceive");

    public string GetLocalizedCreatureWithEffect() => GetLocalizedString("CreatureWithEffect");

    public string GetLocalizedEffectOwnerReceive() => GetLocalizedString("EffectOwnerReceive");

    public string GetLocalizedWhenEnemyDefeatedBase() => GetLocalizedString("WhenEnemyDefeatedBase");

    public string GetLocalizedWhenEnemyDefeatedTagBase() => GetLocalizedString("WhenEnemyDefeatedTagBase");

    public string GetLocalizedAdditionalPurify() => GetLocalizedString("AdditionalPurify");

    /// <summary>In Japanese, Korean and Traditional Chinese the action comes last, and keeps its own stop.</summary>
    public string GetLocalizedForEach() => GetLocalizedString("ForEach");

    public string GetLocalizedPreviewDescription() => GetLocalizedString("PreviewDescription");

    public string GetLocalizedXTimes() => GetLocalizedString("XTimes");

    public string GetLocalizedIfYouDo() => GetLocalizedString("IfYouDo");

    public string GetLocalizedEffectYouHave() => GetLocalizedString("EffectYouHave");

    public string GetLocalizedUntilStartOfYourNextTurn() => GetLocalizedString("UntilStartOfYourNextTurn");

    public string GetLocalizedNextTurn() => GetLocalizedString("NextTurn");

    public string GetLocalizedEveryXTurns() => GetLocalizedString("EveryXTurns");

    public string GetLocalizedWheneverYouPlayA() => GetLocalizedString("WheneverYouPlayA");

    public string GetLocalizedWheneverYouDodgeCorruption() => GetLocalizedString("WheneverYouDodgeCorruption");

    public string GetLocalizedWheneverPlayAVirtue() => GetLocalizedString("WheneverPlayAVirtue");

    public string GetLocalizedWheneverPlayANonMandatoryVirtue() => GetLocalizedString("WheneverPlayANonMandatoryVirtue");

    public string GetLocalizedWhenTriggered() => GetLocalizedString("WhenTriggered");

    public string GetLocalizedWhenThisCounterReaches() => GetLocalizedString("WhenThisCounterReaches");

    public string GetWheneverYouShuffleYourDicePool() => GetLocalizedString("WheneverYouShuffleYourDicePool");

    public string GetLocalizedStartOfBattle() => GetLocalizedString("StartBatChant");

    public string GetLocalizedEndTurnRemainDiceChantText() => GetLocalizedString("EndTurnRemainDiceChant");

    public string GetLocalizedGainWithDrawBack() => GetLocalizedString("GainWithDrawBackChant");

    public string GetLocalizedAddDie() => GetLocalizedString("AddDie");

    public string GetLocalizedSubtractDie() => GetLocalizedString("SubtractDie");

    public string GetLocalizedDiscardDieFromHand() => GetLocalizedString("DiscardDieFromHand");

    public string GetLocalizedDrawTheSameAmount() => GetLocalizedString("DrawTheSameAmount");

    public string GetLocalizedCorruptionNotIncreasedByCorruptionModifier() =>
        GetLocalizedString("CorruptionNotIncreasedByCorruptionModifier");

    public string GetLocalizedThisPurifyCanTriggerCritical() => GetLocalizedString("ThisPurifyCanTriggerCritical");

    public string GetLocalizedDodgeCantBeLower() => GetLocalizedString("DodgeCantBeLower");

    public string GetLocalizedResetSoulHeat() => GetLocalizedString("ResetSoulHeat");

    public string GetLocalizedEvenOddSoulHeat() => GetLocalizedString("EvenOddSoulHeat");

    public string GetLocalizedHalfOfYourSoulHeat() => GetLocalizedString("HalfOfYourSoulHeat");

    public string GetLocalizedOnePlusChanting() => GetLocalizedString("OnePlusChanting");

    /// <summary>The name of what the player has not discovered yet.</summary>
    public string GetLocalizedQuestionMarkSixTimes() =>
        string.Concat(Enumerable.Repeat(GetLocalizedString("QuestionMark"), HiddenNameLength));

    public string GetLocalizedAtTheStartOfTheBattle(bool withSpace) => TurnStringWithSpace("AtTheStartOfTheBattle", withSpace);

    public string GetLocalizedFirstDrawPhaseEachBattle(bool withSpace) => TurnStringWithSpace("FirstDrawPhaseEachBattle", withSpace);

    public string GetLocalizedAtTheStartOfYourTurn(bool withSpace) => TurnStringWithSpace("AtTheStartOfYourTurn", withSpace);

    public string GetLocalizedAtTheEndOfYourTurn(bool withSpace) => TurnStringWithSpace("AtTheEndOfYourTurn", withSpace);

    public string GetLocalizedAtTheEndOfYourNextTurn(bool withSpace) => TurnStringWithSpace("AtTheEndOfYourNextTurn", withSpace);

    public string GetLocalizedAtTheStartOfItsTurn(bool withSpace) => TurnStringWithSpace("AtTheStartOfItsTurn", withSpace);

    public string GetLocalizedAtTheEndOfItsTurn(bool withSpace) => TurnStringWithSpace("AtTheEndOfItsTurn", withSpace);

    public string GetLocalizedAtTheStartOfTheirTurn(bool withSpace) => TurnStringWithSpace("AtTheStartOfTheirTurn", withSpace);

    public string GetLocalizedAtTheEndOfTheirTurn(bool withSpace) => TurnStringWithSpace("AtTheEndOfTheirTurn", withSpace);

    public string GetLocalizedAtTheStartOfEnemiesTurn(bool withSpace) => TurnStringWithSpace("AtTheStartOfEnemiesTurn", withSpace);

    public string GetLocalizedAtTheEndOfEnemiesTurn(bool withSpace) => TurnStringWithSpace("AtTheEndOfEnemiesTurn", withSpace);

    /// <summary>Every turn phrase ends in one punctuation mark, which callers cut off to use the phrase within a sentence.</summary>
    private string TurnStringWithSpace(string id, bool withSpace) => GetLocalizedString(id) + (withSpace ? GetLocalizedSpace() : "");
}
