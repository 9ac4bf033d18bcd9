namespace Ondrel;

/// <summary>What the soft light round dice and units tells by its colour.</summary>
public static class Outlines
{
    public static readonly Color Usable = Colors.GoldLight;

    /// <summary>The turn can't end before.</summary>
    public static readonly Color MustUse = Colors.BlightLight;

    /// <summary>A release would cast the die, and hit this unit.</summary>
    public static readonly Color Aimed = Color.Hex("#FFD23F");
}
