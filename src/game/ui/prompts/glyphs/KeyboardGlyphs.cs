/*
 * Finds the picture for a bound key in a list loaded as an asset; on null, the prompt writes the
 * key's name instead.
 */
namespace Ondrel;

/// <summary>The signs on keys that have no name printed on them.</summary>
[Kind("glyphs")]
public sealed class KeyboardGlyphs : DataAsset
{
    public static KeyboardGlyphs Instance => AssetsReference.Asset<KeyboardGlyphs>("KeyGlyphs");

    public IReadOnlyList<KeyGlyphEntry> Keys { get; init; } = [];

    public Sprite? GetGlyph(ActionElementMap binding) =>
        binding.ControllerMap is { ControllerType: ControllerType.Keyboard } ? GetGlyph(binding.KeyCode) : null;

    /// <summary>
    /// Where a key is listed twice, the first entry counts.
    /// </summary>
    public Sprite? GetGlyph(Key keyCode) => Keys.FirstOrDefault(key => key.KeyCode == keyCode)?.Glyph;
}

public sealed class KeyGlyphEntry
{
    public Key KeyCode { get; init; }

    public Sprite? Glyph { get; init; }
}
