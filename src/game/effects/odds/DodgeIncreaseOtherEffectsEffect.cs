/*
 * Turns an activation into more of EffectToIncrease, one for one with this effect's own amount.
 * DodgeEffect.DodgeTriggered goes through its list of these effects after a dodge.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Every dodge gives the player more of another effect.</summary>
public sealed class DodgeIncreaseOtherEffectsEffect : Effect
{
    public Effect EffectToIncrease { get; init; } = null!;

    /// <summary>Only quoted in the description.</summary>
    public DefaultEffectAction CriticalAction { get; init; } = null!;

    protected override bool HasOwnText => false;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        // An owner without PlayerEffects gains nothing, and the call passes quietly.
        owner.Get<PlayerEffects>()?.AddEffect(EffectToIncrease, effectAmount);
        return UNCHANGED;
    }

    /// <summary>
    /// Gives the bare clause, without the sentence about dodging around it.
    /// </summary>
    public string GetCriticalActionDescription(int amount) => Clause(CriticalAction, amount);

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Texts.Format("WheneverYouDodgeCorruption", GetCriticalActionDescription(amount));
}
