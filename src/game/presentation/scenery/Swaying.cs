namespace Ondrel;

/// <summary>Drifts around its place, each thing in its own time.</summary>
[OnlySeen]
public sealed class Swaying : Component
{
    private Vector3 home;
    private float phase;

    public Vector2 Reach { get; set; }

    /// <summary>How long one way there and back takes.</summary>
    public float Seconds { get; set; } = 8;

    protected override void Wake()
    {
        home = Transform.LocalPosition;
        phase = World.Random.Looks.Float(0, MathF.Tau);
    }

    protected override void Step()
    {
        var turn = (float)(World.Clock.Seconds / Seconds % 1) * MathF.Tau + phase;
        Transform.LocalPosition = home + new Vector3(Reach.X * MathF.Sin(turn), Reach.Y * MathF.Sin(turn * 2), 0);
    }
}
