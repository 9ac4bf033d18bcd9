namespace Ondrel;

/// <summary>Counts the dice, and fires whenever the count is full.</summary>
public sealed class RerollCounterOmenData : OnRerollOmenData
{
    [TextKey]
    public string EveryXDiceRerolledTextID { get; init; } = "EveryXDiceRerolled";

    /// <summary>The action draws, and the rerolled dice are thrown together with the drawn ones.</summary>
    public bool Orrery { get; init; }

    public override string OmenConvertedDescription() => Join(Texts.Format(EveryXDiceRerolledTextID, TriggerAmount), GetBaseDescription());

    protected override void OnRerolled(IReadOnlyList<DiceInstance> dice)
    {
        var fillsCounter = Counter + dice.Count >= TriggerAmount;
        if (Orrery && fillsCounter && BattleAction!.CheckConditionToBeCasted(ActionValue, playerHand: false, DiceOwnerEnum.PLAYER))
            GameStateManager.Instance.DrawDiceState.OrreryBlessingTriggered = true;
        for (var i = 0; i < dice.Count; i++)
        {
            ActivateOmen(target: null);
            if (Counter == 0)
                PopUp();
        }
        Icon?.UpdateOmenCounter();
    }
}
