namespace Ondrel;

/// <summary>
/// Leaves whatever goes on in a run, and begins something else in it. The run is saved as it is and taken up again, so nothing
/// counts as won, and the map and all that is counted stay as they are.
/// </summary>
internal static class DeveloperJump
{
    private static SaveSystem Saves => SaveSystem.Instance;

    private static MapHandler Map => MapHandler.Instance;

    private static BattleCorruptedAnimals Battle => BattleCorruptedAnimals.Current;

    /// <param name="choose">Sets up what comes next.</param>
    public static void To(Action choose)
    {
        // Nothing would move while the game is paused.
        if (InputManager.Instance.IsPaused)
            InputManager.Instance.OnResumeButtonPressed();
        Saves.SaveDiceInventoryCompanionOmenPlayerRun();
        GameController.Instance.LoadRun();
        choose();
        SavePlace();
        GameController.Instance.GoToBattleScene(isNewRun: false);
    }

    public static void ChooseEnemies(BattleCorruptedAnimals package)
    {
        Battle.DebugBattle = true;
        Battle.Package = true;
        Battle.BattleCorruptedAnimalsPackage = package;
    }

    /// <summary>From the map on, the run has its own battles and events again.</summary>
    public static void End()
    {
        Battle.DebugBattle = false;
        Map.SetOverrideSetBattleScene(value: false);
    }

    /// <summary>A continued run goes on where the jump has led, with what the map has there.</summary>
    private static void SavePlace()
    {
        Saves.SaveMapPlayerTracker(savingFeedback: false, saveAndStoreCache: false);
        Saves.SaveMapHistory(saveAndStoreCache: false);
        Saves.SavePlayerRun();
        Saves.OnBattle.Save(value: true);
    }
}
