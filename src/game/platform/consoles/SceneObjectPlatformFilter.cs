namespace Ondrel;

/// <summary>Keeps its object to some platforms.</summary>
public sealed class SceneObjectPlatformFilter : Component
{
    private const PlatformFlags PlatformsStandalone = Platform.Desktop;

    /// <summary>What happens to the object elsewhere.</summary>
    public enum Action
    {
        Deactivate,
        Destroy,
    }

    public static PlatformFlags PlatformCurrent => Platform.Instance.Current;

    public static StandaloneEcosystemFlags StandaloneEcosystemCurrent => Platform.Instance.Ecosystem;

    public PlatformFlags Platforms { get; set; } = PlatformFlags.All;

    /// <summary>On a desktop, the stores that the object is for.</summary>
    public StandaloneEcosystemFlags StandaloneEcosystem { get; } = StandaloneEcosystemFlags.Any;

    public Action ActionElsewhere { get; set; }

    /// <summary>The whole flag is in the value, which several platforms together can be.</summary>
    public static bool HasFlag(PlatformFlags value, PlatformFlags flag) => (value & flag) == flag;

    public static bool PlatformsHasStandalone(PlatformFlags flags) => (flags & PlatformsStandalone) != 0;

    public void Refresh()
    {
        if (Evaluate())
            return;
        if (ActionElsewhere == Action.Destroy)
            Object.Destroy();
        else
            Object.SetActive(false);
    }

    public bool Evaluate() =>
        HasFlag(Platforms, PlatformCurrent)
        && (!PlatformsHasStandalone(PlatformCurrent) || StandaloneEcosystem.HasFlag(StandaloneEcosystemCurrent));

    protected override void OnActivated() => Refresh();

    protected override void Start() => Refresh();
}
