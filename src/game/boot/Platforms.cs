namespace Ondrel;

/// <summary>Starts the manager of the platform, once for a world. Of the stores none has a manager that does anything.</summary>
public sealed class Platforms : PersistentSingleton<Platforms>
{
    protected override void Start()
    {
        if (Instance != this)
            return;
        Setup.InstanceOrNull?.OnReadyToNextScene();
        AndroidManager.Instance.Start();
    }
}
