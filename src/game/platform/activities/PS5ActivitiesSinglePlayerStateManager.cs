/*
 * Keeps a table of activity ids, each with an availability flag and a state, in an object held by
 * the current world, so the static methods work on that world's table. An id has to be added
 * before it can be changed. The helper below is a separate holder for a launch callback.
 */
namespace Ondrel;

public enum ActivityState
{
    /// <summary>
    /// The zero value, which is what an unknown id reads as.
    /// </summary>
    None,
    NotStarted,
    Running,
    Ended,
}

public enum PS5ActivityOutcome
{
    Completed,
    Abandoned,
    Failed,
}

/// <summary>Remembers which of a console's activities are registered. No console is told of them.</summary>
public sealed class PS5ActivitiesSinglePlayerStateManager
{
    private readonly Dictionary<string, (bool IsAvailable, ActivityState State)> activities = [];

    private static Dictionary<string, (bool IsAvailable, ActivityState State)> Activities =>
        World.Current.Get<PS5ActivitiesSinglePlayerStateManager>().activities;

    /// <summary>
    /// TryAdd leaves an existing entry untouched, so adding an id twice doesn't reset it.
    /// </summary>
    public static void AddActivity(string activityID, bool available, ActivityState initialActivityState, bool allowOnlineUpdate) =>
        Activities.TryAdd(activityID, (available, ActivityState.None));

    public static void SetActivityState(
        string activityID,
        bool available,
        ActivityState activityState,
        PS5ActivityOutcome activityOutcome,
        bool allowOnlineUpdate
    )
    {
        // An unknown id is ignored, not added. None keeps the state: an entry at Running that is
        // set to available with None stays at Running.
        if (Activities.TryGetValue(activityID, out var known))
            Activities[activityID] = (available, activityState == ActivityState.None ? known.State : activityState);
    }

    public static bool IsActivityAvailable(string activityID) => Activities.GetValueOrDefault(activityID).IsAvailable;

    public static ActivityState GetActivityState(string activityID) => Activities.GetValueOrDefault(activityID).State;
}

/// <summary>Passes on a console's requests to launch an activity.</summary>
public sealed class PS5ActivitiesHelper
{
    public static PS5ActivitiesHelper Instance => World.Current.Get<PS5ActivitiesHelper>();

    /// <summary>With the user and the activity's name.</summary>
    public Action<int, string>? OnLaunchActivityRequest { get; set; }
}
