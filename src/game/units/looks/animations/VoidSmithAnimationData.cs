/*
 * Starts the attack sound, then lets the aphotic effect choose the animation from the unit's own
 * effects and the name of the usual attack.
 */
namespace Ondrel;

/// <summary>The smith strikes as hard as its doom.</summary>
public sealed class VoidSmithAnimationData : CustomAnimationData
{
    public override AnimationType GetCustomAttackAnimationType(SpriteControl spriteControl, EnemySFXData? enemySFXData)
    {
        enemySFXData?.PlayEnemyAttackSFXAfterDelay();
        return CorruptedAnimalEffectsList.Instance.AphoticInstinctEffect.GetAnimationType(
            spriteControl.Object.Effects,
            nameof(AnimationType.Attack)
        );
    }
}
