/*
 * Lets the player pick one face of a die for a precision action. ShowDiceFaceChoosePanel stores
 * the die and the action and starts the lift; when that ends, ShowFaces fills the card, binds the
 * faces to the action and hands over joystick control. ToggleDicePreviewPanel switches between the
 * picker screen and the aside screen while the choice stays open. HideDiceFaceChoosePanel ends it
 * by unbinding the faces and clearing DiceInstance, on which both state properties rest.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// Lifts a die above a card with its six faces, of which the player picks one. The card can be put aside to see the battle.
/// </summary>
public sealed class DicePreviewPrecisionActionCanvas : DicePreview
{
    private const float UpMovementAmount = 2.1f,
        UpMovementDuration = .3f;

    private static readonly Curve UpMovementCurve = Curve.Smooth((0, 0), (1, 1));

    private Screen picker = null!,
        aside = null!;
    /// <summary>
    /// Kept from the start of the lift, because the faces are bound to it only when the lift has
    /// ended.
    /// </summary>
    private PrecisionAction? precisionAction;

    /// <summary>From the start of its lift until a face is picked.</summary>
    public DiceInstance? DiceInstance { get; private set; }

    public Button HideButton { get; private set; } = null!;

    public Button UnhideButton { get; private set; } = null!;

    /// <summary>The faces lie ready, and the card is not put aside.</summary>
    public bool IsWaitingForPick => DiceInstance is not null && picker.IsOpen && Faces.IsActive;

    public bool IsPutAside => DiceInstance is not null && !picker.IsOpen;

    /// <summary>
    /// A fixed point, (0, 2.1, 0), and not an offset from the die: each die ends there, wherever it
    /// lay.
    /// </summary>
    private static Vector3 Target => Vector3.UnitY * UpMovementAmount;

    public static DicePreviewPrecisionActionCanvas Add()
    {
        var picker = Screen.Over("Precision", Layers.Precision).Veil(.8f);
        picker.Around(960, 170, 1200, 70).Title("ChooseAFace");
        var card = NewTemplate<DicePreviewPrecisionActionCanvas>(nameof(DicePreviewPrecisionActionCanvas))
            .Create(picker.Around(960, 640, 0, 0).Object)
            .Get<DicePreviewPrecisionActionCanvas>()!;
        card.picker = picker;
        picker.Prompts((InputConsts.Action.Select, "Select"), (InputConsts.Action.Cancel, "Hide"));
        card.HideButton = picker.Around(960, 860, 360, 60).Button("SeeBattle", card.HideButtonPressed);
        card.aside = Screen.Over("PrecisionAside", Layers.Precision);
        // Below the third line of blessings, whose icons would take its clicks.
        card.UnhideButton = card.aside.Around(960, 230, 360, 60).Button("BackToDice", card.UnhideButtonPressed, isPrimary: true);
        return card;
    }

    /// <summary>
    /// Replaces the base filling without calling it, and takes no account of diceReward.
    /// </summary>
    public override void Populate(Dice die, bool diceReward, CompendiumItemState state)
    {
        SetDiceName(die);
        Spawn3DDice(die, state);
        SpawnDiceInstances2DPreviews(die, state);
    }

    public void ShowDiceFaceChoosePanel(DiceInstance die, PrecisionAction action)
    {
        DiceInstance = die;
        precisionAction = action;
        die.ToggleActionEnabled(false);
        die.ToggleOutline(value: false);
        die.DiceVisuals.SetDicePreviewLayer(Layers.Precision);
        // Hidden until the lift ends. This keeps IsWaitingForPick false meanwhile, so the card
        // can't be put aside in mid-lift.
        Faces.SetActive(false);
        SetDiceName(die.Dice);
        picker.Open();
        // Read once before the movement. Reading the position anew in each step would start every
        // Lerp from a die that has already moved, and so distort the curve.
        var start = die.Transform.Position;
        // An eased value of .5 puts the die halfway between start and Target; the clamp keeps a
        // value outside 0 to 1 from carrying it past either end. The faces follow only from the
        // closing callback.
        RoutineHost.Instance.Run(
            RoutineUtility.CurveRoutine(
                UpMovementDuration,
                UpMovementCurve,
                (_, eased) => die.Transform.Position = Vector3.Lerp(start, Target, Math.Clamp(eased, 0, 1)),
                () => ShowFaces(die)
            )
        );
    }

    /// <summary>The faces stop listening at once, so a second click picks nothing.</summary>
    public void HideDiceFaceChoosePanel()
    {
        Bind(null);
        DiceInstance?.ToggleActionEnabled(true);
        // Cleared only after the die has had its actions enabled again. From here on neither
        // IsWaitingForPick nor IsPutAside holds, so both buttons do nothing.
        DiceInstance = null;
        StoreDice3DSpawned();
        picker.Close();
        InputManager.Instance.Lead<DicePreviewJoystickInput>(static lead => lead.DisableDicePreviewJoystickInput());
    }

    public void HideButtonPressed() => ToggleDicePreviewPanel(show: false);

    public void UnhideButtonPressed() => ToggleDicePreviewPanel(show: true);

    public void ToggleDicePreviewPanel(bool show)
    {
        // Showing needs a card that is put aside, hiding one that waits for a pick. During the .3
        // of the lift neither is true, so a press is dropped, as is a second press of the same
        // button.
        if (DiceInstance is not { } die || !(show ? IsPutAside : IsWaitingForPick))
            return;
        // The lifted die is no part of the card, so it has to be switched off and on separately to
        // clear the view of the battle.
        die.Object.SetActive(show);
        if (show)
        {
            aside.Close();
            picker.Open();
            // Putting the card aside stored its 3D die, so the card is filled again on return.
            Populate(die.Dice, diceReward: false, CompendiumItemState.Discovered);
            die.DiceVisuals.SetDicePreviewLayer(Layers.Precision);
            return;
        }
        StoreDice3DSpawned();
        picker.Close();
        // With a joystick the aside screen stays closed; the joystick input received UnhideButton
        // in ShowFaces instead.
        if (!InputManager.Instance.IsJoystickBeingUsed)
            aside.Open();
    }

    protected override void AddParts()
    {
        ((RectTransform)Transform).SizeDelta = new(860, 340);
        Object.NewPlate("interface/panel", new(-8, -12, -8, -8));
        AddDie(Object, new(-234, 30), 110);
        NameText = AddLine(Object, -104, 340, TextSizes.Head);
        NameText.Rect.SetAnchoredPositionX(-234);
        AddFaces(Object, new(180, 0), 136);
        // Bind and Confirm cast the faces to DiceFaceInstance2DPrecisionAction, so a template of
        // another class would make them throw.
        DiceFaceInstance2DTemplate = DiceFaceInstance2DPrecisionAction.Template;
    }

    private static bool Confirm(DiceFaceInstance2D face)
    {
        ((DiceFaceInstance2DPrecisionAction)face).OnDiceFaceChosen();
        return true;
    }

    /// <summary>
    /// Ends the lift. Populate comes before Bind, so that the action goes to the faces as they
    /// stand once the card is filled for this die.
    /// </summary>
    private void ShowFaces(DiceInstance die)
    {
        // Sets the exact end, whatever the last step of the curve gave.
        die.Transform.Position = Target;
        Faces.SetActive(true);
        Populate(die.Dice, diceReward: false, CompendiumItemState.Discovered);
        Bind(precisionAction);
        InputManager.Instance.Lead<DicePreviewJoystickInput>(lead =>
            lead.Initialize(this, diceReward: false, Confirm, hideButton: HideButton, unhideButton: UnhideButton)
        );
    }

    /// <summary>
    /// Null unbinds the faces, which is how HideDiceFaceChoosePanel stops them.
    /// </summary>
    private void Bind(PrecisionAction? action)
    {
        foreach (var face in DiceFaceInstance2Ds.Cast<DiceFaceInstance2DPrecisionAction>())
            face.Initialize(action);
    }
}
