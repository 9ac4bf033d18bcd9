namespace Ondrel.Engine;

/// <summary>Says what a layout should take a rectangle for, whatever is on it. What is not set stays as it would be.</summary>
public sealed class LayoutElement : Component
{
    private bool isIgnored;
    private float? minWidth, minHeight, preferredWidth, preferredHeight, flexibleWidth, flexibleHeight;

    /// <summary>Takes no part in the layout around it.</summary>
    public bool IsIgnored { get => isIgnored; set => Set(ref isIgnored, value); }

    public float? MinWidth { get => minWidth; set => Set(ref minWidth, value); }

    public float? MinHeight { get => minHeight; set => Set(ref minHeight, value); }

    public float? PreferredWidth { get => preferredWidth; set => Set(ref preferredWidth, value); }

    public float? PreferredHeight { get => preferredHeight; set => Set(ref preferredHeight, value); }

    public float? FlexibleWidth { get => flexibleWidth; set => Set(ref flexibleWidth, value); }

    public float? FlexibleHeight { get => flexibleHeight; set => Set(ref flexibleHeight, value); }

    protected internal override void OnActivated() => World.Layout.MarkChanged((RectTransform)Transform);

    protected internal override void OnDeactivated() => World.Layout.MarkChanged((RectTransform)Transform);

    internal LayoutSize Over(LayoutSize size, Axis axis) => axis == Axis.Horizontal
        ? new(minWidth ?? size.Min, preferredWidth ?? size.Preferred, flexibleWidth ?? size.Flexible)
        : new(minHeight ?? size.Min, preferredHeight ?? size.Preferred, flexibleHeight ?? size.Flexible);

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        World.Layout.MarkChanged((RectTransform)Transform);
    }
}
