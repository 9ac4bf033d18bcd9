/*
 * Puts the keepers on stage while a shop is open and lets them say farewell before the game goes
 * to the map. The template runs Build to make the pictures, speakers and callers; Initialize then
 * fits them to the current area and starts the greetings. On the Heart both keepers already stand
 * in place and talk in turn, while elsewhere the antiquarian is tweened out of a hole and speaks
 * once he is up. The close event starts the farewells, and GoToMap follows after a fixed wait, or
 * at once when reward animation is disabled.
 */
namespace Ondrel;

/// <summary>Where the shops are kept: Zavez greets the player while the antiquarian climbs out of a hole.</summary>
public sealed class ShopScenarioProps : RewardsProp
{
    /// <summary>
    /// The first two have to outlast the farewells. The antiquarian's begins .3 seconds after
    /// closing, or .6 on the Heart, which leaves him 1.6 or 1.7 seconds.
    /// </summary>
    private const float NonOndrelsHeartDelayToGoToMap = 1.9f,
        OndrelsHeartDelayToGoToMap = 2.3f,
        ComingOutOfHoleSoundEmitterDelay = .4f,
        SecondsOfClimb = 1.3f;

    /// <summary>The antiquarian lets Zavez finish, and has finished himself when the panel covers his bubble.</summary>
    private const float SecondsBeforeGreeting = .5f,
        SecondsOfGreeting = 2,
        SecondsBeforeAnswer = SecondsBeforeGreeting + SecondsOfGreeting + .2f;

    /// <summary>By area; the ground differs.</summary>
    private static readonly string[] Grounds = ["reef", "ruins", "zero"];

    /// <summary>In canvas pixels from the hole. The antiquarian stands in it up to the knees, and on the ground of the Heart.</summary>
    private static readonly Vector2 AntiquarianStartPosition = new(-10, -640),
        AntiquarianFinalPosition = new(-10, -66),
        AntiquarianHeartPosition = new(-10, -20);

    private static readonly Vector2 Hole = new(490, -390),
        ZavezPlace = new(764, -266);

    private SceneObject levelFourScenarioProps = null!;
    private Image shopScenarioPropsImage = null!,
        holeImage = null!,
        holeRopeImage = null!;
    private RectTransform antiquarianTransform = null!;
    private Farewells areaLines = null!,
        heartLines = null!;
    private DialogueCaller comingOutOfHoleDialogueCaller = null!,
        zavezEnterShopDialogueCaller = null!,
        antiquarianEnterShopLevel4DialogueCaller = null!,
        zavezEnterShopLevel4DialogueCaller = null!;

    public static Template ShopScenery { get; } = new(nameof(ShopScenery), static thing => thing.Add<ShopScenarioProps>().Build());

    /// <summary>The tip of what Zavez says, in the scene.</summary>
    public static Vector3 ZavezBubble => new(7.35f, .45f, 0);

    /// <summary>
    /// Read afresh on each use, so a setting changed while the shop is open decides how the keepers
    /// leave.
    /// </summary>
    private static bool IsAnimated => !GameplayHandler.Instance.DisableRewardsAnimation;

    private static bool IsOnHeart => MapHandler.Instance.IsOnOndrelsHeart;

    /// <summary>The keepers stand beside the shop's panel.</summary>
    protected override bool IsPartOfScenery => false;

    /// <summary>
    /// All that stands before the first return is set on each visit, since a pooled object may
    /// still show the area and wares of an earlier shop.
    /// </summary>
    public void Initialize(Sprite sprite, DialogueData greeting)
    {
        comingOutOfHoleDialogueCaller.DialogueData = greeting;
        holeImage.Object.SetActive(!IsOnHeart);
        holeRopeImage.Object.SetActive(!IsOnHeart);
        levelFourScenarioProps.SetActive(IsOnHeart);
        // A climb still running from before would go on writing its own position over the one set
        // next.
        World.Tweens.Kill(antiquarianTransform);
        antiquarianTransform.AnchoredPosition = IsOnHeart ? AntiquarianHeartPosition : AntiquarianFinalPosition;
        shopScenarioPropsImage.Sprite = sprite;
        // Grounds has three entries, so the area index must be 0 to 2 here; 1 gives "ruins". On
        // the Heart the hole is hidden and no ground is looked up.
        if (!IsOnHeart)
            ShowGround(Grounds[MapHandler.Instance.CurrentAreaIndex]);
        if (!IsAnimated)
            return;
        // Both lines are asked for together and only their delays keep them apart: Zavez waits .5
        // seconds, the antiquarian 2.7.
        if (IsOnHeart)
        {
            zavezEnterShopLevel4DialogueCaller.ShowDialogueBoxCheckDelay();
            antiquarianEnterShopLevel4DialogueCaller.ShowDialogueBoxCheckDelay();
            return;
        }
        zavezEnterShopDialogueCaller.ShowDialogueBoxCheckDelay();
        // Overrides the final place set above. It has to be done before the climb, which starts
        // from wherever he is.
        antiquarianTransform.AnchoredPosition = AntiquarianStartPosition;
        this.InvokeAfterFrame(ComeOutOfHole);
    }

