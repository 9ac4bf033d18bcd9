namespace Ondrel;

/// <summary>
/// Where the six faces lie on a card, in steps from their middle. Both nets run clockwise, and a pad's moves from face to
/// face rely on them.
/// </summary>
public static class DiceFaceNets
{
    /// <summary>On cards that are offered: two rows of three, from the upper left.</summary>
    public static IReadOnlyList<Vector2> Reward { get; } =
    [new(-1.1f, .5f), new(0, .5f), new(1.1f, .5f), new(1.1f, -.5f), new(0, -.5f), new(-1.1f, -.5f)];

    /// <summary>On all other cards: a ring, from the left.</summary>
    public static IReadOnlyList<Vector2> Ring { get; } =
    [new(-1.41f, 0), new(-.47f, .5f), new(.47f, .5f), new(1.41f, 0), new(.47f, -.5f), new(-.47f, -.5f)];
}
