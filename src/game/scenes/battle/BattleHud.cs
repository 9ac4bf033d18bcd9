/*
 * Lays out a battle's controls: the hand's position, the bowls of the draw and discard pools, the
 * turn number, the End turn button and the key prompts, with the turn banner on a screen of its
 * own. Add needs the managers to be in place, since it fetches the state, turn and dice managers
 * from them, and passes the table's screen on to the private helpers. These build the pictures,
 * hand them to components such as TurnPanel or EndTurnButton, and subscribe those components to
 * events. From then on the turns, states and dice pools drive what is shown.
 */
namespace Ondrel.Scenes;

/// <summary>What lies on a battle's table beside the hand, and the banner that tells whose turn it is.</summary>
public static class BattleHud
{
    /// <summary>Just above the frame that marks the End turn button.</summary>
    private const float TurnNumberY = -410,
        ShouldersY = -362;

    /// <summary>
    /// Offsets of the three dice from the middle of a bowl. AddBowl also derives each die's tilt
    /// from X, so moving a die sideways turns it as well.
    /// </summary>
    private static readonly Vector2[] BowlPlaces = [new(-30, 20), new(30, 18), new(0, 36)];

    public static void Add(SceneObject managers, BattleTable battleTable)
    {
        var states = managers.Get<GameStateManager>()!;
        AddBanner(managers.Get<TurnManager>()!, states);
        PlaceHand(managers.Get<PlayerDiceManager>()!);
        var table = Widgets.NewScreen("TableButtons", Layers.TableButtons, battleTable.Object);
        table.Add<LowerMenu>();
        var references = BattleReferences.Instance;
        var dice = PlayerDiceHolder.Instance;
        // The bag must be complete before AddDrawAmount runs, because that hangs its label below
        // the counter which AddBowl has given to the button.
        var bag = AddBowl(table, "DrawPool", "DiceBagButton", -830, dice.DrawPool);
        AddDrawAmount(bag);
        var pile = AddBowl(table, "DiscardPile", "DiscardButton", 862, dice.Discard);
        // Publishes the transforms of both bowls in the shared references, through which code that
        // does not know this table can find them.
        references.DiceBagButton.Set(bag.Transform);
        references.DiscardPoolButton.Set(pile.Transform);
        // Each bowl listens just to the request for its own pool: the bag to the draw pool's, the
        // pile to the discard's.
        bag.When(DiceChannels.Current.OnTryOpenDrawPoolPanel, bag.Get<DiceBagDiscardButton>()!.OnTryOpenDrawPoolPanel);
        pile.When(DiceChannels.Current.OnTryOpenDiscardPanel, pile.Get<DiceBagDiscardButton>()!.OnTryOpenDiscardPanel);
        AddTurnNumber(table, states);
        AddEndTurnButton(table);
        BattlePrompts.Add(table, states);
    }

    /// <summary>Keeps the label at the number of dice in a pool.</summary>
    public static void Count(SceneObject listener, PlayerDiceInventoryData dice, Label counter) =>
        listener
            .When(dice.OnDicePoolChangeNoShake, total => counter.Text = total)
            .When(dice.OnDicePoolChange, total =>
            {
                // This event changes the number and makes it pop; the NoShake event wired before
                // it changes the number alone.
                counter.Text = total;
                Motions.Pop(counter.Transform);
            });

    /// <summary>Eight dice fit between the bag and the End turn button.</summary>
    private static void PlaceHand(PlayerDiceManager hand)
    {
        hand.DiceDistanceHorizontal = 1.34f;
        hand.DiceDistanceVertical = .05f;
        // The two starting points lie half a die's distance apart: 1.34 / 2 = .67, and -.08 + .67
        // = .59. Whoever changes DiceDistanceHorizontal should move this X as well, or hands of
        // even and odd size will no longer share a centre.
        hand.DiceStartPositionEven = new(.59f, -4.26f);
        hand.DiceStartPositionOdds = new(-.08f, -4.36f);
    }

    private static void AddTurnNumber(SceneObject table, GameStateManager states)
    {
        var turn = table.Add<CurrentTurnText>(turn => turn.TurnText = table.NewLabel("", 662, TurnNumberY, 220, 36, 30).Bold().Gold());
        // One event shows the number and another rewrites it. Four hide it: the end of a battle,
        // and the setups of an event, a shop and a reward, none of which has turns to count.
        table
            .When(states.Object.Get<BattleHandler>()!.OnEnableTurnCounterText, turn.OnEnableTurnCounterText)
            .When(PlayerRunData.Instance.OnUpdateTurnCounter, turn.OnUpdateTurnCounter)
            .When(states.EndOfBattleState.OnStateChangeVoid, turn.OnDisableTurnCounterText)
            .When(MapHandler.Instance.EventSetup.OnDisableTurnCounterText, turn.OnDisableTurnCounterText)
            .When(MapHandler.Instance.ShopSetup.OnDisableTurnCounterText, turn.OnDisableTurnCounterText)
            .When(MapHandler.Instance.RewardSetup.OnDisableTurnCounterText, turn.OnDisableTurnCounterText);
    }

