namespace Ondrel;

public delegate void ZRPlatformUpdate();

public delegate void ZRPlatformLateUpdate();

/// <summary>Leads to the platform's services, and does in the first frame what had to wait for it.</summary>
public sealed class ZRPlatformManager : ZRSingletonComponent<ZRPlatformManager>
{
    /// <summary>No list of slots names one that begins like this.</summary>
    public const string IgnoreFileNamePrefix = "zrIgnore";

    private static readonly ZRLog<ZRPlatformManager> Log = new();

    private readonly Queue<Action> delayedSetupActions = new();
    private bool isReady;

    public event ZRPlatformUpdate? OnZrPlatformUpdate;

    public event ZRPlatformLateUpdate? OnZrPlatformLateUpdate;

    public IZRPlatformPersistency Persistency => ZRPlatformPersistency.Instance;

    public ZRPlatformAchievements Achievements => ZRPlatformAchievements.Instance;

    public ZRPlayerActivity PlayerActivity => ZRPlayerActivity.Instance;

    public ZRPlatformStats PlayerStats => ZRPlatformStats.Instance;

    /// <summary>The first frame is over, and achievements can be unlocked.</summary>
    public bool IsReady => isReady && ZRPlatformAchievements.Existing?.IsReady() == true;

    public ZRThreadLogManager? ThreadLogManager { get; private set; }

    public void Init()
    {
        Log.Debug("################################## ZRPlatformManager:");
        ZRPlatformPersistency.Instance.Init();
        ZRInputSystem.Instance.Init();
        PlayerActivity.Init();
        Achievements.Init();
        PlayerStats.Init();
        ThreadLogManager = ZRThreadLogManager.Instance;
        ThreadLogManager.Init();
    }

    public void RegisterDelayedSetupActions(Action action) => delayedSetupActions.Enqueue(action);

    protected override void Step()
    {
        if (!isReady)
            RunDelayedSetupActions();
        OnZrPlatformUpdate?.Invoke();
    }

    protected override void LateStep() => OnZrPlatformLateUpdate?.Invoke();

    /// <summary>All of them run again in the next frame if one fails.</summary>
    private void RunDelayedSetupActions()
    {
        Log.Debug("DelayedSetupActions START");
        foreach (var action in delayedSetupActions)
            action();
        delayedSetupActions.Clear();
        isReady = true;
    }
}
