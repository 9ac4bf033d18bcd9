namespace Ondrel;

/// <summary>How the banner of a turn looks.</summary>
public sealed record TurnPanelStatesData
{
    /// <summary>One for each of the banner's icons.</summary>
    public IReadOnlyList<Sprite> PanelIconsSprite { get; init; } = [];

    /// <summary>Where the icons stand, in canvas pixels from its middle.</summary>
    public IReadOnlyList<Vector2> PanelIconsSpritePositioning { get; init; } = [];

    public Sprite? NebulaSprite { get; init; }

    /// <summary>The colour of the sparks; a turn without one has none.</summary>
    public Color? Sparks { get; init; }
}
