using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Answers a reroll with one cast, as strong as all the rerolled dice together.</summary>
public sealed class OnDiceRerollEffect : Effect
{
    public BattleAction BattleAction { get; init; } = null!;

    /// <summary>For each die and each point of the effect.</summary>
    public int ActionValue { get; init; } = 1;

    public OmenLogic OmenLogic { get; init; } = null!;

    public float VfxDelay { get; init; }

    /// <summary>The description names the effect's amount, not <see cref="ActionValue"/>.</summary>
    public bool UseAmountOnDescription { get; init; }

    /// <summary>Dice can be rerolled while they are drawn; the draw then has to wait for the cast.</summary>
    public bool RollingStars { get; init; }

    public void ActivateAction(SceneObject effectOwner, int diceRerolledAmount, int effectAmount)
    {
        PopUp(effectOwner);
        ShowActivation(effectOwner);
        InvokeAlternatives.InvokeNowOrLater(IsVFXEnabled() ? VfxDelay : 0, () =>
        {
            if (RollingStars && TurnManager.IsDrawTurn)
                BattleHandler.Instance.RollingStars = true;
            OmenLogic.ActivateOmen(BattleAction, effectAmount * ActionValue * diceRerolledAmount);
        });
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(Clause(BattleAction, UseAmountOnDescription ? amount : ActionValue).RemoveLast());
}
