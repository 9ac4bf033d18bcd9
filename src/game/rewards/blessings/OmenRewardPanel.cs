/*
 * Carries an offer of blessings from its drawing to the end of the reward. Create builds two
 * layouts once, one of three cards and one of a single card; OnOmenRewardsGenerated fills the
 * fitting one, opens the screen and starts the telescope's turn, and TelescopeAnimationEnded then
 * brings the rules and buttons. A taken blessing arrives through its channel and a skip through
 * the button's click, and both finish in EndRewardState. A shuffle's new cards come in through
 * OnOmenRewardsGenerated again, where Buttons.IsShuffled keeps the open screen from being set up
 * twice.
 */
namespace Ondrel;

/// <summary>The view through the telescope, in which the player takes one blessing of an offer, or none.</summary>
public sealed class OmenRewardPanel : Component
{
    private const string ChooseStarBlessingID = "ChooseStarBlessing",
        ChooseBlackHoleBlessingID = "ChooseBlackHoleBlessing";

    /// <summary>
    /// The slowest card waits 1 second and takes .6 to come out, 1.6 in all, so the buttons that
    /// follow after 1.7 find the cards ready to be selected. Longer delays in Build need a longer
    /// turn here.
    /// </summary>
    private const float SecondsOfTelescope = 1.7f,
        SecondsAfterGain = 2.5f,
        SecondsAfterSkip = 1;

    private const float CardSize = 212,
        SingleCardSize = 300,
        CardDistance = 188;

    /// <summary>From the middle of the card, as a share of its size.</summary>
    private const float NameBelow = .6f;

    /// <summary>What a blessing does stands beside its card. Where no card is, at the upper left, the words of all are explained.</summary>
    private const float LeftOfTelescope = 48,
        RightOfTelescope = 1408,
        RuleWidth = 464,
        TopOfRules = 184,
        HeightOfRules = 790;

    /// <summary>
    /// A longer rule at the left is written smaller, so that the longest explanation has room above it. Those of black holes speak
    /// of fewer words, but are longer themselves.
    /// </summary>
    private const float HighestOfStars = 340,
        HighestOfBlackHoles = 420;

    private const int FramesUntilButtons = 3;

    private Screen screen = null!;
    private Label chooseABlessingText = null!;
    private TelescopeLens lens = null!;
    private SceneObject rules = null!;
    private LayoutGroup belowExplanations = null!;
    private Slot[] threeSlots = [],
        oneSlot = [];
    /// <summary>
    /// Read only when the buttons appear, so it has to be set before TelescopeAnimationEnded.
    /// EndRewardState clears it, or the next offer could not be skipped either.
    /// </summary>
    private bool nonSkippableOmen;

    /// <summary>Whose offer lies on the panel.</summary>
    public OmenReward? CurrentOmenReward { get; set; }

    /// <summary>For developers: shown in place of whatever was drawn.</summary>
    public List<OmenData>? DebugOmenDatas { get; set; }

    public RewardButtons Buttons { get; private set; } = null!;

    public bool IsThreeOmensOptions { get; private set; }

    /// <summary>The cards of the layout in use.</summary>
    public IEnumerable<OmenRewardInstance> Cards => Slots.Select(static slot => slot.Card);

    public bool IsOpen => screen.IsOpen;

    private static RewardChannels Channels => RewardChannels.Current;

    private static bool IsAnimated => !GameplayHandler.Instance.DisableRewardsAnimation;

    /// <summary>
    /// Follows the count that Fill saw last, so whoever reads Slots or Cards must do so after the
    /// filling.
    /// </summary>
    private Slot[] Slots => IsThreeOmensOptions ? threeSlots : oneSlot;

    public static OmenRewardPanel Create()
    {
        var screen = RewardPanels.NewScreen(nameof(OmenRewardPanel), hidesDice: true, out var background);
        background.SetAlpha(1);
        var panel = screen.Object.Add<OmenRewardPanel>();
        panel.screen = screen;
        MenuManagerCanvasGroup.InstanceOrNull?.OmenRewardPanelReference.Set(screen.Content);
        panel.Build();
        return panel;
    }

    public void OnOmenRewardsGenerated(List<OmenData> omenDatas)
    {
        // With nothing to offer, the reward state is entered and at once ended as a skip, so the
        // game still moves on to the end of the battle.
        if (omenDatas.Count == 0)
        {
            GameStateManager.Instance.SetPlayerRewardStateState();
            OnSkipOmenRewardButtonPressed();
            return;
        }
        Channels.OnInitializedOmenRewardPanel.Raise();
        // The replacement comes after the check for an empty offer, so a developer's list must
        // hold at least one blessing: the tier is read from the first.
        omenDatas = DebugOmenDatas ?? omenDatas;
        OmensListsList.Instance.BlessingsDiscovered(omenDatas);
        Fill(omenDatas);
        // After a shuffle the screen is open and its buttons are in use already. Only the cards
        // and rules change; the telescope neither turns again nor gets new constellations.
        if (Buttons.IsShuffled)
            return;
        var isBlackHole = omenDatas[0].OmenTier == OmenTier.BlackHole;
        SetUpButtons();
        screen.Open();
        SetUpTelescope(isBlackHole);
        GameStateManager.Instance.SetPlayerRewardStateState();
        if (IsAnimated)
            SFXHandler.InstanceOrNull?.PlaySFX(
                isBlackHole ? AssetsReference.Asset<SoundEvent>("BlackHolesRevealed") : AssetsReference.Asset<SoundEvent>("StarsRevealed")
            );
    }