    /// <summary>How many dice the next turn brings stands beside the bag's count, and goes with it.</summary>
    private static void AddDrawAmount(SceneObject bag)
    {
        // A child of the counter, 60 to the right of its middle, so it moves and hides together
        // with the count.
        var amount = bag.Get<DiceBagDiscardButton>()!.Counter.NewLabel("", 60, -8, 60, 36, 30).Bold().Soft().Inked().Left();
        bag.When(PlayerDiceHolder.Instance.OnUpdateDrawAmountText, text => amount.Text = text);
    }

    private static void AddBanner(TurnManager turns, GameStateManager states)
    {
        var screen = Widgets.NewScreen("TurnPanel", Layers.TurnBanner);
        screen.Add<LowerMenu>();
        // Just above the hand: whoever speaks and whatever rises from the units has the sky.
        var banner = screen.NewRect("Banner", -24, -276, 900, 160).Object;
        // Scales everything in the banner at once: its 900 by 160 appear as 612 by about 109.
        // Sizes and offsets of the children below are given before this scaling.
        banner.Transform.LocalScale = new(.68f);
        var group = banner.Add<CanvasGroup>(group =>
        {
            // Starts out invisible, and lets the pointer through to what lies beneath even while
            // it is shown. TurnPanel receives the group along with the pictures.
            group.Alpha = 0;
            group.BlocksPointer = false;
        });
        var nebula = banner.NewPicture("interface/banner-gold");
        var text = banner.NewLabel("", 0, 2, 680, 110, TextSizes.Title * 1.2f);
        // At both ends of the words, and so short of the first of three enemies' effects.
        Image[] icons =
        [
            text.Object.NewPicture("icons/star").Pinned(new(0, .5f)),
            text.Object.NewPicture("icons/star").Pinned(new(1, .5f)),
        ];
        text.Style = FontStyle.Bold;
        text.Color = Colors.GoldLight;
        text.Outline = new(Colors.Ink, .16f);
        text.Wraps = false;
        var panel = banner.Add<TurnPanel>(panel =>
        {
            panel.Canvas = screen.Get<Canvas>()!;
            panel.CanvasGroup = group;
            panel.TurnText = text;
            panel.NebulaImage = nebula;
            panel.PanelIconsImage = icons;
            // The start of a battle and an ambush are not turns, so their looks are kept on the
            // panel, while the three turns below carry their own.
            panel.TurnPanelStatesDataBattleStart = Look("fight", "banner-gold", Colors.GoldLight);
            panel.TurnPanelStatesDataAmbush = Look("fang", "banner-blight", Colors.BlightLight);
        });
        // Set before the panel is subscribed to OnTurnChange, so that the first change already
        // finds a look for its turn.
        turns.DrawTurn.TurnPanelStatesData = Look("draw", "banner-sea", Colors.Guard);
        turns.PlayerTurn.TurnPanelStatesData = Look("star", "banner-gold", Colors.GoldLight);
        turns.EnemyTurn.TurnPanelStatesData = Look("fang", "banner-blight", Colors.BlightLight);
        screen
            .When(states.InitializeBattleState.OnShowBattleStartPanel, panel.OnShowBattleStartPanel)
            .When(turns.OnTurnChange, panel.OnTurnChange);

        // Gives both ends of the text the same icon. Sprites and offsets follow the order of the
        // icons array above, left before right: -60 moves the first one out beyond the left end,
        // 60 the second beyond the right.
        static TurnPanelStatesData Look(string icon, string nebula, Color sparks) =>
            new()
            {
                PanelIconsSprite = [Gallery.Shared.Find($"icons/{icon}"), Gallery.Shared.Find($"icons/{icon}")],
                PanelIconsSpritePositioning = [new(-60, 0), new(60, 0)],
                NebulaSprite = Gallery.Shared.Find($"interface/{nebula}"),
                Sparks = sparks,
            };
    }

