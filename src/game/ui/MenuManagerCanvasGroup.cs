namespace Ondrel;

/// <summary>Knows what stands on the stage, so that screens laid over the battle can hide it.</summary>
public sealed class MenuManagerCanvasGroup : ReferenceSingleton<MenuManagerCanvasGroup>
{
    private readonly HashSet<SceneObject> enemies = [];

    public bool IsOnBattle { get; set; }

    public void AddEnemy(SceneObject enemy) => enemies.Add(enemy);

    public void RemoveEnemy(SceneObject enemy) => enemies.Remove(enemy);

    public void DisableAllGameplayMenus(bool disableCamera) { }

    public void EnableAllGameplayMenus(bool enableCamera) { }

    public void DisableLowerMenus(bool disableCamera) { }

    public void EnableLowerMenus(bool enableCamera) { }
}
