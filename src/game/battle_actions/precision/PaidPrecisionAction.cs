namespace Ondrel.BattleActions;

/// <summary>A precision with a price. The player chooses the die for this action, which hands it on.</summary>
public abstract class PaidPrecisionAction : ChooseDiceAction
{
    public PrecisionAction PrecisionAction { get; init; } = null!;

    public override void ActionSelected(int amount)
    {
        base.ActionSelected(amount);
        PrecisionAction.ResetVariables();
    }

    protected void HandOverDie() => PrecisionAction.DiceSelected(DiceList[0]);
}
