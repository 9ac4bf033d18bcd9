namespace Ondrel;

/// <summary>Swells and fades, as light does that falls through moving water.</summary>
[OnlySeen]
public sealed class Shimmering : Component
{
    private SpriteRenderer light = null!;
    private float phase;

    public RangedFloat Alpha { get; set; } = new(.3f, 1);

    /// <summary>How long the light takes to swell and fade once.</summary>
    public float Seconds { get; set; } = 8;

    protected override void Wake()
    {
        light = Object.Get<SpriteRenderer>()!;
        phase = World.Random.Looks.Float(0, 1);
    }

    protected override void Step() =>
        light.SetAlpha(
            float.Lerp(
                Alpha.MinValue,
                Alpha.MaxValue,
                .5f - .5f * MathF.Cos(((float)(World.Clock.Seconds / Seconds % 1) + phase) * MathF.Tau)
            )
        );
}
