namespace Ondrel;

/// <summary>Shows the card of a single die above the battle.</summary>
public sealed class DicePreviewCanvas : Component
{
    private const float FadeSeconds = .15f;

    private DicePreview dicePreview = null!;
    private FadeCanvasGroup fadeCanvasGroup = null!;

    public void OnShowDicePreview(Dice die)
    {
        dicePreview.Populate(die, CompendiumItemState.Discovered);
        fadeCanvasGroup.Fade(toggle: true);
    }

    public void OnHideDicePreview() => fadeCanvasGroup.Fade(toggle: false);

    protected override void Wake()
    {
        dicePreview = Object.NewRect("Card", 0, 90, DicePreview.Width, DicePreview.Height).Object.Add<DicePreview>();
        fadeCanvasGroup = Object.Add<FadeCanvasGroup>(fade =>
        {
            fade.OverrideFadeDefaultDuration = true;
            fade.FadeDefaultDurationOverride = FadeSeconds;
        });
        Object
            .When(DiceChannels.Current.OnShowDicePreview, OnShowDicePreview)
            .When(DiceChannels.Current.OnHideDicePreview, OnHideDicePreview);
    }
}
