namespace Ondrel;

/// <summary>The oracle stands in a ring of orbs, which goes out when the oracle is purified.</summary>
public sealed class UnitsMiscDataCorruptedDuzuv : UnitsMiscData
{
    public override void OnEnemyAppears(SceneObject enemy)
    {
        // The oracle's ring is not saved, so it must not remember an earlier meeting either.
        Constellation.Evil.ActiveStarIndexIntReference.SetValue(0);
        var orbs = OrbTemplates.CorruptedDuzuvOrbs.Create(enemy);
        orbs.When(OnReceiveFatalDamage, Constellation.Evil.OnCorruptedDuzuvPurified.Raise);
        // The enemy's object is pooled: a ring that outlasted the battle would come back around somebody else.
        orbs.When(GameStateManager.Instance.EndOfBattleState.OnStoreAllCorruptedAnimalsPurified, orbs.Destroy);
    }
}
