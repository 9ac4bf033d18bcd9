namespace Ondrel;

/// <summary>Where the panels of dice hand themselves to a pad. Battles are played with the mouse, so nothing takes them.</summary>
public sealed partial class InputManager
{
    public void InitializeAllDicePanelJoystickInput(
        DicePoolPanel panel,
        bool checkForCancelButtonUp,
        Action<DicePreview>? confirmButtonUpAction,
        bool dontDisableAllDicePanelJoystickInputAfterConfirmButton,
        Func<DiceFaceInstance2D, bool>? confirmButtonUpActionDicePreview
    ) { }

    public void InitializeDicePreviewJoystickInput(
        bool check,
        DicePreview dicePreview,
        bool diceReward,
        Func<DiceFaceInstance2D, bool>? confirmButtonUpAction = null,
        Button? hideButton = null,
        Button? unhideButton = null
    ) { }

    public void InitializeCompanionPreviewJoystickInput(CompanionPreviewPanel panel, bool isPreview, bool withoutBack) { }

    public void InitializeBottleAuroraJoystickInput(BottledAuroraOmenCanvas canvas) { }

    public void DisableDicePreviewJoystickInput(bool check) { }

    public void InitializeHeartPreviewJoystickInput(IReadOnlyList<RuneInstance?> runeInstances) { }

    public void ToggleUpdateDicePreviewJoystickInput(bool value) { }

    public void SetDicePreviewOnTrueAllDicePanelJoystickInput() { }

    public void DisableAllDicePanelJoystickInput() { }

    public void EnableAllDicePanelJoystickInputUpdate() { }

    public void DisableAllDicePanelJoystickInputUpdate() { }

    /// <summary>Select and inspect are always among them.</summary>
    public void ShowDicePoolPrompts(bool withBack) { }

    public void PopulateSelectInspectHideString() { }

    public void InitializeConfirmDestroyDuplicateForgeRewardJoystickInput(ConfirmDestroyDuplicateForgeCanvas canvas) { }
}
