/*
 * Turns the state of the mouse into calls on the components under it. Each Step reads the mouse,
 * looks for hits again where needed, updates what is hovered, then handles a press, a held button
 * or a release, and last the wheel. A press fixes which objects hear the rest of it, so a drag
 * goes on when the mouse leaves them. Listener picks the nearest object that listens; Tell calls
 * its active listeners and logs what they throw.
 */
using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// Finds what is under the mouse, topmost first, and tells it what the left button does. Of the topmost thing and all
/// around it, the nearest that listens hears an event.
/// </summary>
public sealed class Pointer(World world)
{
    /// <summary>How far the pressed mouse moves before it drags.</summary>
    private const float DragStart = .1f;

    /// <summary>
    /// Things in unasked have the mouse inside, but their listeners that don't hear a resting mouse
    /// still wait for their enter.
    /// </summary>
    private readonly List<SceneObject> hits = [],
        unasked = [];
    private List<SceneObject> inside = [],
        insideBefore = [];
    private SceneObject? pointed,
        pressed,
        clicked,
        dragged;
    private Vector2 place,
        glide,
        pressedAt;
    private bool isDragging,
        hadMouse;

    /// <summary>Everything under the mouse when the step began, topmost first.</summary>
    public IReadOnlyList<SceneObject> Hits => hits;

    /// <summary>In this step, the mouse has come, moved or pressed its left button.</summary>
    private bool IsUsed { get; set; }

    /// <summary>
    /// Made on first use, as a field initializer can't refer to the instance method IsHit.
    /// </summary>
    private SceneOrder Order => field ??= new(IsHit);

    /// <summary>
    /// The nearest such component around the thing at which the mouse points. One that has come there by itself isn't pointed at
    /// until the mouse is used.
    /// </summary>
    /// <param name="before">What the asker has found last.</param>
    public T? FindPointed<T>(T? before)
        where T : Component
    {
        var found = pointed?.GetAbove<T>();
        // If another panel slides under a resting mouse, the asker gets null, not the new panel,
        // until the mouse moves or clicks; what it had found before stays found.
        return IsUsed || found == before ? found : null;
    }

    internal void Step()
    {
        var devices = world.Devices;
        if (!devices.HasMouse)
        {
            hits.Clear();
            pointed = null;
            hadMouse = false;
            IsUsed = false;
            // With nothing on top, whatever was hovered gets its exit.
            Hover(null, default);
            return;
        }
        var point = devices.MousePoint;
        var now = new PointerEvent(new(point.X, point.Y), new Vector2(point.X, point.Y) - place, devices.Wheel);
        place = now.Place;
        IsUsed = !hadMouse || now.Moved != default || devices.WasPressed(MouseButton.Left);
        // Whoever doesn't watch has no use for what comes to lie under a resting mouse, and finding it takes long.
        if (!hadMouse || now.Moved != default || devices.HasClicked || world.Get<View>().IsWatched)
            FindHits();
        hadMouse = true;
        // The topmost hit takes presses and the wheel even if it is a pane; the hover goes to what
        // is pointed at, which may lie below.
        var top = hits.Count > 0 ? hits[0] : null;
        pointed = FindPointed();
        Hover(pointed, now);
        if (devices.WasPressed(MouseButton.Left))
            Press(top, now);
        else if (devices.IsHeld(MouseButton.Left))
            Drag(now);
        else if (devices.WasReleased(MouseButton.Left))
            Release(top, now);
        if (now.Scrolled != 0)
            Tell<IPointerScroll>(Listener<IPointerScroll>(top), now, static (it, pointer) => it.OnScroll(pointer));
    }

    private void FindHits()
    {
        hits.Clear();
        glide = world.Get<View>().Glide(1);
        var seen = Order.Collect(world);
        // Read from the end to get the topmost first. An object hit through several components is
        // listed once, at its highest place.
        for (var i = seen.Length - 1; i >= 0; i--)
            if (!hits.Contains(seen[i].What.Object))
                hits.Add(seen[i].What.Object);
    }

    private SceneObject? FindPointed()
    {
        foreach (var hit in hits)
            if (hit.Get<IPointerPane>()?.IsSeenThroughAt(place) != true)
                return hit;
        return null;
    }

    private bool IsHit(Seen seen)
    {
        var (what, around) = seen;
        // On the stage the mouse is shifted by the glide: with a glide of 2 and a parallax of .5,
        // a mouse at 3 is tested at 4. Without a canvas the whole glide counts, and without a clip
        // no place is cut off.
        var at = around.Space == Space.Stage ? place + glide * (around.Canvas?.Parallax ?? 1) : place;
        return around.Clip?.Contains(at) != false && what.Transform.PointSeenAt(at) is { } own && what.IsHitAt(own);
    }

