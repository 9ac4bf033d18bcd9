namespace Ondrel;

/// <summary>Turns for ever, as the wheels of the sky do.</summary>
[OnlySeen]
public sealed class Turning : Component
{
    public float DegreesPerSecond { get; set; }

    protected override void Step() =>
        Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(DegreesPerSecond * World.Clock.Delta));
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

/// <summary>Drifts around its place, each thing in its own time.</summary>
[OnlySeen]
public sealed class Swaying : Component
{
    private Vector3 home;
    private float phase;

    public Vector2 Reach { get; set; }

    /// <summary>How long one way there and back takes.</summary>
    public float Seconds { get; set; } = 8;

    protected override void Wake() => (home, phase) = (Transform.LocalPosition, World.Random.Looks.Float(0, MathF.Tau));

    protected override void Step()
    {
        var turn = (float)(World.Clock.Seconds / Seconds % 1) * MathF.Tau + phase;
        Transform.LocalPosition = home + new Vector3(Reach.X * MathF.Sin(turn), Reach.Y * MathF.Sin(turn * 2), 0);
    }
}

/// <summary>Swells and fades, as light does that falls through moving water.</summary>
[OnlySeen]
public sealed class Shimmering : Component
{
    private SpriteRenderer light = null!;
    private float phase;

    public RangedFloat Alpha { get; set; } = new(.3f, 1);

    /// <summary>How long it takes to swell and fade once.</summary>
    public float Seconds { get; set; } = 8;

    protected override void Wake() => (light, phase) = (Object.Get<SpriteRenderer>()!, World.Random.Looks.Float(0, 1));

    protected override void Step() =>
        light.SetAlpha(float.Lerp(Alpha.MinValue, Alpha.MaxValue, .5f - .5f * MathF.Cos(((float)(World.Clock.Seconds / Seconds % 1) + phase) * MathF.Tau)));
}

/// <summary>Passes through the picture, waits outside, and comes in again at another height.</summary>
[OnlySeen]
public sealed class Passing : Component
{
    private Vector3 home;

    /// <summary>Units a second; less than 0 leads to the left.</summary>
    public float Speed { get; set; } = -.3f;

    /// <summary>How far from the middle it turns up and is gone.</summary>
    public float Edge { get; set; } = 14;

    /// <summary>How much higher or lower it may come.</summary>
    public float Height { get; set; } = .8f;

    protected override void Wake() => home = Transform.LocalPosition;

    protected override void Step()
    {
        var place = Transform.LocalPosition + Vector3.UnitX * Speed * World.Clock.Delta;
        if (place.X * MathF.Sign(Speed) > Edge) place = new(-Edge * MathF.Sign(Speed), home.Y + World.Random.Looks.Float(-Height, Height), 0);
        Transform.LocalPosition = place;
    }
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
