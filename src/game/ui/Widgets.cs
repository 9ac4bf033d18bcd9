/*
 * Assembles interface objects from rectangles, images, labels and controls, mostly through
 * extension methods on the parent that return the new part for further setup. NewRect gives a part
 * its place and size, NewPlate stretches a picture over its parent, and the larger widgets are put
 * together from these. A StateLook on a part holds its appearance at rest, hovered, pressed or
 * disabled, and GiveSounds fetches the sounds of a control. Screens come from NewScreen, and a
 * panel gets its opening and closing from MakeFading. The only things kept here are the Overhang
 * measure and the Row template that drop-downs share.
 */
namespace Ondrel;

/// <summary>
/// Builds screens in the game's one look. Places are canvas pixels from the middle of the parent to the middle of the
/// new thing.
/// </summary>
public static class Widgets
{
    /// <summary>How far painted plates reach beyond the rectangle they stand for: ink, and the slab below.</summary>
    private static readonly Edges Overhang = new(-8, -12, -8, -8);

    /// <summary>A canvas as large as the picture.</summary>
    public static SceneObject NewScreen(string name, SortingLayer layer = SortingLayer.Interface, int order = 0)
    {
        var screen = SceneObject.NewRect(name);
        ((RectTransform)screen.Transform).SizeDelta = new(1920, 1080);
        // Children are placed in pixels, yet the whole canvas of 1920 by 1080 measures 19.2 by
        // 10.8 units in the world.
        screen.Transform.LocalScale = new(.01f);
        screen.Add<Canvas>(canvas =>
        {
            canvas.SortingLayer = layer;
            canvas.Order = order;
        });
        return screen;
    }

    /// <summary>Marks what keys and pads act on.</summary>
    public static void AddFocusFrame()
    {
        // The frame starts without a size and has a screen of its own on the Overlay layer, where
        // the lists of drop-downs lie too.
        var frame = NewScreen("Focus", SortingLayer.Overlay).NewRect("Frame", 0, 0, 0, 0).Object;
        frame.Add<Image>(image => image.Sprite = Gallery.Shared.Find("interface/focus"));
        frame.Add<FocusFrame>(frame => frame.Margin = 18);
    }

    extension(SceneObject parent)
    {
        /// <summary>What it says so far is the key of its text from now on.</summary>
        public SceneObject Localize()
        {
            // Takes the one label that the search finds, even on an inactive object, and there has
            // to be one. The key is read from its text at this moment, so the label must still
            // hold the key and not a translation.
            var label = parent.GetBelow<Label>(withInactive: true)!;
            label.Object.Add<LocalizedLabel>(text => text.Key = label.Text);
            return parent;
        }

        /// <summary>Makes a panel come and go. While it is open, keys stay in it and go on where they were.</summary>
        public FadeCanvasGroup MakeFading(bool comesWithScene = false)
        {
            parent.SetActive(comesWithScene);
            parent.Add<FocusGroup>();
            parent.Add<CanvasGroup>();
            // Read once, while the panel is at rest. If each opening read it anew, one that
            // interrupts the growth below would take a scale such as .97 for the full size, and
            // the panel would stay smaller.
            var size = parent.Transform.LocalScale;
            // Shared by the two handlers below: closing stores the focused control here, and the
            // next opening reads it.
            var last = default(Control);
            return parent.Add<FadeCanvasGroup>(fade =>
            {
                fade.OverrideFadeDefaultDuration = true;
                fade.FadeDefaultDurationOverride = Motions.Panel;
                fade.AutoFadeInOnStart = comesWithScene;
                fade.DisableSceneObjectAfterFadeOut = fade.DisableInteractionDuringFadeOut = true;
                fade.OnFadeOutStarted.Add(() => last = parent.World.Focus.Current);
                fade.OnFadeInStarted.Add(() =>
                {
                    // On the first opening nothing is remembered yet, so a control found below the
                    // panel gets the focus. A panel without controls leaves the focus where it is.
                    if ((last.OrNull() ?? parent.GetBelow<Control>()) is { } control)
                        parent.World.Focus.Pass(control);
                    // A panel of scale 1 starts at .96 and grows back to 1; OutBack carries it
                    // slightly past that before it settles.
                    parent.Transform.LocalScale = size * .96f;
                    parent
                        .World.Tweens.To(
                            parent.Transform,
                            () => parent.Transform.LocalScale,
                            scale => parent.Transform.LocalScale = scale,
                            size,
                            Motions.Panel
                        )
                        .Eased(Ease.OutBack)
                        .Realtime();
                });
            });
        }

