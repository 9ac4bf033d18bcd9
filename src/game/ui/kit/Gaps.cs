namespace Ondrel;

/// <summary>The room between things on a screen, in canvas pixels.</summary>
public static class Gaps
{
    /// <summary>Between the rows of a list, and between an icon and its word.</summary>
    public const float Tight = 7;

    public const float Lines = 16;

    /// <summary>Buttons need room for their slab and for the frame of the focus.</summary>
    public const float Buttons = 24;

    /// <summary>Between a panel's rim and what stands in the panel.</summary>
    public const float Padding = 40;

    /// <summary>Between the edge of the picture and a panel.</summary>
    public const float Margin = 48;
}
