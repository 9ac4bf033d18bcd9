/*
 * Answers a dodge by queueing one cast of the owner's basic die for each point of the effect,
 * followed by the boost die if there is one. The first call also queues a setup, which starts the
 * lasting storm, and an end, which stops it. Calls made before that end add only their strikes.
 * The flag and the stored storm object carry this state between the routines.
 */
using System.Collections;

namespace Ondrel;

/// <summary>After a dodge its owner casts its dice, once for each point. Dodges that follow closely join the same storm.</summary>
public sealed class CorruptedRiposteEffect : EnemyEffect
{
    private SceneObject? constantVFXSceneObjectDuringThunderingRiposte;
    /// <summary>
    /// True from the first call until CorruptedRipostedEnd has run; meanwhile no second setup or
    /// end is queued.
    /// </summary>
    private bool corruptedRiposteActivated;

    public float LightningStartPositionY { get; init; } = 6;

    public float InitialDelay { get; init; } = .3f;

    public float DelayToSpawnLightningVFX { get; init; } = .3f;

    public float DelayToPlayDieAfterVFX { get; init; } = .2f;

    public float DelayToPlaySecondDieAndOn { get; init; } = .3f;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => corruptedRiposteActivated = false;

    public override int ActivateEffectWithSource(int effectAmount, SceneObject owner, SceneObject? source)
    {
        var dice = owner.EnemyActivation;
        // The flag is read here and again below the loop, so that the setup goes in ahead of the
        // strikes and the end after them. Two points with a boosted die give setup, basic, boost,
        // basic, boost, end.
        if (!corruptedRiposteActivated)
            Queue.EnqueueAfterAction(CorruptedRiposteSetup(owner));
        for (var i = 0; i < effectAmount; i++)
        {
            // Only the first strike of a call goes without the pause between dice.
            Queue.EnqueueAfterAction(Strike(owner, dice.BasicDiceActivation, isFirst: i == 0));
            if (dice.IsBoosted)
                Queue.EnqueueAfterAction(Strike(owner, dice.BoostDiceActivation, isFirst: false));
        }
        if (corruptedRiposteActivated)
            return UNCHANGED;
        corruptedRiposteActivated = true;
        Queue.EnqueueAfterAfterAction(CorruptedRipostedEnd());
        return UNCHANGED;
    }

    private IEnumerator CorruptedRiposteSetup(SceneObject owner)
    {
        yield return Wait.Seconds(InitialDelay);
        PopUp(owner);
        if (!IsThirdVFXEnabled())
            yield break;
        constantVFXSceneObjectDuringThunderingRiposte = GetThirdVFX(GetVFXOwnerPosition(owner), 0);
        constantVFXSceneObjectDuringThunderingRiposte.StartEmitting();
        yield return Wait.Seconds(DelayToSpawnLightningVFX);
    }

    private IEnumerator Strike(SceneObject owner, Func<AnimationType, IEnumerator> activateDie, bool isFirst)
    {
        if (!isFirst)
            yield return Wait.Seconds(DelayToPlaySecondDieAndOn);
        if (IsSecondVFXEnabled())
        {
            SpawnCorruptedRiposteLightningVFX(owner);
            yield return Wait.Seconds(DelayToPlayDieAfterVFX);
        }
        yield return activateDie(AnimationType.Attack);
    }

    private void SpawnCorruptedRiposteLightningVFX(SceneObject owner)
    {
        PlayEffectActivationSFX();
        var place = GetVFXOwnerPosition(owner);
        // The bolt starts straight above the owner, at a fixed height. An effect without a
        // LightningBuilder is left as it is.
        GetSecondVFX(place).GetBelow<LightningBuilder>()?.StartPoint.Position = new(place.X, LightningStartPositionY, 0);
    }

    private IEnumerator CorruptedRipostedEnd()
    {
        if (constantVFXSceneObjectDuringThunderingRiposte is { } storm)
        {
            yield return Wait.Seconds(.2);
            storm.StopEmittingAndStore();
        }
        // Both fields are cleared even when there was no storm to stop, or the next dodge would
        // get no setup.
        constantVFXSceneObjectDuringThunderingRiposte = null;
        corruptedRiposteActivated = false;
    }
}
