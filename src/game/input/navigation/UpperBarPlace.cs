namespace Ondrel;

/// <summary>
/// Where keys or a pad stand in the upper bar, and where a move takes them. On the left the ribbon of modifiers and levels is a
/// column, counted from its foot, and the blessings follow in lines; on the right are the buttons. One of the two is -1.
/// </summary>
public readonly record struct UpperBarPlace(int Left, int Right)
{
    /// <summary>Outside the bar.</summary>
    public static readonly UpperBarPlace None = new(-1, -1);

    public static readonly UpperBarPlace FirstButton = new(-1, 0);

    /// <param name="ribbon">How many modifiers and levels there are.</param>
    /// <param name="left">How many things the left part has with its blessings.</param>
    public static UpperBarPlace Entry(int ribbon, int left) => new(left > ribbon ? ribbon : 0, -1);

    /// <inheritdoc cref="Entry"/>
    public UpperBarPlace Move(Arrow arrow, int ribbon, int left, int right) =>
        Right >= 0 ? MoveOnButtons(arrow, ribbon, left, right)
        : Left < ribbon ? MoveOnRibbon(arrow, ribbon, left)
        : MoveOnBlessings(arrow, ribbon, left);

    private UpperBarPlace MoveOnButtons(Arrow arrow, int ribbon, int left, int right) =>
        arrow switch
        {
            Arrow.Down => None,
            Arrow.Right => this with { Right = Math.Min(Right + 1, right - 1) },
            Arrow.Left when Right > 0 => this with { Right = Right - 1 },
            Arrow.Left when left > 0 => new(Math.Min(left, ribbon + UpperHUDJoystickInput.TotalBlessingByLine) - 1, -1),
            _ => this,
        };

    private UpperBarPlace MoveOnRibbon(Arrow arrow, int ribbon, int left) =>
        arrow switch
        {
            Arrow.Up => At(Left + 1, left),
            Arrow.Down => Left == 0 ? None : At(Left - 1, left),
            Arrow.Right => At(ribbon, left),
            _ => this,
        };

    private UpperBarPlace MoveOnBlessings(Arrow arrow, int ribbon, int left)
    {
        const int PerLine = UpperHUDJoystickInput.TotalBlessingByLine;
        var (line, column) = Math.DivRem(Left - ribbon, PerLine);
        var isOnLastLine = ribbon + PerLine * (line + 1) >= left;
        return arrow switch
        {
            Arrow.Right => column == PerLine - 1 ? FirstButton : At(Left + 1, left),
            Arrow.Left when column > 0 => At(Left - 1, left),
            Arrow.Left when ribbon > 0 => At(ribbon - 1, left),
            Arrow.Up when line > 0 => At(Left - PerLine, left),
            Arrow.Down => isOnLastLine ? None : At(Math.Min(Left + PerLine, left - 1), left),
            _ => this,
        };
    }

    /// <summary>Behind the last thing on the left come the buttons.</summary>
    private static UpperBarPlace At(int index, int left) => index < left ? new(index, -1) : FirstButton;
}
