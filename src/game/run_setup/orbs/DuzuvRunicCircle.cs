/*
 * Blends the circle's sprites between their own look and the blight by writing one shader value
 * and a scale. Wake prepares the sprites, and shows a corrupted circle fully blighted from the
 * start. The two player animations run through Change, which keeps a single routine alive, and
 * each frame of it ends in Show.
 */
namespace Ondrel;

/// <summary>The circle of signs on the ground below Duzuv. It takes the blight's colour whenever Duzuv does.</summary>
public sealed class DuzuvRunicCircle : Component
{
    private const float PurifiedDuzuvLoseHeartDuration = 1.6f,
        PurifiedDuzuvDefeatedDuration = 1.2f;

    /// <summary>
    /// Ends at 0, so the circle recovers after a lost heart. The curve for the defeat ends at 1,
    /// and the blight stays.
    /// </summary>
    private static readonly Curve PurifiedDuzuvLoseHeartCurve = Curve.Smooth((0, 0), (.25f, 1), (.6f, 1), (1, 0));
    private static readonly Curve PurifiedDuzuvDefeatedCurve = Curve.Smooth((0, 0), (.4f, .8f), (1, 1));
    private static readonly Vector3 CorruptedScale = new(1.12f, 1.12f, 1);

    /// <summary>
    /// The animation started last, kept so that the next one can stop it.
    /// </summary>
    private Routine? change;

    public bool CorruptedDuzuv { get; set; }

    public IReadOnlyList<SpriteRenderer> CircleSpriteRenderers { get; set; } = [];

    /// <summary>The light within the circle. It changes its colour, but never its size.</summary>
    public SpriteRenderer CastCircle { get; set; } = null!;

    public void OnPlayerLoseHeartAnimation() =>
        Change(PurifiedDuzuvLoseHeartDuration, PurifiedDuzuvLoseHeartCurve, static (_, value) => value);

    /// <summary>
    /// The size follows the time and not the curve, so the colour runs ahead of the growth.
    /// </summary>
    public void OnPlayerCompletelyCorruptedAnimation() =>
        Change(PurifiedDuzuvDefeatedDuration, PurifiedDuzuvDefeatedCurve, static (time, _) => time);

    public void OnCorruptedDuzuvPurified() => Object.Destroy();

    protected override void Wake()
    {
        foreach (var sprite in CircleSpriteRenderers.Append(CastCircle))
        {
            // Gives the sprite the property block that the next line and Show write to, so it has
            // to come first.
            sprite.Apply(new());
            sprite.Block!.SetColor("_TweenColor", Colors.BlightLight);
        }
        if (CorruptedDuzuv)
            Show(blight: 1, growth: 1);
    }

    private void Change(float duration, Curve curve, Func<float, float, float> growth)
    {
        // Two routines at once would both write colour and scale, and the circle would flicker
        // between them.
        change?.Stop();
        change = Run(RoutineUtility.CurveRoutine(duration, curve, (time, value) => Show(value, growth(time, value))));
    }

    /// <summary>
    /// Both values run from 0 to 1. A growth of .5 gives a scale of 1.06.
    /// </summary>
    private void Show(float blight, float growth)
    {
        CastCircle.Block!.SetFloat("_TextTween", blight);
        foreach (var sprite in CircleSpriteRenderers)
        {
            sprite.Block!.SetFloat("_TextTween", blight);
            sprite.Transform.LocalScale = Vector3.Lerp(Vector3.One, CorruptedScale, growth);
        }
    }
}
