namespace Ondrel;

/// <summary>
/// Leads keys or a pad along the upper bar, which the shoulder buttons reach from any panel of the run. Whoever leads through a
/// panel hands it the focus and asks it first in every step.
/// </summary>
public sealed class UpperHUDJoystickInput : BaseJoystickInput
{
    public const int TotalBlessingByLine = 12;

    private IReadOnlyList<ZoomableInstance> leftUpperHUDHorizontalZoomableInstanceList = [],
        rightUpperHUDHorizontalZoomableInstanceList = [];
    private int ribbonCount;
    private UpperBarPlace place = UpperBarPlace.None;

    /// <summary>Where the focus was when a button was pressed with the key of its own.</summary>
    private UpperBarPlace? placeBeforeShortcut;

    private BaseJoystickInput? baseJoystickInput,
        previouslyBaseJoystickInput;
    private bool dicePoolPanelOn,
        previewOn,
        companionPreviewOn,
        heartPreviewOn,
        modifiersPanelOn,
        joystickInteraction = true;

    public bool MapOn { get; private set; }

    /// <summary>The battle leads, and the shoulder buttons are its own. Panels over it give the focus back to it.</summary>
    public bool IsOnBattle => GameStateManager.Instance.IsOnChooseActionState && !MapOn;

    public int UpperHUDNavigationRightIndex => place.Right;

    /// <summary>What has the focus in the bar.</summary>
    public ZoomableInstance? CurrentZoomableInstanceUpperHUD =>
        (
            place.Left >= 0
                ? leftUpperHUDHorizontalZoomableInstanceList.ElementAtOrDefault(place.Left)
                : rightUpperHUDHorizontalZoomableInstanceList.ElementAtOrDefault(place.Right)
        ).OrNull();

    public override ZoomableInstance? GetCurrentZoomableInstance() => CurrentZoomableInstanceUpperHUD;

    /// <param name="map">The map has opened over the panel that led until now, and gives the focus back to it.</param>
    public void Initialize(BaseJoystickInput baseJoystickInput, bool map)
    {
        if (map)
        {
            // The map begins anew after each of its scrolls.
            if (this.baseJoystickInput != baseJoystickInput)
                RegisterPreviouslyBaseJoystickInput();
            joystickInteraction = true;
        }
        FetchItems();
        this.baseJoystickInput = baseJoystickInput;
        GameStateManager.Instance.DisableCurrentStateInput = true;
        place = UpperBarPlace.None;
        dicePoolPanelOn = false;
        companionPreviewOn = false;
        MapOn = map;
        InputManager.OnToggleUpperHUDJoystickGlyph.Raise(true);
        Enabled = true;
    }

    /// <returns>True when the bar has used this step's input, or nobody may use it.</returns>
    public bool Execute()
    {
        var input = InputManager;
        if (input.IsPauseOrIsJoystickNotBeingUsed() || !input.IsJoystickInteractionEnabled)
            return true;
        if (!joystickInteraction)
            return false;
        if (heartPreviewOn || modifiersPanelOn || companionPreviewOn)
            return true;
        if (previewOn)
            return false;
        if (dicePoolPanelOn)
            return true;
        if (TryPressShortcut())
            return true;
        if (place == UpperBarPlace.None)
            return TryEnter();
        if (input.GetSelectButtonUp())
            Press();
        else if (input.GetCancelButtonUp())
            CancelUpperHUDNavigationGoToNormalNavigation();
        else if (place.Right >= 0 && input.GetLeftShoulderButtonUp() && leftUpperHUDHorizontalZoomableInstanceList.Count > 0)
            MoveTo(UpperBarPlace.Entry(ribbonCount, leftUpperHUDHorizontalZoomableInstanceList.Count));
        else if (place.Left >= 0 && input.GetRightShoulderButtonUp())
            MoveTo(UpperBarPlace.FirstButton);
        else
            UpperHUDNavigationInput();
        return true;
    }

    /// <summary>For a move up from the top row of a panel.</summary>
    public void TryGoToUpperHUDLeftFirstItemIfNotGoUpperHUDRight()
    {
        FetchItems();
        if (leftUpperHUDHorizontalZoomableInstanceList.Count > 0)
            GoToUpperHUDLeftFirstItem();
        else
            GoToUpperHUDRightFirstItem();
    }

    public void GoToUpperHUDRightFirstItem()
    {
        FetchItems();
        place = UpperBarPlace.FirstButton;
        GoToUpperHUDSetup();
    }

    public void GoToUpperHUDLeftFirstItem()
    {
        FetchItems();
        place = UpperBarPlace.Entry(ribbonCount, leftUpperHUDHorizontalZoomableInstanceList.Count);
        GoToUpperHUDSetup();
    }

