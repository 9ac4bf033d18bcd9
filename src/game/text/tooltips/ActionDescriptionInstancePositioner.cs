using Hollowlantern.Core;

namespace Ondrel;

/// <summary>
/// Finds a tooltip its place: above or below its subject when there is room, else beside it, always whole on the screen,
/// and where it hides nothing that the player needs.
/// </summary>
public sealed class ActionDescriptionInstancePositioner : Component
{
    private const float GapToSubject = .1f;
    private const float GapToSide = .25f;
    private const float GapToEdge = .2f;

    /// <summary>Wide enough for a die, which is taller than the slot that it lies on.</summary>
    private const float GapToObstacle = .35f;

    /// <summary>How far the frame of a block reaches beyond its side, for the pointer to sit on.</summary>
    private const float FrameWidth = .02f;

    private static readonly Rect Room = new Rect(-Camera.ViewWidth / 2, -Camera.ViewHeight / 2, Camera.ViewWidth, Camera.ViewHeight).Expand(
        -GapToEdge
    );

    private Side[] sides = [];

    private enum Side
    {
        Above,
        Below,
        Right,
        Left,
    }

    public ActionDescriptionPanel ActionDescriptionPanel { get; set; } = null!;

    /// <summary>Shows which thing the tooltip is about.</summary>
    public RectTransform Pointer { get; set; } = null!;

    /// <summary>The outline of what the tooltip is about.</summary>
    public Rect Subject { get; set; }

    /// <summary>The outline of what the subject is a part of, such as its unit. The tooltip stands beside all of it.</summary>
    public Rect? Surroundings { get; set; }

    /// <summary>The surroundings stand in a row with others that the player compares them with, so above is tried first.</summary>
    public bool SparesNeighbours { get; set; }

    /// <summary>The surroundings fill the upper part of a page, and what is beside them is to be seen as well.</summary>
    public bool StandsBelow { get; set; }

    private RectTransform Block => ActionDescriptionPanel.Column;

    private float Scale => Transform.WorldScale.X;

    private float ExtraWidth => ActionDescriptionPanel.ExtraColumn.Object.IsActive ? ActionDescriptionPanel.ExtraTagsXPosition * Scale : 0;

    public void SetAlignment(bool upAlignment, bool centerAlignment) =>
        sides =
            centerAlignment ? [Side.Right, Side.Left, Side.Above, Side.Below]
            : upAlignment ? [Side.Above, Side.Below, Side.Right, Side.Left]
            : [Side.Below, Side.Above, Side.Right, Side.Left];

    public void AdjustAnchor()
    {
        var obstacles = TooltipObstacle.GetOutlines();
        List<Spot> spots = [.. Spots(obstacles)];
        var best = spots.OrderByDescending(Fits).ThenBy(spot => obstacles.Exists(obstacle => obstacle.Intersects(spot.Box))).First();
        Place(best with { Box = IntoRoom(best.Box) });
    }

    private static Rect IntoRoom(Rect box) =>
        box with
        {
            X = Math.Max(Room.X, Math.Min(box.X, Room.XMax - box.Width)),
            Y = Math.Max(Room.Y, Math.Min(box.Y, Room.YMax - box.Height)),
        };

    /// <summary>The places to choose from, the best first.</summary>
    private IEnumerable<Spot> Spots(List<Rect> obstacles)
    {
        var whole = Subject.Union(Surroundings ?? Subject);
        Side[] inwardsFirst = whole.Center.X > 0 ? [Side.Left, Side.Right] : [Side.Right, Side.Left];
        Side[] around =
            StandsBelow ? [Side.Below, Side.Above, .. inwardsFirst]
            : SparesNeighbours ? [Side.Above, .. inwardsFirst, Side.Below]
            : [.. inwardsFirst, Side.Above, Side.Below];
        foreach (var side in Surroundings is null ? sides : around)
        {
            yield return SpotBeside(whole, side, isNear: true);
            if (side == Side.Above && obstacles.Count > 0)
                yield return SpotBeside(obstacles.Aggregate(whole, static (all, next) => all.Union(next)), side, isNear: false);
        }
    }

    /// <summary>In line with the subject, as far as the edges of the screen allow.</summary>
    private Spot SpotBeside(Rect outline, Side side, bool isNear)
    {
        var size = Block.Size * Scale;
        // Beside a unit a tall tooltip grows into the sky, not down over the hand.
        var bottom = StandsBelow ? Room.Y : Math.Max(Subject.Center.Y - size.Y / 2, Surroundings?.Y - GapToSide ?? Room.Y);
        var box = IntoRoom(new(Subject.Center.X - size.X / 2, bottom, size.X, size.Y));
        box = side switch
        {
            Side.Above => box with { Y = outline.YMax + (isNear ? GapToSubject : GapToObstacle) },
            Side.Below => box with { Y = outline.Y - GapToSubject - size.Y },
            Side.Right => box with { X = outline.XMax + GapToSide },
            _ => box with { X = outline.X - GapToSide - size.X },
        };
        return new(side, box, isNear);
    }

    private bool Fits(Spot spot) =>
        spot.Side switch
        {
            Side.Above => spot.Box.YMax <= Room.YMax,
            Side.Below => spot.Box.Y >= Room.Y,
            Side.Right => spot.Box.XMax + ExtraWidth <= Room.XMax,
            _ => spot.Box.X - ExtraWidth >= Room.X,
        };

    private void Place(Spot spot)
    {
        var box = spot.Box;
        (Vector2 Pivot, float Angle) towardsSubject = spot.Side switch
        {
            Side.Above => (new(.5f, 0), 0),
            Side.Below => (new(.5f, 1), 180),
            Side.Right => (new(0, .5f), -90),
            _ => (new(1, .5f), 90),
        };
        Block.Pivot = towardsSubject.Pivot;
        Block.Position = new(box.GetPositionFromRelativeCoords(towardsSubject.Pivot), 0);
        Pointer.Object.SetActive(spot.IsNear);
        Pointer.Position = new(PointerPlace(spot), 0);
        Pointer.LocalAngles = new(0, 0, towardsSubject.Angle);
        if (ExtraWidth > 0)
            PlaceExtraColumn(spot);
    }

    private Vector2 PointerPlace(Spot spot)
    {
        var awayFromCorners = spot.Box.Expand(-GapToEdge);
        var nearest = Vector2.Clamp(Subject.Center, awayFromCorners.Position, awayFromCorners.TopRight);
        return spot.Side switch
        {
            Side.Above => nearest with { Y = spot.Box.Y },
            Side.Below => nearest with { Y = spot.Box.YMax },
            Side.Right => nearest with { X = spot.Box.X - FrameWidth },
            _ => nearest with { X = spot.Box.XMax + FrameWidth },
        };
    }

    /// <summary>On the right where there is room, but never between the first column and its subject.</summary>
    private void PlaceExtraColumn(Spot spot)
    {
        var column = ActionDescriptionPanel.ExtraColumn;
        var isOnTheRight = spot.Side != Side.Left && spot.Box.XMax + ExtraWidth <= Room.XMax;
        var top = Math.Max(spot.Box.YMax, Room.Y + column.Size.Y * Scale);
        column.Position = new(spot.Box.Center.X + (isOnTheRight ? ExtraWidth : -ExtraWidth), top, 0);
    }

    /// <param name="IsNear">Nothing stands between the tooltip and its subject, so a pointer would not mislead.</param>
    private readonly record struct Spot(Side Side, Rect Box, bool IsNear);
}
