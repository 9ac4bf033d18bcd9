namespace Ondrel;

/// <summary>The root of the platform layer: its settings, and the word that the game is about to quit.</summary>
public sealed class ZRCore : ZRSingletonComponent<ZRCore>
{
    private static readonly ZRLog<ZRCore> Log = new();

    private bool initiated;

    /// <summary>A listener calls back when it has done what a quit asks of it. Nobody waits for that.</summary>
    public delegate void RequestQuitDelegate(Action onFinished);

    public event RequestQuitDelegate? OnRequestQuit;

    /// <summary>Off, no logger writes anything.</summary>
    public static bool LogDebug
    {
        get => World.Current.Get<LogSwitch>().IsOn;
        set => World.Current.Get<LogSwitch>().IsOn = value;
    }

    /// <summary>The game is being torn down, and makes no services any more.</summary>
    public static bool IsDestroying
    {
        get => World.Current.IsDisposing || World.Current.Get<Switches>().IsDestroying;
        set => World.Current.Get<Switches>().IsDestroying = value;
    }

    public ZrLibConfig ZrLibConfig { get; private set; }

    public bool IsQuitting { get; set; }

    public void Init(ZrLibConfig config)
    {
        if (initiated)
            return;
        initiated = true;
        ZrLibConfig = config;
        var window = World.Get<WindowSettings>();
        Log.Debug("################################## Init ZR Lib:");
        Log.Debug($"################################## Quality Settings Level:{(window.HasFinePictures ? 1 : 0)}");
        Log.Debug($"################################## Quality Settings Name:{(window.HasFinePictures ? "Fine" : "Simple")}");
        Log.Debug($"################################## Vsync:{(window.WaitsForScreen ? 1 : 0)}");
        Log.Debug($"################################## SaveDataSize:{config.SaveDataSize}");
        ZRPlatformManager.Instance.Init();
        ZRPlatformManager.Instance.RegisterDelayedSetupActions(() => ZRPreferences.Init(this));
    }

    /// <summary>Tells the listeners and closes the game, once.</summary>
    public void RequestQuit()
    {
        if (IsQuitting)
            return;
        IsQuitting = true;
        Quit();
    }

    protected override void SingletonAwake()
    {
        base.SingletonAwake();
        World.Ending += OnApplicationQuit;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        World.Ending -= OnApplicationQuit;
        IsDestroying = true;
    }

    private void OnApplicationQuit()
    {
        if (IsQuitting)
            return;
        Log.Debug("OnApplicationQuit");
        IsQuitting = true;
        Quit();
    }

    private void Quit()
    {
        Log.Debug("OnRequestQuit START");
        if (OnRequestQuit is { } listeners)
            Notify(listeners);
        if (!World.HasEnded)
            World.AskToClose();
    }

    private static void Notify(RequestQuitDelegate listeners)
    {
        Log.Debug("OnRequestQuit TASKS START");
        var total = listeners.GetInvocationList().Length;
        var finished = 0;
        Log.Debug($"OnRequestQuit Task Count:{total}");
        listeners(() => Log.Debug($"OnRequestQuit finished {Interlocked.Increment(ref finished)}/{total} tasks"));
        Log.Debug("OnRequestQuit TASKS END");
    }

    private sealed class Switches
    {
        public bool IsDestroying { get; set; }
    }
}
