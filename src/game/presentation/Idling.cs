using System.Numerics;

namespace Ondrel;

/// <summary>Turns for ever, as the wheels of the sky do.</summary>
public sealed class Turning : Component
{
    public float DegreesPerSecond { get; set; }

    protected override void Step() =>
        Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(DegreesPerSecond * World.Clock.Delta));
}

/// <summary>Turns a little to one side and back.</summary>
public sealed class Rocking : Component
{
    public float Degrees { get; set; }

    /// <summary>How long one way there and back takes.</summary>
    public float Seconds { get; set; } = 8;

    protected override void Step() =>
        Transform.LocalAngles = new(0, 0, Degrees * MathF.Sin((float)(World.Clock.Seconds / Seconds % 1) * MathF.Tau));
}

/// <summary>Drifts around its place, each thing in its own time.</summary>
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

/// <summary>A star that flares up now and then.</summary>
public sealed class Twinkling : Component
{
    private SpriteRenderer? star;
    private float phase, seconds;

    protected override void Wake()
    {
        star = Object.Get<SpriteRenderer>();
        (phase, seconds) = (World.Random.Looks.Float(0, 1), World.Random.Looks.Float(3, 8));
    }

    protected override void Step()
    {
        var light = MathF.Sin(((float)(World.Clock.Seconds / seconds % 1) + phase) * MathF.Tau);
        star!.Color = Color.White.WithAlpha(MathF.Pow(Math.Max(0, light), 3));
    }
}

/// <summary>Lets the view wander, and lean towards the mouse, so that near and far come apart.</summary>
public sealed class DriftingView : Component
{
    protected override void Step()
    {
        var seconds = (float)World.Clock.Seconds;
        var drift = new Vector2(.12f * MathF.Sin(seconds / 9), .05f * MathF.Sin(seconds / 7));
        var mouse = World.Devices.HasMouse ? World.Devices.MousePoint : default;
        var wanted = new Vector3(drift + Vector2.Clamp(new(mouse.X, mouse.Y), new(-9.6f, -5.4f), new(9.6f, 5.4f)) * .018f, 0);
        Transform.LocalPosition += (wanted - Transform.LocalPosition) * .04f;
    }
}
