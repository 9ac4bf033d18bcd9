using System.Globalization;
using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>A point that a curve goes through; at a corner it may turn sharply.</summary>
public readonly record struct Knot(float X, float Y, bool IsCorner = false);

/// <summary>A short piece of an outline and the direction out of the shape.</summary>
public readonly record struct Side(SKPoint From, SKPoint To, SKPoint Out)
{
    /// <summary>Adds the area that it sweeps while it moves.</summary>
    public void Sweep(SKPathBuilder path, SKPoint way)
    {
        var isTurned = way.X * Out.X + way.Y * Out.Y < 0;
        path.MoveTo(From);
        path.LineTo(isTurned ? To : From + way);
        path.LineTo(To + way);
        path.LineTo(isTurned ? From + way : To);
        path.Close();
    }
}

/// <summary>
/// Shapes from a few numbers. Recipes write them as text, several joined by semicolons:
/// <code>
/// 0 -20, 9 -15, 18 -14!             closed curve through the points, "!" makes a corner
/// open 0 -20, 9 -15                 the same, not closed
/// limb 0 0, 8 -20, 4 -40 : 12 9 2   tube round a centre line, with its widths along the way; "strip" has no round ends
/// circle x y r                      oval x y rx ry turn
/// box x y width height r            frame x y width height r
/// star x y r points inner turn      ticks x y from to count start end flatness
/// letters x y size spacing at : 12  in the game's face, bold; "at" tells where x is along them, .5 if left out
/// M0 0L10 0                         anything else, as SVG path data
/// deep x y                          the whole that all before it would be if it were that thick
/// </code>
/// After a comma the same kind of shape goes on with other numbers. "holes" as the first item leaves overlaps open.
/// </summary>
public static class Outline
{
    public static SKPath Parse(string text)
    {
        using var path = new SKPathBuilder();
        foreach (var item in text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            Add(path, item);
        return path.Detach();
    }

    /// <summary>Points as recipes write them: "x y, x y!, …".</summary>
    public static Knot[] Knots(ReadOnlySpan<char> text)
    {
        var knots = new List<Knot>();
        foreach (var range in text.Split(','))
        {
            var point = text[range].Trim();
            var corner = point.EndsWith('!');
            var numbers = Numbers(point.TrimEnd('!'));
            if (numbers.Length != 2)
                throw new FormatException($"'{point}' is no point.");
            knots.Add(new(numbers[0], numbers[1], corner));
        }
        return [.. knots];
    }

    /// <summary>A smooth curve through the points.</summary>
    public static void Curve(SKPathBuilder path, ReadOnlySpan<Knot> knots, bool closed = true, float pull = .36f)
    {
        path.MoveTo(knots[0].X, knots[0].Y);
        for (var i = 0; i < (closed ? knots.Length : knots.Length - 1); i++)
        {
            Knot from = knots[i],
                to = knots[(i + 1) % knots.Length];
            var reach = float.Hypot(to.X - from.X, to.Y - from.Y) * pull;
            var leaving = Direction(knots, i, closed);
            var arriving = Direction(knots, (i + 1) % knots.Length, closed);
            SKPoint start = new(from.X, from.Y),
                end = new(to.X, to.Y);
            if (leaving is null && arriving is null)
            {
                path.LineTo(end);
                continue;
            }
            var first = leaving is { } away ? new SKPoint(start.X + away.X * reach, start.Y + away.Y * reach) : default;
            var second = arriving is { } into ? new SKPoint(end.X - into.X * reach, end.Y - into.Y * reach) : default;
            if (leaving is null)
                first = Between(start, second, .45f);
            if (arriving is null)
                second = Between(end, first, .45f);
            path.CubicTo(first, second, end);
        }
        if (closed)
            path.Close();
    }

    /// <summary>
    /// A tube whose width changes along a centre line: limbs, tails, strokes of a brush. Where it bends sharply, the inner
    /// side is cut short so that it doesn't fold over itself.
    /// </summary>
    public static void Limb(SKPathBuilder path, ReadOnlySpan<Knot> line, ReadOnlySpan<float> widths, bool roundEnds = true)
    {
        var points = Along(line, 4);
        var outline = new List<Knot>(points.Length * 2 + 10);
        var radii = new float[points.Length];
        for (var i = 0; i < points.Length; i++)
            radii[i] = Width(widths, i / (points.Length - 1f)) / 2;
        for (var i = 0; i < points.Length; i++)
            AddSide(i, 90);
        AddEnd(points.Length - 1, 0);
        for (var i = points.Length - 1; i >= 0; i--)
            AddSide(i, -90);
        AddEnd(0, 180);
        Curve(path, outline.ToArray(), pull: .34f);

        void AddSide(int i, float degrees)
        {
            var side = Round(i, degrees);
            for (var other = 0; other < points.Length; other++)
                if (
                    Math.Abs(other - i) > 1
                    && SKPoint.Distance(new(side.X, side.Y), points[other]) <= MathF.Min(radii[i], radii[other]) * .9f
                )
                    return;
            outline.Add(side);
        }

        void AddEnd(int i, float degrees)
        {
            if (!roundEnds || radii[i] <= 1)
                return;
            for (var turn = 62; turn >= -62; turn -= 31)
                outline.Add(Round(i, degrees + turn));
        }

        Knot Round(int i, float degrees)
        {
            SKPoint before = points[Math.Max(0, i - 1)],
                after = points[Math.Min(points.Length - 1, i + 1)];
            var (sin, cos) = MathF.SinCos(MathF.Atan2(after.Y - before.Y, after.X - before.X) + degrees * MathF.PI / 180);
            return new(points[i].X + cos * radii[i], points[i].Y + sin * radii[i]);
        }
    }

    public static void Oval(SKPathBuilder path, float x, float y, float width, float height, float degrees = 0)
    {
        using var oval = new SKPathBuilder();
        oval.AddOval(new(-width, -height, width, height));
        using var flat = oval.Detach();
        path.AddPath(flat, SKMatrix.CreateRotationDegrees(degrees).PostConcat(SKMatrix.CreateTranslation(x, y)));
    }

    public static void Star(SKPathBuilder path, float x, float y, float radius, int points = 4, float inner = .28f, float degrees = 0)
    {
        for (var i = 0; i < points * 2; i++)
        {
            var (sin, cos) = MathF.SinCos((degrees - 90) * MathF.PI / 180 + i * MathF.PI / points);
            var reach = i % 2 == 0 ? radius : radius * inner;
            var point = new SKPoint(x + reach * cos, y + reach * sin);
            if (i == 0)
                path.MoveTo(point);
            else
                path.LineTo(point);
        }
        path.Close();
    }

    /// <summary>The marks of an instrument's rim.</summary>
    public static void Ticks(
        SKPathBuilder path,
        float x,
        float y,
        float from,
        float to,
        int count,
        float start = 0,
        float end = 360,
        float flatness = 1
    )
    {
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos((start + (end - start) * i / count) * MathF.PI / 180);
            path.MoveTo(x + from * cos, y + from * sin * flatness);
            path.LineTo(x + to * cos, y + to * sin * flatness);
        }
    }

