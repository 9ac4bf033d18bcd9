/*
 * Raises the evil constellation's move event with the effect's amount when activated, and conjures
 * for the owner in OptionalActivateEffect if ConjureStartTurn is set. The two paths share no
 * state, and the description names the conjuring under the same flag that allows it.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Each virtue that the player uses turns the owner's orbs.</summary>
public sealed class DismalCycleEffect : EnemyEffect
{
    /// <summary>The orb in the owner's star acts when the owner's turn begins.</summary>
    public bool ConjureStartTurn { get; init; }

    public ConjureAction CorruptedConjureAction { get; init; } = null!;

    /// <summary>Only quoted in the description.</summary>
    public MoveOrbsAction CorruptedRevolutionAction { get; init; } = null!;

    protected override bool HasOwnText => false;

    private static IntEvent OnMoveOrbsEvil => Constellation.Evil.OnMoveOrbs;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        // The whole amount goes out in a single raise: an amount of 2 reaches the listeners once
        // as 2, not twice as 1.
        OnMoveOrbsEvil.Raise(effectAmount);
        States.SetActionsQueueState();
        return UNCHANGED;
    }

    public override int OptionalActivateEffect(int effectAmount, SceneObject owner)
    {
        if (!ConjureStartTurn)
            return UNCHANGED;
        PopUp(owner);
        CorruptedConjureAction.CastAmount(1, owner);
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        // The turning is quoted with the effect's amount, the conjuring with a fixed 1, as in
        // CastAmount above.
        var turning = Texts.Format("WheneverPlayAVirtue", CorruptedRevolutionAction.GetActionDescription(ForAction(amount)));
        return ConjureStartTurn
            ? $"{Texts.GetLocalizedOpening("AtTheStartOfEnemiesTurn")}{CorruptedConjureAction.GetActionDescription(1)}\n{turning}"
            : turning;
    }
}
