namespace Ondrel;

/// <summary>Shows the card of a single die above the battle.</summary>
public sealed class DicePreviewCanvas : Component
{
    private const float FadeSeconds = .15f;

    private FadeCanvasGroup fadeCanvasGroup = null!;
    private DicePreview? dicePreview;

    public void OnShowDicePreview(Dice die)
    {
        ScreenStack.Current.Set(this, isOpen: true);
        dicePreview ??= AddCard();
        dicePreview.Populate(die, diceReward: false, CompendiumItemState.Discovered);
        fadeCanvasGroup.Fade(toggle: true);
        InputManager.Instance.InitializeDicePreviewJoystickInput(check: true, dicePreview, diceReward: false);
    }

    public void OnHideDicePreview()
    {
        ScreenStack.Current.Set(this, isOpen: false);
        fadeCanvasGroup.Fade(toggle: false);
        dicePreview?.StoreDice3DSpawned();
        InputManager.Instance.DisableDicePreviewJoystickInput(check: true);
    }

    public void OnEscapePressListener()
    {
        if (ScreenStack.Current.HearsBack(this) && !InputManager.Instance.IsJoystickBeingUsed)
            DiceChannels.Current.OnHideDicePreview.Raise();
    }

    protected override void Wake()
    {
        fadeCanvasGroup = Object.Add<FadeCanvasGroup>(static fade =>
        {
            fade.OverrideFadeDefaultDuration = true;
            fade.FadeDefaultDurationOverride = FadeSeconds;
        });
        Object
            .When(DiceChannels.Current.OnShowDicePreview, OnShowDicePreview)
            .When(DiceChannels.Current.OnHideDicePreview, OnHideDicePreview)
            .When(InputManager.Instance.OnEscapePress, OnEscapePressListener);
    }

    private DicePreview AddCard()
    {
        var card = DicePreview.Template.Create(Object);
        ((RectTransform)card.Transform).AnchoredPosition = new(0, 70);
        return card.Get<DicePreview>()!;
    }
}
