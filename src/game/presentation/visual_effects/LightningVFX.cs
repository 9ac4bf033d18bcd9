using System.Collections;

namespace Ondrel;

/// <summary>One strike whenever the effect is used: the bolt flickers, stands for a moment and fades.</summary>
public sealed class LightningVFX : Component
{
    public LightningBuilder LightningBuilder { get; set; } = null!;

    public float BlinkDuration { get; } = .1f;

    public float FadeThunderDelay { get; } = .08f;

    public float FadeThunderDuration { get; } = .22f;

    protected override void OnActivated()
    {
        LightningBuilder.LineRenderer.SetAlphaKeys(0);
        Run(Strike());
    }

    private IEnumerator Strike()
    {
        // By then the effect stands in its place.
        yield return Wait.Frames(2);
        LightningBuilder.TriggerLightning();
        var line = LightningBuilder.LineRenderer;
        yield return line.BlinkLine(1, BlinkDuration, 1);
        line.SetAlphaKeys(1);
        yield return Wait.Seconds(FadeThunderDelay);
        yield return line.FadeLine(0, FadeThunderDuration);
    }
}
