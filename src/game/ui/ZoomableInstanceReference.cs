using System.Runtime.CompilerServices;

namespace Tallbrook.Variables;

public sealed class ZoomableInstanceReference([CallerMemberName] string name = "") : SilentVariable<ZoomableInstance>(name);

/// <summary>Points a variable at what can be hovered on an object, as soon as its own object comes into the scene, and is done.</summary>
public sealed class AssignZoomableInstance : Component
{
    public ZoomableInstanceReference ZoomableInstanceReference { get; set; } = null!;

    /// <summary>None for the component's own object.</summary>
    public SceneObject? ZoomableInstanceOnOtherSceneObject { get; set; }

    protected override void OnActivated()
    {
        ZoomableInstanceReference.SetValue((ZoomableInstanceOnOtherSceneObject ?? Object).Get<ZoomableInstance>());
        Remove();
    }
}