    /// <summary>A bubble that went into the pool with the scenery would never close.</summary>
    public override void OnGoToMap()
    {
        foreach (var bubble in Object.AllBelow<DialogueBox>())
            PoolHandler.Instance.StoreObject(bubble.Object);
        base.OnGoToMap();
    }

    public void ComingOutOfHoleAnimationEnded() => comingOutOfHoleDialogueCaller.ShowDialogueBoxCheckDelay();

    public void OnCloseShopButtonPressed()
    {
        if (!IsAnimated)
        {
            GoToMap();
            return;
        }
        var lines = IsOnHeart ? heartLines : areaLines;
        lines.Zavez.ShowDialogueBoxCheckDelay();
        lines.Antiquarian.ShowDialogueBoxCheckDelay();
        // The map waits for this timer and not for the bubbles, so longer farewells need longer
        // delays.
        this.Invoke(IsOnHeart ? OndrelsHeartDelayToGoToMap : NonOndrelsHeartDelayToGoToMap, GoToMap);
    }

    private static void GoToMap() => GameStateManager.Instance.SetState(GameStateManager.Instance.MapState);

    /// <summary>
    /// The returned rect holds the place and its child the size, so a keeper can be moved without
    /// touching his scale. The negative x mirrors the figure: a scale of .56 gives (-56, 56, 56).
    /// </summary>
    private static RectTransform AddKeeper(SceneObject parent, string figure, Vector2 place, float scale)
    {
        var keeper = parent.NewRect(figure, place.X, place.Y);
        var body = keeper.Object.NewChild("Figure");
        body.Transform.LocalScale = new Vector3(-1, 1, 1) * 100 * scale;
        var renderer = body.Add<FigureRenderer>(static renderer => renderer.LooksRight = true);
        renderer.FigureName = figure;
        renderer.Play(AssetsReference.Asset<Clip>("HeroIdle"), isLooping: true);
        return keeper;
    }

    /// <summary>
    /// The tween waits .4 seconds and runs for 1.3, while the sound is timed separately by the same
    /// .4, so both must change together. OutBack carries him a little past his final place before
    /// he settles. The tween is keyed by the transform, by which Initialize kills it.
    /// </summary>
    private void ComeOutOfHole()
    {
        var climber = antiquarianTransform;
        World
            .Tweens.To(
                climber,
                () => climber.AnchoredPosition,
                at => climber.AnchoredPosition = at,
                AntiquarianFinalPosition,
                SecondsOfClimb
            )
            .Delay(ComingOutOfHoleSoundEmitterDelay)
            .Eased(Ease.OutBack)
            .OnComplete(ComingOutOfHoleAnimationEnded);
        this.Invoke(ComingOutOfHoleSoundEmitterDelay, static () =>
            SFXHandler.Instance.PlaySFX(AssetsReference.Asset<SoundEvent>("KeeperClimbsOut"))
        );
    }

    private void ShowGround(string ground)
    {
        holeImage.Sprite = Gallery.Shared.Find($"shops/hole-{ground}");
        holeRopeImage.Sprite = Gallery.Shared.Find($"shops/lip-{ground}");
    }

