using System.Collections;

namespace Ondrel;

/// <summary>At the end of the count its owner casts its dice at once.</summary>
public sealed class VengefulStabEffect : RepeatingCountdownEffect
{
    private const int FramesBeforeReport = BattleHandler.FramesToWaitToUpdateCorruption + 2;

    private bool defeatAlreadyComputed;

    /// <summary>The owner strikes with its skill and the effect's sound in place of its usual attack.</summary>
    public bool VengefulStab { get; init; }

    public float VengefulStabSFXDelay { get; init; }

    /// <summary>The owner's fall is reported, with whose doing it was.</summary>
    public bool UncontrollableVeduzu { get; init; }

    /// <summary>Counts without the player as a source, which is how virtues are told.</summary>
    public bool ZavezsHelp { get; init; }

    public override string GetLocalizedDescription() =>
        base.GetLocalizedDescription() + (UncontrollableVeduzu ? "\n" + Texts.GetLocalizedString("UncontrollableVeduzu_D2") : "");

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        base.Initialize(effectAmount, owner, source);
        defeatAlreadyComputed = false;
    }

    public override int ActivateEffectWithSource(int effectAmount, SceneObject owner, SceneObject? source)
    {
        if (AlreadyActivated.Contains(owner) || !(ZavezsHelp || BattleHandler.Instance.IsSourcePlayer(source)))
            return UNCHANGED;
        if (effectAmount > 1)
        {
            CountDown(effectAmount, owner);
            return UNCHANGED;
        }
        AlreadyActivated.Add(owner);
        owner.Effects.RemoveEffect(this, activateFeedback: false);
        PopUp(owner);
        SpawnVFXOn(owner);
        var dice = owner.EnemyActivation;
        Queue.EnqueueAction(Act(owner, dice.BasicDiceActivation));
        if (dice.IsBoosted)
            Queue.EnqueueAction(Act(owner, dice.BoostDiceActivation));
        return UNCHANGED;
    }

    /// <summary>Called for every purifying of the owner; reports once, after the one that has freed it.</summary>
    public void VeduzuPurified(SceneObject? source, CorruptedAnimalCorruptionStats corruptionStats) =>
        RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeReport, () =>
        {
            if (defeatAlreadyComputed || !corruptionStats.IsDefeated())
                return;
            defeatAlreadyComputed = true;
            EnemyChannels.Current.OnVeduzuPurifiedByPlayer.Raise(
                source is null || BattleHandler.Instance.IsSourcePlayerOrCompanions(source)
            );
        });

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        if (UncontrollableVeduzu)
            check.HasText("UncontrollableVeduzu_D2", nameof(UncontrollableVeduzu));
    }

    private IEnumerator Act(SceneObject owner, Func<AnimationType, IEnumerator> activateDie)
    {
        try
        {
            if (owner.Corruption.IsDefeated())
                yield break;
            yield return Wait.Seconds(.2);
            if (VengefulStab)
                InvokeAlternatives.InvokeNowOrLater(VengefulStabSFXDelay, PlayEffectActivationSFX);
            yield return activateDie(VengefulStab ? AnimationType.Skill : AnimationType.Attack);
            yield return Wait.Frames(3);
        }
        finally
        {
            AlreadyActivated.Remove(owner);
        }
    }
}
