/*
 * Holds the sounds of units as data, set once when an asset is created. SFXData keeps the two that
 * every unit may have, and a sealed class for each kind of unit adds its own. Only some sounds
 * have a method here that plays them, each through SFXHandler and without effect while there is no
 * handler. An enemy whose sound hangs on its state points to a CustomEnemySFXData, whose subclass
 * picks the sound.
 */
namespace Ondrel;

/// <summary>What a unit sounds like. A sound that is left out is silent, or the one that all share.</summary>
[Kind("unit_sounds")]
public abstract class SFXData : DataAsset
{
    public SoundEvent? ReceivingPurify { get; init; }

    public SoundEvent? ReceivingCorruption { get; init; }
}

public sealed class CharacterSFXData : SFXData
{
    public SoundEvent? UsingDice { get; init; }

    public SoundEvent? LosingHeart { get; init; }

    public SoundEvent? LosingGame { get; init; }

    public SoundEvent? Talking { get; init; }

    public void PlayerLosingHeartSFX() => SFXHandler.Instance?.PlaySFX(LosingHeart);

    public void PlayerLosingGameSFX() => SFXHandler.Instance?.PlaySFX(LosingGame);

    public void PlayerTalkingSFX() => SFXHandler.Instance?.PlaySFX(Talking);
}

public sealed class CompanionSFXData : SFXData
{
    public SoundEvent? UsingDice { get; init; }

    public SoundEvent? Breaking { get; init; }

    public SoundEvent? Repairing { get; init; }
}

public sealed class EnemySFXData : SFXData
{
    public SoundEvent? EnemyAttack { get; init; }

    public float EnemyAttackDelay { get; init; }

    public SoundEvent? EnemyOverCorruptAttackSkillSFX { get; init; }

    public float EnemyOverCorruptAttackSkillDelay { get; init; }

    public SoundEvent? OverCorrupt { get; init; }

    /// <summary>Where the sound of the extra attack depends on more than the enemy's kind.</summary>
    public CustomEnemySFXData? CustomEnemySFXData { get; init; }

    public SoundEvent? StartOfBattle { get; init; }

    public SoundEvent? Purified { get; init; }

    /// <summary>It is purified in silence.</summary>
    public bool DisableGenericPurifiedSFX { get; init; }

    public SoundEvent? PurifiedRunAway { get; init; }

    public SoundEvent? Vanish { get; init; }

    /// <summary>
    /// The handler and the sound are looked up inside the lambda, so a delayed call uses the
    /// handler that exists when it runs, and none if it is gone by then.
    /// </summary>
    public void PlayEnemyAttackSFXAfterDelay() => InvokeAlternatives.InvokeNowOrLater(EnemyAttackDelay, () => SFXHandler.Instance?.PlaySFX(EnemyAttack));
}

[Kind("custom_enemy_sounds")]
public abstract class CustomEnemySFXData : DataAsset
{
    /// <summary>
    /// Silent unless a subclass overrides it.
    /// </summary>
    public virtual void PlayCustomOverCorruptionSFX() { }
}

/// <summary>From within its cocoon it sounds muffled.</summary>
public sealed class AtrociousDecimatorCustomEnemySFXData : CustomEnemySFXData
{
    public SoundEvent? OverCorrupt { get; init; }

    public SoundEvent? CocoonOverCorrupt { get; init; }

    /// <summary>
    /// The cocoon is read at the moment of playing, from a static member and not from this asset.
    /// </summary>
    public override void PlayCustomOverCorruptionSFX() => SFXHandler.Instance?.PlaySFX(AtrociousDecimatorAnimationData.IsInCocoon ? CocoonOverCorrupt : OverCorrupt);
}
