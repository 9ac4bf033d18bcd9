using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// Which part of a picture is seen while it is filled. The round one fills clockwise from the top; a frame grows and
/// keeps its ends.
/// </summary>
public enum FillMethod
{
    None,
    Horizontal,
    Round,
}

/// <summary>A picture that fills its rectangle. One with a border is stretched as a frame.</summary>
public sealed class Image : Graphic, ILayoutSized
{
    private Sprite? sprite;
    private float fillAmount = 1;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (sprite == value)
                return;
            sprite = value;
            World.Layout.MarkChanged(Rect);
        }
    }

    public FillMethod Fill { get; set; }

    public float FillAmount
    {
        get => fillAmount;
        set => fillAmount = Math.Clamp(value, 0, 1);
    }

    /// <summary>Keeps the picture's proportions, in the middle of the rectangle.</summary>
    public bool PreservesAspect { get; set; }

    /// <summary>Makes the border of a frame that many times finer.</summary>
    public float PixelsPerUnitMultiplier { get; set; } = 1;

    public void SetNativeSize()
    {
        if (sprite is not null)
            Rect.SetSize(sprite.Size);
    }

    public LayoutSize SizeAlong(Axis axis)
    {
        if (sprite is null)
            return default;
        var border = axis == Axis.Horizontal ? sprite.Border.X + sprite.Border.Z : sprite.Border.Y + sprite.Border.W;
        return new(0, border > 0 ? border / PixelsPerUnitMultiplier : sprite.Size[(int)axis]);
    }

    public override void Draw(DrawList list)
    {
        if (sprite is null)
            return;
        var place = Transform.Drawn(list.Blend);
        var rect = PreservesAspect ? Fitted(Rect.Rect, sprite.Size) : Rect.Rect;
        if (Fill == FillMethod.None || fillAmount == 1)
        {
            DrawWhole(list, sprite, place, rect);
            return;
        }
        if (fillAmount == 0)
            return;
        if (Fill == FillMethod.Round)
        {
            DrawRound(list, sprite, place, rect);
            return;
        }
        if (sprite.Border == default)
            list.Piece(sprite, place, rect, Color, [new(0, 0), new(fillAmount, 0), new(fillAmount, 1), new(0, 1)], this);
        else
            DrawWhole(list, sprite, place, rect with { Width = fillAmount * rect.Width });
    }

    private static Rect Fitted(Rect rect, Vector2 size)
    {
        size *= Math.Min(rect.Width / size.X, rect.Height / size.Y);
        var corner = rect.Center - size / 2;
        return new(corner.X, corner.Y, size.X, size.Y);
    }

    /// <summary>A finer border is a smaller frame, drawn at a smaller scale.</summary>
    private void DrawWhole(DrawList list, Sprite sprite, Matrix4x4 place, Rect rect)
    {
        if (PixelsPerUnitMultiplier != 1 && sprite.Border != default)
        {
            var finer = PixelsPerUnitMultiplier;
            place = Matrix4x4.CreateScale(1 / finer) * place;
            rect = new(rect.X * finer, rect.Y * finer, rect.Width * finer, rect.Height * finer);
        }
        list.Sprite(sprite, place, rect, Color, this);
    }

    /// <summary>Wedges from the middle, none wider than from one corner to the next.</summary>
    private void DrawRound(DrawList list, Sprite sprite, Matrix4x4 place, Rect rect)
    {
        for (var start = 0f; start < fillAmount; start += .125f)
        {
            var a = OnEdge(start);
            var b = OnEdge(Math.Min(start + .125f, fillAmount));
            list.Piece(sprite, place, rect, Color, [new(.5f), a, b, b], this);
        }

        static Vector2 OnEdge(float turn)
        {
            var (x, y) = MathF.SinCos(turn * MathF.Tau);
            return new Vector2(.5f) + new Vector2(x, y) / (2 * Math.Max(Math.Abs(x), Math.Abs(y)));
        }
    }
}
