namespace Ondrel;

/// <summary>How an offer of dice mixes the character's own with those that everybody may find.</summary>
[Kind("dice_reward_settings")]
public sealed class DiceRewardSettings : DataAsset
{
    public static DiceRewardSettings Instance => AssetsReference.Asset<DiceRewardSettings>(nameof(DiceRewardSettings));

    /// <summary>Chance picks one of the two pools for each die; else both are drawn from as one.</summary>
    public bool PercentBasedDiceReward { get; init; }

    /// <summary>The chance of the character's pool.</summary>
    [Range(0, 100)]
    public int SpecificCharDicePercentage { get; init; }
}
