namespace Ondrel;

/// <summary>Links a text of a settings page to the thing that explains it, for a player who has no pointer to reach that.</summary>
public sealed class TextTooltipComponent : Component
{
    public ZoomableInstance Tooltip { get; set; } = null!;
}
