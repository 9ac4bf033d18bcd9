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

        var (references, dice) = (BattleReferences.Instance, PlayerDiceHolder.Instance);
        AddPile("Bag", -830, dice.DrawPool, references.DiceBagButton);
        AddPile("Discard", 830, dice.Discard, references.DiscardPoolButton);
        AddEndTurnButton();

        var run = new SceneObject("Run");
        run.Add<BattleSceneInitializer>();
        var chain = run.Add<BattleChain>();
        run.When(hearts.OnPlayerCompletelyCorrupted, chain.OnPlayerCompletelyCorrupted);
        PauseMenu.Add(managers.Get<InputManager>()!);
        Widgets.AddFocusFrame();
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

    private static void AddEndTurnButton()
    {
        var thing = Widgets.NewScreen("EndTurn", SortingLayer.Table, -900).NewRect("Button", 628, -430, 128, 128).Object;
        thing.Transform.LocalScale = new(1.3f);
        thing.Add<HitArea>(area => area.Rect = new(-58, -58, 116, 116));
        var button = thing.Add<Button>(button => button.Interactable = false);
        var shine = thing.NewPicture("particles/soft");
        (shine.Rect.SizeDelta, shine.Color) = (new(230), Colors.GoldLight.WithAlpha(.5f));
        shine.Object.SetActive(false);
        thing.NewPicture("controls/ring");
        thing.NewPicture("controls/medal").Object.Add<StateLook>(look => (look.Hovered, look.Disabled) = (new(Color.White), new(Colors.Disabled.WithAlpha(.45f))));
        var label = thing.NewLabel("", 0, 0, 84, 60, 22);
        (label.Style, label.AutoSize) = (FontStyle.Bold, true);
        label.Object.Add<LocalizedLabel>(text => text.Key = "EndTurn");
        label.Object.Add<StateLook>(look => (look.Normal, look.Disabled) = (new(Colors.Ink), new(Colors.Disabled)));
        var ring = thing.NewPicture("controls/ring-fill");
        (ring.Fill, ring.FillAmount) = (FillMethod.Round, 0);
        var hover = thing.Add<MouseOverButtons>(hover => hover.Button = button);
        thing.Add<EndTurnButton>(end => (end.Button, end.MouseOverButtons, end.SkipConfirmFilling, end.EndTurnButtonShader) = (button, hover, ring, shine.Object));
    }
}
