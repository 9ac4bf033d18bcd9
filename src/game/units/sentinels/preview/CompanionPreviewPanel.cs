/*
 * Lays out the run's sentinels on a row of cards, to look at or to choose from. Channel events,
 * connected in Build, open the panel with a type, and that type decides the title, the prompts,
 * the buttons and what a chosen card does. Confirm lets the cards act and then raises an event,
 * which closes the panel or, for upgrades, offers the next one. Closing goes through the hide
 * event, and Add must have built the panel before any of this works.
 */
using static Ondrel.InputStringEnum;

namespace Ondrel;

/// <summary>Why the run's own sentinels are laid out. The player may back out of the first three.</summary>
public enum CompanionPreviewType
{
    /// <summary>
    /// The order matters: IsBackAllowed compares with DUPLICATESENTINEL, so a type placed after it
    /// is one that the player cannot back out of.
    /// </summary>
    PREVIEW,
    CHANGESENTINEL,
    DUPLICATESENTINEL,
    ADDSTARTINGEFFECT,
    MAXUPGRADE,
    UPGRADE,
}

/// <summary>The run's sentinels on cards: to be looked at, or for the player to choose one of them.</summary>
public sealed class CompanionPreviewPanel : ReferenceSingleton<CompanionPreviewPanel>
{
    /// <summary>
    /// One for each card of the row, in the same order; filled once in Build and reset at each
    /// opening.
    /// </summary>
    private readonly List<CompanionPreviewRewardButton> buttons = [];
    private Screen screen = null!;
    private CompanionCardRow row = null!;
    private Label titleText = null!;

    /// <summary>What keys and pads can do: while looking, while choosing, and while having to choose.</summary>
    private DicePanelShopRewardsJoystickKeyboardGlyphPanel prompts = null!;

    public CompanionPreviewType CompanionPreviewType { get; private set; }

    /// <summary>For how many upgrades of a reward the player has still to choose a sentinel.</summary>
    public int CompanionUpgradeAmount { get; private set; }

    /// <summary>The cards that hold a sentinel, from left to right.</summary>
    public IEnumerable<CompanionRewardInstance> CompanionRewardInstances => row.Shown;

    public Button BackButton { get; private set; } = null!;

    public Button ConfirmButton { get; private set; } = null!;

    public SwitchBetweenDiceCompanionButton SwitchBetweenDiceCompanionButton => row.Switch;

    public bool IsOpened => screen.IsOpen;

    public bool IsBackAllowed => CompanionPreviewType <= CompanionPreviewType.DUPLICATESENTINEL;

    private static CompanionChannels Channels => CompanionChannels.Current;

    /// <summary>
    /// The screen is handed over while the component is being added, because Build already needs
    /// it.
    /// </summary>
    public static CompanionPreviewPanel Add()
    {
        var screen = Screen.Over(nameof(CompanionPreviewPanel), Layers.DicePool);
        ChartSky.Add(screen);
        var panel = screen.Object.Add<CompanionPreviewPanel>(panel => panel.screen = screen);
        panel.Build();
        return panel;
    }

    /// <summary>
    /// A type without a line of its own gets the upgrade title.
    /// </summary>
    public static string GetTitleID(CompanionPreviewType type) =>
        type switch
        {
            CompanionPreviewType.PREVIEW => "YourSentinels",
            CompanionPreviewType.CHANGESENTINEL => "ChooseSentinelToReplace",
            CompanionPreviewType.DUPLICATESENTINEL => "ChooseSentinelToDuplicate",
            CompanionPreviewType.ADDSTARTINGEFFECT => "ChooseSentinelToGainEffect",
            CompanionPreviewType.MAXUPGRADE => "ChooseSentinelToMaxUpgrade",
            _ => "ChooseSentinelToUpgrade",
        };

