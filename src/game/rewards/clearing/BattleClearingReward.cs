namespace Ondrel;

/// <summary>The rewards of a battle, as the run's modifiers rewrite them.</summary>
public sealed class BattleClearingReward : ClearingReward
{
    public override IReadOnlyList<Reward> GetRewards()
    {
        var modifiers = RunModifiersManager.Instance;
        var rewards = Rewards;
        rewards = modifiers.OnlySpecificChestRunModifier?.GetBattleModifiedRewards(rewards) ?? rewards;
        rewards = modifiers.RestlessJourneyRunModifier?.GetBattleModifiedRewards(rewards) ?? rewards;
        foreach (var path in modifiers.BlessedPathRunModifier)
            rewards = path.GetBattleModifiedRewards(rewards);
        return modifiers.TheChosenPool?.GetBattleModifiedRewards(rewards, isBoss: this == MapHandler.Instance.BossBattleReward) ?? rewards;
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(Rewards.All(static reward => reward.Preview is not null), "The victory panel needs a preview of each", nameof(Rewards));
        foreach (var (reward, amount) in Rewards.CountBy(static reward => reward))
            if (amount > 1)
                check.HasText(reward.RewardName + "Multiple", nameof(Rewards));
    }
}
