namespace Ondrel.BattleActions;

/// <summary>
/// Enemies do something else than they have rolled, as strong as this action's face. Their next dice are their own again.
/// </summary>
public sealed class ChangeDiceActionForOneTurnAction : ChooseDiceAction
{
    public BattleAction ActionToChange { get; init; } = null!;

    /// <summary>Nothing raises the value of the new face.</summary>
    public bool NotAffectedByDoom { get; init; }

    /// <summary>Cast before the dice change: a price for the player to pay, or a gift.</summary>
    public OmenLogicActionFace? ExtraBattleAction { get; init; }

    /// <summary>The extra action is left out when the player could not cast it.</summary>
    public bool SelenicDomination { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new ChangeDiceActionForOneTurnCustomDescription();

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        UsableUnitDice.Any(static die => die.DiceOwnerEnum == DiceOwnerEnum.ENEMY);

    public override void CastAmount(int amount, SceneObject? source)
    {
        States.TryEnterNoInteractionState();
        if (!SelenicDomination || ExtraBattleAction?.ActionFace.CanBeCasted(playerHand: false, DiceOwnerEnum.PLAYER) == true)
            ExtraBattleAction?.Activate();
        foreach (var die in DiceList)
        {
            Change(die, amount);
            Redraw(die);
        }
        PlaySFXIfVFXEnabled();
        SendHome(DiceList);
        EndAction();
        ResetVariables();
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        ActionToChange?.CheckCast(check, ActionToChange.EnemyActionLogic, 1, nameof(ActionToChange));
    }

    private void Change(DiceInstance die, int amount)
    {
        var face = die.ActionFace;
        face.Become(ActionToChange, amount);
        face.RecordActions();
        face.ResetActionValueModifiers();
        if (NotAffectedByDoom)
            face.SetActionModifierLock(true);
        else
            die.ActionOwner?.Effects.UpdateActionValueModifier();
    }
}
