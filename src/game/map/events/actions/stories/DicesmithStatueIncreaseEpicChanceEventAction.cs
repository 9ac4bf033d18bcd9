namespace Ondrel;

/// <summary>An offering that makes the statue's dice likelier to be epic. The page stays as it is.</summary>
public sealed class DicesmithStatueIncreaseEpicChanceEventAction : EventAction
{
    [Range(1)]
    public int LoseStarShardsAmount { get; init; } = 1;

    [Range(1, 100)]
    public int GainEpicDiceChanceIncrease { get; init; } = 1;

    public required DicesmithStatueGainRandomDiceEventAction DicesmithStatueGainRandomDiceEventAction { get; init; }

    public override void ExecuteAction(EventButton eventButton)
    {
        PlayerData.Instance.ModifyGold(-LoseStarShardsAmount);
        DicesmithStatueGainRandomDiceEventAction.IncreaseEpicChanceAmount(GainEpicDiceChanceIncrease);
        eventButton.UpdateIsEventButtonEnabled();
        // Words that have lost their colours count as new, and would wait to be typed.
        if (!IsEventButtonEnabled())
            eventButton.StartShowingButtonTexts();
    }

    public override string? Obstacle =>
        DicesmithStatueGainRandomDiceEventAction.GainEpicDiceChance < 100
            ? TooFewShards(LoseStarShardsAmount)
            : GetLocalizedString("OptionFullChance");

    public override string GetEventButtonResultText(string resultTextID) =>
        Format(resultTextID, LoseStarShardsAmount, GainEpicDiceChanceIncrease);
}
