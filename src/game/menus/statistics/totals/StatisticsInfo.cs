/*
 * Builds one row of the totals and keeps its statistic for later writing. The constructor only
 * lays out the labels and picks the backing, so Populate must run before the row shows its
 * statistic, and again after a change of language.
 */
using Tallbrook;

namespace Ondrel;

/// <summary>A row of the totals: a statistic's label at the left and its value at the right, or a heading.</summary>
public sealed class StatisticsInfo
{
    private const float Width = 834,
        Height = 31;

    private readonly StatisticsData statisticsData;
    private readonly HorizontalLayout layout;

    public StatisticsInfo(Box parent, StatisticsData statistic, bool isStriped)
    {
        statisticsData = statistic;
        var row = parent.Row().Sized(Width, Height);
        layout = row.Object.Get<HorizontalLayout>()!;
        layout.Padding = new(Gaps.Lines, 0, Gaps.Lines, 0);
        NameTMP = row.Value().Left().Grows();
        ValueTMP = row.Value().Bold().Right();
        // The heading is tested first, so it takes its own backing even when its place in the
        // column calls for a stripe.
        if (statistic is WordOnlyNonStatistics)
        {
            row.On("records/heading", layout.Padding);
            NameTMP.Bold().Gold();
        }
        else if (isStriped)
            row.On("records/stripe", layout.Padding);
    }

    public Label NameTMP { get; }

    public Label ValueTMP { get; }

    public void Populate()
    {
        NameTMP.Text = statisticsData.GetCustomName();
        ValueTMP.Text = statisticsData.GetValue();
        ValueTMP.Color = statisticsData.ColorTMP;
        // Set here and not in the constructor, because it depends on the language, which can
        // change while the row exists.
        layout.Spacing = LanguagesIndexes.IsIgnoreSpacingOnSomeUI ? 0 : Gaps.Lines;
    }
}
