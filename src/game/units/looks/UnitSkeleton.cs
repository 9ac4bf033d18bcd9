namespace Ondrel;

/// <summary>
/// The body of a unit. It stands in the scene on its own: a purified animal still runs while its unit already waits for
/// the next battle.
/// </summary>
public sealed class UnitSkeleton : Component
{
    private static readonly Color Glow = Color.Hex("#FFE9B8"),
        BlueGlow = Color.Hex("#7FF0DA");

    /// <summary>What moves and shakes.</summary>
    public FigureRenderer Figure { get; set; } = null!;

    public SpriteRenderer Shadow { get; set; } = null!;

    public SpriteRenderer Light { get; set; } = null!;

    /// <summary>Over a broken sentinel.</summary>
    public SpriteRenderer Smoke { get; set; } = null!;

    /// <summary>From 0, the usual light behind the unit, to 1, the blue one of those who are freed or fall.</summary>
    public float BlueLight
    {
        get;
        set
        {
            field = value;
            Light.Color = Color.Lerp(Glow, BlueGlow, value).WithAlpha(Light.Color.A);
        }
    }
}
