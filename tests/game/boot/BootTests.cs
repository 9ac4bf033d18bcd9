/*
 * Runs the game's scenes step by step in a world of its own and checks the way from the logos
 * through the splash screen to the intro, title or battle, with the saves, cloud answers and
 * activity launches that steer it. What a scene reads when it starts, such as saves, the cloud
 * service or the platform, is set before the scene is loaded. After that the tests only step the
 * clock and look at the active scene, the cover and the saved data.
 */
using Brambleway;

namespace Ondrel.Tests;

/// <summary>From the logos to the title, and the cover between all later scenes.</summary>
public sealed class BootTests : IDisposable
{
    private const int Second = Clock.StepsPerSecond;

    private readonly World world = Game.NewWorld(1);

    private static TransitionCanvas Cover => TransitionCanvas.Instance;

    private string Scene => world.Scenes.Active.Name;

    /// <summary>
    /// xUnit makes a new instance for each test, so each has its own world and ends it here.
    /// </summary>
    public void Dispose() => world.Dispose();

    [Fact]
    public void The_logos_and_the_cover_leave_time_for_the_program_to_start_within_four_seconds()
    {
        world.Scenes.Load("Bootstrap");
        world.Step(2 * Second);
        // Halfway through the four seconds the intro is up and the cover no longer catches clicks,
        // which leaves the other two for starting the program.
        Assert.Equal(("IntroCutscene", false), (Scene, Cover.FadeCanvasGroup.CanvasGroup.BlocksPointer));
        Assert.Null(world.Log.FirstFailure);
    }

    [Theory]
    [InlineData("{}", false, "IntroCutscene")]
    [InlineData("{}", true, "MainMenu")]
    [InlineData("""{"IntroductionCutsceneSave":true}""", false, "MainMenu")]
    public void The_splash_waits_for_the_cloud_and_leads_a_new_player_to_the_intro(
        string cloudCopy,
        bool isLaunchedIntoActivity,
        string next
    )
    {
        var cloud = new SlowCloud();
        world.Set<GamesService>(cloud);
        GraphicsSettings.ApplySaved();
        if (isLaunchedIntoActivity)
            GameController.Instance.BeginActivityLaunch(ActivityType.MainActivity);
        world.Scenes.Load("Bootstrap");
        world.Step(10 * Second);
        // Ten seconds without an answer must not move the splash on, or the next scene would be
        // chosen from a save that has not come yet.
        Assert.Equal("SplashScreen", Scene);

        cloud.Answer(cloudCopy);
        world.Step(Second);
        // An empty copy means a new player, who gets the intro unless the game was launched into
        // an activity. A copy that says the intro was seen leads to the menu.
        Assert.Equal(next, Scene);
        Assert.Contains("\"VevuvuUnlockedCharacterSave\":true", cloud.Committed);
        Assert.Null(world.Log.FirstFailure);
    }

    [Theory, InlineData(0, "Click to begin"), InlineData(1, "Press any button to begin")]
    public void The_title_greets_those_who_used_keys_or_a_pad_last_time_in_their_way(int controls, string greeting)
    {
        // Saved before the first scene loads, since the greeting goes by the controls of the last
        // session.
        SaveSystem.Instance.Controls.Save(controls);
        SaveSystem.Instance.IntroductionCutscene.Save(value: true);
        world.Scenes.Load("Bootstrap");
        world.Step(4 * Second);
        Assert.Equal(greeting, world.Scenes.FindFirst<PressStartText>()!.PressStarText.Text);
    }

    [Theory]
    [InlineData(false, SavedGameRequestStatus.Success, SavedGameRequestStatus.Success, "Not authenticated")]
    [InlineData(true, SavedGameRequestStatus.TimeoutError, SavedGameRequestStatus.Success, "TimeoutError")]
    [InlineData(true, SavedGameRequestStatus.Success, SavedGameRequestStatus.InternalError, "InternalError")]
    [InlineData(true, SavedGameRequestStatus.Success, SavedGameRequestStatus.Success, "success")]
    public void A_write_to_the_cloud_tells_how_it_went(
        bool isSignedIn,
        SavedGameRequestStatus open,
        SavedGameRequestStatus commit,
        string told
    )
    {
        world.Set<GamesService>(
            new SlowCloud
            {
                IsSignedIn = isSignedIn,
                OpenStatus = open,
                CommitStatus = commit,
            }
        );
        List<(bool, string)> answers = [];
        AndroidManager.Instance.SaveGameData("{}", (isDone, message) => answers.Add((isDone, message)));
        AndroidManager.Instance.DeleteGameData((isDone, message) => answers.Add((isDone, message)));
        // Each call answers exactly once, and saving and deleting tell the same. The first
        // obstacle gives the message: no sign-in comes before a failed open, and a failed open
        // before the commit.
        Assert.Equal([(told == "success", told), (told == "success", told)], answers);
    }

