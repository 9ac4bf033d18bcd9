/*
 * Arranges the active UnlockableCards below it in centred rows and scales them up from nothing,
 * one after the other. Deal first settles rows, columns and scale from the count and the room,
 * then resizes and places each card. It counts what is active at that moment, so cards must be
 * taken or hidden before it is called.
 */
namespace Ondrel;

/// <summary>Lays out the cards below it, as large as its rectangle allows, and lets them spring up one after the other.</summary>
public sealed class UnlockableCardTable : Component
{
    private const int MostLargeCards = 3,
        MostInTwoRows = 8;

    private const float LargeGap = 24,
        SmallGap = 16,
        LargestSmallScale = 1.3f,
        WidestSmallCard = 256,
        SecondsToSpringUp = .35f,
        LongestDeal = .6f,
        LongestPause = .15f;

    public void Deal()
    {
        var cards = Object.AllBelow<UnlockableCard>().FindAll(static card => card.Object.IsActive);
        var areLarge = cards.Count <= MostLargeCards;
        var rows =
            areLarge ? 1
            : cards.Count <= MostInTwoRows ? 2
            : 3;
        // Rounds up, so 5 cards in 2 rows give 3 columns and a last row of 2.
        var columns = (cards.Count + rows - 1) / rows;
        var size = areLarge ? UnlockableCard.LargeSize : UnlockableCard.SmallSize;
        var gap = areLarge ? LargeGap : SmallGap;
        var room = ((RectTransform)Transform).Size / new Vector2(columns, rows);
        var fit = room / (size + new Vector2(gap));
        var scale = areLarge ? 1 : Math.Min(LargestSmallScale, Math.Min(fit.X, fit.Y));
        // The rows leave room at their ends, and the names need it.
        if (!areLarge)
            size.X = Math.Min(WidestSmallCard, room.X / scale - gap);
        var step = size + new Vector2(gap);
        // Up to 4 cards start .15 seconds apart; 10 cards start .06 apart, so the last still
        // starts within .6 seconds.
        var pause = Math.Min(LongestPause, LongestDeal / cards.Count);
        foreach (var (index, card) in cards.Index())
        {
            var (row, column) = Math.DivRem(index, columns);
            // The last row may be shorter and is centred by its own count: 2 cards stand half a
            // step left and right of the middle.
            var inRow = Math.Min(columns, cards.Count - row * columns);
            var place = (RectTransform)card.Transform;
            card.Resize(size, areLarge);
            place.AnchoredPosition = new Vector2(column - (inRow - 1) / 2f, (rows - 1) / 2f - row) * step * scale;
            // An earlier tween that is still running would go on writing the scale set below.
            World.Tweens.Kill(place);
            place.LocalScale = Vector3.UnitZ;
            place.TweenScale(new(scale), SecondsToSpringUp).Delay(index * pause).Eased(Ease.OutBack);
        }
    }
}
