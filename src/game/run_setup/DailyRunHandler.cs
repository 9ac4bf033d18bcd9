namespace Ondrel;

/// <summary>Sets up the run that everybody plays today. No screen offers one, so a run stays as it is.</summary>
public sealed class DailyRunHandler
{
    public static DailyRunHandler Instance => World.Current.Get<DailyRunHandler>();

    public void SetupDailyRun(bool randomizeSeedDebug) { }
}
