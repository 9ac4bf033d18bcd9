/*
 * Picks the Decimator's attack by whether the cocoon effect is active, and starts one more
 * animation after it has vanished. The sound data asks the same IsInCocoon, so a change there is
 * heard as well as seen.
 */
namespace Ondrel;

/// <summary>The Decimator strikes from within its cocoon too, and is not gone when it has vanished.</summary>
public sealed class AtrociousDecimatorAnimationData : CustomAnimationData
{
    public float AfterVanishAnimationMixDuration { get; init; } = 1;

    public SoundEvent? CocoonAttack { get; init; }

    /// <summary>
    /// Only the first active animal is asked; with none there, the comparison with true turns null
    /// into false.
    /// </summary>
    internal static bool IsInCocoon =>
        CurrentCorruptedAnimals
            .Instance.ActiveCorruptedAnimals.FirstOrDefault()
            ?.Effects.IsEffectActive(CorruptedAnimalEffectsList.Instance.HatchingChrysalisEffect) == true;

    public override AnimationType GetCustomAttackAnimationType(SpriteControl spriteControl, EnemySFXData? enemySFXData)
    {
        // Each case starts its own sound: the cocoon's at once, the enemy's usual one after its
        // delay.
        if (IsInCocoon)
        {
            SFXHandler.InstanceOrNull?.PlaySFX(CocoonAttack);
            return AnimationType.Attack1;
        }
        enemySFXData?.PlayEnemyAttackSFXAfterDelay();
        return AnimationType.Attack;
    }

    public override void AfterVanishAnimationLogic(SpriteControl spriteControl)
    {
        spriteControl.PlayAnimationForcedRoutine(
            RoutineHost.Instance,
            AnimationType.Skill1,
            AnimationChangeType.StayInTheNewAnimationNotLooping
        );
        spriteControl.SetMixDuration(AfterVanishAnimationMixDuration);
    }
}
