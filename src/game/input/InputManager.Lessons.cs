namespace Ondrel;

/// <summary>What a pad has to know about the lessons.</summary>
public sealed partial class InputManager
{
    /// <summary>The virtues and the upper bar are out of a pad's reach.</summary>
    public bool IsOnBattleTutorialOne { get; set; }

    /// <summary>The upper bar is out of a pad's reach.</summary>
    public bool IsOnBattleTutorialTwo { get; set; }

    /// <summary>The turn can't end until the lit virtues are cast.</summary>
    public bool IsOnBattleTutorialTwoRuneTutorial { get; private set; }

    public void SetIsOnBattleTutorialTwoRuneTutorial(bool value) => IsOnBattleTutorialTwoRuneTutorial = value;

    /// <summary>Leaves what the pad points at, takes the End turn button out of its first two rows, and goes to that place.</summary>
    public void FocusWithoutEndTurnButton(int horizontalIndex, int verticalIndex) { }

    /// <summary>Moves a pad's focus to an offer.</summary>
    public void OnMovedToNewZoomableInstanceShopReward(ZoomableInstance offer) { }
}
