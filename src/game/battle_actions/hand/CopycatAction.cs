namespace Ondrel.BattleActions;

/// <summary>The die that casts it takes the six faces of another, until it is used, and is thrown again.</summary>
public sealed class CopycatAction : ChooseDiceAction
{
    /// <summary>None for a virtue, which has no faces to change.</summary>
    private DiceInstance? copycatDiceInstance;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        HasAnotherDie(playerHand);

    public override void ActionSelected(int amount)
    {
        base.ActionSelected(amount);
        copycatDiceInstance = BattleReferences.Instance.ChooseDiceActionInstance.Value as DiceInstance;
    }

    public override void Cast(SceneObject? source)
    {
        if (copycatDiceInstance is not { } copycat || DiceList is not [var model, ..])
            return;
        States.SetState(States.RerollingDiceState);
        RoutineHost.Instance.InvokeAfterFrame(() =>
        {
            CopyDice(model, copycat);
            RollDice(copycat, source);
        });
    }

    private void CopyDice(DiceInstance model, DiceInstance copycat)
    {
        SendHome(DiceList);
        ResetVariables();
        copycat.Dice.SetDiceFaces([.. model.Dice.GetDiceFaces().Select(static face => new DiceFace(face))]);
        foreach (var face in copycat.Dice.GetDiceFaces())
            face.UpdateActionValueModifier();
        copycat.ActionOwner?.Effects.UpdateActionValueModifier();
    }

    /// <summary>New faces are no reroll: no blessing and no counter hears of the throw.</summary>
    private void RollDice(DiceInstance copycat, SceneObject? source)
    {
        copycat.KillTrail();
        Redraw(copycat);
        PlaySFX();
        RerollAction.Plain.ExternalCast([copycat], RollDiceActionType.REARM, source);
    }
}