    /// <summary>The cartouche: a rectangle with hollow quarter-round corners.</summary>
    public static void Frame(SKPathBuilder path, float x, float y, float width, float height, float corner)
    {
        float right = x + width,
            bottom = y + height;
        path.MoveTo(x + corner, y);
        path.LineTo(right - corner, y);
        Hollow(right, y + corner);
        path.LineTo(right, bottom - corner);
        Hollow(right - corner, bottom);
        path.LineTo(x + corner, bottom);
        Hollow(x, bottom - corner);
        path.LineTo(x, y + corner);
        Hollow(x + corner, y);
        path.Close();

        void Hollow(float toX, float toY) => path.ArcTo(corner, corner, 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, toX, toY);
    }

    /// <summary>The outline of a single shape in short pieces, and in long ones where it is straight.</summary>
    public static IEnumerable<Side> Sides(SKPath path)
    {
        const float step = 2;
        using var measure = new SKPathMeasure(path);
        var points = new List<SKPoint>();
        for (var at = 0f; at < measure.Length; at += step)
        {
            if (!measure.GetPosition(at, out var point))
                continue;
            if (points.Count > 1 && IsStraight(points[^2], points[^1], point))
                points[^1] = point;
            else
                points.Add(point);
        }
        var area = 0f;
        for (var i = 0; i < points.Count; i++)
            area += Cross(points[i], points[(i + 1) % points.Count]);
        for (var i = 0; i < points.Count; i++)
        {
            var from = points[i];
            var to = points[(i + 1) % points.Count];
            var length = SKPoint.Distance(from, to) * MathF.Sign(area);
            if (length != 0)
                yield return new(from, to, new((to.Y - from.Y) / length, (from.X - to.X) / length));
        }

        static float Cross(SKPoint a, SKPoint b) => a.X * b.Y - a.Y * b.X;

        static bool IsStraight(SKPoint a, SKPoint b, SKPoint c) => MathF.Abs(Cross(b - a, c - b)) < .001f * SKPoint.Distance(a, b) * step;
    }

