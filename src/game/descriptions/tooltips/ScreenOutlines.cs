using Hollowlantern.Core;

namespace Ondrel;

/// <summary>The room that things take on the screen, judged by what the pointer hits.</summary>
public static class ScreenOutlines
{
    /// <summary>The picture below the upper bar, without its rim.</summary>
    private static readonly Rect Room = new(-9.5f, -5.3f, 19, 10);

    /// <summary>How far something has to move to be seen whole.</summary>
    public static Vector2 WayIntoPicture(this Rect outline) =>
        new(
            Math.Max(Room.X - outline.X, Math.Min(0, Room.XMax - outline.XMax)),
            Math.Max(Room.Y - outline.Y, Math.Min(0, Room.YMax - outline.YMax))
        );

    extension(SceneObject thing)
    {
        /// <summary>That of the first part which the pointer hits. Without such a part the thing is a mere point.</summary>
        public Rect GetOutline() =>
            thing.AggregateBelow<Renderable, Renderable?>(null, static (first, part) => first ?? (part.IsPointerTarget ? part : null))
                is { } found
                ? OnScreen(found)
                : thing.OnScreen(default);

        /// <summary>That of all parts which the pointer hits, such as a unit with its gauges and effects.</summary>
        public Rect GetWholeOutline() =>
            thing.AggregateBelow<Renderable, Rect>(thing.GetOutline(), static (whole, part) =>
                part.IsPointerTarget ? whole.Union(OnScreen(part)) : whole
            );

        /// <summary>With the price and the name that hang on it.</summary>
        public Rect GetLabelledOutline() =>
            thing.AggregateBelow<TooltipObstacle, Rect>(thing.GetOutline(), static (whole, part) =>
                whole.Union(part.Object.GetDrawnOutline())
            );

        /// <summary>With its number: that of an effect or a virtue hangs over the edge of the picture.</summary>
        public Rect GetNumberedOutline() =>
            thing.AggregateBelow<Label, Rect>(thing.GetOutline(), static (whole, label) =>
                label.Text != "" ? whole.Union(label.Object.OnScreen(label.TextArea)) : whole
            );

        /// <summary>That of all pictures and labels in sight, whether the pointer hits them or not.</summary>
        public Rect GetDrawnOutline() =>
            thing.AggregateBelow<Graphic, Rect?>(null, static (whole, part) =>
                part.Color.A > 0 ? whole?.Union(part.GetSeenOutline()) ?? part.GetSeenOutline() : whole
            ) ?? thing.GetOutline();
    }

    /// <summary>That of a single part. Words often have more room than they fill.</summary>
    public static Rect GetSeenOutline(this Renderable part) =>
        part.Object.OnScreen(part is Label label ? label.TextArea : part.GetHitRect());

    /// <summary>Where a rectangle in the thing's own space is seen.</summary>
    public static Rect OnScreen(this SceneObject thing, Rect rect)
    {
        return Seen(rect.Position).Union(Seen(rect.TopRight));

        Rect Seen(Vector2 corner)
        {
            var seen = thing.Transform.PointToWorld(new(corner, 0));
            if (thing.GetAbove<Canvas>()?.Space != Space.Table)
                seen = thing.World.Get<View>().StageToTable(seen);
            return new(seen.X, seen.Y, 0, 0);
        }
    }

    /// <summary>What the pointer hits of it, in its own space.</summary>
    public static Rect GetHitRect(this Renderable part) =>
        part switch
        {
            HitArea area => area.Rect,
            Graphic graphic => graphic.HitPadding.Inside(graphic.Rect.Rect),
            _ => default,
        };

    private static Rect OnScreen(Renderable part) => part.Object.OnScreen(part.GetHitRect());
}
