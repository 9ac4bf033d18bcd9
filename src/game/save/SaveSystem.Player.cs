/*
 * Writes and restores the player's part of a run. SavePlayerRun gathers the time, the saved
 * members of Player and Score, the character, the score items and a few single keys; LoadPlayerRun
 * reads them back and limits values that depend on one another. LoadRunData calls it after loading
 * the map and after checking that the character can be found. The small save methods refresh one
 * key between full saves.
 */
namespace Ondrel;

/// <summary>The player in a run: character, hearts, star shards, and what is counted along the way.</summary>
public sealed partial class SaveSystem
{
    public const string GoldKey = "CurrentGoldSave",
        SentinelVisitsKey = "SentinelShopRewardTimesVisitedSave",
        ShardsSpentKey = "StarShardsSpentAmountSave",
        RunWonKey = "RunWonSave";

    /// <summary>
    /// Saves on disk hold these strings: with one changed, its old value is no longer found.
    /// </summary>
    private const string CharacterKey = "CharacterSave",
        RunTimeKey = "LastRunTotalTimeSave",
        ActiveStarKey = "DuzuvCurrentActiveOrb",
        SentinelsCollectedKey = "VarideruvidivuzoCompanionsCollectedListSave",
        DailyRunKey = "IsDailyRunSave";

    /// <summary>In seconds. Its hours still fit into the clock.</summary>
    private const float LongestRun = 99 * 3600;

    /// <summary>Which of Duzuv's stars stands in front.</summary>
    public IntReference ActiveStarIndexIntReference => Constellation.Own.ActiveStarIndexIntReference;

    private static bool IsDuzuvPlayed => Player.CurrentCharacter.Name == "Duzuv";

    public void SavePlayerRun()
    {
        SaveLastRunTotalTime();
        SaveMembers(Player);
        // The flag makes the whole game due. Keys set further down still get into the same write,
        // since that waits for the end of the step.
        SaveCurrentCharacter(saveAndStoreCache: true);
        SaveScoreXPItemDatas();
        SaveMembers(Score);
        if (IsDuzuvPlayed)
            SaveKey(ActiveStarKey, ActiveStarIndexIntReference.Value);
        if (Player.SentinelsCollected is { Count: > 0 } collected)
            SaveKey(SentinelsCollectedKey, collected);
        SaveKey(DailyRunKey, GameController.Instance.IsDailyRun);
    }

    /// <summary>
    /// The map must be loaded first, because the lowest Ondrel level allowed here depends on
    /// whether the player is on the Heart.
    /// </summary>
    public void LoadPlayerRun()
    {
        LoadRunSeed();
        // A stored time of 400,000 seconds becomes 356,400, which is 99 hours.
        PlayerRunData.Instance.RunTotalTime = Math.Clamp(LoadKey(RunTimeKey, 0f), 0, LongestRun);
        LoadMembers(Player);
        // LoadMembers limits each number by its own range alone, so a pair can still disagree: 8
        // hearts with a maximum of 5 become 5.
        Player.CurrentPlayerHearts = Math.Min(Player.CurrentPlayerHearts, Player.CurrentPlayerMaxHearts);
        Player.CurrentRunAnomalyLevel = Math.Min(Player.CurrentRunAnomalyLevel, Ladders.AnomalyLevel.HiddenLevel);
        // Whoever is in the Heart has found it open.
        Player.CurrentRunOndrelLevel = Math.Clamp(
            Player.CurrentRunOndrelLevel,
            Map.IsOnOndrelsHeart ? 1 : CharacterProgression.NoLevel,
            Ladders.OndrelLevel.HiddenLevel
        );
        // Has to come before IsDuzuvPlayed is asked below, which looks at the current character.
        Player.CurrentCharacter = FindSavedCharacter() ?? Player.CurrentCharacter;
        LoadScoreXPItemDatas();
        LoadMembers(Score);
        if (IsDuzuvPlayed)
            ActiveStarIndexIntReference.SetValue(Math.Clamp(LoadKey(ActiveStarKey, 0), 0, OrbTemplates.Orbs.Count - 1));
        Player.DisableSentinelDiceTutorialRunWarning = IsSentinelTutorialWarningPlayed();
        Player.SentinelShopTutorialShowed = SentinelShopTutorialShowed.Load();
        // The same list object is emptied and refilled, and a null list stays null.
        Player.SentinelsCollected?.Clear();
        Player.SentinelsCollected?.AddRange(LoadKey<List<string>>(SentinelsCollectedKey, []));
        GameController.Instance.SetIsDailyRun(LoadKey(DailyRunKey, defaultValue: false));
    }

    /// <summary>
    /// Cast to float because LoadPlayerRun reads the key as one.
    /// </summary>
    public void SaveLastRunTotalTime() => SaveKey(RunTimeKey, (float)PlayerRunData.Instance.RunTotalTime);

    public void SaveGold(bool saveAndStoreCache) => SaveKey(GoldKey, Player.CurrentGold, saveAndStoreCache);

    public void SaveRunWon(bool saveAndStoreCache) => SaveKey(RunWonKey, Player.IsRunWon, saveAndStoreCache);

    public void SaveCurrentCharacter(bool saveAndStoreCache) => SaveKey(CharacterKey, Player.CurrentCharacter.Name, saveAndStoreCache);

    public void SaveSentinelShopRewardTimesVisitedSaveString() =>
        SaveKey(SentinelVisitsKey, Player.SentinelShopOrRewardTimesVisitedCounter);

    public void DeleteStarShardsSpentAmountSaveString() => DeleteKey(ShardsSpentKey);

    public void DeleteVarideruvidivuzoCompanionsCollectedListSaveString() => DeleteKey(SentinelsCollectedKey);

    /// <summary>
    /// Writes no key itself; the save follows with the next SavePlayerRun, if Duzuv is played.
    /// </summary>
    public void ResetActiveStarIndexIntReference() => ActiveStarIndexIntReference.SetValue(0);

    /// <summary>
    /// Null if no playable character bears the saved name, in which case LoadRunData refuses the
    /// run before changing anything.
    /// </summary>
    private Character? FindSavedCharacter()
    {
        var name = LoadKey(CharacterKey, "");
        return Characters.FirstOrDefault(character => character.Name == name);
    }

    /// <summary>An empty list is never written, so the last run's would come back with the new run.</summary>
    private void ForgetSentinelsOfLastRun()
    {
        // A list with entries needs no delete, as SavePlayerRun overwrites the key.
        if (Player.SentinelsCollected is { Count: 0 })
            DeleteVarideruvidivuzoCompanionsCollectedListSaveString();
    }
}
