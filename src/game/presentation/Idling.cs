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

/// <summary>A light that rises from the sea, glows and fades, and rises again elsewhere.</summary>
public sealed class DriftingLight : Component
{
    private SpriteRenderer? light;
    private Vector2 from, way;
    private float seconds, age, size;

    protected override void Wake()
    {
        light = Object.Get<SpriteRenderer>();
        Rise();
        age = World.Random.Looks.Float(0, 1);
    }

    protected override void Step()
    {
        age += World.Clock.Delta / seconds;
        if (age >= 1) Rise();
        var sway = .25f * MathF.Sin(age * MathF.Tau * 1.5f);
        Transform.LocalPosition = new(from + way * age + new Vector2(sway, 0), 0);
        Transform.LocalScale = new(size);
        light!.Color = Color.White.WithAlpha(.85f * MathF.Sin(age * MathF.PI));
    }

    private void Rise()
    {
        var luck = World.Random.Looks;
        (from, way) = (new(luck.Float(-9.8f, 9.8f), luck.Float(-5, 1)), new(luck.Float(-.8f, .8f), luck.Float(1.2f, 3.4f)));
        (seconds, size, age) = (luck.Float(7, 15), luck.Float(.5f, 1.5f), 0);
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
