using System.Runtime.CompilerServices;

namespace Tallbrook.Variables;

/// <summary>Points at something of the scene in play, for those who can't know it. It reads as empty once that is gone.</summary>
public abstract class HolderVariable<T> : DataAsset
    where T : class
{
    private T? value;

    protected HolderVariable(string name) => Name = name;

    public T? Value => value.OrNull();

    public void Set(T? held) => value = held;

    public void Clear() => value = null;
}

public sealed class CameraReference([CallerMemberName] string name = "") : HolderVariable<Camera>(name);

public sealed class CanvasReference([CallerMemberName] string name = "") : HolderVariable<Canvas>(name);

public sealed class RectTransformReference([CallerMemberName] string name = "") : HolderVariable<RectTransform>(name);

public sealed class SceneObjectReference([CallerMemberName] string name = "") : HolderVariable<SceneObject>(name);

public sealed class TransformReference([CallerMemberName] string name = "") : HolderVariable<Transform>(name);

/// <summary>Points a variable at something as soon as its object comes into the scene, and is done.</summary>
public sealed class Assign<T> : Component
    where T : class
{
    public HolderVariable<T> Reference { get; set; } = null!;

    public T? Value { get; set; }

    protected override void OnActivated()
    {
        Reference.Set(Value);
        Remove();
    }
}
