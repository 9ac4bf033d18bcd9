/*
 * Puts the player into the reward state, spawns the node's prop and then hands over to the
 * end-of-battle state, at once or after half a second.
 */
namespace Ondrel;

/// <summary>The scene of a node that gives something without a battle.</summary>
public sealed class RewardSetup : BattleSceneSetup
{
    private const float SecondsBeforeRewards = .5f;

    public VoidEvent OnDisableTurnCounterText { get; } = new();

    public override void SetupScene()
    {
        base.SetupScene();
        OnDisableTurnCounterText.Raise();
        var states = GameStateManager.Instance;
        states.SetPlayerRewardStateState();
        var reward = MapHandler.Instance.CurrentReward;
        reward?.SpawnRewardProp();
        // A shrine stops before the handover, for its rewards are only named when a prayer is
        // chosen.
        if (reward is ShrineClearingReward)
            return;
        var isAtOnce = GameplayHandler.Instance.DisableRewardsAnimation || reward?.GetRewards() is [CompanionReward, ..];
        InvokeAlternatives.InvokeNowOrLater(isAtOnce ? 0 : SecondsBeforeRewards, states.SetEndOfBattleStateWithQueueLockFalse);
    }
}
