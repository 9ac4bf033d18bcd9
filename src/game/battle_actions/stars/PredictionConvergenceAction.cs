namespace Ondrel.BattleActions;

/// <summary>Trades the rest of the hand for as many new dice and for astrium, then moves the orbs.</summary>
public sealed class PredictionConvergenceAction : StarRequirementAction
{
    public DefaultEffectAction GainAstriumAction { get; init; } = null!;

    public int MoveOrbAmount { get; init; } = 1;

    /// <summary>Only quoted in the description.</summary>
    public BattleAction MoveOrbsAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new PredictionConvergenceCustomDescription();

    private static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        base.CheckConditionToBeCasted(actionValue, playerHand, diceOwnerEnum) && Holder.HandDices.Count >= (playerHand ? 2 : 1);

    public override void CastAmount(int amount, SceneObject? source)
    {
        var battle = BattleHandler.Instance;
        List<DiceInstance> dice = [.. Holder.HandDices.Where(die => die != battle.CurrentActionInstance)];
        States.SetNoInteractionState();
        States.SetActionQueueLock(true);
        GainAstriumAction.DefaultCast(battle.PlayerSceneObject!, amount * dice.Count, source);
        // First, so that a draw for which the bag runs short finds them on the pile.
        DiceChannels.Current.OnDiscardUsedDicesWithoutExhaust.Raise(dice);
        States.DrawDiceState.DrawActionCast(dice.Count, spectralHarvesterDraw: false);
        Constellation.Own.OnMoveOrbs.Raise(MoveOrbAmount);
    }
}
