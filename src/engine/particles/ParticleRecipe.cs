using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// How a spring of particles looks. Lengths are in units of the scene at the spring's scale, angles in degrees; curves run
/// over the life of a particle.
/// </summary>
public sealed record ParticleRecipe
{
    public required Sprite Picture { get; init; }

    /// <summary>Every particle takes one of them.</summary>
    public IReadOnlyList<Color> Colors { get; init; } = [Color.White];

    /// <summary>Brightens what lies behind instead of covering it.</summary>
    public bool IsLight { get; init; }

    /// <summary>Particles a second.</summary>
    public float Rate { get; init; }

    /// <summary>The rate is for each unit that the spring moves instead: at rest it gives none.</summary>
    public bool IsLeftBehind { get; init; }

    /// <summary>The particles go wherever their spring goes, instead of staying where they were born.</summary>
    public bool MovesAlong { get; init; }

    /// <summary>When the flow begins, and when it ends; without an end it goes on.</summary>
    public RangedFloat Flow { get; init; } = new(0, float.PositiveInfinity);

    public ParticleBurst Burst { get; init; }

    /// <summary>The flow has been going on for long when it is first seen.</summary>
    public bool StartsFull { get; init; }

    /// <summary>How long a particle lives.</summary>
    public RangedFloat Seconds { get; init; } = new(.6f, .6f);

    /// <summary>When the last particle is gone; never, if the flow has no end.</summary>
    public float End => Seconds.MaxValue + Math.Max(Rate > 0 ? Flow.MaxValue : 0, Burst.Count > 0 ? Burst.End : 0);

    /// <summary>The middle of where they begin.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>Particles begin within a circle …</summary>
    public float Radius { get; init; }

    /// <summary>… and this share of it, from its rim inwards.</summary>
    public float RadiusThickness { get; init; } = 1;

    /// <summary>Or all over a rectangle.</summary>
    public Vector2 Area { get; init; }

    /// <summary>How high a circle is seen: less than 1 for one that lies on the ground.</summary>
    public float Flatness { get; init; } = 1;

    /// <summary>Where the particles fly, counter-clockwise from the right. Without one, away from the middle.</summary>
    public float? Aim { get; init; }

    public float Spread { get; init; }

    /// <summary>How far the particles come in their life; less than 0 leads to the middle.</summary>
    public RangedFloat Reach { get; init; }

    public Ease Way { get; init; } = Ease.OutCubic;

    /// <summary>Where weight or wind has taken them by the end.</summary>
    public Vector2 Pull { get; init; }

    /// <summary>How far the particles swing to the side, and how often.</summary>
    public ParticleSway Sway { get; init; }

    /// <summary>The width of a particle.</summary>
    public RangedFloat Size { get; init; } = new(.3f, .3f);

    public Curve Growth { get; init; } = Steady;

    public Curve Alpha { get; init; } = Steady;

    public RangedFloat Turn { get; init; }

    /// <summary>Degrees a second.</summary>
    public RangedFloat Spin { get; init; }

    /// <summary>The particles' right side leads the way.</summary>
    public bool LooksAhead { get; init; }

    private static Curve Steady { get; } = new(new CurveKey(0, 1, 0, 0));
}

/// <summary>Particles at once: when for the first time, how many, how often, and how far apart.</summary>
public readonly record struct ParticleBurst(float Time, int Count, int Cycles, float Interval)
{
    public float End => Time + (Cycles - 1) * Interval;
}

public readonly record struct ParticleSway(float Reach, float Times);
