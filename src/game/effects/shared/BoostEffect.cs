namespace Ondrel;

/// <summary>The owner, a sentinel or an enemy, throws a second die this turn.</summary>
public class BoostEffect : Effect
{
    public override string GetEffectDescription(int amount, SceneObject? owner) =>
        amount >= EffectsValues.INFINITY ? Texts.GetLocalizedString("BoostInf_D") : base.GetEffectDescription(amount, owner: null);

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        owner.DiceActivation.TurnOnBoosted();
        return effectAmount >= EffectsValues.INFINITY ? UNCHANGED : effectAmount - 1;
    }
}

/// <summary>The second die leaves the table as soon as the link is gone, and not with the next draw.</summary>
public sealed class BossLinkBoostEffect : BoostEffect
{
    public override void RemoveEffect(int effectAmount, SceneObject owner) => owner.DiceActivation.Boosted(boost: false);
}
