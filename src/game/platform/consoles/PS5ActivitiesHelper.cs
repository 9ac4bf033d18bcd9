/*
 * Forwards activity calls to the world's ActivityService and takes launch requests in the other
 * direction. The static methods work on a State object in the world, so listeners and recorded
 * launches don't depend on one component's life. Initialize only asks for the start; the Step of a
 * live component completes it once the game reports that it is ready. ReceiveLaunch records each
 * request and then raises the event, and HasPendingActivityLaunch looks into that record.
 */
namespace Brambleway;

/// <summary>
/// The member names are sent to the service in lower case, so renaming one changes what is sent.
/// </summary>
public enum PS5ActivityOutcome
{
    Completed,
    Abandoned,
    Failed,
}

public delegate void RequestLaunchActivity(int userID, string activityName);

/// <summary>Speaks to a console about its activities, and passes on what the player launches there.</summary>
public sealed class PS5ActivitiesHelper : PS5Component<PS5ActivitiesHelper>
{
    public const string DEFAULT_EVENT_NAME_START_ACTIVITY = "activityStart",
        DEFAULT_EVENT_NAME_RESUME_ACTIVITY = "activityResume",
        DEFAULT_EVENT_NAME_END_ACTIVITY = "activityEnd",
        DEFAULT_EVENT_NAME_TERMINATE_ACTIVITIES = "activityTerminate",
        DEFAULT_EVENT_NAME_UPDATE_ACTIVITY_AVAILABILITY = "activityAvailabilityChange";

    public static event RequestLaunchActivity OnRequestLaunchActivity
    {
        add => Shared.OnRequestLaunchActivity += value;
        remove => Shared.OnRequestLaunchActivity -= value;
    }

    /// <summary>
    /// A plain delegate, not an event: assigning replaces earlier callbacks, while += keeps them.
    /// One set after initialization has completed isn't called for it.
    /// </summary>
    public static Action? OnInitialized
    {
        get => Shared.OnInitialized;
        set => Shared.OnInitialized = value;
    }

    private static State Shared => World.Current.Get<State>();

    private static ActivityService Service => World.Current.Get<ActivityService>();

    /// <summary>Once, after the first scene has been loaded.</summary>
    /// <param name="isGameInitialized">Until then the player could not be led anywhere.</param>
    public static void Initialize(Func<bool> isGameInitialized)
    {
        var shared = Shared;
        if (shared.IsInitialized || shared.IsInitializing)
            return;
        // Only flags are set here and no component is made, so one has to be alive for Step to go
        // on. Launches recorded before this call are dropped below.
        shared.IsInitializing = true;
        shared.IsGameInitialized = isGameInitialized;
        lock (shared.LaunchActivityIntents)
            shared.LaunchActivityIntents.Clear();
    }

    /// <summary>The console asks the game to go to an activity.</summary>
    public static void ReceiveLaunch(int userID, string activityID)
    {
        // The lock guards the dictionary and the lists inside it, so everything that reads or
        // changes them has to take it.
        var intents = Shared.LaunchActivityIntents;
        lock (intents)
        {
            if (!intents.TryGetValue(userID, out var wanted))
                intents[userID] = wanted = [];
            wanted.Add(activityID);
        }
        // Raised after the lock is released, so no listener runs while holding it. The launch is
        // already recorded by then, and a listener that asks HasPendingActivityLaunch finds it.
        Shared.RaiseRequest(userID, activityID);
    }

    /// <param name="activityID">Empty for any.</param>
    /// <param name="userID">Negative for any.</param>
    public static bool HasPendingActivityLaunch(string activityID, int userID)
    {
        var intents = Shared.LaunchActivityIntents;
        lock (intents)
        {
            // Counting users is enough, because a list is created and given its first id under the
            // same lock and is never left empty.
            if (userID < 0 && activityID.Length == 0)
                return intents.Count > 0;
            // Each condition falls away when its argument means any: user -1 with a named activity
            // searches the lists of all users, user 3 with an empty name asks only whether user 3
            // has a launch.
            return intents.Any(intent =>
                (userID < 0 || intent.Key == userID)
                && (activityID.Length == 0 ? intent.Value.Count > 0 : intent.Value.Contains(activityID))
            );
        }
    }

    public static void StartActivity(int userID, string activityID, string eventName = DEFAULT_EVENT_NAME_START_ACTIVITY) =>
        Service.StartActivity(userID, activityID, eventName);

    public static void ResumeActivity(int userID, string activityID, string eventName = DEFAULT_EVENT_NAME_RESUME_ACTIVITY) =>
        Service.ResumeActivity(userID, activityID, eventName);

    public static void EndActivity(int userID, string activityID, string outcome, string eventName = DEFAULT_EVENT_NAME_END_ACTIVITY) =>
        Service.EndActivity(userID, activityID, outcome, eventName);

    /// <summary>
    /// Turns the outcome into the text that the other overload takes, for example Abandoned into
    /// "abandoned".
    /// </summary>
    public static void EndActivity(
        int userID,
        string activityID,
        PS5ActivityOutcome outcome,
        string eventName = DEFAULT_EVENT_NAME_END_ACTIVITY
    ) => EndActivity(userID, activityID, outcome.ToString().ToLowerInvariant(), eventName);

    public static void TerminateActivities(int userID, string eventName = DEFAULT_EVENT_NAME_TERMINATE_ACTIVITIES) =>
        Service.TerminateActivities(userID, eventName);

    public static void ActivityEvent(int userID, string eventName, string activityID, IReadOnlyDictionary<string, string> properties) =>
        Service.ActivityEvent(userID, eventName, activityID, properties);

    public static void UpdateActivityAvailability(
        int userID,
        IReadOnlyList<string>? availableActivities,
        IReadOnlyList<string>? unavailableActivities,
        string updateActivityAvailabilityEventName = DEFAULT_EVENT_NAME_UPDATE_ACTIVITY_AVAILABILITY
    ) => Service.UpdateActivityAvailability(userID, availableActivities, unavailableActivities, updateActivityAvailabilityEventName);

    protected override void Step()
    {
        var shared = Shared;
        if (shared.IsInitialized || !shared.IsInitializing || !shared.IsGameInitialized())
            return;
        // The flags change before the callback runs, so a callback that calls Initialize returns
        // at once, and one that throws isn't called again in the next step.
        shared.IsInitializing = false;
        shared.IsInitialized = true;
        shared.OnInitialized?.Invoke();
    }

    protected override void OnDestroyed()
    {
        // If another component has taken the place, the shared state belongs to it and has to
        // stay. Otherwise Initialize can run again, while launch listeners and recorded launches
        // are kept.
        if (LiveInstance is not null)
            return;
        Shared.OnInitialized = null;
        Shared.IsInitialized = false;
        Shared.IsInitializing = false;
    }

    /// <summary>Outlives the component.</summary>
    private sealed class State
    {
        public event RequestLaunchActivity? OnRequestLaunchActivity;

        public Dictionary<int, List<string>> LaunchActivityIntents { get; } = [];

        public Action? OnInitialized { get; set; }

        /// <summary>
        /// Never null, so Step can call it without a check.
        /// </summary>
        public Func<bool> IsGameInitialized { get; set; } = static () => false;

        public bool IsInitialized { get; set; }

        public bool IsInitializing { get; set; }

        public void RaiseRequest(int userID, string activityID) => OnRequestLaunchActivity?.Invoke(userID, activityID);
    }
}
