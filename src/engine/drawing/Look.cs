using System.Numerics;

namespace Ondrel.Engine;

internal enum Shade { Plain, Changed, Spotlight }

/// <summary>
/// What a renderer's material and block come to. Whatever a colour can say goes into the corners' colours, so most
/// things stay in the plain batch.
/// </summary>
internal struct Look
{
    private Material? material;
    private PropertyBlock? block;
    private int materialVersion, blockVersion;
    private bool isKnown;

    public Shade Shade { get; private set; }

    public Color Color { get; private set; }

    public bool IsAdditive { get; private set; }

    public uint Tone { get; private set; }

    public uint Extra { get; private set; }

    /// <summary>Set where the shader reads values that corners can't carry.</summary>
    public ShaderValues? Values { get; private set; }

    public void Take(Renderable? from)
    {
        var (newMaterial, newBlock) = (from?.Material, from?.Block);
        if (isKnown && newMaterial == material && newBlock == block
            && (material?.Version ?? 0) == materialVersion && (block?.Version ?? 0) == blockVersion) return;
        (material, block, isKnown) = (newMaterial, newBlock, true);
        (materialVersion, blockVersion) = (material?.Version ?? 0, block?.Version ?? 0);
        Color = Color.White;
        IsAdditive = material?.Shader == "Additive";
    }
}
