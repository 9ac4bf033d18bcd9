namespace Ondrel;

/// <summary>A canvas's place among the others, and whether the canvas moves with the stage's camera.</summary>
public readonly record struct DrawLayer(SortingLayer Sorting, int Order = 0, Space Space = Space.Table)
{
    public bool IsAbove(DrawLayer other) => Sorting == other.Sorting ? Order > other.Order : Sorting > other.Sorting;

    public void ApplyTo(Canvas canvas)
    {
        canvas.SortingLayer = Sorting;
        canvas.Order = Order;
        canvas.Space = Space;
    }
}

/// <summary>What lies over what, from the back to the front. Within one layer, what was built later lies above.</summary>
public static class Layers
{
    public static readonly DrawLayer Backdrop = new(SortingLayer.Background);
    public static readonly DrawLayer Table = new(SortingLayer.Background, 1);

    /// <summary>Chests, telescopes and shrines.</summary>
    public static readonly DrawLayer Props = new(SortingLayer.Stage, 0, Space.Stage);

    /// <summary>What passes over the fighters lies under all that tells of them: gauges, effects and what rises from the units.</summary>
    public static readonly DrawLayer TurnBanner = new(SortingLayer.Stage, 7),
        DiceShadows = new(SortingLayer.Stage, 7),
        DiceTrails = new(SortingLayer.Stage, 8);

    /// <summary>The fire behind the number of a soul's heat.</summary>
    public static readonly DrawLayer Braziers = new(SortingLayer.Stage, 9, Space.Stage);

    public static readonly DrawLayer UnitSigns = new(SortingLayer.Stage, 10, Space.Stage);
    public static readonly DrawLayer Hearts = new(SortingLayer.Stage, 11, Space.Stage);
    public static readonly DrawLayer Feedbacks = new(SortingLayer.Stage, 20, Space.Stage);

    // The dice lie above these two and take their order from where they are.
    public static readonly DrawLayer TableButtons = new(SortingLayer.Table, -900);
    public static readonly DrawLayer CastSlots = new(SortingLayer.Table, -800);

    public static readonly DrawLayer PlacedVirtue = new(SortingLayer.Table, -700);
    public static readonly DrawLayer HeldVirtue = new(SortingLayer.Interface, -30);

    /// <summary>Dims the scenery behind a shop's panel, but not the keepers.</summary>
    public static readonly DrawLayer ShopDusk = new(SortingLayer.Interface, -26);
    public static readonly DrawLayer ShopKeepers = new(SortingLayer.Interface, -25);

    public static readonly DrawLayer Precision = new(SortingLayer.Interface, -23);

    /// <summary>An event's page lies below the rewards that it hands out.</summary>
    public static readonly DrawLayer EventBackground = new(SortingLayer.Interface, -22),
        Event = new(SortingLayer.Interface, -21);

    /// <summary>What a node of the map leads to: rewards, shops and shrines.</summary>
    public static readonly DrawLayer Node = new(SortingLayer.Interface, -20);

    /// <summary>The pool laid open to destroy, duplicate or forge a die, and the question that follows a pick.</summary>
    public static readonly DrawLayer PoolEdit = new(SortingLayer.Interface, -15),
        PoolEditQuestion = new(SortingLayer.Interface, -14);

    public static readonly DrawLayer Conversation = new(SortingLayer.Interface, -13);
    public static readonly DrawLayer Gate = new(SortingLayer.Interface, -12);
    public static readonly DrawLayer Story = new(SortingLayer.Interface, -11);

    /// <summary>The end of a run lies below the upper bar, and below all that its buttons open.</summary>
    public static readonly DrawLayer RunEnd = new(SortingLayer.Interface, -10),
        Score = new(SortingLayer.Interface, -9);

    /// <summary>The experience gauge, while the light of a level-up shines behind it.</summary>
    public static readonly DrawLayer RaisedGauge = new(SortingLayer.Interface, -8);

    public static readonly DrawLayer Unlockables = new(SortingLayer.Interface, -7);
    public static readonly DrawLayer Map = new(SortingLayer.Interface, -6);
    public static readonly DrawLayer MapCurtain = new(SortingLayer.Interface, -5);

    /// <summary>Where the map lies while a reward is given on it.</summary>
    public static readonly DrawLayer MapBelowNode = new(SortingLayer.Interface, -30);

    public static readonly DrawLayer Hud = new(SortingLayer.Interface);
    public static readonly DrawLayer HudButtons = new(SortingLayer.Interface, 1);
    public static readonly DrawLayer OverHud = new(SortingLayer.Interface, 2);
    public static readonly DrawLayer StoryWords = new(SortingLayer.Interface, 3);
    public static readonly DrawLayer StoryUnlockables = new(SortingLayer.Interface, 4);
    public static readonly DrawLayer Banner = new(SortingLayer.Interface, 5);
    public static readonly DrawLayer EnemySpeech = new(SortingLayer.Interface, 6, Space.Stage);

    /// <summary>A lesson's veil darkens the battle and its panels, but neither a die that is opened nor the pause.</summary>
    public static readonly DrawLayer Lesson = new(SortingLayer.Interface, 7),
        LessonGuide = new(SortingLayer.Interface, 8),
        LessonSpeech = new(SortingLayer.Interface, 9);

    /// <summary>The title's entries and the pages that they lead to.</summary>
    public static readonly DrawLayer Menu = new(SortingLayer.Interface, 10);
    public static readonly DrawLayer Characters = new(SortingLayer.Interface, 11);
    public static readonly DrawLayer Customization = new(SortingLayer.Interface, 12);

    public static readonly DrawLayer DicePool = new(SortingLayer.Preview);
    public static readonly DrawLayer DicePreview = new(SortingLayer.Preview, 1);
    public static readonly DrawLayer Pause = new(SortingLayer.Preview, 100);
    public static readonly DrawLayer Settings = new(SortingLayer.Preview, 110);

    /// <summary>The credits and the patch notes cover the settings from which they are opened.</summary>
    public static readonly DrawLayer Credits = new(SortingLayer.Preview, 115);

    public static readonly DrawLayer Question = new(SortingLayer.Preview, 120);

    /// <summary>The developers' panels, and the dice that one of them offers.</summary>
    public static readonly DrawLayer Developer = new(SortingLayer.Preview, 130),
        DeveloperDice = new(SortingLayer.Preview, 131);

    public static readonly DrawLayer Highlight = new(SortingLayer.Tooltips, -1);
    public static readonly DrawLayer Tooltips = new(SortingLayer.Tooltips);

    /// <summary>The way out of the ending and its black lie above the credits and the victory.</summary>
    public static readonly DrawLayer EndingSkip = new(SortingLayer.Overlay, -2),
        EndingCover = new(SortingLayer.Overlay, -1);

    public static readonly DrawLayer OpenList = new(SortingLayer.Overlay);
    public static readonly DrawLayer Focus = new(SortingLayer.Overlay, 1);
    public static readonly DrawLayer Curtain = new(SortingLayer.Overlay, 2);

    /// <summary>What must be seen even while the curtain is closed, such as the sign of saving.</summary>
    public static readonly DrawLayer Notices = new(SortingLayer.Overlay, 3);
}
