/*
 * Pieces that paint outlines, brush lines, signs and glows on an easel, with colours from its
 * palette. A Shape parses its text into a path and hands that same path to its coats in order, so
 * later coats lie over earlier ones. A Sign keeps a parsed path too, but picks its colours by the
 * easel's guise. Stroke and Glow keep nothing between paints.
 */
using System.Text.Json.Serialization;
using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>One or more coats of colour on the same outline, the first one lowest.</summary>
public sealed class Shape : Piece
{
    /// <summary>
    /// Parsed at the first paint and then kept, which holds good because the text can't change
    /// after creation. The coats share it, so none of them may alter or dispose it.
    /// </summary>
    private SKPath? path;

    [JsonPropertyName("shape")]
    public required string Outline { get; init; }

    public required Coat[] Coats { get; init; }

    public override void Paint(Easel easel)
    {
        // The property Outline hides the class of that name here, hence the namespace in front.
        path ??= Engine.Outline.Parse(Outline);
        foreach (var coat in Coats) coat.Paint(easel, path);
    }
}

/// <summary>A filling, a line or both.</summary>
public sealed class Coat
{
    public string? Fill { get; init; }

    public string? Line { get; init; }

    public float Width { get; init; } = 1;

    public float[] At { get; init; } = [0, 0];

    public float Alpha { get; init; } = 1;

    public float[]? Dashes { get; init; }

    /// <summary>Round corners and ends.</summary>
    public bool Round { get; init; }

    public void Paint(Easel easel, SKPath path)
    {
        var canvas = easel.Canvas;
        // Measured before the canvas is moved by At, so the colours are laid out in the path's own
        // coordinates and move along with the coat.
        var box = path.TightBounds;
        using var filling = Fill is null ? null : easel.Palette.Paint(Fill, box);
        using var line = Line is null ? null : easel.Palette.Paint(Line, box);
        // Skia wants an even number of lengths, drawn and left out in turn.
        using var dashes = Dashes is null ? null : SKPathEffect.CreateDash(Dashes, 0);
        if (line is not null)
        {
            (line.IsStroke, line.StrokeWidth, line.PathEffect) = (true, Width, dashes);
            if (Round) (line.StrokeJoin, line.StrokeCap) = (SKStrokeJoin.Round, SKStrokeCap.Round);
        }
        canvas.Save();
        canvas.Translate(At[0], At[1]);
        // Half of the line's width lies over the filling. Faded singly at .5, the two would cover
        // .75 there and .5 elsewhere; the layer gives .5 throughout.
        if (Alpha < 1 && filling is not null && line is not null)
        {
            // The two overlap, so they fade as one.
            using var faded = new SKPaint { Color = SKColors.White.WithAlpha((byte)MathF.Round(Alpha * 255)) };
            canvas.SaveLayer(faded);
            Draw();
            canvas.Restore();
        }
        else
        {
            // Here at most one paint is visible or nothing fades, so the paints can carry the
            // alpha themselves and no layer is needed.
            Fade(filling);
            Fade(line);
            Draw();
        }
        canvas.Restore();

        void Draw()
        {
            // The filling goes first, or it would hide the inner half of the line.
            if (filling is not null) easel.Draw(path, filling);
            if (line is not null) easel.Draw(path, line);
        }

        void Fade(SKPaint? paint)
        {
            // Multiplies the alpha that the palette's colour already has: 128 at .5 becomes 64.
            if (paint is not null) paint.Color = paint.Color.WithAlpha((byte)MathF.Round(paint.Color.Alpha * Alpha));
        }
    }
}

/// <summary>A line of the brush, thin at both ends.</summary>
public sealed class Stroke : Piece
{
    public required string Along { get; init; }

    public float Width { get; init; } = 4;

    public string Color { get; init; } = "ink";

    public float Alpha { get; init; } = 1;

    /// <summary>Shares of the width along the way.</summary>
    public float[] Profile { get; init; } = [.15f, 1, .15f];

    public override void Paint(Easel easel) => easel.Stroke(Outline.Knots(Along), Width, easel.Palette.Color(Color), Alpha, Profile);
}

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
        if (easel.Guise == Guise.Blighted && !Steady) Draw(easel, new SKColor(0x8E, 0x3F, 0x8F), easel.Palette.BlightDark);
        else Draw(easel, easel.Palette.GoldLight, easel.Palette.GoldDark);
    }

    /// <summary>
    /// Under the blight the sign is painted here in full, a steady one in gold; in any other guise
    /// the base class decides.
    /// </summary>
    public override void PaintDifference(Easel easel)
    {
        if (easel.Guise == Guise.Blighted) Paint(easel);
        else base.PaintDifference(easel);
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
        // The dark line lies beneath and is wider, so it edges the light one: at Width 3 it is 5.7
        // wide and shows 1.35 on either side.
        easel.Line(path, dark, Width * 1.9f);
        easel.Line(path, light, Width);
    }
}

/// <summary>Soft light that fades to all sides.</summary>
public sealed class Glow : Piece
{
    public required float[] At { get; init; }

    /// <summary>One radius, or one across and one down.</summary>
    public required float[] Radius { get; init; }

    public required string Color { get; init; }

    public float Alpha { get; init; } = .8f;

    public override void Paint(Easel easel)
    {
        var color = easel.Palette.Color(Color);
        // The first and last number are the same one if only one is given, which makes the glow
        // round.
        float width = Radius[0], height = Radius[^1];
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateRadialGradient(new(0, 0), 1, [Shade(Alpha), Shade(Alpha * .35f), Shade(0)], [0, .45f, 1],
            SKShaderTileMode.Clamp, Palette.Within(SKRect.Create(At[0], At[1], width, height)));
        easel.Oval(At[0], At[1], width, height, paint);

        SKColor Shade(float alpha) => color.WithAlpha((byte)MathF.Round(alpha * 255));
    }
}
