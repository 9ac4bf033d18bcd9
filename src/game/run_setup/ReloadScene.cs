namespace Ondrel;

/// <summary>For a button that begins the scene in play anew, without the cover.</summary>
public sealed class ReloadScene : Component
{
    public void TryAgainButtonPressed() => World.Scenes.Load(World.Scenes.Active.Name);
}
