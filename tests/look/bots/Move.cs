using Ondrel.BattleActions;
using Ondrel.GameStates;

namespace Ondrel.Look;

/// <summary>A die and what it is cast on: a unit, other dice, or whoever it hits by itself.</summary>
internal sealed record Move(DiceInstance Die, SceneObject? Target, DiceInstance[] Chosen)
{
    public ActionFace Face => Die.ActionFace;

    /// <summary>Everything that the player could do with his hand now.</summary>
    public static List<Move> FindAll() => [.. PlayerDiceHolder.Instance.HandDices.Where(CanBeCast).SelectMany(Find)];

    private static bool CanBeCast(DiceInstance die)
    {
        var action = die.ActionFace.BattleAction!;
        var value = die.ActionFace.ModifiedActionValue;
        return action.CheckConditionToBeCasted(playerHand: true, DiceOwnerEnum.PLAYER)
            && action.CheckConditionToBeCasted(value)
            && action.CheckConditionToBeCasted(value, playerHand: true, DiceOwnerEnum.PLAYER);
    }

    private static IEnumerable<Move> Find(DiceInstance die)
    {
        var face = die.ActionFace;
        var action = die.ActionFace.BattleAction!;
        if (action is ChooseDiceAction choosing)
        {
            DiceInstance[] dice =
            [
                .. ((DiceActionLogic_ChooseDice)die.GetDiceActionLogic()!)
                    .GetDice()
                    .Where(other => other != die && choosing.CheckCondition(other)),
            ];
            var amount = Math.Max(1, choosing.GetDiceSelectionAmount(face));
            return dice.Select(first => new Move(
                die,
                null,
                [
                    first,
                    .. dice.Where(other => other != first)
                        .OrderByDescending(static other => other.ActionFace.ModifiedActionValue)
                        .Take(amount - 1),
                ]
            ));
        }
        if (
            die.GetDiceActionLogic()?.ActionGameState.MouseActions.OfType<ChooseTargetStateMouseAction>().FirstOrDefault() is not { } aiming
        )
            return [new(die, null, [])];
        return CurrentActiveUnits
            .Instance.GetCurrentActiveUnits()
            .Where(unit =>
                aiming.TargetUnits.Contains(unit.Get<TargetInstance>()!.TargetEnum) && action.CheckCondition(unit, face.ModifiedActionValue)
            )
            .Select(unit => new Move(die, unit, []));
    }
}
