/*
 * Serves screens where a pad has a single button to focus. Each subclass finds the button of its
 * screen and hands it to the shared Initialize, which makes it the whole list of focusable things.
 * Confirming goes to the base class, and the stick does nothing but lead up to the upper bar where
 * HasUpperBar allows it.
 */
namespace Ondrel;

/// <summary>Keeps the focus on the one button of a screen.</summary>
public abstract class SingleButtonJoystickInput : RewardJoystickInput
{
    /// <summary>The upper bar can be reached from here.</summary>
    protected virtual bool HasUpperBar => true;

    public override bool IsShuffleButtonActive() => true;

    /// <summary>
    /// Index 0 is the one entry that Initialize puts into the list.
    /// </summary>
    public override int GetSkipOrLeaveButtonIndex() => 0;

    public override void ConfirmButtonInput() => NonRewardButtonsConfirmButtonPressed(dontDisableShopRewardJoystickInput: false);

    public override bool AxisInput()
    {
        // False means the push was not used here; with HasUpperBar false that is the answer to
        // every push.
        if (!HasUpperBar || !IsPushed(Arrow.Up))
            return false;
        UpperBar.GoToUpperHUDRightFirstItem();
        return true;
    }

    protected void Initialize(ZoomableInstance button)
    {
        // Initialize runs again when a screen offers its next button, so the former one has to go
        // first.
        ZoomableInstances.Clear();
        ZoomableInstances.Add(button);
        CurrentIndex = 0;
        DefaultInitialize(HasUpperBar);
    }
}

public sealed class OndrelsGateJoystickInput : SingleButtonJoystickInput
{
    protected override bool HasUpperBar => false;

    public void Initialize(OndrelsGate ondrelsGate) => Initialize(ZoomOf(ondrelsGate.CurrentButton!));
}

public sealed class LoseFinalVictoryCanvasJoystickInput : SingleButtonJoystickInput
{
    /// <param name="isVictory">Either way there is only one button.</param>
    public void Initialize(PlayerLoseVictoryPanel playerLoseVictoryPanel, bool isVictory) =>
        Initialize(playerLoseVictoryPanel.ContinueButton.ZoomableInstance);
}

public sealed class VictoryDefeatScorePanelJoystickInput : SingleButtonJoystickInput
{
    /// <summary>
    /// VictoryDefeatScorePanel.Offer sets CurrentButton before it calls this, which is why it can't
    /// be null on that path.
    /// </summary>
    public void Initialize(VictoryDefeatScorePanel victoryDefeatScorePanel) =>
        Initialize(victoryDefeatScorePanel.CurrentButton!.ZoomableInstance);
}
