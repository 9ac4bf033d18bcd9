namespace Ondrel;

/// <summary>The name above a unit that is pointed at.</summary>
public sealed class TooltipNameInstance : Component
{
    private Routine? fade, delayedShow;

    public CanvasGroup CanvasGroup { get; set; } = null!;

    public Label NameTooltipText { get; set; } = null!;

    public float FadeDuration { get; set; } = .15f;

    /// <summary>It stands above the player and names the character of the run.</summary>
    public bool Character { get; set; }

    public void Initialize(string name) => NameTooltipText.Text = name;

    public void Fade(bool value, bool withDelay)
    {
        if (!Enabled) return;
        delayedShow?.Stop();
        fade?.Stop();
        if (value && withDelay) delayedShow = InvokeAlternatives.Invoke(this, HoverFeel.Current.TooltipDelay.Value, () => FadeTo(1));
        else FadeTo(value ? 1 : 0);
    }

    protected override void Start()
    {
        if (!Character || LocalizationManager.Instance is not { } texts) return;
        if (texts.LocalizationTableLoaded) NameCharacter();
        else Object.When(texts.OnLocalizedTableLoaded, NameCharacter);
    }

    private void NameCharacter() => Initialize(PlayerData.Instance.CurrentCharacter.LocalizedCharacterName);

    private void FadeTo(float alpha) => fade = Run(CanvasGroup.FadeCanvasGroupRoutine(FadeDuration, alpha, linearCurve: false));
}
