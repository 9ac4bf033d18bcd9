using Tallbrook;

namespace Ondrel.Tests;

/// <summary>
/// Goes everywhere on a screen where real keys lead the focus, and compares that with what the mouse can press and read there.
/// </summary>
internal sealed class FocusWalk(World world)
{
    private const int MostSteps = 120,
        MostPresses = 5000;

    /// <summary>Where somebody else has the focus of a menu, the shoulders don't turn its tabs but bring other things.</summary>
    private static readonly Key[] Arrows = [Key.DownArrow, Key.RightArrow, Key.UpArrow, Key.LeftArrow],
        Keys = [.. Arrows, Key.PageDown, Key.PageUp];

    private readonly Dictionary<(Component From, Key Key), Component> ways = [];
    private readonly HashSet<Control> pressable = [];
    private readonly HashSet<SceneObject> reached = [];
    private readonly HashSet<ZoomableInstance> readable = [],
        read = [];
    private readonly List<string> findings = [];

    private Screen Screen => ScreenStack.Current.Top!;

    /// <param name="isLedOtherwise">What has a key or button of its own, and needs no focus.</param>
    /// <returns>What is wrong.</returns>
    public IEnumerable<string> Explore(Func<SceneObject, bool> isLedOtherwise)
    {
        var screen = Screen;
        for (var presses = 0; Look() is { } focus && FindNextKey(focus) is { } key; presses++)
        {
            if (presses == MostPresses)
                return [.. findings, $"{PathOf(focus.Object)} can't be left for a place that was reached before"];
            Press(key);
            if (Look() is { } next)
                ways[(focus, key)] = next;
            if (Screen != screen)
                return [.. findings, $"{key} leads from {PathOf(focus.Object)} to {Screen.Object.Name}"];
        }
        var missed = pressable
            .Where(control => !IsReached(control.Object))
            .Concat<Component>(readable.Except(read))
            .Select(static thing => thing.Object)
            .Distinct();
        return
        [
            .. findings,
            .. missed
                .Where(thing => !isLedOtherwise(thing))
                .GroupBy(PathOf, static (path, things) => $"No key leads to {path} ({things.Count()} times)"),
        ];
    }

    /// <summary>
    /// The button that means back; a question then has its first answer under the focus, and a large screen closes in parts.
    /// </summary>
    public bool LeadsOut()
    {
        var screen = Screen;
        world.Step(Clock.StepsPerSecond / 2);
        foreach (var key in (ReadOnlySpan<Key>)[Key.Backspace, Key.Backspace, Key.Return])
            if (ScreenStack.Current.Top == screen)
            {
                Press(key);
                world.Step(Clock.StepsPerSecond / 2);
            }
        return ScreenStack.Current.Top != screen;
    }

    public void Press(Key key)
    {
        world.Devices.Press(key);
        world.Step(2);
        world.Devices.Release(key);
        world.Step(2);
        for (var step = 0; step < MostSteps && IsMoving(); step++)
            world.Step();
        // Until what has come to rest is hovered, and has its frame.
        world.Step(ScreenStack.Current.Top is { LendsFocus: true } ? 25 : 2);
    }

    private static string PathOf(SceneObject thing) => thing.Parent is { } parent ? $"{PathOf(parent)} > {thing.Name}" : thing.Name;

    private static bool IsSeen(SceneObject thing)
    {
        for (var above = thing; above is not null; above = above.Parent)
            if (above.Get<CanvasGroup>() is { Enabled: true, Alpha: 0 })
                return false;
        return true;
    }

    /// <summary>With a line of the settings, all that can be set in it.</summary>
    private bool IsReached(SceneObject? thing) => thing is not null && (reached.Contains(thing) || IsReached(thing.Parent));

    private bool IsMoving() =>
        ScreenStack.Current.Top?.Object.GetBelow<PlatformSpecificUtility>() is { IsScrolling: true }
        || world.Scenes.Active.Objects.SelectMany(static top => top.AllBelow<RingOrbitUI>()).Any(static ring => ring.IsMoving());

    /// <summary>Notes what there is, and where the focus is.</summary>
    private Component? Look()
    {
        var controls = Screen.Content.AllBelow<Control>();
        foreach (var control in controls)
            if (control.IsUsable && control is not ScrollBar and not FocusSpot && IsSeen(control.Object))
                pressable.Add(control);
        foreach (var thing in Screen.Content.AllBelow<ZoomableInstance>())
        {
            if (!thing.EnableActionDescriptionPanel || !IsSeen(thing.Object))
                continue;
            readable.Add(thing);
            // An entry that is chosen opens its tooltip without growing.
            if (thing.MouseOver || thing is CompendiumItem { Clicked: true })
                read.Add(thing);
        }
        if ((world.Focus.Shown ?? (Component?)HighlightCursorCanvas.InstanceOrNull?.Highlighted) is not { } focus)
        {
            if (controls.Exists(static control => control is { IsUsable: true, IsFocusable: true }))
                findings.Add($"Nothing has the focus after {reached.LastOrDefault()?.Name}");
            return null;
        }
        var isNew = reached.Add(focus.Object);
        if (isNew && (!IsSeen(focus.Object) || !IsInPicture(focus)))
            findings.Add($"The focus is out of sight on {PathOf(focus.Object)}");
        return focus;
    }

    private static bool IsInPicture(Component focus)
    {
        var middle = focus.Object.GetOutline().Center;
        return Math.Abs(middle.X) < 9.6f && Math.Abs(middle.Y) < 5.4f;
    }

    /// <summary>One that was not tried here yet, or else the first on the shortest way to a place that has such a key.</summary>
    private Key? FindNextKey(Component focus)
    {
        HashSet<Component> seen = [focus];
        Queue<(Component At, Key? First)> open = new([(focus, null)]);
        while (open.TryDequeue(out var place))
            foreach (var key in place.At is Control ? Keys : Arrows)
            {
                if (!ways.TryGetValue((place.At, key), out var next))
                    return place.First ?? key;
                if (seen.Add(next))
                    open.Enqueue((next, place.First ?? key));
            }
        return null;
    }
}
