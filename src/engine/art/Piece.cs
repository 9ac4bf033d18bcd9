using System.Text.Json.Serialization;

namespace Ondrel.Engine;

/// <summary>The looks of a figure: some pieces are seen in one of them only.</summary>
public enum Guise
{
    Always,
    Pure,
    Blighted,
    Blinking,
    Squinting,
}

/// <summary>
/// One piece of a picture. All ink is drawn before all paint, so that what overlaps is parted by a thin line while a
/// fat one runs round the whole.
/// </summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "is")]
[JsonDerivedType(typeof(Part), "part")]
[JsonDerivedType(typeof(Block), "block")]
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
    public Guise Only { get; init; }

    /// <summary>Painted among the ink, behind all paint.</summary>
    public bool Behind { get; init; }

    public virtual void Ink(Easel easel) { }

    public abstract void Paint(Easel easel);

    /// <summary>
    /// What the easel's guise changes, for a layer that lies over the usual paint: where a piece stays as it is, it cuts
    /// out what lies behind it.
    /// </summary>
    public virtual void PaintDifference(Easel easel) => easel.Erase(() => Paint(easel));

    public static void PaintWhole(Easel easel, IReadOnlyList<Piece> pieces)
    {
        InkAll(easel, pieces);
        PaintAll(easel, pieces);
    }

    public static void InkAll(Easel easel, IReadOnlyList<Piece> pieces)
    {
        foreach (var piece in pieces)
            if (!piece.IsSeen(easel))
                continue;
            else if (piece.Behind)
                piece.Paint(easel);
            else
                piece.Ink(easel);
    }

    public static void PaintAll(Easel easel, IReadOnlyList<Piece> pieces)
    {
        foreach (var piece in pieces)
            if (!piece.Behind && piece.IsSeen(easel))
                piece.Paint(easel);
    }

    public static void PaintDifference(Easel easel, IReadOnlyList<Piece> pieces)
    {
        foreach (var piece in pieces)
            if (piece.Behind || !piece.IsSeen(easel))
                continue;
            else if (piece.Only == Guise.Always)
                piece.PaintDifference(easel);
            else
            {
                piece.Ink(easel);
                piece.Paint(easel);
            }
    }

    private bool IsSeen(Easel easel) => Only is Guise.Always || Only == easel.Guise;
}
