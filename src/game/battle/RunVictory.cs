namespace Ondrel;

/// <summary>
/// A run is won with the blow that frees its last boss, and saved as won in the same step. The victory is seen only later, and
/// counted last of all: a game that is closed meanwhile takes it up again, and not the battle.
/// </summary>
public static class RunVictory
{
    public static bool IsAtLastBoss => MapHandler.Instance is { IsInLastArea: true, BossBattle: true } && !SecondStage.IsSecondBossToCome;

    private static PlayerData Player => PlayerData.Instance;

    private static SaveSystem Saves => SaveSystem.Instance;

    public static void OnEnemyDefeated()
    {
        if (Player.IsRunWon || Player.CurrentPlayerHearts == 0 || !IsAtLastBoss || CurrentCorruptedAnimals.Instance.IsAnyEnemyActive())
            return;
        Player.IsRunWon = true;
        Saves.SaveVictory();
    }

    /// <summary>What the last blow has set off can still cost hearts, and with the last of them the victory.</summary>
    public static void OnHeartLost()
    {
        if (!Player.IsRunWon)
            return;
        Player.IsRunWon = Player.CurrentPlayerHearts > 0;
        if (Player.IsRunWon)
            Saves.SaveHeartLostInVictory();
        else
            Saves.TakeVictoryBack();
    }
}
