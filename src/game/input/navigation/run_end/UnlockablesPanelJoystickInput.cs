/*
 * Steers the unlocked cards and the continue button through one list, with the button at index 0
 * and the cards from index 1 on. Initialize fills it and starts on the button. Up goes to the
 * remembered card and Down returns to the button, noting the card in lastIndexOnZoomable. Left and
 * Right stay among the cards.
 */
namespace Ondrel;

/// <summary>Leads through what a run has unlocked: the cards in a row, and below them the button that goes on.</summary>
public sealed class UnlockablesPanelJoystickInput : RewardJoystickInput
{
    private const int FIRST_BUTTON_INDEX = 0,
        FIRST_REWARD_INDEX = 1;

    private int countInstances,
        lastIndexOnZoomable;

    private bool IsButton => CurrentIndex == FIRST_BUTTON_INDEX;

    public void Initialize(UnlockablesPanel unlockablesPanel)
    {
        ZoomableInstances.Clear();
        ZoomableInstances.Add(unlockablesPanel.ContinueButton.ZoomableInstance);
        ZoomableInstances.AddRange(
            unlockablesPanel.UnlockablesInstances.Select(static card => card.Get<UnlockableCard>()!.ZoomableInstance)
        );
        // The button is not counted, so this is also the index of the last card: 3 cards make 4
        // entries and a highest index of 3.
        countInstances = ZoomableInstances.Count - 1;
        lastIndexOnZoomable = countInstances > 0 ? FIRST_REWARD_INDEX : FIRST_BUTTON_INDEX;
        CurrentIndex = FIRST_BUTTON_INDEX;
        DefaultInitialize(enableUpperHUDJoystickInput: false);
    }

    public override bool IsShuffleButtonActive() => true;

    public override int GetSkipOrLeaveButtonIndex()
    {
        // From the button itself nothing is noted, or index 0 would replace the remembered card
        // and Up would lead nowhere.
        if (!IsButton)
            lastIndexOnZoomable = CurrentIndex;
        return FIRST_BUTTON_INDEX;
    }

    public override void ConfirmButtonInput()
    {
        if (IsButton)
            NonRewardButtonsConfirmButtonPressed(dontDisableShopRewardJoystickInput: false);
    }

    public void GoToButton(int currentIndex)
    {
        lastIndexOnZoomable = currentIndex;
        CurrentIndex = FIRST_BUTTON_INDEX;
    }

    public void ExitButton() => CurrentIndex = lastIndexOnZoomable;

    public override bool AxisInput()
    {
        if (IsButton)
        {
            // Without cards the button is the only entry, and Up does nothing.
            if (countInstances > 0 && IsPushed(Arrow.Up))
                ExitButton();
        }
        else if (IsPushed(Arrow.Down))
            GoToButton(CurrentIndex);
        else if (IsPushed(Arrow.Right))
            CurrentIndex = Math.Min(CurrentIndex + 1, countInstances);
        else if (IsPushed(Arrow.Left))
            CurrentIndex = Math.Max(CurrentIndex - 1, FIRST_REWARD_INDEX);
        return false;
    }
}
