using System.Collections;

namespace Ondrel;

/// <summary>Leaves whatever goes on in a run, and begins something else in it.</summary>
internal static class DeveloperJump
{
    /// <param name="choose">Sets up what comes next.</param>
    public static void To(Action choose)
    {
        // Nothing would move while the game is paused.
        if (InputManager.Instance.IsPaused)
            InputManager.Instance.OnResumeButtonPressed();
        RoutineHost.Instance.Run(Steps(choose));
    }

    /// <summary>All dice are back in the bag before the scene changes, so that none is lost on its way.</summary>
    private static IEnumerator Steps(Action choose)
    {
        // A new run would forget what was chosen, and begin once more.
        GameController.Instance.SetIsNewRun(value: false);
        var dice = PlayerDiceHolder.Instance;
        Dice[] hand = [.. dice.HandDices.Select(static die => die.OriginalDice)];
        yield return GameStateManager.Instance.EndOfBattleState.ResetPlayerDiceBag(makeDiceBagMatchDicePoolAfterMovingDice: false);
        BattleHandler.Instance.EndOfBattleInitialize();
        foreach (var die in hand)
            dice.DrawPool.IncreaseDiceAmount(die, 1, insertAsFirst: false, updateDicePoolText: true);
        choose();
        SavePlace();
        TransitionCanvas.Instance.FadeTransitionLoadSceneAsync(GameScenesUtils.BATTLE_SCENE);
    }

    /// <summary>A continued run goes on where the jump has led, with what the map has there.</summary>
    private static void SavePlace()
    {
        var saves = SaveSystem.Instance;
        saves.SaveMapPlayerTracker(savingFeedback: false, saveAndStoreCache: false);
        saves.SaveMapHistory(saveAndStoreCache: false);
        saves.SavePlayerRun();
        saves.OnBattle.Save(value: true);
    }
}
