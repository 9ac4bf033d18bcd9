namespace Ondrel;

/// <summary>For a button that builds the scene in play anew, to see a change of its content at once.</summary>
public sealed class ResetScene : Component
{
    public void ResetSceneButtonPressed() => World.Scenes.Load(World.Scenes.Active.Name);
}
