using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>A piece of an icon: ink all round, a dark tone and over it a light one, shifted towards the light.</summary>
public sealed class Token : Piece
{
    /// <summary>A figure's measures are about this many times an icon's.</summary>
    private const float SolidScale = 5;

    private SKPath? path;
    private Part? solid;

    public required string Shape { get; init; }

    /// <summary>An enamel; where the icon is painted solid, the material of the same name.</summary>
    public required string Of { get; init; }

    private SKPath Path => path ??= Outline.Parse(Shape);

    private Part Solid => solid ??= NewSolid();

    public override void Ink(Easel easel)
    {
        if (easel.IsSolid)
            AtFigureSize(easel, Solid.Ink);
        else
            easel.Shifted(.8f, 1.2f, () => easel.Silhouette(Path, easel.Palette.Ink, 5.4f));
    }

    public override void Paint(Easel easel)
    {
        if (easel.IsSolid)
        {
            AtFigureSize(easel, Solid.Paint);
            return;
        }
        var (light, dark) = easel.Palette.Enamel(Of);
        easel.Silhouette(Path, easel.Palette.Ink, 3);
        easel.Clipped(Path, () =>
        {
            easel.Fill(Path, dark);
            easel.Shifted(-2.2f, -2.8f, () => easel.Fill(Path, light));
        });
    }

    private static void AtFigureSize(Easel easel, Action<Easel> paint)
    {
        easel.Canvas.Save();
        easel.Canvas.Scale(1 / SolidScale);
        paint(easel);
        easel.Canvas.Restore();
    }

    private Part NewSolid()
    {
        var large = new SKPath();
        Path.Transform(SKMatrix.CreateScale(SolidScale, SolidScale), large);
        var size = MathF.Min(large.Bounds.Width, large.Bounds.Height);
        return new()
        {
            Shape = Shape,
            Of = Of,
            Path = large,
            Shade = MathF.Min(size * .15f, 12),
            Light = size > 40 ? null : 0,
        };
    }
}
