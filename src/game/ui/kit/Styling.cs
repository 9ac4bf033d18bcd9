namespace Ondrel;

/// <summary>Small changes to what a <see cref="Box"/> has made. Each gives the thing back, so that they can follow one another.</summary>
public static class Styling
{
    private const float IconRoom = 44;

    /// <summary>The size that the rectangle asks of the row or the column around it.</summary>
    public static RectTransform Sized(this RectTransform rect, float? width = null, float? height = null)
    {
        var element = ElementOf(rect);
        if (width is not null)
        {
            element.MinWidth = width;
            element.PreferredWidth = width;
            element.FlexibleWidth = 0;
        }
        if (height is not null)
        {
            element.MinHeight = height;
            element.PreferredHeight = height;
            element.FlexibleHeight = 0;
        }
        return rect;
    }

    /// <summary>The rectangle takes a share of the room that is left along the row or the column around it.</summary>
    public static RectTransform Grows(this RectTransform rect)
    {
        var element = ElementOf(rect);
        if (rect.Object.Parent?.Get<HorizontalLayout>() is not null)
        {
            element.MinWidth = 0;
            element.PreferredWidth = 0;
            element.FlexibleWidth = 1;
        }
        else
            element.FlexibleHeight = 1;
        return rect;
    }

    extension<T>(T part)
        where T : Component
    {
        /// <inheritdoc cref="Sized(RectTransform, float?, float?)"/>
        public T Sized(float? width = null, float? height = null)
        {
            ((RectTransform)part.Transform).Sized(width, height);
            return part;
        }

        /// <inheritdoc cref="Grows(RectTransform)"/>
        public T Grows()
        {
            ((RectTransform)part.Transform).Grows();
            return part;
        }
    }

    extension(Label label)
    {
        public Label Bold() => Change(label, static label => label.Style = FontStyle.Bold);

        public Label Gold() => Change(label, static label => label.Color = Colors.GoldLight);

        /// <summary>For explanations on night panels.</summary>
        public Label Soft() => Change(label, static label => label.Color = Colors.Soft);

        /// <summary>For texts on pictures.</summary>
        public Label Inked() => Change(label, static label => label.Outline = new(Colors.Ink, .16f));

        /// <summary>For numbers and names in the midst of a battle: however small, they stand out from any ground.</summary>
        public Label Edged(Color? edge = null) => Change(label, label =>
            {
                label.Style = FontStyle.Bold;
                label.Outline = new(edge ?? Colors.Ink, .25f);
            });

        public Label Left() => Change(label, static label => label.Align = TextAlign.Left);

        public Label Right() => Change(label, static label => label.Align = TextAlign.Right);

        /// <summary>The text becomes smaller where it doesn't fit, down to the smallest size of the game.</summary>
        public Label Shrinking()
        {
            label.AutoSize = true;
            label.MinimumFontSize = TextSizes.Least;
            return label;
        }
    }

    /// <summary>Puts a picture before the button's word.</summary>
    public static Button WithIcon(this Button button, string picture)
    {
        var word = button.Object.GetBelow<Label>(withInactive: true)!.Rect;
        word.OffsetMin += new Vector2(IconRoom, 0);
        var icon = button.Object.NewPicture(picture).Pinned(new(0, .5f), x: IconRoom - 4);
        icon.PreservesAspect = true;
        icon.Rect.SizeDelta = Vector2.Min(icon.Rect.SizeDelta, new(IconRoom - 4));
        return button;
    }

    public static Button WithWordSize(this Button button, float size)
    {
        button.Object.GetBelow<Label>(withInactive: true)!.FontSize = size;
        return button;
    }

    /// <summary>The open list shows so many options at most, and scrolls to the others.</summary>
    public static DropDown Scrolling(this DropDown choice, int mostRows)
    {
        var window = new Box(choice.List!).Area();
        choice.Rows = window.Scroll(gap: 0).Object;
        choice.Rows.Get<VerticalLayout>()!.ChildControlHeight = false;
        choice.OnRowCreated.Add((_, index) => window.Rect.SizeDelta = new(0, Math.Min(index + 1, mostRows) * Widgets.OptionHeight));
        return choice;
    }

    /// <summary>
    /// Keeps a picture at a point of its parent, however large that becomes: (0, 0) is the lower left, (1, 1) the upper right.
    /// </summary>
    public static Image Pinned(this Image picture, Vector2 anchor, float x = 0, float y = 0)
    {
        picture.Rect.AnchorMin = anchor;
        picture.Rect.AnchorMax = anchor;
        picture.Rect.AnchoredPosition = new(x, y);
        return picture;
    }

    /// <summary>The picture stands on the point that its recipe names, not on its middle.</summary>
    public static Image Pivoted(this Image picture)
    {
        picture.Rect.Pivot = picture.Sprite!.Pivot;
        return picture;
    }

    private static LayoutElement ElementOf(RectTransform rect) => rect.Object.Get<LayoutElement>() ?? rect.Object.Add<LayoutElement>();

    private static Label Change(Label label, Action<Label> change)
    {
        change(label);
        return label;
    }
}
