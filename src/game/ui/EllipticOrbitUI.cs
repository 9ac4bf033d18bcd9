namespace Tallbrook;

/// <summary>Carries its object round its parent for ever, clockwise on an ellipse.</summary>
public sealed class EllipticOrbitUI : Component
{
    private float depth;

    public float RadiusMajor { get; set; } = 2;

    public float RadiusMinor { get; set; } = 1;

    /// <summary>Radians in a second.</summary>
    public float Frequency { get; set; } = .5f;

    public float Phase { get; set; }

    protected override void Start()
    {
        depth = Transform.Position.Z;
        Step();
    }

    protected override void Step()
    {
        var (sin, cos) = Math.SinCos(Frequency * World.Clock.Seconds + Phase);
        Transform.LocalPosition = new(RadiusMajor * (float)sin, RadiusMinor * (float)cos, depth);
    }
}
