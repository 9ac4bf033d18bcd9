namespace Ondrel;

/// <summary>Where a focus comes to when it leaves a row of things for the next one.</summary>
public static class NearestItem
{
    /// <param name="left">The row that the focus leaves. What stands in both rows is no way from one to the other.</param>
    /// <returns>-1 when there is nothing to go to.</returns>
    public static int IndexOfNearest(
        this IReadOnlyList<ZoomableInstance> row,
        ZoomableInstance from,
        IReadOnlyList<ZoomableInstance>? left = null
    ) =>
        row.Index()
            .Where(entry => left is null || !left.Contains(entry.Item))
            .OrderBy(entry => Vector2.Distance(PlaceOf(entry.Item), PlaceOf(from)))
            .Select(static entry => entry.Index)
            .FirstOrDefault(-1);

    private static Vector2 PlaceOf(ZoomableInstance item) => item.Transform.Position.ConvertToVector2();
}
