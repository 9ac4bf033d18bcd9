/*
 * Tells the console whether the main activity and the daily run are available and what state each
 * is in, and turns a requested name back into an ActivityType. Register adds both activities, and
 * later changes go through Report. Nothing is kept here: Register and the two updates read the
 * current character's progress and GameController's run kind afresh, so both must be set before
 * the call.
 */
using Brambleway;

namespace Ondrel;

/// <summary>The title's navigation, as far as a console's request needs it.</summary>
public interface IActivityLauncher
{
    void LaunchActivity();
}

/// <summary>
/// What a console is told of the player's way: the main activity lasts until the goddess falls, then the daily run opens.
/// </summary>
public static class ConsoleActivities
{
    public const string MAIN_ACTIVITY_NAME = "Ondrel",
        DAILYRUN_ACTIVITY_NAME = "DailyRun";

    /// <summary>
    /// One defeated level is enough, and it counts for the current character only, so another
    /// character can give another answer.
    /// </summary>
    private static bool IsOndrelDefeated => PlayerData.Instance.CurrentCharacterProgression.Ondrel.DefeatedLevels.Count > 0;

    private static bool IsDailyRun => GameController.Instance.IsDailyRun;

    /// <summary>None for an activity that isn't available.</summary>
    public static ActivityType Named(string name) =>
        name switch
        {
            _ when !PS5ActivitiesSinglePlayerStateManager.IsActivityAvailable(name) => ActivityType.None,
            MAIN_ACTIVITY_NAME => ActivityType.MainActivity,
            DAILYRUN_ACTIVITY_NAME => ActivityType.DailyRun,
            _ => ActivityType.None,
        };

    public static void Register()
    {
        Debug.Log($"[ZR Activity] Defeated Ondrel: {IsOndrelDefeated}");
        // The tutorial is asked first: until it is played the state is NotStarted, whatever has
        // been defeated.
        var main =
            !SaveSystem.Instance.PlayedTutorial.Load() ? ActivityState.NotStarted
            : IsOndrelDefeated ? ActivityState.Ended
            : ActivityState.Running;
        var daily = IsDailyRun ? ActivityState.Running : ActivityState.NotStarted;
        PS5ActivitiesSinglePlayerStateManager.AddActivity(MAIN_ACTIVITY_NAME, available: !IsOndrelDefeated, main, allowOnlineUpdate: true);
        PS5ActivitiesSinglePlayerStateManager.AddActivity(
            DAILYRUN_ACTIVITY_NAME,
            available: IsOndrelDefeated,
            daily,
            allowOnlineUpdate: true
        );
    }

    /// <summary>
    /// Leaves the tutorial out, since GoToBattleScene calls this as a battle scene is entered.
    /// </summary>
    public static void UpdateMainActivity() =>
        Report(MAIN_ACTIVITY_NAME, available: !IsOndrelDefeated, IsOndrelDefeated ? ActivityState.Ended : ActivityState.Running);

    public static void UpdateDailyRunActivity()
    {
        // The console's last known state decides between the other two: a daily run still marked
        // Running, when a normal run begins, becomes None, while one that wasn't running stays
        // NotStarted.
        var state =
            IsOndrelDefeated && IsDailyRun ? ActivityState.Running
            : PS5ActivitiesSinglePlayerStateManager.GetActivityState(DAILYRUN_ACTIVITY_NAME) == ActivityState.Running ? ActivityState.None
            : ActivityState.NotStarted;
        Report(DAILYRUN_ACTIVITY_NAME, available: IsOndrelDefeated, state);
    }

    public static void ReportOndrelPurified()
    {
        // Fixed values, so the result doesn't depend on DefeatedLevels already holding the
        // victory.
        Report(MAIN_ACTIVITY_NAME, available: false, ActivityState.Ended);
        Report(DAILYRUN_ACTIVITY_NAME, available: true, ActivityState.NotStarted);
    }

    private static void Report(string activity, bool available, ActivityState state) =>
        PS5ActivitiesSinglePlayerStateManager.SetActivityState(
            activity,
            available,
            state,
            PS5ActivityOutcome.Completed,
            allowOnlineUpdate: true
        );
}
