using Ondrel.GameStates;

namespace Ondrel;

/// <summary>Where a grabbed die may go.</summary>
public class DiceActionLogic : DataAsset
{
    /// <summary>In which the player aims.</summary>
    public GameState ActionGameState { get; init; } = null!;

    public virtual void ActionGrabbed() => GameStateManager.Instance.SetState(ActionGameState);
}

/// <summary>All enemies at once.</summary>
public sealed class DiceActionLogic_AllEnemies : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        ActionGameState.SetTargetOnActions(CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals);
    }
}

/// <summary>Whoever fate picks, and it picks when the die is grabbed.</summary>
public sealed class DiceActionLogic_RandomTarget : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        var units = CurrentActiveUnits.Instance.GetCurrentActiveUnits();
        ActionGameState.SetTargetOnActions(units.Count > 0 ? [units.PickRandom(seeded: true)] : []);
        ActionGameState.SetHighlightTargetOnActions(units);
    }
}
