namespace Ondrel;

/// <summary>The row of icons by which the victory panel tells what is waiting.</summary>
public sealed class RewardHolder(Box row)
{
    private readonly List<ZoomableInstance> zoomableInstances = [];

    public IReadOnlyList<ZoomableInstance> GetAllZoomableInstances() => zoomableInstances;

    public void Show(IEnumerable<Reward> rewards)
    {
        row.Clear();
        zoomableInstances.Clear();
        foreach (var reward in rewards)
            if (reward.GetPreview() is { } preview)
                Add(preview, reward is GoldReward gold ? $"+{gold.RealAmount}" : preview.Description.GetLocalizedName());
    }

    private void Add(RewardPreview preview, string caption)
    {
        var tile = row.Column(Gaps.Tight).On("frame/well", new(12, 16, 12, 20)).Sized(208, 216);
        tile.Picture("icons/star", size: 104).Sprite = preview.Icon;
        tile.Value(caption).Bold().Sized(height: 68);
        zoomableInstances.Add(tile.Object.Add<MouseOverButtons>(hover => hover.ButtonDescriptionData = preview.Description));
    }
}

/// <summary>How a reward is announced after a battle.</summary>
public sealed class RewardPreview
{
    public required Sprite Icon { get; init; }

    public required ButtonDescriptionData Description { get; init; }
}
