using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// Where dice are chosen: a slot for the action, one for each die that it takes, and the buttons that cast it or call it off.
/// </summary>
public sealed class DiceTargetCastSpacePanel : ReferenceSingleton<DiceTargetCastSpacePanel>
{
    private const int SlotsInARow = 5;

    /// <summary>
    /// Below the sentinels' dice and left of the enemies, whose dice and gauges have to be seen now more than ever.
    /// The buttons are below the slots: a die that was just laid down opens its tooltip above itself. Dice that are rolled again
    /// start from their slots, so whoever moves these changes how they fall.
    /// </summary>
    private const float Height = -198,
        Right = -30,
        Spacing = 120,
        ButtonsBelow = 102,
        ButtonFromMiddle = 96;

    /// <summary>Above the tooltip of a die on a slot, and below the turn's banner.</summary>
    private const float HintHeight = 266;

    /// <summary>Seconds for which the banner says why something can't be done.</summary>
    private const float SecondsOfRefusal = 2.5f;

    /// <summary>
    /// From the middle of the outermost slots. With few slots, the ground is as wide as the buttons want it, and still ends before the
    /// gauge of the first of three enemies.
    /// </summary>
    private const float GroundMargin = 90,
        LeastGroundWidth = 408;

    /// <summary>A die that is let go so near the ground is meant for it.</summary>
    private const float DropMargin = 56;

    /// <summary>The ground ends right below the sentinels' dice.</summary>
    private const float GroundHeight = 210,
        GroundBelow = 42;

    /// <summary>Where what needs no target waits until a pad confirms it.</summary>
    private static readonly Vector2 CastPlace = new(-200, 290);

    private readonly List<DiceTargetCastSpaceInstance> slots = [];
    private SceneObject row = null!;
    private SceneObject buttons = null!;
    private HitArea dropArea = null!;
    private RectTransform ground = null!;
    private RectTransform actionSlot = null!;
    private SceneObject banner = null!;
    private Label hint = null!;
    private Button castButton = null!;
    private Button cancelButton = null!;
    private string question = "";
    private Routine? refusal;

    public VoidEvent OnCastDiceButtonPressed { get; } = new();

    public VoidEvent OnCancelActionButtonPressed { get; } = new();

    public ChooseDiceAction? ChooseDiceAction => BattleReferences.Instance.ChooseDiceAction;

    /// <summary>From the left.</summary>
    public DiceTargetCastSpaceInstance? FirstFreeSlot => slots.Find(static slot => slot.Object.IsActive && slot.DiceInstance is null);

    /// <summary>The dice that were chosen so far, from the left.</summary>
    public IReadOnlyList<DiceInstance> Chosen => [.. slots.Select(static slot => slot.DiceInstance).OfType<DiceInstance>()];

    /// <summary>The action lies on its slot, and is neither cast nor called off yet.</summary>
    public bool IsChoosing => row.IsActive && buttons.IsActive;

    /// <summary>The button that casts, as keys and pads come to it.</summary>
    public ZoomableInstance CastZoom { get; private set; } = null!;

    /// <summary>Enough dice are chosen.</summary>
    public bool CanCast => castButton.Interactable;

    private static ActionInstance? ActionInstance => BattleReferences.Instance.ChooseDiceActionInstance.Value;

    private static EffectTray? PlayersTray => BattleHandler.InstanceOrNull?.PlayerEffects?.Tray;

    private Rect DropRect =>
        new(
            ground.AnchoredPosition.X - ground.SizeDelta.X / 2 - DropMargin,
            ground.AnchoredPosition.Y - ground.SizeDelta.Y / 2,
            ground.SizeDelta.X + 2 * DropMargin,
            ground.SizeDelta.Y
        );

    private static GameStateManager States => GameStateManager.Instance;

    public void ToggleCastButton(bool value) => castButton.Interactable = value;

    /// <summary>Once every slot is taken, nothing is left to choose: the lit button alone tells what comes next.</summary>
    public void AskForDice()
    {
        refusal?.Stop();
        refusal = null;
        hint.Text = question;
        banner.SetActive(FirstFreeSlot is not null);
    }

    /// <summary>The action lies on its slot: now its dice are chosen.</summary>
    public void PlaceAction()
    {
        var token = ActionInstance!;
        var action = ChooseDiceAction!;
        // First, for the prompts look at it as soon as the choice begins.
        ToggleCastButton(false);
        action.ActionSelected(token.ActionFace.ModifiedActionValue);
        token.ActionDroppedOnBattleActionCastSpace();
        Fly(token, actionSlot.Position);
        BattleHandler.Instance.SetCurrentActionInstance(null);
        buttons.SetActive(true);
        dropArea.Rect = DropRect;
        var isCancelShown = !InputManager.Instance.IsJoystickBeingUsed;
        cancelButton.Object.SetActive(isCancelShown);
        castButton.Rect.AnchoredPosition = new(isCancelShown ? -ButtonFromMiddle : 0, 0);
    }

