namespace Ondrel;

/// <summary>The name above a unit that is pointed at.</summary>
public sealed class TooltipNameInstance : Component
{
    private Routine? fade,
        delayedShow;

    public CanvasGroup CanvasGroup { get; set; } = null!;

    public Label NameTooltipText { get; set; } = null!;

    public float FadeDuration { get; set; } = .15f;

    /// <summary>Asked whenever it is shown: the language may be another one by then.</summary>
    public Func<string> UnitName { get; set; } = static () => "";

    public void Fade(bool value, bool withDelay)
    {
        if (!Enabled)
            return;
        delayedShow?.Stop();
        fade?.Stop();
        if (value && withDelay)
            delayedShow = InvokeAlternatives.Invoke(this, HoverFeel.Current.TooltipDelay.Value, () => FadeTo(1));
        else
            FadeTo(value ? 1 : 0);
    }

    /// <summary>Whoever it is when it comes back, nobody points at him yet.</summary>
    protected override void OnDeactivated() => CanvasGroup.Alpha = 0;

    private void FadeTo(float alpha)
    {
        if (alpha > 0)
            NameTooltipText.Text = UnitName();
        fade = Run(CanvasGroup.FadeCanvasGroupRoutine(FadeDuration, alpha, linearCurve: false));
    }
}
