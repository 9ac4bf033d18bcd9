namespace Ondrel;

/// <summary>The player in a run: character, hearts, star shards, and what is counted along the way.</summary>
public sealed partial class SaveSystem
{
    private const string CharacterKey = "CharacterSave",
        RunTimeKey = "LastRunTotalTimeSave",
        HeartsKey = "CurrentHeartsSave",
        MaxHeartsKey = "CurrentMaxHeartsSave",
        GoldKey = "CurrentGoldSave",
        SentinelVisitsKey = "SentinelShopRewardTimesVisitedSave",
        DestroysBoughtKey = "DestroyDiceShopItemBoughtCounterSave",
        DuplicatesBoughtKey = "DuplicateDiceShopItemBoughtSave",
        HeartsSacrificedKey = "HeartsSacrificedCounterSave",
        HeartsLostKey = "HeartsLostOnBattleCounterSave",
        RunAnomalyKey = "CurrentRunAnomalyLevelSave",
        RunOndrelKey = "CurrentRunOndrelLevelSave",
        ActiveStarKey = "DuzuvCurrentActiveOrb",
        HighestPurificationKey = "HighestPurification",
        FacesForgedKey = "DiceFacesForgedAmount",
        DiceDestroyedKey = "DiceDestroyedAmount",
        DiceDuplicatedKey = "DiceDuplicatedAmount",
        VirtuesUsedKey = "VirtuesUsedAmount",
        ShardsSpentKey = "StarShardsSpentAmountSave",
        SentinelsCollectedKey = "VarideruvidivuzoCompanionsCollectedListSave",
        DailyRunKey = "IsDailyRunSave",
        RunWonKey = "RunWonSave";

    /// <summary>In seconds. Its hours still fit into the clock.</summary>
    private const float LongestRun = 99 * 3600;

    /// <summary>Which of Duzuv's stars stands in front.</summary>
    public IntReference ActiveStarIndexIntReference => Constellation.Own.ActiveStarIndexIntReference;

    private static bool IsDuzuvPlayed => Player.CurrentCharacter.Name == "Duzuv";

    /// <summary>The different sentinels that the run has had; none once their achievement needs no more counting.</summary>
    private static List<string>? SentinelsCollected =>
        Player.VarideruvidivuzoAchievementData is var goal && !goal.IsUnlocked() ? goal.VarideruvidivuzoCompanionsCollectedList : null;

    public void SavePlayerRun()
    {
        SaveLastRunTotalTime();
        SaveKey(HeartsKey, Player.CurrentPlayerHearts);
        SaveKey(MaxHeartsKey, Player.CurrentPlayerMaxHearts);
        SaveGold(saveAndStoreCache: true);
        SaveSentinelShopRewardTimesVisitedSaveString();
        SaveKey(DestroysBoughtKey, Player.DestroyDiceShopItemBoughtCounter);
        SaveKey(DuplicatesBoughtKey, Player.DuplicateDiceShopItemBoughtCounter);
        SaveCurrentCharacter(saveAndStoreCache: true);
        SaveScoreXPItemDatas();
        SaveKey(HeartsSacrificedKey, Score.HeartsSacrificedCounter);
        SaveKey(HeartsLostKey, Score.HeartsLostOnBattleCounter);
        SaveKey(RunAnomalyKey, Player.CurrentRunAnomalyLevel);
        SaveKey(RunOndrelKey, Player.CurrentRunOndrelLevel);
        if (IsDuzuvPlayed)
            SaveKey(ActiveStarKey, ActiveStarIndexIntReference.Value);
        SaveKey(HighestPurificationKey, Player.HighestPurification);
        SaveKey(FacesForgedKey, Player.DiceFacesForgedAmount);
        SaveKey(DiceDestroyedKey, Player.DiceDestroyedAmount);
        SaveKey(DiceDuplicatedKey, Player.DiceDuplicatedAmount);
        SaveKey(VirtuesUsedKey, Player.VirtuesUsedAmount);
        SaveKey(ShardsSpentKey, Player.StarShardsSpentAmount);
        if (SentinelsCollected is { Count: > 0 } collected)
            SaveKey(SentinelsCollectedKey, collected);
        SaveKey(DailyRunKey, GameController.Instance.IsDailyRun);
        SaveRunWon(saveAndStoreCache: false);
    }

