namespace Ondrel;

/// <summary>Nobody sees what its owner is about to do.</summary>
public sealed class HiddenEffect : Effect
{
    /// <summary>Seconds until the owner is seen again; none if it shows itself at once.</summary>
    public float LeaveHiddenAnimationGetHiddenAnimationTime(SceneObject owner) => 0;
}

/// <summary>Its owner rolls a second die for a turn.</summary>
public sealed class BoostEffect : Effect;

/// <summary>The chance that a blow of its owner is worth a multiple.</summary>
public sealed class CorruptedCriticalEffect : Effect
{
    public int GetCorruptionAmount(int chanceAmount, int corruptionAmount, UnitEffects unitEffects) => corruptionAmount;
}

/// <summary>Its owner strikes back at once.</summary>
public sealed class VengefulStabEffect : Effect
{
    public void VeduzuPurified(SceneObject? source, CorruptedAnimalCorruptionStats corruptionStats) { }
}

/// <summary>Every purifying takes some of the owner's doom.</summary>
public sealed class AphoticInstinctEffect : Effect
{
    public void DecreaseDoom(UnitEffects unitEffects, int purifyAmount) { }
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
