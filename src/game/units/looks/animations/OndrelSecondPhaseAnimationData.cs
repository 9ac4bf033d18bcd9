/*
 * Picks animation and effect as a pair, by the StateOne of the singularity effect at the moment of
 * the attack. Both overrides hand their two pairs to Show, which spawns the effect and returns the
 * animation type to the caller. The usual attack also starts the enemy's sound; the extra one
 * leaves the sound data unused.
 */
namespace Ondrel;

/// <summary>The goddess strikes as the sun, or as the moon.</summary>
public sealed class OndrelSecondPhaseAnimationData : CustomAnimationData
{
    public Template? SolsticeOndrelActivationVFX { get; init; }

    public Template? EquinoxOndrelActivationVFX { get; init; }

    public Template? SolsticeOndrelOverCorruptionVFX { get; init; }

    public Template? EquinoxOndrelOverCorruptionVFX { get; init; }

    private static bool IsSun => CorruptedAnimalEffectsList.Instance.SingularityGoddessEffect.StateOne;

    public override AnimationType GetCustomAttackAnimationType(SpriteControl spriteControl, EnemySFXData? enemySFXData)
    {
        enemySFXData?.PlayEnemyAttackSFXAfterDelay();
        return Show(
            spriteControl,
            (AnimationType.Attack, SolsticeOndrelActivationVFX),
            (AnimationType.Attack1, EquinoxOndrelActivationVFX)
        );
    }

    public override AnimationType GetCustomOvercorruptAnimationType(SpriteControl spriteControl, EnemySFXData? enemySFXData) =>
        Show(
            spriteControl,
            (AnimationType.Attack2, SolsticeOndrelOverCorruptionVFX),
            (AnimationType.Attack3, EquinoxOndrelOverCorruptionVFX)
        );

    /// <summary>
    /// With StateOne false, the extra attack spawns EquinoxOndrelOverCorruptionVFX and returns
    /// Attack3. A missing effect or handler leaves out only the effect, and the animation type is
    /// returned all the same.
    /// </summary>
    private static AnimationType Show(SpriteControl spriteControl, (AnimationType, Template?) sun, (AnimationType, Template?) moon)
    {
        var (type, effect) = IsSun ? sun : moon;
        if (effect is not null)
            VFXHandler.InstanceOrNull?.SpawnVFX(effect, spriteControl.Transform.Position);
        return type;
    }
}
