/*
 * Turns the state of a finished run into lifetime statistics and one entry of the run history.
 * SaveRunStats is the way in: it counts a victory with its ending, or a defeat, then what is
 * counted for either outcome, and at last appends the entry built from the live game objects.
 * Statistics are assets found by name that hold one loaded entry at a time, so the helpers load,
 * change and save an entry in one go. A second call would count the run again, so it belongs once
 * at the end, while player, dice and map still hold that run.
 */
using System.Globalization;
using Tallbrook;
using static Ondrel.RunStatsData;
using static Tallbrook.StatisticsData;

namespace Ondrel;

/// <summary>
/// Records a run that has ended or was given up, in the statistics and in the history. The caller has it written to the disk.
/// </summary>
public sealed class SaveRunStatsComponent
{
    public static SaveRunStatsComponent Instance => World.Current.Get<SaveRunStatsComponent>();

    private static SaveSystem Saves => SaveSystem.Instance;

    private static PlayerData Player => PlayerData.Instance;

    private static string CharacterName => Player.CurrentCharacter.CharacterName;

    private static float RunSeconds => (float)PlayerRunData.Instance.RunTotalTime;

    private static AnomalyAndOndrelWinStreakCountStatistics CurrentLevelStreak =>
        AssetsReference.Asset<AnomalyAndOndrelWinStreakCountStatistics>("CurrentAnomalyAndOndrelWinStreak");

    /// <summary>
    /// The first match wins, so a daily run with mods enabled is recorded as DailyRun. Without a
    /// game controller neither pattern matches, which gives None.
    /// </summary>
    private static RunTypeEnum RunType =>
        GameController.Instance switch
        {
            { IsDailyRun: true } => RunTypeEnum.DailyRun,
            { IsModEnabled: true } => RunTypeEnum.ModdedRun,
            _ => RunTypeEnum.None,
        };

    /// <param name="ondrelVictory">A victory would be one over the goddess, not one that ends at the gate of her heart.</param>
    public void SaveRunStats(bool victory, int runScoreXP, bool ondrelVictory, int currentOndrelLevel)
    {
        if (victory)
        {
            CountVictory(currentOndrelLevel);
            CountEnding(ondrelVictory ? "OndrelPurified" : "OndrelHeartReached", runScoreXP);
        }
        else
            CountDefeat();
        CountRun();

        // The history is written whole, and no screen may have loaded it yet.
        Saves.LoadRunStats();
        RunStatsData.Instance.Append(BuildEntry(victory, runScoreXP, currentOndrelLevel));
        Saves.SaveRunStats();
    }

    private static void CountVictory(int ondrelLevel)
    {
        Add("TotalVictory", 1);
        Add("CurrentWinStreak", 1);
        // Needs the current streak raised first, since a record moves only when it is exactly one
        // behind: a record of 4 follows a streak of 5, while a record of 7 stays. Each entry is
        // compared with its own streak.
        foreach (var entry in (ReadOnlySpan<string>)[AllCharacters, CharacterName])
            Count("HighestWinStreak").AddAndSaveIfNewValueIsEqualValue(entry, 1, Count("CurrentWinStreak").GetCurrentValue(entry));

        CurrentLevelStreak.VictoryCheckCurrentAnomalyAndOndrelWinStreak(CharacterName, Player, ondrelLevel);
        var bestLevelStreak = AssetsReference.Asset<AnomalyAndOndrelWinStreakCountStatistics>("HighestAnomalyAndOndrelWinStreak");
        // The current streaks already include this victory, and each is held against the record of
        // the same entry. Current and highest are separate assets, so loading one leaves the
        // other's entry in place.
        foreach (var entry in (ReadOnlySpan<string>)[CharacterName, AllCharacters])
            bestLevelStreak.VictoryCheckHighestAnomalyAndOndrelWinStreak(
                entry,
                Player,
                CurrentLevelStreak.GetCurrentWinStreak(entry),
                ondrelLevel
            );

        // Added before the average is set, because that is worked out from the stored entries of
        // its linked totals and is not given this run's pool.
        Add("TotalDicePool", PlayerDiceHolder.Instance.DicePool.GetDicesAmount());
        AssetsReference
            .Asset<VictoryDicePoolSizeAverageStatistics>(nameof(VictoryDicePoolSizeAverageStatistics))
            .SetVictoryDicePoolSizeAverage(CharacterName);
    }

