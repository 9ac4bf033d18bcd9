using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>Pieces moved, turned and sized together, clipped to a shape or faded as one.</summary>
public sealed class Group : Piece
{
    public float[] At { get; init; } = [0, 0];

    public float Turn { get; init; }

    /// <summary>Degrees by which level lines lean.</summary>
    public float Lean { get; init; }

    public float[] Scale { get; init; } = [1];

    public float Alpha { get; init; } = 1;

    /// <summary>Only what lies within this shape is seen.</summary>
    public string? Clip { get; init; }

    /// <summary>What lies within this one is left out.</summary>
    public string? Without { get; init; }

    public required Piece[] Pieces { get; init; }

    public override void Paint(Easel easel) => Place(easel, () => PaintWhole(easel, Pieces));

    public override void PaintDifference(Easel easel) => Place(easel, () => PaintDifference(easel, Pieces));

    private void Place(Easel easel, Action draw)
    {
        var canvas = easel.Canvas;
        using var faded = new SKPaint { Color = SKColors.White.WithAlpha((byte)MathF.Round(Alpha * 255)) };
        if (Alpha < 1)
            canvas.SaveLayer(faded);
        else
            canvas.Save();
        canvas.Translate(At[0], At[1]);
        canvas.RotateDegrees(Turn);
        canvas.Skew(0, MathF.Tan(Lean * MathF.PI / 180));
        canvas.Scale(Scale[0], Scale[^1]);
        ClipTo(Clip, SKClipOperation.Intersect);
        ClipTo(Without, SKClipOperation.Difference);
        draw();
        canvas.Restore();

        void ClipTo(string? shape, SKClipOperation operation)
        {
            if (shape is null)
                return;
            using var path = Outline.Parse(shape);
            canvas.ClipPath(path, operation, antialias: true);
        }
    }
}