    [Fact]
    public void The_profile_is_loaded_once_and_again_only_after_an_erase()
    {
        Enter("MainMenu");
        var progression = PlayerData.Instance.CurrentCharacterProgression;
        progression.CharacterXP = 70;
        SaveSystem.Instance.SaveCharacterProgression(PlayerData.Instance.CurrentCharacter);
        Enter("MainMenu");
        // Entering the menu a second time leaves the 70 in memory, and the saved value agrees with
        // it.
        Assert.Equal((70, 70), (progression.CharacterXP, SaveSystem.Instance.LoadKey("VevuvuXPSave", 0)));

        SaveSystem.Instance.DeleteFile();
        // Deleting the file does not touch what is in memory. This reset is what makes the next
        // menu load the profile again.
        GameInitializer.ResetInitialize();
        Enter("MainMenu");
        // Read through the reference taken at the start, so the reload has to fill the same object
        // and not put a new one in its place.
        Assert.Equal(0, progression.CharacterXP);
    }

    [Fact]
    public void Of_two_requests_the_last_counts_even_while_time_stands_still()
    {
        Enter("MainMenu");
        var first = Cover;
        var loads = new List<string>();
        // Subscribed after the first menu has loaded, so only what the two requests load is
        // listed.
        world.Scenes.Loaded += scene => loads.Add(scene.Name);
        world.Clock.TimeScale = 0;
        Cover.FadeTransitionLoadSceneAsync(GameScenesUtils.BATTLE_SCENE);
        // Ten steps are enough to begin the fade but not to load the battle, so the second request
        // meets the first one still under way.
        world.Step(10);
        Cover.FadeTransitionLoadSceneAsync(GameScenesUtils.MAIN_MENU);
        world.Step(2 * Second);
        Assert.Equal(["MainMenu"], loads);
        // The same cover is still there and fully clear, and time runs again although it was
        // stopped when both requests came.
        Assert.Equal((first, 1f, 0f), (Cover, world.Clock.TimeScale, Cover.FadeCanvasGroup.CanvasGroupAlpha));
    }

    [Fact]
    public void A_run_is_seen_only_once_it_is_set_and_its_time_counts_only_once_the_cover_has_gone()
    {
        Enter("MainMenu");
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        GameController.Instance.NewGame();
        for (var step = 0; step < 2 * Second; step++)
        {
            world.Step();
            var alpha = Cover.FadeCanvasGroup.CanvasGroupAlpha;
            // Looked at on each step, since one frame of an unset run would be seen. With the
            // cover not fully closed, either the old menu shows or the battle already has a state.
            Assert.True(alpha == 1 || Scene == "MainMenu" || GameStateManager.Instance.CurrentState is not null);
            Assert.True(alpha == 0 || PlayerRunData.Instance.RunTotalTime == 0);
        }
        // Without this the loop above would also pass if the run's time never started.
        Assert.True(PlayerRunData.Instance.RunTotalTime > 0);
    }

    [Fact]
    public void A_console_can_only_launch_what_is_available_and_leaves_a_run_of_the_other_kind()
    {
        Platform.Instance.Current = PlatformFlags.PS5;
        Enter("BattleScene");
        var game = GameController.Instance;
        PlayerData.Instance.CurrentCharacterProgression.Ondrel.DefeatedLevels.Add(1);
        GameInitializer.Instance.SetupPS5Activities();
        GameInitializer.Instance.TestLaunchActivity("Ondrel");
        Assert.False(game.LaunchingActivity);

        PS5ActivitiesHelper.ReceiveLaunch(0, "DailyRun");
        world.Step(3 * Second);
        // The launch arrived in a battle, so the run had to be left for the menu. The type is back
        // to None, so the request is used up and will not start again.
        Assert.Equal(("MainMenu", ActivityType.None), (Scene, game.ActivityType));
        Assert.True(world.Scenes.FindFirst<DailyRunCanvas>()!.IsOnDailyRunPanel);
    }

    private void Enter(string scene)
    {
        world.Scenes.Load(scene);
        // Loads the scene directly, without the cover's fade, and gives it a second to start
        // before the test goes on.
        world.Step(Second);
    }
}
