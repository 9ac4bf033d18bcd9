/*
 * Queues a short routine on activation: sound and visuals at the owner's position first, then the
 * gain of over-corruption by the effect's amount.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Fills an enemy's over-corruption at the start of each of its turns.</summary>
public sealed class DecayEffect : EnemyEffect
{
    public override string GetLocalizedDescription() =>
        Texts.GetLocalizedOpening("AtTheStartOfBearersTurn") + base.GetLocalizedDescription();

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Queue.EnqueueAction(DecayRoutine(effectAmount, owner));
        return UNCHANGED;
    }

    private IEnumerator DecayRoutine(int amount, SceneObject owner)
    {
        PlayEffectActivationSFX();
        SpawnVFX(owner.Transform.Position);
        yield return Wait.Seconds(.3);
        // Comes .3 seconds after the feedback starts, so that the gain is seen together with its
        // cause.
        owner.EnemyCorruption.ModifyOverCorruption(amount);
        PopUp(owner);
        yield return Wait.Seconds(.6);
    }
}
