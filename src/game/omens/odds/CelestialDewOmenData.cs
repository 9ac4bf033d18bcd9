/*
 * Works out how much more a critical is worth for dice whose tier or actions have certain words in
 * their names. CoverCast runs before the player purifies, counts the matches and marks the
 * critical effect; EndCast runs after a purify and clears both. MultiplierIncreaseAmount therefore
 * holds a gain only between the two.
 */
namespace Ondrel;

/// <summary>Criticals are worth more on the dice that promise least: safe ones, hexes, and faces that leave something to fate.</summary>
public sealed class CelestialDewOmenData : OmenData
{
    private static readonly string[] TierWords = ["Safe", "Hex"],
        ActionWords = ["RandomPurify", "Confuse", "RandomConfuse"];

    private int amountOfCriteriaMatch;

    /// <summary>What the multiplier gains for each word that the die matches.</summary>
    [Range(1)]
    public int MultiplierIncreasePerMatch { get; init; } = 1;

    public int MultiplierIncreaseAmount => MultiplierIncreasePerMatch * amountOfCriteriaMatch;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(ZaroveOmensHandler.Instance.ActivateSafeCriticalOmenAction, CoverCast);
        Subscribe(ZaroveOmensHandler.Instance.DeactivateSafeCriticalOmenAction, EndCast);
    }

    public override string OmenConvertedDescription() => Texts.Format(OmenIDDescription, MultiplierIncreasePerMatch);

    private void CoverCast()
    {
        // Cleared first, so that the early returns below leave no count from an earlier cast.
        amountOfCriteriaMatch = 0;
        var battle = BattleHandler.Instance;
        if (battle.PlayerEffects?.IsPlayerCriticalGetCriticalEffect() is not { } critical)
            return;
        if (battle.LateCurrentActionInstance is not DiceInstance die)
            return;
        var face = die.ActionFace;
        // An action word counts once even if both actions of the face match it. A name with
        // "RandomConfuse" also contains "Confuse" and so matches two words; on a tier with "Safe"
        // in its name that makes 3, and at 2 for each match the multiplier gains 6.
        amountOfCriteriaMatch =
            TierWords.Count(word => IsCalled(die.Dice.DiceTier, word))
            + ActionWords.Count(word => IsCalled(face.BattleAction, word) || IsCalled(face.ActiveSecondAction, word));
        if (amountOfCriteriaMatch > 0)
            critical.CriticalSafeDie = true;

        static bool IsCalled(DataAsset? asset, string word) => asset?.Name.Contains(word, StringComparison.Ordinal) == true;
    }

    private void EndCast()
    {
        amountOfCriteriaMatch = 0;
        PlayerEffectsList.Instance.CriticalEffect.CriticalSafeDie = false;
    }
}
