namespace Ondrel;

/// <summary>Watches what a character does, for goals that only he can meet.</summary>
public class CharacterAchievement : DataAsset
{
    public virtual void OnUnitPurified(int purifyAmount, SceneObject? source) { }

    public virtual void OnEnemyPurified(
        int purifyAmount,
        CorruptedAnimalCorruptionStats corruptedAnimalCorruptionStats,
        SceneObject? source
    ) { }
}
