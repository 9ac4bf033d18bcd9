namespace Ondrel;

/// <summary>The near layers of a scenery. They are painted to end behind the table, and can reach on where there is none.</summary>
public sealed class Ground : Component
{
    /// <summary>Whoever stands on it has its place in the middle of its body, so far above.</summary>
    public const float BelowMiddle = 1.4f;

    private const float FloorStretch = 1.4f,
        FrontDrop = 1.8f,
        VeilDrop = 1.44f;

    public Transform Floor { get; set; } = null!;

    public Transform Front { get; set; } = null!;

    public Transform Veil { get; set; } = null!;

    public void Extend(bool toFootOfPicture)
    {
        var share = toFootOfPicture ? 1f : 0;
        Floor.LocalScale = new(1, float.Lerp(1, FloorStretch, share), 1);
        Front.LocalPosition = new(0, -FrontDrop * share, 0);
        Veil.LocalPosition = new(0, -VeilDrop * share, 0);
    }
}
