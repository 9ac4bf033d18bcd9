using System.Numerics;

namespace Ondrel.Engine;

/// <summary>A line through points in the object's own space, with soft edges.</summary>
public sealed class LineRenderer : Renderable
{
    /// <summary>Sharp corners end no farther out than this many half widths.</summary>
    private const float LongestCorner = 4;

    private readonly List<(Vector2 At, float Way)> path = [];

    public List<Vector3> Points { get; } = [];

    /// <summary>In units of the scene, at the object's scale.</summary>
    public float Width { get; set; } = .05f;

    /// <summary>How wide the line is at its end, if not the same.</summary>
    public float? EndWidth { get; set; }

    /// <summary>How far the colour round the line reaches beyond its beginning.</summary>
    public float RimWidth { get; set; }

    public Color RimColor { get; set; }

    /// <summary>The points count from the middle of the scene, wherever the object is.</summary>
    public bool IsInScene { get; set; }

    /// <summary>Along the length of the line.</summary>
    public Gradient Gradient { get; set; } = new();

    public override void Draw(DrawList list)
    {
        var place = list.Slanted(IsInScene ? Matrix4x4.Identity : Transform.Drawn(list.Blend));
        var length = Follow(place);
        if (length <= 0)
            return;
        var soft = 1 / list.PixelsPerUnit;
        var unit = new Vector3(place.M11, place.M12, place.M13).Length();
        list.Use(this);
        if (RimWidth > 0)
            Stroke(1 + 2 * RimWidth / Width, RimColor);
        Stroke(1, null);

        void Stroke(float growth, Color? only)
        {
            for (var i = 0; i + 1 < path.Count; i++)
            {
                var from = path[i];
                var to = path[i + 1];
                var side = Side(i);
                var nextSide = Side(i + 1);
                // Keys between two points need corners of their own.
                for (float start = from.Way / length, end; start < to.Way / length; start = end)
                {
                    end = Math.Min(NextKey(start), to.Way / length);
                    var (a, b) = (SliceAt(start), SliceAt(end));
                    if (a.Half + b.Half > 0)
                        list.Corners(a.Edge(-1), b.Edge(-1), b.Edge(1), a.Edge(1));
                    list.Corners(a.Edge(1), b.Edge(1), b.Rim(1, soft), a.Rim(1, soft));
                    list.Corners(a.Edge(-1), b.Edge(-1), b.Rim(-1, soft), a.Rim(-1, soft));
                }

                Slice SliceAt(float way)
                {
                    var share = (way * length - from.Way) / (to.Way - from.Way);
                    return new(
                        Vector2.Lerp(from.At, to.At, share),
                        Vector2.Lerp(side, nextSide, share),
                        Math.Max(WidthAt(way) - soft, 0) / 2,
                        Shade(way)
                    );
                }
            }

            float WidthAt(float way) => unit * growth * float.Lerp(Width, EndWidth ?? Width, way);

            // A line thinner than a pixel grows pale instead.
            Color Shade(float way)
            {
                var color = Gradient.At(way);
                return (only ?? color).WithAlpha(color.A * Math.Min(1, WidthAt(way) / soft));
            }
        }
    }

    /// <summary>Where the points are seen, without doubles, and how far along each is. Answers the whole length.</summary>
    private float Follow(in Matrix4x4 place)
    {
        path.Clear();
        var way = 0f;
        foreach (var point in Points)
        {
            var seen = Vector3.Transform(point, place);
            var at = new Vector2(seen.X, seen.Y);
            var step = path.Count == 0 ? 0 : Vector2.Distance(path[^1].At, at);
            if (path.Count > 0 && step < .0001f)
                continue;
            path.Add((at, way += step));
        }
        return way;
    }

    /// <summary>Out of the line at a point, so long that both its pieces keep their width.</summary>
    private Vector2 Side(int point)
    {
        var before = path[Math.Max(point - 1, 0)].At;
        var at = path[point].At;
        var after = path[Math.Min(point + 1, path.Count - 1)].At;
        var into = Vector2.Normalize(point > 0 ? at - before : after - at);
        var from = Vector2.Normalize(point + 1 < path.Count ? after - at : at - before);
        var way = into + from;
        way = way.LengthSquared() > .0001f ? Vector2.Normalize(way) : from;
        return new Vector2(-way.Y, way.X) / Math.Max(1 / LongestCorner, Vector2.Dot(way, from));
    }

    private float NextKey(float after)
    {
        var next = 1f;
        foreach (var (at, _) in Gradient.ColorKeys)
            next = at > after + .0001f ? Math.Min(next, at) : next;
        foreach (var (at, _) in Gradient.AlphaKeys)
            next = at > after + .0001f ? Math.Min(next, at) : next;
        return next;
    }

    /// <summary>The line where it is cut across.</summary>
    /// <param name="Half">From the middle to where it begins to fade.</param>
    private readonly record struct Slice(Vector2 Middle, Vector2 Out, float Half, Color Color)
    {
        public (Vector2 At, Color Color) Edge(int side) => (Middle + side * (Out * Half), Color);

        public (Vector2 At, Color Color) Rim(int side, float soft) => (Middle + side * (Out * (Half + soft)), Color.WithAlpha(0));
    }
}
