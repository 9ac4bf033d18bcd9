namespace Ondrel;

/// <summary>The scene of a node that gives something without a battle.</summary>
public sealed class RewardSetup : BattleSceneSetup
{
    public VoidEvent OnDisableTurnCounterText { get; } = new();

    public override void SetupScene()
    {
        base.SetupScene();
        OnDisableTurnCounterText.Raise();
        var states = GameStateManager.Instance;
        states.SetPlayerRewardStateState();
        MapHandler.Instance.CurrentReward?.SpawnRewardProp();
        InvokeAlternatives.InvokeNowOrLater(
            GameplayHandler.Instance.DisableRewardsAnimation ? 0 : .5f,
            states.SetEndOfBattleStateWithQueueLockFalse
        );
    }
}
