/*
 * Gives the lines of a run's page their shared sizes, spacing and title style, so that parts built
 * separately line up.
 */
namespace Ondrel;

/// <summary>What the lines of all parts of a past run have in common.</summary>
public static class RunStatsLines
{
    /// <summary>
    /// RunStatsSection breaks a line once its used width reaches 55 * (29 - 1) = 1540. After a
    /// title of 200 that allows 25 items, and 28 on each further line.
    /// </summary>
    public const int MAX_ITEM_PER_LINE_DEFAULT = 29,
        ITEM_WIDTH_DEFAULT = 55;

    public const float TitleWidth = 200,
        Spacing = 5;

    public static Box AddLine(Box column)
    {
        var line = column.Row(Spacing).Sized(height: ITEM_WIDTH_DEFAULT).Aligned(0, .5f);
        line.Object.Get<LayoutGroup>()!.Padding = new(Gaps.Lines, 0, 0, 0);
        return line;
    }

    public static Label AddTitle(Box line, string text, float width = TitleWidth)
    {
        var title = line.Value(text).Bold().Left().Sized(width, ITEM_WIDTH_DEFAULT);
        return line.IsOnParchment ? title : title.Gold();
    }
}
