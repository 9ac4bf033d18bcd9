/*
 * Turns written texts into Skia colours, four-tone materials, two-tone enamels and ready paints.
 * The constructor reads the three tables once, colours first, since materials and enamels may name
 * them. Later lookups only read these tables: Color and Material also take colours that are
 * written out, while Enamel takes names alone. Paint gets its gradient stops through Color. A name
 * or colour that can't be read ends in a FormatException.
 */
using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>What a part is made of, from its lit side to the thin line of light along its shaded edge.</summary>
public sealed record Shades(SKColor Light, SKColor Base, SKColor Shade, SKColor Rim);

/// <summary>The colours and materials as they are written down.</summary>
public sealed record PaletteFile(
    Dictionary<string, string> Colors,
    Dictionary<string, string> Materials,
    Dictionary<string, string> Enamels
);

/// <summary>The colours and materials that all pictures share, by name.</summary>
public sealed class Palette
{
    private readonly Dictionary<string, SKColor> colors;
    private readonly Dictionary<string, Shades> materials;
    private readonly Dictionary<string, (SKColor Light, SKColor Dark)> enamels;

    public Palette(PaletteFile file)
    {
        // Goes through Parse and not Color, because the table isn't there yet: a colour can't be
        // given by another one's name.
        colors = file.Colors.ToDictionary(color => color.Key, color => Parse(color.Value));
        materials = file.Materials.ToDictionary(material => material.Key, material => ParseShades(material.Value));
        enamels = file.Enamels.ToDictionary(
            enamel => enamel.Key,
            enamel =>
                enamel.Value.Split(' ') is [var light, var dark]
                    ? (Color(light), Color(dark))
                    : throw new FormatException($"'{enamel.Value}' is no enamel.")
        );
        // Looked up once here, so that a palette lacking one of these names fails while it is made
        // and not in the middle of a picture.
        Ink = Color("ink");
        Ivory = Color("ivory");
        GoldLight = Color("goldLight");
        GoldDark = Color("goldDark");
        Blight = Color("blight");
        BlightLight = Color("blightLight");
        BlightDark = Color("blightDark");
    }

    public SKColor Ink { get; }

    public SKColor Ivory { get; }

    public SKColor GoldLight { get; }

    public SKColor GoldDark { get; }

    public SKColor Blight { get; }

    public SKColor BlightLight { get; }

    public SKColor BlightDark { get; }

    /// <summary>A name, "#RRGGBB" or "#RRGGBBAA".</summary>
    public SKColor Color(string text)
    {
        // A name in the table wins over reading the text as digits.
        if (colors.TryGetValue(text, out var color))
            return color;
        // Skia reads eight digits with the alpha first, so the last two are cut off and set apart:
        // "#FF000080" becomes "#FF0000" with an alpha of 128.
        if (text.Length == 9 && SKColor.TryParse(text[..7], out color))
            return color.WithAlpha(Convert.ToByte(text[7..], 16));
        return Parse(text);
    }

    /// <summary>A material's name, or its four colours.</summary>
    public Shades Material(string text) => materials.GetValueOrDefault(text) ?? ParseShades(text);

    public (SKColor Light, SKColor Dark) Enamel(string name) =>
        enamels.TryGetValue(name, out var enamel) ? enamel : throw new FormatException($"'{name}' is no enamel.");

    /// <summary>
    /// Blends the alpha like the other channels; t = 0 gives the first colour and 1 the second.
    /// Keep t between 0 and 1, as Channel casts to a byte without clamping.
    /// </summary>
    public static SKColor Mix(SKColor from, SKColor to, float t) =>
        new(
            Channel(from.Red, to.Red, t),
            Channel(from.Green, to.Green, t),
            Channel(from.Blue, to.Blue, t),
            Channel(from.Alpha, to.Alpha, t)
        );

    /// <summary>
    /// A colour, or a gradient: "linear 0 0 .6 1: gold, #9A6526 .8, ink" (from, to) or "radial .5 .5 .5: …" (centre, radius),
    /// measured in the shape's own box, with "~" before the numbers in the picture's pixels. Left out, it runs downwards.
    /// </summary>
    public SKPaint Paint(string text, SKRect box)
    {
        var paint = new SKPaint { IsAntialias = true };
        var colon = text.IndexOf(':');
        if (colon < 0)
        {
            paint.Color = Color(text);
            return paint;
        }
        var isRadial = text.StartsWith("radial");
        // "linear" and "radial" both have six letters, so the numbers lie between index 6 and the
        // colon.
        var numbers = text.AsSpan(6, colon - 6).Trim();
        var isAbsolute = numbers.StartsWith("~");
        var n = isRadial ? Outline.Numbers(numbers.TrimStart('~'), .5f, .5f, .5f) : Outline.Numbers(numbers.TrimStart('~'), 0, 0, 0, 1);
        var stops = text[(colon + 1)..].Split(',', StringSplitOptions.TrimEntries);
        var shades = new SKColor[stops.Length];
        var places = new float[stops.Length];
        for (var i = 0; i < stops.Length; i++)
        {
            var blank = stops[i].IndexOf(' ');
            shades[i] = Color(blank < 0 ? stops[i] : stops[i][..blank]);
            // A stop without its own place gets an even share by its index: three stops lie at 0,
            // .5 and 1, and a place given to the middle one moves only that one. Max keeps a
            // single stop from dividing 0 by 0.
            places[i] = blank < 0 ? i / Math.Max(1f, stops.Length - 1) : Outline.Numbers(stops[i].AsSpan(blank))[0];
        }
        // The shader's matrix stretches shares to the box, so a radial gradient becomes an ellipse
        // where the box isn't square.
        var place = isAbsolute ? SKMatrix.Identity : Within(box);
        paint.IsDither = true;
        paint.Shader = isRadial
            ? SKShader.CreateRadialGradient(new(n[0], n[1]), n[2], shades, places, SKShaderTileMode.Clamp, place)
            : SKShader.CreateLinearGradient(new(n[0], n[1]), new(n[2], n[3]), shades, places, SKShaderTileMode.Clamp, place);
        return paint;
    }

    /// <summary>Turns shares of a box into pixels.</summary>
    public static SKMatrix Within(SKRect box) => new(box.Width, 0, box.Left, 0, box.Height, box.Top, 0, 0, 1);

    private static SKColor Parse(string text) =>
        SKColor.TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is no colour.");

    private Shades ParseShades(string text)
    {
        // Single spaces must part the colours: a double one makes an empty fifth entry, and the
        // text is refused.
        var names = text.Split(' ');
        return names.Length == 4
            ? new(Color(names[0]), Color(names[1]), Color(names[2]), Color(names[3]))
            : throw new FormatException($"'{text}' is no material.");
    }

    /// <summary>
    /// From 100 to 200 at t = .35 gives 65 + 70 = 135.
    /// </summary>
    private static byte Channel(byte from, byte to, float t) => (byte)MathF.Round(from * (1 - t) + to * t);
}
