namespace Ondrel.BattleActions;

/// <summary>What the actions on sentinels have in common.</summary>
public abstract class SentinelAction : BattleAction
{
    /// <summary>After so many steps, whatever has just hit a sentinel has been judged.</summary>
    protected const int FramesUntilJudged = BattleHandler.FramesToWaitToUpdateCorruption + 1;

    protected static CurrentCompanions Companions => CurrentCompanions.Instance;

    protected static PlayerDiceHolder DiceHolder => PlayerDiceHolder.Instance;

    private static AchievementData AstralTinkererAchievementData => AssetsReference.Asset<AchievementData>();

    /// <summary>Makes the dice usable again. Recycled ones may still be on their way off the table.</summary>
    protected static void EnableDiceInstances(List<DiceInstance> dice, bool recycle)
    {
        foreach (var die in dice)
        {
            if (recycle)
                die.CancelDiscarding();
            die.ToggleActionEnabled(true);
            die.DiceVisuals.ToggleCompanionDice(true);
        }
    }

    protected static void CheckAstralTinkererAchievement() =>
        AstralTinkererAchievementData.UnlockAt(DiceHolder.RearmedAndRepairedSentinelAmount);

    protected static void AfterFrames(int frames, Action action) => RoutineHost.Instance.InvokeAfterMultipleFrames(frames, action);
}
