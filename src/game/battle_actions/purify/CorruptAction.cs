/*
 * Leads its cast methods into one shared path, which settles the amount once for the whole cast
 * and then hits the targets in turn. The variants differ only in the modifier they pass and in
 * whether they queue a step. Omen handlers are told once per cast and again after each blow, so
 * the order of the steps decides which amount they see.
 */
namespace Ondrel.BattleActions;

/// <summary>Corrupts whom it hits: what the enemies do, and sometimes the player.</summary>
public class CorruptAction : BattleAction
{
    protected override CustomBattleActionDescription DefaultDescription => new PurifyCorruptCustomDescription();

    private static BattleHandler Battle => BattleHandler.Instance;

    private static MiscOmensHandler Misc => MiscOmensHandler.Instance;

    private static RavaviOmensHandler Ravavi => RavaviOmensHandler.Instance;

    public override bool Deals(BattleActionInteractionEnum kind) => kind == BattleActionInteractionEnum.CORRUPT;

    public override void CastTargetAmount(SceneObject target, int corruptAmount, SceneObject? source) =>
        Cast([target], corruptAmount, source, CorruptionPurifyModifierEnum.NONE, queue: true);

    public void CastTargetAmountPierce(SceneObject target, int corruptAmount, SceneObject? source) =>
        Cast([target], corruptAmount, source, CorruptionPurifyModifierEnum.PIERCE, queue: true);

    /// <summary>For callers that pace their blows themselves.</summary>
    public void CastTargetAmountXTime(SceneObject target, int corruptAmount, SceneObject? source, CorruptionPurifyModifierEnum modifier) =>
        Cast([target], corruptAmount, source, modifier, queue: false);

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int corruptAmount, SceneObject? source) =>
        Cast(targets, corruptAmount, source, CorruptionPurifyModifierEnum.NONE, queue: true);

    public void AreaCastTargetAmountPierce(IReadOnlyList<SceneObject> targets, int corruptAmount, SceneObject? source) =>
        Cast(targets, corruptAmount, source, CorruptionPurifyModifierEnum.PIERCE, queue: true);

    public void AreaCastTargetAmountXTime(IReadOnlyList<SceneObject> targets, int corruptAmount, SceneObject? source) =>
        Cast(targets, corruptAmount, source, CorruptionPurifyModifierEnum.NONE, queue: false);

    private void Cast(
        IReadOnlyList<SceneObject> targets,
        int amount,
        SceneObject? source,
        CorruptionPurifyModifierEnum modifier,
        bool queue
    )
    {
        // Gets the amount as it was passed in, before critical, enhancement or frenzy change it.
        if (Battle.IsSourcePlayerOrCompanions(source))
            Ravavi.OnPlayerOrSentinelCorruptAfflictionSingleTimeOmenActions.Call(amount);
        // An area cast adds one, however many targets it has. A cast without a source adds
        // nothing.
        if (source is not null && !Battle.IsSourceEnemy(source))
            PlayerDiceHolder.Instance.ApianSkyFallAmount++;
        // The critical comes first: a 1 that it raises is no longer 1, so the enhancement neither
        // applies nor is used up.
        amount = CheckCorruptedEnhanceOnPlayer(CheckCorruptCritical(amount, source), source);
        PlaySFX();
        // One step for the whole cast, not one for each target.
        if (queue)
            Queue.EnqueueNormalPurifyCorruptRoutineAction();
        foreach (var target in targets)
            DefaultCast(target, amount, source, modifier);
    }

    private void DefaultCast(SceneObject target, int amount, SceneObject? source, CorruptionPurifyModifierEnum modifier)
    {
        // Doubles this target's own copy of the amount, so a 6 becomes 12 for each target and
        // never 24. An enhanced value is doubled too.
        if (
            modifier != CorruptionPurifyModifierEnum.CANTBEINCREASEDCORRUPTION
            && Battle.IsSourcePlayer(source)
            && Battle.PlayerEffects!.IsPlayerFrenzy()
        )
            amount *= 2;
        SpawnVFXOn(target);
        target.Corruption.Corrupt(amount, source, modifier);
        if (source is not null && !Battle.IsSourceEnemy(source))
        {
            // An enemy target sets off these calls and the general one below, with the doubled
            // amount.
            if (Battle.IsTargetEnemy(target))
            {
                Misc.OnPlayerCorruptEnemyOmenActions.Call(target, amount);
                Ravavi.OnPlayerSentinelCorruptAfflictionEnemyMultipleTimesOmenActions.Call(amount);
            }
            Misc.OnPlayerCorruptOmenActions.Call(target, amount);
        }
        if (Battle.IsSourcePlayerOrCompanions(source))
            Ravavi.OnPlayerOrSentinelCorruptAfflictionMultipleTimesOmenActions.Call(target, amount);
    }

    private static int CheckCorruptCritical(int amount, SceneObject? source)
    {
        // An enemy that has no CorruptedAnimalEffects keeps its amount.
        if (Battle.IsSourceEnemy(source))
            return source!.Get<CorruptedAnimalEffects>()?.IsEnemyCriticalCorruptionCheckCritical(amount) ?? amount;
        if (!Battle.IsSourcePlayer(source))
            return amount;
        var player = Battle.PlayerEffects!;
        // Confusion takes precedence: if it holds, fierce squall is not even asked about, and the
        // check is told that the critical does not come from it.
        var isFromConfuse = player.IsPlayerCriticalIridescentLightAndCorruptComesFromConfuse();
        return isFromConfuse || player.IsPlayerFierceSquall()
            ? player.IsPlayerCriticalCheckCritical(amount, fierceSquall: !isFromConfuse)
            : amount;
    }

    /// <summary>
    /// The order of the tests matters, since the last one also decreases the effect. It is reached
    /// only for a player's cast of exactly 1.
    /// </summary>
    private static int CheckCorruptedEnhanceOnPlayer(int amount, SceneObject? source) =>
        amount == 1 && Battle.IsSourcePlayer(source) && Battle.PlayerEffects!.IsCorruptedEnhanceActiveAndDecreaseEffect()
            ? Battle.PlayerEffects.GetCorruptedEnhanceEffect().NewCorruptionValue
            : amount;
}
