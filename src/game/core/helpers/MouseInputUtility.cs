namespace Tallbrook;

public static class MouseInputUtility
{
    public static bool IsPointerOverUIElement() => IsPointerOverUIElement(World.Current.Pointer.Hits);

    /// <summary>An interface's objects have rectangles; units and dice have none.</summary>
    public static bool IsPointerOverUIElement(IReadOnlyList<SceneObject> eventSystemRaycastResults) =>
        eventSystemRaycastResults.Any(static thing => thing.Transform is RectTransform);
}
