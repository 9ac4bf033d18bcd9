namespace Ondrel;

/// <summary>
/// Single pieces in the game's one look, for pictures and for what lies on the battle's table. Places are canvas pixels from
/// the middle of the parent to the middle of the new thing. Menus are built with <see cref="Screen"/> and <see cref="Box"/>.
/// </summary>
public static class Widgets
{
    /// <summary>Of a line in the open list of a drop-down.</summary>
    internal const float OptionHeight = 48;

    /// <summary>How far painted plates reach beyond the rectangle they stand for: ink, and the slab below.</summary>
    internal static readonly Edges Overhang = new(-8, -12, -8, -8);

    /// <summary>Figures and effects are measured in the stage's units, each so many pixels of a canvas.</summary>
    internal const float PixelsPerUnit = 100;

    /// <summary>The whole picture, with room to spare on every side.</summary>
    internal static readonly Vector2 CoverSize = new(2200, 1300);

    /// <summary>The picture of the stars in a figure's sign.</summary>
    public static string StarsOf(string figure) => "story/stars-" + figure.Split('/')[1];

    /// <summary>A canvas as large as the picture.</summary>
    public static SceneObject NewScreen(string name, DrawLayer layer, SceneObject? parent = null)
    {
        var screen = SceneObject.NewRect(name, parent);
        ((RectTransform)screen.Transform).SizeDelta = new(1920, 1080);
        screen.Transform.LocalScale = new(.01f);
        screen.Add<Canvas>(layer.ApplyTo);
        return screen;
    }

    /// <summary>Marks what keys and pads act on, and hovers it.</summary>
    public static void AddFocusFrame()
    {
        var frame = NewScreen("Focus", Layers.Focus).NewRect("Frame", 0, 0).Object;
        frame.Add<Image>(image => image.Sprite = Gallery.Shared.Find("interface/focus"));
        frame.Add<FocusFrame>(frame => frame.Margin = 18);
        frame.Add<FocusHover>();
        NewScreen("Highlight", Layers.Highlight).Add<HighlightCursorCanvas>();
    }

    extension(SceneObject parent)
    {
        /// <summary>What it says so far is the key of its text from now on.</summary>
        public SceneObject Localize()
        {
            var label = parent.GetBelow<Label>(withInactive: true)!;
            label.Object.Add<LocalizedLabel>(text => text.Key = label.Text);
            return parent;
        }

        /// <summary>Under the pointer it grows, and opens the tooltip of that name.</summary>
        /// <param name="surroundings">The tooltip stands beside all of it.</param>
        public void Explained(string description, SceneObject? surroundings = null)
        {
            if (parent.Get<HitRect>() is null)
                parent.Add<HitRect>();
            var hover = parent.Add<MouseOverButtons>(hover =>
            {
                hover.ButtonDescriptionData = AssetsReference.Asset<ButtonDescriptionData>(description);
                hover.Surroundings = surroundings;
            });
            parent.Hovers(hover);
        }

        /// <summary>The thing is hovered while the pointer is on the parent.</summary>
        public void Hovers(ZoomableInstance thing)
        {
            var triggers = parent.Add<PointerTriggers>();
            triggers.Add(PointerAct.Enter, thing.BeginHover);
            triggers.Add(PointerAct.Exit, thing.EndHover);
        }

        /// <summary>Without a size it begins as a point.</summary>
        public RectTransform NewRect(string name, float x, float y, float width = 0, float height = 0)
        {
            var rect = (RectTransform)parent.NewChild(name).Transform;
            rect.AnchoredPosition = new(x, y);
            rect.SizeDelta = new(width, height);
            return rect;
        }

        /// <summary>A rectangle that reaches over the whole picture, for a colour or to stop the pointer.</summary>
        public SceneObject NewCover(string name, float x = 0, float y = 0) => parent.NewRect(name, x, y, CoverSize.X, CoverSize.Y).Object;

        /// <summary>A figure on a canvas, as large as on the stage unless it is given fewer pixels.</summary>
        public FigureRenderer NewFigure(float pixelsPerUnit = PixelsPerUnit)
        {
            var figure = parent.NewChild("Figure").Add<FigureRenderer>();
            figure.Transform.LocalScale = new(pixelsPerUnit);
            return figure;
        }

        /// <summary>A painted plate behind everything that is on the parent.</summary>
        public Image NewPlate(string picture, Edges edges = default)
        {
            var rect = ((RectTransform)parent.NewChild("Plate").Transform).Stretch();
            rect.OffsetMin = new(edges.Left, edges.Bottom);
            rect.OffsetMax = new(-edges.Right, -edges.Top);
            return rect.Object.Add<Image>(image =>
            {
                image.Sprite = Gallery.Shared.Find(picture);
                image.HitPadding = edges.Inverse;
            });
        }