        public RectTransform NewRect(string name, float x, float y, float width, float height)
        {
            // Anchors and pivot stay as the new child has them. Whoever needs others, like the
            // tick in Row, sets them afterwards and then places the rectangle again.
            var rect = (RectTransform)parent.NewChild(name).Transform;
            rect.AnchoredPosition = new(x, y);
            rect.SizeDelta = new(width, height);
            return rect;
        }

        /// <summary>A painted plate behind everything that is on the parent.</summary>
        public Image NewPlate(string picture, Edges edges = default)
        {
            // Positive edges draw the plate in, negative ones push it out: with -8 at the left and
            // right, a button 260 wide gets a plate 276 wide.
            var rect = ((RectTransform)parent.NewChild("Plate").Transform).Stretch();
            rect.OffsetMin = new(edges.Left, edges.Bottom);
            rect.OffsetMax = new(-edges.Right, -edges.Top);
            return rect.Object.Add<Image>(image =>
            {
                image.Sprite = Gallery.Shared.Find(picture);
                // Undoes the edges for the pointer, so that the painted overhang doesn't enlarge
                // the area that can be hit.
                image.HitPadding = edges.Inverse;
            });
        }

        public Image NewPicture(string picture, float x = 0, float y = 0)
        {
            // The rectangle has no size until SetNativeSize takes it from the sprite, so the
            // sprite must be set first. Pictures are no pointer targets, or a star or tick would
            // catch the pointer in place of its control.
            var image = parent
                .NewRect(picture, x, y, 0, 0)
                .Object.Add<Image>(image =>
                {
                    image.Sprite = Gallery.Shared.Find(picture);
                    image.IsPointerTarget = false;
                });
            image.SetNativeSize();
            return image;
        }

        // Like pictures, labels leave the pointer to the control they lie on. Text starts centred
        // and ivory, and callers change the returned label where they need something else.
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

        public SceneObject NewPanel(string name, float x, float y, float width, float height, string? head = null)
        {
            var panel = parent.NewRect(name, x, y, width, height).Object;
            panel.NewPlate("interface/panel", Overhang);
            if (head is null)
                return panel;
            // Heights count from the middle, so height / 2 is the upper edge: in a panel 600 high
            // the head is centred at 248 and the rule lies at 212. Without a head the panel is
            // only the plate.
            var label = panel.NewLabel(head, 0, height / 2 - 52, width - 64, 48, TextSizes.Head);
            label.Style = FontStyle.Bold;
            label.Color = Colors.GoldLight;
            panel.NewPicture("interface/rule", 0, height / 2 - 88);
            return panel;
        }

        /// <summary>Makes the parent itself something to use, heard as all others are.</summary>
        public T NewControl<T>()
            where T : Control, new() => parent.Add<T>(control => GiveSounds(control, "ButtonClick"));

