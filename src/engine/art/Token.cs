using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>A piece of an icon: ink all round, a dark tone and over it a light one, shifted towards the light.</summary>
public sealed class Token : Piece
{
    private SKPath? path;

    public required string Shape { get; init; }

    public required string Of { get; init; }

    private SKPath Path => path ??= Outline.Parse(Shape);

    public override void Ink(Easel easel) => easel.Shifted(.8f, 1.2f, () => easel.Silhouette(Path, easel.Palette.Ink, 5.4f));

    public override void Paint(Easel easel)
    {
        var (light, dark) = easel.Palette.Enamel(Of);
        easel.Silhouette(Path, easel.Palette.Ink, 3);
        easel.Clipped(Path, () =>
        {
            easel.Fill(Path, dark);
            easel.Shifted(-2.2f, -2.8f, () => easel.Fill(Path, light));
        });
    }
}
