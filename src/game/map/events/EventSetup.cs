namespace Ondrel;

/// <summary>The scene of an event node.</summary>
public sealed class EventSetup : BattleSceneSetup
{
    public VoidEvent OnDisableTurnCounterText { get; } = new();

    /// <summary>An event opens its page, or begins to play on the stage.</summary>
    public VoidEvent OnEventBegun { get; } = new();

    public override void SetupScene()
    {
        base.SetupScene();
        OnDisableTurnCounterText.Raise();
        GameStateManager.Instance.SetPlayerRewardStateState();
        var setup = MapHandler.Instance.CurrentCustomEventSetup;
        if (
            setup
            is AmbushCustomEventSetup
                or RewardCustomEventSetup
                or VeduzuBattleCustomEventSetup
                or CorruptedChestBattleCustomEventSetup
        )
            setup.SetupScene();
        else
            SetupEvent(setup);
        // These have chosen their own.
        if (setup is not (AmbushCustomEventSetup or RewardCustomEventSetup or VeduzuBattleCustomEventSetup))
            base.PlayBGM();
    }

    /// <summary>Where there is no page to open, the player is led back to the map.</summary>
    public void SetupEvent(CustomEventSetup? customEventSetup)
    {
        OnEventBegun.Raise();
        if (customEventSetup is ButtonCustomEventSetup page)
        {
            EventsPanel.Take().Initialize(page);
            return;
        }
        Debug.LogMistake($"There is no event {MapHandler.Instance.CurrentNodeData.Event}.");
        // Not at once: the map is still on its way out.
        InvokeAlternatives.InvokeNowOrLater(1, static () => MapHandler.Instance.SetClearingReward(null, goToEndOfBattleState: true));
    }

    /// <summary>The event decides on its music once it is set up.</summary>
    protected override void PlayBGM() { }
}
