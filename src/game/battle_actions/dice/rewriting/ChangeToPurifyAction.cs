/*
 * Turns every action on the chosen dice, or on the whole hand when none are chosen, into
 * PurifyAction with value 1.
 */
namespace Ondrel.BattleActions;

/// <summary>Whatever the dice show, they purify 1 instead.</summary>
public sealed class ChangeToPurifyAction : ChooseDiceAction
{
    public PurifyAction PurifyAction { get; init; } = null!;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        HasAnotherDie(playerHand);

    public override void Cast(SceneObject? source)
    {
        var areChosen = DiceList.Count > 0;
        // Loops over a copy, so that a change to the list during the loop can't break the
        // enumeration.
        foreach (var die in (areChosen ? DiceList : Hand).ToArray())
        {
            die.ActionFace.Replace(static _ => true, PurifyAction, 1);
            die.UpdateActionValueModifier();
            Redraw(die);
        }
        PlaySFXIfVFXEnabled();
        if (areChosen)
            SendHome(DiceList);
        EndAction();
        ResetVariables();
    }
}
