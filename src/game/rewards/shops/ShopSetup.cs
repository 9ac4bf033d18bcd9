namespace Ondrel;

/// <summary>The scene of a shop node.</summary>
public sealed class ShopSetup : BattleSceneSetup
{
    public override void SetupScene()
    {
        base.SetupScene();
        GameStateManager.Instance.SetPlayerRewardStateState();
        GameStateManager.Instance.SetEndOfBattleStateWithQueueLockFalse();
    }
}
