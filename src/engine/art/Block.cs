using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>
/// A thick thing seen from a little above and the right: the outline of its front, and its sides as far as they are seen,
/// each in the tone that the light gives to its direction.
/// </summary>
public sealed class Block : Piece
{
    private SKPath? path;
    private Side[]? sides;

    public required string Shape { get; init; }

    public required string Of { get; init; }

    /// <summary>From the front to the back.</summary>
    public float[] Deep { get; init; } = [20, -25];

    /// <summary>How wide the sloping rim of the front is.</summary>
    public float Bevel { get; init; } = 5;

    public float Fat { get; init; } = 6;

    private SKPath Path => path ??= Outline.Parse(Shape);

    private SKPoint Depth => new(Deep[0], Deep[1]);

    /// <summary>Those farther from the viewer first.</summary>
    private Side[] Sides => sides ??= [.. FindSides(Path).OrderBy(side => (side.From.X + side.To.X) * Depth.X + (side.From.Y + side.To.Y) * Depth.Y)];

    public override void Ink(Easel easel)
    {
        Whole(0, 0);
        Whole(Fat * .3f, Fat * .45f);

        void Whole(float x, float y) => easel.Shifted(x, y, () =>
        {
            easel.Silhouette(Path, easel.Palette.Ink, Fat * 1.5f);
            foreach (var side in Sides) side.Draw(Depth, wall => easel.Silhouette(wall, easel.Palette.Ink, Fat * 1.5f));
        });
    }

    public override void Paint(Easel easel)
    {
        var tones = easel.Palette.Material(Of);
        foreach (var side in Sides)
            if (side.Out.X * Depth.X + side.Out.Y * Depth.Y > 0) side.Draw(Depth, wall => easel.Silhouette(wall, Tone(side.Out, .9f), .8f));
        easel.Clipped(Path, () =>
        {
            foreach (var side in Sides) side.Draw(new(side.Out.X * -Bevel, side.Out.Y * -Bevel), slope => easel.Silhouette(slope, Tone(side.Out, 1.15f), .8f));
            using var middle = Within();
            easel.Graded(middle, Path.TightBounds, .6f, [Palette.Mix(tones.Base, tones.Light, .45f), tones.Base, Palette.Mix(tones.Base, tones.Shade, .3f)], [0, .45f, 1]);
        });
        easel.Line(Path, tones.Rim, 1.3f, .55f);

        SKColor Tone(SKPoint way, float strength)
        {
            var lit = (way.X * -.45f + way.Y * -.9f) * strength;
            return lit > 0 ? Palette.Mix(tones.Base, Palette.Mix(tones.Light, tones.Rim, .3f), MathF.Min(1, lit)) : Palette.Mix(tones.Base, tones.Shade, MathF.Min(1, lit * -1.8f));
        }
    }

    /// <summary>The front without its rim.</summary>
    private SKPath Within()
    {
        using var line = new SKPaint { IsStroke = true, StrokeWidth = Bevel * 2, StrokeJoin = SKStrokeJoin.Miter };
        using var rim = line.GetFillPath(Path)!;
        return Path.Op(rim, SKPathOp.Difference)!;
    }

    private static IEnumerable<Side> FindSides(SKPath path)
    {
        const float step = 3;
        using var measure = new SKPathMeasure(path);
        var corners = new List<SKPoint>();
        for (var at = 0f; at < measure.Length; at += step)
            if (measure.GetPosition(at, out var corner)) corners.Add(corner);
        var area = 0f;
        for (var i = 0; i < corners.Count; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Count]);
            area += from.X * to.Y - to.X * from.Y;
        }
        for (var i = 0; i < corners.Count; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Count]);
            var length = SKPoint.Distance(from, to) * MathF.Sign(area);
            if (length != 0) yield return new(from, to, new((to.Y - from.Y) / length, (from.X - to.X) / length));
        }
    }

    /// <summary>A short piece of the outline and the direction away from the front's middle.</summary>
    private readonly record struct Side(SKPoint From, SKPoint To, SKPoint Out)
    {
        public void Draw(SKPoint reach, Action<SKPath> draw)
        {
            using var builder = new SKPathBuilder();
            builder.MoveTo(From);
            builder.LineTo(To);
            builder.LineTo(To + reach);
            builder.LineTo(From + reach);
            builder.Close();
            using var wall = builder.Detach();
            draw(wall);
        }
    }
}
