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
        managers.Add<SFXHandler>(sounds => sounds.UiDiceRoll = managers.World.Assets.Find<SoundEvent>("DiceRoll"));
        new SceneObject("Music").Add<BackgroundMusic>(music => music.TitleScreenEventReference = managers.World.Assets.Find<SoundEvent>("TitleMusic"));
        new SceneObject("Localization").Add<LocalizationManager>();
        return managers;
    }
}
