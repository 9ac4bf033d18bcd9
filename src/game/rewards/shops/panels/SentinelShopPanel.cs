/*
 * Runs two pages of sentinel cards, of which one is shown at a time. The first Initialize switches
 * to the page of new sentinels, draws them and starts either the tutorial or the joystick input; a
 * later one reopens the shop with its stock. Upgrade cards are set up only when their page is
 * opened, from the player's sentinels at that moment. Cards can show a sentinel or its dice, so
 * each change of page, stock or visibility also has to store or spawn the 3D dice and bring the
 * view switch in line.
 */
namespace Ondrel;

/// <summary>Sells new sentinels on one page, and upgrades of the player's own on the other.</summary>
public sealed class SentinelShopPanel : ShopPanel
{
    /// <summary>
    /// The latest draw, handed to the next one as the previous result. It is emptied when the shop
    /// is first initialized.
    /// </summary>
    private List<RuntimeCompanion> stock = [];
    /// <summary>
    /// While false, the next switch to the upgrade page sets up its cards anew, even where sentinel
    /// and level are unchanged.
    /// </summary>
    private bool sentinelUpgradeInitialized;

    public IReadOnlyList<CompanionRewardInstance> NewCompanionRewardInstances { get; set; } = [];

    /// <summary>One for each of the player's places.</summary>
    public IReadOnlyList<CompanionRewardInstance> CompanionUpgradeRewardInstances { get; set; } = [];

    public SwitchBetweenDiceCompanionButton SwitchBetweenDiceCompanionButton { get; set; } = null!;

    public SwitchBetweenSentinelUpgradeAndNewSentinelButton SwitchBetweenSentinelUpgradeAndNewSentinelButton { get; set; } = null!;

    public UnitDialogue ZavezUnitDialogue { get; set; } = null!;

    /// <summary>Of the new sentinels that still lie in a shop to which the player can go back, if the map is asked about that one.</summary>
    public static int? LevelInOpenShop =>
        MapManager.InstanceOrNull is { IsLastPlacePointedAt: true }
        && World.Current.Scenes.FindFirst<SentinelShopPanel>(withInactive: true) is { Initialized: true } shop
            ? shop.NewCompanionRewardInstances.Min(static card => card.OfferedLevel)
            : null;

    private static CompanionReward CompanionReward => CompanionReward.Instance;

    private static List<RuntimeCompanion> OwnSentinels => CurrentCompanions.Instance.RuntimeCompanions;

    /// <summary>
    /// The button holds this state and the panel keeps no copy, so the two can't disagree.
    /// </summary>
    private bool AreUpgradesShown
    {
        get => SwitchBetweenSentinelUpgradeAndNewSentinelButton.AreUpgradesShown;
        set => SwitchBetweenSentinelUpgradeAndNewSentinelButton.AreUpgradesShown = value;
    }

    private SentinelShop SentinelShop => (SentinelShop)GenericShop;

    public override void Initialize(GenericShop genericShop)
    {
        if (Initialized)
        {
            // Waits a frame, so that the dice are spawned after the screen has been opened below.
            this.InvokeAfterFrame(() => Toggle3DDiceSpawned(value: true));
            InitializeJoystick();
            Screen.Open();
            return;
        }
        sentinelUpgradeInitialized = false;
        base.Initialize(genericShop);
        // Added only on first initialization, so reopening the shop does not register the visit a
        // second time.
        MapHandler.Instance.AddOnLastShopNodeExit(CountVisit);
        // The page first: cards that lie on a hidden one can't set their sentinels up.
        if (AreUpgradesShown)
            SwitchToNewSentinel();
        stock = [];
        // The first stock takes the same path as a shuffle, which also resets the view switch.
        OnShuffleRandomShopItems();
        if (PlayerData.Instance.SentinelShopTutorialShowed)
            InitializeJoystick();
        else
            SentinelShopTutorialHandler.Template.Create().Get<SentinelShopTutorialHandler>()!.Initialize(ZavezUnitDialogue, this);
    }

    public void InitializeJoystick() =>
        this.InvokeAfterFrame(() => InputManager.Lead<SentinelShopJoystickInput>(lead => lead.Initialize(this)));

