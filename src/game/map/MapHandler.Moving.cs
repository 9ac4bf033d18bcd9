namespace Ondrel;

/// <summary>From the map into a node, and from one area to the next.</summary>
public sealed partial class MapHandler
{
    private const int FramesUntilMapHides = 5;

    /// <summary>How often an event that the player can't have is drawn again, before one is looked for in order.</summary>
    private const int MostRedraws = 50;

    private Action? onLastNodeExit;
    private bool overrideSetBattleScene;

    /// <summary>False when the player leaves the map for a node.</summary>
    public BoolEvent OnToggleMap { get; } = new();

    /// <summary>The node's reward is given on the map itself.</summary>
    public VoidEvent OnGoToMapAlreadyOnMap { get; } = new();

    public BattleSetup BattleSetup { get; } = new();

    public EventSetup EventSetup { get; } = new();

    public RewardSetup RewardSetup { get; } = new();

    public ShopSetup ShopSetup { get; } = new();

    public TutorialSetup TutorialSetup { get; } = new();

    public ClearingReward? CurrentReward { get; private set; }

    public CustomEventSetup? CurrentCustomEventSetup { get; private set; }

    public BattleSceneSetup? CurrentBattleSceneSetup { get; private set; }

    public bool IsBattleSetup => CurrentBattleSceneSetup == BattleSetup;

    public bool IsEventSetup => CurrentBattleSceneSetup == EventSetup;

    public bool IsShopSetup => CurrentBattleSceneSetup == ShopSetup;

    public bool IsTutorialSetup => CurrentBattleSceneSetup == TutorialSetup;

    /// <summary>The player is in a shop, or may still go back to it.</summary>
    public bool IsShopVisited => onLastNodeExit is not null;

    public void OnResetToStartRunState()
    {
        Map.MapLevels.Clear();
        MapHistory.OnResetToStartRunState();
        MapPlayerTracker = new();
    }

    public void NodePressed(int nodeIndex, int areaLevelIndex)
    {
        var isNewLevel = areaLevelIndex != CurrentAreaLevelIndex;
        if (isNewLevel)
        {
            onLastNodeExit?.Invoke();
            onLastNodeExit = null;
        }
        MapPlayerTracker.CurrentNodeIndex = nodeIndex;
        MapPlayerTracker.CurrentAreaLevelIndex = areaLevelIndex;
        SetBattleScene();
        if (CurrentReward is { DontGoToBattleScene: true } reward)
        {
            reward.ResetRewardsCounter();
            reward.GetReward();
            OnGoToMapAlreadyOnMap.Raise();
        }
        else
            ExitMap();
        if (!isNewLevel)
            return;
        Saves.SaveLastRunTotalTime();
        Saves.SaveMapPlayerTracker(savingFeedback: true, saveAndStoreCache: true);
    }

    /// <summary>Chooses the set-up, the reward and the event of the current node.</summary>
    public void SetBattleScene()
    {
        if (overrideSetBattleScene)
            return;
        var node = CurrentNodeData;
        if (node.Reward != "")
            CurrentReward = ClearingRewardsList.Instance.GetClearingReward(node.Reward);
        CurrentBattleSceneSetup = node.NodeEnum switch
        {
            NodeEnum.EVENT or NodeEnum.NOTRANDOMEVENT => EventSetup,
            NodeEnum.REWARD => RewardSetup,
            NodeEnum.SHOP => ShopSetup,
            _ => BattleSetup,
        };
        if (!IsEventSetup)
            return;
        CurrentReward = NormalBattleReward;
        CurrentCustomEventSetup = CustomEventSetupsList.Instance.GetCustomEventSetups(node.Event);
        if (CurrentCustomEventSetup?.CheckConditionToBeSelected() == false)
            RedrawEvent(node);
    }

