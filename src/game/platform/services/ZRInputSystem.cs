/*
 * Listens to the controller events of the world's input mapper and, after a disconnect, starts a
 * coroutine that ends by calling the platform's ShowDisconnectAppletSync. SingletonAwake
 * subscribes and gives a desktop a mock that does nothing. Other platforms must set Implementation
 * before Init, which throws without one.
 */
using System.Collections;

namespace Ondrel;

/// <summary>What a platform does about a controller that has gone.</summary>
public interface IPlatformInputSystem
{
    /// <summary>
    /// Called from a coroutine between two waits for the end of a step, so the game's step doesn't
    /// go on until it returns.
    /// </summary>
    void ShowDisconnectAppletSync();
}

/// <summary>Watches the controllers, and has the platform ask for one that is gone for long.</summary>
public sealed class ZRInputSystem : ZRSingletonComponent<ZRInputSystem>
{
    private static readonly ZRLog<ZRInputSystem> Log = new();

    /// <summary>
    /// Null until SingletonAwake; kept so that OnDestroyed can unsubscribe from the same mapper.
    /// </summary>
    private InputMapper? controllers;

    /// <summary>A desktop asks for nothing.</summary>
    public IPlatformInputSystem? Implementation { get; set; }

    public void Init()
    {
        Log.Debug("################################## ZRInputSystem:");
        if (Implementation is null)
            throw new PlatformNotSupportedException(
                $"Could not find a valid achievements implementation. Implement a new one for platform:{Platform.Instance.Current}"
            );
    }

    protected override void SingletonAwake()
    {
        base.SingletonAwake();
        Log.Debug("[ZRInputSystem] - SingletonAwake");
        controllers = World.Get<InputMap>().Mapper;
        controllers.ControllerConnected += OnControllerConnected;
        controllers.ControllerPreDisconnect += OnControllerPreDisconnect;
        // An implementation that was set earlier is kept, even on a desktop.
        if (Platform.Instance.Is(Platform.Desktop))
            Implementation ??= new MockInputSystem();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Log.Debug("[ZRInputSystem] - Destroy");
        controllers?.ControllerConnected -= OnControllerConnected;
        controllers?.ControllerPreDisconnect -= OnControllerPreDisconnect;
    }

    private static void OnControllerConnected(Controller controller) =>
        Log.Debug($"[ZRInputSystem] - Connected id:{controller.Name}  id:{controller.Id}");

    /// <summary>
    /// Each disconnect starts a coroutine of its own, so two controllers lost together lead to two
    /// calls of the platform.
    /// </summary>
    private void OnControllerPreDisconnect(Controller controller)
    {
        Log.Debug($"[ZRInputSystem] - Disconnected controller:{controller.Name} id:{controller.Id}");
        Run(WaitDisconnectHandleAndCallPlatformHandler());
    }

    private IEnumerator WaitDisconnectHandleAndCallPlatformHandler()
    {
        Log.Debug($"[ZRInputSystem] - WaitDisconnectHandleAndCallPlatformHandler start time:{DateTime.Now}");
        // The config gives a function, not a number, so the delay is worked out anew for each
        // disconnect. Without one there is no delay, and the wait for the end of the step below
        // still applies.
        if (ZRCore.Instance.ZrLibConfig.OnControllerDisconnectBeforeApplet is { } secondsToWait)
            yield return Wait.Seconds(secondsToWait());
        Log.Debug($"[ZRInputSystem] - WaitDisconnectHandleAndCallPlatformHandler after corroutine time:{DateTime.Now}");
        Log.Debug("[ZRInputSystem] - Calling ShowDisconnectApplet");
        yield return Wait.EndOfStep;
        Implementation?.ShowDisconnectAppletSync();
        yield return Wait.EndOfStep;
        Log.Debug("[ZRInputSystem] - COMPLETED!");
    }
}

public sealed class MockInputSystem : IPlatformInputSystem
{
    public void ShowDisconnectAppletSync() { }
}