    public void PopulateSentinels() =>
        Draw(() =>
        {
            // The field is read as the previous draw before the assignment replaces it.
            stock = CompanionReward.GetRuntimeCompanions(NewCompanionRewardInstances.Count, stock);
            // Only kinds not yet discovered are reported, so those already known are left as they
            // are.
            CompanionsListsList.Instance.SentinelsDiscovered(
                stock
                    .Select(static sentinel => sentinel.CompanionData)
                    .Where(static kind => kind.CompendiumItemState == CompendiumItemState.Undiscovered)
            );
            foreach (var (i, card) in NewCompanionRewardInstances.Index())
                Lay(card, stock.ElementAtOrDefault(i));
        });

    public override void OnShuffleRandomShopItems()
    {
        PopulateSentinels();
        // Lay turns the filled cards to their sentinel, so the switch must now offer the dice.
        SwitchBetweenDiceCompanionButton.SetToShowDice();
    }

    public override void OnCloseShopButtonPressed()
    {
        // Covers both pages, whichever of them is shown.
        foreach (var card in NewCompanionRewardInstances.Concat(CompanionUpgradeRewardInstances))
            card.StoreDice3DSpawned();
        base.OnCloseShopButtonPressed();
    }

    /// <summary>With both places taken, nothing is paid until the player has chosen who leaves.</summary>
    public void NewCompanionBought(Action afterCompanionBoughtAction)
    {
        if (CurrentCompanions.Instance.IsFull)
            CompanionChannels.Current.OnSetBuyingSentinel.Raise(afterCompanionBoughtAction);
        else
            afterCompanionBoughtAction();
    }

    public void OnSwitchBetweenSentinelUpgradeAndNewSentinelButtonPressed()
    {
        if (AreUpgradesShown)
            SwitchToNewSentinel();
        else
            SwitchToSentinelUpgrade();
    }

    public void SwitchToNewSentinel()
    {
        // Set before the cards change, because Toggle3DDiceSpawned picks its page by this state.
        AreUpgradesShown = false;
        ShowPage(NewCompanionRewardInstances, CompanionUpgradeRewardInstances);
        foreach (var card in NewCompanionRewardInstances)
        {
            card.ShowAgain();
            // An upgrade bought on the other page may have left too few star shards for these
            // offers.
            card.ShopItemInstance!.SetShopItemCostText();
        }
        // The last card still for sale stands for the page. If all are sold out, the switch falls
        // back to offering the dice.
        FollowWithViewSwitch(NewCompanionRewardInstances.LastOrDefault(static card => !card.IsSoldOut));
    }

    public void SwitchToSentinelUpgrade()
    {
        AreUpgradesShown = true;
        ShowPage(CompanionUpgradeRewardInstances, NewCompanionRewardInstances);
        CompanionRewardInstance? lastSetUp = null;
        foreach (var (i, card) in CompanionUpgradeRewardInstances.Index())
        {
            // Card and sentinel are matched by position. With one sentinel and two cards, the
            // second card gets null and its gap text tells of the free place.
            var own = OwnSentinels.ElementAtOrDefault(i);
            card.SentinelUpgradeShopItemInstance!.GapText.Text = DescribeGap(own);
            // Holds for a free place as well as for a sentinel without a next level. Both cards
            // are withdrawn, which uncovers the text set above.
            if (own is not { NextLevel: { } level } sentinel)
            {
                card.Withdraw();
                continue;
            }
            // Done on each switch, so the price and the bought mark are fresh even when the card
            // itself is kept.
            card.SentinelUpgradeShopItemInstance.Initialize(SentinelShop.SentinelUpgradeShopItem, sentinel);
            // On the way back from the other page, the player finds the card as it was.
            if (!sentinelUpgradeInitialized || sentinel != card.RuntimeCompanion || level != card.OfferedLevel)
                card.InitializeCompanionReward(sentinel, level);
            card.ShowAgain();
            lastSetUp = card;
        }
        FollowWithViewSwitch(lastSetUp);
        sentinelUpgradeInitialized = true;
    }

    /// <summary>The player watches a sentinel arrive or grow.</summary>
    public void OnHideSentinelShopPanel()
    {
        // Has to act on the page that is still shown. OnShowShopPanel spawns the dice of that page
        // again.
        Toggle3DDiceSpawned(value: false);
        Screen.Close();
        // The sentinels may have changed by the time the player returns, so the cards must not be
        // taken as up to date.
        sentinelUpgradeInitialized = false;
    }

