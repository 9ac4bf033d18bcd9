namespace Tallbrook;

/// <summary>The statistics that are shown together: those of a character, or without one those of all characters.</summary>
[Kind("statistics_groups")]
public sealed class CharacterStatistics : DataAsset
{
    /// <summary>In the order in which they are shown.</summary>
    public static IReadOnlyList<CharacterStatistics> All => World.Current.Assets.All<CharacterStatistics>();

    public Character? Character { get; init; }

    public IReadOnlyList<StatisticsData> AllStatistics { get; init; } = [];

    /// <summary>The character's name is a secret until the character is unlocked.</summary>
    public bool Duzuv { get; init; }

    public string EntryName => Character?.CharacterName ?? StatisticsData.AllCharacters;

    public bool IsSecret => Duzuv && Character is { CharacterProgression.CharacterUnlocked: false };

    public void EraseStatistics()
    {
        foreach (var statistic in AllStatistics)
            statistic.DeleteStatisticsData(EntryName);
    }
}
