namespace Ondrel;

/// <summary>The desktop store through which players share their mods. This build has none.</summary>
public sealed class SteamManager : Component
{
    public static bool Initialized => false;
}
