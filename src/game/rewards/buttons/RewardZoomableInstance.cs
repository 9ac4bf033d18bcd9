namespace Ondrel;

/// <summary>An offered card. It doesn't grow once a shop has no more of what it shows.</summary>
public sealed class RewardZoomableInstance : ZoomableCard
{
    public bool DisableZoom { get; set; }

    /// <summary>Only asked of a shop's card: its die or sentinel is bought, or the sentinel can rise no further.</summary>
    public Func<bool>? IsSoldOut { get; set; }

    public override bool CheckIfZoom() => !DisableZoom && IsSoldOut?.Invoke() != true;
}
