using Hollowlantern.Core;

namespace Ondrel;

/// <summary>
/// The part of a page that is kept free for reading. Whatever the player points at on the page is explained there, always at
/// the same place, so that all things can be compared meanwhile.
/// </summary>
public sealed class ReadingPlace : Component
{
    /// <summary>
    /// How large the letters are, against their usual size. Nine of ten explanations and more have room so. Only the others shrink:
    /// one size in which the longest has room would be small for all.
    /// </summary>
    public const float Letters = 1.12f;

    /// <summary>Rather than in smaller ones, a text is written over the heading.</summary>
    public const float SmallLetters = .8f;

    private const float GapToObstacle = .15f,
        SecondsToRest = .5f;

    private bool isRead;

    /// <summary>Where texts stand.</summary>
    public RectTransform Area { get; set; } = null!;

    /// <summary>A text that has no room in the area even in <see cref="SmallLetters"/> begins so many pixels above it.</summary>
    public float RoomAbove { get; set; }

    /// <summary>One, or two where the room is low.</summary>
    public int Columns { get; set; } = 1;

    /// <summary>What is seen there as long as there is nothing to read.</summary>
    public CanvasGroup? Ornament { get; set; }

    /// <summary>Where somebody speaks in it, what is left above or below, whichever is higher.</summary>
    public Rect FindRoom()
    {
        var area = Area.Object.OnScreen(Area.Rect);
        var spoken = TooltipObstacle
            .GetOutlinesOn(this)
            .Where(obstacle => obstacle.Intersects(area))
            .Aggregate(default(Rect?), static (whole, obstacle) => whole?.Union(obstacle) ?? obstacle)
            ?.Expand(GapToObstacle);
        if (spoken is not { } taken)
            return area;
        var (above, below) = (area.YMax - taken.YMax, taken.Y - area.Y);
        return above > below ? area with { Y = taken.YMax, Height = above } : area with { Height = below };
    }

    protected override void Step()
    {
        if (Ornament is not { } ornament || isRead == ActionDescriptionInstancePositioner.IsAnyIn(this))
            return;
        isRead = !isRead;
        var tweens = World.Tweens;
        tweens.Kill(ornament);
        var fade = tweens.To(ornament, () => ornament.Alpha, alpha => ornament.Alpha = alpha, isRead ? 0 : 1, Motions.Panel);
        // Whoever goes on to the next thing reads on.
        if (!isRead)
            fade.Delay(SecondsToRest);
    }
}
