namespace Tallbrook;

/// <summary>Words the label of a statistic that has more to say than its text.</summary>
[Kind("statistics_names")]
public abstract class StatisticsCustomName : DataAsset
{
    public abstract string GetCustomName(StatisticsData statisticsData);

    protected static string GetLocalizedString(string id) => LocalizationManager.Instance.GetLocalizedString(id);
}

/// <summary>Names the levels on which a streak was won.</summary>
public sealed class WinStreakCustomName : StatisticsCustomName
{
    public override string GetCustomName(StatisticsData statisticsData)
    {
        var levels = statisticsData is AnomalyAndOndrelWinStreakCountStatistics streak ? LevelsOf(streak) : "";
        return SmartText.Format(GetLocalizedString(statisticsData.ID), levels);
    }

    private static string LevelsOf(AnomalyAndOndrelWinStreakCountStatistics streak)
    {
        var anomalyLevel = Math.Max(streak.CurrentAnomalyLevelForWinStreak, 0);
        var ondrelLevel = streak.CurrentOndrelLevelForWinStreak;
        return ondrelLevel > 0
            ? SmartText.Format(GetLocalizedString("WinStreakAnomalyOndrel"), anomalyLevel, ondrelLevel)
            : SmartText.Format(GetLocalizedString("WinStreakAnomaly"), anomalyLevel);
    }
}
