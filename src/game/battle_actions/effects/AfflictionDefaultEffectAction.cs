/*
 * Extends the plain effect with the blessings that answer to affliction. An area cast reaches
 * DefaultCast once for each target, and the single-time omens follow after the last of them. With
 * three targets and amount 2, the single-time omens are called once with 2, the multiple-times
 * omens three times.
 */
namespace Ondrel.BattleActions;

/// <summary>Gives affliction. Blessings take it for corruption.</summary>
public sealed class AfflictionDefaultEffectAction : DefaultEffectAction
{
    private static BattleHandler Battle => BattleHandler.Instance;

    private static RavaviOmensHandler Ravavi => RavaviOmensHandler.Instance;

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source)
    {
        base.AreaCastTargetAmount(targets, amount, source);
        if (Battle.IsSourcePlayerOrCompanions(source))
            Ravavi.OnPlayerOrSentinelCorruptAfflictionSingleTimeOmenActions.Call(amount);
    }

    protected internal override void DefaultCast(SceneObject target, int amount, SceneObject? source)
    {
        // The omens are called before the base method adds the effect, so they see the target
        // without the new affliction.
        if (Battle.IsSourcePlayerOrCompanions(source))
            Ravavi.OnPlayerOrSentinelCorruptAfflictionMultipleTimesOmenActions.Call(target, amount);
        if (source is not null && !Battle.IsSourceEnemy(source) && Battle.IsTargetEnemy(target))
        {
            // Only while this blessing is held does affliction on an enemy also set off the omens
            // for corrupting one.
            if (Ravavi.BehenianHourglassActive.IsHeld)
                MiscOmensHandler.Instance.OnPlayerCorruptEnemyOmenActions.Call(target, amount);
            Ravavi.OnPlayerSentinelCorruptAfflictionEnemyMultipleTimesOmenActions.Call(amount);
        }
        base.DefaultCast(target, amount, source);
    }
}
