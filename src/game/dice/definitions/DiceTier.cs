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

    /// <summary>The tiers of the dice that a player starts with or is offered, in the order in which lists show them.</summary>
    public static IReadOnlyList<string> OfPlayers { get; } = [Starter, Safe, Balanced, Risky, Epic, Enchantment, Purification, Tactical];

    public static DiceTier EpicDiceTier => AssetsReference.Asset<DiceTier>(Epic);

    public static DiceTier StarterDieTier => AssetsReference.Asset<DiceTier>(Starter);

    /// <summary>The stars that dice of this tier have after their names.</summary>
    [Range(0, 3)]
    public int DiceNameStarAmount { get; init; }

    /// <summary>The tier's cards say "… die" in place of stars.</summary>
    public bool AddDiceStringToTheEndOfName { get; init; }

    /// <summary>The names of such dice hold the level of their sentinel.</summary>
    public bool IsSentinel { get; init; }

    public bool IsEnemy { get; init; }

    /// <summary>The key of its name; with "Die" at the end that of such a die.</summary>
    [TextKey("", "Die")]
    public string DiceTierID { get; init; } = "";

    /// <summary>The mark that tells it without colour.</summary>
    public Sprite? TierIcon { get; init; }

    /// <summary>A small die with that mark, for the rows of lists.</summary>
    public Sprite? ListIcon { get; init; }

    /// <summary>The body of such dice.</summary>
    public DiceMesh DiceMesh { get; init; } = null!;

    /// <summary>Parts the two actions of a face that has two.</summary>
    public Sprite DoubleActionFrameSprite { get; init; } = null!;

    /// <summary>The light of its trail, and of its name on a card.</summary>
    public Color DiceColor => DiceMesh.Light;

    /// <summary>Sparks fly off such a die while it hangs in the air.</summary>
    public bool HasSparklingTrail { get; init; }

    public Template DiceTrailTemplate => HasSparklingTrail ? DiceTrail.EpicDiceTrail : DiceTrail.Template;

    /// <summary>Behind an offer of such dice; without one the reward screen keeps its own.</summary>
    public Color? DiceRewardBackgroundColor { get; init; }

    /// <summary>The card on which such a die is offered, if it is not the usual one.</summary>
    public Template? RewardTemplate { get; init; }

    /// <summary>Heard in place of the usual sound when the player gains such a die.</summary>
    public SoundEvent? GainDiceSFX { get; init; }

    /// <summary>The window in which the die turns on its card.</summary>
    public Sprite BackgroundSprite { get; init; } = null!;

    /// <summary>An ornament over that window.</summary>
    public Sprite? CardDetail { get; init; }

    /// <summary>What a face lies on in a card.</summary>
    public Sprite Tile { get; init; } = null!;

    /// <summary>The same for faces that must be used.</summary>
    public Sprite BadTile { get; init; } = null!;

    public string DiceTierIDWithDie => DiceTierID + "Die";

    public string GetDiceNameWithStars(string name) => name + new string('+', DiceNameStarAmount);

    public string GetLocalizedDiceTier() => LocalizationManager.Instance.GetLocalizedString(DiceTierID);

    public string GetLocalizedDiceTierWithDie() => LocalizationManager.Instance.GetLocalizedString(DiceTierIDWithDie);

    /// <summary>
    /// As the die that somebody uses, draws or owns. English writes the tiers as names wherever they stand; for other languages
    /// they are common words.
    /// </summary>
    public string GetDieInSentence() => WithinSentence(GetLocalizedDiceTierWithDie());

    public static string WithinSentence(string die) =>
        LanguagesIndexes.IsCurrentLanguageEnglish
            ? die
            : LocalizationManager.Instance.Format("DieInSentence", LanguagesIndexes.WithinSentence(die));
}
