namespace Ondrel;

/// <summary>How good a die is, or whose, and how such dice look.</summary>
[Kind("dice_tiers")]
public sealed class DiceTier : DataAsset
{
    /// <summary>The tiers that rules know by name.</summary>
    public const string Starter = "Starter",
        Safe = "Safe",
        Balanced = "Balanced",
        Risky = "Risky",
        Epic = "Epic",
        Enchantment = "Enchantment",
        Purification = "Purification",
        Tactical = "Tactical",
        Hex = "Hex",
        Debug = "Debug",
        Enemy = "Enemy",
        Sentinel = "Sentinel";

    /// <summary>The stars that dice of this tier have after their names.</summary>
    [Range(0, 3)]
    public int DiceNameStarAmount { get; init; }

    /// <summary>The key of its name; with "Die" at the end that of such a die.</summary>
    [TextKey("", "Die")]
    public string DiceTierID { get; init; } = "";

    /// <summary>The mark that tells it without colour.</summary>
    public Sprite? TierIcon { get; init; }

    /// <summary>The body of such dice.</summary>
    public DiceMesh DiceMesh { get; init; } = null!;

    public string DiceTierIDWithDie => DiceTierID + "Die";

    public string GetDiceNameWithStars(string name) => name + new string('+', DiceNameStarAmount);

    public string GetLocalizedDiceTier() => LocalizationManager.Instance.GetLocalizedString(DiceTierID);

    public string GetLocalizedDiceTierWithDie() => LocalizationManager.Instance.GetLocalizedString(DiceTierIDWithDie);
}
