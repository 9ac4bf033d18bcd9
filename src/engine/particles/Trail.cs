namespace Ondrel.Engine;

/// <summary>Draws a line along the way that its object has come: each step lays a point and lifts the oldest.</summary>
[OnlySeen]
public sealed class Trail : Component
{
    public LineRenderer Line { get; set; } = null!;

    /// <summary>How long a point lies.</summary>
    public float Seconds { get; set; } = .3f;

    /// <summary>Leads on from where the object is now.</summary>
    public void Clear() => Line.Points.Clear();

    protected internal override void OnActivated()
    {
        Line.IsInScene = true;
        Clear();
    }

    protected internal override void LateStep()
    {
        var points = Line.Points;
        var most = (int)(Seconds * Clock.StepsPerSecond);
        points.EnsureCapacity(most + 1);
        points.Insert(0, Transform.Position);
        if (points.Count > most)
            points.RemoveRange(most, points.Count - most);
    }
}
