using System.Numerics;

namespace Ondrel.Engine;

internal enum Shade
{
    Plain,
    Changed,
    Spotlight,
    Grabbed,
}

/// <summary>
/// What a renderer's material and block come to. Whatever a colour can say goes into the corners' colours, so most
/// things stay in the plain batch.
/// </summary>
internal struct Look
{
    /// <summary>How much brighter than itself a thing can be shown.</summary>
    private const float MostGlow = 3;

    private Material? material;
    private PropertyBlock? block;
    private int materialVersion,
        blockVersion;
    private bool isKnown;

    public Shade Shade { get; private set; }

    public Color Color { get; private set; }

    public bool IsAdditive { get; private set; }

    /// <summary>The colour towards which "_TextTween" and "_ColorBlend" lead, and how far.</summary>
    public uint Tone { get; private set; }

    /// <summary>How grey the quad is, and how much it glows.</summary>
    public uint Extra { get; private set; }

    /// <summary>Set where the shader reads values that corners can't carry.</summary>
    public ShaderValues? Values { get; private set; }

    public void Take(Renderable? from)
    {
        var newMaterial = from?.Material;
        var newBlock = from?.Block;
        if (
            isKnown
            && newMaterial == material
            && newBlock == block
            && (material?.Version ?? 0) == materialVersion
            && (block?.Version ?? 0) == blockVersion
        )
            return;
        material = newMaterial;
        block = newBlock;
        isKnown = true;
        materialVersion = material?.Version ?? 0;
        blockVersion = block?.Version ?? 0;
        IsAdditive = material?.Shader == "Additive";
        var alpha = Value("_Alpha", 1) * Value("_SpriteAlpha", 1);
        var brightness = Value("_Brightness", 1);
        Color =
            (Find("_Color") is { } color ? new Color(color.X, color.Y, color.Z, color.W) : Color.White)
            * Color.White.WithAlpha(alpha * Math.Clamp(brightness, 0, 1))
            * Reddened(Value("_RedMultiply", 1));
        if (material?.Shader is "Spotlight" or "Grabbed")
        {
            Shade = Enum.Parse<Shade>(material.Shader);
            Values = (ShaderValues?)block ?? material;
            Tone = 0;
            Extra = 0;
            return;
        }
        var tween = Math.Max(Value("_TextTween", 0), Value("_ColorBlend", 0));
        var grey = Value("_GrayScaleBlend", 0);
        var glow = Math.Max(0, brightness - 1) / MostGlow;
        Shade = tween > 0 || grey > 0 || glow > 0 ? Shade.Changed : Shade.Plain;
        Values = null;
        var other = Find("_TweenColor") ?? Vector4.One;
        Tone = Pack(other.X, other.Y, other.Z, tween);
        Extra = Pack(grey, glow, 0, 0);
    }

    private readonly Vector4? Find(string name) =>
        block?.Has(name) == true ? block.GetVector(name)
        : material?.Has(name) == true ? material.GetVector(name)
        : null;

    private readonly float Value(string name, float otherwise) => Find(name)?.X ?? otherwise;

    /// <summary>Red is that many times as strong as the other two.</summary>
    private static Color Reddened(float red) => red > 1 ? new(1, 1 / red, 1 / red) : Color.White;

    private static uint Pack(float x, float y, float z, float w) => Byte(x) | Byte(y) << 8 | Byte(z) << 16 | Byte(w) << 24;

    private static uint Byte(float part) => (uint)(Math.Clamp(part, 0, 1) * 255 + .5f);
}
