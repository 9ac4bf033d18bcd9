/*
 * Casts an enemy's action on the targets that the subclass stands for. ActivateAction is the
 * entry: subclasses with targets hand them to CastOn or CastOnAll, which first show the blows and
 * then cast with or without the amount. The others cast directly and show no blow. Random targets
 * are picked only on activation, so GetActionTargets can't name them beforehand.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>How an enemy casts an action, and on whom. An action without a value is cast without one.</summary>
[Kind("enemy_action_logics")]
public class EnemyActionLogic : ActionLogic
{
    public virtual void ActivateAction(BattleAction battleAction, int actionAmount, SceneObject? source) { }

    /// <summary>
    /// Only the logic for all targets fills this in; an empty list from the others doesn't mean
    /// that they hit nobody.
    /// </summary>
    public virtual List<SceneObject> GetActionTargets() => [];

    protected static void CastOn(SceneObject? target, BattleAction action, int amount, SceneObject? source)
    {
        if (target is null)
            return;
        ShowBlow(target, action, source);
        if (amount == EffectsValues.NO_VALUE)
            action.CastTarget(target, source);
        else
            action.CastTargetAmount(target, amount, source);
    }

    /// <summary>
    /// Each target gets its own blow, but the action is cast once for the group: three companions
    /// hit by an enemy mean three blows and one area cast.
    /// </summary>
    protected static void CastOnAll(List<SceneObject> targets, BattleAction action, int amount, SceneObject? source)
    {
        foreach (var target in targets)
            ShowBlow(target, action, source);
        if (amount == EffectsValues.NO_VALUE)
            action.AreaCastTarget(targets, source);
        else
            action.AreaCastTargetAmount(targets, amount, source);
    }

    private static void ShowBlow(SceneObject target, BattleAction action, SceneObject? source)
    {
        // A blow flies from one unit to another, so a cast without a source or on oneself shows
        // none, though the action still takes place.
        if (source is null || source == target)
            return;
        // Corruption has its own effect and stays white; other actions take the colour from their
        // data, or white if there is none.
        if (action is CorruptAction)
            VisualEffect.CorruptBlow.Throw(source, target, Color.White);
        else
            VisualEffect.Blow.Throw(source, target, action.BaseBattleActionData?.ActionColor ?? Color.White);
    }
}

public sealed class EnemyActionLogic_AllCompanions : EnemyActionLogic
{
    public override CastAim Aim => CastAim.Group;

    public override void ActivateAction(BattleAction battleAction, int actionAmount, SceneObject? source) =>
        CastOnAll(Companions, battleAction, actionAmount, source);
}

public sealed class EnemyActionLogic_AllEnemies : EnemyActionLogic
{
    public override CastAim Aim => CastAim.Group;

    /// <summary>
    /// Enemies is the caster's own side here. If the caster is in the list it is hit as well, only
    /// without a blow.
    /// </summary>
    public override void ActivateAction(BattleAction battleAction, int actionAmount, SceneObject? source) =>
        CastOnAll(Enemies, battleAction, actionAmount, source);
}

public sealed class EnemyActionLogic_AllTargets : EnemyActionLogic
{
    public override CastAim Aim => CastAim.Group;

    /// <summary>
    /// Takes the list from GetActionTargets, so whoever asks for the targets and the cast itself
    /// share one source.
    /// </summary>
    public override void ActivateAction(BattleAction battleAction, int actionAmount, SceneObject? source) =>
        CastOnAll(GetActionTargets(), battleAction, actionAmount, source);

    public override List<SceneObject> GetActionTargets() => Everybody;
}

public sealed class EnemyActionLogic_Cast : EnemyActionLogic
{
    /// <summary>
    /// The value is ignored: an action with 5 is checked, and then cast, as if it had none.
    /// </summary>
    public override bool CanCast(BattleAction action, int actionValue) => action.CanBeCastOn(CastAim.Nobody, EffectsValues.NO_VALUE);

    public override void ActivateAction(BattleAction battleAction, int actionAmount, SceneObject? source) => battleAction.Cast(source);
}

public sealed class EnemyActionLogic_CastAmount : EnemyActionLogic
{
    public override CastAim Aim => CastAim.Nobody;

    public override void ActivateAction(BattleAction battleAction, int actionAmount, SceneObject? source) =>
        battleAction.CastAmount(actionAmount, source);
}

public sealed class EnemyActionLogic_CorruptionSource : EnemyActionLogic
{
    public override void ActivateAction(BattleAction battleAction, int actionAmount, SceneObject? source) =>
        CastOn(CurrentCorruptedAnimals.Instance.GetCorruptionSource(), battleAction, actionAmount, source);
}

public sealed class EnemyActionLogic_PlayerTarget : EnemyActionLogic
{
    public override void ActivateAction(BattleAction battleAction, int actionAmount, SceneObject? source) =>
        CastOn(Player, battleAction, actionAmount, source);
}

public sealed class EnemyActionLogic_RandomCompanionTarget : EnemyActionLogic
{
    /// <summary>
    /// Each activation picks anew, and a null pick casts nothing.
    /// </summary>
    public override void ActivateAction(BattleAction battleAction, int actionAmount, SceneObject? source) =>
        CastOn(PickFrom(Companions), battleAction, actionAmount, source);
}

public sealed class EnemyActionLogic_RandomEnemyTarget : EnemyActionLogic
{
    public override void ActivateAction(BattleAction battleAction, int actionAmount, SceneObject? source) =>
        CastOn(PickFrom(Enemies), battleAction, actionAmount, source);
}

public sealed class EnemyActionLogic_RandomTarget : EnemyActionLogic
{
    public override void ActivateAction(BattleAction battleAction, int actionAmount, SceneObject? source) =>
        CastOn(PickFrom(Everybody), battleAction, actionAmount, source);
}

public sealed class EnemyActionLogic_SelfTarget : EnemyActionLogic
{
    /// <summary>
    /// Target and source are the same, so no blow is shown, and a null source casts nothing.
    /// </summary>
    public override void ActivateAction(BattleAction battleAction, int actionAmount, SceneObject? source) =>
        CastOn(source, battleAction, actionAmount, source);
}
