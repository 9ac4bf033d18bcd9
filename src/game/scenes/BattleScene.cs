namespace Ondrel.Scenes;

/// <summary>The battle: the player and those whom he wants to heal, and the table with his dice before them.</summary>
public static class BattleScene
{
    public static void Build()
    {
        var managers = BattleManagers.Add();
        Reef.Add();
        PlayerData.Instance.CurrentCharacter = managers.World.Assets.Find<Character>("Vevuvu")!;
        var hearts = PlayerCorner.Add();
        var enemies = new SceneObject("Enemies").Add<CorruptedAnimalsPanel>();
        enemies.Object.When(managers.Get<BattleHandler>()!.OnPopulateEnemies, enemies.OnPopulateEnemies);

        var (references, dice) = (BattleReferences.Instance, PlayerDiceHolder.Instance);
        AddPile("Bag", -830, dice.DrawPool, references.DiceBagButton);
        AddPile("Discard", 830, dice.Discard, references.DiscardPoolButton);
        AddEndTurnButton(managers.Get<GameStateManager>()!);

        var run = new SceneObject("Run");
        run.Add<BattleSceneInitializer>();
        var chain = run.Add<BattleChain>();
        run.When(hearts.OnPlayerCompletelyCorrupted, chain.OnPlayerCompletelyCorrupted);
        AddMusic(managers.Get<GameStateManager>()!, hearts);
        PauseMenu.Add(managers.Get<InputManager>()!);
        Widgets.AddFocusFrame();
        AddMusic(managers.Get<GameStateManager>()!, hearts);
        Curtain.Add();
    }

    private static void AddMusic(GameStateManager states, PlayerHearts hearts) => states.Object
        .When(states.InitializeBattleState.OnPlayBattleBGM, static () => BackgroundMusic.Instance?.OnPlayBattleBGM())
        .When(states.InitializeBattleState.OnPlayBossBattleBGM, static () => BackgroundMusic.Instance?.OnPlayBossBattleBGM())
        .When(states.EndOfBattleState.OnPlayerVictory, static () => BackgroundMusic.Instance?.OnPlayerVictory())
        .When(hearts.OnPlayerCompletelyCorrupted, static () => BackgroundMusic.Instance?.OnPlayerCompletelyCorrupted());

    private static void AddPile(string name, float x, PlayerDiceInventoryData dice, TransformReference reference)
    {
        var pile = Widgets.NewScreen(name, SortingLayer.Table, -900).NewRect(name, x, -440, 180, 170).Object;
        pile.Add<DiceBagDiscardButton>(button => button.DicePool = dice);
        reference.Set(pile.Transform);
    }

    private static void AddEndTurnButton(GameStateManager states)
    {
        var button = Widgets.NewScreen("EndTurn", SortingLayer.Table, -900).NewButton("End turn", 780, -300, 200, isPrimary: true);
        button.Interactable = false;
        button.Object.When(button.OnClick, () => states.SetState(states.EndPlayerTurnState))
            .When(states.ChooseActionState.OnNoCorruptionOnPlayersHand, value => button.Interactable = value)
            .When(states.ChooseActionState.OnEndStateEvent, () => button.Interactable = false);
    }
}
