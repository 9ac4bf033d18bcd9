namespace Ondrel;

/// <summary>
/// Finds the tooltip its place: above or below what it is about when there is room, else beside it, and always whole
/// on the screen.
/// </summary>
public sealed class ActionDescriptionInstancePositioner : Component
{
    /// <summary>To what it is about, and to the edges of the screen.</summary>
    private const float Gap = .1f,
        Padding = .2f;

    private const float Left = -Camera.ViewWidth / 2,
        Top = Camera.ViewHeight / 2;

    public static readonly Vector2 Up = new(.5f, 0),
        Down = new(.5f, 1);

    private static readonly Vector2 Centered = new(.5f);

    /// <summary>Nothing of the tooltip reaches beyond.</summary>
    public float Right { get; set; }

    public ActionDescriptionPanel ActionDescriptionPanel { get; set; } = null!;

    /// <summary>Shows which thing it is about.</summary>
    public RectTransform Pointer { get; set; } = null!;

    private RectTransform Block => ActionDescriptionPanel.Column;

    private Vector2 Size => Block.Size * Scale;

    private float Scale => Transform.WorldScale.X;

    private float ExtraWidth => ActionDescriptionPanel.ExtraColumn.Object.IsActive ? ActionDescriptionPanel.ExtraTagsXPosition * Scale : 0;

    /// <summary>Its pivot tells on which side it would like to open.</summary>
    public void AdjustAnchor()
    {
        var about = ActionDescriptionPanel.About;
        var above = about.YMax + Gap;
        var below = about.Y - Gap;
        var fitsAbove = above + Size.Y + Padding <= Top;
        var fitsBelow = below - Size.Y - Padding >= -Top;
        if (!fitsAbove && !fitsBelow)
        {
            OpenBeside(about);
            return;
        }
        Block.Pivot = fitsAbove && (Block.Pivot == Up || !fitsBelow) ? Up : Down;
        Place(new(about.Center.X, Block.Pivot == Up ? above : below));
    }

    private void OpenBeside(Rect about)
    {
        Block.Pivot = Centered;
        var away = Gap + Size.X / 2;
        var toTheRight = about.XMax + away + Size.X / 2 + ExtraWidth + Padding <= Right;
        Place(new(toTheRight ? about.XMax + away : about.X - away, about.Center.Y), toTheRight);
    }

    /// <summary>As near to that place as the edges allow. The second column stands on the right if there is room.</summary>
    private void Place(Vector2 place, bool mayExtendToTheRight = true)
    {
        var half = Size.X / 2 + Padding;
        var pivot = Block.Pivot.Y;
        var x = Math.Clamp(place.X, Left + half, Right - half);
        var y = Math.Max(Math.Min(place.Y, Top - Padding - Size.Y * (1 - pivot)), Padding + Size.Y * pivot - Top);
        Block.Position = new(x, y, 0);
        Pointer.Object.SetActive(pivot != Centered.Y && Math.Abs(place.X - x) < half);
        Pointer.Position = new(Math.Clamp(place.X, x - Size.X / 2 + Padding, x + Size.X / 2 - Padding), y, 0);
        Pointer.LocalAngles = new(0, 0, pivot == Up.Y ? 0 : 180);
        if (ExtraWidth == 0)
            return;
        var column = ActionDescriptionPanel.ExtraColumn;
        var top = Math.Max(y + Size.Y * (1 - pivot), column.Size.Y * Scale + Padding - Top);
        column.Position = new(mayExtendToTheRight && x + half + ExtraWidth <= Right ? x + ExtraWidth : x - ExtraWidth, top, 0);
    }
}