        public Image NewPicture(string picture, float x = 0, float y = 0)
        {
            var image = parent
                .NewRect(picture, x, y)
                .Object.Add<Image>(image =>
                {
                    image.Sprite = Gallery.Shared.Find(picture);
                    image.IsPointerTarget = false;
                });
            image.SetNativeSize();
            return image;
        }

        /// <summary>A sky without stars has no edges, so it is painted small.</summary>
        public Image NewSky(string picture)
        {
            var sky = parent.NewPicture(picture);
            sky.Rect.SetSize(8 * sky.Sprite!.Size);
            return sky;
        }

        public Label NewLabel(string text, float x, float y, float width, float height, float size = TextSizes.Text) =>
            parent
                .NewRect("Label", x, y, width, height)
                .Object.Add<Label>(label =>
                {
                    label.Text = text;
                    label.FontSize = size;
                    label.Color = Colors.Ivory;
                    label.IsPointerTarget = false;
                    label.Align = TextAlign.Center;
                });

        /// <summary>A figure as it stands in the sky, drawn round that point in lines and lit stars.</summary>
        /// <param name="size">Its height or its width, whichever is larger.</param>
        public SceneObject NewSign(string figure, float x, float y, float size)
        {
            var sign = parent.NewRect(figure, x, y).Object;
            var lines = sign.NewPicture(figure + "/lines").Pivoted();
            lines.SetAlpha(.5f);
            var stars = sign.NewPicture(StarsOf(figure)).Pivoted();
            // Both are painted round the figure's feet.
            var area = lines.Rect.SizeDelta;
            lines.Rect.AnchoredPosition = (lines.Rect.Pivot - new Vector2(.5f)) * area;
            stars.Rect.AnchoredPosition = lines.Rect.AnchoredPosition;
            sign.Transform.LocalScale = new(size / Math.Max(area.X, area.Y));
            return sign;
        }

        /// <summary>Makes the parent itself something to use, heard as all others are.</summary>
        public T NewControl<T>()
            where T : Control, new() => parent.Add<T>(control => GiveSounds(control, "ButtonClick"));

        /// <summary>One button of a screen is gold: what to do next.</summary>
        public Button NewButton(string text, float x, float y, float width = 260, float height = 64, bool isPrimary = false)
        {
            var thing = parent.NewRect(text, x, y, width, height).Object;
            var button = thing.Add<Button>(button => GiveSounds(button, isPrimary ? "ButtonConfirm" : "ButtonClick"));
            var plate = isPrimary ? "interface/button-gold" : "interface/button";
            thing
                .NewPlate(plate, Overhang)
                .Object.Add<StateLook>(look =>
                {
                    look.Normal = Painted(plate);
                    look.Hovered = Painted(plate + "-hover");
                    look.Pressed = Painted(plate + "-pressed");
                    look.Disabled = Painted("interface/button-disabled");
                });
            foreach (var side in (ReadOnlySpan<float>)[0, 1])
                ShowWhileHovered(thing.NewPicture("interface/button-star").Pinned(new(side, .5f)));
            var label = Filling(thing.NewLabel(text, 0, 0, 0, 0, TextSizes.Button), left: 20, right: 20, rim: 6).Bold();
            var color = isPrimary ? Colors.Ink : Colors.Ivory;
            label.Object.Add<StateLook>(look =>
            {
                look.Normal = new(color);
                look.Pressed = new(color, Shift: new(0, -3));
                look.Disabled = new(Colors.Disabled);
            });
            return button;
        }

        /// <summary>Lights a row up while the pointer or the focus is on it.</summary>
        internal Image NewHoverLight() => ShowWhileHovered(parent.NewPlate("controls/row"));

        internal Toggle NewToggle()
        {
            var thing = parent.NewRect("Switch", 0, 0, 180, 48).Object;
            thing.Add<HitRect>();
            var toggle = thing.NewControl<Toggle>();
            var box = thing.NewPicture("controls/box").Pinned(new(0, .5f), x: 24).Object;
            box.Add<StateLook>(look =>
            {
                look.Normal = Painted("controls/box");
                look.Hovered = Painted("controls/box-hover");
            });
            toggle.Mark = box.NewPicture("controls/tick", 0, 2);
            Filling(thing.NewLabel("", 0, 0, 0, 0), left: 64, right: 0).Left();
            return toggle;
        }

        internal Slider NewSlider()
        {
            var thing = parent.NewRect("Slider", 0, 0, 360, 40).Object;
            thing.Add<HitRect>(area => area.HitPadding = new(-20, 0, -20, 0));
            thing.NewPlate("interface/gauge-thin", new(-4, 11, -4, 11));
            var fill = thing.NewPlate("controls/tube-fill", new(0, 17, 0, 17)).Rect;
            var handle = thing.NewPicture("controls/knob", 0, -2);
            return thing.Add<Slider>(slider =>
            {
                slider.Fill = fill;
                slider.Handle = handle.Rect;
            });
        }

