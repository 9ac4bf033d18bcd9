/*
 * Serves three options of the ruins: a heart for shards, plain gold, and a vault. The heart and
 * vault actions each cover two pages, told apart by FirstClick: the first click changes the figure
 * and turns the page, the second sets the page that follows and then starts the reward. The gold
 * action does its work in one click. ReefRuinsButtonCustomEventSetup changes the figure for all
 * three and words the closing description for the two-step ones.
 */
namespace Ondrel;

/// <summary>The vessel trades a heart for star shards. The player reaches for it first, and drinks on the next page.</summary>
public sealed class ReefRuinsLoseHeartGainStarShardEventAction : RewardEventAction
{
    public required ReefRuinsButtonCustomEventSetup ReefRuinsButtonCustomEventSetup { get; init; }

    public bool FirstClick { get; init; }

    public override void ExecuteAction(EventButton eventButton)
    {
        var index = eventButton.ButtonIndex;
        if (FirstClick)
        {
            ReefRuinsButtonCustomEventSetup.ChangeSkeletonAnimationVessel(eventButton);
            TurnPage(eventButton);
            return;
        }
        // Set before the stage is shown, so that the following page is known by the time the
        // reward is done.
        TurnPageAfterReward(eventButton, index, ReefRuinsButtonCustomEventSetup.GetBaseButtonPressedEventDescription(index));
        ShowStage(eventButton.EventsPanel, () => base.ExecuteAction(eventButton));
    }

    public override string? Obstacle => LastHeart;

    public override string GetEventButtonResultText(string resultTextID)
    {
        // Names only the last reward, so the list must not be empty and must keep the gain at its
        // end.
        var gain = ClearingReward.GetRewards()[^1].GetRewardName();
        return Format(resultTextID, AddDotAtTheEnd ? WithDot(gain) : gain);
    }
}

public sealed class ReefRuinsGoldRewardEventAction : RewardEventAction
{
    public required ReefRuinsButtonCustomEventSetup ReefRuinsButtonCustomEventSetup { get; init; }

    public override void ExecuteAction(EventButton eventButton)
    {
        ReefRuinsButtonCustomEventSetup.ChangeSkeletonAnimationStarShards(eventButton);
        base.ExecuteAction(eventButton);
    }
}

/// <summary>The player reaches for the vault first, and lifts it on the next page.</summary>
public sealed class CrimsonVaultOmenDataEventAction : OmenDataEventAction
{
    public bool FirstClick { get; init; }

    public required ReefRuinsButtonCustomEventSetup ReefRuinsButtonCustomEventSetup { get; init; }

    public override void ExecuteAction(EventButton eventButton)
    {
        var index = eventButton.ButtonIndex;
        if (FirstClick)
        {
            ReefRuinsButtonCustomEventSetup.ChangeSkeletonAnimationCrimsonVault(eventButton);
            TurnPage(eventButton);
            return;
        }
        TurnPageAfterReward(eventButton, index, ReefRuinsButtonCustomEventSetup.GetBaseButtonPressedEventDescription(index));
        FadeEventsPanelWithAction(eventButton.EventsPanel);
    }

    public override string GetEventButtonResultText(string resultTextID)
    {
        // OmenData must be a CrimsonVaultOmenData here, for the cast throws on another kind.
        var vault = (CrimsonVaultOmenData)OmenData;
        // The last number is the count of chapters still to go: a vault that opens in chapter 3
        // gives 3 - 0 - 1 = 2 at area index 0, and 0 at index 2.
        return Format(
            resultTextID,
            vault.TriggerAmount,
            vault.Content,
            vault.ChapterOfOpening,
            vault.ChapterOfOpening - MapHandler.Instance.CurrentAreaIndex - 1
        );
    }
}
