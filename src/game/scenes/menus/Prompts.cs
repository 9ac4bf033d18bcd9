/*
 * Lays out a strip of prompts in which every entry holds a drawn keyboard key, a picture of the
 * pad's button and the meaning. Both forms are handed to a JoystickKeyboardGlyph as its two
 * images, and the strip fades as one through its panel.
 */
namespace Ondrel.Scenes;

public static class Prompts
{
    private const float Height = 60;

    /// <summary>A line of keys, each with what it does.</summary>
    public static void AddPrompts(
        this SceneObject screen,
        float y,
        params ReadOnlySpan<(string Key, string PadButton, string Meaning)> prompts
    )
    {
        var strip = screen.NewRect("Prompts", 0, y, 1380, Height).Object;
        AddLine(strip, 48);
        foreach (var (key, button, meaning) in prompts)
        {
            // The meaning serves twice, as the object's name and as the key of the localized text.
            var prompt = strip.NewChild(meaning);
            AddLine(prompt, 12);
            var cap = prompt.NewChild("Key");
            AddLine(cap, 0).Padding = new(16, 6, 16, 2);
            // Being ignored by the layout, the plate takes no room beside the label and can lie
            // behind it, so the cap's width follows the text and its padding.
            cap.NewPlate("controls/key", new(-3, -7, -3, -3)).Object.Add<LayoutElement>(static plate => plate.IsIgnored = true);
            AddText(cap, key).Color = Colors.Ink;
            var picture = prompt.NewPicture(button);
            AddText(prompt, meaning).Color = Colors.Ink;
            prompt.Add<JoystickKeyboardGlyph>(glyph =>
            {
                glyph.GlyphKeyboardKeyImage = cap;
                glyph.GlyphImage = picture.Object;
            });
        }
        var fade = strip.Add<FadeCanvasGroup>();
        strip.Add<SettingsCanvasJoystickKeyboardGlyphPanelBase>(panel => panel.FadeCanvasGroup = fade);
    }

    private static HorizontalLayout AddLine(SceneObject thing, float spacing) =>
        thing.Add<HorizontalLayout>(line =>
        {
            line.Spacing = spacing;
            line.ChildControlWidth = true;
            line.ChildControlHeight = true;
            line.ChildAlignment = new(.5f, .5f);
        });

    private static Label AddText(SceneObject parent, string key)
    {
        // The label is made without a size because the line it stands in controls its children's
        // width and height.
        var text = parent.NewLabel(key, 0, 0, 0, 0, TextSizes.Text);
        text.Style = FontStyle.Bold;
        text.Object.Localize();
        return text;
    }
}
