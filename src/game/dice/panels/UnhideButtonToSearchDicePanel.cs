/*
 * Offers a way back to a choice of dice that was put aside. The button fades in when the dice are
 * hidden and out when they are shown; a click raises the show channel with the remembered
 * inventory, which also reaches this component's own handler and so hides the button. With a
 * joystick in use neither fade is started.
 */
namespace Ondrel;

/// <summary>The button that leads back to the dice which the player has put aside without picking one.</summary>
public sealed class UnhideButtonToSearchDicePanel : Component
{
    private FadeCanvasGroup fadeCanvasGroup = null!;
    private PlayerDiceInventoryData? data;

    private static bool IsMouse => !InputManager.Instance.IsJoystickBeingUsed;

    public void OnShowChooseDiceOnPoolCanvas(PlayerDiceInventoryData inventory)
    {
        // Stored ahead of the mouse check, so the latest inventory is known under a joystick too.
        data = inventory;
        if (IsMouse)
            fadeCanvasGroup.Fade(toggle: false);
    }

    public void OnHideSearchDiceOnPoolCanvasWithoutAfterFadeAction()
    {
        if (IsMouse)
            fadeCanvasGroup.Fade(toggle: true);
    }

    public void OnClickGoBackToPoolCanvas()
    {
        // Nothing to go back to before the first showing.
        if (data is not null)
            DiceChannels.Current.OnShowChooseDiceOnPoolCanvas.Raise(data);
    }

    protected override void Wake()
    {
        Object.Add<Canvas>();
        fadeCanvasGroup = Object.Add<FadeCanvasGroup>(static fade => fade.DisableInteractionDuringFadeOut = true);
        var channels = DiceChannels.Current;
        // The Button must already be on this object when Wake runs.
        Object
            .When(channels.OnShowChooseDiceOnPoolCanvas, OnShowChooseDiceOnPoolCanvas)
            .When(channels.OnHideSearchDiceOnPoolCanvasWithoutAfterFadeAction, OnHideSearchDiceOnPoolCanvasWithoutAfterFadeAction)
            .When(Object.Get<Button>()!.OnClick, OnClickGoBackToPoolCanvas);
    }
}