    /// <summary>The boss has fallen. Beyond the Heart there is only the Heart.</summary>
    public void ResetMapToNewArea()
    {
        AnalyticsManager.StarShardsPerAreaAnalytics(endOfBattleStateCalling: false);
        MapPlayerTracker = new() { CurrentAreaIndex = Math.Min(CurrentAreaIndex + 1, OndrelsHeartIndex) };
        RepeatedEventsList.Instance.Redrawn.Value.Clear();
        // The events are saved as they are before the map draws its own: a continued run draws the same ones again.
        Saves.SaveMapPlayerTrackerRepeatedEvents();
        MapHistory.SetupNextAreaAndSaveMapHistory();
        PopulateMap();
        if (IsOnOndrelsHeart)
            Ladders.AnomalyLevel.UnsubscribeDifficultyLevelEveryXTurnsEffect();
    }

    public void SetClearingReward(ClearingReward? clearingReward, bool goToEndOfBattleState)
    {
        clearingReward?.ResetRewardsCounter();
        CurrentReward = clearingReward;
        if (goToEndOfBattleState)
            GameStateManager.Instance.SetEndOfBattleStateWithQueueLockFalse();
    }

    public void ResetCurrentRewardCounter()
    {
        if (CurrentReward is not null)
            CurrentReward.ResetRewardsCounter();
        else
            Debug.LogFormat(
                "Trying to reset Current Reward counter and Current Reward is null. Seed {0}, CurrentNodeIndex {1}, CurrentAreaLevelIndex {2}, CurrentAreaIndex {3}, Reward {4}",
                PlayerRunData.Instance.GetSeed(),
                CurrentNodeIndex,
                CurrentAreaLevelIndex,
                CurrentAreaIndex,
                IsStartingNewArea ? "" : CurrentNodeData.Reward
            );
    }

    public void SetBattleSceneSetupToBattle() => CurrentBattleSceneSetup = BattleSetup;

    public void SetBattleSceneSetupToReward() => CurrentBattleSceneSetup = RewardSetup;

    public void SetTutorialSetup() => CurrentBattleSceneSetup = TutorialSetup;

    /// <summary>While set, every node keeps the set-up, the event and the reward that are chosen now.</summary>
    public void SetOverrideSetBattleScene(bool value) => overrideSetBattleScene = value;

    public void SetEventDebug(CustomEventSetup customEventSetup)
    {
        overrideSetBattleScene = true;
        CurrentReward = NormalBattleReward;
        CurrentBattleSceneSetup = EventSetup;
        CurrentCustomEventSetup = customEventSetup;
    }

    /// <summary>Done once, when the player enters a node of another level: until then a shop can be visited again.</summary>
    public void AddOnLastShopNodeExit(Action action) => onLastNodeExit += action;

    private void ExitMap()
    {
        Saves.OnBattle.Save(value: true);
        if (InputManager.Instance.IsJoystickBeingUsed)
            InputManager.Instance.IsJoystickInteractionEnabled = false;
        Debug.Log("Exiting from map!");
        RoutineHost.Instance.InvokeAfterMultipleFrames(FramesUntilMapHides, () => OnToggleMap.Raise(false));
        CurrentBattleSceneSetup!.SetupScene();
    }

    /// <summary>The player lacks what the node's event needs. Where the area has no event that would do, the node has none.</summary>
    private void RedrawEvent(NodeData node)
    {
        var location = CurrentArea.AreaLevels.SelectMany(static level => level.Locations).OfType<EventLocation>().FirstOrDefault();
        if (location is null)
            return;
        SeedArea();
        var drawn = Enumerable.Range(0, MostRedraws).Select(_ => location.Redraw());
        var listed = location
            .EventRarityDatas.EventRarityDataList.Where(static band => !band.IsAmbush)
            .SelectMany(static band => band.CustomEventSetups);
        CurrentCustomEventSetup = drawn.Concat(listed).FirstOrDefault(static setup => setup.CheckConditionToBeSelected());
        if (CurrentCustomEventSetup is null)
            Debug.Log($"The player can have no event of {location.Name}.");
        else
            node.Event = CurrentCustomEventSetup.Name;
    }
}
