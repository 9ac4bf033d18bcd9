namespace Brambleway;

/// <summary>
/// The way to a console's service for activities. This one tells nobody. A console's own takes its place in the world, and
/// answers on the game's thread.
/// </summary>
public class ActivityService
{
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
