namespace Tallbrook;

public static class MouseInputUtility
{
    /// <summary>Everything that the pointer hits in this step, topmost first.</summary>
    public static IReadOnlyList<SceneObject> GetUIObjectsOverMouse() => World.Current.Pointer.Hits;

    public static bool IsPointerOverUIElement() => IsPointerOverUIElement(GetUIObjectsOverMouse());

    /// <summary>An interface's objects have rectangles; units and dice have none.</summary>
    public static bool IsPointerOverUIElement(IReadOnlyList<SceneObject> eventSystemRaycastResults) =>
        eventSystemRaycastResults.Any(static thing => thing.Transform is RectTransform);
}
