/*
 * Casts EffectAction on its owner with this effect's amount, and keeps that amount. ActivateEffect
 * only queues ApplyEffectRoutine, which does the cast when its turn comes; HammerheadEffect
 * changes nothing but the wording.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Gives its owner more of another effect at the end of every turn.</summary>
public sealed class AgonyHammerheadWillEffect : Effect
{
    public DefaultEffectAction EffectAction { get; init; } = null!;

    public float DelayToApplyDoom { get; init; } = .6f;

    /// <summary>Hammerhead will speaks to the player, agony of its bearer.</summary>
    public bool HammerheadEffect { get; init; }

    protected override bool HasOwnText => false;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Queue.EnqueueAction(ApplyEffectRoutine(effectAmount, owner));
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        HammerheadEffect
            ? Texts.GetLocalizedOpening("AtTheEndOfYourTurn") + Clause(EffectAction, amount)
            : Texts.GetLocalizedOpening("AtTheEndOfItsTurn")
                + Texts.GetLocalizedEffectOwnerReceiveEffectFormatted(EffectAction.Effect, amount);

    private IEnumerator ApplyEffectRoutine(int amount, SceneObject owner)
    {
        // Asked when the routine runs, since the owner may have been defeated while it waited in
        // the queue.
        if (owner.Corruption.IsDefeated())
            yield break;
        // Without visuals the waits are skipped too, but the cast still follows. With the default
        // delay they last .15 and .6 seconds.
        if (IsVFXEnabled())
        {
            yield return Wait.Seconds(DelayToApplyDoom * .25);
            PopUp(owner);
            ShowActivation(owner);
            yield return Wait.Seconds(DelayToApplyDoom);
        }
        EffectAction.CastTargetAmount(owner, amount, source: null);
    }
}
