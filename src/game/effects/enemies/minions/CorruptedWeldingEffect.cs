/*
 * Raises the owner's maximum corruption by the amount when it is initialized: a maximum of 20 with
 * an amount of 5 becomes 25.
 */
namespace Ondrel;

/// <summary>A rebuilt minion has this much more corruption.</summary>
public sealed class CorruptedWeldingEffect : EnemyEffect
{
    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        var stats = owner.EnemyCorruption;
        var corruption = stats.MaxCorruption + effectAmount;
        stats.ModifyMaxCorruption(corruption, corruption, .5f, changingToInfinityCorruption: false);
    }
}
