namespace Ondrel;

public enum EventRarityEnum
{
    BATTLE,
    HARDBATTLE,
    COMMON,
    RARE,
}

/// <summary>The events of one rarity, and how often one of them is drawn.</summary>
public sealed class EventRarityData
{
    public EventRarityEnum EventRarityEnum { get; init; }

    [Range(0, 100)]
    public float AppearancePercentage { get; init; }

    public required IReadOnlyList<CustomEventSetup> CustomEventSetups { get; init; }

    public bool IsAmbush => EventRarityEnum is EventRarityEnum.BATTLE or EventRarityEnum.HARDBATTLE;
}

/// <summary>The events of a location, in bands of rarity.</summary>
[Kind("event_rarities")]
public sealed class EventRarityDatas : DataAsset
{
    public required IReadOnlyList<EventRarityData> EventRarityDataList { get; init; }

    protected override void Check(AssetCheck check)
    {
        var bands = EventRarityDataList;
        check.That(
            bands.Sum(static band => band.AppearancePercentage) == 100,
            "The percentages add up to 100",
            nameof(EventRarityDataList)
        );
        check.That(bands.All(static band => band.CustomEventSetups.Count > 0), "Every band needs an event", nameof(EventRarityDataList));
        // An event that is drawn again skips the first band only, and an ambush drawn then would have no enemies.
        check.That(!bands.Skip(1).Any(static band => band.IsAmbush), "Only the first band may hold ambushes", nameof(EventRarityDataList));
    }
}
