namespace Ondrel;

/// <summary>What a node gives when it is cleared: rewards in their order, walked with a cursor.</summary>
[Kind("clearing_rewards")]
public class ClearingReward : DataAsset
{
    /// <summary>As the content lists them; the run may change them, see <see cref="GetRewards"/>.</summary>
    [Stored]
    public IReadOnlyList<Reward> Rewards { get; set; } = [];

    /// <summary>Stands in the scene while the rewards are given: a chest, a telescope, a shrine.</summary>
    public Template? RewardPropTemplate { get; init; }

    /// <summary>The first reward is given on the map itself.</summary>
    public bool DontGoToBattleScene { get; init; }

    /// <summary>The next reward to give. While one is on the screen, the cursor is already past it.</summary>
    public int RewardsCounter { get; private set; }

    /// <summary>The icon and the tooltip of a node that gives this reward: they have the reward's name, with "View" at the end.</summary>
    public NodeViewData? Data => World.Current.Assets.Find<NodeViewData>(Name + "View");

    public virtual IReadOnlyList<Reward> GetRewards() => Rewards;

    public void GetReward() => GetCurrentReward().GetReward();

    public void IncreaseRewardsCounter() => RewardsCounter++;

    public void DecreaseRewardsCounter() => RewardsCounter--;

    public void ResetRewardsCounter() => RewardsCounter = 0;

    /// <summary>Rewinds the cursor once all rewards are given.</summary>
    public bool IsAnyRewardLeft()
    {
        if (IsAnyRewardLeftWithoutResettingCounter())
            return true;
        ResetRewardsCounter();
        return false;
    }

    public bool IsAnyRewardLeftWithoutResettingCounter() => RewardsCounter != GetRewards().Count;

    public Reward GetCurrentReward() => GetRewards()[RewardsCounter];

    /// <summary>The reward after the one on the screen.</summary>
    public Reward? GetNextReward() => GetRewards().ElementAtOrDefault(RewardsCounter);

    /// <summary>The reward on the screen.</summary>
    public Reward? GetPreviousReward() => GetRewards().ElementAtOrDefault(RewardsCounter - 1);

    /// <summary>Of so many rewards that are the same as the one on the screen, that is the first, the second, …</summary>
    public (int Number, int Amount) CountAlike()
    {
        var rewards = GetRewards();
        var shown = GetPreviousReward();
        return (rewards.Take(RewardsCounter).Count(reward => reward == shown), rewards.Count(reward => reward == shown));
    }

    public void SpawnRewardProp()
    {
        if (RewardPropTemplate is not null)
            InitializeRewardProp(PoolHandler.Instance.GetObject(RewardPropTemplate));
    }

    protected virtual void InitializeRewardProp(SceneObject prop) { }

    protected static void CheckFigure(AssetCheck check, string figure, string field) =>
        check.That(Gallery.Shared.TryFind(figure) is not null, $"There is no figure {figure}", field);

    protected override void Check(AssetCheck check)
    {
        check.That(!Name.Contains(' '), "Maps name their rewards without blanks");
        check.That(!DontGoToBattleScene || Rewards.Count > 0, "On the map there must be a reward to give", nameof(DontGoToBattleScene));
    }
}
