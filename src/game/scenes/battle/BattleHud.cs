namespace Ondrel.Scenes;

/// <summary>What frames a battle: where and as whom the player fights above, his dice below, and whose turn it is between.</summary>
public static class BattleHud
{
    private const float BarY = 508;

    private static readonly Vector2[] BowlPlaces = [new(-30, 20), new(30, 18), new(0, 36)];

    public static void Add(SceneObject managers, EnviromentInitializer scenery, OptionsCanvasBattle options)
    {
        var states = managers.Get<GameStateManager>()!;
        AddBar(states, scenery, options);
        AddBanner(managers.Get<TurnManager>()!, states);
        var references = BattleReferences.Instance;
        var dice = PlayerDiceHolder.Instance;
        references.DiceBagButton.Set(AddBowl("DrawPool", "DiceBagButton", -768, dice.DrawPool));
        references.DiscardPoolButton.Set(AddBowl("DiscardPile", "DiscardButton", 592, dice.Discard));
        AddEndTurnButton();
    }

    private static void AddBar(GameStateManager states, EnviromentInitializer scenery, OptionsCanvasBattle options)
    {
        var screen = Widgets.NewScreen("UpperHUDCanvas", Layers.Hud);
        screen.NewRect("Bar", 0, 503, 1920, 74).Object.NewPlate("interface/top-bar");
        CharacterIconPanel.Add(screen, -910, 500, size: 76);

        var area = AddText(-640, 520, TextSizes.Text);
        var chapter = AddText(-640, 492, TextSizes.Small);
        area.Style = FontStyle.Bold;
        chapter.Color = Colors.Soft;
        var place = area.Object.Add<CurrentArea>(place =>
        {
            place.AreaText = area;
            place.CurrentChapterText = chapter;
        });

        var time = screen.NewRect("Time", -400, BarY, 200, 48).Object;
        time.NewPicture("icons/clock", -70, 0).Transform.LocalScale = new(.7f);
        var clock = time.NewLabel("", 14, 0, 160, 48);
        clock.Align = TextAlign.Left;
        var timer = screen.Add<RunTimer>(timer =>
        {
            timer.RunTimerTMP = clock;
            timer.FadeCanvasGroup = time.Add<FadeCanvasGroup>();
        });

        var number = screen.NewLabel("", 0, BarY, 400, 48, TextSizes.Button);
        number.Style = FontStyle.Bold;
        number.Color = Colors.GoldLight;
        var turn = screen.Add<CurrentTurnText>(turn => turn.TurnText = number);

        var menu = screen.NewButton("", 906, BarY, 72, 46);
        menu.Object.NewPicture("icons/menu").Transform.LocalScale = new(.7f);
        menu.OnClick.Add(options.OnOptionsButtonPressed);

        var sentinels = screen.NewButton("", 650, BarY, 72, 46);
        sentinels.Object.NewPicture("icons/gear").Transform.LocalScale = new(.7f);
        sentinels.Object.Add<CompanionPreviewButton>();

        var dice = screen.NewButton("", 768, BarY, 132, 46);
        dice.Object.NewPicture("dice/body-balanced", -30).Transform.LocalScale = new(.34f);
        var amount = dice.Object.NewLabel("", 24, 0, 60, 46, TextSizes.Button);
        amount.Style = FontStyle.Bold;
        dice.Object.Add<MouseOverButtons>(hover =>
            hover.ButtonDescriptionData = hover.World.Assets.Find<ButtonDescriptionData>("DicePoolButton")
        );
        dice.Object.Add<AllDiceButton>();
        Count(dice.Object, PlayerDiceHolder.Instance.DicePool, amount);
        BattleReferences.Instance.DicePoolButton.Set(dice.Transform);

        screen
            .When(scenery.OnAreaTextChange, place.OnAreaTextChange)
            .When(states.InitializeBattleState.OnStateChangeVoid, place.ShowChapter)
            .When(states.Object.Get<BattleHandler>()!.OnEnableTurnCounterText, turn.OnEnableTurnCounterText)
            .When(PlayerRunData.Instance.OnUpdateTurnCounter, turn.OnUpdateTurnCounter)
            .When(states.EndOfBattleState.OnStateChangeVoid, turn.OnDisableTurnCounterText)
            .When(MapHandler.Instance.EventSetup.OnDisableTurnCounterText, turn.OnDisableTurnCounterText)
            .When(MapHandler.Instance.ShopSetup.OnDisableTurnCounterText, turn.OnDisableTurnCounterText)
            .When(MapHandler.Instance.RewardSetup.OnDisableTurnCounterText, turn.OnDisableTurnCounterText)
            .When(options.SettingsPanel.CanvasGameplay.OnShowRunTimer, timer.OnShowRunTimer)
            .When(options.SettingsPanel.CanvasGameplay.OnHideRunTimer, timer.OnHideRunTimer);

        Label AddText(float x, float y, float size)
        {
            var text = screen.NewLabel("", x, y, 420, 32, size);
            text.Align = TextAlign.Left;
            text.Wraps = false;
            return text;
        }
    }

