using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// One picture as it is put together: whoever is seen adds quads, lines and meshes in drawing order. Positions are
/// local to the matrix that comes with them.
/// </summary>
public sealed class DrawList(Atlas atlas)
{
    public Atlas Atlas => atlas;

    /// <summary>How far the picture is from the last step (0) to this one (1).</summary>
    public float Blend { get; internal set; } = 1;

    /// <summary>Screen pixels of one unit: what text and art are made for.</summary>
    public float PixelsPerUnit { get; internal set; } = 100;

    /// <summary>The alpha of all the groups around what is being drawn; already applied to everything added.</summary>
    public float GroupAlpha { get; internal set; } = 1;

    public void Sprite(Sprite sprite, in Matrix4x4 place, Rect rect, Color color, Renderable? from = null) { }

    /// <summary>A rectangle filled from the atlas; <paramref name="from"/> brings its material and values along.</summary>
    public void Quad(in Region region, in Matrix4x4 place, Rect rect, Color color, Renderable? from = null) { }
}
