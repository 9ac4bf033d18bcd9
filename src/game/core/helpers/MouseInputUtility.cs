namespace Tallbrook;

public static class MouseInputUtility
{
    /// <summary>Everything that the pointer hits in this step, topmost first.</summary>
    public static IReadOnlyList<SceneObject> GetUIObjectsOverMouse() => World.Current.Pointer.Hits;
}
