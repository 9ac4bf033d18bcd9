/*
 * Lays the pictures of pad buttons and keyboard keys out on one settings page, adds three prompts
 * and opens it.
 */
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel.Look;

/// <summary>What keys and pads are told to press.</summary>
internal static class PromptSamples
{
    /// <summary>Every picture that there is of a button or a key.</summary>
    [Sample]
    public static void Glyphs()
    {
        var page = Screen.Page("Page", Layers.Menu, header: "Settings");
        var rows = page.At(Gaps.Margin, 130, 1824, 840).Panel();
        foreach (var pad in JoystickGlyphs.Instance.ControllerEntries)
        {
            // An entry may lack any of its three pictures. The nulls are dropped here, which is
            // why the loop below can use the name without a check.
            Sprite?[] glyphs =
            [
                .. pad
                    .Glyphs.SelectMany(static glyph => new[] { glyph.Glyph, glyph.GlyphPos, glyph.GlyphNeg })
                    .Where(static glyph => glyph is not null),
            ];
            // Each entry starts on a row of its own and wraps after 17 pictures: 40 of them make
            // rows of 17, 17 and 6. An entry without pictures makes no row.
            foreach (var line in glyphs.Chunk(17))
            {
                var row = rows.Row();
                foreach (var glyph in line)
                    row.Picture(glyph!.Name, size: 56);
            }
        }
        var keys = rows.Row();
        foreach (var key in KeyboardGlyphs.Instance.Keys)
            keys.Row(0).On("controls/key", new(14, 4, 14, 2), new(-3, -7, -3, -3)).Picture(key.Glyph!.Name, size: 26);
        page.Prompts((InputAction.Select, "Select"), (InputAction.Cancel, "Back"), (InputAction.Inspect, "ShowDice"));
        page.Open();
    }
}
