using System.Collections;

namespace Ondrel;

/// <summary>Nobody sees what its owner is about to do.</summary>
public sealed class HiddenEffect : Effect
{
    /// <summary>Seconds until the owner is seen again; none if it shows itself at once.</summary>
    public float LeaveHiddenAnimationGetHiddenAnimationTime(SceneObject owner) => 0;

    /// <summary>An ambush hides them until the battle ends.</summary>
    protected override string GetEffectDescriptionWithAmount(object amount, SceneObject? owner) =>
        amount is Shown { Number: >= EffectsValues.INFINITY } ? LocalizationManager.Instance.GetLocalizedString("HiddenInf_D") : Describe();

    protected override string AppendedDescription() => "\n" + LocalizationManager.Instance.GetLocalizedString("HiddenRemovedByReroll");

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        owner.Get<CorruptedAnimalActivation>()!.HideDiceFace(true);
        ShowActivation(owner, 3);
        return effectAmount;
    }

    public override void RemoveEffect(int effectAmount, SceneObject owner)
    {
        owner.Get<CorruptedAnimalActivation>()!.HideDiceFace(false);
        base.RemoveEffect(effectAmount, owner);
    }
}

/// <summary>Its owner throws a second die this turn.</summary>
public sealed class BoostEffect : Effect
{
    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        owner.Get<UnitsDiceActivation>()!.TurnOnBoosted();
        return effectAmount >= EffectsValues.INFINITY ? effectAmount : effectAmount - 1;
    }
}

/// <summary>The chance that a blow of its owner is worth a multiple.</summary>
public sealed class CorruptedCriticalEffect : Effect
{
    public int GetCorruptionAmount(int chanceAmount, int corruptionAmount, UnitEffects unitEffects) => corruptionAmount;
}

/// <summary>Counts how often the player purifies its owner. The last time of each round makes him act at once.</summary>
public sealed class VengefulStabEffect : Effect
{
    private readonly HashSet<SceneObject> acting = [];

    public void VeduzuPurified(SceneObject? source, CorruptedAnimalCorruptionStats corruptionStats) { }

    protected override string GetEffectDescriptionWithAmount(object amount, SceneObject? owner) =>
        Describe(owner?.Get<UnitEffects>()?.IsEffectActiveGetEffectInstance(this) is { } own ? own.StartingAmount : amount);

    public override int ActivateEffectWithSource(int effectAmount, SceneObject owner, SceneObject source)
    {
        if (acting.Contains(owner) || !BattleHandler.Instance.IsSourcePlayer(source)) return effectAmount;
        var effects = owner.Get<UnitEffects>()!;
        var count = effects.IsEffectActiveGetEffectInstance(this)!;
        if (effectAmount > 1)
        {
            effects.DecreaseEffect(count, 1, activateFeedback: true);
            if (effectAmount == 2) count.PlayBlinkingFeedback();
            return effectAmount;
        }
        count.StopBlinkingFeedback();
        count.IncreaseEffect(count.StartingAmount - effectAmount, source: null, callEffectsCallbacks: false, gainingEffectVFXAndSFX: false);
        effects.IsEffectActive(this, true);
        acting.Add(owner);
        GameStateManager.Instance.ActionsQueueState.EnqueueAction(Act(owner));
        GameStateManager.Instance.SetActionsQueueState();
        return effectAmount;
    }

    private IEnumerator Act(SceneObject owner)
    {
        try
        {
            if (owner.Get<CorruptionStats>()!.IsDefeated()) yield break;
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

/// <summary>Every purifying takes some of the owner's doom.</summary>
public sealed class AphoticInstinctEffect : Effect
{
    public void DecreaseDoom(UnitEffects unitEffects, int purifyAmount) { }

    /// <summary>The clip that fits how much doom is left, of those that begin like this.</summary>
    public AnimationType GetAnimationType(UnitEffects unitEffects, string prefix) => Enum.Parse<AnimationType>(prefix);
}

/// <summary>The chance, in percent, that a purifying misses.</summary>
public sealed class CorruptedDodgeEffect : Effect
{
    public bool CheckDodgePurify(int chanceAmount, UnitEffects unitEffects, SceneObject? source) => false;
}

/// <summary>Breaks out over everybody.</summary>
public sealed class AreaPurifyCorruptEffect : Effect
{
    public void CheckWaveTrigger(int effectAmount, SceneObject owner) { }
}

/// <summary>In its cocoon, the owner grows more vulnerable with every purifying.</summary>
public sealed class HatchingChrysalisEffect : Effect
{
    public void IncreaseSerenity(SceneObject owner) { }
}

/// <summary>Dice that fall into the sand are lost.</summary>
public sealed class CursedSandsEffect : Effect
{
    public bool CheckCursedSands(DiceInstance diceInstance, int effectAmount, UnitEffects unitEffects) => false;
}

/// <summary>What purifies its owner purifies the boss.</summary>
public sealed class EldritchConnectionEffect : Effect
{
    public void DealPurificationToBoss(int purifyAmount) { }
}

/// <summary>The goddess in several bodies.</summary>
public sealed class OmniSoulEffect : Effect
{
    public void ShareEffectWithOtherOndrels(SceneObject? source, Effect effect, int effectAmount, SceneObject owner) { }

    public void OneOndrelDefeatedTurnIntoBall(SceneObject owner, IReadOnlyList<EffectInstance> effects) { }
}

/// <summary>The goddess is sun and moon in turn.</summary>
public sealed class SingularityGoddessEffect : Effect
{
    /// <summary>She is the sun.</summary>
    public bool StateOne { get; private set; }
}
