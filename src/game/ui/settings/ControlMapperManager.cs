namespace Ondrel;

/// <summary>Knows what the player has left without any key of the keyboard.</summary>
public sealed class ControlMapperManager
{
    public bool HasAnyKeyAssignedOnSelectAction { get; set; } = true;

    public bool HasAnyKeyAssignedOnUpAction { get; set; } = true;

    public bool HasAnyKeyAssignedOnDownAction { get; set; } = true;

    public bool HasAnyKeyAssignedOnLeftAction { get; set; } = true;

    public bool HasAnyKeyAssignedOnRightAction { get; set; } = true;
}