    /// <summary>
    /// The type is stored first, for IsBackAllowed and ShowCards read it. The input takes the lead
    /// last, because it collects the cards that are shown and the confirm button as they are at
    /// that moment.
    /// </summary>
    public void Initialize(CompanionPreviewType type)
    {
        CompanionPreviewType = type;
        var isLooking = type == CompanionPreviewType.PREVIEW;
        titleText.Object.Get<LocalizedLabel>()!.Key = GetTitleID(type);
        SwitchBetweenDiceCompanionButton.SetToShowDice();
        InputStringEnum[] always = IsBackAllowed ? [CancelBack, ShowDiceOrSentinel] : [ShowDiceOrSentinel];
        prompts.SelectInspectInputStrings = isLooking ? [Inspect, .. always] : [Select, Inspect, .. always];
        prompts.SelectInputStrings = [Select, .. always];
        BackButton.Object.SetActive(IsBackAllowed);
        ConfirmButton.Object.SetActive(!isLooking);
        // Stays off until a card is selected; the handler for pressed reward buttons in Build
        // turns it on.
        ConfirmButton.Interactable = false;
        ToggleCompanionPreviewCanvas(toggle: true);
        ShowCards();
        InputManager.Instance.Lead<CompanionPreviewPanelJoystickInput>(lead =>
            lead.Initialize(this, isPreviewCompanion: isLooking, disableBackButton: !IsBackAllowed)
        );
    }

    /// <summary>While the panel is seen, no key does anything in the battle behind it.</summary>
    public void ToggleCompanionPreviewCanvas(bool toggle)
    {
        // The cards put away their 3D dice before the screen starts to fade out.
        if (!toggle)
            buttons.ForEach(static button => button.CompanionRewardInstance.StoreDice3DSpawned());
        screen.Fade.Fade(toggle);
        GameStateManager.InstanceOrNull?.DisableCurrentStateInput = toggle;
    }

    public void OnInitializeCompanionPreviewPanel()
    {
        // A choice that is open is not given up for a look.
        if (IsOpened)
            return;
        Initialize(CompanionPreviewType.PREVIEW);
        // Set for a look only, after Initialize; the events that open a choice leave it alone, and
        // hiding the panel clears it.
        InputManager.Instance.OpenedUICloseItAction = ShortcutButtonPressedClosePanel;
    }

    /// <summary>
    /// Takes one choice per upgrade. With 2 upgrades the panel opens, the first confirm leaves 1
    /// and opens it again, and the second leaves 0 and closes it. The reward is begun before the
    /// first offer, since that offer may end it at once when no sentinel can be upgraded.
    /// </summary>
    public void OnChooseCompanionUpgrade(int companionUpgradeAmount)
    {
        CompanionUpgradeAmount = companionUpgradeAmount;
        CompanionPanel.Instance.BeginUpgradeReward();
        OfferUpgrade();
    }

    /// <summary>
    /// Runs after the chosen card has acted, so the next offer is made from sentinels that already
    /// have their new level. Types other than UPGRADE are done after one choice.
    /// </summary>
    public void OnConfirmCompanionPreviewButtonPressed()
    {
        if (CompanionPreviewType != CompanionPreviewType.UPGRADE)
        {
            Channels.OnHideCompanionPreviewPanel.Raise();
            return;
        }
        CompanionUpgradeAmount--;
        OfferUpgrade();
    }

    public void OnHideCompanionPreviewPanel()
    {
        // OfferUpgrade raises the hide event even if the panel was never opened, so a closed panel
        // has to ignore it.
        if (!IsOpened)
            return;
        ToggleCompanionPreviewCanvas(toggle: false);
        InputManager.Instance.OpenedUICloseItAction = null;
    }

    /// <summary>
    /// Clicks the back button instead of hiding the panel, so that those who listen for the back
    /// event hear of it. A choice that must be made ignores the shortcut.
    /// </summary>
    public void ShortcutButtonPressedClosePanel()
    {
        if (IsOpened && IsBackAllowed)
            BackButton.Click();
    }