    /// <summary>Brings a die or a virtue to its slot.</summary>
    public void Fly(ActionInstance thing, Vector3 slot)
    {
        var input = InputManager.Instance;
        var die = thing as DiceInstance;
        die?.DiceMovement.StartFollowingMouseRotationAnimation();
        input.Move(thing, input.GetDiceOnTargetCastSpacePositionAdjustment(slot, die is not null), null);
    }

    public void CastButtonPressed()
    {
        var battle = BattleHandler.Instance;
        var token = ActionInstance!;
        var chosen = Chosen;
        // The player may have picked up another die in the meantime.
        battle.CurrentActionInstance?.SetDragging(false);
        battle.CurrentActionInstance?.GoBackToOriginalPositionAnimation(returningToHandAfterDrag: false, null);
        (token as RuneInstance)?.ToggleOnDragCanvasLayerAndCamera(mainCamera: false);
        OnCastDiceButtonPressed.Raise();
        battle.Cast(token, []);
        // The chosen dice's way home is up to the action, unless it has no use for them.
        if (!States.IsOnChooseActionState)
            return;
        ChooseDiceAction.SendHome(chosen);
    }

    public void OnCastActionButtonPressedJoystick()
    {
        if (!CanCast)
            return;
        var input = InputManager.Instance;
        input.CurrentZoomableInstance?.EndHover();
        input.RememberChosenDie(Chosen.FirstOrDefault());
        CastButtonPressed();
    }

    /// <summary>Whether the action takes this die. If not, the die shakes and the banner says why.</summary>
    public bool Accepts(DiceInstance die)
    {
        // A face can change while the action is held, and then chooses no dice any more.
        if (ChooseDiceAction is null || ActionInstance?.GetDiceActionLogic() is not DiceActionLogic_ChooseDice)
            return false;
        if (FindObjection(die) is not { } objection)
            return true;
        die.PlayCantUseActionFeedback();
        Refuse(objection, ChooseDiceAction!);
        return false;
    }

    /// <summary>The banner says for a moment why the player can't do that.</summary>
    /// <param name="objection">The key of the reason.</param>
    public void Refuse(string objection, BattleAction action, string whom = "")
    {
        refusal?.Stop();
        hint.Text = LocalizationManager.Instance.Format(objection, action.GetActionName(), whom);
        banner.SetActive(true);
        refusal = this.Invoke(SecondsOfRefusal, AskForDice);
    }

    /// <summary>The die goes to the first free slot, or home from the one on which it lies.</summary>
    public void Toggle(DiceInstance die)
    {
        if (die.DiceTargetCastSpaceInstance is not null)
            TakeBack(die);
        else
            TryChoose(die);
    }

    public bool TryChoose(DiceInstance die)
    {
        if (!Accepts(die) || !die.JoystickActionSelected())
            return false;
        Choose(die, FirstFreeSlot!);
        return true;
    }

    public void TakeBack(DiceInstance die)
    {
        die.EndHover();
        die.DiceRemovedFromDiceTargetCastSpaceInstance();
        ChooseDiceAction.SendHome([die]);
    }

    /// <summary>The picked die is chosen.</summary>
    public void Choose(DiceInstance die, DiceTargetCastSpaceInstance slot)
    {
        slot.ActionDrop(die);
        BattleHandler.Instance.SetCurrentActionInstance(null);
    }

    /// <summary>Everything goes home, the action last.</summary>
    public void CancelActionButtonPressed()
    {
        var token = ActionInstance!;
        var action = ChooseDiceAction!;
        var chosen = Chosen;
        foreach (var die in chosen)
            action.DiceDeselected(die);
        ChooseDiceAction.SendHome(chosen);
        OnCancelActionButtonPressed.Raise();
        States.SetNoInteractionState();
        (token as RuneInstance)?.ToggleOnDragCanvasLayerAndCamera(mainCamera: false);
        RoutineHost.Instance.InvokeAfterMultipleFrames(2, () =>
        {
            token.GoBackToOriginalPositionAnimation(returningToHandAfterDrag: true, action.ActionCanceled);
            InputManager.Instance.CheckIfAnyDiceIsBeingDraggedAndCancelDrag();
        });
    }

