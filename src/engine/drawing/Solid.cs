using System.Numerics;
using System.Runtime.InteropServices;

namespace Ondrel.Engine;

/// <summary>
/// Works out what is seen of a convex body: its faces towards the viewer in three tones, and round them an ink
/// line that is fatter at the lower right. The line's soft edges smooth the whole outline.
/// </summary>
internal sealed class Solid
{
    private static readonly Vector3 light = Vector3.Normalize(new(-.4f, .85f, -.6f));

    private readonly List<(Vector2 At, Color Color)> lit = [];
    private readonly List<Vector2> seen = [],
        outline = [];

    public void Draw(DrawList list, Mesh mesh, in Matrix4x4 place, in Matrix4x4 shown, in Tones tones)
    {
        seen.Clear();
        lit.Clear();
        foreach (var vertex in mesh.Vertices)
        {
            var at = Vector3.Transform(vertex.Position, shown);
            seen.Add(new(at.X, at.Y));
            lit.Add((seen[^1], Tone(tones, Vector3.Dot(Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, place)), light))));
        }
        foreach (var quad in mesh.Quads)
        {
            var a = lit[quad.A];
            var b = lit[quad.B];
            var c = lit[quad.C];
            var d = lit[quad.D];
            if (Cross(c.At - a.At, d.At - b.At) < 0)
                list.Corners(a, b, c, d);
        }
        if (tones.Ink.A > 0)
            Ink(list, tones.Ink, tones.InkWidth * new Vector3(place.M11, place.M12, place.M13).Length());
    }

    /// <summary>Three tones with short ways between them, so that a turning face doesn't flicker.</summary>
    private static Color Tone(in Tones tones, float lit) =>
        lit > .5f
            ? Color.Lerp(tones.Body, tones.Light, Math.Clamp((lit - .55f) * 5, 0, 1))
            : Color.Lerp(tones.Deep, tones.Body, Math.Clamp((lit + .05f) * 4, 0, 1));

    private void Ink(DrawList list, Color ink, float width)
    {
        FindOutline(1 / list.PixelsPerUnit);
        if (outline.Count < 3)
            return;
        var soft = 1 / list.PixelsPerUnit;
        var none = ink.WithAlpha(0);
        var before = Edge(outline.Count - 1);
        for (var i = 0; i < outline.Count; i++)
        {
            var after = Edge((i + 1) % outline.Count);
            Band(outline[i], outline[(i + 1) % outline.Count], before, after);
            before = after;
        }

        // How the line lies at a corner: straight out from it, and how far.
        (Vector2 Out, float Width) Edge(int corner)
        {
            var last = outline[(corner + outline.Count - 1) % outline.Count];
            var at = outline[corner];
            var next = outline[(corner + 1) % outline.Count];
            var into = Vector2.Normalize(at - last);
            var from = Vector2.Normalize(next - at);
            var way = Vector2.Normalize(into + from);
            var outwards = new Vector2(way.Y, -way.X);
            return (outwards / Math.Max(.5f, Vector2.Dot(way, from)), width * (1 + .35f * (outwards.X - outwards.Y)));
        }

        void Band(Vector2 from, Vector2 to, (Vector2 Out, float Width) first, (Vector2 Out, float Width) second)
        {
            var inner = from - first.Out * soft;
            var outer = from + first.Out * first.Width;
            var inner2 = to - second.Out * soft;
            var outer2 = to + second.Out * second.Width;
            list.Corners((inner, none), (from, ink), (to, ink), (inner2, none));
            list.Corners((from, ink), (outer, ink), (outer2, ink), (to, ink));
            list.Corners((outer + first.Out * soft, none), (outer, ink), (outer2, ink), (outer2 + second.Out * soft, none));
        }
    }

    /// <summary>The corners of the convex outline, counter-clockwise, without those closer together than a distance.</summary>
    private void FindOutline(float distance)
    {
        var points = CollectionsMarshal.AsSpan(seen);
        points.Sort(static (a, b) => a.X != b.X ? a.X.CompareTo(b.X) : a.Y.CompareTo(b.Y));
        outline.Clear();
        // To the right along the lower side, then back along the upper one. Corners that bend inwards are dropped.
        for (int i = 0, lower = 0; i < 2 * points.Length - 1; i++)
        {
            if (i == points.Length)
                lower = outline.Count - 1;
            var point = points[i < points.Length ? i : 2 * points.Length - 2 - i];
            while (outline.Count - lower >= 2 && Cross(outline[^1] - outline[^2], point - outline[^2]) <= 0)
                outline.RemoveAt(outline.Count - 1);
            if (outline.Count == 0 || Vector2.DistanceSquared(outline[^1], point) > distance * distance)
                outline.Add(point);
        }
        if (Vector2.DistanceSquared(outline[^1], outline[0]) <= distance * distance)
            outline.RemoveAt(outline.Count - 1);
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
