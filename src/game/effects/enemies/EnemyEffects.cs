using System.Collections;

namespace Ondrel;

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
