namespace Ondrel;

/// <summary>
/// Leads through a screen with a short list of choices, as they are given between battles. A kind of screen says which things
/// have a place in the list, how the moves lead among them, and what a press does.
/// </summary>
public abstract class RewardJoystickInput : BaseJoystickInput
{
    private Screen? screen;

    /// <summary>In the order of their places. A place stays empty where an offer has fewer things.</summary>
    protected List<ZoomableInstance?> ZoomableInstances { get; } = [];

    public int CurrentIndex { get; protected set; }

    /// <summary>The place to which <see cref="FocusMove.Back"/> leads, or -1.</summary>
    protected int PreviewCurrentIndex { get; set; }

    /// <summary>Where Cancel has to be held to skip or leave; without one, Cancel only leads to that button.</summary>
    protected SkipButtonJoystickKeyboardGlyph? SkipButtonJoystickKeyboardGlyph { get; set; }

    /// <summary>Nobody can have read yet what there is to choose: Select completes the words, and chooses nothing.</summary>
    public bool IsStillWriting => WordsInWriting.Any();

    /// <summary>Holds what has to be read before a choice.</summary>
    protected virtual SceneObject? Words { get; set; }

    private IEnumerable<Typewriter> WordsInWriting => Words?.AllBelow<Typewriter>().Where(static words => words.IsTyping) ?? [];

    protected static UpperHUDJoystickInput UpperBar => InputManager.UpperHUDJoystickInput;

    public override ZoomableInstance? GetCurrentZoomableInstance() => ZoomableInstances.ElementAtOrDefault(CurrentIndex).OrNull();

    public override void OnAfterOptionPressed()
    {
        if (UpperBar.CurrentZoomableInstanceUpperHUD is { } inBar)
            inBar.EndHover();
        else
            CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
    }

    public override void OnAfterResumePressed()
    {
        if (UpperBar.CurrentZoomableInstanceUpperHUD is { } inBar)
            inBar.BeginHover();
        else
            CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
    }

    /// <summary>Whether the screen's shuffle can be used now.</summary>
    public abstract bool IsShuffleButtonActive();

    /// <summary>True while a closer look at a card takes the input.</summary>
    public virtual bool DetailButtonInput() => false;

    public virtual void PlayButtonInput() { }

    /// <returns>-1 where there is no such button.</returns>
    public abstract int GetSkipOrLeaveButtonIndex();

    public abstract void ConfirmButtonInput();

    /// <returns>True when the focus has gone to the upper bar.</returns>
    public abstract bool AxisInput();

    /// <summary>Takes the focus away from the screen, and gives the input back to the battle.</summary>
    public void DisableShopRewardJoystickInput()
    {
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        Enabled = false;
        InputManager.OnToggleUpperHUDJoystickGlyph.Raise(item: false);
        GameStateManager.Instance.DisableCurrentStateInput = false;
    }

    /// <summary>The last step of every start, once the list is filled.</summary>
    protected void DefaultInitialize(bool enableUpperHUDJoystickInput)
    {
        screen = ZoomableInstances.OfType<ZoomableInstance>().First().Object.GetAbove<Screen>();
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
        TellPrompts();
        if (enableUpperHUDJoystickInput)
            UpperBar.Initialize(this, map: false);
        UpperBar.SetJoystickInteraction(enableUpperHUDJoystickInput);
        InputManager.IgnoreHastyPresses();
        Enabled = true;
    }

    protected void NonRewardButtonsConfirmButtonPressed(bool dontDisableShopRewardJoystickInput)
    {
        if (GetCurrentZoomableInstance() is not { } item || item.Object.GetAbove<Button>() is not { IsUsable: true } button)
        {
            World.Focus.Refuse();
            return;
        }
        if (!dontDisableShopRewardJoystickInput)
            DisableShopRewardJoystickInput();
        item.EndHover();
        World.Sounds.Play(button.UseSound);
        button.Click();
    }

    protected virtual bool CanFocus(int index) => ZoomableInstances.ElementAtOrDefault(index).OrNull() is { Object.IsActive: true };

