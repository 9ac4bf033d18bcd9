/*
 * Puts the battle together in one call. The managers come first, because later lines fetch their
 * components to wire them up; after that the pieces mostly talk through events. When the hearts
 * report that the player is wholly corrupted, BattleChain fades in the end of the run and the
 * music is told as well.
 */
namespace Ondrel.Scenes;

/// <summary>The battle: the player and those whom he wants to heal, and the table with his dice before them.</summary>
public static class BattleScene
{
    public static void Build()
    {
        var managers = BattleManagers.Add();
        Battlefield.Add();
        PlayerData.Instance.CurrentCharacter = managers.World.Assets.Find<Character>("Vevuvu")!;
        var hearts = PlayerCorner.Add();
        var enemies = new SceneObject("Enemies").Add<CorruptedAnimalsPanel>();
        enemies.Object.When(managers.Get<BattleHandler>()!.OnPopulateEnemies, enemies.OnPopulateEnemies);

        AddMusic(managers.Get<GameStateManager>()!, hearts);

        managers.When(managers.Get<BattleHandler>()!.OnShowThenHideDialogueCustomizedPlayer, static text => BattleHandler.Instance.PlayerSceneObject?.Get<UnitDialogue>()?.ShowDialogueBoxThenHide(text));

        var run = new SceneObject("Run");
        run.Add<BattleSceneInitializer>();
        var chain = run.Add<BattleChain>();
        run.When(hearts.OnPlayerCompletelyCorrupted, chain.OnPlayerCompletelyCorrupted);
        AddMusic(managers.Get<GameStateManager>()!, hearts);
        BattleHud.Add(managers, PauseMenu.Add(managers.Get<InputManager>()!));
        Widgets.AddFocusFrame();
        BattleDebugOverlay.Add();
        // The scene counts as set while the current state is InitializeBattleState. The condition
        // reads the states anew at each call, so it can be handed over before the battle has
        // begun.
        Curtain.Add(isSet: static () => GameStateManager.Instance is var states && states.CurrentState == states.InitializeBattleState);
    }

    /// <summary>
    /// Each listener looks up BackgroundMusic.Instance only when its event fires, and does nothing
    /// if there is none.
    /// </summary>
    private static void AddMusic(GameStateManager states, PlayerHearts hearts) => states.Object
        .When(states.InitializeBattleState.OnPlayBattleBGM, static () => BackgroundMusic.Instance?.OnPlayBattleBGM())
        .When(states.InitializeBattleState.OnPlayBossBattleBGM, static () => BackgroundMusic.Instance?.OnPlayBossBattleBGM())
        .When(states.EndOfBattleState.OnPlayerVictory, static () => BackgroundMusic.Instance?.OnPlayerVictory())
        .When(hearts.OnPlayerCompletelyCorrupted, static () => BackgroundMusic.Instance?.OnPlayerCompletelyCorrupted());
}
