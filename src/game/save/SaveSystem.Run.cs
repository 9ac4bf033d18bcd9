namespace Ondrel;

/// <summary>A run as a whole: it is in the save exactly as long as its seed is.</summary>
public sealed partial class SaveSystem
{
    private const string RunSeedKey = "RunSeedSave",
        ScoreItemsKey = "ScoreXPItemDatasSave";

    /// <summary>Puts back what was saved before the last blow.</summary>
    private Action? undoVictory;

    /// <summary>The draft with which the run began is over.</summary>
    public SavedValue<bool> DiceDrafted => InGame("DiceDraftedStartOfTunRun", missing: false);

    private static PlayerData Player => PlayerData.Instance;

    private static PlayerScoreXPData Score => PlayerScoreXPData.Instance;

    /// <summary>Every run writes all of this as it begins, and stands in an area that it has reached.</summary>
    private bool IsRunWhole =>
        HasRunSeedKey()
        && HasKey<DiceInventorySave>(DiceInventoryKey)
        && HasKey<RuntimeCompanionSaveList>(CompanionsKey)
        && HasKey<RuntimeOmenDataSaves>(OmensKey)
        && FindSavedPlace().CurrentAreaIndex is >= 0 and <= MapHandler.OndrelsHeartIndex and var area
        && LoadKey(MapHistoryKey, new AreaDatas()).VisitedAreas.Count > area;

    public bool HasRunSeedKey() => HasKey<int>(RunSeedKey);

    public bool IsSavedRunWon() => HasRunSeedKey() && LoadKey(RunWonKey, defaultValue: false);

    public void SaveRunSeed(bool saveAndStoreCache) => SaveKey(RunSeedKey, PlayerRunData.Instance.GetSeed(), saveAndStoreCache);

    public void LoadRunSeed() => PlayerRunData.Instance.RunSeedIntReference.SetValue(LoadKey<int>(RunSeedKey));

    /// <summary>The run is over, and can't be continued. It leaves the disk in the one write that brings what it has earned.</summary>
    public void DeleteRunSeedSave(bool savingFeedback) => WithSign(savingFeedback, () =>
        {
            Cache.Remove(RunSeedKey);
            StoreCachedFile();
        });

    /// <summary>A new run takes the place of whatever run was saved.</summary>
    public void SaveRunData() =>
        WithSign(() =>
        {
            SaveRunSeed(saveAndStoreCache: false);
            SaveMapPlayerTracker(savingFeedback: false, saveAndStoreCache: false);
            SaveMapHistory(saveAndStoreCache: false);
            ForgetSentinelsOfLastRun();
            foreach (var key in (ReadOnlySpan<string>)[DiceInventoryKey, StandInDiceKey, CompanionsKey, OmensKey])
                Cache.Remove(key);
            SavePlayerAndBelongings();
            SaveRunes();
            StoreCachedFile();
        });

    public void SaveDiceInventoryCompanionOmenPlayerRun() =>
        WithSign(() =>
        {
            SavePlayerAndBelongings();
            StoreCachedFile();
        });

    /// <summary>The last boss has fallen.</summary>
    public void SaveVictory() => undoVictory = Cache.Undoable(SaveDiceInventoryCompanionOmenPlayerRun);

    public void SaveHeartLostInVictory() => undoVictory = Cache.Undoable(SaveDiceInventoryCompanionOmenPlayerRun) + undoVictory;

    /// <summary>The last blow has cost the last heart too: Continue begins the battle as if it had never been fought.</summary>
    public void TakeVictoryBack()
    {
        undoVictory?.Invoke();
        SaveRunWon(saveAndStoreCache: true);
    }

    public void SaveOmenAndGold() =>
        WithSign(() =>
        {
            SaveOmen();
            SaveGold(saveAndStoreCache: true);
        });

    /// <summary>
    /// Whatever the file names and the game doesn't have now is left out of play, but a run needs its character.
    /// </summary>
    /// <returns>False, with nothing changed, for a run that can't be restored.</returns>
    public bool LoadRunData()
    {
        if (!IsRunWhole || FindSavedCharacter() is null)
        {
            Debug.LogMistake($"The saved run of \"{LoadKey(CharacterKey, "")}\" can't be restored.");
            return false;
        }
        LoadMapPlayerTrackerAndMapHistoryAndRepeatedEvents();
        LoadPlayerRun();
        LoadDiceInventory();
        LoadCompanion();
        LoadOmen();
        LoadRunes();
        LoadRunModifiers();
        return true;
    }

    public void SaveScoreXPItemDatas()
    {
        var items = Score.ScoreXPItemDatasRuntime.ConvertAll(static item => new ScoreXPItemDataRuntimeSave(
            item.ScoreXPItemData.Name,
            item.ScoreXPItemAmount
        ));
        SaveKey(ScoreItemsKey, new ScoreXPItemDataRuntimeSaveList { ScoreXPItemDataRuntimeSave = items });
    }

    public void LoadScoreXPItemDatas()
    {
        Score.ScoreXPItemDatasRuntime.Clear();
        foreach (var save in LoadKey(ScoreItemsKey, new ScoreXPItemDataRuntimeSaveList()).ScoreXPItemDataRuntimeSave)
            if (ScoreXPItemDataList.GetScoreXPItemData(save.ScoreXPItemDataName) is { } item)
                Score.ScoreXPItemDatasRuntime.Add(new(item, save.ScoreXPItemAmount));
    }

    /// <summary>
    /// What the run was last saved with and the game lacks now, such as the die of a mod that was taken out, stays in its place
    /// in the save. It is back in play as soon as the mod is.
    /// </summary>
    /// <param name="present">What the run has now.</param>
    /// <param name="most">No more than so many have room in a run.</param>
    private static List<T> WithMissing<T>(List<T> lastSaved, List<T> present, Predicate<T> isMissing, int most = int.MaxValue)
    {
        foreach (var (place, save) in lastSaved.Index())
            if (present.Count < most && isMissing(save))
                present.Insert(Math.Min(place, present.Count), save);
        return present;
    }

    private void SavePlayerAndBelongings()
    {
        SavePlayerRun();
        SaveDiceInventory();
        SaveCompanion();
        SaveOmen();
    }
}
