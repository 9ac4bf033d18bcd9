/*
 * Keeps one ActivityData for each activity id, together with the user on whose behalf the console
 * is told. InitializeAfterSaveDataLoad comes first, because it empties the table and sets that
 * user; activities are added next and then changed. Changes only leave marks on the data, and
 * UpdateActivityStatesOnline sends what is marked, or everything when forced. Callers can
 * therefore make several changes with allowOnlineUpdate off and send them together with the last
 * one.
 */
namespace Brambleway;

public enum ActivityState
{
    None,
    NotStarted,
    Running,
    Ended,
}

/// <summary>Remembers how far each activity is, and tells the console what has changed.</summary>
public sealed class PS5ActivitiesSinglePlayerStateManager : PS5Component<PS5ActivitiesSinglePlayerStateManager>
{
    private readonly Dictionary<string, ActivityData> activities = [];
    /// <summary>
    /// Stays negative until InitializeAfterSaveDataLoad, and whatever is sent earlier carries this
    /// value.
    /// </summary>
    private int userID = -1;

    public static void InitializeAfterSaveDataLoad(int userID)
    {
        Debug.Log("PS5ActivitiesSinglePlayerStateManager.InitializeAfterSaveDataLoad");
        Instance.activities.Clear();
        Instance.userID = userID;
        PS5ActivitiesHelper.TerminateActivities(userID);
    }

    /// <summary>A known activity stays as it is.</summary>
    public static void AddActivity(string activityID, bool available, ActivityState initialActivityState, bool allowOnlineUpdate)
    {
        Debug.Log(
            $"PS5ActivitiesSinglePlayerStateManager.AddActivity({activityID}, {available}, {initialActivityState}, {allowOnlineUpdate})"
        );
        // None can't be a starting point, since TellState needs a real previous state to choose
        // between start and resume.
        if (initialActivityState == ActivityState.None || activityID.Length == 0)
            return;
        var activities = Instance.activities;
        if (activities.ContainsKey(activityID))
            return;
        // The initial state goes into the previous one, and the current one stays None until the
        // first SetActivityState. Added as NotStarted and set to Running, an activity is started;
        // added as Running and set to Running, it is resumed. The availability mark is set by hand
        // because a new id has to be reported even when it is unavailable.
        activities[activityID] = new()
        {
            Available = available,
            NeedsOnlineAvailabilityUpdate = true,
            PreviousActivityState = initialActivityState,
        };
        if (allowOnlineUpdate)
            UpdateActivityStatesOnline(forceUpdate: false);
    }

    /// <param name="activityState">None leaves it as it is.</param>
    public static void SetActivityState(
        string activityID,
        bool available,
        ActivityState activityState,
        PS5ActivityOutcome activityOutcome,
        bool allowOnlineUpdate
    )
    {
        Debug.Log($"SetActivityState.SetActivityState({activityID}, {available}, {activityState}, {activityOutcome}, {allowOnlineUpdate})");
        if (activityID.Length == 0 || !Instance.activities.TryGetValue(activityID, out var activity))
            return;
        activity.Change(available, activityState, activityOutcome);
        if (allowOnlineUpdate)
            UpdateActivityStatesOnline(forceUpdate: false);
    }

    public static void UpdateActivityStatesOnline(bool forceUpdate)
    {
        Debug.Log($"PS5ActivitiesSinglePlayerStateManager.UpdateActivityStatesOnline({forceUpdate})");
        Instance.TellConsole(forceUpdate);
    }

    public static bool IsActivityAvailable(string activityID) =>
        Instance.activities.TryGetValue(activityID, out var activity) && activity.Available;

    public static ActivityState GetActivityState(string activityID) =>
        Instance.activities.TryGetValue(activityID, out var activity) ? activity.ActivityState : ActivityState.None;

    private void TellConsole(bool all)
    {
        // A list is made only when an id goes into it, so the service gets null for a side without
        // changes.
        List<string>? available = null,
            unavailable = null;
        foreach (var (id, activity) in activities)
        {
            if (all || activity.NeedsOnlineAvailabilityUpdate)
            {
                if (activity.Available)
                    (available ??= []).Add(id);
                else
                    (unavailable ??= []).Add(id);
                activity.NeedsOnlineAvailabilityUpdate = false;
            }
            if (all || activity.NeedsOnlineStateUpdate)
            {
                // State calls go out during the loop, before the availability call that follows
                // it. The table must not gain or lose entries meanwhile, or the enumeration
                // throws.
                TellState(id, activity);
                activity.NeedsOnlineStateUpdate = false;
            }
        }
        if (available is not null || unavailable is not null)
            PS5ActivitiesHelper.UpdateActivityAvailability(userID, available, unavailable);
    }

    private void TellState(string id, ActivityData activity)
    {
        var (state, previous) = (activity.ActivityState, activity.PreviousActivityState);
        Debug.Log(
            $"PS5ActivitiesSinglePlayerStateManager.UpdateActivityStatesOnline: update activity [{id}], current state [{state}], previous state [{previous}]"
        );
        // The pattern covers both previous states and applies only while Running. NotStarted to
        // Running and Ended to Running start the activity, and any other way to Running resumes
        // it. Ended is sent once the previous state differs from it, and a current state of None
        // or NotStarted sends nothing.
        if (state == ActivityState.Running && previous is ActivityState.NotStarted or ActivityState.Ended)
            PS5ActivitiesHelper.StartActivity(userID, id);
        else if (state == ActivityState.Running)
            PS5ActivitiesHelper.ResumeActivity(userID, id);
        else if (state == ActivityState.Ended && previous != ActivityState.Ended)
            PS5ActivitiesHelper.EndActivity(userID, id, activity.ActivityOutcome);
    }
}
