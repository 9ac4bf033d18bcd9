/*
 * Creates the managers, the music, the localization, the notices and the sign for saving, and ties
 * the music to pausing and resuming. Title and dice trial call Add before they build anything
 * else. The objects are made in a fixed order, since later steps use earlier ones: the input
 * manager is kept for its events, and the sounds are found through the managers' world.
 */
namespace Ondrel.Scenes;

/// <summary>What every scene needs, whatever it shows.</summary>
public static class Managers
{
    public static SceneObject Add()
    {
        var managers = new SceneObject("Managers");
        managers.Add<GameInitializer>();
        managers.Add<AnalyticsManager>();
        managers.Add<RoutineHost>();
        managers.Add<RunModifiersManager>();
        managers.Add<PoolHandler>();
        var input = managers.Add<InputManager>();
        managers.Add<ModHelper>();
        ZRPreferencesBindingStore.Begin();
        managers.Add<SFXHandler>(sounds => sounds.UiDiceRoll = Sound("DiceRoll"));
        new SceneObject("Music").Add<BackgroundMusic>(music =>
        {
            music.TitleScreenEventReference = Sound("TitleMusic");
            music.MapEventReference = Sound("MapMusic");
            music.ShrineEventReference = Sound("ShrineMusic");
            music.FanfareDefeatEventReference = Sound("DefeatFanfare");
            music.FanfareWinEventReference = Sound("VictoryFanfare");
        });
        // The listeners look up the music when an event fires, so they can be attached whatever
        // instance is current by then.
        managers
            .When(GameController.Instance.OnStopCurrentBGM, static () => BackgroundMusic.Instance.OnStopCurrentBGM())
            .When(input.OnPaused, static () => BackgroundMusic.Instance.GamePause())
            .When(input.OnResumed, static () => BackgroundMusic.Instance.GameResume());
        new SceneObject("Localization").Add<LocalizationManager>();
        NoticeBoard.Add();
        var saving = Widgets.NewScreen("AutoSave", Layers.Notices);
        // Below the run's timer and the prompt that leads into the upper bar, beside what is said over the last enemy.
        saving.NewPicture("icons/save", 928, 318);
        // Added ahead of AutoSave, which is handed this fade to show and hide its sign.
        var fade = saving.Add<FadeCanvasGroup>();
        saving.Add<AutoSave>(sign => sign.FadeCanvasGroup = fade);
        return managers;

        // The result may be null, and is passed on to the sound fields unchecked.
        SoundEvent? Sound(string name) => managers.World.Assets.Find<SoundEvent>(name);
    }
}