    private static void AddBanner(TurnManager turns, GameStateManager states)
    {
        var screen = Widgets.NewScreen("TurnPanel", Layers.Banner);
        var banner = screen.NewRect("Banner", 0, 220, 1400, 160).Object;
        var group = screen.Add<CanvasGroup>(group =>
        {
            group.Alpha = 0;
            group.BlocksPointer = false;
        });
        var nebula = banner.NewPicture("interface/banner-gold");
        Image[] icons = [banner.NewPicture("icons/star"), banner.NewPicture("icons/star")];
        var text = banner.NewLabel("", 0, 2, 900, 100, TextSizes.Title);
        text.Style = FontStyle.Bold;
        text.Color = Colors.GoldLight;
        text.Outline = new(Colors.Ink, .16f);
        var panel = banner.Add<TurnPanel>(panel =>
        {
            panel.Canvas = screen.Get<Canvas>()!;
            panel.CanvasGroup = group;
            panel.TurnText = text;
            panel.NebulaImage = nebula;
            panel.PanelIconsImage = icons;
            panel.TurnPanelStatesDataBattleStart = Look("fight", "banner-gold", Colors.GoldLight);
            panel.TurnPanelStatesDataAmbush = Look("fang", "banner-blight", Colors.BlightLight);
        });
        turns.DrawTurn.TurnPanelStatesData = Look("draw", "banner-sea", Colors.Guard);
        turns.PlayerTurn.TurnPanelStatesData = Look("star", "banner-gold", Colors.GoldLight);
        turns.EnemyTurn.TurnPanelStatesData = Look("fang", "banner-blight", Colors.BlightLight);
        screen
            .When(states.InitializeBattleState.OnShowBattleStartPanel, panel.OnShowBattleStartPanel)
            .When(turns.OnTurnChange, panel.OnTurnChange);

        static TurnPanelStatesData Look(string icon, string nebula, Color sparks) =>
            new()
            {
                PanelIconsSprite = [Gallery.Shared.Find($"icons/{icon}"), Gallery.Shared.Find($"icons/{icon}")],
                PanelIconsSpritePositioning = [new(-360, 0), new(360, 0)],
                NebulaSprite = Gallery.Shared.Find($"interface/{nebula}"),
                Sparks = sparks,
            };
    }

