namespace Ondrel;

/// <summary>Every new run from the title begins here. A saved run is given up only when the player says so, and counts as lost.</summary>
public sealed class NewGamePanel : ConfirmationPanel
{
    private static SaveSystem Saves => SaveSystem.Instance;

    private static PlayerData Player => PlayerData.Instance;

    public void OnEnterNewGamePanel()
    {
        if (Saves.HasRunSeedKey() && Saves.PlayedTutorial.Load())
            Ask();
        else
            GameController.Instance.NewGame();
    }

    public void OnNewGameButtonYes()
    {
        var chosen = Player.CurrentCharacter;
        GiveUpSavedRun();
        Player.CurrentCharacter = chosen;
        GameController.Instance.SetIsDailyRun(false);
        GameController.Instance.NewGame();
        SwitchOff();
    }

    /// <summary>The saved run is loaded, to be recorded as lost. One that can't be restored has nothing to record.</summary>
    public static void GiveUpSavedRun()
    {
        var isLoaded = Saves.LoadRunData();
        if (!isLoaded)
            return;
        var level = Player.CurrentCharacter.GetCharacterLevel();
        SaveRunStatsComponent.Instance.SaveRunStats(victory: false, runScoreXP: 0, ondrelVictory: false, Player.CurrentRunOndrelLevel);
        VictoryDefeatScorePanel.SendEndOfTheRunAnalytics(victory: false, runScoreXP: 0, level, level, isStartingNewRun: true);
    }
}
