namespace Ondrel.Engine;

/// <summary>Another picture within this one.</summary>
public sealed class Inset : Piece
{
    public required string Name { get; init; }

    public float[] At { get; init; } = [0, 0];

    public float Scale { get; init; } = 1;

    /// <summary>An icon that is shown large gets the tones, rim and hatching of a figure.</summary>
    public bool Solid { get; init; }

    public override void Paint(Easel easel)
    {
        var wasSolid = easel.IsSolid;
        easel.IsSolid |= Solid;
        easel.Canvas.Save();
        easel.Canvas.Translate(At[0], At[1]);
        easel.Canvas.Scale(Scale);
        easel.Gallery.Picture(Name).Paint(easel);
        easel.Canvas.Restore();
        easel.IsSolid = wasSolid;
    }
}
