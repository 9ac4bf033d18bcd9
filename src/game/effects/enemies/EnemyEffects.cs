namespace Ondrel;

/// <summary>The chance that a blow of its owner is worth a multiple.</summary>
public sealed class CorruptedCriticalEffect : StandInEffect
{
    public int GetCorruptionAmount(int chanceAmount, int corruptionAmount, UnitEffects unitEffects) => corruptionAmount;
}

/// <summary>Every purifying takes some of the owner's doom.</summary>
public sealed class AphoticInstinctEffect : StandInEffect
{
    public void DecreaseDoom(UnitEffects unitEffects, int purifyAmount) { }

    /// <summary>The clip that fits how much doom is left, of those that begin like this.</summary>
    public AnimationType GetAnimationType(UnitEffects unitEffects, string prefix) => Enum.Parse<AnimationType>(prefix);
}

/// <summary>The chance, in percent, that a purifying misses.</summary>
public sealed class CorruptedDodgeEffect : StandInEffect
{
    public bool CheckDodgePurify(int chanceAmount, UnitEffects unitEffects, SceneObject? source) => false;
}

/// <summary>Breaks out over everybody.</summary>
public sealed class AreaPurifyCorruptEffect : StandInEffect
{
    public void CheckWaveTrigger(int effectAmount, SceneObject owner) { }
}

/// <summary>In its cocoon, the owner grows more vulnerable with every purifying.</summary>
public sealed class HatchingChrysalisEffect : StandInEffect
{
    public void IncreaseSerenity(SceneObject owner) { }
}

/// <summary>Dice that fall into the sand are lost.</summary>
public sealed class CursedSandsEffect : StandInEffect
{
    public bool CheckCursedSands(DiceInstance diceInstance, int effectAmount, UnitEffects unitEffects) => false;
}

/// <summary>What purifies its owner purifies the boss.</summary>
public sealed class EldritchConnectionEffect : StandInEffect
{
    public void DealPurificationToBoss(int purifyAmount) { }
}

/// <summary>The goddess in several bodies.</summary>
public sealed class OmniSoulEffect : StandInEffect
{
    public void ShareEffectWithOtherOndrels(SceneObject? source, Effect effect, int effectAmount, SceneObject owner) { }

    public void SetForcedCurrentBattleCorruptedAnimalsToOndrelSecondPhase() { }

    public void OneOndrelDefeatedTurnIntoBall(SceneObject owner, IReadOnlyList<EffectInstance> effects) { }
}

/// <summary>The goddess is sun and moon in turn.</summary>
public sealed class SingularityGoddessEffect : StandInEffect
{
    /// <summary>The goddess is the sun.</summary>
    public bool StateOne { get; private set; }

    public bool ChangingState { get; private set; }
}

public sealed class DecayEffect : StandInEffect;

public sealed class CorruptedRepairEffect : StandInEffect;

public sealed class RealityDisruptionEffect : StandInEffect;

public sealed class FabricateSentinelsEffect : StandInEffect;

public sealed class DeclineEffect : StandInEffect;

public sealed class GrimAwakeningEffect : StandInEffect;

public sealed class UnpredictableEffect : StandInEffect;

public sealed class CorruptedRiposteEffect : StandInEffect;

public sealed class OnPurgedActivateActionEffect : StandInEffect;

public sealed class OutbreakEffect : StandInEffect;

public sealed class ObscureEffect : StandInEffect;

public sealed class EldritchInfluenceEffect : StandInEffect;

public sealed class NecroticPresenceEffect : StandInEffect;

public sealed class DiceGorgerEffect : StandInEffect;

public sealed class CorruptionSourceCorruptionLinkEffect : StandInEffect;

public sealed class CorruptionLinkEffect : StandInEffect;

public sealed class ParalyzingAuraEffect : StandInEffect;

public sealed class SilencingAuraEffect : StandInEffect;

public sealed class DeepnessPresenceEffect : StandInEffect;

public sealed class DismalCycleEffect : StandInEffect;

public sealed class CollapsedSunEffect : StandInEffect;

public sealed class CrimsonEquinoxEffect : StandInEffect;
