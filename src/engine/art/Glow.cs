/*
 * Fills an oval with one palette colour that fades from Alpha at the centre, through about a third
 * of it, to nothing at the rim.
 */
using SkiaSharp;

namespace Ondrel.Engine;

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
        // A single number serves both ways: [20] gives 20 and 20, [20, 10] gives 20 and 10.
        float width = Radius[0],
            height = Radius[^1];
        using var paint = new SKPaint { IsAntialias = true };
        // The gradient has radius 1 around zero, so only the matrix brings it to the glow's place
        // and size.
        paint.Shader = SKShader.CreateRadialGradient(
            new(0, 0),
            1,
            [Shade(Alpha), Shade(Alpha * .35f), Shade(0)],
            [0, .45f, 1],
            SKShaderTileMode.Clamp,
            Palette.Within(SKRect.Create(At[0], At[1], width, height))
        );
        easel.Oval(At[0], At[1], width, height, paint);

        SKColor Shade(float alpha) => color.WithAlpha((byte)MathF.Round(alpha * 255));
    }
}
