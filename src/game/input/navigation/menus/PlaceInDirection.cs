namespace Ondrel;

/// <summary>Finds where a direction leads among things that stand freely, such as planets round a goddess.</summary>
public static class PlaceInDirection
{
    /// <summary>Things in one row differ by less.</summary>
    private const float Exactness = .001f;

    /// <param name="reach">What is no further away, or no further on, is not in that direction. Two that differ less are as
    /// good as each other.</param>
    /// <param name="prefersRow">What is less far on wins as well, however far it is aside.</param>
    /// <returns>Nothing when two things are equally good: the player has to push more clearly.</returns>
    public static T? Find<T>(IEnumerable<(T Item, Vector2 Place)> items, Vector2 from, Arrow arrow, float reach, bool prefersRow = false)
        where T : class
    {
        T? best = null;
        var count = 0;
        float bestDistance = 0,
            bestGain = 0;
        foreach (var (item, place) in items)
        {
            var distance = Vector2.Distance(place, from);
            var gain = Gain(place - from, arrow);
            if (distance <= reach || gain <= reach)
                continue;
            if (best is not null && Math.Abs(distance - bestDistance) <= reach && Math.Abs(gain - bestGain) <= reach)
                count++;
            else if (best is null || distance < bestDistance || prefersRow && gain <= bestGain - reach)
            {
                (best, bestDistance, bestGain) = (item, distance, gain);
                count = 1;
            }
        }
        return count == 1 ? best : null;
    }

    /// <summary>The nearest of all that lie on that side, however far aside.</summary>
    public static T? FindStrictly<T>(IEnumerable<(T Item, Vector2 Place)> items, Vector2 from, Arrow arrow)
        where T : class =>
        items
            .Where(other => Gain(other.Place - from, arrow) > Exactness)
            .OrderBy(other => Vector2.Distance(other.Place, from))
            .Select(static other => other.Item)
            .FirstOrDefault();

    private static float Gain(Vector2 way, Arrow arrow) =>
        arrow switch
        {
            Arrow.Up => way.Y,
            Arrow.Down => -way.Y,
            Arrow.Left => -way.X,
            _ => way.X,
        };
}
