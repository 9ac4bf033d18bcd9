/*
 * Checks the points that a lightning bolt writes into a line renderer, first for a single bolt and
 * then for a timed storm. Both tests share one line and one cloud, and Add hangs a builder on the
 * cloud with its ends as child objects.
 */
using System.Numerics;

namespace Ondrel.Tests;

public sealed class LightningTests : GameTest
{
    private readonly LineRenderer line;
    private readonly SceneObject cloud;

    public LightningTests() => line = (cloud = new("Cloud")).Add<LineRenderer>();

    [Fact]
    public void A_bolt_swings_from_side_to_side_between_its_ends()
    {
        var builder = Add(
            new()
            {
                SegmentsAmount = new(4, 4),
                OffsetX = new(.5f, .5f),
                OffsetY = new(0, 0),
            }
        );
        builder.BuildLightning(new(0, 8, 0), Vector3.Zero);
        // The side of the first corner is left to chance, so it is read from the result. Four
        // segments over a height of 8 give corners at 6, 4 and 2, half a unit to alternating
        // sides.
        var side = MathF.Sign(line.Points[1].X) * .5f;
        Assert.Equal([new(0, 8, 0), new(side, 6, 0), new(-side, 4, 0), new(side, 2, 0), Vector3.Zero], line.Points);

        builder.Shape = new() { SegmentsAmount = new(1, 1) };
        builder.BuildLightning(Vector3.UnitY, Vector3.Zero);
        Assert.Equal([Vector3.UnitY, Vector3.Zero], line.Points);
    }

    [Fact]
    public void A_storm_strikes_at_once_and_ends_in_its_time()
    {
        var builder = Add(new(), static builder =>
        {
            builder.AnimatedLightning = true;
            builder.AnimationDuration = .25f;
            builder.TimeBetweenLightnings = .1f;
        });
        HashSet<Vector3> corners = [line.Points[1]];
        for (var step = 0; step < 60; step++)
        {
            World.Step();
            corners.Add(line.Points[1]);
        }
        // One bolt at the start, then others at .1 and .2 seconds; the next would come after the
        // .25 are over.
        Assert.Equal(3, corners.Count);
    }

    private LightningBuilder Add(LightningShape shape, Action<LightningBuilder>? setUp = null) =>
        cloud.Add<LightningBuilder>(builder =>
        {
            builder.Shape = shape;
            builder.LineRenderer = line;
            builder.StartPoint = cloud.NewChild("Start").Transform;
            builder.EndPoint = cloud.NewChild("End").Transform;
            setUp?.Invoke(builder);
        });
}
