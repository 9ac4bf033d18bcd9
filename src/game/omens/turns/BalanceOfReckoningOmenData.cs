/*
 * Chooses between two outcomes at the end of the turn by whether the soul heat is odd or even.
 * Relief and affliction share the omen's own logic, while the boost brings its own logic and
 * action.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Odd soul heat brings relief; even soul heat brings affliction and a boost.</summary>
public sealed class BalanceOfReckoningOmenData : EndOfTurnOmenData
{
    public ReliefDefaultEffectAction ReliefAction { get; init; } = null!;

    public int ReliefAmount { get; init; }

    public AfflictionDefaultEffectAction AfflictionAction { get; init; } = null!;

    public int AfflictionAmount { get; init; }

    public OmenLogicActionFace BoostOmenLogicActionFace { get; init; } = null!;

    public override string OmenConvertedDescription()
    {
        var boost = BoostOmenLogicActionFace.ActionFace;
        var even = Join(
            AfflictionAction.GetActionDescription(AfflictionAmount),
            boost.BattleAction!.GetActionDescription(boost.ActionValue)
        );
        return Lines(
            GetEndOfPlayerTurnLocalizedDescription(),
            Texts.Format("EvenOddSoulHeat", even, ReliefAction.GetActionDescription(ReliefAmount))
        );
    }

    protected override void OmenAction()
    {
        Icon?.ActivateOmenFeedback();
        // Heat 7 gives relief only; heat 8 gives affliction and then the boost. Zero is even, so a
        // cold soul takes the second path too.
        if (int.IsOddInteger(SoulHeat.Instance.SoulHeatCounter))
        {
            OmenLogic!.ActivateOmen(ReliefAction, ReliefAmount);
            return;
        }
        OmenLogic!.ActivateOmen(AfflictionAction, AfflictionAmount);
        BoostOmenLogicActionFace.Activate();
    }

    protected override void CheckCast(AssetCheck check) => ReliefAction.CheckCast(check, OmenLogic, ReliefAmount, nameof(OmenLogic));
}
