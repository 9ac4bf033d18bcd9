/*
 * Reports no paralyzing aura and hands a corruption amount back unchanged.
 */
namespace Ondrel;

/// <summary>An enemy's effects.</summary>
public sealed class CorruptedAnimalEffects : UnitEffects
{
    public bool IsParalyzingAuraActive() => false;

    public int IsEnemyCriticalCorruptionCheckCritical(int corruptionAmount) => corruptionAmount;
}
