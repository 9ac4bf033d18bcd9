/*
 * Casts a hex action, as strong as the effect's amount, when a die of one of the listed tiers is
 * reported to it. The amount is not used up, so the next fitting die is answered just as strongly.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Answers each cast die of certain tiers with hex dice.</summary>
public sealed class NecroticPresenceEffect : EnemyEffect
{
    public HexAction HexAction { get; init; } = null!;

    public IReadOnlyList<DiceTier> DiceTierToGainParalyzedDie { get; init; } = [];

    /// <summary>Several tiers are named by the effect's own text.</summary>
    protected override bool HasOwnText => DiceTierToGainParalyzedDie.Count != 1;

    public override int ActivateEffectWithSpecificDice(int effectAmount, SceneObject owner, Dice dice)
    {
        if (!DiceTierToGainParalyzedDie.Contains(dice.DiceTier))
            return UNCHANGED;
        HexAction.CastAmount(effectAmount, owner);
        PopUp(owner);
        ShowActivation(owner);
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        // Just one tier in the list gives its own name for the die; none or several fall back on
        // the localized text, in step with HasOwnText.
        var dice = DiceTierToGainParalyzedDie is [var tier] ? tier.GetDieInSentence() : GetLocalizedDescription();
        return WheneverYouPlay(dice) + Clause(HexAction, amount);
    }
}