    public void OnSkipOmenRewardButtonPressed()
    {
        Debug.Log("-----------------OMEN REWARD PANEL OnSkipRewardButtonPressed-----------------");
        EndRewardState(skip: true);
    }

    public void OnOmenRewardChosen() => EndRewardState(skip: false);

    public void OnNonSkippableOmen() => nonSkippableOmen = true;

    /// <summary>
    /// Confirm is shown here but stays unusable until a card is pressed, since BeginOffer has
    /// locked it. Its appearance also ends the time in which the screen is only watched.
    /// </summary>
    public void TelescopeAnimationEnded()
    {
        rules.SetActive(true);
        Buttons.Confirm.Object.SetActive(true);
        Buttons.Skip.Object.SetActive(!nonSkippableOmen);
        Buttons.CheckIfShuffleOmenActive();
        InputManager.Instance.Lead<BlessingRewardJoystickInput>(lead => lead.Initialize(this));
    }

    public void ShuffleOmenButtonPressed() => CurrentOmenReward?.Shuffle();

    public void EndRewardState(bool skip)
    {
        Channels.OnEndedOmenRewardPanel.Raise();
        Buttons.EndReward();
        nonSkippableOmen = false;
        var clearingReward = MapHandler.Instance.CurrentReward;
        // Without animations the screen stays open if the next reward equals the previous one.
        // With no current reward or no next one this is false, and the screen closes.
        var comesAgain = clearingReward?.GetNextReward() is { } next && next == clearingReward.GetPreviousReward();
        if (IsAnimated || !comesAgain)
            screen.Close();
        // With animations, a gain waits 2.5 seconds if effects are on; a skip, or a gain without
        // effects, waits 1.
        var delay =
            !IsAnimated ? 0
            : !skip && VFXHandler.AreEffectsOn ? SecondsAfterGain
            : SecondsAfterSkip;
        InvokeAlternatives.InvokeNowOrLater(delay, GameStateManager.Instance.SetEndOfBattleStateWithQueueLockFalse);
    }

    /// <summary>A shuffle may find fewer blessings than the first offer had, so each filling chooses its layout.</summary>
    private void Fill(List<OmenData> omenDatas)
    {
        // Three blessings take the large layout. Any other count takes the single card, where Zip
        // stops after the first blessing.
        IsThreeOmensOptions = omenDatas.Count == threeSlots.Length;
        var highest = omenDatas[0].OmenTier == OmenTier.BlackHole ? HighestOfBlackHoles : HighestOfStars;
        // The padding takes 790 - 340 = 450 of the left column for stars and 790 - 420 = 370 for
        // black holes, and the rule gets what remains.
        belowExplanations.Padding = new(0, 0, 0, HeightOfRules - highest);
        // Both layouts are gone through, so that the one not in use also loses its arrows,
        // constellations and rules.
        foreach (var slot in threeSlots.Concat(oneSlot))
            slot.SetActive(Slots.Contains(slot));
        foreach (var (slot, omen) in Slots.Zip(omenDatas))
        {
            slot.Card.Initialize(omen);
            slot.Rule.InitializeOmenDescription(omen, null);
        }
    }

    private void SetUpButtons()
    {
        Buttons.BeginOffer();
        rules.SetActive(false);
        foreach (var button in (ReadOnlySpan<Button>)[Buttons.Confirm, Buttons.Shuffle, Buttons.Skip])
            button.Object.SetActive(false);
        // TelescopeAnimationEnded is needed without animations too, for nothing else shows the
        // rules and buttons again.
        if (IsAnimated)
            this.Invoke(SecondsOfTelescope, TelescopeAnimationEnded);
        else
            this.InvokeAfterMultipleFrames(FramesUntilButtons, TelescopeAnimationEnded);
    }

    private void SetUpTelescope(bool isBlackHole)
    {
        chooseABlessingText.Object.Get<LocalizedLabel>()!.Key = isBlackHole ? ChooseBlackHoleBlessingID : ChooseStarBlessingID;
        // Both layouts are dressed, for a shuffle may change from one to the other.
        Image[] constellations = [.. threeSlots.Concat(oneSlot).Select(static slot => slot.Constellation)];
        lens.Dress(isBlackHole, constellations);
        lens.Turn(constellations, IsAnimated ? SecondsOfTelescope : 0);
    }

