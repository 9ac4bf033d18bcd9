namespace Ondrel.Engine;

/// <summary>A component with a say in where and how large rectangles are: whatever changes on it lays out anew.</summary>
public abstract class LayoutPart : Component
{
    protected RectTransform Rect => (RectTransform)Transform;

    internal override Sought SoughtAs => Sought.LayoutPart;

    protected internal override void OnActivated() => World.Layout.MarkChanged(Rect);

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        World.Layout.MarkChanged(Rect);
    }
}
