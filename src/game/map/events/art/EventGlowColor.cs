/*
 * Pairs a glow type with the two colours of an event's light; EventSpritesGlow lays the first on
 * its glow image and blends both for the motes.
 */
namespace Ondrel;

public enum EventGlowColorType
{
    BLUE,
    PURPLE,
    ORANGE,
    RED,
}

/// <summary>The light behind an event's picture. Its motes take any colour between the two.</summary>
public sealed class EventGlowColor
{
    /// <summary>
    /// Holds one entry for each enum value, in the enum's order; a new value gets none by itself.
    /// </summary>
    public static IReadOnlyList<EventGlowColor> Usual { get; } =
    [
        new() { EventGlowColorType = EventGlowColorType.BLUE, MinGlowColor = Color.Hex("#1A7EF99A") },
        new() { EventGlowColorType = EventGlowColorType.PURPLE, MinGlowColor = Color.Hex("#AD3CF39A") },
        new() { EventGlowColorType = EventGlowColorType.ORANGE, MinGlowColor = Color.Hex("#FF82059A") },
        new() { EventGlowColorType = EventGlowColorType.RED, MinGlowColor = Color.Hex("#CA0C459A") },
    ];

    public EventGlowColorType EventGlowColorType { get; init; }

    public Color MinGlowColor { get; init; }

    public Color MaxGlowColor { get; init; }
}
