/*
 * Raises or lowers the maximum over-corruption of enemies. Both actions go through Resize, which
 * takes a signed change and shows the effect, and they play the sound themselves.
 */
namespace Ondrel.BattleActions;

/// <summary>Changes how much corruption an enemy takes before it strikes out of turn.</summary>
public abstract class OverCorruptionSizeAction : BattleAction
{
    protected void Resize(SceneObject corruptedAnimal, int change)
    {
        corruptedAnimal.EnemyCorruption.ModifyMaxOverCorruption(change);
        SpawnVFXOn(corruptedAnimal);
    }
}

public sealed class ExpandAction : OverCorruptionSizeAction
{
    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        Resize(target, amount);
        PlaySFX();
    }
}

public sealed class ShrinkAction : OverCorruptionSizeAction
{
    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        AreaCastTargetAmount([target], amount, source);

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source)
    {
        // The amount is given as a positive number and negated here: 5 lowers the maximum by 5.
        // The sound stays outside the loop, so three targets show three effects but play one
        // sound.
        foreach (var target in targets)
            Resize(target, -amount);
        PlaySFX();
    }
}
