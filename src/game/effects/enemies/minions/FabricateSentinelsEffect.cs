/*
 * Queues a routine if a place is free when the effect activates; the routine raises the spawn
 * channel and afterwards casts the anomaly action.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Fills the free places with new minions when the round ends.</summary>
public sealed class FabricateSentinelsEffect : EnemyEffect
{
    public CreateAnomalyAction CreateAnomalyAction { get; init; } = null!;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        if (!Enemies.HasFreePlace)
            return UNCHANGED;
        Queue.EnqueueAfterAction(CallBotsRoutine(owner));
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(Texts.GetLocalizedString("AtTheEndOfEnemiesTurn"));

    private IEnumerator CallBotsRoutine(SceneObject owner)
    {
        PopUp(owner);
        MinionChannels.Current.OnSpawnSentinels.Raise();
        // Gives the spawn a second to play out before the anomaly is cast.
        yield return Wait.Seconds(1);
        CreateAnomalyAction.Cast(source: null);
    }
}