    private static void Add(SKPathBuilder path, string item)
    {
        if (item[0] is 'M' or 'm')
        {
            using var data = SKPath.ParseSvgPathData(item) ?? throw new FormatException($"'{item}' is no path data.");
            path.AddPath(data);
            return;
        }
        var letters = 0;
        while (letters < item.Length && char.IsAsciiLetter(item[letters]))
            letters++;
        var rest = item.AsSpan(letters);
        var colon = rest.IndexOf(':');
        switch (item[..letters])
        {
            case "":
                Curve(path, Knots(rest));
                break;
            case "open":
                Curve(path, Knots(rest), closed: false);
                break;
            case "deep":
                using (var front = path.Detach())
                {
                    path.AddPath(front);
                    var depth = Numbers(rest, 0, 0);
                    foreach (var side in Sides(front))
                        side.Sweep(path, new(depth[0], depth[1]));
                }
                break;
            case "holes":
                path.FillType = SKPathFillType.EvenOdd;
                break;
            case "limb":
                Limb(path, Knots(rest[..colon]), Numbers(rest[(colon + 1)..]));
                break;
            case "strip":
                Limb(path, Knots(rest[..colon]), Numbers(rest[(colon + 1)..]), roundEnds: false);
                break;
            case "letters":
                var n = Numbers(rest[..colon], 0, 0, 0, 0, .5f);
                using (var word = TextShape.Path(rest[(colon + 1)..].Trim().ToString(), FontStyle.Bold, n[2], n[3] / n[2]))
                    path.AddPath(word, n[0] - word.TightBounds.Left - word.TightBounds.Width * n[4], n[1]);
                break;
            case var kind:
                foreach (var range in rest.Split(','))
                    AddMeasured(path, kind, rest[range]);
                break;
        }
    }

    private static void AddMeasured(SKPathBuilder path, string kind, ReadOnlySpan<char> text)
    {
        float[] n;
        switch (kind)
        {
            case "circle":
                n = Numbers(text, 0, 0, 0);
                path.AddCircle(n[0], n[1], n[2]);
                break;
            case "oval":
                n = Numbers(text, 0, 0, 0, 0, 0);
                Oval(path, n[0], n[1], n[2], n[3], n[4]);
                break;
            case "box":
                n = Numbers(text, 0, 0, 0, 0, 0);
                path.AddRoundRect(SKRect.Create(n[0], n[1], n[2], n[3]), n[4], n[4]);
                break;
            case "frame":
                n = Numbers(text, 0, 0, 0, 0, 0);
                Frame(path, n[0], n[1], n[2], n[3], n[4]);
                break;
            case "star":
                n = Numbers(text, 0, 0, 0, 4, .28f, 0);
                Star(path, n[0], n[1], n[2], (int)n[3], n[4], n[5]);
                break;
            case "ticks":
                n = Numbers(text, 0, 0, 0, 0, 0, 0, 360, 1);
                Ticks(path, n[0], n[1], n[2], n[3], (int)n[4], n[5], n[6], n[7]);
                break;
            default:
                throw new FormatException($"'{kind}' is no shape.");
        }
    }

    /// <summary>Numbers between blanks; the defaults stand for those left out.</summary>
    internal static float[] Numbers(ReadOnlySpan<char> text, params ReadOnlySpan<float> defaults)
    {
        var numbers = new List<float>();
        foreach (var range in text.Split(' '))
            if (!text[range].IsWhiteSpace())
                numbers.Add(float.Parse(text[range], NumberStyles.Float, CultureInfo.InvariantCulture));
        for (var i = numbers.Count; i < defaults.Length; i++)
            numbers.Add(defaults[i]);
        return [.. numbers];
    }

    private static SKPoint? Direction(ReadOnlySpan<Knot> knots, int i, bool closed)
    {
        if (knots[i].IsCorner || !closed && (i == 0 || i == knots.Length - 1))
            return null;
        Knot before = knots[(i + knots.Length - 1) % knots.Length],
            after = knots[(i + 1) % knots.Length];
        float x = after.X - before.X,
            y = after.Y - before.Y,
            length = float.Hypot(x, y);
        return length == 0 ? new(0, 0) : new(x / length, y / length);
    }

    private static SKPoint Between(SKPoint from, SKPoint to, float t) => new(from.X + (to.X - from.X) * t, from.Y + (to.Y - from.Y) * t);

    private static SKPoint[] Along(ReadOnlySpan<Knot> line, int detail)
    {
        var points = new List<SKPoint>();
        for (var i = 0; i < line.Length - 1; i++)
        {
            Knot a = line[Math.Max(0, i - 1)],
                b = line[i],
                c = line[i + 1],
                d = line[Math.Min(line.Length - 1, i + 2)];
            for (var step = 0; step < detail; step++)
            {
                var t = step / (float)detail;
                points.Add(new(At(a.X, b.X, c.X, d.X, t), At(a.Y, b.Y, c.Y, d.Y, t)));
            }
        }
        points.Add(new(line[^1].X, line[^1].Y));
        return [.. points];

        static float At(float a, float b, float c, float d, float t) =>
            .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }

    private static float Width(ReadOnlySpan<float> widths, float t)
    {
        var place = t * (widths.Length - 1);
        var i = Math.Min((int)place, widths.Length - 2);
        var rest = place - i;
        rest = rest * rest * (3 - 2 * rest);
        return widths[i] * (1 - rest) + widths[i + 1] * rest;
    }
}
