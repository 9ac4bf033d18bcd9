using System.Numerics;

namespace Ondrel.Engine;

/// <summary>A place in the atlas: a page and the corners on it from 0 to 1.</summary>
public readonly record struct Region(int Page, float Left, float Top, float Right, float Bottom);

/// <summary>
/// A picture by name. Its size is in canvas pixels, 100 to a unit; the pixels behind it are made for the size at which
/// the window shows it, so it stays crisp.
/// </summary>
public sealed class Sprite(string name, Vector2 size)
{
    public string Name => name;

    public Vector2 Size => size;

    /// <summary>The point of the picture that stands on the object's position; (0, 0) is the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);

    /// <summary>Around the pivot, in canvas pixels.</summary>
    internal Rect Rect => new(-Size.X * Pivot.X, -Size.Y * Pivot.Y, Size.X, Size.Y);

    /// <summary>Where its pixels come from, if the gallery doesn't have it.</summary>
    internal PictureFile? File { get; init; }

    /// <summary>Two files may have the same name.</summary>
    internal object Key => (object?)File ?? Name;

    /// <summary>Left, bottom, right and top strips that keep their size when the picture is stretched as a frame.</summary>
    public Vector4 Border { get; init; }
}