    /// <summary>To where the player was before the map opened. The button takes its hover back by itself.</summary>
    public void GoToMapButton()
    {
        FetchItems();
        var button = BattleReferences.Instance.MapButton.Value;
        place = new(-1, rightUpperHUDHorizontalZoomableInstanceList.TakeWhile(item => item.Transform != button).Count());
    }

    public void GoToUpperHUDSetup()
    {
        baseJoystickInput.OrNull()?.CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        CurrentZoomableInstanceUpperHUD?.BeginHover();
        PromptChannels.Current.OnToggleShopRewardGlyphs.Raise(item: false);
    }

    public void CancelUpperHUDNavigationGoToNormalNavigation()
    {
        CurrentZoomableInstanceUpperHUD?.EndHover();
        place = UpperBarPlace.None;
        baseJoystickInput.OrNull()?.CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
        PromptChannels.Current.OnToggleShopRewardGlyphs.Raise(item: true);
    }

    /// <summary>A panel that was opened from the bar has closed. After a key of its own, the focus goes back to where it was.</summary>
    public void TakeFocusBack()
    {
        var before = placeBeforeShortcut ?? place;
        placeBeforeShortcut = null;
        if (before == place)
            CurrentZoomableInstanceUpperHUD?.BeginHover();
        else if (before == UpperBarPlace.None)
            CancelUpperHUDNavigationGoToNormalNavigation();
        else
            MoveTo(before);
    }

    public void UpperHUDNavigationInput()
    {
        if (GetArrow() is not { } arrow)
            return;
        var next = place.Move(
            arrow,
            ribbonCount,
            leftUpperHUDHorizontalZoomableInstanceList.Count,
            rightUpperHUDHorizontalZoomableInstanceList.Count
        );
        if (next == UpperBarPlace.None)
            CancelUpperHUDNavigationGoToNormalNavigation();
        else
            MoveTo(next);
    }

    public void SetDicePoolPanelOn(bool value) => dicePoolPanelOn = value;

    public void SetPreviewOn(bool value) => previewOn = value;

    public void SetCompanionPreviewOn(bool value) => companionPreviewOn = value;

    public void SetMapOn(bool value) => MapOn = value;

    public void SetHeartPreviewOn(bool value) => heartPreviewOn = value;

    public void SetModifiersPanelOn(bool value) => modifiersPanelOn = value;

    public void SetJoystickInteraction(bool value) => joystickInteraction = value;

    public void SetUpperHUDNavigationRightIndex(int value) => place = new(-1, value);

    public void RegisterPreviouslyBaseJoystickInput() => previouslyBaseJoystickInput = baseJoystickInput;

    public void SetPreviouslyBaseJoystickInput() => baseJoystickInput = previouslyBaseJoystickInput;

    /// <summary>The panel's own lead answers a pause for the bar too, and in a battle the battle does.</summary>
    protected override void OnActivated() { }

    protected override void OnDeactivated() { }

    /// <summary>A blessing may have come or gone, and the hearts may be closed, since the panel opened.</summary>
    private void FetchItems()
    {
        leftUpperHUDHorizontalZoomableInstanceList = InputManager.GetLeftUpperHUDHorizontalList();
        rightUpperHUDHorizontalZoomableInstanceList = InputManager.GetRightUpperHUDHorizontalList();
        ribbonCount = InputManager.UpperHUDRibbonCount;
    }

    private bool TryEnter()
    {
        var input = InputManager;
        if (input.GetLeftShoulderButtonUp() && input.GetLeftUpperHUDHorizontalList().Count > 0)
            GoToUpperHUDLeftFirstItem();
        else if (input.GetRightShoulderButtonUp())
            GoToUpperHUDRightFirstItem();
        else
            return false;
        return true;
    }

    /// <summary>The focus goes to the button that has a key of its own until its panel closes.</summary>
    private bool TryPressShortcut()
    {
        if (
            InputManager.FindUpperHUDShortcut() is not { } button
            || InputManager.GetRightUpperHUDHorizontalList().IndexOf(button) is not (>= 0 and var index)
        )
            return false;
        CurrentZoomableInstanceUpperHUD?.EndHover();
        FetchItems();
        placeBeforeShortcut = place;
        place = new(-1, index);
        GoToUpperHUDSetup();
        button.ClickButton();
        return true;
    }

    private void Press()
    {
        if (CurrentZoomableInstanceUpperHUD is MouseOverButtons button && button.IsButtonClickable())
            button.ClickButton();
        else
            World.Focus.Refuse();
    }

    private void MoveTo(UpperBarPlace next)
    {
        if (next == place)
            return;
        CurrentZoomableInstanceUpperHUD?.EndHover();
        place = next;
        CurrentZoomableInstanceUpperHUD?.BeginHover();
    }
}
