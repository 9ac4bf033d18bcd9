using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>Texts as outlines, for whoever draws pictures: the title's letters, a number on a die.</summary>
public static class TextShape
{
    /// <summary>
    /// A line that begins at zero and stands on y = 0, y pointing down. <paramref name="letterSpacing"/> is in parts of
    /// the size.
    /// </summary>
    public static SKPath Path(
        string text,
        FontStyle style,
        float size,
        float letterSpacing = 0,
        Writing writing = Writing.SimplifiedChinese
    )
    {
        using var shaper = new Shaper();
        List<Glyph> glyphs = [];
        shaper.Shape(new(text), style, writing, letterSpacing, null, glyphs);
        using var builder = new SKPathBuilder();
        var x = 0f;
        foreach (var glyph in glyphs)
        {
            if (glyph is { Kind: GlyphKind.Ink, Face: { } face })
            {
                using var font = new SKFont(face.Typeface, size) { Hinting = SKFontHinting.None, Subpixel = true };
                using var path = font.GetGlyphPath(glyph.Id);
                if (path is not null)
                    builder.AddPath(path, (x + glyph.X) * size, -glyph.Y * size);
            }
            x += glyph.Advance;
        }
        return builder.Detach();
    }
}
