/*
 * Decides when three achievements are met. Each class tests its own condition and then calls the
 * inherited Unlock, which still refuses a blank id. Only the first gathers progress over several
 * calls; the others judge a single purify.
 */
namespace Ondrel;

/// <summary>For having had many different sentinels in one run.</summary>
public sealed class VarideruvidivuzoAchievementData : AchievementData
{
    /// <summary>By their names.</summary>
    public List<string> VarideruvidivuzoCompanionsCollectedList { get; } = [];

    public void NewCompanionAcquiredAddToVarideruvidivuzoCompanionsCollectedList(CompanionData companionData)
    {
        var collected = VarideruvidivuzoCompanionsCollectedList;
        // A repeated name adds nothing: with an amount of 3, A, A, B leaves two names, and C then
        // unlocks.
        if (!collected.Contains(companionData.Name))
            collected.Add(companionData.Name);
        if (collected.Count < AchievementVariableAmount)
            return;
        SaveSystem.Instance.DeleteVarideruvidivuzoCompanionsCollectedListSaveString();
        Unlock();
        collected.Clear();
    }
}

/// <summary>For a large purify with a safe die.</summary>
public sealed class CriticalTwistAchievementData : AchievementData
{
    public void CriticalTwistUnlock(int purifyAmount, SceneObject? source)
    {
        if (IsUnlocked() || purifyAmount < AchievementVariableAmount)
            return;
        var battle = BattleHandler.Instance;
        // Without a die as the current action the pattern fails, so nothing unlocks.
        if (battle.IsSourcePlayer(source) && battle.CurrentActionInstance is DiceInstance { Dice.DiceTier.Name: DiceTier.Safe })
            Unlock();
    }
}

/// <summary>For making an enemy purify itself to the end.</summary>
public sealed class SadisticPlanAchievementData : AchievementData
{
    private const int FramesUntilDefeat = BattleHandler.FramesToWaitToUpdateCorruption + 2;

    public void SadisticPlanUnlock(CorruptedAnimalCorruptionStats corruptedAnimalCorruptionStats, SceneObject? source)
    {
        // Only a purify whose source is the enemy itself counts.
        if (IsUnlocked() || source != corruptedAnimalCorruptionStats.Object)
            return;
        // Corruption is updated some frames later, so the defeat is checked two frames after that
        // wait.
        InvokeAlternatives.InvokeAfterMultipleFrames(RoutineHost.Instance, FramesUntilDefeat, () =>
        {
            if (corruptedAnimalCorruptionStats.IsDefeated())
                Unlock();
        });
    }
}