        /// <summary>A view that fills the parent, with a bar at its right. The content is as high as what is put on it.</summary>
        internal ScrollView NewScrollView()
        {
            var view = parent.NewRect("Scroll view", 0, 0).Stretch();
            view.OffsetMax = new(-36, 0);
            view.Object.Add<HitRect>();
            view.Object.Add<Mask>();
            var rows = view.Object.NewRect("Rows", 0, 0);
            rows.AnchorMin = new(0, 1);
            rows.AnchorMax = new(1, 1);
            rows.Pivot = new(.5f, 1);
            rows.SizeDelta = default;
            rows.Object.Add<SizeFitter>(fitter => fitter.FitsHeight = true);
            return view.Object.Add<ScrollView>(scroll =>
            {
                scroll.Content = rows;
                scroll.Bar = NewScrollBar(parent);
            });
        }

        internal DropDown NewDropDown()
        {
            var thing = parent.NewRect("Drop-down", 0, 0, 340, 56).Object;
            thing
                .NewPlate("interface/button", Overhang)
                .Object.Add<StateLook>(look =>
                {
                    look.Normal = Painted("interface/button");
                    look.Hovered = Painted("interface/button-hover");
                    look.Disabled = Painted("interface/button-disabled");
                });
            var caption = Filling(thing.NewLabel("", 0, 0, 0, 0), left: 26, right: 56).Bold().Left();
            thing.NewPicture("controls/arrow").Pinned(new(1, .5f), x: -32);

            var list = (RectTransform)thing.NewChild("List").Transform;
            list.AnchorMin = default;
            list.AnchorMax = new(1, 0);
            list.Pivot = new(.5f, 1);
            list.AnchoredPosition = new(0, -16);
            list.SizeDelta = default;
            list.Object.SetActive(false);
            list.Object.Add<Canvas>(Layers.OpenList.ApplyTo);
            list.Object.Add<HitArea>(area => area.Rect = new(-4000, -4000, 8000, 8000));
            list.Object.Add<FocusGroup>();
            list.Object.NewPlate("interface/panel-small", Overhang).Object.Add<LayoutElement>(element => element.IsIgnored = true);
            list.Object.Add<VerticalLayout>(layout =>
            {
                layout.Padding = new(16);
                layout.ChildControlWidth = true;
                layout.ChildForceExpandWidth = true;
            });
            list.Object.Add<SizeFitter>(fitter => fitter.FitsHeight = true);
            return thing.Add<DropDown>(dropDown =>
            {
                dropDown.Caption = caption;
                dropDown.List = list.Object;
                dropDown.Row = Row;
                GiveSounds(dropDown, "ButtonClick");
            });
        }
    }

    private static Template Row { get; } = new("Row", row =>
        {
            ((RectTransform)row.Transform).SizeDelta = new(200, OptionHeight);
            var toggle = row.NewControl<Toggle>();
            row.NewHoverLight();
            Filling(row.NewLabel("", 0, 0, 0, 0), left: 44, right: 8).Left();
            toggle.Mark = row.NewPicture("controls/tick").Pinned(new(0, .5f), x: 20, y: 1);
            toggle.Mark.Transform.LocalScale = new(.7f);
            toggle.SetValueWithoutNotify(false);
        }) { IsRect = true };

    private static ScrollBar NewScrollBar(SceneObject parent)
    {
        var track = parent.NewRect("Scroll bar", 0, 0);
        track.AnchorMin = new(1, 0);
        track.AnchorMax = new(1, 1);
        track.SizeDelta = new(24, -8);
        track.AnchoredPosition = new(-10, 0);
        track.Object.Add<HitRect>();
        track.Object.NewPlate("controls/rail", new(3, -4, 3, -4));
        var handle = track.Object.NewPlate("controls/rail-handle", new(0, -4, 0, -4)).Rect;
        return track.Object.Add<ScrollBar>(bar => bar.Handle = handle);
    }

    /// <summary>The label fills its parent but for the room at both ends, and at the rim above and below.</summary>
    private static Label Filling(Label label, float left, float right, float rim = 0)
    {
        label.Rect.Stretch();
        label.Rect.OffsetMin = new(left, rim);
        label.Rect.OffsetMax = new(-right, -rim);
        return label.Shrinking();
    }

    private static Image ShowWhileHovered(Image image)
    {
        image.Object.Add<StateLook>(static look =>
        {
            look.Normal = new(Color.White.WithAlpha(0));
            look.Hovered = new(Color.White);
        });
        return image;
    }

    private static void GiveSounds(Control control, string whenUsed)
    {
        var assets = control.World.Assets;
        control.HoverSound = assets.Find<SoundEvent>("ButtonHover");
        control.UseSound = assets.Find<SoundEvent>(whenUsed);
    }

    private static StateStyle Painted(string picture) => new(Color.White, Gallery.Shared.Find(picture));
}
