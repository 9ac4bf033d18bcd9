namespace Ondrel;

/// <summary>How a scene says that a thing is never still.</summary>
public static class Idling
{
    extension(SceneObject thing)
    {
        /// <summary>It drifts so far to each side of its place.</summary>
        /// <param name="seconds">For one way there and back.</param>
        public void Sways(float x, float y, float seconds) =>
            thing.Add<Swaying>(sway =>
            {
                sway.Reach = new(x, y);
                sway.Seconds = seconds;
            });

        /// <summary>It leans so far to each side.</summary>
        /// <param name="seconds">For one way there and back.</param>
        public void Rocks(float degrees, float seconds) =>
            thing.Add<Rocking>(rock =>
            {
                rock.Degrees = degrees;
                rock.Seconds = seconds;
            });
    }
}

/// <summary>Turns for ever, as the wheels of the sky do.</summary>
[OnlySeen]
public sealed class Turning : Component
{
    public float DegreesPerSecond { get; set; }

    protected override void Step() =>
        Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(
            Vector3.UnitZ,
            float.DegreesToRadians(DegreesPerSecond * World.Clock.Delta)
        );
}

/// <summary>Turns a little to one side and back.</summary>
[OnlySeen]
public sealed class Rocking : Component
{
    public float Degrees { get; set; }

    /// <summary>How long one way there and back takes.</summary>
    public float Seconds { get; set; } = 8;

    protected override void Step() =>
        Transform.LocalAngles = new(0, 0, Degrees * MathF.Sin((float)(World.Clock.Seconds / Seconds % 1) * MathF.Tau));
}

/// <summary>Beats like a heart: two strokes and a rest.</summary>
[OnlySeen]
public sealed class Pulsing : Component
{
    private static readonly Curve Beat = Curve.Smooth((0, 0), (.08f, 1), (.2f, .2f), (.28f, .75f), (.5f, 0), (1, 0));

    public float Growth { get; set; } = .02f;

    public float Seconds { get; set; } = 2.4f;

    protected override void Step() => Transform.LocalScale = new(1 + Growth * Beat.Evaluate((float)(World.Clock.Seconds / Seconds % 1)));
}

/// <summary>Lets the view wander, and lean towards the mouse, so that near and far come apart.</summary>
[OnlySeen]
public sealed class DriftingView : Component
{
    protected override void Step()
    {
        var seconds = (float)World.Clock.Seconds;
        var drift = new Vector2(.12f * MathF.Sin(seconds / 9), .05f * MathF.Sin(seconds / 7));
        var mouse = World.Devices.HasMouse ? World.Devices.MousePoint : default;
        var wanted = new Vector3(drift + Vector2.Clamp(mouse.ConvertToVector2(), new(-9.6f, -5.4f), new(9.6f, 5.4f)) * .018f, 0);
        Transform.LocalPosition += (wanted - Transform.LocalPosition) * .04f;
    }
}
