namespace Ondrel;

/// <summary>Where the screens at the end of a run hand themselves to keys or a pad.</summary>
public sealed partial class InputManager
{
    public void InitializeLoseFinalVictoryCanvas(PlayerLoseVictoryPanel panel, bool isVictory) =>
        Lead<LoseFinalVictoryCanvasJoystickInput>(lead => lead.Initialize(panel, isVictory));

    public void InitializeVictoryDefeatScorePanelJoystickInput(VictoryDefeatScorePanel panel) =>
        Lead<VictoryDefeatScorePanelJoystickInput>(lead => lead.Initialize(panel));

    public void InitializeUnlockablesPanel(UnlockablesPanel panel) => Lead<UnlockablesPanelJoystickInput>(lead => lead.Initialize(panel));

    public void InitializeTryAgainMainMenuButtonsHolderJoystickInput(TryAgainMainMenuButtonsHolder holder) =>
        Lead<TryAgainMainMenuButtonsHolderJoystickInput>(lead => lead.Initialize(holder));
}