    public void LoadPlayerRun()
    {
        LoadRunSeed();
        PlayerRunData.Instance.RunTotalTime = Math.Clamp(LoadKey(RunTimeKey, 0f), 0, LongestRun);
        Player.CurrentPlayerMaxHearts = LoadKey(MaxHeartsKey, 1, least: 1, PlayerHearts.MostHearts);
        Player.CurrentPlayerHearts = LoadKey(HeartsKey, 1, least: 1, Player.CurrentPlayerMaxHearts);
        Player.CurrentGold = LoadKey(GoldKey, 0);
        Player.SentinelShopOrRewardTimesVisitedCounter = LoadKey(SentinelVisitsKey, 0);
        Player.DestroyDiceShopItemBoughtCounter = LoadKey(DestroysBoughtKey, 0);
        Player.DuplicateDiceShopItemBoughtCounter = LoadKey(DuplicatesBoughtKey, 0);
        Player.CurrentCharacter = FindSavedCharacter() ?? Player.CurrentCharacter;
        Player.OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase = LoadKey(SecondPhaseKey, defaultValue: false);
        Player.HiddenAnomalyLevelSecondBossPackageName = LoadKey(SecondBossKey, "");
        Player.HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss = LoadKey(FirstBossDefeatedKey, defaultValue: false);
        LoadAnomalyAndOndrelLevel();
        LoadScoreXPItemDatas();
        Score.HeartsSacrificedCounter = LoadKey(HeartsSacrificedKey, 0);
        Score.HeartsLostOnBattleCounter = LoadKey(HeartsLostKey, 0);
        Player.CurrentRunAnomalyLevel = LoadLevel(RunAnomalyKey, Ladders.AnomalyLevel);
        // Whoever is in the Heart has found it open.
        Player.CurrentRunOndrelLevel = Math.Max(LoadLevel(RunOndrelKey, Ladders.OndrelLevel), Map.IsOnOndrelsHeart ? 1 : NoLevel);
        if (IsDuzuvPlayed)
            ActiveStarIndexIntReference.SetValue(LoadKey(ActiveStarKey, 0, least: 0, OrbTemplates.Orbs.Count - 1));
        Player.HighestPurification = LoadKey(HighestPurificationKey, 0);
        Player.DiceFacesForgedAmount = LoadKey(FacesForgedKey, 0);
        Player.DiceDestroyedAmount = LoadKey(DiceDestroyedKey, 0);
        Player.DiceDuplicatedAmount = LoadKey(DiceDuplicatedKey, 0);
        Player.VirtuesUsedAmount = LoadKey(VirtuesUsedKey, 0);
        Player.StarShardsSpentAmount = LoadKey(ShardsSpentKey, 0);
        Player.DisableSentinelDiceTutorialRunWarning = IsSentinelTutorialWarningPlayed();
        Player.SentinelShopTutorialShowed = IsSentinelShopTutorialShowed();
        SentinelsCollected?.Clear();
        SentinelsCollected?.AddRange(LoadKey<List<string>>(SentinelsCollectedKey, []));
        GameController.Instance.SetIsDailyRun(LoadKey(DailyRunKey, defaultValue: false));
        Player.IsRunWon = LoadKey(RunWonKey, defaultValue: false);
    }

    public void SaveLastRunTotalTime() => SaveKey(RunTimeKey, (float)PlayerRunData.Instance.RunTotalTime);

    public void SaveGold(bool saveAndStoreCache) => SaveKey(GoldKey, Player.CurrentGold, saveAndStoreCache);

    public void SaveRunWon(bool saveAndStoreCache) => SaveKey(RunWonKey, Player.IsRunWon, saveAndStoreCache);

    public void SaveCurrentCharacter(bool saveAndStoreCache) => SaveKey(CharacterKey, Player.CurrentCharacter.Name, saveAndStoreCache);

    public void SaveSentinelShopRewardTimesVisitedSaveString() =>
        SaveKey(SentinelVisitsKey, Player.SentinelShopOrRewardTimesVisitedCounter);

    public void DeleteStarShardsSpentAmountSaveString() => DeleteKey(ShardsSpentKey);

    public void DeleteVarideruvidivuzoCompanionsCollectedListSaveString() => DeleteKey(SentinelsCollectedKey);

    public void ResetActiveStarIndexIntReference() => ActiveStarIndexIntReference.SetValue(0);

    private Character? FindSavedCharacter()
    {
        var name = LoadKey(CharacterKey, "");
        return Characters.FirstOrDefault(character => character.Name == name);
    }

    /// <summary>An empty list is never written, so the last run's would come back with the new run.</summary>
    private void ForgetSentinelsOfLastRun()
    {
        if (SentinelsCollected is { Count: 0 })
            DeleteVarideruvidivuzoCompanionsCollectedListSaveString();
    }
}