        /// <summary>One button of a screen is gold: what to do next.</summary>
        public Button NewButton(string text, float x, float y, float width = 260, float height = 64, bool isPrimary = false)
        {
            // The text serves as the name of the object as well as the words on it.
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
                    // Both kinds share this plate, so a gold button loses its gold while it is
                    // disabled.
                    look.Disabled = Painted("interface/button-disabled");
                });
            // One star sits on each side edge, at -130 and 130 for a width of 260. At rest it is
            // there but fully transparent.
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                thing
                    .NewPicture("interface/button-star", side * width / 2)
                    .Object.Add<StateLook>(look =>
                    {
                        look.Normal = new(Color.White.WithAlpha(0));
                        look.Hovered = new(Color.White);
                    });
            var label = thing.NewLabel(text, 0, 0, width - 40, height, TextSizes.Button);
            label.Style = FontStyle.Bold;
            // The label is 40 narrower than the button. Text too long for it shrinks, but not
            // below TextSizes.Small.
            label.AutoSize = true;
            label.MinimumFontSize = TextSizes.Small;
            var color = isPrimary ? Colors.Ink : Colors.Ivory;
            label.Object.Add<StateLook>(look =>
            {
                look.Normal = new(color);
                // The text moves 3 pixels down together with the pressed plate.
                look.Pressed = new(color, Shift: new(0, -3));
                look.Disabled = new(Colors.Disabled);
            });
            return button;
        }

        public Toggle NewToggle(string text, float x, float y, float width = 400)
        {
            var thing = parent.NewRect(text, x, y, width, 48).Object;
            // Covers the whole row, so that pointing at the words works as well as pointing at the
            // box. For a width of 400 the box is centred at -176, and the words run from -136 to
            // 200.
            thing.Add<HitArea>(area => area.Rect = new(-width / 2, -24, width, 48));
            var toggle = thing.NewControl<Toggle>();
            thing
                .NewPicture("controls/box", 24 - width / 2)
                .Object.Add<StateLook>(look =>
                {
                    look.Normal = Painted("controls/box");
                    look.Hovered = Painted("controls/box-hover");
                });
            toggle.Mark = thing.NewPicture("controls/tick", 24 - width / 2, 2);
            // Comes after Mark is set, so that the tick agrees with the value from the start, and
            // tells no listener.
            toggle.SetValueWithoutNotify(false);
            thing.NewLabel(text, 32, 0, width - 64, 48).Align = TextAlign.Left;
            return toggle;
        }

        public Slider NewSlider(float x, float y, float width = 360)
        {
            var thing = parent.NewRect("Slider", x, y, width, 40).Object;
            // Reaches 20 beyond both ends, so that the knob can still be grabbed whole at the
            // lowest and highest value.
            thing.Add<HitArea>(area => area.Rect = new(-width / 2 - 20, -20, width + 40, 40));
            // Of the 40 pixels of height, 11 go above and below, which leaves a gauge 18 high; the
            // fill, with 17 on either side, is 6 high.
            thing.NewPlate("interface/gauge-thin", new(-4, 11, -4, 11));
            var fill = thing.NewPlate("controls/tube-fill", new(0, 17, 0, 17)).Rect;
            var handle = thing.NewPicture("controls/knob", 0, -2);
            return thing.Add<Slider>(slider =>
            {
                slider.Fill = fill;
                slider.Handle = handle.Rect;
            });
        }

        public ScrollBar NewScrollBar(float x, float y, float height)
        {
            var thing = parent.NewRect("Scroll bar", x, y, 24, height).Object;
            thing.Add<HitArea>(area => area.Rect = new(-12, -height / 2, 24, height));
            // The rail is 18 wide, 3 less on each side than the handle, and both reach 4 beyond
            // the ends.
            thing.NewPlate("controls/rail", new(3, -4, 3, -4));
            var handle = thing.NewPlate("controls/rail-handle", new(0, -4, 0, -4)).Rect;
            return thing.Add<ScrollBar>(bar => bar.Handle = handle);
        }

        /// <summary>A view on rows that stand below each other, with a bar at its right.</summary>
        public ScrollView NewScrollView(float x, float y, float width, float height)
        {
            var view = parent.NewRect("Scroll view", x, y, width, height).Object;
            view.Add<HitArea>(area => area.Rect = new(-width / 2, -height / 2, width, height));
            view.Add<Mask>();
            var rows = (RectTransform)view.NewChild("Rows").Transform;
            // Both anchors lie on the upper edge of the view and the pivot is at the top, so the
            // rows are as wide as the view and grow downwards as the SizeFitter adds height.
            rows.AnchorMin = new(0, 1);
            rows.AnchorMax = new(1, 1);
            rows.Pivot = new(.5f, 1);
            rows.SizeDelta = default;
            rows.Object.Add<VerticalLayout>(layout =>
            {
                // Plates reach beyond their rows by the overhang; without this padding the Mask
                // would cut off their ink at the border.
                layout.Padding = Overhang.Inverse;
                layout.ChildControlWidth = true;
                layout.ChildForceExpandWidth = true;
                layout.Spacing = 16;
            });
            rows.Object.Add<SizeFitter>(fitter => fitter.FitsHeight = true);
            // A child of the parent, not of the view, since the Mask would hide it there. Beside a
            // view 800 wide at x 0 its middle is at 424, which leaves a gap of 12. Hiding the
            // view's object alone doesn't hide the bar.
            var bar = parent.NewScrollBar(x + width / 2 + 24, y, height);
            return view.Add<ScrollView>(scroll =>
            {
                scroll.Content = rows;
                scroll.Bar = bar;
            });
        }

        public DropDown NewDropDown(float x, float y, float width = 320)
        {
            var thing = parent.NewRect("Drop-down", x, y, width, 56).Object;
            thing
                .NewPlate("interface/button", Overhang)
                .Object.Add<StateLook>(look =>
                {
                    look.Normal = Painted("interface/button");
                    look.Hovered = Painted("interface/button-hover");
                    look.Disabled = Painted("interface/button-disabled");
                });
            // Moved left and narrowed to leave room for the arrow: with a width of 320 the text
            // ends at 104 and the arrow is centred at 128.
            var caption = thing.NewLabel("", -16, 0, width - 80, 56);
            thing.NewPicture("controls/arrow", width / 2 - 32);

            var list = (RectTransform)thing.NewChild("List").Transform;
            // The list hangs from the lower edge of the button, 16 below it and just as wide, and
            // grows downwards with its rows.
            list.AnchorMin = default;
            list.AnchorMax = new(1, 0);
            list.Pivot = new(.5f, 1);
            list.AnchoredPosition = new(0, -16);
            list.SizeDelta = default;
            list.Object.SetActive(false);
            list.Object.Add<Canvas>(canvas => canvas.SortingLayer = SortingLayer.Overlay);
            // Far larger than the screen of 1920 by 1080, so wherever the list opens, a click
            // beside it meets the list and not what lies behind.
            list.Object.Add<HitArea>(area => area.Rect = new(-4000, -4000, 8000, 8000));
            list.Object.Add<FocusGroup>();
            // Left out of the layout, which would otherwise line the plate up as if it were the
            // first row.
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

    /// <summary>
    /// Each row is a toggle whose plate shows only while hovered. The recipe casts its Transform to
    /// a RectTransform, which is why the template is marked IsRect.
    /// </summary>
    private static Template Row { get; } = new("Row", row =>
        {
            ((RectTransform)row.Transform).SizeDelta = new(200, 48);
            var toggle = row.NewControl<Toggle>();
            row.NewPlate("controls/row")
                .Object.Add<StateLook>(look =>
                {
                    look.Normal = new(Color.White.WithAlpha(0));
                    look.Hovered = new(Color.White);
                });
            var label = row.NewLabel("", 0, 0, 0, 0);
            // Made without a size and then stretched, because the list's layout decides how wide a
            // row is.
            label.Rect.Stretch();
            var mark = row.NewPicture("controls/tick");
            // Anchored to the middle of the left edge, so the tick stays 20 pixels in at any
            // width. The position is set after the anchors because it counts from them.
            mark.Rect.AnchorMin = new(0, .5f);
            mark.Rect.AnchorMax = new(0, .5f);
            mark.Rect.AnchoredPosition = new(20, 1);
            mark.Transform.LocalScale = new(.7f);
            toggle.Mark = mark;
            toggle.SetValueWithoutNotify(false);
        }) { IsRect = true };

    /// <summary>
    /// The assets come from the control's own world, so the control must already be on its object;
    /// callers therefore pass it from within Add. The hover sound is the same for all, and whenUsed
    /// names the other.
    /// </summary>
    private static void GiveSounds(Control control, string whenUsed)
    {
        var assets = control.World.Assets;
        control.HoverSound = assets.Find<SoundEvent>("ButtonHover");
        control.UseSound = assets.Find<SoundEvent>(whenUsed);
    }

    /// <summary>
    /// White leaves the picture's own colours untinted.
    /// </summary>
    private static StateStyle Painted(string picture) => new(Color.White, Gallery.Shared.Find(picture));
}
