using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// A named blueprint of scene objects, built by code. Its name is what pools and content know it by.
/// </summary>
public sealed class Template(string name, Action<SceneObject> build)
{
    private readonly Action<SceneObject> build = build;

    public string Name { get; } = name;

    /// <summary>A blueprint for interfaces: its top object has a rectangle.</summary>
    public bool IsRect { get; init; }

    public Vector3 Scale { get; init; } = Vector3.One;

    /// <summary>A new copy. It wakes as a whole, once everything on it is set up.</summary>
    public SceneObject Create(SceneObject? parent = null)
    {
        var scenes = World.Current.Scenes;
        using var _ = scenes.Instantiating.Measure();
        var fullName = Name + "(Clone)";
        var copy = IsRect ? SceneObject.NewRect(fullName, parent) : new SceneObject(fullName, parent);
        copy.SetActive(false);
        copy.Transform.LocalScale = Scale;
        build(copy);
        using (scenes.Waking.Measure())
            copy.SetActive(true);
        return copy;
    }
}
