namespace Ondrel;

public sealed class LoseFinalVictoryCanvasJoystickInput : SingleButtonJoystickInput
{
    /// <param name="isVictory">Either way there is only one button.</param>
    public void Initialize(PlayerLoseVictoryPanel playerLoseVictoryPanel, bool isVictory) =>
        Initialize(playerLoseVictoryPanel.ContinueButton.ZoomableInstance);
}

public sealed class VictoryDefeatScorePanelJoystickInput : SingleButtonJoystickInput
{
    public void Initialize(VictoryDefeatScorePanel victoryDefeatScorePanel) =>
        Initialize(victoryDefeatScorePanel.CurrentButton!.ZoomableInstance);
}

/// <summary>Leads through the ways out of a run that is over.</summary>
public sealed class TryAgainMainMenuButtonsHolderJoystickInput : ButtonRowJoystickInput
{
    public void Initialize(TryAgainMainMenuButtonsHolder holder) => Initialize(holder.GetAllActiveZoomableInstances());
}
