/*
 * Draws a star sign from an outline that is parsed once and kept, choosing its two colours by the
 * easel's guise and Steady.
 */
using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>The star sign on a body: gold on the pure, dull violet under the blight.</summary>
public sealed class Sign : Piece
{
    private SKPath? path;

    public required string Shape { get; init; }

    public float Width { get; init; } = 3;

    public bool Filled { get; init; }

    /// <summary>Stays gold under the blight.</summary>
    public bool Steady { get; init; }

    public override void Paint(Easel easel)
    {
        if (easel.Guise == Guise.Blighted && !Steady)
            Draw(easel, new SKColor(0x8E, 0x3F, 0x8F), easel.Palette.BlightDark);
        else
            Draw(easel, easel.Palette.GoldLight, easel.Palette.GoldDark);
    }

    /// <summary>
    /// Under the blight the sign is painted in full, where the base would only cut a hole in the
    /// layer.
    /// </summary>
    public override void PaintDifference(Easel easel)
    {
        if (easel.Guise == Guise.Blighted)
            Paint(easel);
        else
            base.PaintDifference(easel);
    }

    private void Draw(Easel easel, SKColor light, SKColor dark)
    {
        path ??= Outline.Parse(Shape);
        if (Filled)
        {
            easel.Fill(path, light);
            easel.Line(path, dark, Width * .5f);
            return;
        }
        // The wider dark line goes first and shows on both sides of the light one: for a width of
        // 3, 5.7 under 3 leaves 1.35 each.
        easel.Line(path, dark, Width * 1.9f);
        easel.Line(path, light, Width);
    }
}
