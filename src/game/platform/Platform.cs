namespace Ondrel;

[Flags]
public enum PlatformFlags
{
    None = 0,
    StandaloneWindows = 1,
    StandaloneMacOS = 2,
    StandaloneLinux = 4,
    Android = 32,
    iOS = 64,
    tvOS = 128,
    PS4 = 1024,
    PS5 = 2048,
    Switch = 32768,
    XboxOne = 1048576,
    XboxScarlett = 2097152,
    Xbox = XboxOne | XboxScarlett,
    WebGL = 4194304,
    All = -1,
}

/// <summary>The stores through which a desktop game is sold.</summary>
[Flags]
public enum StandaloneEcosystemFlags
{
    None = 0,
    Steam = 1,
    GOG = 2,
    Epic = 4,
    GameCenter = 8,
    GameCore = 16,
    NoEcosystem = 32,
    Any = -1,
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

    public StandaloneEcosystemFlags Ecosystem { get; } = StandaloneEcosystemFlags.NoEcosystem;

    public bool IsPhone => Is(PlatformFlags.Android);

    /// <summary>Any of these.</summary>
    public bool Is(PlatformFlags platforms) => (Current & platforms) != 0;
}
