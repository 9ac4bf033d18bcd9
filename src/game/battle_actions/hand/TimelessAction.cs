/*
 * Keeps the chosen dice, or the whole hand when none was chosen, and then activates the second
 * action. Cast fills the list and DefaultCast, which subclasses may replace, does the rest.
 */
namespace Ondrel.BattleActions;

/// <summary>Dice stay in the hand when the turn ends, and another action is cast.</summary>
public class TimelessAction : ChooseDiceAction
{
    public OmenLogicActionFace SecondAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new TimelessCustomDescription();

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        playerHand ? PlayerDiceHolder.Instance.IsAtLeastTwoNonMustUseDice() : PlayerDiceHolder.Instance.IsAnyNonMustUseDice();

    public override bool CheckCondition(DiceInstance diceInstance) => !diceInstance.ActionFace.MustUse;

    public override void Cast(SceneObject? source)
    {
        // Must be noted before the hand is added, since afterwards the count no longer tells a
        // choice from the fallback.
        var areChosen = DiceList.Count > 0;
        if (!areChosen)
            DiceList.AddRange(Hand);
        DefaultCast(areChosen, source);
    }

    protected virtual void DefaultCast(bool areChosen, SceneObject? source)
    {
        foreach (var die in DiceList)
        {
            die.Keep();
            if (IsVFXEnabled())
                AttachVFX(die);
        }
        SpawnSecondVFXOnPlayerPosition();
        PlaySFXIfVFXEnabled();
        SecondAction.Activate(source);
        // Only chosen dice have left their places; the list must still be full here, so the reset
        // comes last.
        if (areChosen)
            SendHome(DiceList);
        EndAction();
        ResetVariables();
    }
}
