/*
 * Builds the objects of which tooltips consist, from two templates. Panel makes a whole tooltip: a
 * canvas with two columns, two sets of texts in one box of the main column, and a positioner with
 * its pointer. Block makes a single box with one set of texts. Both share the private helpers, so
 * a change to a box, a text or a layout shows in each of them. Nearly all sizes come from layouts
 * and fitters, and labels start empty and without a size.
 */
namespace Ondrel;

/// <summary>
/// What tooltips are made of. They lie on a canvas 2400 high, finer than that of all other screens, and are measured in its
/// pixels.
/// </summary>
public static class TooltipTemplates
{
    /// <summary>
    /// Screen units for each canvas pixel: the height of 2400 comes to 10.8 units, and a column of
    /// 780 to about 3.5.
    /// </summary>
    public const float Scale = .0045f;

    /// <summary>Of a column, of one with a long list, and of one that is to be low.</summary>
    public const float Width = 780,
        WidthOfList = 1150,
        WidthOfLongLines = 1600;

    /// <summary>From one column to the other.</summary>
    public const float ColumnGap = 32;

    private const float TextSize = 60,
        NameSize = 70,
        SmallestNameSize = 54,
        TypeSize = 54,
        IconSize = 100,
        LineGap = 18;

    /// <summary>
    /// The columns come first, since the fitter, the box and the positioner are all taken from or
    /// tied to what was made before them.
    /// </summary>
    public static Template Panel { get; } = new("Tooltip", static thing =>
        {
            thing.Add<Canvas>(Layers.Tooltips.ApplyTo);
            var panel = thing.Add<ActionDescriptionPanel>();
            // The pointer goes through the tooltip, which would otherwise take it away from the
            // very thing that is explained.
            panel.CanvasGroup = thing.Add<CanvasGroup>(group => group.BlocksPointer = false);
            panel.Column = AddColumn(thing, "Column");
            panel.ExtraColumn = AddColumn(thing, "ExtraColumn");
            // AddColumn has put this fitter there, so it is not null. The extra column has one
            // too, but the panel is handed only that of the main column.
            panel.ContentSizeFitterWithMaxMinSize = panel.Column.Object.Get<SizeFitter>()!;
            var main = AddBox(panel.Column.Object.NewChild("Main"), 30);
            // First and Second share one plate: 30 pixels part them, while the lines within each
            // stand 18 apart.
            panel.ActionDescriptionInstance = AddTexts(AddLayout(main.NewChild("First"), LineGap).Object);
            panel.SecondActionDescriptionInstance = AddTexts(AddLayout(main.NewChild("Second"), LineGap).Object);
            panel.ActionDescriptionInstancePositioner = thing.Add<ActionDescriptionInstancePositioner>(positioner =>
            {
                positioner.ActionDescriptionPanel = panel;
                positioner.Pointer = thing.NewPicture("interface/pointer").Rect;
                positioner.Pointer.LocalScale = new(1.6f);
            });
        }) { IsRect = true, Scale = new(Scale) };

    /// <summary>Explains one word below what speaks of it.</summary>
    public static Template Block { get; } = new("TagDescription", static thing => AddTexts(AddBox(thing, LineGap))) { IsRect = true };

    private static RectTransform AddColumn(SceneObject parent, string name)
    {
        var column = parent.NewRect(name, 0, 0, Width, 0);
        // With the pivot in the middle of the upper edge, a column that starts with no height
        // grows downwards as the fitter stretches it.
        column.Pivot = new(.5f, 1);
        AddLayout(column.Object, 48);
        column.Object.Add<SizeFitter>(fitter => fitter.FitsHeight = true);
        return column;
    }

    private static SceneObject AddBox(SceneObject box, float spacing)
    {
        var plate = box.NewPlate("interface/panel-small", new(-18, -27, -18, -18));
        plate.PixelsPerUnitMultiplier = .45f;
        // The plate is a child of the box like the texts. Unless ignored, it would be laid out as
        // a row among them instead of lying behind.
        plate.Object.Add<LayoutElement>(element => element.IsIgnored = true);
        AddLayout(box, spacing).Padding = new(48, 40, 48, 40);
        return box;
    }

    private static ActionDescriptionInstance AddTexts(SceneObject thing) =>
        thing.Add<ActionDescriptionInstance>(texts =>
        {
            // The rows stand in the order in which they are added: type, head with icon and name,
            // description.
            texts.InstanceTypeText = AddText(thing, TypeSize, Colors.Soft);
            var head = thing.NewChild("Head");
            head.Add<HorizontalLayout>(layout =>
            {
                layout.Spacing = 12;
                layout.ChildControlWidth = true;
                layout.ChildControlHeight = true;
                layout.ChildAlignment = new(0, .5f);
            });
            texts.ActionSprite = head.NewPicture("icons/star");
            texts.ActionSprite.PreservesAspect = true;
            texts.ActionSprite.Object.Add<LayoutElement>(element =>
            {
                // Least and preferred size are the same, so a long name beside it can't squeeze
                // the icon below 100.
                element.MinWidth = IconSize;
                element.PreferredWidth = IconSize;
                element.MinHeight = IconSize;
                element.PreferredHeight = IconSize;
            });
            texts.ActionNameText = AddText(head, NameSize, Colors.GoldLight);
            texts.ActionNameText.Style = FontStyle.Bold;
            // A name that is too long for its row may be set smaller, from 70 down to 54.
            texts.ActionNameText.AutoSize = true;
            texts.ActionNameText.MinimumFontSize = SmallestNameSize;
            texts.ActionDescriptionText = AddText(thing, TextSize, Colors.Ivory);
        });

    private static Label AddText(SceneObject parent, float size, Color color)
    {
        // Place and size are zero because the layout of the parent sets them. A parent without a
        // layout would leave the text no room.
        var text = parent.NewLabel("", 0, 0, 0, 0, size);
        text.Align = TextAlign.Left;
        text.VerticalAlign = VerticalAlign.Top;
        text.Color = color;
        return text;
    }

    private static VerticalLayout AddLayout(SceneObject thing, float spacing) =>
        thing.Add<VerticalLayout>(layout =>
        {
            layout.Spacing = spacing;
            layout.ChildControlWidth = true;
            layout.ChildControlHeight = true;
            layout.ChildForceExpandWidth = true;
        });
}
