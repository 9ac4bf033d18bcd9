namespace Ondrel;

/// <summary>Calls back late in every step, for services that are no components themselves.</summary>
public sealed class ZRComponentCallbackHooks : ZRSingletonComponent<ZRComponentCallbackHooks>
{
    public event Action? OnLateUpdateDelegate;

    protected override void SingletonAwake() => Object.Name = "ZRComponentCallbacks";

    protected override void LateStep() => OnLateUpdateDelegate?.Invoke();
}
