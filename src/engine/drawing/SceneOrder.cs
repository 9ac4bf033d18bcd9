using System.Runtime.InteropServices;

namespace Ondrel.Engine;

/// <summary>A renderable together with what the canvas, groups and masks around it say.</summary>
public readonly record struct Seen(Renderable What, Surroundings Around);

/// <summary>What holds for everything below a canvas, a group or a mask. The clip is a rectangle of the scene.</summary>
public readonly record struct Surroundings(Canvas? Canvas, float Alpha, bool BlocksPointer, bool IsInteractable, Rect? Clip)
{
    public Space Space => Canvas?.Space ?? Space.Stage;
}

/// <summary>
/// Everything in play that can be seen or hit, from the back to the front. The picture is drawn along it and the
/// pointer searches it from its end, so what lies on top is what is hit.
/// </summary>
/// <param name="isHit">Given, only the pointer's targets are found, and of those only the ones that it accepts.</param>
public sealed class SceneOrder(Predicate<Seen>? isHit = null)
{
    private readonly List<Seen> found = [];
    private readonly List<ulong> keys = [];
    private int roots;
    private SortingLayer? hiddenLayer;

    /// <summary>Good until the next call.</summary>
    public ReadOnlySpan<Seen> Collect(World world)
    {
        found.Clear();
        keys.Clear();
        roots = 0;
        hiddenLayer = world.Get<View>().HiddenLayer;
        var top = new Surroundings(null, 1, BlocksPointer: true, IsInteractable: true, null);
        var place = Place(SortingLayer.Stage, 0);
        foreach (var thing in world.Scenes.Active.TopObjects)
            Add(thing, top, place);
        foreach (var thing in world.Scenes.Kept.TopObjects)
            Add(thing, top, place);
        var seen = CollectionsMarshal.AsSpan(found);
        CollectionsMarshal.AsSpan(keys).Sort(seen);
        return seen;
    }

    private void Add(SceneObject thing, Surroundings around, ulong place)
    {
        if (!thing.IsActive || thing.IsHidden || isHit is not null && !thing.MayHold(Sought.PointerTarget))
            return;
        var surrounds = thing.MayHave(Sought.Surrounding);
        if (surrounds && !TryEnter(thing, ref around, ref place))
            return;
        if (isHit is null || around.BlocksPointer && thing.MayHave(Sought.PointerTarget))
            AddRenderables(thing, around, place);
        if (surrounds)
            foreach (var component in thing.ComponentList)
                if (component is Mask { Enabled: true } mask)
                    around = around with { Clip = mask.Within(around.Clip) };
        foreach (var child in thing.ChildList)
            Add(child, around, place);
    }

    /// <summary>Applies the object's canvas and group. False for a canvas that is not shown.</summary>
    private bool TryEnter(SceneObject thing, ref Surroundings around, ref ulong place)
    {
        foreach (var component in thing.ComponentList)
        {
            switch (component)
            {
                case Canvas { Enabled: false }:
                case Canvas { SortingLayer: { } own } when own == hiddenLayer:
                    return false;
                case Canvas canvas:
                    if ((canvas.SortingLayer ?? (around.Canvas is null ? SortingLayer.Interface : null)) is { } layer)
                        place = Place(layer, canvas.Order);
                    around = around with { Canvas = canvas };
                    break;
                case CanvasGroup { Enabled: true } group:
                    around = group.IgnoresParents
                        ? around with
                        {
                            Alpha = group.Alpha,
                            BlocksPointer = group.BlocksPointer,
                            IsInteractable = group.Interactable,
                        }
                        : around with
                        {
                            Alpha = around.Alpha * group.Alpha,
                            BlocksPointer = around.BlocksPointer && group.BlocksPointer,
                            IsInteractable = around.IsInteractable && group.Interactable,
                        };
                    break;
            }
        }
        return true;
    }

    private void AddRenderables(SceneObject thing, in Surroundings around, ulong place)
    {
        foreach (var component in thing.ComponentList)
        {
            if (component is not Renderable { IsActive: true } renderable)
                continue;
            if (isHit is not null && !(renderable.IsPointerTarget && isHit(new(renderable, around))))
                continue;
            keys.Add(place | (ulong)(Math.Clamp(renderable.Order, -0x8000, 0x7FFF) + 0x8000) << 20 | (uint)found.Count);
            found.Add(new(renderable, around));
        }
    }

    /// <summary>The upper half of a sorting key: layer, the canvas's order, and the canvases' order in the scene.</summary>
    private ulong Place(SortingLayer layer, int order) =>
        (ulong)layer << 60 | (ulong)(Math.Clamp(order, -0x800, 0x7FF) + 0x800) << 48 | (ulong)Math.Min(roots++, 0xFFF) << 36;
}
