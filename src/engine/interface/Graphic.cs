namespace Ondrel.Engine;

/// <summary>Something drawn inside a rectangle of an interface.</summary>
public abstract class Graphic : Renderable, IColored
{
    public Color Color { get; set; } = Color.White;

    /// <summary>Whether the pointer can hit it.</summary>
    public bool IsPointerTarget { get; set; } = true;

    public RectTransform Rect => (RectTransform)Transform;
}
