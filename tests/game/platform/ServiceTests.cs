/*
 * Drives the achievements, statistics, controller prompt, games service and quitting of the
 * platform layer. Small private classes take the place of the real services, and the tests decide
 * when those become ready and what they answer. Callbacks write into the shared answers list, and
 * StepUntil steps the world until the expected number has come. Where an answer must come within
 * the call itself, the test asserts it without a step.
 */
using System.Diagnostics;

namespace Ondrel.Tests;

/// <summary>The platform's services against stand-ins that answer, refuse, fail or take their time.</summary>
public sealed class ServiceTests : GameTest
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private static readonly ZR.AchievementData Goal = new("WhaleSong", -1, 4, 5);

    private readonly List<string> answers = [];

    [Fact]
    public void An_unlock_before_the_service_is_ready_fails_and_one_after_it_succeeds()
    {
        var service = new SlowService();
        // The implementation is handed over within Add, before any step, so the component does not
        // start its work with another service.
        var achievements = new SceneObject("Service").Add<ZRPlatformAchievements>(it => it.Implementation = service);
        Unlock(achievements, "early");
        // The early unlock gets its Failure while Init still waits for Ready. It is not held back
        // for later, which is why only "late" succeeds.
        StepUntil(() => answers.Count == 1);
        Assert.False(achievements.IsReady());
        service.Ready.SetResult();
        StepUntil(achievements.IsReady);

        Unlock(achievements, "late");
        World.Step(10);
        // Ten steps without a new answer show that the unlock waits for the service and does not
        // presume success.
        Assert.Single(answers);
        service.Answer.SetResult(ZRAchievementUnlockResult.Success);
        StepUntil(() => answers.Count == 2);
        Assert.Equal(["early Failure", "late Success"], answers);
        Assert.Single(Lines, static line => line.EndsWith($"UnlockAchievementContinuation SUCCESS! achievementData:{Goal}"));
    }

    [Fact]
    public void What_the_service_refuses_is_no_success()
    {
        var service = new SlowService();
        // Both tasks are complete before the component exists, so the service itself never waits
        // and only its refusal is tested.
        service.Ready.SetResult();
        service.Answer.SetResult(ZRAchievementUnlockResult.Failure);
        var achievements = new SceneObject("Service").Add<ZRPlatformAchievements>(it => it.Implementation = service);
        StepUntil(achievements.IsReady);
        Unlock(achievements, "refused");
        StepUntil(() => answers.Count == 1);
        Assert.Equal(["refused Failure"], answers);
        // The search respects case, so both spellings of success have to be ruled out.
        Assert.DoesNotContain(Lines, static line => line.Contains("UnlockAchievementAsync Success") || line.Contains("SUCCESS"));
    }

    [Fact]
    public void An_initiated_library_is_ready_in_time_and_sends_only_the_statistics_it_knows()
    {
        ZRCore.Instance.Init(new() { ValidStats = ["Wins"] });
        // The second Init must change nothing: the log has one Init line, and Wins is still a
        // known statistic afterwards.
        ZRCore.Instance.Init(default);
        var manager = ZRPlatformManager.Instance;
        Assert.False(manager.IsReady);
        StepUntil(() => manager.IsReady && manager.PlayerStats.IsReady());
        Assert.Single(Lines, static line => line.EndsWith("Init ZR Lib:"));
        // Losses is not among ValidStats and fails. The list does not apply to achievements, so
        // Whale succeeds.
        foreach (var id in (string[])["Wins", "Losses"])
            manager.PlayerStats.UpdateStats(id, new(id), newValue: 3, (state, result) => answers.Add($"{state} {result}"));
        manager.Achievements.UnlockAchievement("Whale", Goal, (state, result) => answers.Add($"{state} {result}"));
        StepUntil(() => answers.Count == 3);
        Assert.Equal(["Losses Failure", "Whale Success", "Wins Success"], answers.Order());
        Assert.Contains(Lines, static line => line.EndsWith("MOCK - Should update player stats:StatsData StatsId:Wins newValue:3"));
    }

    [Fact]
    public void Without_a_start_the_first_settings_make_a_manager_that_never_gets_its_services()
    {
        // Saving preferences is enough to create both singletons, but without Init the manager
        // does not become ready, and no achievements component exists.
        ZRPreferences.Save();
        World.Step(3);
        Assert.NotNull(World.Scenes.Find("*ZRPlatformManager (Singleton)"));
        Assert.NotNull(World.Scenes.Find("*ZRCore (Singleton)"));
        Assert.Null(ZRPlatformAchievements.Existing);
        Assert.False(ZRPlatformManager.Instance.IsReady);
        Assert.Single(Lines, static line => line.EndsWith("DelayedSetupActions START"));
    }

    [Fact]
    public void A_set_up_action_that_fails_runs_again_with_all_others()
    {
        var manager = ZRPlatformManager.Instance;
        var tries = 0;
        manager.RegisterDelayedSetupActions(() => tries++);
        // The counter runs first in each round. Rounds one and two throw with tries at 1 and 2,
        // round three passes with 3, and the other three steps run nothing more. An action
        // registered here must therefore bear being repeated.
        manager.RegisterDelayedSetupActions(() => _ = tries < 3 ? throw new IOException() : 0);
        World.Step(6);
        Assert.Equal(3, tries);
    }

    [Fact]
    public void The_platform_asks_for_a_controller_only_after_the_grace_that_the_game_gives()
    {
        var pad = new Pad("Pad");
        var applet = new Applet();
        ZRCore.Instance.Init(new() { OnControllerDisconnectBeforeApplet = static () => 2 });
        ZRInputSystem.Instance.Implementation = applet;
        World.Devices.Connect(pad);
        World.Devices.Disconnect(pad);
        // The grace of 2 is in seconds. The first check falls five steps before its end and the
        // second five steps after it, so the exact step does not matter.
        World.Step(2 * Clock.StepsPerSecond - 5);
        Assert.Equal(0, applet.Shown);
        World.Step(10);
        Assert.Equal(1, applet.Shown);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_games_service_may_answer_an_unlock_late(bool isUnlocked)
    {
        var service = new LateGamesService();
        World.Set<GamesService>(service);
        AndroidManager.Instance.UnlockAchievement("Whale", result => answers.Add($"{result}"));
        // Until the service answers, the achievement counts as not unlocked and the callback stays
        // silent. The answer is then passed on directly, without a step.
        Assert.False(AndroidManager.Instance.GetAchievementResult("Whale"));
        Assert.Empty(answers);
        service.Answer(isUnlocked);
        Assert.Equal([$"{isUnlocked}"], answers);
    }

    [Fact]
    public void Without_a_games_service_an_unlock_is_answered_at_once()
    {
        AndroidManager.Instance.UnlockAchievement("Whale", result => answers.Add($"{result}"));
        // With no service set the answer is False, given before UnlockAchievement returns.
        Assert.Equal(["False"], answers);
    }

    [Fact]
    public void A_quit_tells_everybody_once()
    {
        var core = ZRCore.Instance;
        List<Action> tasks = [];
        core.OnRequestQuit += tasks.Add;
        // The same handler is added twice and must be called twice, while the second RequestQuit
        // adds no further calls: two tasks, not four.
        core.OnRequestQuit += tasks.Add;
        core.RequestQuit();
        core.RequestQuit();
        // The world has ended before either task is finished. The line with 2/2 comes only once
        // both have been called.
        Assert.True(World.HasEnded);
        Assert.Equal(2, tasks.Count);
        foreach (var finish in tasks)
            finish();
        Assert.EndsWith("OnRequestQuit finished 2/2 tasks", Lines[^1]);
    }

    private void Unlock(ZRPlatformAchievements achievements, string state) =>
        achievements.UnlockAchievement(state, Goal, (told, result) => answers.Add($"{told} {result}"));

    /// <summary>The services work on the pool, which a busy machine may keep waiting for long.</summary>
    private void StepUntil(Func<bool> condition)
    {
        // The limit is real time and not a number of steps, because the awaited work does not
        // advance with the game's clock.
        var began = Stopwatch.GetTimestamp();
        while (!condition() && Stopwatch.GetElapsedTime(began) < Patience)
        {
            World.Step();
            Thread.Sleep(1);
        }
        Assert.True(condition());
    }

    private sealed class SlowService : IPlatformAchievements
    {
        /// <summary>
        /// Init may go on after its await on another thread than the one that asks IsReady, so the
        /// write has to be visible there.
        /// </summary>
        private volatile bool isReady;

        public TaskCompletionSource Ready { get; } = new();

        public TaskCompletionSource<ZRAchievementUnlockResult> Answer { get; } = new();

        public bool IsReady() => isReady;

        public async Task<ZRAchievementInitResult> Init()
        {
            await Ready.Task;
            isReady = true;
            return ZRAchievementInitResult.Success;
        }

        /// <summary>
        /// Unlocks share one task, so a single Answer settles all of them, including those asked
        /// for later.
        /// </summary>
        public Task<ZRAchievementUnlockResult> UnlockAchievement(ZR.AchievementData achievementData) => Answer.Task;
    }

    private sealed class LateGamesService : GamesService
    {
        /// <summary>
        /// Callbacks from both methods gather here. Answer calls them all but does not clear them,
        /// so a second Answer would call them again, and one before any request would throw.
        /// </summary>
        private Action<bool>? waiting;

        public void Answer(bool isUnlocked) => waiting!(isUnlocked);

        public override void UnlockAchievement(string id, Action<bool> answer) => waiting += answer;

        public override void ReportProgress(string id, double percent, Action<bool> answer) => waiting += answer;
    }

    private sealed class Applet : IPlatformInputSystem
    {
        /// <summary>
        /// Counts the calls, so that a test can tell one prompt from several.
        /// </summary>
        public int Shown { get; private set; }

        public void ShowDisconnectAppletSync() => Shown++;
    }
}