    private void Build()
    {
        var stage = Widgets.NewScreen("Keepers", Layers.ShopKeepers, Object);
        shopScenarioPropsImage = stage.NewPicture("shops/wares-forge", 840, -400);
        holeImage = stage.NewPicture("shops/hole-reef", Hole.X, Hole.Y);
        levelFourScenarioProps = stage.NewPicture("shops/shadow", Hole.X, Hole.Y - 16).Object;
        AddKeeper(stage, "people/zavez", ZavezPlace, scale: .56f);

        // Nothing of the antiquarian is seen below the hole's front lip.
        var aboveGround = stage.NewRect("Above ground", Hole.X, Hole.Y + 370, 700, 800).Object;
        aboveGround.Add<Mask>();
        // The child lies 370 below its masked parent, which lies 370 above the hole. The two
        // cancel out, so his positions count from the hole itself.
        antiquarianTransform = AddKeeper(aboveGround.NewRect("Hole", 0, -370).Object, "people/veduzu", default, scale: .9f);
        holeRopeImage = stage.NewPicture("shops/lip-reef", Hole.X, Hole.Y);

        Vector3 antiquarianBubble = new(4, 1.2f, 0);
        var antiquarian = AddSpeaker(stage, antiquarianBubble, "VeduzuVoice");
        var zavez = AddSpeaker(stage, ZavezBubble, "ZavezVoice");
        // Each keeper has a second speaker in the same place for greetings, held to 2 seconds a
        // line. Zavez starts at .5 and is done at 2.5, before the answer at 2.7.
        var antiquarianAtDoor = AddSpeaker(stage, antiquarianBubble, "VeduzuVoice", SecondsOfGreeting);
        var zavezAtDoor = AddSpeaker(stage, ZavezBubble, "ZavezVoice", SecondsOfGreeting);
        Object
            .When(RewardChannels.Current.OnCloseShopButtonPressed, OnCloseShopButtonPressed)
            .When(DialogueChannels.Current.OnShowThenHideDialogueCustomizedZavez, zavez.OnShowThenHideDialogueCustomizedZavez);
        zavezEnterShopDialogueCaller = AddCaller(zavezAtDoor, "ZavezEnterShop", SecondsBeforeGreeting);
        // This delay counts from the end of the climb: 2.7 - .4 - 1.3 leaves 1 second. He then
        // speaks from about 2.7 to 4.7, just before GenericShop opens the panel at 4.8. The lines
        // are null because Initialize supplies the greeting.
        comingOutOfHoleDialogueCaller = AddCaller(
            antiquarianAtDoor,
            lines: null,
            SecondsBeforeAnswer - ComingOutOfHoleSoundEmitterDelay - SecondsOfClimb
        );
        zavezEnterShopLevel4DialogueCaller = AddCaller(zavezAtDoor, "ZavezEnterHeartShop", SecondsBeforeGreeting);
        antiquarianEnterShopLevel4DialogueCaller = AddCaller(antiquarianAtDoor, "VeduzuEnterHeartShop", SecondsBeforeAnswer);
        areaLines = new(AddCaller(zavez, "ZavezExitShop"), AddCaller(antiquarian, "VeduzuExitShop", delay: .3f));
        heartLines = new(AddCaller(zavez, "ZavezExitHeartShop"), AddCaller(antiquarian, "VeduzuExitHeartShop", delay: .6f));
    }

    /// <summary>
    /// The speakers all sit on one object, so a caller must be handed the one returned here. A null
    /// secondsOfLine leaves the time override empty.
    /// </summary>
    private UnitDialogue AddSpeaker(SceneObject canvas, Vector3 bubblePlace, string voice, float? secondsOfLine = null) =>
        Object.Add<UnitDialogue>(speaker =>
        {
            speaker.DialogueBoxCanvas = canvas;
            speaker.DialogueBoxPosition = bubblePlace;
            speaker.DialogueSFX = AssetsReference.Asset<SoundEvent>(voice);
            speaker.OverrideTimeToHideDialogueBox = secondsOfLine;
        });

    private DialogueCaller AddCaller(UnitDialogue speaker, string? lines, float delay = 0) =>
        Object.Add<DialogueCaller>(caller =>
        {
            caller.UnitDialogue = speaker;
            if (lines is not null)
                caller.DialogueData = AssetsReference.Asset<DialogueData>(lines);
            caller.ShowDialogueBoxDelay = delay;
        });

    private sealed record Farewells(DialogueCaller Zavez, DialogueCaller Antiquarian);
}
