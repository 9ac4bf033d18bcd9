namespace Ondrel.BattleActions;

/// <summary>Makes one action of whatever the chosen dice show, for the rest of the run, as strong as its own face.</summary>
public sealed class ForgeAction : ChooseDiceAction
{
    public BattleAction ActionToTransmute { get; init; } = null!;

    /// <summary>The new face gains nothing from what the hand gains.</summary>
    public bool RemoveActionValueModifier { get; init; }

    /// <summary>The price, or a gift.</summary>
    public OmenLogicActionFace? ExtraBattleAction { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new ForgeCustomDescription();

    /// <summary>The die that forges does not count.</summary>
    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        PlayerDiceManager.Instance.GetDiceInHandAmountForgeable() > (playerHand ? 1 : 0);

    public override bool CheckCondition(DiceInstance diceInstance) => diceInstance.ActionFace.IsForgeable;

    public override void CastAmount(int amount, SceneObject? source)
    {
        States.TryEnterNoInteractionState();
        ExtraBattleAction?.Activate(source);
        foreach (var die in DiceList)
        {
            Forge(die, face => face.Become(ActionToTransmute, amount));
            die.ActionFace.ResetActionValueModifiers();
            if (!RemoveActionValueModifier)
                die.UpdateActionValueModifier();
            Redraw(die);
            PlaySFXIfVFXEnabled();
        }
        SendHome(DiceList);
        EndAction();
        ResetVariables();
    }
}
