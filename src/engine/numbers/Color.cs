/*
 * Holds a colour as four floats, reads and writes it as hex text, and blends or multiplies it
 * channel by channel. Channels are not clamped until ToHex turns them into bytes.
 */
using System.Globalization;

namespace Ondrel.Engine;

/// <summary>Red, green, blue and alpha from 0 to 1, not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>"#RRGGBB" or "#RRGGBBAA".</summary>
    public static Color Hex(string text) => TryHex(text, out var color) ? color : throw new FormatException($"'{text}' is no colour.");

    public static bool TryHex(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        text = text.TrimStart('#');
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var bits))
            return false;
        // Appends a full alpha, so both lengths unpack alike: FF8000 becomes FF8000FF.
        if (text.Length == 6)
            bits = bits << 8 | 255;
        color = new((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
        return true;
    }

    /// <summary>Eight hex digits, alpha last.</summary>
    public string ToHex() => $"{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}";

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Exactly the one at 0 and the other at 1.</summary>
    public static Color Lerp(Color from, Color to, float t) =>
        new(from.R * (1 - t) + to.R * t, from.G * (1 - t) + to.G * t, from.B * (1 - t) + to.B * t, from.A * (1 - t) + to.A * t);

    /// <summary>
    /// Alpha is multiplied too: White changes nothing, and a tint with alpha .5 halves the opacity.
    /// </summary>
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>
    /// Clamped first, so a channel above 1 gives 255 and stays within two hex digits; .5 becomes
    /// 127.5 and rounds to 128.
    /// </summary>
    private static int Byte(float channel) => (int)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}
