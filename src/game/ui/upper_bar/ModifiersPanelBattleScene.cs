/*
 * Shows and hides the modifiers panel, and holds back the input behind it meanwhile. Opening fades
 * in, fills the list, registers the action that closes the panel and, for a pad, focuses a
 * modifier; hiding undoes this, but gives input and focus back only a frame later. BlocksState
 * decides whether the hold falls on the game state or on the upper bar.
 */
namespace Ondrel;

/// <summary>Lists all modifiers of the run, over the battle or the map.</summary>
public class ModifiersPanelBattleScene : ModifiersPanel
{
    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    private static InputManager Input => InputManager.Instance;

    private static GameStateManager States => GameStateManager.Instance;

    private static bool IsOnBattle => States.IsOnChooseActionState && !Input.IsUpperHUDShowingMap;

    /// <summary>A pad that came from the upper bar goes back there. Keys are kept from the battle wherever the mouse is.</summary>
    private static bool BlocksState => !Input.IsJoystickBeingUsed || IsOnBattle;

    public override void OnShowModifiersPanel()
    {
        Fade(fadeIn: true);
        // Until the next frame OnEscapePress finds the flag unset and does nothing.
        InvokeAlternatives.InvokeAfterFrame(RoutineHost.Instance, () => IsOnModifierPanel = true);
        Populate();
        Input.OpenedUICloseItAction = OnEscapePress;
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
        // Removing a handler that was never added does nothing, so this needs no check for a pad.
        Input.OnAfterOptionPressed -= OnAfterOptionPressed;
        Input.OnAfterResumePressed -= OnAfterResumePressed;
        if (Input.IsJoystickBeingUsed)
            CurrentZoomableInstance?.EndHover();
        // The press that closes the panel must not reach what lies behind it.
        InvokeAlternatives.InvokeAfterFrame(RoutineHost.Instance, GiveFocusBack);
    }

    public void OnEscapePress()
    {
        if (IsOnModifierPanel && BackButton.IsActive)
            BackButton.Click();
    }

    public void ShortcutButtonPressedClosePanel() => OnEscapePress();

    /// <summary>
    /// The zoomed modifier loses its hover here, and OnAfterResumePressed gives it back.
    /// </summary>
    protected virtual void OnAfterOptionPressed() => CurrentZoomableInstance?.EndHover();

    protected virtual void OnAfterResumePressed() => CurrentZoomableInstance?.BeginHover();

    private static void HoldInput(bool isHeld)
    {
        if (BlocksState)
            States.DisableCurrentStateInput = isHeld;
        else
            Input.ModifiersPanelOn = isHeld;
    }

    /// <summary>
    /// The hold is released before the hover begins on the battle's item or the upper bar's.
    /// </summary>
    private static void GiveFocusBack()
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
