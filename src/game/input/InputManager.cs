using Ondrel.GameStates;
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel;

/// <summary>
/// The one place that says what the player wants. The mouse plays, and keys are shortcuts beside it; in menus keys can take
/// over, until a mouse button is pressed.
/// </summary>
public sealed partial class InputManager : ReferenceSingleton<InputManager>
{
    /// <summary>In which a player who presses on notices that there is something new.</summary>
    private const double SecondsOfHaste = .6;

    /// <summary>Between two presses that were made in one go, without a look at what the first has done.</summary>
    private const double SecondsBetweenHastyPresses = 1;

    private const float SecondsUntilInteraction = .25f,
        SecondsToLetKeyGo = 1.5f;

    /// <summary>These keys work in either mode and change nothing about it.</summary>
    private static readonly InputAction[] MenuKeys = [InputAction.Start, InputAction.SettingsBack],
        MovesAndMenuKeys = [.. MenuKeys, InputAction.MoveHorizontal, InputAction.MoveVertical];

    private static readonly Key[] Arrows = [Key.UpArrow, Key.DownArrow, Key.LeftArrow, Key.RightArrow];

    private readonly InputMap map = World.Current.Get<InputMap>();
    private readonly LastingFlags flags = World.Current.Get<LastingFlags>();
    private readonly HashSet<InputAction> forgottenPresses = [];
    private Routine? remapperClosing;
    private double hasteEnds;

    /// <summary>When Select was pressed last.</summary>
    private double selectedAt = double.NegativeInfinity;

    /// <summary>Says who plays, once somebody has tried another device.</summary>
    private Notice? notice;
    private bool isChangingController,
        isOnWindowControlMapperManager;

    /// <summary>The player has won a battle, or is on the map.</summary>
    public static bool IsBetweenBattles => GameStateManager.InstanceOrNull?.CurrentGameStateIsNonBattleState() == true;

    /// <summary>Confirm and cancel trade places.</summary>
    public bool ConfirmAndCancelReversed { get; set; }

    /// <summary>What a move must reach. Any push of a stick counts as 1.</summary>
    public float DeadZone { get; init; } = 1;

    /// <summary>Every key prompt on the screen is drawn anew.</summary>
    public VoidEvent OnUpdateGlyphs { get; } = new();

    /// <summary>True: from now on the mouse plays.</summary>
    public BoolEvent OnInputChangedToMouseToggleObjects { get; } = new();

    /// <summary>Escape while the mouse plays. Each panel decides for itself whether it is meant.</summary>
    public VoidEvent OnEscapePress { get; } = new();

    /// <summary>Whether the pad can move into the upper bar now.</summary>
    public BoolEvent OnToggleUpperHUDJoystickGlyph { get; } = new();

    /// <summary>
    /// What a shortcut does in place of opening a second panel. Panels set it when they open and clear it when they close.
    /// </summary>
    public System.Action? OpenedUICloseItAction { get; set; }

    public OnMouseRightClickPreviewDice OnMouseRightClickPreviewDice { get; } = new();

    /// <summary>Keys or a pad lead from thing to thing, and the mouse does not play.</summary>
    public bool IsJoystickBeingUsed => flags.IsJoystickBeingUsed.Value;

    /// <summary>Keys or a pad move the focus of the menus. In a run that is seldom so: else each panel has its own lead.</summary>
    public bool DoKeysLeadMenus => IsJoystickBeingUsed && (!IsInBattle || IsPaused || IsMenuOpenInRun);

    /// <summary>A screen of the run is led like a menu.</summary>
    public bool IsMenuOpenInRun { get; set; }

    /// <summary>Whose signs the key prompts show: the name of a pad, or empty for the keyboard.</summary>
    public string CurrentController =>
        flags.CurrentController ?? (IsJoystickBeingUsed ? World.Devices.Pads.FirstOrDefault()?.Name : null) ?? "";

    public bool IsPaused => flags.IsPaused.Value;

    /// <summary>The states of the battle listen to the player.</summary>
    public bool IsBattleInputEnabled { get; private set; } = true;

    /// <summary>The last press of Select has followed another at once.</summary>
    public bool IsPressingOn { get; private set; }

    /// <summary>A press of Select would do nothing now: it would follow the last too soon to be meant for what has come since.</summary>
    public bool IsInHaste => World.Clock.RealSeconds < Math.Min(hasteEnds, selectedAt + SecondsBetweenHastyPresses);

    /// <summary>Screens take no keys or pads while things are on their way.</summary>
    public bool IsJoystickInteractionEnabled { get; set; } = true;

