/*
 * Drives the colour and alpha of one glow image. Fades and pulses run as one routine held in a
 * shared field, and each change of the glow stops it first, or two would write the same alpha.
 * Recolouring also turns the glow dark, so a brightness has to be set after it.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The glow round a virtue: its colour tells what the virtue asks for, its brightness whether it can be used.</summary>
public sealed class RuneInstanceOutlineHandler : ActionInstanceOutlineHandler
{
    private const float DefaultOutlineBrightness = .65f,
        MustUseDefaultBrightness = .8f,
        ShinyOutlineBrightness = 1;

    private Routine? shine;

    public Image OutlineImage { get; set; } = null!;

    private float DefaultBrightness => MustUse ? MustUseDefaultBrightness : DefaultOutlineBrightness;

    public override void UpdateOutlineAndMustUse()
    {
        base.UpdateOutlineAndMustUse();
        shine?.Stop();
        OutlineImage.Color = (MustUse ? Outlines.MustUse : Outlines.Usable).WithAlpha(0);
    }

    public override void ToggleOutline(bool toggle)
    {
        // An inactive virtue keeps the glow it has, and a running fade is not stopped.
        if (!Object.IsActive)
            return;
        shine?.Stop();
        shine = Run(FadeTo(toggle ? DefaultBrightness : 0, SecondsToFade));
    }

    public override void PlayActionBrightnessAnimation()
    {
        if (ActionInstance.Discarding)
            return;
        Shake();
        shine?.Stop();
        shine = Run(Shine());
    }

    /// <summary>A release would cast the virtue here.</summary>
    public void HighlightRuneInstance()
    {
        shine?.Stop();
        OutlineImage.Color = Outlines.Aimed;
    }

    /// <summary>A virtue that has been cast in the meantime stays dark.</summary>
    public void RemoveHighlightRuneInstance()
    {
        // Must come first: it takes away the aiming colour but leaves alpha at 0.
        UpdateOutlineAndMustUse();
        SetBrightness(ActionInstance.Discarding ? 0 : DefaultBrightness);
    }

    protected override void Wake()
    {
        base.Wake();
        SetBrightness(0);
    }

    private void SetBrightness(float brightness) => OutlineImage.Color = OutlineImage.Color.WithAlpha(brightness);

    /// <summary>
    /// Starts from the present alpha, so a fade cut off halfway goes on without a jump.
    /// </summary>
    private IEnumerator FadeTo(float brightness, float seconds) =>
        Fades.Fade(OutlineImage.Color.A, brightness, SetBrightness, seconds, null);

    /// <summary>
    /// Ends at the default brightness, .65 or .8, even if the glow was dark before.
    /// </summary>
    private IEnumerator Shine()
    {
        yield return FadeTo(ShinyOutlineBrightness, SecondsToLight);
        yield return Wait.Seconds(SecondsBright);
        yield return FadeTo(DefaultBrightness, SecondsToDim);
    }
}
