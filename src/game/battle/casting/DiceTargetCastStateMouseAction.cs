namespace Ondrel.GameStates;

/// <summary>The player holds an action that chooses dice, and lays it on its slot or clicks the first die for it.</summary>
public sealed class DiceTargetCastStateMouseAction : Action
{
    private static DiceTargetCastSpacePanel Panel => DiceTargetCastSpacePanel.Instance;

    public override void OnStartState()
    {
        BattleReferences.Instance.ChooseDiceActionInstance.SetValue(ActionInstance);
        (ActionInstance?.GetDiceActionLogic() as DiceActionLogic_ChooseDice)?.OnChooseDiceState.Raise();
    }

    public override void Execute(float d) =>
        InputManager.MouseInput(Drop, static () => PutBack("NOT A DICE CAST TARGET SPACE"), ActionInstance is not null);

    private static void Drop(SceneObject hit)
    {
        if (hit.GetAbove<DiceTargetCastSpacePanel>() is not null)
            Panel.PlaceAction();
        else if (hit.GetAbove<DiceInstance>() is not { } die || die == ActionInstance)
            PutBack("TARGETSELECTING: Not a target");
        else if (ActionInstance!.GetDiceActionLogic() is DiceActionLogic_ChooseDice logic && !die.CanDrag(logic.ChooseDicesState))
            die.PlayCantUseActionFeedback();
        else if (die.ChooseDiceStateCheckCondition())
        {
            Panel.PlaceAction();
            Panel.FirstFreeSlot!.ActionDrop(die);
        }
    }
}
