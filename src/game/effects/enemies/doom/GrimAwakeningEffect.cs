/*
 * Counts down by one with each activation and, on reaching zero, queues a routine that takes the
 * effect off and casts a fixed amount of doom on the owner. DoomAmount sets the doom; the effect's
 * own amount is only the count.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Counts the rounds until its owner wakes and gains doom.</summary>
public sealed class GrimAwakeningEffect : EnemyEffect
{
    public DefaultEffectAction DoomAction { get; init; } = null!;

    public int DoomAmount { get; init; }

    public float DelayToSpawnVFX { get; init; }

    public float DelayToApplyDoom { get; init; }

    public float DelayToApplyDoomWithVFX { get; init; }

    public float DelayAfterDoomVFX { get; init; }

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        // The effect stays at zero instead of vanishing, because ApplyEmpower still has to show it
        // and removes it itself. An activation at zero does not equal 1, so it queues no second
        // awakening.
        owner.Effects.IsEffectActiveAndDecreaseEffect(this, 1, removeOnZero: false);
        if (effectAmount == 1)
            Queue.EnqueueAction(ApplyEmpower(owner, DoomAmount));
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        // The gain is set into a longer sentence, so it loses its last character, and the language
        // decides the case of its first letter.
        var gain = Texts.GetLocalizedEnemyEffectOwnerReceiveEffectFormatted(DoomAction.Effect, DoomAmount).RemoveLast();
        return Describe(LanguagesIndexes.IsCurrentLanguageRussian ? gain.LowercaseFirst() : gain.UppercaseFirst(), InText(amount));
    }

    private IEnumerator ApplyEmpower(SceneObject owner, int amount)
    {
        if (IsVFXEnabled())
            yield return Wait.Seconds(DelayToSpawnVFX);
        PopUp(owner);
        owner.Effects.RemoveEffect(this, activateFeedback: false);
        ShowActivation(owner);
        yield return Wait.Seconds(IsVFXEnabled() ? DelayToApplyDoomWithVFX : DelayToApplyDoom);
        DoomAction.CastTargetAmount(owner, amount, source: null);
        yield return Wait.Seconds(DelayAfterDoomVFX);
    }
}
