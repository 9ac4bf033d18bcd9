/*
 * Plays the opening logos and then hands over to the bootstrap. Start runs Animate, which hides
 * both pictures, waits a moment and sends each through Show. When the awaited one has ended, the
 * bootstrap is told and the covering group is faded in.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Shows the two logos at the start, and tells the bootstrap when they have gone.</summary>
public sealed class SplashTransitionCanvas : Component
{
    private const float SecondsBeforeLogos = .1f,
        FadeInDuration = .2f,
        ScaleDuration = .6f,
        FadeOutDuration = .2f;

    private static readonly Color HideColor = Color.White.WithAlpha(0),
        VisibleColor = Color.White;

    private static readonly Vector3 FromScale = new(.92f),
        ToScale = Vector3.One;

    public Image Logo { get; set; } = null!;

    /// <summary>Comes and goes with the game's name.</summary>
    public Image Emblem { get; set; } = null!;

    public Bootstrap Bootstrap { get; set; } = null!;

    /// <summary>Covers the screen until the next scene does.</summary>
    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    protected override void Start() => Run(Animate());

    private IEnumerator Animate()
    {
        Logo.Color = HideColor;
        Emblem.Color = HideColor;
        Logo.Transform.LocalScale = FromScale;
        yield return Wait.Seconds(SecondsBeforeLogos);
        Run(Show(Emblem));
        // Only this call is awaited. The emblem's routine runs beside it with the same durations,
        // so both logos end together, .8 seconds after they began.
        yield return Show(Logo);
        Bootstrap.SetSplashScreenAnimationEnded(true);
        FadeCanvasGroup.Fade(toggle: true);
    }

    private IEnumerator Show(Image logo)
    {
        logo.Transform.TweenScale(ToScale, ScaleDuration).Eased(Ease.OutQuad);
        logo.TweenColor(VisibleColor, FadeInDuration);
        // Scaling and fading in run side by side, so the longer one sets the wait: .6 seconds
        // here, of which the colour takes the first .2.
        yield return Wait.Seconds(Math.Max(ScaleDuration, FadeInDuration));
        logo.TweenColor(HideColor, FadeOutDuration);
        yield return Wait.Seconds(FadeOutDuration);
    }
}