    /// <summary>
    /// Builds one pool's bowl from back to front: the back, the dice, the front, then the count.
    /// The pool given here feeds both the number and the button's component, so the two cannot show
    /// different pools.
    /// </summary>
    private static SceneObject AddBowl(SceneObject table, string name, string description, float x, PlayerDiceInventoryData dice)
    {
        var bowl = table.NewRect(name, x, -450, 180, 150).Object;
        var back = bowl.NewPicture("interface/bowl-back", 0, -26);
        // Select is lazy and creates the pictures only when it is run through. ToArray does this
        // here, after the back and before the front, and just once; without it, each pass over the
        // pile would make new dice.
        var pile = BowlPlaces
            .Select(place =>
            {
                var body = bowl.NewPicture("dice/body-starter", place.X, place.Y);
                body.Transform.LocalScale = new(.44f);
                // The dice lean outwards from the middle: X = -30 gives 10.5 degrees, X = 30 gives
                // -10.5, and the one at 0 stands upright.
                body.Transform.LocalAngles = new(0, 0, place.X * -.35f);
                var plate = body.Object.NewPicture("dice/plate-starter", -9.5f, -11.5f);
                plate.Object.NewPicture("icons/star");
                return (body, plate);
            })
            .ToArray();
        bowl.NewPicture("interface/bowl-front", 0, -34);
        var counter = bowl.NewPicture("interface/count", 0, -44).Object;
        Count(bowl, dice, counter.NewLabel("0", 0, 0, 60, 40, 34).Bold());
        // Covers the bowl's whole 180 by 150 rectangle, measured from its middle: from -90 to 90
        // across and from -75 to 75 upwards. Both sizes have to be changed together.
        bowl.Add<HitArea>(area => area.Rect = new(-90, -75, 180, 150));
        var control = bowl.NewControl<Button>();
        bowl.Add<MouseOverButtons>(hover =>
        {
            hover.ButtonDescriptionData = hover.World.Assets.Find<ButtonDescriptionData>(description);
            // As far down as the picture goes, so that the number is seen whole.
            hover.CustomHighlightSize = new(136, 140);
            hover.OffsetHighlightPosition = new(0, -.08f, 0);
        });
        bowl.Add<DiceBagDiscardButton>(button =>
        {
            button.DicePool = dice;
            button.Button = control;
            button.Counter = counter;
            button.Dice = pile;
            button.ButtonImage = back;
            // True for the bag and false for the discard pile, since this method builds both.
            button.CustomSpritePerCharacter = dice == PlayerDiceHolder.Instance.DrawPool;
        });
        return bowl;
    }

    /// <summary>While the golden plate is held, a light line runs round its rim.</summary>
    private static void AddEndTurnButton(SceneObject table)
    {
        // Created before the button, at the same place but larger, and kept inactive until
        // EndTurnButton, which receives it below, has a use for it.
        var shine = table.NewPicture("particles/soft", 662, -477);
        shine.Rect.SizeDelta = new(360, 220);
        shine.Object.SetActive(false);
        var button = table.NewButton("EndTurn", 662, -477, 216, 70, isPrimary: true);
        // The button starts out locked, so that the turn cannot be ended by a click before play
        // has begun.
        button.Interactable = false;
        button.HoverSound = null;
        button.UseSound = null;
        var fill = button.Object.NewPicture("battle/held-rim");
        // The rim is filled round its circle and starts empty; EndTurnButton gets it as the
        // filling that shows how long the button has been held.
        fill.Fill = FillMethod.Round;
        fill.FillAmount = 0;
        // No icon: the longer languages need the whole plate to stay on one line.
        var text = button.Object.Localize().GetBelow<Label>(withInactive: true)!;
        text.Wraps = false;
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
            // The label's own object must carry a LocalizedLabel, so Localize has to be called on
            // the button before this.
            end.Text = text.Object.Get<LocalizedLabel>()!;
            end.ShoulderGlyphs = AddShoulders(table);
            end.SpeedTimeBySecond = 1.8f;
        });
    }

    /// <summary>
    /// On a pad, both shoulder buttons together end the turn. They stand on the table's edge above its number, and don't grow with
    /// the button.
    /// </summary>
    private static SceneObject AddShoulders(SceneObject table)
    {
        var both = table.NewRect("Shoulders", 662, ShouldersY, 232, 48).Object;
        both.Add<TooltipObstacle>();
        // The three parts fill the width of 232 exactly: the left glyph takes 0 to 96, the plus
        // sign, 40 wide about the middle, 96 to 136, and the right glyph 136 to 232.
        new Box(both).At(0, 0, 96, 48).Row(Gaps.Tight).Glyph(InputConsts.Action.LeftShoulder);
        both.NewLabel("+", 0, 0, 40, 48, 34).Bold().Inked();
        new Box(both).At(136, 0, 96, 48).Row(Gaps.Tight).Glyph(InputConsts.Action.RightShoulder);
        // Hidden at first. The caller passes the object to EndTurnButton as its ShoulderGlyphs.
        both.SetActive(false);
        return both;
    }
}