    /// <summary>One for each place in the hand, from the left.</summary>
    public IReadOnlyList<Func<bool>> GetDiceButtonUpInputs => field ??= Released(InputAction.Dice1, InputAction.Dice8);

    /// <summary>One for each virtue.</summary>
    public IReadOnlyList<Func<bool>> GetVirtuesButtonUpInputs => field ??= Released(InputAction.Virtue1, InputAction.Virtue7);

    private static bool IsInBattle => GameStateManager.InstanceOrNull is not null;

    private InputAction Select => Swapped(InputAction.Select);

    private InputAction Cancel => Swapped(InputAction.Cancel);

    /// <summary>The action of the input map whose keys and buttons do what is asked for.</summary>
    public InputAction Swapped(InputAction action) =>
        action switch
        {
            InputAction.Select when ConfirmAndCancelReversed => InputAction.Cancel,
            InputAction.Cancel when ConfirmAndCancelReversed => InputAction.Select,
            _ => action,
        };

    public bool GetSelectButtonUp() => WasReleased(Select);

    public bool GetSelectButtonDown() => map.WasPressed(Select);

    public bool GetSelectButtonHeld() => map.IsHeld(Select);

    public bool GetCancelButtonUp() => map.WasReleased(Cancel);

    public bool GetCancelButtonDown() => map.WasPressed(Cancel);

    public bool GetCancelButtonHeld() => map.IsHeld(Cancel);

    public bool GetPlayButtonUp() => map.WasReleased(InputAction.Play);

    public bool GetInspectButtonUp() => map.WasReleased(InputAction.Inspect);

    public bool GetInspectButtonDown() => map.WasPressed(InputAction.Inspect);

    public bool GetInspectButtonHeld() => map.IsHeld(InputAction.Inspect);

    public bool GetLeftShoulderButtonUp() => map.WasReleased(InputAction.LeftShoulder);

    public bool GetLeftShoulderButtonHeld() => map.IsHeld(InputAction.LeftShoulder);

    public bool GetRightShoulderButtonUp() => map.WasReleased(InputAction.RightShoulder);

    public bool GetRightShoulderButtonHeld() => map.IsHeld(InputAction.RightShoulder);

    public bool GetStartButtonUp() => map.WasReleased(InputAction.Start);

    public bool GetDicePoolButtonUp() => map.WasReleased(InputAction.DicePool);

    public bool GetDrawPoolButtonUp() => WasReleased(InputAction.DrawPool);

    public bool GetDiscardButtonUp() => map.WasReleased(InputAction.Discard);

    public bool GetEndTurnButtonUp() => !IsJoystickBeingUsed && WasReleased(InputAction.EndTurn);

    public bool GetEndTurnButtonHeld() =>
        !IsJoystickBeingUsed && map.IsHeld(InputAction.EndTurn) && !forgottenPresses.Contains(InputAction.EndTurn);

    public bool GetCorruptionMeterButtonUp() => map.WasReleased(InputAction.CorruptionMeter);

    public bool GetSentinelsButtonUp() => map.WasReleased(InputAction.Sentinels);

    public bool GetMapButtonUp() => !IsJoystickBeingUsed && map.WasReleased(InputAction.Map);

    public bool GetSettingsBackButtonUp() => map.WasReleased(InputAction.SettingsBack);

    public bool GetConfirmCanceInspectOrPlayButtonUp() =>
        GetSelectButtonUp() || GetCancelButtonUp() || GetInspectButtonUp() || GetPlayButtonUp();

    public bool GetAnyInput() => map.WasAnyReleased();

    /// <summary>A stick may still lean from before, and Escape always means the pause.</summary>
    public bool GetAnyButtonUpButMovesAndMenu() => !forgottenPresses.Contains(Select) && map.WasAnyReleased(MovesAndMenuKeys);

    /// <summary>As <see cref="GetAnyButtonUpButMovesAndMenu"/>, or a click.</summary>
    public bool IsAnythingTried() =>
        GetAnyButtonUpButMovesAndMenu() || World.Devices.WasPressed(MouseButton.Left) || World.Devices.WasPressed(MouseButton.Right);

    public bool GetHorizontalAxisRight() => map.GetAxis(InputAction.MoveHorizontal) >= DeadZone;

    public bool GetHorizontalAxisLeft() => map.GetAxis(InputAction.MoveHorizontal) <= -DeadZone;

    public bool GetVerticalAxisUp() => map.GetAxis(InputAction.MoveVertical) >= DeadZone;

