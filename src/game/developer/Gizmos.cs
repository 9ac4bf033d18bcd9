/*
 * Draws arrows, squares and polygons through Debug.DrawRay and Debug.DrawLine. The arrow methods
 * lead from DrawArrowFromTo over DrawArrow to DrawArrowHead, and the flat shapes all end in
 * DrawPolygon, which puts them at z 0. The drawing methods are conditional on DEBUG: where the
 * caller is built without that symbol, the call vanishes and its arguments aren't evaluated
 * either. No state is kept, so a shape has to be drawn again for each picture.
 */
using System.Diagnostics;
using Debug = Ondrel.Debug;

namespace Zorvik;

/// <summary>Shapes out of debug lines, each for one picture. Flat ones lie in the plane of the table.</summary>
public static class Gizmos
{
    /// <summary>Two points closer than this have no direction between them.</summary>
    private const float SamePlace = .00001f;

    /// <summary>
    /// DrawPolygon draws nothing for fewer corners, so a triangle stays invisible.
    /// </summary>
    private const int FewestCorners = 4;

    /// <summary>The arrow points the way and is always of length 1.</summary>
    [Conditional("DEBUG")]
    public static void DrawArrowFromTo(Vector3 from, Vector3 to, float arrowHeadLength, float arrowHeadAngle)
    {
        var way = to - from;
        // Normalizing a vector of length 0 would give NaN. With zero instead, only the head is
        // left, drawn at the start.
        DrawArrow(from, way.Length() < SamePlace ? Vector3.Zero : Vector3.Normalize(way), arrowHeadLength, arrowHeadAngle);
    }

    /// <summary>
    /// The shaft is as long as the direction, which isn't normalized here.
    /// </summary>
    [Conditional("DEBUG")]
    public static void DrawArrow(Vector3 origin, Vector3 direction, float arrowHeadLength, float arrowHeadAngle)
    {
        Debug.DrawRay(origin, direction);
        DrawArrowHead(origin, direction, arrowHeadLength, arrowHeadAngle);
    }

    /// <summary>
    /// Four strokes go back from the tip, two turned about x and two about y. With length .25 and
    /// angle 20, each ends about .235 behind the tip and .086 beside it.
    /// </summary>
    [Conditional("DEBUG")]
    public static void DrawArrowHead(Vector3 origin, Vector3 direction, float arrowHeadLength, float arrowHeadAngle)
    {
        var look = LookRotation(direction);
        var angle = float.DegreesToRadians(arrowHeadAngle);
        foreach (var axis in (ReadOnlySpan<Vector3>)[Vector3.UnitX, Vector3.UnitY])
        foreach (var turn in (ReadOnlySpan<float>)[angle, -angle])
        {
            // The right factor acts first: the stroke is tilted around the z axis, and then the
            // whole head is turned into the direction.
            var back = Vector3.Transform(-Vector3.UnitZ, look * Quaternion.CreateFromAxisAngle(axis, turn));
            Debug.DrawRay(origin + direction, back * arrowHeadLength);
        }
    }

    /// <summary>
    /// Center (3, 2) and size (2, 4) give the bottom left corner (2, 0).
    /// </summary>
    [Conditional("DEBUG")]
    public static void DrawSquare(Vector2 center, Vector2 size) => DrawSquare2(center - size / 2, size);

    [Conditional("DEBUG")]
    public static void DrawSquare2(Vector2 bottomLeftCorner, Vector2 size) =>
        DrawPolygon([
            bottomLeftCorner,
            bottomLeftCorner + new Vector2(0, size.Y),
            bottomLeftCorner + size,
            bottomLeftCorner + new Vector2(size.X, 0),
        ]);

    [Conditional("DEBUG")]
    public static void DrawPolygon(Vector2[] vertices)
    {
        // The remainder joins the last corner to the first and so closes the shape.
        for (var i = 0; vertices.Length >= FewestCorners && i < vertices.Length; i++)
            Debug.DrawLine(new(vertices[i], 0), new(vertices[(i + 1) % vertices.Length], 0));
    }

    /// <summary>
    /// Turns first, then scales along the table's axes, then moves. With a quarter turn about z,
    /// scale (2, 3) and translate (5, 5), the vertex (1, 0) becomes (0, 1), then (0, 3), then (5,
    /// 8). The z that a tilt brings in is dropped.
    /// </summary>
    [Conditional("DEBUG")]
    public static void DrawPolygonTransformed(Vector2[] vertices, Vector2 scale, Quaternion rotation, Vector2 translate) =>
        DrawPolygon(Array.ConvertAll(vertices, vertex =>
            {
                var turned = Vector3.Transform(new(vertex, 0), rotation);
                return translate + scale * new Vector2(turned.X, turned.Y);
            }));

    [Conditional("DEBUG")]
    public static void DrawPolygonTransformed(Vector2[] vertices, Transform transform)
    {
        var (scale, place) = (transform.LocalScale, transform.Position);
        DrawPolygonTransformed(vertices, new Vector2(scale.X, scale.Y), transform.Rotation, new Vector2(place.X, place.Y));
    }

    /// <summary>Turns the z axis into a direction, and keeps y up as far as it can.</summary>
    private static Quaternion LookRotation(Vector3 direction)
    {
        if (direction.Length() < SamePlace)
            return Quaternion.Identity;
        var forward = Vector3.Normalize(direction);
        var right = Vector3.Cross(Vector3.UnitY, forward);
        // A direction along y has no cross product with y, so x is taken as right. For (0, 1, 0),
        // up then becomes (0, 0, -1).
        right = right.Length() < SamePlace ? Vector3.UnitX : Vector3.Normalize(right);
        var up = Vector3.Cross(forward, right);
        // The rows are the images of the x, y and z axes, as vectors are multiplied from the left.
        return Quaternion.CreateFromRotationMatrix(
            new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1)
        );
    }
}
