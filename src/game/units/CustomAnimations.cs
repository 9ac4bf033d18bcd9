/*
 * Chooses, for particular enemies, the animation and the sounds or visual effects that go with an
 * attack, an overcorruption, a vanishing or a change in corruption. Each class overrides the hooks
 * of CustomAnimationData that its enemy needs. The attack and overcorrupt hooks only return an
 * AnimationType, whereas the corruption, purify and vanish hooks drive the SpriteControl
 * themselves. Choices rest on state kept elsewhere, such as active effects or corruption, which is
 * read afresh at each call; the classes themselves hold only settings.
 */
namespace Ondrel;

/// <summary>The goddess strikes as the sun, or as the moon.</summary>
public sealed class OndrelSecondPhaseAnimationData : CustomAnimationData
{
    public Template? SolsticeOndrelActivationVFX { get; init; }

    public Template? EquinoxOndrelActivationVFX { get; init; }

    public Template? SolsticeOndrelOverCorruptionVFX { get; init; }

    public Template? EquinoxOndrelOverCorruptionVFX { get; init; }

    /// <summary>
    /// Read at each call, so a change of state shows from the next strike on, without any reset
    /// here.
    /// </summary>
    private static bool IsSun => CorruptedAnimalEffectsList.Instance.SingularityGoddessEffect.StateOne;

    public override AnimationType GetCustomAttackAnimationType(SpriteControl spriteControl, EnemySFXData? enemySFXData)
    {
        enemySFXData?.PlayEnemyAttackSFXAfterDelay();
        return Show(spriteControl, (AnimationType.Attack, SolsticeOndrelActivationVFX), (AnimationType.Attack1, EquinoxOndrelActivationVFX));
    }

    public override AnimationType GetCustomOvercorruptAnimationType(SpriteControl spriteControl, EnemySFXData? enemySFXData) =>
        Show(spriteControl, (AnimationType.Attack2, SolsticeOndrelOverCorruptionVFX), (AnimationType.Attack3, EquinoxOndrelOverCorruptionVFX));

    private static AnimationType Show(SpriteControl spriteControl, (AnimationType, Template?) sun, (AnimationType, Template?) moon)
    {
        // Animation and template are picked as one pair, so the two can't fall out of step; a
        // missing template drops the visual effect but still returns the animation.
        var (type, effect) = IsSun ? sun : moon;
        if (effect is not null) VFXHandler.Instance?.SpawnVFX(effect, spriteControl.Transform.Position, 5);
        return type;
    }
}

/// <summary>It strikes from within its cocoon too, and is not gone when it has vanished.</summary>
public sealed class AtrociousDecimatorAnimationData : CustomAnimationData
{
    public float AfterVanishAnimationMixDuration { get; init; } = 1;

    public SoundEvent? CocoonAttack { get; init; }

    /// <summary>
    /// Looks at the first active enemy only. With an empty list the chain yields null, and the
    /// comparison with true turns that into false.
    /// </summary>
    internal static bool IsInCocoon =>
        CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.FirstOrDefault()?.Get<UnitEffects>()!.IsEffectActive(CorruptedAnimalEffectsList.Instance.HatchingChrysalisEffect) == true;

    public override AnimationType GetCustomAttackAnimationType(SpriteControl spriteControl, EnemySFXData? enemySFXData)
    {
        if (IsInCocoon)
        {
            // The cocoon's own sound takes the place of the delayed attack sound, which is why
            // this branch returns before reaching it.
            SFXHandler.Instance?.PlaySFX(CocoonAttack);
            return AnimationType.Attack1;
        }
        enemySFXData?.PlayEnemyAttackSFXAfterDelay();
        return AnimationType.Attack;
    }

    public override void AfterVanishAnimationLogic(SpriteControl spriteControl)
    {
        spriteControl.PlayAnimationForced(AnimationType.Skill1, AnimationChangeType.StayInTheNewAnimationNotLooping);
        spriteControl.SetMixDuration(AfterVanishAnimationMixDuration);
    }
}

/// <summary>It swells with all that it takes in, until it bursts.</summary>
public sealed class DesecratorBlobCustomAnimationData : CustomAnimationData
{
    public SoundEvent? BubbleInflatingSFX { get; init; }

