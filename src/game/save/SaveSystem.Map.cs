namespace Ondrel;

/// <summary>Where the player is on the map, and the way there. The map itself is built again from the seed.</summary>
public sealed partial class SaveSystem
{
    private const string MapPlayerTrackerKey = "MapPlayerTrackerSave",
        MapHistoryKey = "MapHistorySave",
        RepeatedEventsKey = "repeatedEvents",
        RedrawnEventsKey = "RedrawnEventsSave";

    /// <summary>A continued run goes on inside the current node instead of on the map.</summary>
    public SavedValue<bool> OnBattle => InGame("OnBattleSave", missing: false);

    public SavedValue<bool> PassedSentinelShop => InGame("PassedTroughSentinelShopFirstTime", missing: false);

    private static MapHandler Map => MapHandler.Instance;

    public void SaveMapPlayerTracker(bool savingFeedback, bool saveAndStoreCache) =>
        WithSign(savingFeedback, () => SaveKey(MapPlayerTrackerKey, Map.MapPlayerTracker, saveAndStoreCache));

    public void SaveMapPlayerTrackerRepeatedEvents()
    {
        SaveMapPlayerTracker(savingFeedback: true, saveAndStoreCache: false);
        SaveRepeatedEvents(saveAndStoreCache: false);
    }

    public void SaveRepeatedEvents(bool saveAndStoreCache)
    {
        SaveRedrawnEvents();
        SaveKey(RepeatedEventsKey, RepeatedEventsList.Instance.Data, saveAndStoreCache);
    }

    /// <summary>Not before a node is over: a run that goes on inside the node must draw the same event again.</summary>
    public void SaveRedrawnEvents() => SaveKey(RedrawnEventsKey, RepeatedEventsList.Instance.Redrawn);

    public void SaveMapHistory(bool saveAndStoreCache) => SaveKey(MapHistoryKey, Map.MapHistory.AreaDatas, saveAndStoreCache);

    public void LoadMapPlayerTrackerAndMapHistoryAndRepeatedEvents()
    {
        LoadMapPlayerTracker();
        LoadMapHistory();
        LoadRepeatedEvents();
    }

    /// <summary>Nobody is inside a place before the first.</summary>
    public void LoadMapPlayerTracker()
    {
        Map.MapPlayerTracker = FindSavedPlace();
        if (Map.IsStartingNewArea && OnBattle.Load())
            OnBattle.Save(value: false);
    }

    public void LoadRepeatedEvents()
    {
        var events = RepeatedEventsList.Instance;
        events.Data = LoadKey(RepeatedEventsKey, new RepeatedEventsList.EventNames());
        events.Redrawn = LoadKey(RedrawnEventsKey, new RepeatedEventsList.EventNames());
    }

    public void LoadMapHistory() => Map.MapHistory.AreaDatas = LoadKey(MapHistoryKey, Map.MapHistory.AreaDatas);

    /// <summary>If the place itself can't be read, the way there still tells it.</summary>
    private MapPlayerTracker FindSavedPlace() => LoadKey(MapPlayerTrackerKey, LoadKey(MapHistoryKey, new AreaDatas()).FindLastPlace());
}
