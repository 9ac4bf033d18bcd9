namespace Ondrel.Engine;

/// <summary>Lays out changed parts of interfaces once at the end of a step, or at once when somebody needs the sizes.</summary>
public sealed class Layout(World world)
{
    private readonly List<RectTransform> changed = [];
    private readonly HashSet<RectTransform> tops = [];
    private readonly Dictionary<(RectTransform, Axis), LayoutSize> measured = [];
    private bool isPlacing;

    /// <summary>Tells that a rectangle's size, or the size it asks for, is another one now.</summary>
    public void MarkChanged(RectTransform rect)
    {
        if (isPlacing || rect.IsLayoutChanged)
            return;
        rect.IsLayoutChanged = true;
        changed.Add(rect);
    }

    /// <summary>Gives everything from this rectangle down its final size and place.</summary>
    public void RebuildNow(RectTransform rect)
    {
        var before = rect.Size;
        Rebuild(rect);
        if (rect.Size != before)
            MarkChanged(rect);
    }

    /// <summary>
    /// The room a rectangle asks for: what its <see cref="LayoutElement"/> says, else the most that one of its
    /// components wants.
    /// </summary>
    public static LayoutSize Measure(RectTransform rect, Axis axis)
    {
        var size = default(LayoutSize);
        var element = default(LayoutElement);
        foreach (var component in rect.Object.ComponentList)
        {
            if (!component.Enabled)
                continue;
            element ??= component as LayoutElement;
            if (component is not ILayoutSized sized)
                continue;
            var (min, preferred, flexible) = sized.SizeAlong(axis);
            size = new(Math.Max(size.Min, min), Math.Max(size.Preferred, preferred), Math.Max(size.Flexible, flexible));
        }
        if (element is not null)
            size = element.Over(size, axis);
        return size with { Preferred = Math.Max(size.Min, size.Preferred) };
    }

    /// <summary>
    /// As <see cref="Measure"/>, for a child that its group has yet to place. Every group above the child asks several times,
    /// and the answer stays the same until then.
    /// </summary>
    internal LayoutSize MeasureChild(RectTransform child, Axis axis)
    {
        if (!isPlacing)
            return Measure(child, axis);
        if (!measured.TryGetValue((child, axis), out var size))
            measured[(child, axis)] = size = Measure(child, axis);
        return size;
    }

    internal void Step()
    {
        if (changed.Count == 0)
            return;
        foreach (var rect in changed)
        {
            rect.IsLayoutChanged = false;
            if (TopOf(rect) is { } top)
                tops.Add(top);
        }
        changed.Clear();
        foreach (var top in tops)
            Rebuild(top);
        tops.Clear();
    }

    /// <summary>The outermost rectangle whose size or whose children's places may follow from a change here.</summary>
    private static RectTransform? TopOf(RectTransform rect)
    {
        while (!rect.Object.IsActive)
        {
            if (rect.Object.Parent?.Transform is not RectTransform above)
                return null;
            rect = above;
        }
        while (rect.Object.Parent is { Transform: RectTransform above } parent && PartsOf(parent) is not (null, null))
            rect = above;
        return rect.Object.MayHold(Sought.LayoutPart) ? rect : null;
    }

    private static (SizeFitter? Fitter, LayoutGroup? Group) PartsOf(SceneObject thing)
    {
        if (!thing.MayHave(Sought.LayoutPart))
            return default;
        var fitter = default(SizeFitter);
        var group = default(LayoutGroup);
        foreach (var component in thing.ComponentList)
        {
            if (component.IsDestroyed)
                continue;
            fitter ??= component as SizeFitter;
            group ??= component as LayoutGroup;
        }
        return (fitter, group);
    }

    /// <summary>All widths first: the height of a text follows from its width.</summary>
    private void Rebuild(RectTransform rect)
    {
        isPlacing = true;
        try
        {
            Place(rect, Axis.Horizontal);
            Place(rect, Axis.Vertical);
        }
        catch (Exception exception)
        {
            world.Log.Failure($"The layout of {rect.Object.Name}", exception);
        }
        isPlacing = false;
        measured.Clear();
    }

    private static void Place(RectTransform rect, Axis axis)
    {
        if (!rect.Object.IsActive || !rect.Object.MayHold(Sought.LayoutPart))
            return;
        var (fitter, group) = PartsOf(rect.Object);
        if (fitter is { Enabled: true })
            fitter.Fit(axis);
        if (group is { Enabled: true })
            group.Place(axis);
        foreach (var child in rect.Object.ChildList)
            if (child.Transform is RectTransform below)
                Place(below, axis);
    }
}