    public void OnShowShopPanel()
    {
        Screen.Open();
        InputManager.Lead<SentinelShopJoystickInput>(static lead => lead.EnableShopJoystickInput());
        Toggle3DDiceSpawned(value: true);
    }

    public void Toggle3DDiceSpawned(bool value)
    {
        var page = AreUpgradesShown ? CompanionUpgradeRewardInstances : NewCompanionRewardInstances;
        // Cards that show their sentinel are passed over, since only the dice view has 3D dice to
        // spawn or store.
        foreach (var card in page.Where(static card => !card.ShowingCompanion))
        {
            if (value)
                card.Spawn3DDice(CompendiumItemState.Discovered);
            else
                card.StoreDice3DSpawned();
        }
    }

    protected override void Wake()
    {
        base.Wake();
        // The view switch's method is bound here, so that button must be assigned before Wake
        // runs.
        Object
            .When(CompanionChannels.Current.OnHideSentinelShopPanel, OnHideSentinelShopPanel)
            .When(CompanionChannels.Current.OnHideSentinelShopPanel, SwitchBetweenDiceCompanionButton.SetToShowDice)
            .When(CompanionChannels.Current.OnShowShopPanel, OnShowShopPanel)
            .When(
                ShopChannels.Current.OnSwitchBetweenSentinelUpgradeAndNewSentinelButtonPressed,
                OnSwitchBetweenSentinelUpgradeAndNewSentinelButtonPressed
            );
    }

    /// <summary>Later sentinels come at a higher level, but not those of this shop when it is entered again.</summary>
    private static void CountVisit()
    {
        // Count first, then save, so that the saved value includes this visit.
        PlayerData.Instance.SentinelShopOrRewardVisited();
        SaveSystem.Instance.SaveSentinelShopRewardTimesVisitedSaveString();
    }

    /// <summary>Where a sentinel has the place, there is a gap only once it can't rise any further.</summary>
    private static string DescribeGap(RuntimeCompanion? own)
    {
        var texts = LocalizationManager.Instance;
        return own is null
            ? texts.GetLocalizedString("RoomForSentinel")
            : $"{own.CompanionData.GetLocalizedCompanionName().Bold()}\n{texts.GetLocalizedString("SentinelAtTop")}";
    }

    private static void ShowPage(IReadOnlyList<CompanionRewardInstance> shown, IReadOnlyList<CompanionRewardInstance> hidden)
    {
        // The old page is cleared before the new one appears. Each card resets its button and
        // stores its dice while it is still active, and is only then switched off.
        foreach (var card in hidden)
        {
            card.Object.Get<RewardButton>()!.OnSwitchBetweenSentinelUpgradeAndNewSentinelButtonPressed();
            card.StoreDice3DSpawned();
            card.Object.SetActive(false);
        }
        foreach (var card in shown)
            card.Object.SetActive(true);
    }

    private void Lay(CompanionRewardInstance card, RuntimeCompanion? sentinel)
    {
        // Dice of the sentinel that lay here before must be put away before the card is given
        // another one.
        card.StoreDice3DSpawned();
        if (sentinel is null)
        {
            // Clears the shop item, so the card counts as sold out and SetShopItemCostText skips
            // it.
            card.ShopItemInstance!.LeaveEmpty();
            card.Withdraw();
            return;
        }
        ((NewSentinelShopItemInstance)card.ShopItemInstance!).Initialize(SentinelShop.SentinelShopItem, sentinel);
        // Price and card both go by the sentinel's own level, fixed when it was drawn, and so stay
        // in step.
        card.InitializeCompanionReward(sentinel, sentinel.CompanionLevel);
        card.ToggleDiceAndCompanion(showsDie: false);
    }

    private void FollowWithViewSwitch(CompanionRewardInstance? card)
    {
        // The switch offers the opposite of what the card shows. No card at all is treated like
        // one that shows its sentinel.
        if (card is { ShowingCompanion: false })
            SwitchBetweenDiceCompanionButton.SetToShowSentinel();
        else
            SwitchBetweenDiceCompanionButton.SetToShowDice();
    }
}
