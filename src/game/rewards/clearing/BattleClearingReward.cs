/*
 * Rewrites the battle's stored rewards each time they are asked for. GetRewards passes the list
 * through the run's modifiers, each step working on what the one before left, and caches nothing.
 * The base class indexes the result with its cursor, so the answer has to keep its order and
 * length while the rewards are being given.
 */
namespace Ondrel;

/// <summary>The rewards of a battle, as the run's modifiers and ladders rewrite them.</summary>
public sealed class BattleClearingReward : ClearingReward
{
    private bool AreHeartsWithheld =>
        RunModifiersManager.Instance.RestlessJourneyRunModifier is not null
        || this == MapHandler.Instance.CorruptedOracleBattleReward
            && DifficultyLevels.Instance.OndrelLevel.IsDontRecoverHeartsDifficultyLevelActive();

    public override IReadOnlyList<Reward> GetRewards()
    {
        var modifiers = RunModifiersManager.Instance;
        var rewards = Rewards;
        rewards = modifiers.OnlySpecificChestRunModifier?.GetBattleModifiedRewards(rewards) ?? rewards;
        // Builds a new list, so the stored Rewards stay whole for the next call.
        if (AreHeartsWithheld)
            rewards = [.. rewards.Where(static reward => reward is not RecoverAllHeartsReward)];
        foreach (var path in modifiers.BlessedPathRunModifier)
            rewards = path.GetBattleModifiedRewards(rewards);
        return modifiers.TheChosenPool?.GetBattleModifiedRewards(rewards, isBoss: this == MapHandler.Instance.BossBattleReward) ?? rewards;
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(Rewards.All(static reward => reward.Preview is not null), "The victory panel needs a preview of each", nameof(Rewards));
        // Two equal entries of a reward named X need a text XMultiple as well.
        foreach (var (reward, amount) in Rewards.CountBy(static reward => reward))
            if (amount > 1)
                check.HasText(reward.RewardName + "Multiple", nameof(Rewards));
    }
}