    public bool GetVerticalAxisDown() => map.GetAxis(InputAction.MoveVertical) <= -DeadZone;

    public bool GetAxisInput() => GetMove() is not null;

    /// <summary>Where the player wants to go in this step.</summary>
    public Arrow? GetMove() =>
        GetVerticalAxisUp() ? Arrow.Up
        : GetVerticalAxisDown() ? Arrow.Down
        : GetHorizontalAxisRight() ? Arrow.Right
        : GetHorizontalAxisLeft() ? Arrow.Left
        : null;

    /// <summary>The game starts with the device that the player used last.</summary>
    public static void TakeUpLastDevice() =>
        World.Current.Get<LastingFlags>().IsJoystickBeingUsed.SetValue(SaveSystem.Instance.Controls.Load() == 1);

    /// <summary>Nothing of what a switch brings along happens.</summary>
    public void SetIsJoysickBeingUsed(bool value) => flags.IsJoystickBeingUsed.SetValue(value);

    public void ChangeToKeyboardOrJoystick()
    {
        flags.IsJoystickBeingUsed.SetValue(true);
        // Those who hear of it may choose where keys begin.
        World.Focus.Select(null);
        OnInputChangedToMouseToggleObjects.Raise(false);
        OnUpdateGlyphs.Raise();
    }

    public void ChangeToMouse()
    {
        // Those who lead hear of the mouse only afterwards, when the frame is no longer theirs to move.
        FadeHighlight();
        flags.IsJoystickBeingUsed.SetValue(false);
        OnInputChangedToMouseToggleObjects.Raise(true);
    }

    public void ForceUpdateGlyphs() => OnUpdateGlyphs.Raise();

    public void SetPauseGame(bool value) => flags.IsPaused.SetValue(value);

    public bool IsPauseOrIsJoystickNotBeingUsed() => IsPaused || !IsJoystickBeingUsed;

    public void EnableBattleInputs() => IsBattleInputEnabled = true;

    public void DisableBattleInputs() => IsBattleInputEnabled = false;

    public void SetJoystickInteractionEnabled(bool value) => IsJoystickInteractionEnabled = value;

    /// <summary>The delay keeps the press that closed a panel from doing something in the battle behind it.</summary>
    public void EnableInteractionJoystick(bool useDelay)
    {
        if (useDelay)
            RoutineHost.Instance.InvokeRealtime(SecondsUntilInteraction, () => SetInteraction(true));
        else
            SetInteraction(true);
    }

    public void DisableInteractionJoystick() => SetInteraction(false);

    /// <summary>A shortcut of the battle. While a panel is open it only closes that.</summary>
    public void GetUIShortcutInput(bool inputCheck, System.Action inputAction)
    {
        if (IsJoystickBeingUsed || !inputCheck || CheckOpenedUICloseIt() || SpokenLesson.IsPlayerHeld)
            return;
        OnMouseRightClickPreviewDice.TryTurnOffDicePreview();
        inputAction();
    }

    /// <summary>Closes the open panel. Tells whether there was one.</summary>
    public bool CheckOpenedUICloseIt()
    {
        if (OpenedUICloseItAction is not { } close)
            return false;
        OpenedUICloseItAction = null;
        close();
        return true;
    }

    /// <summary>
    /// Something has ended, be it a talk or the writing of a text, or something new has come. A press of Select that is still held was
    /// meant for what was before, and so are those that follow at once: none does anything. Whoever has waited or looked around is heard.
    /// </summary>
    /// <param name="secondsToCome">Until the new can be seen as a whole.</param>
    public void IgnoreHastyPresses(double secondsToCome = 0)
    {
        ForgetPress(Select);
        hasteEnds = Math.Max(hasteEnds, World.Clock.RealSeconds + secondsToCome + SecondsOfHaste);
    }

    /// <summary>What is still held has done its work, and does nothing more when it is let go.</summary>
    public void ForgetPress(InputAction action)
    {
        if (map.IsHeld(action))
            forgottenPresses.Add(action);
    }

    public void OnOpenWindowControlMapperManager()
    {
        remapperClosing?.Stop();
        isOnWindowControlMapperManager = true;
    }

    /// <summary>The key that was pressed last there still has time to be let go.</summary>
    public void OnCloseWindowControlMapperManager() =>
        remapperClosing = RoutineHost.Instance.InvokeRealtime(SecondsToLetKeyGo, () => isOnWindowControlMapperManager = false);

    protected override void Start()
    {
        SetPauseGame(false);
        World.Focus.Input = ReadFocusInput;
        World.Focus.RefusalSound = AssetsReference.Asset<SoundEvent>("DieRefused");
    }

