using System.Numerics;

namespace Ondrel.Engine;

/// <summary>A component that is seen.</summary>
public abstract class Renderable : Component
{
    /// <summary>Higher ones are drawn later; equals follow the order of the scene's tree.</summary>
    public int Order { get; set; }

    /// <summary>Shared unless copied; none is the plain one.</summary>
    public Material? Material { get; set; }

    /// <summary>This renderer's own values over those of the material.</summary>
    public PropertyBlock? Block { get; private set; }

    /// <summary>Whether the pointer can hit it; else it goes through to what lies behind.</summary>
    public bool IsPointerTarget
    {
        get;
        set
        {
            field = value;
            // A constructor sets this before there is an object.
            Object?.Note(SoughtAs);
        }
    }

    internal override Sought SoughtAs => IsPointerTarget ? Sought.PointerTarget : Sought.None;

    public void Apply(PropertyBlock block) => Block = block;

    /// <summary>What it fills in the object's own space, where that is known before it is drawn.</summary>
    public virtual Rect? Area => null;

    /// <summary>Adds what it looks like now to the picture.</summary>
    public abstract void Draw(DrawList list);

    /// <summary>Whether a point in the object's own space lies on it.</summary>
    public virtual bool IsHitAt(Vector2 point) => false;
}

/// <summary>What one colour tints as a whole.</summary>
public interface IColored
{
    Color Color { get; set; }
}

/// <summary>A picture standing in the scene.</summary>
public sealed class SpriteRenderer : Renderable, IColored
{
    private const float UnitsPerPixel = .01f;

    public Sprite? Sprite { get; set; }

    public Color Color { get; set; } = Color.White;

    public override Rect? Area =>
        Sprite?.Rect is { } rect
            ? new(rect.X * UnitsPerPixel, rect.Y * UnitsPerPixel, rect.Width * UnitsPerPixel, rect.Height * UnitsPerPixel)
            : null;

    public override void Draw(DrawList list)
    {
        if (Sprite is not null)
            list.Sprite(Sprite, Matrix4x4.CreateScale(UnitsPerPixel) * Transform.Drawn(list.Blend), Sprite.Rect, Color, this);
    }
}
