using System.Numerics;

namespace Ondrel.Engine;

/// <summary>A line's glyphs, without the blank at which it was broken.</summary>
internal readonly record struct TextLine(int First, int End, float Width)
{
    /// <summary>Where the line's pen starts, in the label's own space.</summary>
    public Vector2 Start { get; init; }
}

/// <summary>Breaks glyphs into lines. Lengths are in parts of the font size.</summary>
internal static class TextFlow
{
    /// <summary>
    /// The same for every font, so a text keeps its place in every language. A line's middle is the middle of its
    /// capitals and digits.
    /// </summary>
    public const float LineHeight = 1.2f,
        Baseline = .945f;

    /// <summary>How much of the longest line the last one fills at least, if that can be had.</summary>
    private const float ShortestRest = .3f;

    /// <summary>False when a word is too long for a line and had to be cut.</summary>
    public static bool Break(List<Glyph> glyphs, float room, List<TextLine> lines)
    {
        lines.Clear();
        var whole = true;
        foreach (var (first, end) in Paragraphs(glyphs))
            whole &= Break(glyphs, first, end, room, lines);
        return whole;
    }

    /// <summary>
    /// The same, but each paragraph is narrower where that takes no further line: until no short rest stands alone on its last,
    /// or, evenly, as narrow as can be.
    /// </summary>
    public static bool BreakWell(List<Glyph> glyphs, float room, bool evenly, List<TextLine> lines, List<TextLine> narrower)
    {
        lines.Clear();
        var whole = true;
        foreach (var (first, end) in Paragraphs(glyphs))
        {
            var above = lines.Count;
            whole &= BreakWell(glyphs, first, end, room, evenly, lines, narrower);
            for (var i = above; i < lines.Count - 1; i++)
                EndWithClause(glyphs, i, end, room, evenly, lines, narrower);
        }
        return whole;
    }

    public static float Widest(List<TextLine> lines, int first = 0)
    {
        var width = 0f;
        for (var i = first; i < lines.Count; i++)
            width = MathF.Max(width, lines[i].Width);
        return width;
    }

    private static bool EndsInRest(List<TextLine> lines, int first) => lines[^1].Width < ShortestRest * Widest(lines, first);

    private static IEnumerable<(int First, int End)> Paragraphs(List<Glyph> glyphs)
    {
        if (glyphs.Count == 0)
            yield break;
        var first = 0;
        for (var i = 0; i < glyphs.Count; i++)
        {
            if (glyphs[i].Kind != GlyphKind.NewLine)
                continue;
            yield return (first, i);
            first = i + 1;
        }
        yield return (first, glyphs.Count);
    }

    private static bool BreakWell(
        List<Glyph> glyphs,
        int first,
        int end,
        float room,
        bool evenly,
        List<TextLine> lines,
        List<TextLine> narrower
    )
    {
        var above = lines.Count;
        var whole = Break(glyphs, first, end, room, lines);
        while (lines.Count - above > 1 && (evenly || EndsInRest(lines, above)))
        {
            narrower.Clear();
            if (!Break(glyphs, first, end, Widest(lines, above) - .01f, narrower) || narrower.Count > lines.Count - above)
                break;
            lines.RemoveRange(above, lines.Count - above);
            lines.AddRange(narrower);
        }
        return whole;
    }

    /// <summary>
    /// Chinese has no blanks, so a line may end within a word. Where it takes no further line, it ends with the nearest clause instead.
    /// </summary>
    private static void EndWithClause(
        List<Glyph> glyphs,
        int line,
        int end,
        float room,
        bool evenly,
        List<TextLine> lines,
        List<TextLine> tried
    )
    {
        var first = lines[line].First;
        var next = lines[line + 1].First;
        if (glyphs[next].BeginsClause)
            return;
        for (var away = 1; away < end - first; away++)
            if (TryEndAt(next - away) || TryEndAt(next + away))
                return;

        bool TryEndAt(int clause)
        {
            if (clause <= first || clause >= end || !glyphs[clause].BeginsClause)
                return false;
            tried.Clear();
            Break(glyphs, first, clause, room, tried);
            var changed = tried[0];
            if (tried.Count > 1 || changed.Width < lines[line].Width / 2)
                return false;
            Break(glyphs, clause, end, room, tried);
            if (tried.Count > lines.Count - line)
                return false;
            lines.RemoveRange(line, lines.Count - line);
            lines.Add(changed);
            BreakWell(glyphs, clause, end, room, evenly, lines, tried);
            return true;
        }
    }

    private static bool Break(List<Glyph> glyphs, int first, int end, float room, List<TextLine> lines)
    {
        // A rectangle made as wide as its text must hold it after all the sums.
        room += .002f;
        var whole = true;
        var gap = -1;
        var x = 0f;
        var atGap = 0f;
        for (var i = first; i < end; i++)
        {
            var glyph = glyphs[i];
            if (glyph.MayBreak && i > first)
            {
                gap = i;
                atGap = x;
            }
            while (glyph.Kind != GlyphKind.Space && i > first && x + glyph.Advance > room)
            {
                if (gap < 0)
                {
                    whole = false;
                    gap = i;
                    atGap = x;
                }
                End(gap);
                first = gap;
                gap = -1;
                x -= atGap;
            }
            x += glyph.Advance;
        }
        End(end);
        return whole;

        void End(int next)
        {
            var trimmed = next;
            while (trimmed > first && glyphs[trimmed - 1].Kind == GlyphKind.Space)
                trimmed--;
            var width = 0f;
            for (var i = first; i < trimmed; i++)
                width += glyphs[i].Advance;
            lines.Add(new(first, trimmed, width));
        }
    }
}
