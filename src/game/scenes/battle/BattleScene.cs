/*
 * Assembles the whole battle scene and connects its parts. AddBattle creates the managers first,
 * then the field, the player's corner, the sentinels and the enemies, and last the HUD, the pause
 * screen and the curtain, since the later ones take objects made by the earlier ones. It returns
 * the four objects the map needs as Parts, and Build passes these on to MapScreen. At run time the
 * pieces talk through events subscribed here.
 */
namespace Ondrel.Scenes;

/// <summary>The battle: the player, the sentinels and the enemies, and the table with the dice before them.</summary>
public static class BattleScene
{
    /// <summary>
    /// Looked up at each use, as the player's object may be missing when the scene is wired.
    /// </summary>
    private static SceneObject? Player => BattleHandler.Instance.PlayerSceneObject;

    public static void Build() => MapScreen.Add(AddBattle());

    /// <summary>All of the scene but the map.</summary>
    public static Parts AddBattle()
    {
        var managers = BattleManagers.Add();
        var states = managers.Get<GameStateManager>()!;
        var menus = managers.Add<MenuManagerCanvasGroup>();
        // The end of a battle opens these screens itself, so it is given templates rather than
        // finished objects.
        states.EndOfBattleState.FinalVictoryPanelTemplate = RunEndScreen.WonTemplate;
        states.EndOfBattleState.OndrelsGateTemplate = GateScene.Template;
        managers.When(states.EndOfBattleState.OnStoreAllCorruptedAnimalsPurified, menus.OnStoreAllCorruptedAnimalsPurified);
        var table = Battlefield.Add(managers);
        var scenery = table.Scenery;
        menus.ScenarioReference.Set(table.Scenario);
        // The hearts are kept because the sentinels, the music and the upper HUD all depend on
        // them.
        var hearts = PlayerCorner.Add(states);
        SentinelPlaces.Add(hearts);
        var enemies = new SceneObject("Enemies").Add<CorruptedAnimalsPanel>();
        enemies.Object.When(managers.Get<BattleHandler>()!.OnPopulateEnemies, enemies.OnPopulateEnemies);

        // These handlers find the player when the event is raised. With no player, or without the
        // component in question, they do nothing.
        managers
            .When(managers.Get<BattleHandler>()!.OnShowThenHideDialogueCustomizedPlayer, static text =>
                Player?.Get<UnitDialogue>()?.OnShowThenHideDialogueCustomizedPlayer(text)
            )
            .When(states.EndPlayerTurnState.OnPlayerBattleVictory, static () => Player?.Get<PlayerSpriteControl>()?.OnPlayerBattleVictory())
            .When(states.EndOfBattleState.OnPlayerVictory, static () => Player?.Get<PlayerSpriteControl>()?.OnPlayerVictory());

        var run = new SceneObject("Run");
        var initializer = run.Add<BattleSceneInitializer>();
        run.Add<StalledRollGuard>();
        // Connected before the map gets the initializer through Parts, so the scenery is ready
        // when a scenario begins.
        run.When(initializer.OnInitializeScenario, scenery.OnInitializeScenario);
        AddMusic(states, hearts);
        var parts = new Parts(states, initializer, scenery, menus);
        BattleHud.Add(managers, table);
        UpperHud.Add(parts, hearts, PauseScreen.Add(managers.Get<InputManager>()!));
        Widgets.AddFocusFrame();
        DeveloperTools.AddToRun(MouseInputBlockerCanvas.Add(), states.MapState.OnGoToMap);
        // The condition is passed as a method, to be asked later. While there is no current state,
        // one active enemy is enough; once there is a state, it holds unless a map manager exists
        // whose map is still to come.
        Curtain.Add(IsSet);
        return parts;
    }

    /// <summary>A continued battle takes its first state only after a pause, in which its enemies are to be seen.</summary>
    private static bool IsSet() =>
        GameStateManager.Instance.CurrentState is null
            ? CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Count > 0
            : MapManager.InstanceOrNull is not { IsStillToCome: true };

    /// <summary>
    /// The music player is looked up at each event, and without one the scene simply stays silent.
    /// Event, reward and shop share the map's music, while the tutorial uses that of a battle.
    /// </summary>
    private static void AddMusic(GameStateManager states, PlayerHearts hearts) =>
        states
            .Object.When(states.InitializeBattleState.OnPlayBattleBGM, static () => BackgroundMusic.InstanceOrNull?.OnPlayBattleBGM())
            .When(states.InitializeBattleState.OnPlayBossBattleBGM, static () => BackgroundMusic.InstanceOrNull?.OnPlayBossBattleBGM())
            .When(MapHandler.Instance.EventSetup.OnPlayBGM, static () => BackgroundMusic.InstanceOrNull?.OnPlayMapBGM())
            .When(MapHandler.Instance.RewardSetup.OnPlayBGM, static () => BackgroundMusic.InstanceOrNull?.OnPlayMapBGM())
            .When(MapHandler.Instance.ShopSetup.OnPlayBGM, static () => BackgroundMusic.InstanceOrNull?.OnPlayMapBGM())
            .When(MapHandler.Instance.TutorialSetup.OnPlayBGM, static () => BackgroundMusic.InstanceOrNull?.OnPlayBattleBGM())
            .When(MapHandler.Instance.BattleSetup.OnStopCurrentBGM, static () => BackgroundMusic.InstanceOrNull?.OnStopCurrentBGM())
            .When(states.EndOfBattleState.OnPlayerVictory, static () => BackgroundMusic.InstanceOrNull?.OnPlayerVictory())
            .When(RewardChannels.Current.OnPlayShrineBGM, static () => BackgroundMusic.InstanceOrNull?.OnPlayShrineBGM())
            .When(hearts.OnPlayerCompletelyCorrupted, static () => BackgroundMusic.InstanceOrNull?.OnPlayerCompletelyCorrupted());

    /// <summary>What the map is wired to.</summary>
    public sealed record Parts(
        GameStateManager States,
        BattleSceneInitializer Initializer,
        EnviromentInitializer Scenery,
        MenuManagerCanvasGroup Menus
    );
}
