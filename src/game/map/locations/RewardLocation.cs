namespace Ondrel;

/// <summary>A node that gives something without a battle. Run modifiers may put something else in its place.</summary>
public class RewardLocation : Location
{
    public required ClearingReward ClearingReward { get; init; }

    /// <summary>The place gives star shards.</summary>
    public bool GoldLocation { get; init; }

    public override NodeData GetNodeData()
    {
        // The event is drawn, and counts as met, even where it is not used.
        var adventure = Modifiers.MysteriousAdventureRunModifier?.GetCurrentEventLocation().GetNodeData();
        var isReplaced = GoldLocation || (ClearingReward is DiceClearingReward && Modifiers.TheChosenPool is not null);
        return adventure is not null && isReplaced ? adventure : new() { NodeEnum = NodeEnum.REWARD, Reward = GetClearingReward().Name };
    }

    public virtual ClearingReward GetClearingReward()
    {
        var onlyChest = Modifiers.OnlySpecificChestRunModifier?.DiceClearingReward;
        if (ClearingReward is DiceClearingReward)
            return Modifiers.TheChosenPool?.RewardToChangeOnMap ?? onlyChest ?? ClearingReward;
        if (GoldLocation && Modifiers is { StellarHeritageRunModifier: { } heritage, TheChosenPool: null })
            return onlyChest ?? heritage.DiceClearingRewards.PickRandom(seeded: true);
        return ClearingReward;
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(ClearingReward is not { Data: null }, $"Its node needs a {ClearingReward?.Name}View", nameof(ClearingReward));
    }
}

/// <summary>A shrine, which a run modifier or the anomaly may have broken.</summary>
public sealed class ShrineRewardLocation : RewardLocation
{
    public required ClearingReward BrokenShrineClearingReward { get; init; }

    public override ClearingReward GetClearingReward() =>
        Modifiers.HeartModificationRunModifier?.BrokenShrineClearingReward
        ?? (DifficultyLevels.Instance.AnomalyLevel.IsBrokenShrinesDifficultyLevelActive() ? BrokenShrineClearingReward : ClearingReward);
}
