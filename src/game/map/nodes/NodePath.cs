namespace Ondrel;

/// <summary>A road from one node to another: two edges, the ground between them, and a fill once the player has walked it.</summary>
public sealed class NodePath : Component
{
    private const float ShortestDirection = .00001f;

    /// <summary>The distance between the two edges.</summary>
    public int Width { get; set; } = 30;

    public LineRenderer Line1 { get; set; } = null!;

    public LineRenderer Line2 { get; set; } = null!;

    public LineRenderer FillLine { get; set; } = null!;

    public LineRenderer BackgroundLine { get; set; } = null!;

    public int RowLevelIndex { get; private set; } = MapHistory.NO_INDEX;

    /// <summary>May be <see cref="MapHistory.ANY_INDEX"/>, as may <see cref="ToNodeIndex"/>.</summary>
    public int FromNodeIndex { get; private set; } = MapHistory.NO_INDEX;

    public int ToNodeIndex { get; private set; } = MapHistory.NO_INDEX;

    public void SetHighlight(bool isWalked) => FillLine.Object.SetActive(isWalked);

    public void SetLink(int rowLevelIndex, int fromNodeIndex, int toNodeIndex)
    {
        RowLevelIndex = rowLevelIndex;
        FromNodeIndex = fromNodeIndex;
        ToNodeIndex = toNodeIndex;
    }

    public void SetPositions(Vector3[] points)
    {
        Trace(Line1, Width / 2f);
        Trace(Line2, -Width / 2f);
        Trace(FillLine, 0);
        Trace(BackgroundLine, 0);

        void Trace(LineRenderer line, float toTheLeft)
        {
            line.Points.Clear();
            line.Points.AddRange(points.Select((point, index) => point + LeftOf(points, index) * toTheLeft));
        }
    }

    /// <summary>The last point goes by the stretch that ends in it.</summary>
    private static Vector3 LeftOf(Vector3[] points, int index)
    {
        if (points.Length < 2)
            return default;
        var from = Math.Min(index, points.Length - 2);
        var way = points[from + 1] - points[from];
        var left = new Vector3(-way.Y, way.X, 0);
        return left.Length() > ShortestDirection ? Vector3.Normalize(left) : default;
    }
}
