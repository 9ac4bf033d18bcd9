using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>
/// A thick thing seen from a little above and the right: the outline of its front, and its sides as far as they are seen,
/// each in the tone that the light gives to its direction.
/// </summary>
public sealed class Block : Piece
{
    private SKPath? front,
        whole;
    private Side[]? sides;

    public required string Shape { get; init; }

    public required string Of { get; init; }

    /// <summary>From the front to the back.</summary>
    public float[] Deep { get; init; } = [20, -25];

    /// <summary>How wide the sloping rim of the front is.</summary>
    public float Bevel { get; init; } = 5;

    public float Fat { get; init; } = 6;

    private SKPath Front => front ??= Outline.Parse(Shape);

    private SKPath Whole => whole ??= Outline.Parse(FormattableString.Invariant($"{Shape}; deep {Deep[0]} {Deep[1]}"));

    private SKPoint Depth => new(Deep[0], Deep[1]);

    /// <summary>Those farther from the viewer first.</summary>
    private Side[] Sides =>
        sides ??= [.. Outline.Sides(Front).OrderBy(side => (side.From.X + side.To.X) * Depth.X + (side.From.Y + side.To.Y) * Depth.Y)];

    public override void Ink(Easel easel)
    {
        easel.Silhouette(Whole, easel.Palette.Ink, Fat * 1.5f);
        easel.Shifted(Fat * .3f, Fat * .45f, () => easel.Silhouette(Whole, easel.Palette.Ink, Fat * 1.5f));
    }

    public override void Paint(Easel easel)
    {
        var tones = easel.Palette.Material(Of);
        foreach (var side in Sides)
            if (side.Out.X * Depth.X + side.Out.Y * Depth.Y > 0)
                Draw(side, Depth, .9f);
        easel.Clipped(Front, () =>
        {
            foreach (var side in Sides)
                Draw(side, new(side.Out.X * -Bevel, side.Out.Y * -Bevel), 1.15f);
            using var middle = Middle();
            easel.Graded(
                middle,
                Front.TightBounds,
                .6f,
                [Palette.Mix(tones.Base, tones.Light, .45f), tones.Base, Palette.Mix(tones.Base, tones.Shade, .3f)],
                [0, .45f, 1]
            );
        });
        easel.Line(Front, tones.Rim, 1.3f, .55f);

        void Draw(Side side, SKPoint way, float contrast)
        {
            using var builder = new SKPathBuilder();
            side.Sweep(builder, way);
            using var wall = builder.Detach();
            easel.Silhouette(wall, Tone((side.Out.X * -.45f + side.Out.Y * -.9f) * contrast), .8f);
        }

        SKColor Tone(float lit) =>
            lit > 0
                ? Palette.Mix(tones.Base, Palette.Mix(tones.Light, tones.Rim, .3f), MathF.Min(1, lit))
                : Palette.Mix(tones.Base, tones.Shade, MathF.Min(1, lit * -1.8f));
    }

    /// <summary>The front without its rim.</summary>
    private SKPath Middle()
    {
        using var line = new SKPaint
        {
            IsStroke = true,
            StrokeWidth = Bevel * 2,
            StrokeJoin = SKStrokeJoin.Miter,
        };
        using var rim = line.GetFillPath(Front)!;
        return Front.Op(rim, SKPathOp.Difference)!;
    }
}
