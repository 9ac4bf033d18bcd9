using System.Numerics;

namespace Ondrel.Engine;

/// <summary>The pieces a text is drawn with, from the label's own zero, made for the size it has on the screen.</summary>
internal sealed class TextPicture
{
    /// <summary>Frames that a size must last before glyphs are made for it; until then they are stretched.</summary>
    private const int StillFrames = 6;

    /// <summary>Texts that open from nothing are shrunk from this size, not made anew for every one below.</summary>
    private const float SmallestPixels = 8;

    private readonly List<Piece> pieces = [];
    private float wantedPixels,
        pixels;
    private int framesInSize,
        cacheVersion;

    /// <summary>Without a colour it has the label's.</summary>
    private readonly record struct Piece(Region Region, Sprite? Icon, Rect Rect, Color? Color, float Alpha, int Character);

    /// <summary>The text has changed.</summary>
    public bool IsStale { get; set; } = true;

    /// <summary>Whether the pieces can be shown at a font size in pixels. If not, they are gone and must be added for it.</summary>
    public bool Suits(float fontPixels, GlyphCache cache)
    {
        fontPixels = MathF.Max(fontPixels, SmallestPixels);
        if (MathF.Abs(fontPixels - wantedPixels) > wantedPixels * .001f)
        {
            wantedPixels = fontPixels;
            framesInSize = 0;
        }
        else
            framesInSize++;
        var stretch = pixels > 0 ? fontPixels / pixels : 0;
        var suits = stretch is > .999f and < 1.001f || framesInSize < StillFrames && stretch is > .6f and < 1.6f;
        if (suits && !IsStale && cacheVersion == cache.Version)
            return true;
        if (!suits)
            pixels = fontPixels;
        IsStale = false;
        cacheVersion = cache.Version;
        pieces.Clear();
        return false;
    }

    /// <summary>
    /// Adds one layer. Lines begin and stand on whole pixels, letters on quarters of one, so that all stems look alike.
    /// </summary>
    public void Add(GlyphCache cache, List<Glyph> glyphs, List<TextLine> lines, RichText text, float fontSize, TextEdge? edge)
    {
        var unit = fontSize / pixels;
        var size = Steps(pixels, GlyphCache.SizeSteps);
        var stroke = Steps(edge?.Width ?? 0, 100);
        var softness = Steps(edge?.Softness ?? 0, 100);
        var isRing = edge is { Softness: 0, Right: 0, Down: 0 };
        foreach (var line in lines)
        {
            var x = MathF.Round(line.Start.X / unit) + (edge?.Right ?? 0) * pixels;
            var y = MathF.Round(line.Start.Y / unit) - MathF.Round((edge?.Down ?? 0) * pixels);
            for (var i = line.First; i < line.End; i++)
            {
                var glyph = glyphs[i];
                var span = text.Spans[glyph.Span];
                var pen = x + glyph.X * pixels;
                x += glyph.Advance * pixels;
                if (glyph.Face is { } face)
                {
                    var quarters = Steps(pen, GlyphCache.ShiftSteps);
                    var shift = quarters & GlyphCache.ShiftSteps - 1;
                    var image = cache.Get(new(face, glyph.Id, size, shift, stroke, softness, isRing));
                    if (image.Width == 0)
                        continue;
                    var left = (quarters - shift) / GlyphCache.ShiftSteps + image.Left;
                    var bottom = y + MathF.Round(glyph.Y * pixels) + image.Bottom;
                    var rect = new Rect(left * unit, bottom * unit, image.Width * unit, image.Height * unit);
                    pieces.Add(new(image.Region, null, rect, edge?.Color ?? span.Color, span.Alpha, glyph.Character));
                }
                else if (glyph.Icon is { } icon && edge is null)
                {
                    var height = Shaper.IconSize * fontSize;
                    var rect = new Rect(pen * unit, y * unit + Shaper.IconMiddle * fontSize - height / 2, glyph.Advance * fontSize, height);
                    pieces.Add(new(default, icon, rect, Color.White, span.Alpha, glyph.Character));
                }
            }
        }
    }

    public void Draw(DrawList list, in Matrix4x4 place, Color color, int visibleCharacters, Renderable from)
    {
        foreach (var piece in pieces)
        {
            if (piece.Character >= visibleCharacters)
                continue;
            var tint = piece.Color ?? color with { A = 1 };
            tint = tint with { A = tint.A * piece.Alpha * color.A };
            if (piece.Icon is { } icon)
                list.Sprite(icon, place, piece.Rect, tint, from);
            else
                list.Quad(piece.Region, place, piece.Rect, tint, from);
        }
    }

    private static int Steps(float value, int steps) => (int)MathF.Round(value * steps);
}
