/*
 * An activation only queues the stream; the corruption and the purifying happen when the queue
 * runs the routine. The owner is corrupted first, by the fixed CorruptAmount, and then each active
 * enemy is purified by the effect's amount. Both are applied directly, so the two actions serve
 * the text alone.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>As the player's turn ends, a current corrupts the player a little and purifies every enemy.</summary>
public sealed class ForcefulStreamEffect : Effect
{
    public int CorruptAmount { get; init; }

    /// <summary>Only quoted in the description, as <see cref="CorruptAction"/> is.</summary>
    public PurifyAction PurifyAction { get; init; } = null!;

    public CorruptAction CorruptAction { get; init; } = null!;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Queue.EnqueueAfflictionReliefHealbotForcefulStreamAction(StreamRoutine(effectAmount, owner));
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(
            Texts.GetLocalizedString("AtTheEndOfYourTurn"),
            Clause(CorruptAction, CorruptAmount).RemoveLast(),
            PurifyAction.GetActionDescription(ForAction(amount))
        );

    private IEnumerator StreamRoutine(int amount, SceneObject owner)
    {
        // Asked once, so that the waits and the sounds agree even if the setting changes during
        // the routine.
        var isShown = IsVFXEnabled();
        yield return Wait.Seconds(isShown ? .3 : .2);
        ShowActivation(owner);
        owner.Corruption.Corrupt(CorruptAmount, modifier: CorruptionPurifyModifierEnum.FORCEFULSTREAM, playSFX: !isShown);
        // Loops over a copy, because purifying an enemy may change the list of active ones.
        foreach (var enemy in Enemies.ActiveCorruptedAnimals.ToArray())
            enemy.Corruption.Purify(amount, playSFX: !isShown);
        yield return Wait.Seconds(isShown ? .8 : .6);
    }
}
