/*
 * Sends player statistics to the platform's implementation through the pool and reports back on
 * the game's thread. SingletonAwake sets the config source and the implementation, then starts
 * Init. An update gets through once IsReady is true and its StatsId is in the configured list;
 * otherwise the result is Failure.
 */
namespace Ondrel;

public enum ZRStatsInitResult
{
    Failure,
    Success,
}

/// <summary>
/// Failure must keep the value 0, which ZRPoolService returns for work that throws and for calls
/// from outside the game's thread.
/// </summary>
public enum ZRStatsUpdateResult
{
    Failure,
    Success,
}

/// <summary>A number that the platform keeps about the player.</summary>
public readonly record struct StatsData(string StatsId)
{
    public override string ToString() => $"{nameof(StatsData)} StatsId:{StatsId}";
}

/// <summary>What keeps a platform's statistics. Its operations run on the pool.</summary>
public interface IPlatformStats
{
    bool IsReady();

    Task<ZRStatsInitResult> Init();

    Task<ZRStatsUpdateResult> UpdatePlayerStats(StatsData statsData, int? newValue);
}

public sealed class ZRPlatformStats : ZRPoolService<ZRPlatformStats>
{
    /// <summary>
    /// Set in SingletonAwake, before any update can need its config on the pool.
    /// </summary>
    private ZRCore core = null!;

    /// <summary>A mock where the platform has none.</summary>
    public IPlatformStats? Implementation { get; set; }

    public void Init() => Log.Debug($"################################## {nameof(ZRPlatformStats)}");

    public bool IsReady() => Implementation?.IsReady() == true;

    /// <summary>Only statistics that the library was told of are sent.</summary>
    public void UpdateStats<TState>(TState state, StatsData statsData, int? newValue, Action<TState, ZRStatsUpdateResult>? onComplete) =>
        Ask(nameof(UpdateStats), $"statsData:{statsData}", state, () => UpdatePlayerStats(statsData, newValue), onComplete);

    protected override void SingletonAwake()
    {
        base.SingletonAwake();
        core = ZRCore.Instance;
        if (Implementation is null)
        {
            Log.Debug("This platform doesn't support Stats. Will use a MockStats, so you can check logs and see when Stats would happen");
            Implementation = new MockStats();
        }
        // Comes last, because the work starts on the pool at once and needs Implementation to be
        // set.
        Begin("InitStats", Implementation.Init);
    }

    /// <summary>
    /// Runs on the pool inside Ask, so both exceptions are logged there and become Failure for the
    /// caller.
    /// </summary>
    private Task<ZRStatsUpdateResult> UpdatePlayerStats(StatsData statsData, int? newValue)
    {
        if (!IsReady())
            throw new InvalidOperationException("Implementation is not ready yet! Verify now!");
        // A missing list allows nothing: with ValidStats null the comparison is null != true,
        // which holds, and the update is refused.
        if (core.ZrLibConfig.ValidStats?.Contains(statsData.StatsId) != true)
            throw new ArgumentException($"Stats not in the list of the valid stats! StatsData:{statsData}");
        return Implementation!.UpdatePlayerStats(statsData, newValue);
    }
}

public sealed class MockStats : IPlatformStats
{
    private readonly ZRThreadLog<MockStats> log = new();
    /// <summary>
    /// Init sets it on a pool thread while IsReady may be asked on another, hence volatile.
    /// </summary>
    private volatile bool isReady;

    public bool IsReady() => isReady;

    public Task<ZRStatsInitResult> Init() =>
        Task.Run(() =>
        {
            log.Debug("MOCK - Should init Stats");
            isReady = true;
            return ZRStatsInitResult.Success;
        });

    public Task<ZRStatsUpdateResult> UpdatePlayerStats(StatsData statsData, int? newValue) =>
        Task.Run(() =>
        {
            log.Debug($"MOCK - Should update player stats:{statsData} newValue:{newValue}");
            return ZRStatsUpdateResult.Success;
        });
}
