using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// A rectangle of an interface, placed by anchors in its parent's rectangle: where the anchors meet it keeps its own
/// size, where they are apart it follows the parent's.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 anchorMin = new(.5f),
        anchorMax = new(.5f),
        pivot = new(.5f),
        anchoredPosition,
        sizeDelta = new(100);
    private float depth;

    internal RectTransform(SceneObject owner)
        : base(owner) { }

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }

    /// <summary>The point of the rectangle that is its position and that it turns about; (0, 0) is the lower left.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>The pivot's place, seen from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value)
                return;
            Changing();
            anchoredPosition = value;
        }
    }

    /// <summary>The size beyond the distance of the anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Set(ref sizeDelta, value);
    }

    /// <summary>The lower left corner, seen from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>The upper right corner, seen from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    public Vector2 Size => anchorMin == anchorMax ? sizeDelta : Frame.Size * (anchorMax - anchorMin) + sizeDelta;

    /// <summary>The rectangle in its own space, the pivot at zero.</summary>
    public Rect Rect
    {
        get
        {
            var size = Size;
            return new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        }
    }

    public override Vector3 LocalPosition
    {
        get
        {
            var frame = Frame;
            var anchor = anchorMin + (anchorMax - anchorMin) * pivot;
            return new(frame.Position + frame.Size * anchor + anchoredPosition, depth);
        }
        set
        {
            var now = LocalPosition;
            if (now == value)
                return;
            Changing();
            anchoredPosition += new Vector2(value.X - now.X, value.Y - now.Y);
            depth = value.Z;
        }
    }

    internal bool IsLayoutChanged { get; set; }

    private Rect Frame => Object.Parent?.Transform is RectTransform above ? above.Rect : default;

    /// <summary>Fills the parent, less a margin on every side.</summary>
    public RectTransform Stretch(float margin = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        AnchoredPosition = Vector2.Zero;
        SizeDelta = new(-2 * margin);
        return this;
    }

    /// <summary>Sets the size whatever the anchors are.</summary>
    public void SetSize(Vector2 size) => SizeDelta = size - Frame.Size * (anchorMax - anchorMin);

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        Changing();
        field = value;
        Object.World.Layout.MarkChanged(this);
    }
}