    /// <summary>
    /// The order matters: AddSlot needs the lens, and AddColumn needs the rules' parent, which is
    /// switched as a whole to hide every rule during the turn.
    /// </summary>
    private void Build()
    {
        chooseABlessingText = screen.Heading(ChooseStarBlessingID);
        chooseABlessingText.Object.Add<TooltipObstacle>();
        chooseABlessingText.Object.Add<OfferNumber>();
        lens = TelescopeLens.Add(screen.Around(960, 636, 0, 0).Object);
        rules = screen.At(0, 0, 1920, 1080).Object;
        new Box(screen.Content).ReadsAt(LeftOfTelescope, TopOfRules, RuleWidth, HeightOfRules);
        var right = AddColumn(RightOfTelescope);
        // Made ahead of the slots so that the space comes between it and the lower rule, which is
        // added to the same column only in the list below.
        var upperRight = AddRule(right);
        right.Space();
        var left = AddColumn(LeftOfTelescope).Aligned(.5f, 0);
        belowExplanations = left.Object.Get<LayoutGroup>()!;
        // The cards stand a third of a turn apart: at 188 from the middle, 90 degrees gives (0,
        // 188), -30 gives about (163, -94) and -150 about (-163, -94). The two on the right have
        // their rules in the right column, the left one in the left.
        threeSlots =
        [
            AddSlot(degrees: 90, CardDistance, CardSize, revealDelay: .5f, upperRight),
            AddSlot(degrees: -30, CardDistance, CardSize, revealDelay: .75f, AddRule(right)),
            AddSlot(degrees: -150, CardDistance, CardSize, revealDelay: 1, AddRule(left)),
        ];
        var ofSingleCard = AddRule(AddColumn(RightOfTelescope).Aligned(.5f, .5f));
        oneSlot = [AddSlot(degrees: 90, distance: 0, SingleCardSize, revealDelay: .75f, ofSingleCard)];
        // Made before the panel listens to the clicks below, so that the buttons answer first: a
        // shuffle has then set IsShuffled before the new blessings arrive.
        Buttons = RewardButtons.Add(screen);
        screen.IsOnlyWatched = () => !Buttons.Confirm.Object.IsSwitchedOn;
        screen.PanelPrompts(x: 960).FollowOffers();
        // The card raises this while the confirmation is still going round. Waiting a frame lets
        // the other cards hear it before the reward ends.
        screen.Content.When(OmenChannels.Current.OnOmenRewardChosen, _ => this.InvokeAfterFrame(OnOmenRewardChosen));
        Object
            .When(Channels.OnOmenRewardsGenerated, OnOmenRewardsGenerated)
            .When(Channels.OnNonSkippableOmen, OnNonSkippableOmen)
            .When(Buttons.Skip.OnClick, OnSkipOmenRewardButtonPressed)
            .When(Buttons.Shuffle.OnClick, ShuffleOmenButtonPressed);
    }

    private Slot AddSlot(float degrees, float distance, float size, float revealDelay, ActionDescriptionInstance rule)
    {
        var place = TelescopeLens.Towards(degrees) * distance;
        var constellation = lens.Glass.NewPicture("lens/constellation1", place.X, place.Y);
        // The picture is sized for a card of 212, so the single card of 300 enlarges it about 1.42
        // times.
        constellation.Transform.LocalScale = new(size / CardSize);
        var arrow = OmenSlotArrow.Add(lens.Object, TelescopeLens.Radius + 10, degrees);
        var thing = OmenRewardInstance
            .NewTemplate(nameof(OmenRewardInstance), size, card =>
            {
                // The set-up runs after the card has built itself, so Zoomable exists by now.
                card.RevealDelay = revealDelay;
                card.OmenSlotArrow = arrow;
                card.Zoomable.IsDescribed = true;
                card.NameText = card
                    .Object.NewLabel("", 0, -NameBelow * size, size * 1.1f, 56, TextSizes.Button)
                    .Bold()
                    .Inked()
                    .Shrinking();
                card.NameText.VerticalAlign = VerticalAlign.Top;
                card.NameText.Object.Add<TooltipObstacle>();
            })
            .Create(lens.Object);
        ((RectTransform)thing.Transform).AnchoredPosition = place;
        return new(thing.Get<OmenRewardInstance>()!, constellation, rule);
    }

    private Box AddColumn(float x) => new Box(rules).At(x, TopOfRules, RuleWidth, HeightOfRules).Column(Gaps.Buttons);

    private static ActionDescriptionInstance AddRule(Box column)
    {
        var panel = column.Column().On("interface/panel", new(Gaps.Buttons), Widgets.Overhang);
        panel.Object.Add<TooltipObstacle>();
        return ActionDescriptionInstance.AddPlain(
            panel.Object,
            panel.Value(size: TextSizes.Button).Bold().Gold().Left(),
            panel.Value().Left()
        );
    }

    /// <summary>
    /// The arrow, constellation and rule are not children of the card, so they have to be switched
    /// along with it. AddSlot gives each card its arrow, on which SetActive relies.
    /// </summary>
    private sealed record Slot(OmenRewardInstance Card, Image Constellation, ActionDescriptionInstance Rule)
    {
        public void SetActive(bool active)
        {
            Card.Object.SetActive(active);
            Card.OmenSlotArrow!.Object.SetActive(active);
            Constellation.Object.SetActive(active);
            Rule.Object.SetActive(active);
        }
    }
}
