/*
 * Keeps each value, whatever its kind, as one vector under its name, so the typed setters all end
 * in SetVector and the last one to write a name wins.
 */
using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Named values for a shader. What was never set is 0.</summary>
public class ShaderValues
{
    private readonly Dictionary<string, Vector4> values = [];

    /// <summary>Grows with every change.</summary>
    public int Version { get; private set; }

    public IReadOnlyDictionary<string, Vector4> All => values;

    public bool Has(string name) => values.ContainsKey(name);

    public float GetFloat(string name) => GetVector(name).X;

    public void SetFloat(string name, float value) => SetVector(name, new(value, 0, 0, 0));

    public int GetInt(string name) => (int)GetVector(name).X;

    /// <summary>
    /// Goes through a float, so it is exact only up to 16777216: 16777217 reads back as 16777216.
    /// </summary>
    public void SetInt(string name, int value) => SetFloat(name, value);

    public Color GetColor(string name)
    {
        var value = GetVector(name);
        return new(value.X, value.Y, value.Z, value.W);
    }

    public void SetColor(string name, Color color) => SetVector(name, new(color.R, color.G, color.B, color.A));

    public Vector4 GetVector(string name) => values.GetValueOrDefault(name);

    protected void SetVector(string name, Vector4 value)
    {
        // An equal value leaves Version alone, but a first 0 still counts, since Has and All then
        // show the name.
        if (values.TryGetValue(name, out var old) && old == value)
            return;
        values[name] = value;
        Version++;
    }
}
