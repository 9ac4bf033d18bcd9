/*
 * Lights up the unit under the pointer, or the one selected by pad, while the player aims. On
 * start it marks the units on which the action would do something; after that, Execute passes the
 * accepted target or null to MoveOver, which acts only on changes.
 */
namespace Ondrel.GameStates;

/// <summary>The unit at which the player aims lights up if it may be hit.</summary>
public class OnMouseOverChooseTarget : AimingAction
{
    private TargetInstance? previouslyRaycastResult;

    /// <inheritdoc cref="ChooseTargetStateAction.TargetUnits"/>
    public IReadOnlyList<TargetEnum> TargetUnits { get; init; } = [];

    public override void OnStartState()
    {
        base.OnStartState();
        ShowWithinReach(CurrentActiveUnits.Instance.GetCurrentActiveUnits().Where(IsWorthIt));
    }

    public override void OnEndState()
    {
        // Puts out the light and clears the remark on the last unit, which would otherwise outlast
        // the state.
        MoveOver(null);
        base.OnEndState();
    }

    public override void Execute(float d) => MoveOver(FindAimedAt() is { } target && IsAccepted(target) ? target : null);

    protected virtual bool IsAccepted(TargetInstance target) => TargetUnits.Contains(target.TargetEnum);

    /// <summary>
    /// With a mouse only the first hit counts: if it belongs to no target, those behind it are not
    /// tried.
    /// </summary>
    private static TargetInstance? FindAimedAt() =>
        InputManager.IsJoystickBeingUsed ? InputManager.CurrentTargetInstance
        : World.Current.Pointer.Hits is [var first, ..] ? TargetInstance.At(first)
        : null;

    /// <summary>Who has nothing to be purified may be purified all the same, but nobody invites the player to waste a die.</summary>
    private bool IsWorthIt(SceneObject unit) =>
        ActionInstance?.ActionFace is { BattleAction: { } action, ModifiedActionValue: var value }
        && IsAccepted(unit.Get<TargetInstance>()!)
        && action.CheckCondition(unit, value)
        && !HasNothingToPurify(unit);

    private static bool HasNothingToPurify(SceneObject unit) =>
        ActionInstance?.ActionFace.BattleAction is BattleActions.PurifyAction && unit.Corruption.CurrentCorruption == 0;

    /// <summary>
    /// The old unit is left before the new one is entered, and the same unit twice in a row does
    /// nothing. From A to null, A gets OnMouseExit and loses its remark; from null to B, only B is
    /// touched.
    /// </summary>
    private void MoveOver(TargetInstance? current)
    {
        if (current == previouslyRaycastResult)
            return;
        if (previouslyRaycastResult.OrNull() is { } previous)
        {
            previous.OnMouseExit();
            previous.TooltipNameInstance?.Remark(null);
        }
        previouslyRaycastResult = current;
        current?.OnMouseOver();
        if (current is not null && HasNothingToPurify(current.Object))
            current.TooltipNameInstance?.Remark("AlreadyPure");
    }
}
