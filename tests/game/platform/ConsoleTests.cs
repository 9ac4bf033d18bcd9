/*
 * Checks the code that talks to consoles: activities and their launches, things limited to certain
 * platforms, and the safe frame of a television. The constructor puts a Recorder in place of the
 * activity service, so a test can compare the calls as lines of text in their order.
 * Platform.Instance.Current has to be set before the code that depends on it runs. Changes go
 * through the Set helper, and a step of the world lets waiting work happen.
 */
using Brambleway;
using Activities = Brambleway.PS5ActivitiesSinglePlayerStateManager;

namespace Ondrel.Tests;

public sealed class ConsoleTests : GameTest
{
    private readonly Recorder service = new();

    public ConsoleTests() => World.Set<ActivityService>(service);

    /// <summary>
    /// After the steps, the first two activities are reported together as one change of
    /// availability. Running then gives a start but no second report, None gives no call, and Ended
    /// gives an end followed by the new availability. The unknown activity leaves no trace.
    /// </summary>
    [Fact]
    public void A_console_is_told_of_each_change_once()
    {
        Platform.Instance.Current = PlatformFlags.PS5;
        Activities.InitializeAfterSaveDataLoad(7);
        Activities.AddActivity("Ondrel", available: true, ActivityState.NotStarted, allowOnlineUpdate: false);
        Activities.AddActivity("DailyRun", available: false, ActivityState.NotStarted, allowOnlineUpdate: true);
        Assert.Equal((ActivityState.None, true), (Activities.GetActivityState("Ondrel"), Activities.IsActivityAvailable("Ondrel")));
        World.Step(3);
        Set("Ondrel", available: true, ActivityState.Running);
        Set("Ondrel", available: true, ActivityState.None);
        Set("Ondrel", available: false, ActivityState.Ended, PS5ActivityOutcome.Abandoned);
        // Running while unavailable still starts the activity, and since the availability stays
        // the same it is not reported again.
        Set("Ondrel", available: false, ActivityState.Running);
        Set("Unknown", available: true, ActivityState.Running);
        Set("DailyRun", available: true, ActivityState.None);
        Assert.Equal(
            [
                "terminate 7 activityTerminate",
                "available 7 [Ondrel] [DailyRun] activityAvailabilityChange",
                "start 7 Ondrel activityStart",
                "end 7 Ondrel abandoned activityEnd",
                "available 7 [] [Ondrel] activityAvailabilityChange",
                "start 7 Ondrel activityStart",
                "available 7 [DailyRun] [] activityAvailabilityChange",
            ],
            service.Calls
        );
    }

    [Fact]
    public void Anywhere_else_activities_are_forgotten_with_the_frame_and_nobody_is_told()
    {
        // Takes the place of the Recorder, so this test runs on the plain service.
        World.Set(new ActivityService());
        Activities.AddActivity("DailyRun", available: true, ActivityState.NotStarted, allowOnlineUpdate: true);
        Set("DailyRun", available: true, ActivityState.Running);
        Assert.Equal((ActivityState.Running, true), (Activities.GetActivityState("DailyRun"), Activities.IsActivityAvailable("DailyRun")));
        // Within the frame the values could still be read back; one step later they are gone, and
        // after another so is the object that held them.
        World.Step();
        Assert.Equal((ActivityState.None, false), (Activities.GetActivityState("DailyRun"), Activities.IsActivityAvailable("DailyRun")));
        World.Step();
        Assert.Null(World.Scenes.Find(nameof(PS5ActivitiesSinglePlayerStateManager)));
    }

    /// <summary>
    /// The launch is for user 3 and Ondrel. An empty activity matches any activity and -1 matches
    /// any user, while a wrong user or another activity finds nothing.
    /// </summary>
    [Theory]
    [InlineData("", -1, true)]
    [InlineData("Ondrel", -1, true)]
    [InlineData("Ondrel", 3, true)]
    [InlineData("", 3, true)]
    [InlineData("", 4, false)]
    [InlineData("DailyRun", 3, false)]
    public void Launches_that_the_player_asked_for_can_be_looked_up(string activity, int user, bool isPending)
    {
        // Nothing may be pending before the launch arrives, or the result below could come from
        // elsewhere.
        Assert.False(PS5ActivitiesHelper.HasPendingActivityLaunch(activity, user));
        PS5ActivitiesHelper.ReceiveLaunch(3, "Ondrel");
        Assert.Equal(isPending, PS5ActivitiesHelper.HasPendingActivityLaunch(activity, user));
    }

