namespace Ondrel;

/// <summary>Where a die stands in its life on the table.</summary>
public enum DiceState
{
    /// <summary>Hangs and spins, not yet thrown.</summary>
    WaitingToBeRolled,
    Rolling,

    /// <summary>Settled on a face, not yet in its place.</summary>
    FinishedRolling,

    /// <summary>At rest in the hand, or beside its unit.</summary>
    OnHand,
    Dragged,
    ReturningToHandAfterDrag,
    OnBattleActionCastSpace,

    /// <summary>Chosen by an action that works on dice.</summary>
    OnDiceTargetCastSpace,
    ReturningToHandAfterDiceCastSpace,
    ReturningToHandAfterTargetSpace,
}
