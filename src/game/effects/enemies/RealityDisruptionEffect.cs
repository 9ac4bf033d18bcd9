/*
 * Casts as many bolts as the effect has points, then adds to those points for the next activation.
 * ActivateEffect sets the owner's pose and hands Grow to the lightning action, which calls it back
 * after the last bolt to end the pose and the lasting visual.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Throws corrupting lightning at anybody when the enemies' turn begins, and more of it each time.</summary>
public sealed class RealityDisruptionEffect : EnemyEffect
{
    public RandomAllTargetsLightningAction RandomCorruptedLightningAction { get; init; } = null!;

    public float DelayToStartCorruptedLightningAction { get; init; }

    public int RealityDisruptionIncreaseAmount { get; init; } = 1;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        var body = owner.SpriteControl;
        body.PlayAnimationForced(AnimationType.SkillIdle, AnimationChangeType.StayInTheNewAnimationLooping);
        // Uses the same delay as the first bolt, so that visual and lightning begin together.
        if (IsVFXEnabled())
            InvokeAlternatives.InvokeNowOrLater(DelayToStartCorruptedLightningAction, () => ShowLastingVFX(owner));
        RandomCorruptedLightningAction.CastVariableTimes(
            effectAmount,
            owner,
            rightAfterLastLightningAction: Grow,
            delayToStart: DelayToStartCorruptedLightningAction
        );
        // The growth comes later, through AddEffect in Grow: 3 points cast 3 times and then become
        // 4 by default.
        return UNCHANGED;

        void Grow()
        {
            // Comes before the test for defeat, so that a fallen owner loses the visual too.
            StoreLastingVFX(owner);
            if (owner.Corruption.IsDefeated())
                return;
            body.PlayAnimationForced(AnimationType.Idle, AnimationChangeType.StayInTheNewAnimationLooping);
            owner.Effects.AddEffect(this, RealityDisruptionIncreaseAmount);
        }
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(Texts.GetLocalizedString("AtTheStartOfEnemiesTurn"), InText(amount), Texts.GetLocalizedThenIncreaseEffect(this, 1));
}
