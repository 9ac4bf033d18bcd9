/*
 * Runs the offer of sentinels from the moment it is drawn until the game goes on after the battle.
 * Build lays out the screen once and hooks the handlers to the channels and buttons. A drawn offer
 * opens the screen and fills the row of cards. Confirming only closes the screen; the reward ends
 * when the chosen sentinel has been positioned, while skipping ends it at once. If the player
 * backs out of replacing a sentinel, the same cards are shown again.
 */
namespace Ondrel;

/// <summary>The screen on which the player takes one sentinel of an offer, or none.</summary>
public sealed class CompanionRewardPanel : Component
{
    public const int Slots = 3;

    private const float SecondsToGoOn = .5f;

    private Screen screen = null!;
    private CompanionCardRow row = null!;
    private LocalizedLabel confirmText = null!;

    /// <summary>Whose offer lies on the panel.</summary>
    public CompanionReward? CurrentCompanionReward { get; set; }

    /// <summary>For developers: shown in place of whatever was drawn.</summary>
    public IReadOnlyList<RuntimeCompanion>? DebugRuntimeCompanions { get; set; }

    public SwitchBetweenDiceCompanionButton SwitchBetweenDiceCompanionButton => row.Switch;

    public RewardButtons Buttons { get; private set; } = null!;

    /// <summary>The cards that hold a sentinel.</summary>
    public IEnumerable<CompanionRewardInstance> Cards => row.Shown;

    public bool IsOpen => screen.IsOpen;

    private static RewardChannels Channels => RewardChannels.Current;

    public static CompanionRewardPanel Create()
    {
        var screen = RewardPanels.NewCardScreen(nameof(CompanionRewardPanel), out _);
        var panel = screen.Object.Add<CompanionRewardPanel>();
        // Build reads the screen, so it has to be set before that call.
        panel.screen = screen;
        panel.Build();
        return panel;
    }

    public void OnRuntimeCompanionRewardsGenerated(List<RuntimeCompanion> runtimeCompanions)
    {
        var offer = DebugRuntimeCompanions ?? runtimeCompanions;
        // With nothing to offer, the reward still ends and the game goes on, without the screen
        // ever opening; otherwise the run would wait here for a press.
        if (offer.Count == 0)
        {
            SetEndRewardVariables();
            GoOn();
            return;
        }
        CompanionsListsList.Instance.SentinelsDiscovered(runtimeCompanions.Select(static companion => companion.CompanionData));
        Show();
        Buttons.CheckIfShuffleOmenActive();
        // The offered level is the sentinel's own, so the card opens unshaded. With a sentinel at
        // level 1, paging to 2 shades the card as a preview, and pressing it pages back to 1.
        row.Show(offer, static (card, companion) => card.InitializeCompanionReward(companion, companion.CompanionLevel));
        InputManager.Instance.Lead<CompanionRewardJoystickInput>(lead => lead.Initialize(this));
        GameStateManager.Instance.SetPlayerRewardStateState();
    }

    /// <summary>The chosen card has heard the same press, and has sent its sentinel on its way.</summary>
    public void OnConfirmCompanionRewardButtonPressed() => OnHideCompanionRewardPanel();

    public void OnHideCompanionRewardPanel()
    {
        Channels.OnEndedCompanionRewardPanel.Raise();
        // Turning the cards back to their sentinels also stores the spawned 3D dice, which would
        // otherwise outlast the view.
        foreach (var card in Cards)
            card.ToggleDiceAndCompanion(showsDie: false);
        ToggleCompanionRewardCanvas(toggle: false);
    }

    public void OnNewCompanionRewardChosenPositioned()
    {
        // The reward ends here and not on the confirm, because until the sentinel has its place
        // the player can still return to the offer.
        SetEndRewardVariables();
        GoOn(isDelayed: MapHandler.Instance.BossBattle);
    }

    public void OnSkipCompanionRewardButtonPressed()
    {
        Debug.Log("-----------------COMPANION REWARD PANEL OnSkipRewardButtonPressed-----------------");
        SetEndRewardVariables();
        OnHideCompanionRewardPanel();
        // Waits half a second unless reward animations are disabled; then the state changes at
        // once.
        GoOn(isDelayed: !GameplayHandler.Instance.DisableRewardsAnimation);
    }

    public void OnShuffleRewardButtonPressed() => CurrentCompanionReward?.Shuffle();

    /// <summary>The player wants to give up neither sentinel: the same offer comes back.</summary>
    public void BackFromChooseSentinelToBeReplacedPanelPressed()
    {
        // The cards are not filled again, so they keep their sentinels and the levels paged to.
        Show();
        InputManager.Instance.Lead<CompanionRewardJoystickInput>(lead => lead.Initialize(this));
    }

    public void ToggleCompanionRewardCanvas(bool toggle) => screen.Fade.Fade(toggle);

    /// <summary>Taken or not, an offer counts towards the level of later ones.</summary>
    public void SetEndRewardVariables()
    {
        PlayerData.Instance.SentinelShopOrRewardVisited();
        Buttons.EndReward();
        Buttons.DisableConfirmButtonInteractions();
    }

    private void GoOn(bool isDelayed = false)
    {
        if (isDelayed)
            this.Invoke(SecondsToGoOn, GameStateManager.Instance.SetEndOfBattleStateWithQueueLockFalse);
        else
            GameStateManager.Instance.SetEndOfBattleStateWithQueueLockFalse();
    }

    /// <summary>
    /// Shared by a new offer and one that comes back, so it leaves the filling of the cards to the
    /// caller.
    /// </summary>
    private void Show()
    {
        Channels.OnInitializedCompanionRewardPanel.Raise();
        // The switch notifies its followers even if its state stays the same; a card turns only if
        // its view differs.
        SwitchBetweenDiceCompanionButton.SetToShowDice();
        confirmText.Key = CompanionReward.ConfirmKey;
        Buttons.BeginOffer();
        ToggleCompanionRewardCanvas(toggle: true);
    }

    private void Build()
    {
        screen.Heading("ChooseSentinel", RewardPanels.MiddleOfCards);
        // Prompts for keys and pads need the middle for themselves.
        var middle = InputManager.Instance.IsJoystickBeingUsed ? null : screen.Around(960, 1028, 660, 64).Row(32);
        row = new(screen, RewardPanels.MiddleOfCards, Slots, middle);
        foreach (var card in row.Cards)
            CompanionRewardButton.AddTo(card);
        // Has to come before the label lookup and the click handlers below, which all reach
        // through Buttons.
        Buttons = RewardButtons.Add(screen, shufflePlace: middle);
        confirmText = Buttons.Confirm.Object.GetBelow<LocalizedLabel>(withInactive: true)!;
        screen.PanelPrompts(x: 910, turn: row.Switch).FollowOffers();
        var sentinels = CompanionChannels.Current;
        Object
            .When(Channels.OnRuntimeCompanionRewardsGenerated, OnRuntimeCompanionRewardsGenerated)
            .When(sentinels.OnNewCompanionRewardChosenPositioned, OnNewCompanionRewardChosenPositioned)
            .When(sentinels.OnBackFromChooseSentinelToBeReplaced, BackFromChooseSentinelToBeReplacedPanelPressed)
            .When(Buttons.Confirm.OnClick, OnConfirmCompanionRewardButtonPressed)
            .When(Buttons.Skip.OnClick, OnSkipCompanionRewardButtonPressed)
            .When(Buttons.Shuffle.OnClick, OnShuffleRewardButtonPressed);
    }
}
