using Ondrel.BattleActions;
using Ondrel.GameStates;

namespace Ondrel;

/// <summary>Where a grabbed die may go.</summary>
public class DiceActionLogic : ActionLogic
{
    /// <summary>In which the player aims.</summary>
    public GameState ActionGameState { get; init; } = null!;

    protected override CastAim Aim => ActionGameState.MouseActions.OfType<BattleActionCastStatesAction>().First().Aim;

    public virtual void ActionGrabbed() => GameStateManager.Instance.SetState(ActionGameState);

    protected void AimAt(List<SceneObject> targets) => ActionGameState.SetTargetOnActions(targets);

    /// <summary>Whom fate picks is settled now. The player only learns who it may be.</summary>
    protected void AimAtOneOf(List<SceneObject> units)
    {
        AimAt(PickFrom(units) is { } picked ? [picked] : []);
        ActionGameState.SetHighlightTargetOnActions(units);
    }
}

public sealed class DiceActionLogic_AllCompanions : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        AimAt(Companions);
    }
}

/// <summary>The places of the broken ones.</summary>
public sealed class DiceActionLogic_AllCompanionsFainted : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        AimAt([
            .. CurrentCompanions.Instance.DecayedCompanions.Select(static broken =>
                broken.Get<CompanionInitializer>()!.CompanionFaintedTargetInstance.Object
            ),
        ]);
    }
}

public sealed class DiceActionLogic_AllEnemies : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        AimAt(Enemies);
    }
}

public sealed class DiceActionLogic_AllTargets : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        AimAt(Everybody);
    }
}

public sealed class DiceActionLogic_RandomCompanion : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        AimAtOneOf(Companions);
    }
}

public sealed class DiceActionLogic_RandomEnemy : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        AimAtOneOf(Enemies);
    }
}

public sealed class DiceActionLogic_RandomTarget : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        AimAtOneOf(Everybody);
    }
}

/// <summary>A field of static draws what the player's side sends out at random.</summary>
public sealed class DiceActionLogic_RandomTarget_RandomPurifyCorruptAction : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        var battle = BattleHandler.Instance;
        var units = Everybody;
        var field = CurrentActiveUnits.Instance.IsUnitWithElectrostaticField();
        if (field is not null && battle.IsSourcePlayerOrCompanions(battle.CurrentActionInstance!.ActionOwner))
            units = [field];
        if (battle.CurrentActionInstance!.ActionFace.BattleAction is PurifyAction or ConfuseAction)
            battle.RandomPurifySecondTarget = PickFrom(units);
        AimAtOneOf(units);
    }
}
