/*
 * Settles the wager once the actions queued before it are done. The routine compares soul heat
 * with the effect's amount, plays the loss or the fade, and only then removes the effect.
 */
using System.Collections;

namespace Ondrel;

/// <summary>A wager: the player's turn counts double, and costs a heart unless it ends at exactly this much soul heat.</summary>
public sealed class BloodySolsticeActiveEffect : Effect
{
    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Queue.EnqueueAfterAction(SolsticeRoutine(effectAmount, owner));
        return UNCHANGED;
    }

    private IEnumerator SolsticeRoutine(int wager, SceneObject owner)
    {
        PopUp(owner);
        // A wager of 4 is lost at 3 and also at 5, but with no active enemy left the heart is kept
        // whatever the heat.
        var isLost = SoulHeat.Instance.SoulHeatCounter != wager && Enemies.IsAnyEnemyActive();
        yield return isLost ? LoseHeart(owner) : Fade(owner);
        owner.Effects.RemoveEffect(this, activateFeedback: false);
    }

    private IEnumerator LoseHeart(SceneObject owner)
    {
        RemoveConstantVFX(owner);
        yield return Wait.Seconds(1.5);
        PlayEffectActivationSFX();
        SpawnThirdVFXOn(owner);
        owner.Get<PlayerSpriteControl>()!.OnPlayerLoseHeart.Raise();
        var feel = HeartFeel.Current;
        // Waits for both delays together, so the effect is not removed while the heart loss still
        // plays.
        yield return Wait.Seconds(feel.DelayToUpdateCorruptionMeter.Value + feel.LoseHeartLoseGameVFXDelay.Value);
    }

    private IEnumerator Fade(SceneObject owner)
    {
        yield return Wait.Seconds(.5);
        RemoveConstantVFX(owner);
        yield return Wait.Seconds(.5);
    }
}
