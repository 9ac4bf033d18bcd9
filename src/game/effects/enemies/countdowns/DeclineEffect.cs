namespace Ondrel;

/// <summary>Counts the rounds that its owner has left.</summary>
public sealed class DeclineEffect : EnemyEffect
{
    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        owner.Effects.DecreaseEffect(this, 1);
        if (effectAmount == 1)
            owner.EnemyCorruption.InstantlyDefeatEnemy(minionDefeatedByBossDefeat: false);
        return UNCHANGED;
    }
}
