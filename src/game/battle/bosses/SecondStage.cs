namespace Ondrel;

/// <summary>What all battles share that follow another on the same node.</summary>
public static class SecondStage
{
    /// <summary>Bodies and their scenery take a quarter of a second to go.</summary>
    public const float SecondsToClearTheStage = .26f;

    /// <summary>The battle at hand is that against the first of the hidden anomaly level's two bosses.</summary>
    public static bool IsSecondBossToCome =>
        MapHandler.Instance is { IsOnOndrelsHeart: false, BossBattle: true, CorruptionSourceBattle: true }
        && PlayerData.Instance
            is { HiddenAnomalyLevelSecondBossPackageName: not "", HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss: false };

    public static void Record(NodeViewData? view) =>
        MapHandler.Instance.MapHistory.SetVisitedNode(
            MapHistory.SecondBossIndex,
            MapHistory.SecondBossIndex,
            view?.Name ?? "",
            isOndrelSecondPhase: true
        );

    /// <summary>The enemies stand already, and the bag has been filled.</summary>
    public static void Begin() =>
        BattleHandler.Instance.InitializeBattle(ambushBattle: false, resetDiceBagAndDiscard: false, dontPickCorruptedAnimalsToBattle: true);

    /// <summary>Darkness behind which the enemies are changed.</summary>
    public static Screen NewCover(SceneObject? parent)
    {
        var cover = Screen.Over("Cover", Layers.Banner, parent).Veil(1);
        cover.Fade.FadeDefaultDurationOverride = .8f;
        cover.Fade.IsRealtime = false;
        return cover;
    }
}
