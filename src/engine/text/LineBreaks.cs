namespace Ondrel.Engine;

/// <summary>Where a line may end: at blanks and hyphens, and between Chinese or Japanese characters.</summary>
public static class LineBreaks
{
    private const string NeverFirst = "、。，．：；！？）」』】〕》〉］｝”’…‥—・ー々ゝゞヽヾぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ,.:;!?)]}%％～〜";
    private const string NeverLast = "（「『【〔《〈［｛“‘([{";

    /// <summary>A question mark after a blank, as French writes it, stays on its line.</summary>
    private const string KeepsItsBlank = "!?:;%»";

    public static bool MayBreak(string text, int at)
    {
        if (at == 0) return false;
        var (before, after) = (text[at - 1], text[at]);
        if (IsBlank(after) || char.IsLowSurrogate(after)) return false;
        if (IsBlank(before)) return !KeepsItsBlank.Contains(after);
        if (before is '-' or '–') return char.IsLetter(after);
        if (before == RichText.IconCharacter) return after == RichText.IconCharacter;
        return (IsEastAsian(before) || IsEastAsian(after)) && !NeverFirst.Contains(after) && !NeverLast.Contains(before)
            && before != '\u00A0' && after != '\u00A0';
    }

    /// <summary>The no-break space is none.</summary>
    public static bool IsBlank(char character) => character is ' ' or '\t' or '\u3000' or '\u200B';

    /// <summary>Characters written without blanks between words. Korean has blanks.</summary>
    public static bool IsEastAsian(char character) =>
        character is >= '\u2E80' and <= '\u312F' or >= '\u3190' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF'
        || char.IsHighSurrogate(character) || char.IsLowSurrogate(character);
}
