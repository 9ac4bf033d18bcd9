using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Something drawn inside a rectangle of an interface.</summary>
public abstract class Graphic : Renderable, IColored
{
    protected Graphic() => IsPointerTarget = true;

    public Color Color { get; set; } = Color.White;

    /// <summary>How far inside its rectangle the pointer hits the graphic; below zero it is hit from outside already.</summary>
    public Edges HitPadding { get; set; }

    public RectTransform Rect => (RectTransform)Transform;

    public override Rect? Area => Rect.Rect;

    public override bool IsHitAt(Vector2 point) => HitPadding.Inside(Rect.Rect).Contains(point);
}
