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
    private const float GapToOther = .2f;
    private const float FrameReach = .12f;

    /// <summary>Between the places that are tried: beside the subject, and anywhere else.</summary>
    private const float StepAlongSide = .15f,
        GridStep = .3f;

    /// <summary>From farther away, the pointer seems to be about what lies between.</summary>
    private const float Reach = 2;

    // What a place costs, measured in the area that it would hide.
    private const float TooLarge = 1000,
        AnyHidden = 1,
        Detour = .05f,
        SecondColumn = .3f,
        OtherLetters = .15f,
        Inwards = .5f,
        Adrift = 7,
        FarAway = .5f;

    /// <summary>How far the frame of a block reaches beyond its side, for the pointer to sit on.</summary>
    private const float FrameWidth = .02f;

    private static readonly Rect Room = new Rect(-Camera.ViewWidth / 2, -Camera.ViewHeight / 2, Camera.ViewWidth, Camera.ViewHeight).Expand(
        -GapToEdge
    );

    /// <summary>So little of a thing is not missed.</summary>
    private const float Sliver = .06f;

    /// <summary>A thing of which so much is hidden is no longer read.</summary>
    private const float Unreadable = .1f;

    private const float Rounding = .001f;

    private static readonly (float Scale, float? LongLines) LettersAsEver = (1, null);

    /// <summary>None is too small to be read.</summary>
    private static readonly (float Scale, float? LongLines)[] OtherLayouts = [(.91f, null), (.91f, TooltipTemplates.WidthOfLongLines)];

    private Side[] sides = [];
    private Rect taken;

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

    /// <summary>The unit itself, without its dice, bars and effects. Rather than far from its subject, the tooltip stands before it.</summary>
    public Rect? Body { get; set; }

    /// <summary>The subject stands in a row with others that the player compares it with, so above its surroundings is tried first.</summary>
    public bool SparesNeighbours { get; set; }

    /// <summary>
    /// The subject is one of the places on a tower. Whatever doesn't stand in the middle is explained towards the edge of the picture,
    /// and what does, rather in long lines than beside another place.
    /// </summary>
    public bool IsOnTower { get; set; }

    /// <summary>The surroundings fill the upper part of a page, and what is beside them is to be seen as well.</summary>
    public bool StandsBelow { get; set; }

    /// <summary>Where the subject's page explains all that is on it. Without one, the tooltip finds a place beside its subject.</summary>
    public ReadingPlace? ReadingPlace { get; set; }

    private RectTransform Block => ActionDescriptionPanel.Column;

    private float Scale => Transform.WorldScale.X;

    /// <summary>None for a subject in the middle.</summary>
    private Side? Outwards =>
        Subject.X > Subject.Width / 2 ? Side.Right
        : Subject.XMax < -Subject.Width / 2 ? Side.Left
        : null;

    private float ExtraWidth => ActionDescriptionPanel.ExtraColumn.Object.IsActive ? ActionDescriptionPanel.ExtraTagsXPosition * Scale : 0;

    /// <summary>The unit to which a thing belongs, such as one of its effects.</summary>
    public static SceneObject? FindUnit(SceneObject thing) => thing.GetAbove<TargetInstance>()?.Object;

    /// <summary>Leaves in sight what the subject is a part of.</summary>
    public void StandBeside(SceneObject? surroundings)
    {
        Surroundings = surroundings?.GetWholeOutline();
        Body = surroundings?.Get<TargetInstance>() is { } unit ? unit.Object.GetOutline() : null;
    }

    public void SetAlignment(bool upAlignment, bool centerAlignment) =>
        sides =
            centerAlignment ? [Side.Right, Side.Left, Side.Above, Side.Below]
            : upAlignment ? [Side.Above, Side.Below, Side.Right, Side.Left]
            : [Side.Below, Side.Above, Side.Right, Side.Left];

    public void AdjustAnchor()
    {
        var placed = World.Get<List<ActionDescriptionInstancePositioner>>();
        placed.Remove(this);
        taken = ReadingPlace is not null ? StandIn(ReadingPlace) : StandBesideSubject(placed);
        placed.Add(this);
    }

    /// <summary>The tooltip fades, and its place is free for others.</summary>
    public void Leave() => World.Get<List<ActionDescriptionInstancePositioner>>().Remove(this);

    internal static bool IsAnyIn(ReadingPlace place) =>
        place.World.Get<List<ActionDescriptionInstancePositioner>>().Exists(tooltip => tooltip.ReadingPlace == place);

    protected override void OnDeactivated() => Leave();

    private static Rect IntoRoom(Rect box) =>
        box with
        {
            X = Math.Max(Room.X, Math.Min(box.X, Room.XMax - box.Width)),
            Y = Math.Max(Room.Y, Math.Min(box.Y, Room.YMax - box.Height)),
        };

    private Rect StandIn(ReadingPlace place)
    {
        var room = place.FindRoom();
        var roomAbove = place.RoomAbove * UnitTemplates.PixelSize;
        if (ActionDescriptionPanel.ArrangeIn(room.Size, place.Columns) < ReadingPlace.SmallLetters && roomAbove > 0)
            ActionDescriptionPanel.ArrangeIn(room.Size + new Vector2(0, roomAbove), place.Columns);
        var isTooHigh = ActionDescriptionPanel.Height * Scale > room.Height;
        var top = room.YMax + (isTooHigh ? roomAbove : 0);
        Block.Pivot = new(.5f, 1);
        Block.Position = new(room.Center.X - ExtraWidth / 2, top, 0);
        ActionDescriptionPanel.ExtraColumn.Position = new(room.Center.X + ExtraWidth / 2, top, 0);
        Pointer.Object.SetActive(false);
        return room;
    }

    private Rect StandBesideSubject(List<ActionDescriptionInstancePositioner> placed)
    {
        List<NeededThing> needed =
        [
            .. NeededThing
                .FindAll(World)
                .Union(
                    TooltipObstacle
                        .GetOutlines()
                        .Concat(placed.Select(static other => other.taken.Expand(GapToOther)))
                        .Select(static rect => new NeededThing(rect, NeededThing.WeightOfVital))
                ),
        ];
        // What weighs most soon tells that a place is no good.
        needed.Sort(static (one, other) => other.Weight.CompareTo(one.Weight));
        var best = FindBestLayout(needed);
        Place(best with { Box = IntoRoom(best.Box) });
        return Whole(best);
    }

    /// <summary>
    /// Rather smaller or in long lines than far away or over something that is played with. Beside a thing that stands by itself,
    /// long lines would lie across its neighbours.
    /// </summary>
    private Spot FindBestLayout(List<NeededThing> needed)
    {
        var bearable = SparesNeighbours ? OtherLetters : Adrift;
        var (shown, tried) = (LettersAsEver, LettersAsEver);
        var (best, least) = FindBestColumns(needed);
        foreach (var letters in OtherLayouts.Where(other => Surroundings is not null || IsOnTower || other.LongLines is null))
        {
            if (least < bearable)
                break;
            ActionDescriptionPanel.Arrange(letters.Scale, letters.LongLines);
            tried = letters;
            var (spot, burden) = FindBestColumns(needed);
            if (burden + OtherLetters < least)
                (best, least, shown) = (spot, burden + OtherLetters, letters);
        }
        if (shown == tried)
            return best;
        ActionDescriptionPanel.Arrange(shown.Scale, shown.LongLines);
        return FindBestColumns(needed).Spot;
    }

    /// <summary>In one column, or in two where that hides less.</summary>
    private (Spot Spot, float Burden) FindBestColumns(List<NeededThing> needed)
    {
        var (best, burden) = FindBest(needed);
        if (burden <= SecondColumn || !ActionDescriptionPanel.TrySpread())
            return (best, burden);
        var (wide, burdenOfWide) = FindBest(needed);
        if (burdenOfWide + SecondColumn < burden)
            return (wide, burdenOfWide);
        ActionDescriptionPanel.Gather();
        return (best, burden);
    }

    /// <summary>The places away from the subject are many, and only worth a look where each beside it hides more than that costs.</summary>
    private (Spot Spot, float Burden) FindBest(List<NeededThing> needed)
    {
        var whole = Subject.Union(Surroundings ?? Subject).Union(FindFramed());
        var beside = Lightest(SpotsBeside(whole), needed);
        return beside.Burden <= Adrift ? beside : Lightest([beside.Spot, .. SpotsAnywhere(whole)], needed);
    }

    private (Spot Spot, float Burden) Lightest(IEnumerable<Spot> spots, List<NeededThing> needed)
    {
        (Spot Spot, float Burden) best = (default, float.MaxValue);
        foreach (var spot in spots.SelectMany(WithExtraColumn))
            if (Burden(spot, needed, best.Burden) is var burden && burden < best.Burden)
                best = (spot, burden);
        return best;
    }

    /// <summary>The second column stands on either side of the first, but never between it and its subject.</summary>
    private IEnumerable<Spot> WithExtraColumn(Spot spot)
    {
        if (spot.Side != Side.Left)
            yield return spot;
        if (spot.Side == Side.Left || ExtraWidth > 0 && spot.Side != Side.Right)
            yield return spot with
            {
                IsExtraOnTheLeft = true,
            };
    }

    /// <summary>Of places that hide as little, the first is the best.</summary>
    private IEnumerable<Spot> SpotsBeside(Rect whole)
    {
        Side[] inwardsFirst = whole.Center.X > 0 ? [Side.Left, Side.Right] : [Side.Right, Side.Left];
        Side[] around =
            StandsBelow ? [Side.Below, Side.Above, .. inwardsFirst]
            : SparesNeighbours ? [Side.Above, .. inwardsFirst, Side.Below]
            : [.. inwardsFirst, Side.Above, Side.Below];
        foreach (var side in Surroundings is null ? sides : around)
        {
            var inLine = SpotBeside(whole, side);
            yield return inLine;
            foreach (var moved in Moved(inLine))
                yield return moved;
        }
        if (Body is { } body)
            foreach (var before in SpotsBefore(body))
                yield return before;
    }

    /// <summary>In line with the subject, and as low as what lies between allows.</summary>
    private IEnumerable<Spot> SpotsBefore(Rect body)
    {
        var lowest = SpotBeside(Subject, Side.Above);
        for (var y = lowest.Box.Y; y < body.YMax; y += StepAlongSide)
            yield return lowest with
            {
                Box = lowest.Box with { Y = y },
                IsBeforeBody = true,
            };
    }

    private IEnumerable<Spot> SpotsAnywhere(Rect whole)
    {
        var size = Block.Size * Scale;
        for (var y = Room.Y; y + size.Y <= Room.YMax; y += GridStep)
        for (var x = Room.X; x + size.X <= Room.XMax; x += GridStep)
        {
            var box = new Rect(x, y, size.X, size.Y);
            if (!box.Expand(GapToSubject).Intersects(whole))
                yield return new(
                    x > whole.XMax ? Side.Right
                        : x + size.X < whole.X ? Side.Left
                        : y > whole.Y ? Side.Above
                        : Side.Below,
                    box,
                    IsNear: false
                );
        }
    }

    /// <summary>The frame of the menus' focus lies above all tooltips.</summary>
    private Rect FindFramed()
    {
        if (World.Focus.Shown is not { } control)
            return Subject;
        var framed = control.Object.OnScreen(control.Rect.Rect).Expand(FrameReach);
        return framed.Intersects(Subject) ? framed : Subject;
    }

    /// <summary>Along the same side, until only a corner of the tooltip is left beside the subject.</summary>
    private IEnumerable<Spot> Moved(Spot spot)
    {
        var box = spot.Box;
        var last = IntoRoom(box with { X = Subject.XMax, Y = Subject.YMax });
        var first = IntoRoom(box with { X = Subject.X - box.Width, Y = Subject.Y - box.Height });
        var steps = MathF.Ceiling(Vector2.Distance(first.Position, last.Position) / StepAlongSide);
        for (var step = 0; step <= steps; step++)
        {
            var place = Vector2.Lerp(first.Position, last.Position, step / Math.Max(1, steps));
            yield return spot with
            {
                Box = spot.Side is Side.Above or Side.Below ? box with { X = place.X } : box with { Y = place.Y },
                IsMoved = true,
            };
        }
    }

    /// <summary>In line with the subject, as far as the edges of the screen allow.</summary>
    private Spot SpotBeside(Rect outline, Side side)
    {
        var size = Block.Size * Scale;
        // Beside a unit a tall tooltip grows into the sky, not down over the hand.
        var bottom = StandsBelow ? Room.Y : Math.Max(Subject.Center.Y - size.Y / 2, Surroundings?.Y - GapToSide ?? Room.Y);
        var box = IntoRoom(new(Subject.Center.X - size.X / 2, bottom, size.X, size.Y));
        box = side switch
        {
            Side.Above => box with { Y = outline.YMax + GapToSubject },
            Side.Below => box with { Y = outline.Y - GapToSubject - size.Y },
            Side.Right => box with { X = outline.XMax + GapToSide },
            _ => box with { X = outline.X - GapToSide - size.X },
        };
        return new(side, box, IsNear: true);
    }

    /// <summary>What speaks against the place: above all what it would hide. From the limit on, it doesn't matter how much.</summary>
    private float Burden(Spot spot, List<NeededThing> needed, float limit)
    {
        var burden = 0f;
        if (!Fits(spot))
            burden += TooLarge;
        if (spot.IsMoved)
            burden += Detour + PointerMiss(spot);
        if (IsOnTower && Outwards is { } outwards && spot.Side != outwards)
            burden += Inwards;
        if (!spot.IsNear)
            burden += Adrift;
        if (!StandsBelow)
            burden += FarAway * Math.Max(0, WayToSubject(spot) - Reach);
        var second = ExtraWidth > 0 ? ExtraBox(spot) : default;
        foreach (var thing in needed)
        {
            if (burden >= limit)
                break;
            burden += Hidden(thing, spot.Box) + Hidden(thing, second);
        }
        return burden;
    }

    private float WayToSubject(Spot spot) =>
        Vector2.Max(Vector2.Max(spot.Box.Position - Subject.TopRight, Subject.Position - spot.Box.TopRight), Vector2.Zero).Length();

    /// <summary>Half a gauge is as bad as none, but without its rim it can still be read.</summary>
    private static float Hidden(NeededThing thing, Rect box)
    {
        var (low, high) = (Vector2.Max(thing.Outline.Position, box.Position), Vector2.Min(thing.Outline.TopRight, box.TopRight));
        var hidden = high - low;
        if (hidden.X <= Sliver || hidden.Y <= Sliver)
            return 0;
        var area = hidden.X * hidden.Y;
        var loss = Math.Min(1, area / (thing.Outline.Width * thing.Outline.Height * Unreadable));
        return thing.Weight * (thing.Weight * AnyHidden * loss + area);
    }

    /// <summary>Both columns.</summary>
    private Rect Whole(Spot spot) => ExtraWidth > 0 ? spot.Box.Union(ExtraBox(spot)) : spot.Box;

    private Rect ExtraBox(Spot spot)
    {
        var height = ActionDescriptionPanel.ExtraColumn.Size.Y * Scale;
        var x = spot.Box.X + (spot.IsExtraOnTheLeft ? -ExtraWidth : ExtraWidth);
        // On a level with the first, unless it is too high for that.
        var lowest = spot.Side == Side.Above ? spot.Box.Y : Room.Y;
        var y = Math.Min(Math.Max(spot.Box.YMax - height, lowest), Room.YMax - height);
        return new(x, y, spot.Box.Width, height);
    }

    private bool Fits(Spot spot)
    {
        var whole = Whole(spot);
        return whole.X >= Room.X - Rounding
            && whole.XMax <= Room.XMax + Rounding
            && spot.Box.Y >= Room.Y - Rounding
            && spot.Box.YMax <= Room.YMax + Rounding;
    }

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
        Pointer.Object.SetActive(spot.IsNear && WayToSubject(spot) <= (spot.IsBeforeBody ? GapToSide : Reach));
        Pointer.Position = new(PointerPlace(spot), 0);
        Pointer.LocalAngles = new(0, 0, towardsSubject.Angle);
        if (ExtraWidth > 0)
            PlaceExtraColumn(spot);
    }

    /// <summary>How far the pointer is from where it would point at the subject's middle.</summary>
    private float PointerMiss(Spot spot)
    {
        var miss = Vector2.Abs(PointerPlace(spot) - Subject.Center);
        return spot.Side is Side.Above or Side.Below ? miss.X : miss.Y;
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

    private void PlaceExtraColumn(Spot spot)
    {
        var box = ExtraBox(spot);
        ActionDescriptionPanel.ExtraColumn.Position = new(box.Center.X, box.YMax, 0);
    }

    /// <param name="IsNear">Nothing stands between the tooltip and its subject, so a pointer would not mislead.</param>
    /// <param name="IsMoved">The tooltip isn't in line with its subject.</param>
    /// <param name="IsBeforeBody">Other dice, bars and effects may stand between.</param>
    private readonly record struct Spot(
        Side Side,
        Rect Box,
        bool IsNear,
        bool IsMoved = false,
        bool IsBeforeBody = false,
        bool IsExtraOnTheLeft = false
    );
}