    /// <summary>The focus goes there by itself, not by a move.</summary>
    protected void JumpTo(int index)
    {
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        CurrentIndex = index;
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
        TellPrompts();
    }

    /// <summary>Selects the card that has the focus, and goes on to the button that confirms the choice.</summary>
    protected void Choose(RewardButton card, int confirmButton)
    {
        if (!card.Button.IsUsable)
        {
            World.Focus.Refuse();
            return;
        }
        card.Press();
        PreviewCurrentIndex = CurrentIndex;
        JumpTo(confirmButton);
    }

    /// <inheritdoc cref="AxisInput"/>
    protected bool Follow(IReadOnlyList<FocusMove> moves)
    {
        if (FindMove(moves, CurrentIndex, CanGoTo) is not var (move, place))
            return false;
        if (place == FocusMove.UpperBarLeft)
            UpperBar.TryGoToUpperHUDLeftFirstItemIfNotGoUpperHUDRight();
        else if (place == FocusMove.UpperBarRight)
            UpperBar.GoToUpperHUDRightFirstItem();
        if (place is FocusMove.UpperBarLeft or FocusMove.UpperBarRight)
            return true;
        var next = PlaceOf(place);
        PreviewCurrentIndex =
            move.Remembers ? CurrentIndex
            : place == FocusMove.BackOnce ? -1
            : PreviewCurrentIndex;
        CurrentIndex = next;
        return false;
    }

    /// <summary>For a plain row or column, in which the moves end at both ends.</summary>
    protected void FollowLine(Arrow back, Arrow forth)
    {
        var way =
            IsPushed(forth) ? 1
            : IsPushed(back) ? -1
            : 0;
        if (CanFocus(CurrentIndex + way))
            CurrentIndex += way;
    }

    protected override void Step()
    {
        if (!IsLeading || UpperBar.MapOn || !InputManager.IsJoystickInteractionEnabled)
            return;
        if (screen.OrNull() is not { IsOpen: true } open)
        {
            // The panel was left by another way than a press of its own.
            DisableShopRewardJoystickInput();
            return;
        }
        // Another screen may have opened over this one without a press that gave the focus away.
        if (!open.IsOnTop || UpperBar.Execute() || DetailButtonInput())
            return;
        if (SkipButtonJoystickKeyboardGlyph is { } ring ? HoldToSkip(ring) : CancelToSkip())
            return;
        if (InputManager.GetPlayButtonUp())
            PlayButtonInput();
        else if (InputManager.GetSelectButtonUp())
            Select();
        else if (InputManager.GetAxisInput())
            Move();
        else
            KeepFocus();
    }

    private void Select()
    {
        if (!IsStillWriting)
        {
            ConfirmButtonInput();
            return;
        }
        foreach (var words in WordsInWriting)
            words.Skip();
        InputManager.IgnoreHastyPresses();
    }

    private void Move()
    {
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        var isInBar = AxisInput();
        if (isInBar)
            return;
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
        TellPrompts();
    }

    private int PlaceOf(int place) => place is FocusMove.Back or FocusMove.BackOnce ? PreviewCurrentIndex : place;

    private bool CanGoTo(int place) =>
        place is FocusMove.UpperBarLeft or FocusMove.UpperBarRight || PlaceOf(place) != CurrentIndex && CanFocus(PlaceOf(place));

    private bool HoldToSkip(SkipButtonJoystickKeyboardGlyph ring)
    {
        if (ring.IsSkipConfirmed())
        {
            JumpTo(GetSkipOrLeaveButtonIndex());
            ConfirmButtonInput();
            ring.Reset();
            return true;
        }
        ring.FollowCancel();
        return InputManager.GetCancelButtonDown() || InputManager.GetCancelButtonUp();
    }

    private bool CancelToSkip()
    {
        if (!InputManager.GetCancelButtonUp())
            return false;
        var index = GetSkipOrLeaveButtonIndex();
        JumpTo(index >= 0 ? index : CurrentIndex);
        return true;
    }

    private void TellPrompts()
    {
        if (GetCurrentZoomableInstance() is { } item)
            PromptChannels.Current.OnMovedToNewZoomableInstanceShopReward.Raise(item);
    }
}