    /// <summary>Each of the two ways to win has five statistics of its own, which have the ending in their names.</summary>
    private static void CountEnding(string ending, int score)
    {
        // Count and total time are saved before the average at the end, which divides the stored
        // entries of its linked statistics. Fastest time and highest score are kept for the
        // character alone, while the sums also go to the entry of all characters.
        Add($"Total{ending}Victory", 1);
        Timer($"Fastest{ending}Victory").SetLowerValueAndSave(CharacterName, RunSeconds);
        Count($"HighestScore{ending}Victory").SetHighestValueAndSave(CharacterName, score);
        Timer($"TotalTimeVictory{ending}").AddAndSave(CharacterName, RunSeconds);
        AssetsReference.Asset<VictoryTimeAverageStatistics>($"VictoryTimeAverage{ending}").SetVictoryAverageTime(CharacterName);
    }

    private static void CountDefeat()
    {
        Add("TotalDeaths", 1);
        // Resets the entry of all characters as well, so a defeat with one character also ends the
        // streak that runs across characters.
        Count("CurrentWinStreak").SetValueAndSave(CharacterName, 0);
        CurrentLevelStreak.DefeatClearCurrentWinStreak(CharacterName);
    }

    private static void CountRun()
    {
        Timer("TotalPlaytime").AddAndSave(CharacterName, RunSeconds);
        Count("HighestPurification").SetHighestValueAndSave(CharacterName, Player.HighestPurification);
        foreach (var tier in (ReadOnlySpan<string>)[DiceTier.Safe, DiceTier.Balanced, DiceTier.Risky])
            AssetsReference.Asset<DiceTierCountStatistics>($"{tier}DiceTierPicked").AddAndSaveDiceTier(CharacterName);
        Add("StarBlessingPicked", PlayerCurrentOmens.Instance.GetStarBlessingsAmount());
        Add("BlackHoleBlessingPicked", PlayerCurrentOmens.Instance.GetBlackHoleBlessingsAmount());
        Add("DiceFacesForged", Player.DiceFacesForgedAmount);
        Add("DiceDestroyed", Player.DiceDestroyedAmount);
        Add("DiceDuplicated", Player.DiceDuplicatedAmount);
        Add("VirtuesUsed", Player.VirtuesUsedAmount);
        // A sentinel whose CompanionLevel is 0 still counts as 1: two of them at 0 and 2 add 1 + 3
        // = 4.
        Add("SentinelLevelSummed", CurrentCompanions.Instance.RuntimeCompanions.Sum(static sentinel => sentinel.CompanionLevel + 1));
        Add("HeartsSacrificedOnShrine", PlayerScoreXPData.Instance.HeartsSacrificedCounter);
    }

    private static RunData BuildEntry(bool victory, int runScoreXP, int ondrelLevel)
    {
        // TotalHours runs on past a day, where Hours would start again at 0: 90,000 seconds become
        // "25h 0m 0s".
        var time = TimeSpan.FromSeconds(RunSeconds);
        return new()
        {
            PlayedDate = DateTime.Now.ToString("dd-MM-yyyy - HH:mm", CultureInfo.InvariantCulture),
            RunTime = $"{(int)time.TotalHours}h {time.Minutes}m {time.Seconds}s",
            Character = CharacterName,
            WinLose = victory ? RunData.Victory : RunData.Defeat,
            Path = BuildPath(MapHandler.Instance.MapHistory.VisitedArea),
            Blessings = Saves.GetOmenSaves().ConvertAll(static blessing => blessing.OmenDataName),
            Sentinels = Saves.GetRuntimeCompanionSaveList(),
            DiceInventorySave = Saves.GetDiceInventorySave(),
            RunScoreXP = runScoreXP,
            AnomalyLevel = Player.CurrentRunAnomalyLevel,
            OndrelLevel = ondrelLevel,
            RuneSaves = RuneSaves.Of(PlayerCurrentRunes.Instance.Runes),
            ModifiersList = RunModifiersHandler.Instance.ActiveRunModifiers.ConvertAll(static modifier => modifier.Name),
            RunType = RunType,
        };
    }

    private static List<string> BuildPath(List<AreaData> visitedArea) =>
        [.. visitedArea.SelectMany(static area => area.VisitedNodes).Select(static node => node.InfoNode)];

    /// <summary>
    /// Changes two entries, that of all characters and the current character's, each loaded and
    /// saved on its own.
    /// </summary>
    private static void Add(string statistic, int amount) => Count(statistic).AddAndSave(CharacterName, amount);

    private static CountStatistics Count(string name) => AssetsReference.Asset<CountStatistics>(name);

    private static TimerStatistics Timer(string name) => AssetsReference.Asset<TimerStatistics>(name);
}
