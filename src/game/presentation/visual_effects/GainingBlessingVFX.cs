namespace Ondrel;

/// <summary>Shows off a blessing that the player has gained.</summary>
public sealed class GainingBlessingVFX : Component
{
    public static Template Template { get; } = new(nameof(GainingBlessingVFX), static thing => thing.Add<GainingBlessingVFX>());

    public void Initialize(OmenData blessing) { }
}