    protected override void Wake()
    {
        base.Wake();
        row = Object.NewChild("Row");
        dropArea = row.Add<HitArea>();
        // The ground hides the sentinels' effects, which would else peep out between the slots.
        ground = row.NewPicture("interface/panel-small").Rect;
        ground.Object.Add<TooltipObstacle>();
        actionSlot = NewSlot("Action", "interface/slot-action");
        banner = Object.NewRect("Banner", 0, HintHeight, 0, 0).Object;
        banner.NewPicture("interface/banner-sea").Transform.LocalScale = new(.68f, .5f, 1);
        hint = banner.NewLabel("", 0, 0, 760, 48, TextSizes.Button);
        hint.Style = FontStyle.Bold;
        hint.Object.Add<TooltipObstacle>();
        BattleReferences.Instance.BattleActionCastDicePlacement.Set(Object.NewRect("CastPlace", CastPlace.X, CastPlace.Y, 0, 0));
        buttons = row.NewRect("Buttons", 0, Height, 0, 0).Object;
        castButton = NewButton("Cast", -ButtonFromMiddle, isPrimary: true, CastButtonPressed);
        CastZoom = castButton.Object.Add<MouseOverButtons>(static hover => hover.ZoomScale = 1);
        cancelButton = NewButton("Cancel", ButtonFromMiddle, isPrimary: false, CancelActionButtonPressed);
        row.SetActive(false);
        banner.SetActive(false);
        Object
            .When(States.DiceTargetCastState.OnStateChangeVoid, Show)
            .When(States.ChooseActionState.OnStateChangeVoid, Hide)
            .When(OnCastDiceButtonPressed, Hide)
            .When(OnCancelActionButtonPressed, Hide);
    }

    /// <summary>The key of the reason why the die can't be chosen.</summary>
    private string? FindObjection(DiceInstance die)
    {
        var logic = (DiceActionLogic_ChooseDice)ActionInstance!.GetDiceActionLogic()!;
        return die.DiceTargetCastSpaceInstance is not null ? null
            : logic.OnlyDiceOf == DiceOwnerEnum.PLAYER && die.DiceOwnerEnum != DiceOwnerEnum.PLAYER ? "ChooseOwnDice"
            : logic.OnlyDiceOf == DiceOwnerEnum.ENEMY && die.DiceOwnerEnum != DiceOwnerEnum.ENEMY ? "ChooseEnemyDice"
            : !logic.Takes(die, ActionInstance) ? "ChooseAnotherDie"
            : FirstFreeSlot is null ? "ChooseNoMoreDice"
            : null;
    }

    private RectTransform NewSlot(string name, string picture)
    {
        var slot = row.NewRect(name, 0, Height, 110, 110);
        slot.Object.Add<HitArea>(area => area.Rect = new(-55, -55, 110, 110));
        slot.Object.NewPicture(picture);
        return slot;
    }

    private Button NewButton(string key, float x, bool isPrimary, Action pressed)
    {
        var button = buttons.NewButton(key, x, 0, 180, 64, isPrimary);
        button.Object.Localize().When(button.OnClick, pressed);
        return button;
    }

    /// <summary>Further rows of slots stand above the first. Beyond two rows there are only as many as dice could fill.</summary>
    private void Show()
    {
        var token = ActionInstance!;
        var action = ChooseDiceAction!;
        var onTable = ((DiceActionLogic_ChooseDice)token.GetDiceActionLogic()!).GetDice().Count(die => die != token);
        var amount = Math.Max(1, Math.Min(action.GetDiceSelectionAmount(token.ActionFace), Math.Max(onTable, 2 * SlotsInARow)));
        while (slots.Count < amount)
            slots.Add(NewSlot($"Slot{slots.Count}", "interface/slot").Object.Add<DiceTargetCastSpaceInstance>());
        var left = Right - Spacing * (Math.Min(amount, SlotsInARow) - 1);
        foreach (var (i, slot) in slots.Index())
        {
            slot.Store();
            slot.Object.SetActive(i < amount);
            ((RectTransform)slot.Transform).AnchoredPosition = new(
                left + Spacing * (i % SlotsInARow),
                Height + Spacing * (i / SlotsInARow)
            );
        }
        actionSlot.AnchoredPosition = new(left - Spacing - 40, Height);
        var middle = (actionSlot.AnchoredPosition.X + Right) / 2;
        ground.AnchoredPosition = new(middle, Height - GroundBelow);
        ground.SizeDelta = new(Math.Max(LeastGroundWidth, Right - actionSlot.AnchoredPosition.X + 2 * GroundMargin), GroundHeight);
        // The action may be laid down anywhere beside the panel, its dice only on it.
        dropArea.Rect = new(-950, Height - 95, 1900, 190);
        var text = LocalizationManager.Instance.GetLocalizedString(amount == 1 ? "ChooseOneDie" : "ChooseUpToDice");
        question = SmartText.Format(text, action.GetActionName(), amount);
        ((RectTransform)buttons.Transform).AnchoredPosition = new(middle, Height - ButtonsBelow);
        buttons.SetActive(false);
        row.SetActive(true);
        PlayersTray?.MakeWay(ground.Object.GetDrawnOutline());
        AskForDice();
    }

    /// <summary>An action that went home because a die was refused leaves the reason behind for a moment.</summary>
    private void Hide()
    {
        var isRefusalNews = refusal is not null && !IsChoosing;
        foreach (var slot in slots)
            slot.Store();
        row.SetActive(false);
        PlayersTray?.ComeBack();
        if (!isRefusalNews)
            AskForDice();
    }
}
