namespace Ondrel;

/// <summary>One chest stands in for all others, and for the dice that battles offer.</summary>
public sealed class OnlySpecificChestRunModifier : RunModifier
{
    public required DiceClearingReward DiceClearingReward { get; init; }

    /// <summary>Named in the description.</summary>
    public required DiceTier DiceTier { get; init; }

    /// <summary>What a draft offers.</summary>
    public DiceReward FirstOffer => (DiceReward)DiceClearingReward.Rewards[0];

    protected override string DescriptionKey => "OnlySpecificChestRunModifierBase";

    public override void Initialize() => Hooks.OnlySpecificChestRunModifier = this;

    public override string GetLocalizedDescription() => SmartText.Format(LocalizedDescription, DiceTier.GetDieInSentence());

    /// <summary>
    /// One or two offers of dice, which stand side by side, become the chest's first two. Of more, only the first changes.
    /// </summary>
    public IReadOnlyList<Reward> GetBattleModifiedRewards(IReadOnlyList<Reward> rewards)
    {
        var offers = rewards.Count(static reward => reward is DiceReward);
        if (offers == 0)
            return rewards;
        List<Reward> changed = [.. rewards];
        var first = changed.FindIndex(static reward => reward is DiceReward);
        var second = DiceClearingReward.Rewards.ElementAtOrDefault(1);
        changed[first] = FirstOffer;
        if (offers == 1 && second is not null)
            changed.Insert(first, second);
        else if (offers == 2 && second is not null)
            changed[first + 1] = second;
        else if (offers == 2)
            changed.RemoveAt(first + 1);
        return changed;
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(DiceClearingReward.Rewards is [DiceReward, ..], "The chest begins with an offer of dice", nameof(DiceClearingReward));
    }
}
