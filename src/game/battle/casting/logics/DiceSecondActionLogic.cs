/*
 * Casts the second action of a face when OnDrop is called, each subclass deciding whom it hits: a
 * group, one unit or nobody in particular. CanCast tells whether an action and its value suit the
 * logic. By default it refuses a missing value, because CastOn and CastOnAll only make casts with
 * an amount. Logics that turn on KnowsActionsWithoutValue branch on the value themselves in
 * OnDrop.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>How the second action of a face is cast.</summary>
public abstract class DiceSecondActionLogic : ActionLogic
{
    /// <summary>
    /// A logic that turns this on must handle NO_VALUE in its own OnDrop, since the shared helpers
    /// pass an amount in any case.
    /// </summary>
    protected virtual bool KnowsActionsWithoutValue => false;

    public override bool CanCast(BattleAction action, int actionValue) =>
        (KnowsActionsWithoutValue || actionValue != EffectsValues.NO_VALUE) && base.CanCast(action, actionValue);

    /// <summary>The target is the one that the first action was cast on, if that had one.</summary>
    public abstract void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source);

    /// <summary>
    /// A null target, such as a pick that found nobody, means that the second action is silently
    /// left out.
    /// </summary>
    protected static void CastOn(SceneObject? target, ActionFace face, SceneObject? source)
    {
        if (target is not null)
            face.SecondBattleAction!.CastTargetAmount(target, face.SecondModifiedActionValue, source);
    }

    protected static void CastOnAll(List<SceneObject> targets, ActionFace face, SceneObject? source) =>
        face.SecondBattleAction!.AreaCastTargetAmount(targets, face.SecondModifiedActionValue, source);
}

/// <summary>The only logic for a group that knows actions without a value.</summary>
public sealed class DiceSecondActionLogic_AllCompanions : DiceSecondActionLogic
{
    public override CastAim Aim => CastAim.Group;

    protected override bool KnowsActionsWithoutValue => true;

    public override void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source)
    {
        // With no companions neither cast is made, whatever the value.
        if (Companions.Count == 0)
            return;
        // The raw value decides and the modified one is cast: a face with 2, modified to 3, casts
        // 3, while NO_VALUE stays without an amount however it is modified.
        if (actionFace.SecondActionValue == EffectsValues.NO_VALUE)
            actionFace.SecondBattleAction!.AreaCastTarget(Companions, source);
        else
            CastOnAll(Companions, actionFace, source);
    }
}

public sealed class DiceSecondActionLogic_AllEnemies : DiceSecondActionLogic
{
    public override CastAim Aim => CastAim.Group;

    public override void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source) => CastOnAll(Enemies, actionFace, source);
}

public sealed class DiceSecondActionLogic_AllTargets : DiceSecondActionLogic
{
    public override CastAim Aim => CastAim.Group;

    public override void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source) =>
        CastOnAll(Everybody, actionFace, source);
}

public sealed class DiceSecondActionLogic_ChooseTarget : DiceSecondActionLogic
{
    /// <summary>
    /// Alone among these logics it uses the target handed in, so it casts nothing when the first
    /// action had none.
    /// </summary>
    public override void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source) => CastOn(target, actionFace, source);
}

/// <summary>The first action casts it in its own time.</summary>
public sealed class DiceSecondActionLogic_NoCast : DiceSecondActionLogic
{
    public override CastAim Aim => CastAim.Nobody;

    /// <summary>
    /// Skips the checks of the base, so a missing value is accepted too; OnDrop casts nothing that
    /// could need one.
    /// </summary>
    public override bool CanCast(BattleAction action, int actionValue) => true;

    public override void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source) { }
}

public sealed class DiceSecondActionLogic_NoTarget : DiceSecondActionLogic
{
    public override CastAim Aim => CastAim.Nobody;

    protected override bool KnowsActionsWithoutValue => true;

    public override void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source)
    {
        if (actionFace.SecondActionValue == EffectsValues.NO_VALUE)
            actionFace.SecondBattleAction!.Cast(source);
        else
            actionFace.SecondBattleAction!.CastAmount(actionFace.SecondModifiedActionValue, source);
    }
}

/// <summary>Whatever the first action hit, the second hits the player.</summary>
public sealed class DiceSecondActionLogic_PlayerTarget : DiceSecondActionLogic
{
    public override void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source) => CastOn(Player, actionFace, source);
}

public sealed class DiceSecondActionLogic_RandomEnemyTarget : DiceSecondActionLogic
{
    /// <summary>
    /// The pick is made at the drop and ignores the first action's target, so the two may differ.
    /// </summary>
    public override void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source) =>
        CastOn(PickFrom(Enemies), actionFace, source);
}

public sealed class DiceSecondActionLogic_RandomTarget : DiceSecondActionLogic
{
    public override void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source) =>
        CastOn(PickFrom(Everybody), actionFace, source);
}

public sealed class DiceSecondActionLogic_RandomTarget_RandomPurifyCorruptAction : DiceSecondActionLogic
{
    /// <summary>
    /// The pick goes by the source, and a null result casts nothing.
    /// </summary>
    public override void OnDrop(ActionFace actionFace, SceneObject? target, SceneObject? source) =>
        CastOn(PickForRandomStrike(source), actionFace, source);
}
