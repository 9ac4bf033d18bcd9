namespace Ondrel;

/// <summary>Texts and pictures. A text that is too long for its place shrinks first, and then wraps.</summary>
public sealed partial class Box
{
    public bool IsOnParchment => Object.GetAbove<Parchment>() is not null;

    /// <summary>A text in the player's language. In a column it has as many lines as it needs.</summary>
    public Label Text(string key, float size = TextSizes.Text)
    {
        var label = Value(key, size);
        label.Object.Name = key;
        label.Object.Localize();
        return label;
    }

    /// <summary>A text that the code writes: a number, a name, a description.</summary>
    public Label Value(string text = "", float size = TextSizes.Text)
    {
        var label = Object.NewLabel(text, 0, 0, 0, 0, size).Shrinking();
        label.Color = IsOnParchment ? Colors.Ink : Colors.Ivory;
        Place(label.Rect);
        return label;
    }

    /// <summary>The largest text of a screen. It can be read on any ground.</summary>
    public Label Title(string key) => Text(key, TextSizes.Title).Bold().Gold().Inked();

    /// <summary>A <see cref="Title"/> between two flourishes. Without a key, the code writes it.</summary>
    public Label Heading(string? key = null)
    {
        var line = Row(Gaps.Padding);
        line.Picture("frame/flourish");
        var title = key is null ? line.Value(size: TextSizes.Title).Bold().Gold().Inked() : line.Title(key);
        line.Picture("frame/flourish").Transform.LocalScale = new(-1, 1, 1);
        return title;
    }

    /// <summary>The name of a panel, with a rule below.</summary>
    public Label Head(string key)
    {
        var head = Column(0);
        var label = head.Text(key, TextSizes.Head).Bold();
        if (!IsOnParchment)
            label.Gold();
        head.Picture("interface/rule");
        return label;
    }

    /// <summary>Begins a part of a list: a name, and a line that ends in a star. Without a key, the code writes the name.</summary>
    public Label Section(string? key = null)
    {
        var line = Row(Gaps.Lines).Sized(height: 52);
        var label = (key is null ? line.Value(size: 30) : line.Text(key, 30)).Bold().Gold();
        line.SectionLine();
        return label;
    }

    /// <summary>A picture in its own size, or in a square of the given one.</summary>
    public Image Picture(string picture, float? size = null)
    {
        var image = Object.NewPicture(picture);
        image.PreservesAspect = true;
        var own = image.Rect.Size;
        Place(image.Rect).Sized(size ?? own.X, size ?? own.Y);
        return image;
    }

    /// <summary>A brass ring for a character's portrait, which the code gives to the image.</summary>
    public Image Portrait(float size)
    {
        var ring = Picture("interface/medallion", size);
        var portrait = new Box(ring.Object).Picture("interface/medallion");
        portrait.Rect.Stretch(size / 10);
        return portrait;
    }

    /// <summary>Fills the rest of a row that begins a part of a list.</summary>
    public void SectionLine() => Area().Sized(height: 24).Grows().Object.NewPlate("frame/section-line").IsPointerTarget = false;

    /// <summary>A tube that shows how far something has come, by the <see cref="Image.FillAmount"/> of what is given back.</summary>
    public Image Gauge(float width = 420)
    {
        var tube = Area().Sized(width, 20).Object;
        tube.NewPlate("interface/gauge", new(-5));
        var level = tube.NewPlate("frame/gauge-fill", new(4));
        level.Fill = FillMethod.Horizontal;
        return level;
    }

    /// <summary>The key or the pad's button that stands for an action.</summary>
    public JoystickKeyboardGlyph Glyph(InputConsts.Action action)
    {
        var both = Row(0);
        var cap = both.Row(0).On("controls/key", new(14, 4, 14, 2), new(-3, -7, -3, -3));
        cap.Object.Name = "Key";
        var sign = cap.Picture("keys/enter", size: 26);
        var name = cap.Value(size: TextSizes.Small).Bold();
        name.Color = Colors.Ink;
        var button = both.Picture("pads/night", size: 48);
        return both.Object.Add<JoystickKeyboardGlyph>(glyph =>
        {
            glyph.Action = action;
            glyph.GlyphFrame = both.Object;
            glyph.GlyphKeyboardKeyImage = cap.Object;
            glyph.KeyGlyphImage = sign;
            glyph.KeyText = name;
            glyph.GlyphImage = button;
        });
    }

    /// <inheritdoc cref="Frame.Prompts"/>
    public Box Prompts(params ReadOnlySpan<(InputConsts.Action Action, string Key)> prompts)
    {
        var strip = PromptStrip();
        foreach (var (action, key) in prompts)
        {
            var prompt = strip.Row(12);
            prompt.Glyph(action);
            prompt.Text(key).Bold();
            if (key == "Select")
                strip.Object.Add<SelectPromptHider>(hider => hider.Prompt = prompt.Object);
        }
        strip.ShownWithoutMouse();
        return strip;
    }

    /// <summary>A dark strip that is as long as what stands on it.</summary>
    public Box PromptStrip()
    {
        var strip = Row(Gaps.Padding).On("frame/strip", new(28, 0, 28, 0));
        strip.Object.Name = "Prompts";
        strip.Object.Add<SizeFitter>(static fitter => fitter.FitsWidth = true);
        strip.Object.Add<PromptsUnderQuestion>();
        return strip;
    }

    /// <summary>A prompt with its words, of which a row says what they are.</summary>
    public JoystickKeyboardGlyph Prompt()
    {
        var prompt = Row(12).Aligned(0, .5f);
        var glyph = prompt.Glyph(InputConsts.Action.Select);
        glyph.GlyphFrame = prompt.Object;
        glyph.GlyphText = prompt.Text("Select").Bold().Object.Get<LocalizedLabel>();
        return glyph;
    }
}
