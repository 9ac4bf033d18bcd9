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
}
