namespace Ondrel;

/// <summary>Hears of every run that has ended. No screen shows a history, so none is kept.</summary>
public sealed class SaveRunStatsComponent
{
    public static SaveRunStatsComponent Instance => World.Current.Get<SaveRunStatsComponent>();

    public void SaveRunStats(bool victory, int runScoreXP, bool ondrelVictory, int currentOndrelLevel) { }
}
