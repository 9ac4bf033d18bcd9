namespace Ondrel;

/// <summary>Lists all modifiers of the run, over the battle or the map.</summary>
public class ModifiersPanelBattleScene : ModifiersPanel
{
    /// <summary>Decided at the opening: the battle may move on behind the panel, and the player may change hands.</summary>
    private bool blocksState;

    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    private static InputManager Input => InputManager.Instance;

    private static GameStateManager States => GameStateManager.Instance;

    private static bool IsOnBattle => Input.UpperHUDJoystickInput.IsOnBattle;

    public override void OnShowModifiersPanel()
    {
        Fade(fadeIn: true);
        RoutineHost.Instance.InvokeAfterFrame(() => IsOnModifierPanel = true);
        Populate();
        Input.OpenedUICloseItAction = OnEscapePress;
        // A pad that came from the upper bar goes back there. Keys are kept from the battle wherever the mouse is.
        blocksState = !Input.IsJoystickBeingUsed || IsOnBattle;
        HoldInput(isHeld: true);
        if (!Input.IsJoystickBeingUsed)
            return;
        FocusFirstModifier();
        Input.OnAfterOptionPressed += OnAfterOptionPressed;
        Input.OnAfterResumePressed += OnAfterResumePressed;
    }

    public override void OnHideModifiersPanel()
    {
        Fade(fadeIn: false);
        IsOnModifierPanel = false;
        Input.OpenedUICloseItAction = null;
        Input.OnAfterOptionPressed -= OnAfterOptionPressed;
        Input.OnAfterResumePressed -= OnAfterResumePressed;
        if (Input.IsJoystickBeingUsed)
            CurrentZoomableInstance?.EndHover();
        // The press that closes the panel must not reach what lies behind it.
        RoutineHost.Instance.InvokeAfterFrame(GiveFocusBack);
    }

    public void OnEscapePress()
    {
        if (IsOnModifierPanel && BackButton.IsActive)
            BackButton.Click();
    }

    protected virtual void OnAfterOptionPressed() => CurrentZoomableInstance?.EndHover();

    protected virtual void OnAfterResumePressed() => CurrentZoomableInstance?.BeginHover();

    private void HoldInput(bool isHeld)
    {
        if (blocksState)
            States.DisableCurrentStateInput = isHeld;
        else
            Input.UpperHUDJoystickInput.SetModifiersPanelOn(isHeld);
        Input.IsMenuOpenInRun = isHeld;
    }

    private void GiveFocusBack()
    {
        HoldInput(isHeld: false);
        if (Input.IsJoystickBeingUsed)
            (IsOnBattle ? Input.CurrentZoomableInstance : Input.UpperHUDCurrentZoomableInstance)?.BeginHover();
    }

    private void Fade(bool fadeIn)
    {
        FadeCanvasGroup.Fade(fadeIn);
        World.Sounds.Play(AssetsReference.Asset<SoundEvent>(fadeIn ? "PanelOpen" : "PanelClose"));
    }
}
