namespace Ondrel.Engine;

/// <summary>One owner's values, put over the material's for the renderers they are applied to.</summary>
public sealed class PropertyBlock : ShaderValues;

/// <summary>How something is drawn: a shader and its values. Whoever shares the material shares the change.</summary>
public sealed class Material(string name, string shader) : ShaderValues
{
    public string Name => name;

    public string Shader => shader;

    public Material Copy()
    {
        var copy = new Material(name, shader);
        foreach (var (key, value) in All)
            copy.SetVector(key, value);
        return copy;
    }
}
