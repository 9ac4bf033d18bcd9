namespace Brambleway;

/// <summary>The one activity that is about the whole game, and what its events are called.</summary>
public sealed record MainActivity(
    int UserID,
    string ActivityID,
    string StartEventName,
    string ResumeEventName,
    string EndEventName,
    string TerminateEventName,
    string UpdateAvailabilityEventName
);

/// <summary>
/// The way to a console's service for activities. This one tells nobody. A console's own takes its place in the world, and
/// answers on the game's thread.
/// </summary>
public class ActivityService
{
    /// <summary>The console may start, resume and end the activity by itself from now on.</summary>
    public virtual void AutoManageMainActivity(MainActivity activity) { }

    public virtual void StartActivity(int userID, string activityID, string eventName) { }

    public virtual void ResumeActivity(int userID, string activityID, string eventName) { }

    public virtual void EndActivity(int userID, string activityID, string outcome, string eventName) { }

    public virtual void TerminateActivities(int userID, string eventName) { }

    public virtual void ActivityEvent(int userID, string eventName, string activityID, IReadOnlyDictionary<string, string> properties) { }

    public virtual void UpdateActivityAvailability(
        int userID,
        IReadOnlyList<string>? availableActivities,
        IReadOnlyList<string>? unavailableActivities,
        string eventName
    ) { }
}
