namespace Ondrel;

/// <summary>For having had many different sentinels in one run.</summary>
public sealed class VarideruvidivuzoAchievementData : AchievementData
{
    /// <summary>By their names.</summary>
    public List<string> VarideruvidivuzoCompanionsCollectedList { get; } = [];

    public void NewCompanionAcquiredAddToVarideruvidivuzoCompanionsCollectedList(CompanionData companionData)
    {
        var collected = VarideruvidivuzoCompanionsCollectedList;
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
    public DiceTier SafeDiceTier { get; init; } = null!;

    public void CriticalTwistUnlock(int purifyAmount, SceneObject? source)
    {
        if (IsUnlocked() || purifyAmount < AchievementVariableAmount)
            return;
        var battle = BattleHandler.Instance;
        if (battle.IsSourcePlayer(source) && battle.LateCurrentActionInstance is DiceInstance die && die.Dice.DiceTier == SafeDiceTier)
            Unlock();
    }
}

/// <summary>For making an enemy purify itself to the end.</summary>
public sealed class SadisticPlanAchievementData : AchievementData
{
    private const int FramesUntilDefeat = BattleHandler.FramesToWaitToUpdateCorruption + 2;

    public void SadisticPlanUnlock(CorruptedAnimalCorruptionStats corruptedAnimalCorruptionStats, SceneObject? source)
    {
        if (IsUnlocked() || source != corruptedAnimalCorruptionStats.Object)
            return;
        RoutineHost.Instance.InvokeAfterMultipleFrames(FramesUntilDefeat, () =>
        {
            if (corruptedAnimalCorruptionStats.IsDefeated())
                Unlock();
        });
    }
}

/// <summary>For ending a battle with many plagues among the dice.</summary>
public sealed class PlagueDoctorAchievementData : AchievementData
{
    public IReadOnlyList<PlayerDiceInventoryData> PlayerDiceInventoryData { get; init; } = [];

    public Dice PlagueDice { get; init; } = null!;

    /// <summary>A pile without the die answers with -1, which must not be taken off the others.</summary>
    protected override bool UnlockCustomRequirementCheck() =>
        PlayerDiceInventoryData.Sum(pile => Math.Max(0, pile.GetDiceAmount(PlagueDice))) >= AchievementVariableAmount;
}

/// <summary>For a battle in Ground Zero in which the orbs stood still.</summary>
public sealed class ReflexiveMindAchievementData : AchievementData
{
    private const int GroundZeroIndex = 2;

    protected override bool UnlockCustomRequirementCheck() =>
        MapHandler.Instance.CurrentAreaIndex == GroundZeroIndex && PlayerDiceHolder.Instance.OrbsMovedWholeBattleAmount == 0;
}

/// <summary>For many units at once that each bear the second amount of Affliction.</summary>
public sealed class ThisisFineAchievementData : AchievementData
{
    protected override bool UnlockCustomRequirementCheck()
    {
        var least = AchievementSecondVariableAmount;
        var player = BattleHandler.Instance.PlayerEffects?.IsAfflictionActiveGetAmount() >= least ? 1 : 0;
        var enemies = CurrentCorruptedAnimals.Instance.GetEnemiesWithAtLeastXAfflictionAmount(least);
        var sentinels = CurrentCompanions.Instance.GetCompanionsWithAtLeastXAfflictionAmount(least);
        return player + enemies + sentinels >= AchievementVariableAmount;
    }
}

/// <summary>For a boss that falls in the first turn.</summary>
public sealed class StellarHasteAchievementData : AchievementData
{
    protected override bool UnlockCustomRequirementCheck() => PlayerRunData.Instance.CurrentBattle is { BattleTurnCounter: 1 };
}
