namespace Ondrel;

/// <summary>Watches what a character does, for goals that only this character can meet.</summary>
public class CharacterAchievement : DataAsset
{
    /// <summary>For reaching Ondrel's Gate.</summary>
    public AchievementData? ChampionAchievementData { get; init; }

    /// <summary>For purifying the goddess.</summary>
    public AchievementData? HeroAchievementData { get; init; }

    /// <summary>For reaching the last level.</summary>
    public AchievementData? MasteryAchievementData { get; init; }

    public bool HasDefeatedOndrel => HeroAchievementData?.IsUnlocked() == true;

    public virtual void OnStartEndOfBattleState() { }

    public virtual void NewCompanionAcquired(CompanionData companionData) { }

    public virtual void OnUnitPurified(int purifyAmount, SceneObject? source) { }

    public virtual void OnEnemyPurified(
        int purifyAmount,
        CorruptedAnimalCorruptionStats corruptedAnimalCorruptionStats,
        SceneObject? source
    ) { }
}
