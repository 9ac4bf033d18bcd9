namespace Ondrel.Engine;

/// <summary>Says what a layout should take a rectangle for, whatever is on it. What is not set stays as it would be.</summary>
public sealed class LayoutElement : LayoutPart
{
    /// <summary>Takes no part in the layout around it.</summary>
    public bool IsIgnored
    {
        get;
        set => Set(ref field, value);
    }

    public float? MinWidth
    {
        get;
        set => Set(ref field, value);
    }

    public float? MinHeight
    {
        get;
        set => Set(ref field, value);
    }

    public float? PreferredWidth
    {
        get;
        set => Set(ref field, value);
    }

    public float? PreferredHeight
    {
        get;
        set => Set(ref field, value);
    }

    public float? FlexibleWidth
    {
        get;
        set => Set(ref field, value);
    }

    public float? FlexibleHeight
    {
        get;
        set => Set(ref field, value);
    }

    protected internal override void OnDeactivated() => World.Layout.MarkChanged(Rect);

    internal LayoutSize Over(LayoutSize size, Axis axis) =>
        axis == Axis.Horizontal
            ? new(MinWidth ?? size.Min, PreferredWidth ?? size.Preferred, FlexibleWidth ?? size.Flexible)
            : new(MinHeight ?? size.Min, PreferredHeight ?? size.Preferred, FlexibleHeight ?? size.Flexible);
}