    /// <summary>Upgrades that nobody can take any more are dropped: the player could neither choose nor leave.</summary>
    private void OfferUpgrade()
    {
        if (CompanionUpgradeAmount > 0 && CompanionPanel.Instance.IsAnyCompanionAndCompanionNotMaxLevel())
        {
            Initialize(CompanionPreviewType.UPGRADE);
            return;
        }
        CompanionUpgradeAmount = 0;
        Channels.OnHideCompanionPreviewPanel.Raise();
        this.InvokeAfterFrame(CompanionPanel.Instance.EndUpgradeRewardIfDone);
    }

    private void ShowCards()
    {
        var isUpgrade = CompanionPreviewType == CompanionPreviewType.UPGRADE;
        // Only a single upgrade leaves out sentinels on their highest level. MAXUPGRADE and the
        // other types show all of them.
        var shown = CurrentCompanions.Instance.RuntimeCompanions.FindAll(companion => !(isUpgrade && companion.IsOnMaxLevel));
        // Resetting the buttons drops the selection of the last opening, which would otherwise
        // carry over to another sentinel on the same card.
        buttons.ForEach(button => button.Initialize(CompanionPreviewType));
        row.Show(shown, (card, companion) =>
        {
            // For an upgrade the card shows what the sentinel would become, not what it is. The
            // filter above leaves only those that have a next level.
            card.InitializeCompanionReward(companion, isUpgrade ? companion.NextLevel : companion.CompanionLevel);
            card.ToggleDiceAndCompanion(showsDie: false);
        });
    }

    /// <summary>
    /// The button is switched off first, so a second press cannot apply the choice again. The cards
    /// must act before the event is raised, because for an upgrade the event lays out the cards
    /// anew and clears the selection.
    /// </summary>
    private void Confirm()
    {
        ConfirmButton.Interactable = false;
        buttons.ForEach(static button => button.OnConfirmRewardButtonPressed());
        Channels.OnConfirmCompanionPreviewButtonPressed.Raise();
    }

    /// <summary>
    /// The row comes before the buttons, which are added to its cards, and before the prompts,
    /// which take its switch.
    /// </summary>
    private void Build()
    {
        titleText = screen.Heading(GetTitleID(CompanionPreviewType.PREVIEW));
        RewardPanels.AddReadingColumn(screen);
        row = new(screen, x: 960, CurrentCompanions.MaxCompanions);
        buttons.AddRange(row.Cards.Select(CompanionPreviewRewardButton.AddTo));
        BackButton = screen.BackButton(Channels.OnCompanionPreviewBackButtonPressed.Raise);
        ConfirmButton = screen.At(1592, 990, 280, 72).Button("Confirm", Confirm, isPrimary: true);
        prompts = screen.PanelPrompts(x: 960, turn: row.Switch);
        prompts.FollowSentinels();
        // The handler ignores which button was pressed and looks through the panel's own, so
        // deselecting the only chosen card turns the confirm button off again.
        Object
            .When(RewardChannels.Current.OnRewardButtonPressed, _ =>
                ConfirmButton.Interactable = buttons.Exists(static button => button.Selected)
            )
            .When(Channels.OnInitializeCompanionPreviewPanel, OnInitializeCompanionPreviewPanel)
            .When(Channels.OnChangeCompanion, () => Initialize(CompanionPreviewType.CHANGESENTINEL))
            .When(Channels.OnChooseCompanionToDuplicate, () => Initialize(CompanionPreviewType.DUPLICATESENTINEL))
            .When(Channels.OnChooseCompanionToAddStartingEffect, _ => Initialize(CompanionPreviewType.ADDSTARTINGEFFECT))
            .When(Channels.OnChooseCompanionToMaxUpgrade, () => Initialize(CompanionPreviewType.MAXUPGRADE))
            .When(Channels.OnChooseCompanionUpgrade, OnChooseCompanionUpgrade)
            .When(Channels.OnConfirmCompanionPreviewButtonPressed, OnConfirmCompanionPreviewButtonPressed)
            .When(Channels.OnHideCompanionPreviewPanel, OnHideCompanionPreviewPanel);
    }
}
