/*
 * Draws OptionsAmount of the listed faces at random and lays them out as the options of an
 * EventsPanel, under the reward's own name as title.
 */
namespace Ondrel;

/// <summary>A choice among a few faces, of which the player forges one.</summary>
public sealed class ForgeReward : Reward
{
    public IReadOnlyList<ForgeDiceReward> ForgeDiceRewards { get; init; } = [];

    /// <summary>
    /// The upper bound is the panel's own limit on options.
    /// </summary>
    [Range(1, EventsPanel.MostOptions)]
    public int OptionsAmount { get; init; } = 3;

    /// <summary>
    /// ToList makes a copy, so the draw works on a list other than the reward's own.
    /// </summary>
    public override void GetReward() =>
        EventsPanel
            .Take()
            .Initialize(
                LocalizationManager.Instance.GetLocalizedString(RewardName),
                ForgeDiceRewards.ToList().PickRandom(OptionsAmount, seeded: true)
            );

    protected override void Check(AssetCheck check)
    {
        check.HasText(RewardName, nameof(RewardName));
        check.That(ForgeDiceRewards.Count > 0, "There must be a face to choose", nameof(ForgeDiceRewards));
    }
}
