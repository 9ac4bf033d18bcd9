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
        rewards = modifiers.BlessedPathRunModifier?.GetBattleModifiedRewards(rewards) ?? rewards;
        return modifiers.TheChosenPool?.GetBattleModifiedRewards(rewards) ?? rewards;
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(Rewards.All(static reward => reward.Preview is not null), "The victory panel needs a preview of each", nameof(Rewards));
    }
}
