namespace Ondrel;

[Flags]
public enum PlatformFlags
{
    None = 0,
    StandaloneWindows = 1,
    StandaloneMacOS = 2,
    StandaloneLinux = 4,
    Android = 32,
    PS4 = 1024,
    PS5 = 2048,
    Switch = 32768,
    XboxOne = 1048576,
    XboxScarlett = 2097152,
}

/// <summary>What the game runs on. Every rule for a phone or a console stands behind this one value.</summary>
public sealed class Platform
{
    public const PlatformFlags Desktop = PlatformFlags.StandaloneWindows | PlatformFlags.StandaloneMacOS | PlatformFlags.StandaloneLinux;

    public static Platform Instance => World.Current.Get<Platform>();

    public PlatformFlags Current { get; set; } =
        OperatingSystem.IsWindows() ? PlatformFlags.StandaloneWindows
        : OperatingSystem.IsMacOS() ? PlatformFlags.StandaloneMacOS
        : PlatformFlags.StandaloneLinux;

    public bool IsPhone => Is(PlatformFlags.Android);

    /// <summary>Any of these.</summary>
    public bool Is(PlatformFlags platforms) => (Current & platforms) != 0;
}