    public Template? InstabilityInVFX { get; init; }

    public float DelayToPlayAnimation { get; init; } = .5f;

    public override void OnReceiveCorruption(SpriteControl spriteControl, CorruptionStats corruptionStats)
    {
        // Takes a fraction, not whole percents, and needs CorruptedAnimalCorruptionStats, as the
        // cast throws on another type. The arms are tried in order, so each lower bound comes from
        // the arm before: .6 fails the first two and gives IdleHalfHP. Exactly 1 still gives
        // IdleAlmostDead; beyond 1 nothing is played.
        var swollen = ((CorruptedAnimalCorruptionStats)corruptionStats).GetOverCorruptionPercentage() switch
        {
            < .25f or > 1 => AnimationType.Null,
            < .5f => AnimationType.IdleQuarterHP,
            < .75f => AnimationType.IdleHalfHP,
            _ => AnimationType.IdleAlmostDead,
        };
        // Stops a further hit within the same stage from restarting the loop and repeating the
        // sound once that stage is playing.
        if (swollen == AnimationType.Null || spriteControl.IsAnimationPlaying(swollen)) return;
        InvokeAlternatives.Invoke(RoutineHost.Instance, DelayToPlayAnimation, () =>
        {
            SFXHandler.Instance?.PlaySFX(BubbleInflatingSFX);
            spriteControl.PlayAnimationForced(swollen, AnimationChangeType.StayInTheNewAnimationLooping);
        });
    }

    public override AnimationType GetCustomOvercorruptAnimationType(SpriteControl spriteControl, EnemySFXData? enemySFXData)
    {
        // Keeps the X and Y of the sprite but sets Z to 80 on a copy, so the sprite itself doesn't
        // move.
        if (InstabilityInVFX is { } burst) VFXHandler.Instance?.SpawnVFX(burst, spriteControl.Transform.Position with { Z = 80 }, 5);
        return AnimationType.Die;
    }
}

/// <summary>Its spines droop by thirds.</summary>
public sealed class UrchiriunsCustomAnimationData : CustomAnimationData
{
    private const float OneThird = .33f, TwoThirds = .66f;

    public override void OnReceiveCorruption(SpriteControl spriteControl, CorruptionStats corruptionStats)
    {
        // A higher fraction means a healthier pose: .5 gives IdleHalfHP and .8 gives Idle. Below
        // OneThird no pose is requested, so the current one stays.
        if (corruptionStats.GetCorruptionPercentage is >= OneThird and var left) Rest(spriteControl, left <= TwoThirds ? AnimationType.IdleHalfHP : AnimationType.Idle);
    }

    public override bool OnReceivePurify(SpriteControl spriteControl, CorruptionStats corruptionStats)
    {
        // Mirrors the thresholds above, so .5 gives IdleHalfHP here too, while .2 gives
        // IdleAlmostDead. Above TwoThirds it returns false and leaves the animation alone; true
        // means that a pose was requested.
        if (corruptionStats.GetCorruptionPercentage is not (<= TwoThirds and var left)) return false;
        Rest(spriteControl, left >= OneThird ? AnimationType.IdleHalfHP : AnimationType.IdleAlmostDead);
        return true;
    }

    private static void Rest(SpriteControl spriteControl, AnimationType type) => spriteControl.PlayAnimation(type, AnimationChangeType.StayInTheNewAnimationLooping);
}

/// <summary>It strikes as hard as its doom.</summary>
public sealed class VoidSmithAnimationData : CustomAnimationData
{
    public override AnimationType GetCustomAttackAnimationType(SpriteControl spriteControl, EnemySFXData? enemySFXData)
    {
        enemySFXData?.PlayEnemyAttackSFXAfterDelay();
        // The effect makes the choice, from the unit's own effects and the base name of the
        // animation; nameof keeps that name tied to the enum member if it is renamed.
        return CorruptedAnimalEffectsList.Instance.AphoticInstinctEffect.GetAnimationType(spriteControl.Object.Get<UnitEffects>()!, nameof(AnimationType.Attack));
    }
}
