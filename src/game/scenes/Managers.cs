namespace Ondrel.Scenes;

/// <summary>What every scene needs, whatever it shows.</summary>
public static class Managers
{
    public static SceneObject Add()
    {
        var managers = new SceneObject("Managers");
        managers.Add<RoutineHost>();
        managers.Add<PoolHandler>();
        managers.Add<InputManager>();
        managers.Add<SFXHandler>();
        new SceneObject("Music").Add<BackgroundMusic>(music => music.TitleScreenEventReference = music.World.Assets.Find<SoundEvent>("TitleMusic"));
        new SceneObject("Localization").Add<LocalizationManager>();
        return managers;
    }
}
