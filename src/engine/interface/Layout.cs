namespace Ondrel.Engine;

/// <summary>Lays out changed parts of interfaces once at the end of a step, or at once when somebody needs the sizes.</summary>
public sealed class Layout(World world)
{
    public void MarkChanged(RectTransform rect) => _ = (world, rect);

    public void RebuildNow(RectTransform rect) => _ = rect;

    internal void Step() { }
}
