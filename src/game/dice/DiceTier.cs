namespace Ondrel;

/// <summary>How good a die is, or whose, and how such dice look.</summary>
[Kind("dice_tiers")]
public sealed class DiceTier : DataAsset
{
    /// <summary>The tiers that rules know by name.</summary>
    public const string Starter = "Starter", Safe = "Safe", Balanced = "Balanced", Risky = "Risky", Epic = "Epic", Enchantment = "Enchantment",
        Purification = "Purification", Tactical = "Tactical", Hex = "Hex", Debug = "Debug", Enemy = "Enemy", Sentinel = "Sentinel";

    public int DiceNameStarAmount { get; init; }

    /// <summary>Their shape, material and marks.</summary>
    public DiceMesh DiceMesh { get; init; } = null!;

    /// <summary>The key of its name. With "Die" at the end it is the name of such a die.</summary>
    [TextKey("", "Die")]
    public string DiceTierID { get; init; } = "";

    public string DiceTierIDWithDie => DiceTierID + "Die";

    public static DiceTier Of(string name) => World.Current.Assets.Find<DiceTier>(name)!;

    public string GetDiceNameWithStars(string name) => name + new string('+', DiceNameStarAmount);
}
