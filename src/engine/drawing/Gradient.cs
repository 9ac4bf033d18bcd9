namespace Ondrel.Engine;

/// <summary>Colours and, on keys of their own, alphas along a line or a lifetime from 0 to 1, both in rising order.</summary>
public sealed class Gradient
{
    public List<(float At, Color Color)> ColorKeys { get; init; } = [(0, Color.White)];

    public List<(float At, float Alpha)> AlphaKeys { get; init; } = [(0, 1)];

    /// <summary>Before the first key and after the last one their values hold.</summary>
    public Color At(float place)
    {
        var color = ColorKeys[0].Color;
        var alpha = AlphaKeys[0].Alpha;
        for (var i = 0; i < ColorKeys.Count && ColorKeys[i].At <= place; i++)
            color =
                i + 1 < ColorKeys.Count
                    ? Color.Lerp(ColorKeys[i].Color, ColorKeys[i + 1].Color, Part(ColorKeys[i].At, ColorKeys[i + 1].At))
                    : ColorKeys[i].Color;
        for (var i = 0; i < AlphaKeys.Count && AlphaKeys[i].At <= place; i++)
            alpha =
                i + 1 < AlphaKeys.Count
                    ? float.Lerp(AlphaKeys[i].Alpha, AlphaKeys[i + 1].Alpha, Part(AlphaKeys[i].At, AlphaKeys[i + 1].At))
                    : AlphaKeys[i].Alpha;
        return color.WithAlpha(color.A * alpha);

        float Part(float from, float to) => to > from ? Math.Clamp((place - from) / (to - from), 0, 1) : 1;
    }
}
