namespace Ondrel;

/// <summary>A band of light or ink along a part of a course, as lines that lie on each other.</summary>
[OnlySeen]
public sealed class Ribbon : Component
{
    private const int Points = 32;

    private readonly List<LineRenderer> lines = [];

    public Course Course { get; set; }

    /// <summary>Where on the course the band begins, from 0 to 1.</summary>
    public float Tail { get; set; }

    /// <summary>Where the band ends.</summary>
    public float Head { get; set; }

    /// <summary>How far the band winds to both sides at the end of the course.</summary>
    public float Winding { get; set; }

    /// <summary>The first line lies lowest. Each fades from <paramref name="tailAlpha"/> to its colour's own.</summary>
    public void AddLine(Color color, float tailWidth, float headWidth, float tailAlpha = 1) =>
        lines.Add(
            Object.Add<LineRenderer>(line =>
            {
                line.Width = tailWidth;
                line.EndWidth = headWidth;
                line.Gradient = new() { ColorKeys = [(0, color)], AlphaKeys = [(0, tailAlpha), (1, 1)] };
            })
        );

    protected override void LateStep()
    {
        foreach (var line in lines)
            line.Points.Clear();
        if (Head <= Tail)
            return;
        var along = Vector3.Normalize(Course.To - Course.From);
        var side = new Vector3(-along.Y, along.X, 0) * Winding;
        var phase = (float)(World.Clock.Seconds * 1.3 % Math.Tau) + 7 * along.X + 11 * along.Y;
        for (var i = 0; i < Points; i++)
        {
            var way = float.Lerp(Tail, Head, i / (Points - 1f));
            var point = Course.At(way) + side * way * MathF.Sin(way * 12 - phase);
            foreach (var line in lines)
                line.Points.Add(point);
        }
    }
}