    /// <summary>It lies on the table, below all dice that come and go.</summary>
    private static Transform AddBowl(string name, string description, float x, PlayerDiceInventoryData dice)
    {
        var bowl = Widgets.NewScreen(name, Layers.TableButtons).NewRect("Bowl", x, -410, 180, 170).Object;
        var back = bowl.NewPicture("interface/bowl-back", 0, -26);
        var pile = BowlPlaces
            .Select(place =>
            {
                var body = bowl.NewPicture("dice/body-starter", place.X, place.Y);
                body.Transform.LocalScale = new(.44f);
                body.Transform.LocalAngles = new(0, 0, place.X * -.35f);
                var plate = body.Object.NewPicture("dice/plate-starter", -9.5f, -11.5f);
                plate.Object.NewPicture("icons/star");
                return (body, plate);
            })
            .ToArray();
        bowl.NewPicture("interface/bowl-front", 0, -34);
        var counter = bowl.NewPicture("interface/count", 0, -44).Object;
        Count(bowl, dice, counter.NewLabel("0", 0, 0, 60, 40).Bold());
        var label = bowl.NewLabel(name, 0, -92, 220, 32, TextSizes.Small);
        label.Color = Colors.Soft;
        label.Object.Localize();
        bowl.Add<HitArea>(area => area.Rect = new(-90, -85, 180, 170));
        var control = bowl.NewControl<Button>();
        bowl.Add<MouseOverButtons>(hover => hover.ButtonDescriptionData = hover.World.Assets.Find<ButtonDescriptionData>(description));
        bowl.Add<DiceBagDiscardButton>(button =>
        {
            button.DicePool = dice;
            button.Button = control;
            button.Counter = counter;
            button.Dice = pile;
            button.ButtonImage = back;
            button.CustomSpritePerCharacter = dice == PlayerDiceHolder.Instance.DrawPool;
        });
        return bowl.Transform;
    }

    /// <summary>Keeps the label at the number of dice in a pool.</summary>
    private static void Count(SceneObject listener, PlayerDiceInventoryData dice, Label counter) =>
        listener
            .When(dice.OnDicePoolChangeNoShake, total => counter.Text = total)
            .When(dice.OnDicePoolChange, total =>
            {
                counter.Text = total;
                Motions.Pop(counter.Transform);
            });

    /// <summary>A golden plate that fills while it is held.</summary>
    private static void AddEndTurnButton()
    {
        var screen = Widgets.NewScreen("EndTurn", Layers.TableButtons);
        var shine = screen.NewPicture("particles/soft", 808, -424);
        shine.Rect.SizeDelta = new(360, 220);
        shine.Object.SetActive(false);
        var button = screen.NewButton("EndTurn", 808, -424, 216, 76, isPrimary: true);
        button.Interactable = false;
        button.HoverSound = null;
        button.UseSound = null;
        var fill = button.Object.NewPlate("interface/button-gold-fill");
        fill.Fill = FillMethod.Horizontal;
        fill.FillAmount = 0;
        fill.IsPointerTarget = false;
        fill.Object.SiblingIndex = 1;
        var text = button.WithIcon("icons/hourglass").Object.Localize().GetBelow<Label>(withInactive: true)!;
        var hover = button.Object.Add<MouseOverButtons>(hover =>
        {
            hover.Button = button;
            hover.ButtonDescriptionData = button.World.Assets.Find<ButtonDescriptionData>("EndTurnButton");
        });
        button.Object.Add<EndTurnButton>(end =>
        {
            end.Button = button;
            end.MouseOverButtons = hover;
            end.SkipConfirmFilling = fill;
            end.EndTurnButtonShader = shine;
            end.Text = text.Object.Get<LocalizedLabel>()!;
            end.ShoulderGlyphs = AddShoulders(button);
            end.SpeedTimeBySecond = 1.8f;
        });
    }

    /// <summary>On a pad, both shoulder buttons together end the turn.</summary>
    private static SceneObject AddShoulders(Button button)
    {
        var both = new Box(button.Object).At(0, -56, button.Rect.Size.X, 48).Row(Gaps.Tight);
        both.Glyph(InputConsts.Action.LeftShoulder);
        both.Glyph(InputConsts.Action.RightShoulder);
        both.Object.SetActive(false);
        return both.Object;
    }
}
