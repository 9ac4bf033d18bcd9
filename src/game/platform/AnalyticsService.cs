namespace Ondrel;

/// <summary>
/// The way to a service that collects how the game is played. This one is the desktop's: nothing is collected, and nothing is
/// sent.
/// </summary>
public class AnalyticsService
{
    public static AnalyticsService Instance => World.Current.Get<AnalyticsService>();

    public virtual void StartDataCollection() { }

    public virtual void StopDataCollection() { }
}
