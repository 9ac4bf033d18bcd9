namespace Ondrel;

/// <summary>
/// Where the six faces lie on a card, in steps from their middle. A pad's moves from face to face rely on
/// their order.
/// </summary>
public static class DiceFaceNets
{
    /// <summary>On cards that are offered: two rows of three, clockwise from the upper left.</summary>
    public static IReadOnlyList<Vector2> Reward { get; } =
    [new(-1.1f, .5f), new(0, .5f), new(1.1f, .5f), new(1.1f, -.5f), new(0, -.5f), new(-1.1f, -.5f)];

    /// <summary>On a sentinel's card: side by side.</summary>
    public static IReadOnlyList<Vector2> Row { get; } =
    [new(-2.5f, 0), new(-1.5f, 0), new(-.5f, 0), new(.5f, 0), new(1.5f, 0), new(2.5f, 0)];

    /// <summary>On a leaf of the atlas: round the die, clockwise from the upper left.</summary>
    public static IReadOnlyList<Vector2> Orbit { get; } =
    [new(-1.67f, .96f), new(0, 1.92f), new(1.67f, .96f), new(1.67f, -.96f), new(0, -1.92f), new(-1.67f, -.96f)];

    /// <summary>On all other cards: a ring, clockwise from the left.</summary>
    public static IReadOnlyList<Vector2> Ring { get; } =
    [new(-1.41f, 0), new(-.47f, .5f), new(.47f, .5f), new(1.41f, 0), new(.47f, -.5f), new(-.47f, -.5f)];
}
