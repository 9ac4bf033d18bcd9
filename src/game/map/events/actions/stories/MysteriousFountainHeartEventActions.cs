/*
 * Takes a heart at the fountain, then rolls for star blessings. The first action only fills in the
 * button's text and offers LastHeart as its obstacle. The second borrows the first one's chance,
 * so the odds shown are the odds rolled: its click registers Decide with the panel and passes the
 * payment to ShowStage, and Decide runs when the panel comes back from its fade.
 */
namespace Ondrel;

/// <summary>Names the odds of the fountain's other bargain. The heart is paid on the next page.</summary>
public sealed class MysteriousFountainLoseHeartEventAction : EventAction
{
    [Range(0, 100)]
    public int GainStarBlessingChance { get; init; }

    [Range(1)]
    public int StarBlessingAmount { get; init; } = 1;

    public override string? Obstacle => LastHeart;

    public override string GetEventButtonResultText(string resultTextID) =>
        Format(resultTextID, GainStarBlessingChance, StarBlessingAmount, OmenReward.StarBlessing.OfferedTier);
}

/// <summary>The fountain takes the heart, and only then decides.</summary>
public sealed class LoseHeartFadeEventsPanelEventAction : RewardEventAction
{
    private const int HeartOption = 1;

    public required MysteriousFountainLoseHeartEventAction MysteriousFountainLoseHeartEventAction { get; init; }

    public required EventButtonData SuccessEventButtonData { get; init; }

    public required EventButtonData FailureEventButtonData { get; init; }

    public override void ExecuteAction(EventButton eventButton)
    {
        var panel = eventButton.EventsPanel;
        panel.SetComingBackFromFadeAction(() => Decide(panel));
        ShowStage(panel, () => Give(ClearingReward));
    }

    public override string GetEventButtonLoreText(string loreTextID) => GetLocalizedString("MysteriousFountainProceedToLoseHeartLore");

    private void Decide(EventsPanel panel)
    {
        // Seeded right before the roll, so that the outcome hangs on the node and not on draws
        // made earlier.
        SeedNode();
        // This one roll picks the buttons, the description and the lore, so the three cannot
        // disagree.
        var isHit = RandomUtilities.RandomChanceWithSeed(MysteriousFountainLoseHeartEventAction.GainStarBlessingChance);
        panel.EventButtonPressedUpdateEventDescriptionAndButtons(
            HeartOption,
            isHit ? SuccessEventButtonData : FailureEventButtonData,
            isHit ? panel.GetButtonPressedEventDescriptionSuccess(HeartOption) : panel.GetButtonPressedEventDescriptionFailure(HeartOption),
            useLoreSuccess: isHit
        );
    }
}
