namespace Ondrel;

/// <summary>Opens a closer look at a die that is offered: the focus goes over its faces until a press closes it again.</summary>
public sealed class ShopRewardDicePreviewJoystickInput
{
    public static ShopRewardDicePreviewJoystickInput Instance => World.Current.Get<ShopRewardDicePreviewJoystickInput>();

    /// <summary>The hub that leads the look. A look that is open when its scene is left ends with it.</summary>
    private InputManager? hub;

    public bool DicePreviewOn => hub.OrNull() is not null;

    private static InputManager Input => InputManager.Instance;

    private static PromptChannels Prompts => PromptChannels.Current;

    /// <returns>Whether the look takes this step's input.</returns>
    public bool DetailButtonInput(ZoomableInstance? item)
    {
        if (!DicePreviewOn)
            return Input.GetInspectButtonUp() && Inspect(item);
        if (Input.GetConfirmCanceInspectOrPlayButtonUp())
        {
            Disable();
            if (item is not null)
                Input.MoveToNextZoomableInstance(item);
        }
        return true;
    }

    public bool Inspect(ZoomableInstance? item)
    {
        if (item?.Object.Get<DicePreview>() is not { } preview)
            return false;
        Prompts.OnToggleSkipLeaveButtonGlyphs.Raise(item: false);
        Prompts.OnToggleInspectModeShopReward.Raise(item: true);
        Input.Navigation<DicePreviewJoystickInput>().Initialize(preview, diceReward: true);
        hub = Input;
        Input.UpperHUDJoystickInput.SetPreviewOn(value: true);
        Input.OnToggleUpperHUDJoystickGlyph.Raise(item: false);
        return true;
    }

    public void Disable()
    {
        Prompts.OnToggleSkipLeaveButtonGlyphs.Raise(item: true);
        Prompts.OnToggleInspectModeShopReward.Raise(item: false);
        Input.Navigation<DicePreviewJoystickInput>().DisableDicePreviewJoystickInput();
        hub = null;
        Input.OnToggleUpperHUDJoystickGlyph.Raise(item: true);
        Input.UpperHUDJoystickInput.SetPreviewOn(value: false);
    }
}
