/*
 * Builds the event page once: a background on a screen of its own, and above it the picture's
 * holder, the story and a column of option buttons. Build also ties the page to the game's
 * channels, through which it is stored, brought back, turned or started over. The two static
 * helpers set up typewriters and fades for the story and for the buttons alike.
 */
namespace Ondrel;

public sealed partial class EventsPanel
{
    private const float DefaultEventTextSize = 29,
        StoryHeight = 346;

    private static readonly Color Purple = Color.Hex("#1D1450");
    private static readonly Color Bronze = Color.Hex("#A8793A");
    private static readonly TypingPace StoryPace = new(.011f, .16f, .06f, RestsAtLineBreaks: false);

    private Screen screen = null!;
    private FadeCanvasGroup backgroundPurpleForTransition = null!,
        eventTextFadeCanvasGroup = null!;
    private SceneObject eventSpriteSceneObjectHolder = null!;
    private Label eventNameText = null!,
        eventText = null!;
    private Typewriter eventTextAnimatorPlayer = null!;
    private LayoutElement roomForOptions = null!;
    private EventButton[] buttons = [];

    private void Build()
    {
        AddBackground();
        screen = Screen.Over("Page", Layers.Event, Object);
        eventSpriteSceneObjectHolder = screen.Around(500, 590, 0, 0).Object;
        screen.PanelPrompts(x: 500, y: 1038).FollowOffers();
        var page = screen.Around(1386, 575, 860, 880).Column(Gaps.Buttons).Aligned(.5f, .5f);
        AddStory(page.Leaf(gap: 0).Sized(height: StoryHeight));
        var options = page.Column(Gaps.Buttons);
        roomForOptions = options.Object.Add<LayoutElement>();
        // NextButton takes the first of these that is switched off and throws when all are on, so
        // a page can hold five options or rewards at most.
        buttons = [.. Enumerable.Range(0, MostOptions).Select(_ => EventButton.AddToPage(options))];
        var edits = PoolEditChannels.Current;
        // The picture is looked up when the event is raised, not now, because it changes with the
        // event shown and may be missing.
        Object
            .When(GameStateManager.Instance.EndOfBattleState.OnEnteredMap, Store)
            .When(MapChannels.Current.OnAfterRewardFadeInCanvasAndUpdateEventsPanel, OnAfterRewardFadeInCanvasAndUpdateEventsPanel)
            .When(edits.OnUpdateUpdateEventDescriptionAndButtonsNotInstantly, OnUpdateUpdateEventDescriptionAndButtonsNotInstantly)
            .When(edits.OnEventButtonClick, OnEventButtonClick)
            .When(edits.OnBackToEventButtonPressed, StartOver)
            .When(CompanionChannels.Current.OnCompanionPreviewBackButtonPressed, OnCompanionPreviewBackButtonPressed)
            .When(EventChannels.Current.OnDisableFalseProphecyImage, () => Picture?.OnDisableFalseProphecyImage())
            .When(EventChannels.Current.OnDisableTinkeringLabGlow, () => Picture?.OnDisableTinkeringLabGlow());
    }

    /// <summary>Parchment and options stand in the middle of the window, and stay there when later pages have fewer options.</summary>
    private void KeepRoomForOptions()
    {
        // The old minimum must go before measuring, or the room could grow but never shrink from
        // event to event. The options must be filled by then, since their texts set their heights:
        // 108 and 72 reserve 180 and the gap between them.
        roomForOptions.MinHeight = null;
        roomForOptions.MinHeight = Layout.Measure((RectTransform)roomForOptions.Transform, Axis.Vertical).Preferred;
    }

    private void AddBackground()
    {
        // Apart from the page's screen, so that it can stay while the page fades out;
        // ShowBackground decides that from keepsBackground.
        var sky = Widgets.NewScreen("Background", Layers.EventBackground, Object);
        sky.NewCover("Night").Add<Plain>(static plain => plain.Color = Purple);
        sky.NewPicture("title/stars").Pivoted();
        sky.NewPicture("title/chart", -460, -60).SetAlpha(.55f);
        backgroundPurpleForTransition = AddFade(sky, Motions.Panel);
    }

    private void AddStory(Box leaf)
    {
        leaf.Object.Get<VerticalLayout>()!.Padding = new(Gaps.Padding + 8, Gaps.Buttons, Gaps.Padding, Gaps.Buttons);
        eventNameText = leaf.Value(size: TextSizes.Title).Bold().Sized(height: 72);
        leaf.Picture("interface/rule").Color = Bronze;
        eventText = leaf.Value(size: DefaultEventTextSize).Left().Sized(height: 200);
        eventTextAnimatorPlayer = AddTypewriter(eventText, StoryPace);
        // Only the story's text fades when the page turns; name and rule stay.
        eventTextFadeCanvasGroup = AddFade(eventText.Object, EventButton.TextsUpdateFadeOutDuration);
    }

    /// <summary>
    /// Typing waits for Play, so that a page can be filled first and its texts started together.
    /// </summary>
    internal static Typewriter AddTypewriter(Label label, TypingPace pace) =>
        label.Object.Add<Typewriter>(typewriter =>
        {
            typewriter.Pacing = pace;
            typewriter.StartsByItself = false;
        });

    /// <summary>
    /// An option that is fading out takes no second press. The seconds are only the default; a call
    /// to Fade may override them.
    /// </summary>
    internal static FadeCanvasGroup AddFade(SceneObject thing, float seconds) =>
        thing.Add<FadeCanvasGroup>(fade =>
        {
            fade.StartFadeCanvasEnabledAndWithFullAlpha = true;
            fade.DisableInteractionDuringFadeOut = true;
            fade.FadeDefaultDurationOverride = seconds;
        });
}
