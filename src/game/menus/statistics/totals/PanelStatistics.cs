using Tallbrook;

namespace Ondrel;

/// <summary>One group of statistics: a portrait and a name, and the rows in two columns below.</summary>
public sealed class PanelStatistics
{
    private readonly CharacterStatistics characterStatistics;
    private readonly CharacterHeading heading;

    public PanelStatistics(Box parent, CharacterStatistics group)
    {
        characterStatistics = group;
        heading = new(parent);

        var rows = parent.Area();
        Grid = rows.Object.Add<GridLayoutGroupEx>(grid =>
        {
            grid.StartAxis = Axis.Vertical;
            grid.ConstraintCount = (group.AllStatistics.Count + 1) / 2;
            grid.Spacing = new(Gaps.Padding, 2);
            grid.Padding = new(0, Gaps.Padding, 0, 0);
            grid.ChildForceExpandHeight = false;
            grid.ChildAlignment = Vector2.UnitY;
        });
        // Every other row has a stripe, which leads the eye from the name to the far value.
        Infos =
        [
            .. group.AllStatistics.Select(
                (statistic, row) => new StatisticsInfo(rows, Read(statistic), isStriped: row % Grid.ConstraintCount % 2 == 0)
            ),
        ];
    }

    public Label Title => heading.Title;

    public GridLayoutGroupEx Grid { get; }

    public IReadOnlyList<StatisticsInfo> Infos { get; }

    public void Reload()
    {
        var commonTitle = LocalizationManager.Instance.GetLocalizedString("OverallStats");
        heading.Show(characterStatistics.Character, characterStatistics.IsSecret, commonTitle);
        foreach (var info in Infos)
            info.Populate();
    }

    /// <summary>One asset serves every group, so a row must keep a copy of its own.</summary>
    private StatisticsData Read(StatisticsData statistic)
    {
        statistic.LoadStatisticsData(characterStatistics.EntryName);
        return statistic.Snapshot();
    }
}
