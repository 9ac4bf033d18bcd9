namespace Ondrel;

/// <summary>Marks something that the player needs to see and reach while it is shown: tooltips open elsewhere, and the frame of the focus goes round it.</summary>
public sealed class TooltipObstacle : Component
{
    private static List<TooltipObstacle> Shown => World.Current.Get<List<TooltipObstacle>>();

    public static IEnumerable<Rect> GetOutlines() => Shown.Select(static obstacle => obstacle.Object.GetDrawnOutline());

    /// <summary>With what a lesson says over the page. All others lie under it.</summary>
    public static IEnumerable<Rect> GetOutlinesOn(ReadingPlace page) =>
        from obstacle in Shown
        where obstacle.Object.GetAbove<ReadingPlace>() == page || obstacle.Object.GetAbove<SpokenLesson>() is not null
        select obstacle.Object.GetDrawnOutline();

    protected override void OnActivated() => Shown.Add(this);

    protected override void OnDeactivated() => Shown.Remove(this);
}
