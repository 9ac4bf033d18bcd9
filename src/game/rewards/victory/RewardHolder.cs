/*
 * Builds one tile for each reward that has a preview, and keeps the hover parts of those tiles so
 * that the victory panel can reach them and tell whether the row is empty.
 */
namespace Ondrel;

/// <summary>The row of icons by which the victory panel tells what is waiting.</summary>
public sealed class RewardHolder(Box row)
{
    private readonly List<ZoomableInstance> zoomableInstances = [];

    public IReadOnlyList<ZoomableInstance> GetAllZoomableInstances() => zoomableInstances;

    public void Show(IEnumerable<Reward> rewards)
    {
        // The tiles and the list describe the same rewards, so both are emptied before a new
        // battle's rewards are shown.
        row.Clear();
        zoomableInstances.Clear();
        foreach (var reward in rewards)
        {
            // A reward without a preview gets no tile, so the list may stay empty although rewards
            // were passed.
            if (reward.GetPreview() is not { } preview)
                continue;
            // Gold shows its amount in larger type, such as +25, where others show their name.
            if (reward is GoldReward gold)
                Add(preview, $"+{gold.RealAmount}", TextSizes.Head);
            else
                Add(preview, preview.Description.GetLocalizedName(), TextSizes.Button);
        }
    }

    private void Add(RewardPreview preview, string caption, float size)
    {
        var tile = row.Column(Gaps.Tight).On("frame/well", new(8, 16, 8, 20)).Sized(208, 216);
        tile.Picture("icons/star", size: 100).Sprite = preview.Icon;
        tile.Value(caption, size).Bold().Sized(height: 72);
        zoomableInstances.Add(tile.Object.Add<MouseOverButtons>(hover => hover.ButtonDescriptionData = preview.Description));
    }
}

/// <summary>How a reward is announced after a battle.</summary>
public sealed class RewardPreview
{
    public required Sprite Icon { get; init; }

    public required ButtonDescriptionData Description { get; init; }
}
