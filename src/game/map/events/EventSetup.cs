namespace Ondrel;

/// <summary>The scene of an event node. An event that has no pages yet leads straight back to the map.</summary>
public sealed class EventSetup : BattleSceneSetup
{
    public VoidEvent OnDisableTurnCounterText { get; } = new();

    public override void SetupScene()
    {
        base.SetupScene();
        OnDisableTurnCounterText.Raise();
        GameStateManager.Instance.SetPlayerRewardStateState();
        var setup = MapHandler.Instance.CurrentCustomEventSetup;
        if (setup is AmbushCustomEventSetup or RewardCustomEventSetup)
            setup.SetupScene();
        else
            SetupEvent(setup);
        if (setup is not AmbushCustomEventSetup)
            base.PlayBGM();
    }

    public void SetupEvent(CustomEventSetup? customEventSetup)
    {
        if (customEventSetup is null)
            Debug.Log($"There is no event {MapHandler.Instance.CurrentNodeData.Event}.");
        MapHandler.Instance.SetClearingReward(null, goToEndOfBattleState: true);
    }

    /// <summary>The event decides on its music once it is set up.</summary>
    protected override void PlayBGM() { }
}
