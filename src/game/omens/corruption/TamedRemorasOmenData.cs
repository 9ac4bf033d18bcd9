namespace Ondrel;

/// <summary>The wave of a freed enemy rolls on to the enemy that is nearest to being freed.</summary>
public sealed class TamedRemorasOmenData : OmenData
{
    public AreaPurifyCorruptEffect AreaPurifyCorruptEffect { get; init; } = null!;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(VizuvodadOmensHandler.Instance.TamedRemorasOmenAction, PassOn);
    }

    private void PassOn(int amount)
    {
        var enemies = CurrentCorruptedAnimals.Instance;
        if (!enemies.IsAnyEnemyActive())
            return;
        Debug.Log("TAMED REMORAS");
        if (enemies.GetEnemyWithLowestCorruption() is not { } target)
            return;
        target.Effects.AddEffect(AreaPurifyCorruptEffect, amount);
        PopUp();
    }
}
