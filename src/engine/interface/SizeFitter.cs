namespace Ondrel.Engine;

/// <summary>Makes a rectangle as large as what is on it asks for.</summary>
public sealed class SizeFitter : LayoutPart
{
    public bool FitsWidth
    {
        get;
        set => Set(ref field, value);
    }

    public bool FitsHeight
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Below zero there is no limit.</summary>
    public float MaxWidth
    {
        get;
        set => Set(ref field, value);
    } = -1;

    /// <inheritdoc cref="MaxWidth"/>
    public float MaxHeight
    {
        get;
        set => Set(ref field, value);
    } = -1;

    internal void Fit(Axis axis)
    {
        if (SizeAlong(axis) is not { } fitted)
            return;
        var rect = Rect;
        var size = rect.Size;
        size[(int)axis] = fitted;
        rect.SetSize(size);
    }

    /// <summary>Nothing where it leaves the size alone.</summary>
    internal float? SizeAlong(Axis axis)
    {
        var (fits, max) = axis == Axis.Horizontal ? (FitsWidth, MaxWidth) : (FitsHeight, MaxHeight);
        if (!fits)
            return null;
        var wanted = Layout.Measure(Rect, axis).Preferred;
        return max < 0 ? wanted : Math.Min(wanted, max);
    }
}