    /// <summary>
    /// The first row keeps the thing, since All includes the platform of the test. The others name
    /// platforms it is not on: Destroy also makes the thing inactive, while Deactivate leaves it
    /// alive.
    /// </summary>
    [Theory]
    [InlineData(PlatformFlags.All, SceneObjectPlatformFilter.Action.Destroy, false, false)]
    [InlineData(PlatformFlags.PS5, SceneObjectPlatformFilter.Action.Destroy, true, true)]
    [InlineData(PlatformFlags.PS5 | PlatformFlags.Switch, SceneObjectPlatformFilter.Action.Deactivate, false, true)]
    public void A_thing_for_other_platforms_goes(
        PlatformFlags platforms,
        SceneObjectPlatformFilter.Action action,
        bool isDestroyed,
        bool isGone
    )
    {
        var thing = new SceneObject("Thing");
        // The filter is set up in the callback, before the step in which its effect is checked.
        thing.Add<SceneObjectPlatformFilter>(filter =>
        {
            filter.Platforms = platforms;
            filter.ActionElsewhere = action;
        });
        World.Step();
        Assert.Equal((isDestroyed, isGone), (thing.IsDestroyed, !thing.IsActive));
    }

    /// <summary>
    /// The order of the arguments matters: the second must lie wholly within the first. Xbox covers
    /// XboxOne, but XboxOne is just a part of Xbox.
    /// </summary>
    [Fact]
    public void A_platform_fits_only_as_a_whole()
    {
        Assert.True(SceneObjectPlatformFilter.HasFlag(PlatformFlags.Xbox, PlatformFlags.XboxOne));
        Assert.False(SceneObjectPlatformFilter.HasFlag(PlatformFlags.XboxOne, PlatformFlags.Xbox));
    }

    [Fact]
    public void The_picture_shrinks_to_the_safe_part_of_a_television()
    {
        Platform.Instance.Current = PlatformFlags.PS4;
        new SceneObject("Camera").Add<Camera>();
        new SceneObject("Frame").Add<PS4SafeFrameManager>();
        PS4SafeFrameManager.Instance!.CurrentSafeZoneSize = .5f;
        World.Step();
        // A size of .5 leaves (1 - .5) / 2 = .25 on each side, so the frame stays centred.
        Assert.Equal(new Rect(.25f, .25f, .5f, .5f), World.Get<View>().Frame);
    }

    private static void Set(
        string activity,
        bool available,
        ActivityState state,
        PS5ActivityOutcome outcome = PS5ActivityOutcome.Completed
    ) => Activities.SetActivityState(activity, available, state, outcome, allowOnlineUpdate: true);

    /// <summary>
    /// Writes one line per call, with the arguments in a set order and the event name last, so a
    /// single comparison covers number, order and content.
    /// </summary>
    private sealed class Recorder : ActivityService
    {
        public List<string> Calls { get; } = [];

        public override void StartActivity(int userID, string activityID, string eventName) =>
            Calls.Add($"start {userID} {activityID} {eventName}");

        public override void ResumeActivity(int userID, string activityID, string eventName) =>
            Calls.Add($"resume {userID} {activityID} {eventName}");

        public override void EndActivity(int userID, string activityID, string outcome, string eventName) =>
            Calls.Add($"end {userID} {activityID} {outcome} {eventName}");

        public override void TerminateActivities(int userID, string eventName) => Calls.Add($"terminate {userID} {eventName}");

        public override void UpdateActivityAvailability(
            int userID,
            IReadOnlyList<string>? availableActivities,
            IReadOnlyList<string>? unavailableActivities,
            string eventName
        ) => Calls.Add($"available {userID} [{Join(availableActivities)}] [{Join(unavailableActivities)}] {eventName}");

        /// <summary>
        /// A missing list reads the same as an empty one.
        /// </summary>
        private static string Join(IReadOnlyList<string>? names) => string.Join(' ', names ?? []);
    }
}
