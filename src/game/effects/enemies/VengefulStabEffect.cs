using System.Collections;

namespace Ondrel;

/// <summary>Counts down as the player purifies its owner. At the end of the count the owner acts at once, and the count begins anew.</summary>
public sealed class VengefulStabEffect : Effect
{
    private const int FramesBeforeReport = BattleHandler.FramesToWaitToUpdateCorruption + 2;

    private readonly HashSet<SceneObject> acting = [];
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
        acting.Remove(owner);
        defeatAlreadyComputed = false;
    }

    public override int ActivateEffectWithSource(int effectAmount, SceneObject owner, SceneObject? source)
    {
        if (acting.Contains(owner) || !(ZavezsHelp || BattleHandler.Instance.IsSourcePlayer(source)))
            return effectAmount;
        var effects = owner.Effects;
        var count = effects.IsEffectActiveGetEffectInstance(this)!;
        if (effectAmount > 1)
        {
            effects.DecreaseEffect(count, 1, activateFeedback: true);
            if (effectAmount == 2)
                count.PlayBlinkingFeedback();
            return effectAmount;
        }
        count.StopBlinkingFeedback();
        count.IncreaseEffect(count.StartingAmount - effectAmount, source: null, callEffectsCallbacks: false, gainingEffectVFXAndSFX: false);
        effects.IsEffectActive(this, activateFeedback: true);
        SpawnVFX(GetVFXOwnerPosition(owner), 5);
        acting.Add(owner);
        var dice = owner.Get<CorruptedAnimalActivation>()!;
        var queue = GameStateManager.Instance.ActionsQueueState;
        queue.EnqueueAction(Act(owner, dice.BasicDiceActivation));
        if (dice.IsBoosted)
            queue.EnqueueAction(Act(owner, dice.BoostDiceActivation));
        GameStateManager.Instance.SetActionsQueueState();
        return effectAmount;
    }

    /// <summary>Called for every purifying of the owner; reports once, after the one that has freed it.</summary>
    public void VeduzuPurified(SceneObject? source, CorruptedAnimalCorruptionStats corruptionStats) =>
        InvokeAlternatives.InvokeAfterMultipleFrames(RoutineHost.Instance, FramesBeforeReport, () =>
        {
            if (defeatAlreadyComputed || !corruptionStats.IsDefeated())
                return;
            defeatAlreadyComputed = true;
            EnemyChannels.Current.OnVeduzuPurifiedByPlayer.Raise(
                source is null || BattleHandler.Instance.IsSourcePlayerOrCompanions(source)
            );
        });

    /// <summary>Only the first line makes sense without an amount: the others tell how far the count has come.</summary>
    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        if (amount < 0)
            return SmartText.Format(GetLocalizedDescription().Split('\n')[0], InText(amount), InText(amount));
        var startingAmount = owner?.Get<UnitEffects>()?.IsEffectActiveGetEffectInstance(this)?.StartingAmount ?? amount;
        return Describe(InText(startingAmount), InText(amount));
    }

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
            acting.Remove(owner);
        }
    }
}
