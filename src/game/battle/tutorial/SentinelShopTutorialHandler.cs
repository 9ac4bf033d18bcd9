/*
 * Plays three spoken lines, each with its own place for the light. Initialize has to come before
 * Start, which needs both the speaker and the panel. Start queues the lines and borrows Zavez's
 * bubble for the lesson's canvas; from then on each line's end moves the light, and the light's
 * arrival plays the next line. After the third, the veil lifts and End gives back what was
 * borrowed, records that the lesson was shown and destroys the object.
 */
namespace Ondrel;

/// <summary>In the first sentinel shop, Zavez tells what sentinels are, how they break and where their dice are seen.</summary>
public sealed class SentinelShopTutorialHandler : SpokenLesson
{
    /// <summary>
    /// Circles are fitted for .2, so at 2.2 the light is sqrt(2.2 / .2), about 3.3 times too wide,
    /// and the veil has about three quarters of its darkness. Lifted lies far above 8, where the
    /// veil switches off, so the screen is clear well before that fade ends.
    /// </summary>
    private const float NotYetShown = 2.2f,
        Pointing = .2f,
        Lifted = 50,
        DelayToHighlight = .5f;

    private InjectedUnitDialogueGetter zavezInjectedUnitDialogueGetter = null!;
    private SentinelShopPanel sentinelShopPanel = null!;
    private SceneObject? shopCanvas;
    private Screen focus = null!;
    private bool isTellingOfDice;

    public static Template Template { get; } =
        new(nameof(SentinelShopTutorialHandler), static thing => thing.Add<SentinelShopTutorialHandler>());

    protected override Vector2 HintPlace => new(560, 400);

    private UnitDialogue Zavez => zavezInjectedUnitDialogueGetter.UnitDialogue!;

    private IEnumerable<CompanionRewardInstance> Cards => sentinelShopPanel.NewCompanionRewardInstances;

    /// <summary>
    /// Measured afresh at each use, since cards may move. The shop must offer at least one card:
    /// Union throws on none, as does Cards.First().
    /// </summary>
    private Rect Sentinels => Union(Cards.Select(static card => card.Object.GetLabelledOutline()));

    /// <summary>A pad doesn't press the button itself, but the one that its prompt shows.</summary>
    private SceneObject ShowDiceButton =>
        sentinelShopPanel.SwitchBetweenDiceCompanionButton switch
        {
            { Prompts: { } prompts } when Input.IsJoystickBeingUsed => prompts.Object,
            var button => button.Object,
        };

    public void Initialize(UnitDialogue zavezUnitDialogue, SentinelShopPanel sentinelShopPanel)
    {
        this.sentinelShopPanel = sentinelShopPanel;
        zavezInjectedUnitDialogueGetter = Object.Add<InjectedUnitDialogueGetter>();
        zavezInjectedUnitDialogueGetter.Initialize(zavezUnitDialogue);
    }

    public void HighlightSentinels()
    {
        // Start has placed the light already, but the outlines are measured again after the delay,
        // before the light narrows.
        PointAt(Sentinels, Pointing);
        HighLightAnimation(Threshold, Pointing, PlayNextDialogue);
    }

    /// <summary>
    /// Runs while the first line is spoken, so it has no callback that would play another.
    /// </summary>
    public void HighlightSentinelsButton() =>
        MoveLightsTo(
            Sentinels,
            BattleReferences.Instance.CompanionPreviewButton.Value!.Object.GetDrawnOutline(),
            Pointing,
            afterHighlightAction: null
        );

    public void FirstDialogueSequenceEnded()
    {
        var card = Cards.First().Object;
        // A card without a gauge leaves the light on all the cards, and the dialogue still goes
        // on.
        MoveLightTo(card.GetBelow<CompanionCorruptionGauge>()?.Object.GetDrawnOutline() ?? Sentinels, Pointing, PlayNextDialogue);
    }

    public void SecondDialogueSequenceEnded()
    {
        // Set before the light arrives, so the button can be tried while the light is still
        // gliding.
        isTellingOfDice = true;
        MoveLightTo(ShowDiceButton.GetDrawnOutline(), Pointing, PlayNextDialogue);
    }

    public void ThirdDialogueSequenceEnded()
    {
        isTellingOfDice = false;
        if (Input.IsJoystickBeingUsed)
            MoveLightTo(ShowDiceButton.GetDrawnOutline(), Pointing, afterHighlightAction: null);
        HighLightAnimation(Threshold, Lifted, End);
    }

    protected override void Start()
    {
        if (Input.IsJoystickBeingUsed)
            PromptChannels.Current.OnMovedToNewZoomableInstanceShopReward.Raise(Cards.First().Zoom);
        focus = TakeFocus();
        shopCanvas = Zavez.DialogueBoxCanvas;
        Zavez.DialogueBoxCanvas = SpeechCanvas;
        DialogueHandler.SetDialoguesAndResetIndexes([
            new([zavezInjectedUnitDialogueGetter.Says("SentinelLessonSentinels")], FirstDialogueSequenceEnded)
            {
                MeanwhileSceneActions = [HighlightSentinelsButton],
            },
            new([zavezInjectedUnitDialogueGetter.Says("SentinelLessonBreaking")], SecondDialogueSequenceEnded),
            new([zavezInjectedUnitDialogueGetter.Says("SentinelLessonDice")], ThirdDialogueSequenceEnded),
        ]);
        // Any press goes on to the next line, so the handler gets the same test that Step uses, to
        // tell apart a press meant for the dice button.
        DialogueHandler.IsPressTaken = IsAskedForDice;
        SetHighlight(Threshold, NotYetShown);
        PointAt(Sentinels, Pointing);
        this.Invoke(DelayToHighlight, HighlightSentinels);
    }

    /// <summary>The shop doesn't hear the player yet, but whoever is told of the button that shows the dice can try it.</summary>
    protected override void Step()
    {
        if (!IsAskedForDice())
            return;
        sentinelShopPanel.SwitchBetweenDiceCompanionButton.PressButton();
        MoveLightTo(Sentinels, Pointing, afterHighlightAction: null);
    }

    /// <summary>
    /// A pad counts on the button's release and not during a pause; a mouse counts on the press,
    /// and only inside the button's outline.
    /// </summary>
    private bool IsAskedForDice() =>
        isTellingOfDice
        && (
            Input.IsJoystickBeingUsed
                ? !Input.IsPaused && Input.GetPlayButtonUp()
                : World.Devices.WasPressed(MouseButton.Left)
                    && ShowDiceButton.GetOutline().Contains(World.Devices.MousePoint.ConvertToVector2())
        );

    private void End()
    {
        // The speech canvas was made for this lesson's object, so Zavez gets the shop's canvas
        // back before that object is destroyed.
        Zavez.DialogueBoxCanvas = shopCanvas;
        focus.Hide();
        Input.Lead<SentinelShopJoystickInput>(lead => lead.Initialize(sentinelShopPanel));
        PlayerData.Instance.SentinelShopTutorialShowed = true;
        SaveSystem.Instance.SentinelShopTutorialShowed.Save(value: true);
        Object.Destroy();
    }
}
