namespace Ondrel;

/// <summary>The socket that a view sits in. It moves out from under the view, so that it keeps its size when the view grows.</summary>
public sealed class HoleSlotReparent : Component
{
    protected override void Start()
    {
        Object.SetParent(Object.Parent!.Parent);
        Object.SiblingIndex = 0;
        Object.SetActive(false);
        RoutineHost.Instance.InvokeAfterFrame(() => Object.OrNull()?.SetActive(true));
    }
}
