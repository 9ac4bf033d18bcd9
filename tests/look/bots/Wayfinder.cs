using System.Numerics;
using Ondrel.GameStates;

namespace Ondrel.Look;

/// <summary>
/// Finds which direction leads a pad's focus to a thing. It knows no screen: it tries the likeliest direction, and remembers
/// where each has led.
/// </summary>
internal sealed class Wayfinder
{
    public const int MostPresses = 600;

    private static readonly (PadButton Button, Vector2 Way)[] Directions =
    [
        (PadButton.Up, Vector2.UnitY),
        (PadButton.Down, -Vector2.UnitY),
        (PadButton.Left, -Vector2.UnitX),
        (PadButton.Right, Vector2.UnitX),
    ];

    private readonly Dictionary<(Component From, PadButton By), Component> ways = [];
    private (Component From, PadButton By)? last;
    private int presses;
    private GameState? screen;
    private bool hasBegunAnew;

    /// <summary>Whether what has the focus is that thing, or the button of which it is a part.</summary>
    public static bool IsOn(Component focus, SceneObject thing)
    {
        var wanted = thing.GetAbove<Button>();
        var held = focus.Object.GetAbove<Button>() ?? focus.Object.GetBelow<Button>();
        return wanted is not null && held is not null ? wanted == held : IsWithin(thing, focus.Object) || IsWithin(focus.Object, thing);
    }

    /// <summary>Other screens keep their shape, but the rows of a battle change with each cast.</summary>
    public void Begin()
    {
        if (GameStateManager.InstanceOrNull is { IsOnChooseActionState: true } or { IsOnChooseDiceState: true })
            ways.Clear();
        last = null;
        presses = 0;
        hasBegunAnew = false;
        // The same dice lie in other rows while some of them are chosen.
        var now = GameStateManager.InstanceOrNull?.CurrentState;
        if (now != screen)
            ways.Clear();
        screen = now;
    }

    /// <returns>What to press; nothing when the focus is there.</returns>
    public PadButton? Next(Component? focus, SceneObject thing)
    {
        // What has come between, such as the end of the battle, has put the thing out of reach.
        if (GameStateManager.InstanceOrNull?.CurrentState != screen)
            return null;
        // Something is being aimed by mistake, or waits to be put away.
        if (focus is null)
            return Press(presses % 2 == 0 ? PadButton.Up : PadButton.East, focus, thing);
        if (last is { } step)
            ways[step] = focus;
        last = null;
        if (IsOn(focus, thing))
            return null;
        var next = FindKnownWay(focus, at => IsOn(at, thing)) ?? Try(focus, thing) ?? FindKnownWay(focus, at => Try(at, thing) is not null);
        if (next is not null)
            return Press(next.Value, focus, thing);
        // Everything was tried: things have moved, or something lies over them that Cancel closes.
        ways.Clear();
        hasBegunAnew = !hasBegunAnew;
        return Press(hasBegunAnew ? PadButton.Up : PadButton.East, focus, thing);
    }

    private static bool IsWithin(SceneObject thing, SceneObject around)
    {
        for (var above = thing; above is not null; above = above.Parent)
            if (above == around)
                return true;
        return false;
    }

    private static string PathOf(SceneObject? thing) =>
        thing is null ? "nothing"
        : thing.Parent is { } parent ? $"{PathOf(parent)} > {thing.Name}"
        : thing.Name;

    private PadButton Press(PadButton button, Component? focus, SceneObject thing)
    {
        if (presses++ > MostPresses)
            throw new ArenaException($"A pad doesn't get to {PathOf(thing)}, but to {PathOf(focus?.Object)}");
        if (focus is not null)
            last = (focus, button);
        return button;
    }

    /// <summary>The direction that points at the thing most of all those which were not tried from here.</summary>
    private PadButton? Try(Component from, SceneObject thing)
    {
        var way = Gestures.PlaceOf(thing) - Gestures.PlaceOf(from.Object);
        PadButton? best = null;
        var most = float.MinValue;
        foreach (var (button, direction) in Directions)
        {
            var gain = Vector2.Dot(way, direction);
            if (gain <= most || ways.ContainsKey((from, button)))
                continue;
            best = button;
            most = gain;
        }
        return best;
    }

    /// <summary>The first press on the shortest way to such a place, by what is remembered.</summary>
    private PadButton? FindKnownWay(Component from, Func<Component, bool> isWanted)
    {
        HashSet<Component> seen = [from];
        Queue<(Component At, PadButton First)> open = new();
        Spread(from, first: null);
        while (open.TryDequeue(out var reached))
        {
            if (isWanted(reached.At))
                return reached.First;
            Spread(reached.At, reached.First);
        }
        return null;

        void Spread(Component at, PadButton? first)
        {
            foreach (var (button, _) in Directions)
                if (ways.TryGetValue((at, button), out var next) && next.Object.IsActive && seen.Add(next))
                    open.Enqueue((next, first ?? button));
        }
    }
}
