using System.Collections;

namespace Ondrel;

/// <summary>The shape of a bolt, drawn anew at every strike. Lengths are in units of the scene.</summary>
public sealed record LightningShape
{
    public RangedInt SegmentsAmount { get; init; } = new(6, 9);

    /// <summary>How far the corners between both ends are put to the side, to the left and right in turns.</summary>
    public RangedFloat OffsetX { get; init; } = new(.1f, .45f);

    public RangedFloat OffsetY { get; init; } = new(-.15f, .15f);

    public RangedFloat RandomStartPointX { get; init; }

    public RangedFloat RandomStartPointY { get; init; }

    public RangedFloat RandomEndPointX { get; init; }

    public RangedFloat RandomEndPointY { get; init; }

    /// <summary>For a bolt that lies: its corners go up and down in turns.</summary>
    public bool OppositeOnYAxis { get; init; }
}

/// <summary>Draws a bolt of lightning between two points, once when asked or as a storm.</summary>
public sealed class LightningBuilder : Component
{
    public LightningShape Shape { get; set; } = new();

    /// <summary>The lightning strikes by itself, again and again, as long as the storm lasts.</summary>
    public bool AnimatedLightning { get; set; }

    public float AnimationDuration { get; set; }

    public float TimeBetweenLightnings { get; set; }

    public LineRenderer LineRenderer { get; set; } = null!;

    public Transform StartPoint { get; set; } = null!;

    public Transform EndPoint { get; set; } = null!;

    public void TriggerLightning() => TriggerLightning(StartPoint.Position, EndPoint.Position);

    public void TriggerLightning(Vector3 startPosition, Vector3 endPosition) =>
        BuildLightning(
            startPosition + Draw(Shape.RandomStartPointX, Shape.RandomStartPointY),
            endPosition + Draw(Shape.RandomEndPointX, Shape.RandomEndPointY)
        );

    public void BuildLightning(Vector3 start, Vector3 end)
    {
        var side = World.Random.Looks.Int(0, 2) * 2 - 1;
        var segments = Shape.SegmentsAmount.Random(World.Random.Looks);
        var points = LineRenderer.Points;
        points.Clear();
        points.Add(start);
        for (var i = 1; i < segments; i++, side = -side)
        {
            var offset = Draw(Shape.OffsetX, Shape.OffsetY);
            points.Add(
                Vector3.Lerp(start, end, (float)i / segments) + offset * (Shape.OppositeOnYAxis ? new Vector3(1, side, 1) : new(side, 1, 1))
            );
        }
        points.Add(end);
    }

    protected override void OnActivated()
    {
        LineRenderer.IsInScene = true;
        if (!AnimatedLightning)
            return;
        var storm = Run(Storm());
        this.Invoke(AnimationDuration, storm.Stop);
    }

    private IEnumerator Storm()
    {
        while (true)
        {
            TriggerLightning();
            yield return Wait.Seconds(TimeBetweenLightnings);
        }
    }

    private Vector3 Draw(RangedFloat x, RangedFloat y) => new(x.Random(World.Random.Looks), y.Random(World.Random.Looks), 0);
}
