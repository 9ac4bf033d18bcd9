/*
 * Casts a light shield and adds the amount to GoddessVerdictAmount. An activation takes both
 * redirecting effects from the player: if neither was there, the base class makes the cast,
 * otherwise each one present makes its own cast with its own bonus. The description picks its
 * sentences by the same two amounts.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Shields a random unit. A sacrament turns it on the player, a decree on the enemies.</summary>
public sealed class DevotionOrbStarAbility : ActivateStarAbility
{
    public Effect VowReinforcementEffect { get; init; } = null!;

    public Effect ProtectiveSacramentEffect { get; init; } = null!;

    public Effect BrightfulDecreeEffect { get; init; } = null!;

    public OmenLogic PlayerOmenLogic { get; init; } = null!;

    public OmenLogic AllEnemiesOmenLogic { get; init; } = null!;

    /// <summary>Only quoted in the description, as the next two are.</summary>
    public BattleAction RandomTargetLightShieldAction { get; init; } = null!;

    public BattleAction PlayerSelfLightShieldAction { get; init; } = null!;

    public BattleAction AreaEnemyLightShieldAction { get; init; } = null!;

    private int Vow => PlayerEffects?.IsEffectActiveGetAmount(VowReinforcementEffect) ?? 0;

    public override int GetModifiedActionValue() => ActionValue + Vow;

    public override void OnActivateStarAbility()
    {
        // Both effects are removed whichever branch follows, so they serve a single activation.
        // With a value of 4, a sacrament of 2 and a decree of 3, the player is shielded for 6 and
        // the enemies for 7: neither bonus reaches the other cast.
        var sacrament = PlayerEffects!.IsEffectActiveGetAmountAndRemoveEffect(ProtectiveSacramentEffect);
        var decree = PlayerEffects.IsEffectActiveGetAmountAndRemoveEffect(BrightfulDecreeEffect);
        var value = GetModifiedActionValue();
        var counters = PlayerDiceHolder.Instance;
        if (sacrament <= 0 && decree <= 0)
        {
            counters.GoddessVerdictAmount += value;
            base.OnActivateStarAbility();
            return;
        }
        // The base activation is not called on this path, so the sound is played here, once even
        // when two casts follow.
        PlaySFX();
        if (sacrament > 0)
        {
            counters.GoddessVerdictAmount += value + sacrament;
            PlayerOmenLogic.ActivateOmen(BattleAction, value + sacrament, source: Player);
        }
        if (decree > 0)
        {
            // Counted for each active enemy: 7 on three enemies adds 21. The number of enemies is
            // read before the cast.
            counters.GoddessVerdictAmount += (value + decree) * CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Count;
            AllEnemiesOmenLogic.ActivateOmen(BattleAction, value + decree, source: Player);
        }
    }

    public override string GetLocalizedDescription()
    {
        var sacrament = PlayerEffects?.ShowEffectGetAmount(ProtectiveSacramentEffect) ?? 0;
        var decree = PlayerEffects?.ShowEffectGetAmount(BrightfulDecreeEffect) ?? 0;
        return GetLocalizedDescriptionWithCastOrb(
            (sacrament, decree) switch
            {
                (> 0, > 0) => Describe(PlayerSelfLightShieldAction, sacrament) + "\n" + Describe(AreaEnemyLightShieldAction, decree),
                (> 0, _) => Describe(PlayerSelfLightShieldAction, sacrament),
                (_, > 0) => Describe(AreaEnemyLightShieldAction, decree),
                _ => Describe(RandomTargetLightShieldAction, 0),
            }
        );
    }

    /// <summary>With an amount that shows what it is made of: "6(3+1+2)".</summary>
    private string Describe(BattleAction action, int modifier)
    {
        // The base value stays even at zero, the other terms only above it. A base of 3 without a
        // vow and with a modifier of 2 gives "5(3+2)"; with neither it is a plain "3".
        int[] terms = [ActionValue, .. new[] { Vow, modifier }.Where(static term => term > 0)];
        var amount = terms.Length == 1 ? $"{ActionValue}" : $"{terms.Sum()}({string.Join('+', terms)})";
        return SmartText.Format(action.GetActionDescription(Amount.Open), amount);
    }
}
