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
        managers.Add<SFXHandler>(sounds => sounds.UiDiceRoll = Sound("DiceRoll"));
        new SceneObject("Music").Add<BackgroundMusic>(music =>
        {
            (music.TitleScreenEventReference, music.MapEventReference, music.ShrineEventReference) = (Sound("TitleMusic"), Sound("MapMusic"), Sound("ShrineMusic"));
            (music.FanfareDefeatEventReference, music.FanfareWinEventReference) = (Sound("DefeatFanfare"), Sound("VictoryFanfare"));
        });
        new SceneObject("Localization").Add<LocalizationManager>();
        var saving = Widgets.NewScreen("AutoSave", SortingLayer.Overlay);
        saving.NewPicture("icons/book", 896, 424);
        var fade = saving.Add<FadeCanvasGroup>();
        saving.Add<AutoSave>(sign => sign.FadeCanvasGroup = fade);
        return managers;

        SoundEvent? Sound(string name) => managers.World.Assets.Find<SoundEvent>(name);
    }
}
