namespace Ondrel;

/// <summary>
/// A row in a panel's table of moves: from a place, a direction leads to the first of these places that can have the focus now.
/// The first row that leads anywhere holds, so their order decides on diagonals.
/// </summary>
public sealed record FocusMove(int From, Arrow By, params int[] To)
{
    /// <summary>In place of an index: back to where the focus has come from.</summary>
    public const int Back = -2;

    /// <summary>The same, which then is forgotten.</summary>
    public const int BackOnce = -3;

    /// <summary>The upper bar, from its blessings or from its buttons on.</summary>
    public const int UpperBarLeft = -4,
        UpperBarRight = -5;

    /// <summary>The place that is left can be returned to.</summary>
    public bool Remembers { get; init; }

    public Func<bool>? When { get; init; }
}