    private void Hover(SceneObject? top, PointerEvent now)
    {
        (inside, insideBefore) = (insideBefore, inside);
        inside.Clear();
        // Going on from the parent of each listener gathers the whole chain, nearest first, so
        // moving onto a child doesn't make its surroundings hear an exit.
        for (var thing = Listener<IPointerHover>(top); thing is not null; thing = Listener<IPointerHover>(thing.Parent))
            inside.Add(thing);
        foreach (var thing in insideBefore)
            if (!inside.Contains(thing))
            {
                unasked.Remove(thing);
                Tell<IPointerHover>(thing, now, static (it, pointer) => it.OnPointerExit(pointer));
            }
        // Backwards, so the outermost thing hears its enter first.
        for (var i = inside.Count - 1; i >= 0; i--)
            Enter(inside[i], now);
    }

    private void Enter(SceneObject thing, PointerEvent now)
    {
        if (!insideBefore.Contains(thing))
        {
            unasked.Add(thing);
            Tell<IPointerHover>(thing, now, static (it, pointer) => EnterIf(it.HearsRestingMouse, it, pointer));
        }
        // Remove succeeds once per stay, so these listeners hear one enter, either in the step of
        // arrival or in a later one when the mouse is used.
        if (IsUsed && unasked.Remove(thing))
            Tell<IPointerHover>(thing, now, static (it, pointer) => EnterIf(!it.HearsRestingMouse, it, pointer));
    }

    private static void EnterIf(bool hears, IPointerHover listener, PointerEvent now)
    {
        if (hears)
            listener.OnPointerEnter(now);
    }

    private void Press(SceneObject? top, PointerEvent now)
    {
        // These may be three different objects, such as a button inside a list that can be
        // dragged.
        pressed = Listener<IPointerPress>(top);
        clicked = Listener<IPointerClick>(top);
        dragged = Listener<IPointerDrag>(top);
        pressedAt = now.Place;
        isDragging = false;
        Tell<IPointerPress>(pressed, now, static (it, pointer) => it.OnPointerDown(pointer));
        if (dragged?.Get<IPointerDrag>() is { DragsAtOnce: true })
            BeginDrag(now);
    }

    private void Drag(PointerEvent now)
    {
        if (dragged is null)
            return;
        // The step that passes the threshold sends both the begin and the first drag. A drag begun
        // by the press itself gets its first OnDrag in a later step.
        if (!isDragging && Vector2.Distance(now.Place, pressedAt) > DragStart)
            BeginDrag(now);
        if (isDragging && now.Moved != default)
            Tell<IPointerDrag>(dragged, now, static (it, pointer) => it.OnDrag(pointer));
    }

    private void BeginDrag(PointerEvent now)
    {
        isDragging = true;
        // Forgetting the click here keeps the release of a drag from clicking.
        clicked = null;
        // Something else that was pressed is let go now and forgotten, or Release would tell it a
        // second time. If the dragged object itself was pressed, it stays so until the button is
        // released.
        if (pressed != dragged)
        {
            Tell<IPointerPress>(pressed, now, static (it, pointer) => it.OnPointerUp(pointer));
            pressed = null;
        }
        Tell<IPointerDrag>(dragged, now, static (it, pointer) => it.OnBeginDrag(pointer));
    }

    private void Release(SceneObject? top, PointerEvent now)
    {
        Tell<IPointerPress>(pressed, now, static (it, pointer) => it.OnPointerUp(pointer));
        // Compares the listeners, not the topmost things: pressing a button's icon and releasing
        // over its label still clicks.
        if (clicked is not null && clicked == Listener<IPointerClick>(top))
            Tell<IPointerClick>(clicked, now, static (it, pointer) => it.OnPointerClick(pointer));
        if (isDragging)
            Tell<IPointerDrag>(dragged, now, static (it, pointer) => it.OnEndDrag(pointer));
        pressed = null;
        clicked = null;
        dragged = null;
        isDragging = false;
    }

    private static SceneObject? Listener<T>(SceneObject? from)
        where T : class
    {
        for (; from is not null; from = from.Parent)
            foreach (var component in from.ComponentList)
                if (component is T && component.IsActive)
                    return from;
        return null;
    }

    private void Tell<T>(SceneObject? target, PointerEvent now, Action<T, PointerEvent> call)
        where T : class
    {
        if (!target.IsAlive())
            return;
        var components = target.ComponentList;
        // Activity is checked right before each call, so a component that an earlier listener has
        // switched off is skipped. One that throws doesn't keep the rest from hearing.
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not T listener || !components[i].IsActive)
                continue;
            try
            {
                call(listener, now);
            }
            catch (Exception exception)
            {
                world.Log.Failure($"{listener.GetType().Name} of {target.Name}", exception);
            }
        }
    }
}
