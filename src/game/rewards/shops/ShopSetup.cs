/*
 * Starts a shop node: after the base set-up it raises the turn counter event and enters the reward
 * state, then GetReward opens the shop, so CurrentReward must be set beforehand.
 */
namespace Ondrel;

/// <summary>The scene of a shop node.</summary>
public sealed class ShopSetup : BattleSceneSetup
{
    public VoidEvent OnDisableTurnCounterText { get; } = new();

    public override void SetupScene()
    {
        base.SetupScene();
        OnDisableTurnCounterText.Raise();
        GameStateManager.Instance.SetPlayerRewardStateState();
        MapHandler.Instance.CurrentReward!.GetReward();
    }

    /// <summary>Ondrel's Heart keeps its silence.</summary>
    protected override void PlayBGM()
    {
        if (!MapHandler.Instance.IsOnOndrelsHeart)
            base.PlayBGM();
    }
}
