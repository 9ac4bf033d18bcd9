namespace Ondrel.Engine;

/// <summary>
/// Where a line may end: at blanks and hyphens, between Chinese characters, and in Japanese where a new phrase begins.
/// No single character is left for the last line.
/// </summary>
public static class LineBreaks
{
    private const string NeverFirst =
        "、。，．：；！？）」』】〕》〉］｝”’…‥—・ー々ゝゞヽヾぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ,.:;!?)]}%％～〜";
    private const string NeverLast = "（「『【〔《〈［｛“‘([{";

    private const char FirstHiragana = 'ぁ',
        LastHiragana = 'ゟ';

    /// <summary>Alone between two characters they are within a word, as in 待ち伏せ and 受け口.</summary>
    private const string Joints = "いきぎしちびみりえけげせぜてねべめれっ";

    /// <summary>Goes with the word before it, as in その後.</summary>
    private const char Afterwards = '後';

    /// <summary>A question mark after a blank, as French writes it, stays on its line. So does the first word of a quotation.</summary>
    private const string KeepsItsBlank = "!?:;%»";
    private const char OpeningQuote = '«';

    public static bool MayBreak(string text, int at)
    {
        if (at == 0)
            return false;
        var before = text[at - 1];
        var after = text[at];
        if (IsBlank(after) || char.IsLowSurrogate(after))
            return false;
        if (IsBlank(before))
            return !KeepsItsBlank.Contains(after) && (at < 2 || text[at - 2] != OpeningQuote);
        if (before is '-' or '–')
            return char.IsLetter(after);
        if (before == RichText.IconCharacter)
            return after == RichText.IconCharacter;
        return (IsEastAsian(before) || IsEastAsian(after))
            && !NeverFirst.Contains(after)
            && !NeverLast.Contains(before)
            && before != '\u00A0'
            && after != '\u00A0'
            && !char.IsAsciiDigit(before)
            && !(IsKatakana(before) && IsKatakana(after))
            && (!HasHiragana(text) || BeginsPhrase(text, at))
            && !IsLast(text, at);
    }

    public static bool BeginsChineseClause(string text, int at) =>
        at > 0 && "。，：；！？".Contains(text[at - 1]) && !HasHiragana(text) && MayBreak(text, at);

    /// <summary>Japanese phrases end in hiragana and seldom begin with it. What stands in brackets is one of its own.</summary>
    private static bool BeginsPhrase(string text, int at)
    {
        var (before, after) = (text[at - 1], text[at]);
        return IsHiragana(after)
            ? "、。！？…".Contains(before)
            : IsHiragana(before) && after != Afterwards && !IsWithinWord(text, at)
                || before == Afterwards && IsKatakana(after)
                || char.IsPunctuation(before)
                || after is '（' or '「';
    }

    private static bool HasHiragana(string text) => text.AsSpan().ContainsAnyInRange(FirstHiragana, LastHiragana);

    private static bool IsWithinWord(string text, int at) =>
        at >= 2 && Joints.Contains(text[at - 1]) && IsKanji(text[at - 2]) && IsKanji(text[at]);

    /// <summary>They spell one foreign word up to the next dot.</summary>
    private static bool IsKatakana(char character) => character is >= 'ァ' and <= 'ヿ' and not '・';

    private static bool IsKanji(char character) => character is >= '\u4E00' and <= '\u9FFF';

    private static bool IsHiragana(char character) => character is >= FirstHiragana and <= LastHiragana;

    /// <summary>Nothing but punctuation follows on its line.</summary>
    private static bool IsLast(string text, int at)
    {
        do at++;
        while (at < text.Length && char.IsPunctuation(text[at]));
        return at == text.Length || text[at] == '\n';
    }

    /// <summary>The no-break space is none.</summary>
    public static bool IsBlank(char character) => character is ' ' or '\t' or '\u3000' or '\u200B';

    /// <summary>Characters written without blanks between words. Korean has blanks.</summary>
    public static bool IsEastAsian(char character) =>
        character
            is >= '\u2E80'
                and <= '\u312F'
                or >= '\u3190'
                and <= '\u9FFF'
                or >= '\uF900'
                and <= '\uFAFF'
                or >= '\uFF00'
                and <= '\uFFEF'
        || char.IsHighSurrogate(character)
        || char.IsLowSurrogate(character);
}
