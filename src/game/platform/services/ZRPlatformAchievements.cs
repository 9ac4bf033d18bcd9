/*
 * Sends achievement unlocks to the platform's implementation through the pool and reports back on
 * the game's thread. SingletonAwake supplies a mock if nothing was set and starts its Init; until
 * that makes IsReady true, unlocks end as Failure.
 */
namespace Ondrel;

/// <summary>
/// Failure must stay first: ZRPoolService returns the default value, 0, when the work throws.
/// </summary>
public enum ZRAchievementInitResult
{
    Failure,
    Success,
}

public enum ZRAchievementUnlockResult
{
    Failure,
    Success,
}

/// <summary>What keeps a platform's achievements. Its operations run on the pool.</summary>
public interface IPlatformAchievements
{
    bool IsReady();

    Task<ZRAchievementInitResult> Init();

    Task<ZRAchievementUnlockResult> UnlockAchievement(ZR.AchievementData achievementData);
}

public sealed class ZRPlatformAchievements : ZRPoolService<ZRPlatformAchievements>
{
    /// <summary>A mock where the platform has none.</summary>
    public IPlatformAchievements? Implementation { get; set; }

    public void Init() => Log.Debug($"################################## {nameof(ZRPlatformAchievements)}");

    public bool IsReady() => Implementation?.IsReady() == true;

    /// <summary>
    /// The readiness test runs on the pool as part of the work, so its exception is logged and
    /// reaches onComplete as Failure. A call from a thread other than the game's gets Failure at
    /// once, without asking the platform.
    /// </summary>
    public void UnlockAchievement<TState>(
        TState state,
        ZR.AchievementData achievementData,
        Action<TState, ZRAchievementUnlockResult>? onComplete
    ) =>
        Ask(
            nameof(UnlockAchievement),
            $"achievementData:{achievementData}",
            state,
            () =>
                IsReady()
                    ? Implementation!.UnlockAchievement(achievementData)
                    : throw new InvalidOperationException("Implementation is not ready yet! Verify now!"),
            onComplete
        );

    protected override void SingletonAwake()
    {
        base.SingletonAwake();
        // Set Implementation before this runs, since the one found here is the one that gets
        // initialized.
        Implementation ??= new MockAchievements();
        Begin("InitAchievements", Implementation.Init);
    }
}

public sealed class MockAchievements : IPlatformAchievements
{
    private readonly ZRThreadLog<MockAchievements> log = new();
    /// <summary>
    /// Written on a pool thread and read on others; volatile makes the change visible to them.
    /// </summary>
    private volatile bool isReady;

    public bool IsReady() => isReady;

    public Task<ZRAchievementInitResult> Init() =>
        Task.Run(() =>
        {
            log.Debug("MOCK - Should init Achievements");
            isReady = true;
            return ZRAchievementInitResult.Success;
        });

    public Task<ZRAchievementUnlockResult> UnlockAchievement(ZR.AchievementData achievementData) =>
        Task.Run(() =>
        {
            log.Info($"MOCK - Should unlock achievement:{achievementData}");
            return ZRAchievementUnlockResult.Success;
        });
}
