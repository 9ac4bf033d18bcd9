using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Ondrel.Engine;

/// <summary>One loaded font. It never changes, so every world and thread shares it.</summary>
internal sealed class Face
{
    private readonly Font font;

    public Face(SKTypeface typeface)
    {
        Typeface = typeface;
        using var blob = typeface.OpenStream(out var index).ToHarfBuzzBlob();
        using var face = new HarfBuzzSharp.Face(blob, index);
        font = new(face);
        font.SetFunctionsOpenType();
        font.GetScale(out var scale, out _);
        Unit = 1f / scale;
    }

    public SKTypeface Typeface { get; }

    /// <summary>The font's own unit, in parts of its size.</summary>
    public float Unit { get; }

    public bool Has(int character) => font.TryGetNominalGlyph(character, out _);

    public void Shape(HarfBuzzSharp.Buffer text, Feature[] features) => font.Shape(text, features);
}
