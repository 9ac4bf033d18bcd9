/*
 * Keeps the length of a win streak together with the two levels it was won on. The class serves
 * both as the running streak, which a victory raises or restarts and a defeat sets to 0, and as
 * the record, which takes over the running length once that is at least as long. Loading fills the
 * three members from the entry, and Clear supplies what the entry lacks, so a change works on the
 * entry loaded just before it.
 */
namespace Tallbrook;

/// <summary>Victories in a row on one and the same pair of levels.</summary>
public sealed class AnomalyAndOndrelWinStreakCountStatistics : StatisticsData
{
    private const int NoStreakYet = -1;

    public int WinStreakAmount { get; private set; }

    public int CurrentAnomalyLevelForWinStreak { get; private set; }

    public int CurrentOndrelLevelForWinStreak { get; private set; }

    private static DifficultyLevels Ladders => DifficultyLevels.Instance;

    public override string GetValue() => IsHidden() || WinStreakAmount == NoStreakYet ? "" : $"{WinStreakAmount}";

    public override string GetCustomName() =>
        WinStreakAmount == NoStreakYet ? Texts.GetLocalizedQuestionMarkSixTimes() : base.GetCustomName();

    public override void Clear()
    {
        // A missing entry gives -1, shown as no value under a name of question marks; an entry
        // that merely lacks the member gives 0. This relies on the base class setting
        // JsonValueSerialized before it calls Clear.
        WinStreakAmount = JsonValueSerialized == "" ? NoStreakYet : 0;
        CurrentAnomalyLevelForWinStreak = 0;
        CurrentOndrelLevelForWinStreak = -1;
    }

    public int GetCurrentWinStreak(string characterName)
    {
        LoadStatisticsData(characterName);
        return WinStreakAmount;
    }

    public void VictoryCheckCurrentAnomalyAndOndrelWinStreak(string characterName, PlayerData playerData, int currentOndrelLevel)
    {
        ChangeEntry(characterName, CountVictory);
        ChangeEntry(AllCharacters, CountVictory);

        void CountVictory()
        {
            var anomalyLevel = playerData.CurrentRunAnomalyLevel;
            // From a streak of 3 on levels 2 and 0, a win on the same pair gives 4, and one on 3
            // and 0 starts again at 1. Max lifts the -1 of a missing entry to 0, so that its first
            // win counts as 1.
            if (IsSame(anomalyLevel, CurrentAnomalyLevelForWinStreak) && IsSame(currentOndrelLevel, CurrentOndrelLevelForWinStreak))
                WinStreakAmount = Math.Max(WinStreakAmount, 0) + 1;
            else
                Set(1, anomalyLevel, currentOndrelLevel);
        }

        // Before a ladder opens, runs are as they are on its level 0.
        static bool IsSame(int level, int other) => Math.Max(level, 0) == Math.Max(other, 0);
    }

    /// <summary>A streak that only equals the record takes its place too, with its own levels.</summary>
    public void VictoryCheckHighestAnomalyAndOndrelWinStreak(
        string characterName,
        PlayerData playerData,
        int currentWinStreak,
        int currentOndrelLevel
    )
    {
        // Gives -1 for a missing entry, so a first streak passes. It also loads the entry that is
        // overwritten and saved below.
        var record = GetCurrentWinStreak(characterName);
        if (currentWinStreak < record)
            return;
        Set(currentWinStreak, playerData.CurrentRunAnomalyLevel, currentOndrelLevel);
        SaveStatisticsData(characterName);
    }

    /// <summary>
    /// The levels stay, yet the next victory gives 1 whether they match or not.
    /// </summary>
    public void DefeatClearCurrentWinStreak(string characterName) => ChangeBothEntries(characterName, () => WinStreakAmount = 0);

    protected override void SerializeValue(KeyStore data)
    {
        // The member names are the keys in the stored entry, so renaming a property would lose its
        // saved values.
        data.Set(nameof(WinStreakAmount), WinStreakAmount);
        data.Set(nameof(CurrentAnomalyLevelForWinStreak), CurrentAnomalyLevelForWinStreak);
        data.Set(nameof(CurrentOndrelLevelForWinStreak), CurrentOndrelLevelForWinStreak);
    }

    protected override void DeserializeValue(KeyStore data) =>
        Set(
            Read(data, nameof(WinStreakAmount), WinStreakAmount, SaveSystem.MostCounted),
            Read(data, nameof(CurrentAnomalyLevelForWinStreak), CurrentAnomalyLevelForWinStreak, Ladders.AnomalyLevel.HiddenLevel),
            Read(data, nameof(CurrentOndrelLevelForWinStreak), CurrentOndrelLevelForWinStreak, Ladders.OndrelLevel.HiddenLevel)
        );

    /// <summary>-1 is each member's way to say that there is none.</summary>
    private static int Read(KeyStore data, string member, int missing, int most) => Math.Clamp(data.Get(member, missing), -1, most);

    private void Set(int amount, int anomalyLevel, int ondrelLevel)
    {
        WinStreakAmount = amount;
        CurrentAnomalyLevelForWinStreak = anomalyLevel;
        CurrentOndrelLevelForWinStreak = ondrelLevel;
    }
}
