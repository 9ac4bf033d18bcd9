namespace Ondrel;

/// <summary>In place of a store where there is none: nothing has to be waited for.</summary>
public sealed class NoneManager : Component
{
    public VoidEvent OnReadyToNextScene { get; set; } = new();

    protected override void Start() => OnReadyToNextScene.Raise();
}

/// <summary>The desktop store through which players share their mods. This build has none.</summary>
public sealed class SteamManager : Component
{
    public static bool Initialized => false;
}
