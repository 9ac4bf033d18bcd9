namespace Ondrel;

/// <summary>What the soft light round dice and units tells by its colour.</summary>
public static class Outlines
{
    public static readonly Color Usable = Colors.GoldLight;

    /// <summary>The turn can't end before.</summary>
    public static readonly Color MustUse = Colors.BlightLight;

    /// <summary>The die that the player holds could hit this unit. Both colours stand out from sun, sand and night.</summary>
    public static readonly Color WithinReach = Color.Hex("#3D9BFF");

    /// <summary>A release would cast the die, and hit this unit.</summary>
    public static readonly Color Aimed = Color.Hex("#FF5A2E");
}
