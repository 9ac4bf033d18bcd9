namespace Ondrel;

/// <summary>The player purifies its owner by that much more. It is lost once the player purifies another enemy.</summary>
public sealed class HornetDustEffect : Effect
{
    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        CheckIfAnotherEnemyIsHornetDustAndRemoveIt(owner);

    public void CheckIfAnotherEnemyIsHornetDustAndRemoveIt(SceneObject unitPurified)
    {
        foreach (var enemy in Enemies.ActiveCorruptedAnimals)
            if (enemy != unitPurified)
                enemy.Effects.RemoveEffect(this);
    }

    public override void OnRemoveEffectEndOfBattle(int effectAmount, SceneObject owner) => RemoveEffect(effectAmount, owner);
}
