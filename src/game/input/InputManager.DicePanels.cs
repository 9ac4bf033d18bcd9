/*
 * Gives panels one place to start, pause and end their navigation by keys or pad. Each method
 * picks a navigation by its type and forwards its arguments; what they mean is decided there. Most
 * calls go through Lead, which can check first whether keys or a pad play, and a few go straight
 * to Navigation. A panel is initialized when it opens, and those with a disabling method are let
 * go through it.
 */
namespace Ondrel;

/// <summary>
/// Where the panels of dice, sentinels and virtues hand themselves to keys or a pad. With a check they do so only while those play.
/// </summary>
public sealed partial class InputManager
{
    /// <summary>The focus is on the faces of a die's card.</summary>
    public bool IsDicePreviewLed => DicePreviewJoystickInput.Enabled;

    public DicePreviewJoystickInput DicePreviewJoystickInput => Navigation<DicePreviewJoystickInput>();

    /// <summary>
    /// The callbacks are handed on as they come, null included, so a panel without a confirm action
    /// may pass null.
    /// </summary>
    public void InitializeAllDicePanelJoystickInput(
        DicePoolPanel panel,
        bool checkForCancelButtonUp,
        Action<DicePreview>? confirmButtonUpAction,
        bool dontDisableAllDicePanelJoystickInputAfterConfirmButton,
        Func<DiceFaceInstance2D, bool>? confirmButtonUpActionDicePreview
    ) =>
        Lead<AllDicePanelJoystickInput>(lead =>
            lead.Initialize(
                panel,
                checkForCancelButtonUp,
                confirmButtonUpAction,
                dontDisableAllDicePanelJoystickInputAfterConfirmButton,
                confirmButtonUpActionDicePreview
            )
        );

    /// <summary>
    /// With check false the panel is let go even while the mouse plays, which matters if the player
    /// changed devices after it was opened.
    /// </summary>
    public void DisableAllDicePanelJoystickInput(bool check = true) =>
        Lead<AllDicePanelJoystickInput>(static lead => lead.DisableAllDicePanelJoystickInput(), check);

    public void EnableAllDicePanelJoystickInputUpdate() => Lead<AllDicePanelJoystickInput>(static lead => lead.EnableUpdate());

    /// <summary>
    /// Goes past Lead and its check, so the updates stop whichever device plays. Enabling them
    /// again does go through Lead.
    /// </summary>
    public void DisableAllDicePanelJoystickInputUpdate() => Navigation<AllDicePanelJoystickInput>().DisableUpdate();

    public void SetDicePreviewOnTrueAllDicePanelJoystickInput() => Navigation<AllDicePanelJoystickInput>().SetDicePreviewOnTrue();

    /// <summary>
    /// The check comes first and has no default, here and in DisableDicePreviewJoystickInput, so
    /// each caller has to decide. A preview started without the check should be ended without it
    /// too, or it may keep the focus once the mouse plays.
    /// </summary>
    public void InitializeDicePreviewJoystickInput(
        bool check,
        DicePreview dicePreview,
        bool diceReward,
        Func<DiceFaceInstance2D, bool>? confirmButtonUpAction = null,
        UnitEffectsJoystickInput? unitEffectsJoystickInput = null,
        Button? hideButton = null,
        Button? unhideButton = null
    ) =>
        Lead<DicePreviewJoystickInput>(
            lead => lead.Initialize(dicePreview, diceReward, confirmButtonUpAction, unitEffectsJoystickInput, hideButton, unhideButton),
            check
        );

    public void DisableDicePreviewJoystickInput(bool check) =>
        Lead<DicePreviewJoystickInput>(static lead => lead.DisableDicePreviewJoystickInput(), check);

    /// <summary>
    /// Only pauses or resumes the updates; the preview has to be initialized before and disabled
    /// afterwards by the two methods above.
    /// </summary>
    public void ToggleUpdateDicePreviewJoystickInput(bool value, bool check = true) =>
        Lead<DicePreviewJoystickInput>(lead => lead.ToggleUpdateDicePreviewJoystickInput(value), check);

    public void InitializeCompanionPreviewJoystickInput(CompanionPreviewPanel panel, bool isPreview, bool withoutBack) =>
        Lead<CompanionPreviewPanelJoystickInput>(lead => lead.Initialize(panel, isPreview, withoutBack));

    public void InitializeBottleAuroraJoystickInput(BottledAuroraOmenCanvas canvas) =>
        Lead<BottledAuroraOmenJoystickInput>(lead => lead.Initialize(canvas));

    /// <summary>
    /// The list may hold null entries, and they are passed on without being filtered, so positions
    /// in it are kept.
    /// </summary>
    public void InitializeHeartPreviewJoystickInput(IReadOnlyList<RuneInstance?> runeInstances, ZoomableInstance heart) =>
        Lead<HeartPreviewPanelJoystickInput>(lead => lead.Initialize(runeInstances, heart));

    public void InitializeConfirmDestroyDuplicateForgeRewardJoystickInput(ConfirmDestroyDuplicateForgeCanvas canvas) =>
        Lead<ConfirmDestroyDuplicateForgeRewardJoystickInput>(lead => lead.Initialize(canvas));
}
