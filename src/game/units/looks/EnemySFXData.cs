namespace Ondrel;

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

    /// <summary>The enemy is purified in silence.</summary>
    public bool DisableGenericPurifiedSFX { get; init; }

    public SoundEvent? PurifiedRunAway { get; init; }

    public SoundEvent? Vanish { get; init; }

    public void PlayEnemyAttackSFX() => SFXHandler.InstanceOrNull?.PlaySFX(EnemyAttack);

    public void PlayEnemyAttackSFXAfterDelay() => InvokeAlternatives.InvokeNowOrLater(EnemyAttackDelay, PlayEnemyAttackSFX);
}
