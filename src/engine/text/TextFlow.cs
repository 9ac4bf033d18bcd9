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
        if (glyphs.Count == 0)
            return true;
        // A rectangle made as wide as its text must hold it after all the sums.
        room += .002f;
        var whole = true;
        var first = 0;
        var gap = -1;
        var x = 0f;
        var atGap = 0f;
        for (var i = 0; i < glyphs.Count; i++)
        {
            var glyph = glyphs[i];
            if (glyph.Kind == GlyphKind.NewLine)
            {
                End(i);
                first = i + 1;
                gap = -1;
                x = 0;
                continue;
            }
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
                x = x - atGap;
            }
            x += glyph.Advance;
        }
        End(glyphs.Count);
        return whole;

        void End(int end)
        {
            var trimmed = end;
            while (trimmed > first && glyphs[trimmed - 1].Kind == GlyphKind.Space)
                trimmed--;
            var width = 0f;
            for (var i = first; i < trimmed; i++)
                width += glyphs[i].Advance;
            lines.Add(new(first, trimmed, width));
        }
    }

    /// <summary>
    /// The same, but narrower where that takes no further line: until no short rest stands alone on the last, or, evenly, as
    /// narrow as can be.
    /// </summary>
    public static bool BreakWell(List<Glyph> glyphs, float room, bool evenly, List<TextLine> lines, List<TextLine> narrower)
    {
        var whole = Break(glyphs, room, lines);
        while (
            lines.Count > 1
            && (evenly || EndsInRest(glyphs, lines))
            && Break(glyphs, Widest(lines) - .01f, narrower)
            && narrower.Count == lines.Count
        )
        {
            lines.Clear();
            lines.AddRange(narrower);
        }
        return whole;
    }

    public static float Widest(List<TextLine> lines)
    {
        var width = 0f;
        foreach (var line in lines)
            width = MathF.Max(width, line.Width);
        return width;
    }

    private static bool EndsInRest(List<Glyph> glyphs, List<TextLine> lines) =>
        lines[^1].Width < ShortestRest * Widest(lines) && glyphs[lines[^1].First - 1].Kind != GlyphKind.NewLine;
}
