/*
 * Takes a point off each time it is activated and clears the purify sensitivity that
 * IncreaseSerenity has built up since. When the last point goes, it queues the animation in which
 * the owner leaves its cocoon. The sensitivity is a separate effect on the owner, reached through
 * SerenityAction.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// Counts the rounds until its owner hatches. Until then the owner has no dice, and each purifying makes the next of that round stronger.
/// </summary>
public sealed class HatchingChrysalisEffect : EnemyEffect
{
    public DefaultEffectAction SerenityAction { get; init; } = null!;

    public float DelayToVFX { get; init; } = .5f;

    public float DelayToSFX { get; init; } = .5f;

    public float DelayAfterAnimation { get; init; } = .8f;

    private Effect PurifySensitive => SerenityAction.Effect;

    /// <summary>
    /// Adds one point per call, and the points add up until ActivateEffect removes them all.
    /// </summary>
    public void IncreaseSerenity(SceneObject owner) => SerenityAction.CastTargetAmount(owner, 1, source: null);

    public void RemoveAllPurifySensitive(SceneObject owner) => owner.Effects.RemoveEffect(PurifySensitive);

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        owner.Effects.DecreaseEffect(this, 1);
        RemoveAllPurifySensitive(owner);
        // effectAmount is the count from before the decrease above, so 1 means that it has just
        // run out.
        if (effectAmount == 1)
            Queue.EnqueueAction(LeaveCocoonAnimation(owner));
        // DecreaseEffect has already changed the count, so no new amount is reported.
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(InText(amount), Texts.GetLocalizedEnemyEffectOwnerReceiveEffectFormatted(PurifySensitive, 1))
        + "\n"
        + Texts.GetLocalizedOpening("AtTheEndOfEnemiesTurn")
        + Texts.Format("HatchingChrysalis_D2", PurifySensitive.GetEffectName());

    private IEnumerator LeaveCocoonAnimation(SceneObject owner)
    {
        var body = owner.EnemySpriteControl;
        body.TweenStripeEffect(.4f, RoutineUtility.LinearCurve(), 0);
        // Sound and visual are only scheduled here and run beside the animation; the routine waits
        // for the animation alone.
        InvokeAlternatives.InvokeNowOrLater(DelayToSFX, PlayEffectActivationSFX);
        InvokeAlternatives.InvokeNowOrLater(DelayToVFX, () => SpawnVFXOn(owner));
        yield return RoutineHost.Instance.Run(
            body.PlayAnimationForcedRoutine(AnimationType.Skill, AnimationChangeType.StayInTheNewAnimationNotLooping)
        );
        // The skill animation doesn't loop and would hold its end pose, so idle has to be started
        // by hand.
        body.PlayAnimationForced(AnimationType.Idle, AnimationChangeType.StayInTheNewAnimationLooping);
        body.TweenStripeEffect(.5f, RoutineUtility.LinearCurve(), 1);
        yield return Wait.Seconds(DelayAfterAnimation);
    }
}
