using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// What the pointer did: its place in the scene and how far it came within this step. Code that plays the pointer
/// sends an empty one.
/// </summary>
public readonly record struct PointerEvent(Vector2 Place, Vector2 Moved, float Scrolled);

/// <summary>The pointer is inside while it is over the component's object or anything below it.</summary>
public interface IPointerHover
{
    /// <summary>
    /// Hears at once of a resting mouse under which it comes to lie, to light up. All else hears of it only when the mouse moves
    /// or clicks: nobody has asked for its tooltip.
    /// </summary>
    bool HearsRestingMouse => false;

    void OnPointerEnter(PointerEvent pointer);

    void OnPointerExit(PointerEvent pointer);
}

public interface IPointerPress
{
    void OnPointerDown(PointerEvent pointer);

    /// <summary>Also when the press turned into dragging something around this object.</summary>
    void OnPointerUp(PointerEvent pointer) { }
}

/// <summary>Lies over everything and takes its presses, but can let the mouse point at what is below.</summary>
public interface IPointerPane
{
    bool IsSeenThroughAt(Vector2 place);
}

/// <summary>Pressed and released over the same object, without dragging.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent pointer);
}

public interface IPointerDrag
{
    /// <summary>Follows the pointer from the press on; else only once it has clearly moved.</summary>
    bool DragsAtOnce => false;

    void OnBeginDrag(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer);

    void OnEndDrag(PointerEvent pointer) { }
}

public interface IPointerScroll
{
    void OnScroll(PointerEvent pointer);
}
