using System.Text.Json.Serialization;
using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>What an animal shows only while it is pure or only while the blight has it.</summary>
public enum Mood { Any, Pure, Blighted }

/// <summary>
/// One piece of a picture. All ink is drawn before all paint, so that what overlaps is parted by a thin line while a
/// fat one runs round the whole.
/// </summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "is")]
[JsonDerivedType(typeof(Part), "part")]
[JsonDerivedType(typeof(Token), "token")]
[JsonDerivedType(typeof(Stroke), "line")]
[JsonDerivedType(typeof(Sign), "sign")]
[JsonDerivedType(typeof(Eye), "eye")]
[JsonDerivedType(typeof(Glow), "glow")]
[JsonDerivedType(typeof(Shape), "shape")]
[JsonDerivedType(typeof(Group), "group")]
[JsonDerivedType(typeof(Inset), "picture")]
public abstract class Piece
{
    public Mood Only { get; init; }

    /// <summary>Painted among the ink, behind all paint.</summary>
    public bool Behind { get; init; }

    public virtual void Ink(Easel easel) { }

    public abstract void Paint(Easel easel);

    /// <summary>What the blight adds on top.</summary>
    public virtual void Blight(Easel easel) { }

    public static void PaintAll(Easel easel, IReadOnlyList<Piece> pieces, Mood mood = Mood.Pure)
    {
        foreach (var piece in pieces)
            if (piece.Only is Mood.Any || piece.Only == mood)
            {
                if (piece.Behind) piece.Paint(easel);
                else piece.Ink(easel);
            }
        foreach (var piece in pieces)
            if (!piece.Behind && (piece.Only is Mood.Any || piece.Only == mood))
            {
                piece.Paint(easel);
                if (mood == Mood.Blighted) piece.Blight(easel);
            }
    }
}

/// <summary>Pieces moved, turned and sized together, clipped to a shape or faded as one.</summary>
public sealed class Group : Piece
{
    public float[] At { get; init; } = [0, 0];

    public float Turn { get; init; }

    public float[] Scale { get; init; } = [1];

    public float Alpha { get; init; } = 1;

    public string? Clip { get; init; }

    public required Piece[] Pieces { get; init; }

    public override void Paint(Easel easel) => Place(easel, () => PaintAll(easel, Pieces));

    private void Place(Easel easel, Action draw)
    {
        var canvas = easel.Canvas;
        using var faded = new SKPaint { Color = SKColors.White.WithAlpha((byte)MathF.Round(Alpha * 255)) };
        if (Alpha < 1) canvas.SaveLayer(faded);
        else canvas.Save();
        canvas.Translate(At[0], At[1]);
        canvas.RotateDegrees(Turn);
        canvas.Scale(Scale[0], Scale[^1]);
        if (Clip is not null)
        {
            using var path = Outline.Parse(Clip);
            canvas.ClipPath(path, antialias: true);
        }
        draw();
        canvas.Restore();
    }
}

/// <summary>Another picture within this one.</summary>
public sealed class Inset : Piece
{
    public required string Name { get; init; }

    public float[] At { get; init; } = [0, 0];

    public float Scale { get; init; } = 1;

    public override void Paint(Easel easel)
    {
        easel.Canvas.Save();
        easel.Canvas.Translate(At[0], At[1]);
        easel.Canvas.Scale(Scale);
        PaintAll(easel, easel.Picture(Name));
        easel.Canvas.Restore();
    }
}