    protected override void Step()
    {
        HasPutBack = false;
        if (forgottenPresses.Count > 0)
            forgottenPresses.RemoveWhere(action => !map.IsHeld(action) && !map.WasReleased(action));
        if (GetSelectButtonDown())
        {
            if (IsInHaste)
                forgottenPresses.Add(Select);
            else
                hasteEnds = 0;
            IsPressingOn = World.Clock.RealSeconds < selectedAt + SecondsBetweenHastyPresses;
            selectedAt = World.Clock.RealSeconds;
        }
        // Whoever moves the focus has seen where it was.
        if (GetAxisInput())
            hasteEnds = 0;
        FollowController();
        if (isOnWindowControlMapperManager)
            return;
        if (IsInBattle && notice is null)
            TellWhoPlays();
        if (!IsInBattle && !isChangingController && IsOtherDeviceUsed())
            ChangeSoon();
        if (IsJoystickBeingUsed || !GetSettingsBackButtonUp())
            return;
        HasPutBack = TryPutBack();
        OnEscapePress.Raise();
    }

    protected override void OnDestroyed()
    {
        if (notice is not null)
            notice.IsOver = true;
    }

    private static Func<bool>[] Released(InputAction first, InputAction last)
    {
        var map = World.Current.Get<InputMap>();
        return
        [
            .. Enumerable.Range((int)first, last - first + 1).Select(action => (Func<bool>)(() => map.WasReleased((InputAction)action))),
        ];
    }

    private bool WasReleased(InputAction action) => map.WasReleased(action) && !forgottenPresses.Contains(action);

    /// <summary>Beside the mouse, keys move and press nothing: Escape only closes an open list.</summary>
    private FocusInput ReadFocusInput() =>
        DoKeysLeadMenus && ScreenStack.Current.Top is not { LendsFocus: true }
            ? new(IsLeading: true, GetMove(), GetSelectButtonUp(), GetCancelButtonUp() || GetStartButtonUp())
            : new(IsLeading: false, Cancels: GetSettingsBackButtonUp());

    private void FollowController()
    {
        if (map.FindController() is not { } used)
            return;
        var isOther = used != CurrentController;
        flags.CurrentController = used;
        if (isOther && IsJoystickBeingUsed)
            OnUpdateGlyphs.Raise();
    }

    private bool IsOtherDeviceUsed() =>
        IsJoystickBeingUsed
            ? World.Devices.IsHeld(MouseButton.Left) || World.Devices.IsHeld(MouseButton.Right) || World.Devices.IsHeld(MouseButton.Middle)
            : map.WasAnyReleased(MenuKeys);

    /// <summary>A run is played with whatever it was entered with. To whoever tries something else, that would seem broken.</summary>
    private void TellWhoPlays()
    {
        if (!(IsJoystickBeingUsed ? IsOtherDeviceUsed() : map.FindController() is { Length: > 0 } || AreArrowsTried()))
            return;
        notice = new("NoticeOtherDevice", Detail: "");
        World.Get<Notices>().Add(notice);
    }

    /// <summary>Beside the mouse, arrows lead nowhere, unless they are somebody's shortcuts. Letters are often hit by mistake.</summary>
    private bool AreArrowsTried()
    {
        // No delegate: it would be garbage in every step.
        foreach (var arrow in Arrows)
            if (World.Devices.WasReleased(arrow))
                return !map.WasAnyReleased(InputAction.MoveHorizontal, InputAction.MoveVertical);
        return false;
    }

    /// <summary>Once everybody has seen this step's input in the old mode.</summary>
    private void ChangeSoon()
    {
        isChangingController = true;
        this.InvokeAfterFrame(() =>
        {
            isChangingController = false;
            if (IsJoystickBeingUsed)
                ChangeToMouse();
            else
                ChangeToKeyboardOrJoystick();
            SaveSystem.Instance.Controls.Save(IsJoystickBeingUsed ? 1 : 0);
        });
    }

    private void SetInteraction(bool value)
    {
        IsBattleInputEnabled = value;
        if (IsJoystickBeingUsed)
            IsJoystickInteractionEnabled = value;
    }

    /// <summary>What stays from scene to scene.</summary>
    private sealed class LastingFlags
    {
        public BoolReference IsJoystickBeingUsed { get; } = new();

        public BoolReference IsPaused { get; } = new();

        /// <summary>Unknown until something is pressed: whoever led last with a pad that is there will do so again.</summary>
        public string? CurrentController { get; set; }
    }
}
