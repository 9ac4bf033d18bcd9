using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Gives its owner another effect: when an orb enters the star, as an inscription, or when a debt of karma is paid.</summary>
public sealed class GainOtherEffectEffect : Effect
{
    public DefaultEffectAction EffectAction { get; init; } = null!;

    /// <summary>The effect answers karma, not an orb.</summary>
    public bool CelestialRegret { get; init; }

    public KarmaEffect KarmaEffect { get; init; } = null!;

    /// <summary>The orb on which it is inscribed.</summary>
    public StarAbility? ActivateStarAbility { get; init; }

    protected override bool HasOwnText => false;

    public static string GetInscriptionBaseDescription(StarAbility orb, string? sentence) =>
        Texts.Format("InscriptionBase", orb.GetLocalizedNameWithoutModifiers(), sentence, orb.StarAbilityID);

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        EffectAction.CastTargetAmount(owner, effectAmount, null);
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var gain = EffectAction.GetActionDescription(ForAction(amount)).LowercaseFirst();
        return CelestialRegret ? KarmaEffect.DescribeWhenTriggered(gain) : GetInscriptionBaseDescription(ActivateStarAbility!, gain);
    }
}
