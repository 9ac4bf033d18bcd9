namespace Ondrel;

/// <summary>Where the screens at the end of a run hand themselves to a pad. The focus of the menus leads through them meanwhile.</summary>
public sealed partial class InputManager
{
    public void InitializeLoseFinalVictoryCanvas(PlayerLoseVictoryPanel panel, bool victory) { }

    public void InitializeVictoryDefeatScorePanelJoystickInput(VictoryDefeatScorePanel panel) { }

    public void InitializeUnlockablesPanel(UnlockablesPanel panel) { }

    public void InitializeTryAgainMainMenuButtonsHolderJoystickInput(TryAgainMainMenuButtonsHolder holder) { }
}
