/*
 * Shows and hides the card of one die on a screen of its own, driven by the dice channels. Wake
 * subscribes the handlers; the first showing creates the card, and later ones fill the same card
 * again. Escape closes nothing itself: it raises the hide channel, which leads back to
 * OnHideDicePreview and reaches other listeners as well.
 */
namespace Ondrel;

/// <summary>Shows the card of a single die above the battle.</summary>
public sealed class DicePreviewCanvas : Component
{
    private Screen screen = null!;
    private DicePreview? dicePreview;

    public static DicePreviewCanvas Add()
    {
        var screen = Screen.Over("DicePreview", Layers.DicePreview);
        screen.TakesEscape = true;
        return screen.Object.Add<DicePreviewCanvas>(canvas => canvas.screen = screen);
    }

    public void OnShowDicePreview(Dice die)
    {
        screen.Open();
        // Created on the first showing only, so Populate must replace whatever the card held for
        // the previous die.
        dicePreview ??= DicePreview.Template.Create(screen.Around(960, 470, 0, 0).Object).Get<DicePreview>()!;
        dicePreview.Populate(die, diceReward: false, CompendiumItemState.Discovered);
        InputManager.Instance.Lead<DicePreviewJoystickInput>(lead => lead.Initialize(dicePreview, diceReward: false));
    }

    public void OnHideDicePreview()
    {
        screen.Close();
        // No card exists yet if a hide is raised before the first show.
        dicePreview?.StoreDice3DSpawned();
        InputManager.Instance.Lead<DicePreviewJoystickInput>(static lead => lead.DisableDicePreviewJoystickInput());
    }

    public void OnEscapePressListener()
    {
        if (screen.HearsBack && !InputManager.Instance.IsJoystickBeingUsed)
            DiceChannels.Current.OnHideDicePreview.Raise();
    }

    protected override void Wake() =>
        Object
            .When(DiceChannels.Current.OnShowDicePreview, OnShowDicePreview)
            .When(DiceChannels.Current.OnHideDicePreview, OnHideDicePreview)
            .When(InputManager.Instance.OnEscapePress, OnEscapePressListener);
}
