namespace Ondrel;

/// <summary>The hub for corruption, dice, virtues and shops.</summary>
public sealed class MiscOmensHandler
{
    public static MiscOmensHandler Instance => OmenHubs.Current.Misc;

    /// <summary>Before anything holds the corruption off.</summary>
    public Hook<Func<int, int>> OnPlayerCorruptedDiademOfMadness { get; } = new();

    /// <summary>After everything that holds the corruption off.</summary>
    public Hook<Func<int, int>> OnPlayerCorruptedFinalModifier { get; } = new();

    /// <summary>Before anything holds the corruption off.</summary>
    public Hook<Func<int, int>> OnEnemyCorruptedDecimatorSkullModifier { get; } = new();

    /// <summary>The player or a sentinel corrupts an enemy.</summary>
    public Hook<Action<SceneObject, int>> OnPlayerCorruptEnemyOmenActions { get; } = new();

    /// <summary>The player or a sentinel corrupts any unit.</summary>
    public Hook<Action<SceneObject, int>> OnPlayerCorruptOmenActions { get; } = new();

    /// <summary>The player or a sentinel is corrupted by so much.</summary>
    public Hook<Action<int>> OnPlayerOrSentinelsCorruptedDivinePrismAction { get; } = new();

    public Hook<Action<SceneObject>> OnEnemyOverCorruptedOmenActions { get; } = new();

    public Hook<Action<DiceTier>> OnSpecificDiceUsedBeforeCastActions { get; } = new();

    /// <summary>After the cast.</summary>
    public Hook<Action<DiceTier>> OnSpecificDiceUsedActions { get; } = new();

    /// <summary>Before the dice are rolled again.</summary>
    public Hook<Action<IReadOnlyList<DiceInstance>>> OnPlayerRerollOmenActions { get; } = new();

    /// <summary>Before the drawn dice are thrown.</summary>
    public Hook<Action<IReadOnlyList<Dice>>> OnStatusDiceDrawnOmenActions { get; } = new();

    /// <summary>After each draw the player may throw the whole hand again.</summary>
    public Hook<Action> BottledAuroraOmenAction { get; } = new();

    /// <summary>A used die goes back into the bag.</summary>
    public Hook<SingleUseOmenData> StarChartAction { get; } = new();

    /// <summary>Risky dice are drawn first.</summary>
    public Hook<SingleUseOmenData> SingularitySextantAction { get; } = new();

    /// <summary>In percent.</summary>
    public Hook<int> VeduzusGiftDiscountAmount { get; } = new();

    /// <summary>In percent.</summary>
    public Hook<int> ZavezsGiftDiscountAmount { get; } = new();

    /// <summary>No star shards are earned.</summary>
    public Hook<OmenData> CrimsonVaultOmenActive { get; } = new();

    public Hook<Action> CrimsonVaultReachedGroundZeroAction { get; } = new();

    /// <summary>The player has no more hearts than the lowest of these.</summary>
    public Hook<int> MaxHeartsLimits { get; } = new();

    /// <summary>Every sentinel that is gained starts its battles with these.</summary>
    public Hook<StartingEffect> SentinelStartingEffectOmenList { get; } = new();

    /// <summary>Rearmed dice are thrown with those of the draw.</summary>
    public Hook<OmenData> SpectralHarvesterOmenActive { get; } = new();

    /// <summary>What a price is multiplied by.</summary>
    public float GetVeduzusDiscountAmount() => PriceFactor(VeduzusGiftDiscountAmount);

    /// <summary>What a price is multiplied by.</summary>
    public float GetZavezsDiscountAmount() => PriceFactor(ZavezsGiftDiscountAmount);

    private static float PriceFactor(Hook<int> discounts) => (100 - Math.Max(0, discounts.Sum())) / 100f;
}
