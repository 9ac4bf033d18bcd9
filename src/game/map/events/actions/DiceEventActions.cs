/*
 * Two options that hand their work to a reward object. Both call Prepare(null) before starting the
 * reward, so the node has no clearing reward pending and doesn't go to the end of battle at that
 * point.
 */
namespace Ondrel;

/// <summary>Opens the forge with one certain face.</summary>
public sealed class ForgeDiceRewardEventAction : EventAction
{
    public required ForgeDiceReward ForgeDiceReward { get; init; }

    public override void ExecuteAction(EventButton eventButton)
    {
        Prepare(null);
        ForgeDiceReward.GetReward();
    }

    public override string GetEventButtonResultText(string resultTextID) => ForgeDiceReward.GetRewardName();

    public override void InitializeActionDescriptionPanel(ActionDescriptionPanel actionDescriptionPanel) =>
        actionDescriptionPanel.Initialize(ForgeDiceReward.DiceFace, "", dice: null, upAlignment: true);
}

/// <summary>Every starter die makes room for a random one.</summary>
public sealed class DiceCageEventAction : EventAction
{
    public required RandomDiceReward RandomDiceReward { get; init; }

    public override IReadOnlyList<Dice> DrawnDice => RandomDiceReward.DrawnDice;

    public override void ExecuteAction(EventButton eventButton)
    {
        var pool = PlayerDiceHolder.Instance.DicePool;
        var starter = DiceTier.StarterDieTier;
        // Counted before the loop empties the pool, because the count decides how many random dice
        // come back: stacks of 4 and 2 starters give 6.
        var amount = pool.GetDiceAmountFromSpecificTier(starter);
        // FindAll builds a separate list, so taking dice from the pool can't disturb this loop.
        foreach (var item in pool.InventoryItems.FindAll(item => item.Dice.DiceTier == starter))
            pool.DecreaseDiceAmount(item.Dice, item.Amount, updateDicePoolText: true);
        Prepare(null);
        RandomDiceReward.GetRewardAmount(amount);
    }
}
