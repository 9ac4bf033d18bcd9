using System.Collections;
using Brambleway;

namespace Ondrel;

/// <summary>Brings up the player's files and profile. Every scene has one; only the first of a world, or after an erase, loads.</summary>
public sealed class GameInitializer : ReferenceSingleton<GameInitializer>
{
    private bool activityLaunchEventSetup;

    /// <summary>The player's files have been asked for.</summary>
    public static bool IsInitialized => World.Current.Get<Progress>().IsInitialized;

    private static GameController Controller => GameController.Instance;

    /// <summary>Only the splash has the time to wait for the cloud.</summary>
    private static bool IsSaveAwaited => GameScenesUtils.IsSplashScreen() && !SaveSystem.Instance.IsLoaded;

    /// <summary>The saved game has been erased: the next scene loads everything again.</summary>
    public static void ResetInitialize()
    {
        World.Current.Get<Progress>().IsInitialized = false;
        SaveSystem.Instance.StopSavingGame();
    }

    /// <summary>The stored language is put in force by the scene's settings, which start later.</summary>
    public void Setup()
    {
        var progress = World.Get<Progress>();
        if (progress.IsInitialized)
            return;
        progress.IsInitialized = true;
        Run(Initialize());
    }

    public void SetupPS5Activities()
    {
        ConsoleActivities.Register();
        if (activityLaunchEventSetup)
            return;
        activityLaunchEventSetup = true;
        Controller.EndActivityLaunch();
        PS5ActivitiesHelper.OnRequestLaunchActivity += OnReceivedLaunchActivityRequest;
    }

    public void TestLaunchActivity(string activityName) => OnReceivedLaunchActivityRequest(userID: 0, activityName);

    /// <summary>The title launches what was asked for: every other scene leads there, or is where the player wants to be.</summary>
    public void OnReceivedLaunchActivityRequest(int userID, string activityName)
    {
        Debug.Log($"[ZR Activity] On screen alert: Received launch activity request for activity [{activityName}]");
        var activity = ConsoleActivities.Named(activityName);
        if (Controller.LaunchingActivity || activity == ActivityType.None)
            return;
        Controller.BeginActivityLaunch(activity);
        if (GameScenesUtils.IsMainMenu())
            LaunchFromMainMenu();
        else if (GameScenesUtils.IsIntroCutscene())
            Controller.GoToMainMenu();
        else if (GameScenesUtils.IsBattleScene())
            LaunchFromRun();
        else if (!GameScenesUtils.IsSplashScreen())
            DropLaunch("[ZR Activity] No level found.");
    }

    protected override void Wake()
    {
        base.Wake();
        if (!GameScenesUtils.IsSplashScreen())
            Setup();
    }

    private static void LaunchFromRun()
    {
        Debug.Log($"[ZR Activity] Is Daily Run: {Controller.IsDailyRun}");
        if (Controller.IsAnotherActivityWanted)
            Controller.GoToMainMenu();
        else
            DropLaunch("[ZR Activity] Already in the right run type.");
    }

    private static void DropLaunch(string reason)
    {
        Debug.Log(reason);
        Controller.EndActivityLaunch();
    }

    private void LaunchFromMainMenu()
    {
        if (World.Scenes.FindFirst<IActivityLauncher>() is { } menu)
            menu.LaunchActivity();
        else
            Controller.EndActivityLaunch();
    }

    private IEnumerator Initialize()
    {
        SaveSystem.Instance.StartSavingGame();
        while (IsSaveAwaited)
            yield return Wait.Frames(1);
        PlayerProgressionData.Instance.LoadPlayerProgression();
        AchievementsList.Instance.LoadAllAchievements(this);
        OmensListsList.Instance.LoadCompendiumStates();
        DicesRewardsListsList.Instance.LoadCompendiumStates();
        CompanionsListsList.Instance.LoadDiscoveredSentinels();
    }

    private sealed class Progress
    {
        public bool IsInitialized { get; set; }
    }
}
