using System.Collections;

namespace Ondrel;

/// <summary>Counts how often the player purifies its owner. The last time of each round makes him act at once.</summary>
public sealed class VengefulStabEffect : Effect
{
    private readonly HashSet<SceneObject> acting = [];

    public void VeduzuPurified(SceneObject? source, CorruptedAnimalCorruptionStats corruptionStats) { }

    protected override string GetEffectDescriptionWithAmount(object amount, SceneObject? owner) =>
        Describe(owner?.Get<UnitEffects>()?.IsEffectActiveGetEffectInstance(this) is { } own ? own.StartingAmount : amount);

    public override int ActivateEffectWithSource(int effectAmount, SceneObject owner, SceneObject source)
    {
        if (acting.Contains(owner) || !BattleHandler.Instance.IsSourcePlayer(source))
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
        acting.Add(owner);
        GameStateManager.Instance.ActionsQueueState.EnqueueAction(Act(owner));
        GameStateManager.Instance.SetActionsQueueState();
        return effectAmount;
    }

    private IEnumerator Act(SceneObject owner)
    {
        try
        {
            if (owner.Corruption.IsDefeated())
                yield break;
            yield return Wait.Seconds(.2);
            ShowActivation(owner, 3);
            var dice = owner.Get<CorruptedAnimalActivation>()!;
            yield return dice.BasicDiceActivation(AnimationType.Skill);
            yield return dice.BoostDiceActivation(AnimationType.Skill);
            yield return Wait.Frames(3);
        }
        finally
        {
            acting.Remove(owner);
        }
    }
}
