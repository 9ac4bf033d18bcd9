/*
 * Lays out an offer of dice, waits for a choice, a skip or a shuffle, and then passes control back
 * to the game's state manager. DiceReward raises a channel event, which lands in one of two
 * handlers: normal offers get cards from the object pool, epic ones reuse a fixed row. Choice and
 * skip both end in EndRewardState, which keeps the panel open if the same reward comes next and
 * closes it otherwise. EpicDiceReward selects the row that Cards returns, so it has to be set
 * before the cards are used.
 */
namespace Ondrel;

/// <summary>The screen on which the player takes one die of an offer, or none.</summary>
public sealed class DiceRewardPanel : Component
{
    /// <summary>
    /// Sizes both rows of cards and also bounds what DiceReward accepts as content.
    /// </summary>
    public const int Slots = 3;

    public const int StarShardsForSkip = 10;

    /// <summary>The die by which the player learns that some dice are not found in every chapter.</summary>
    private const string ChapterMuteTutorialDiceBaseName = "Starlight";

    /// <summary>
    /// The distance from the middle of one card to the middle of the next.
    /// </summary>
    private const float CardStep = 448,
        CardsY = 560;

    private const int FramesUntilNextSkip = 3;

    /// <summary>
    /// Filled from the front; places beyond the end of the offer are null, and Cards leaves them
    /// out.
    /// </summary>
    private readonly DiceRewardInstance?[] diceRewards = new DiceRewardInstance?[Slots];
    /// <summary>
    /// Made once in Build and only switched on and off afterwards.
    /// </summary>
    private DiceRewardInstance[] epicDiceRewards = [];
    private Screen screen = null!;
    private Plain diceRewardBackgroundImage = null!;
    private Label chooseDieText = null!;
    private SceneObject diceRewardContainer = null!,
        epicDiceRewardContainer = null!;
    /// <summary>
    /// The first is the index of the next entry in FirstChestPicksStrings; it starts from the saved
    /// progress and is then counted on by this panel. The second serves only the log.
    /// </summary>
    private int firstCheckPicksCounter,
        counterDebug;

    /// <summary>Whose offer lies on the panel.</summary>
    public DiceReward? CurrentDiceReward { get; set; }

    /// <summary>For developers: shown in place of whatever was drawn.</summary>
    public IReadOnlyList<Dice>? DebugDiceRewards { get; set; }

    public RewardButtons Buttons { get; private set; } = null!;

    public IReadOnlyList<DiceRewardInstance?> DiceRewards => diceRewards;

    public IReadOnlyList<DiceRewardInstance> EpicDiceRewards => epicDiceRewards;

    public bool EpicDiceReward { get; private set; }

    /// <summary>The cards of the row in use.</summary>
    public IEnumerable<DiceRewardInstance> Cards =>
        (EpicDiceReward ? epicDiceRewards : diceRewards).OfType<DiceRewardInstance>().Where(static card => card.IsActive);

    public bool IsOpen => screen.IsOpen;

    private static RewardChannels Channels => RewardChannels.Current;

    private static RunModifiersManager Modifiers => RunModifiersManager.Instance;

    private static CharacterProgression Progression => PlayerData.Instance.CurrentCharacterProgression;

    private static bool IsDraft => Modifiers.DraftDiceRunModifier is { IsCustomizedOpening: true };

    private static bool IsChapterMuteTutorialDue =>
        MapHandler.Instance.CurrentAreaIndex == 1 && !SaveSystem.Instance.ChapterMuteTutorialShowed.Load();

    /// <summary>
    /// The screen and the background are assigned before Build, which puts everything else on that
    /// screen.
    /// </summary>
    public static DiceRewardPanel Create()
    {
        var screen = RewardPanels.NewCardScreen(nameof(DiceRewardPanel), out var background);
        var panel = screen.Object.Add<DiceRewardPanel>();
        panel.screen = screen;
        MenuManagerCanvasGroup.InstanceOrNull?.DiceRewardCanvasReference.Set(screen.Content);
        panel.diceRewardBackgroundImage = background;
        panel.Build();
        return panel;
    }

    public void OnDiceRewardsGenerated(List<Dice> diceList)
    {
        // Forced dice go in before the count is checked, so a first pick can still fill an offer
        // for which nothing was drawn.
        diceList = PutInForcedDice(diceList);
        if (diceList.Count == 0)
        {
            EndWithoutOffer();
            return;
        }
        // Sets the row in use and starts the fade before the cards are laid.
        InitializeDiceRewardPanel("ChooseDie", epicDiceReward: false, diceList);
        PopulateReward(DebugDiceRewards ?? diceList);
        // While the lesson is due, the tutorial is given the panel and the joystick input isn't
        // started here.
        if (IsChapterMuteTutorialDue)
            ChapterMuteTutorialHandler.Template.Create().Get<ChapterMuteTutorialHandler>()!.Initialize(this);
        else
            InputManager.Instance.Lead<DiceRewardJoystickInput>(lead => lead.Initialize(this));
    }

    public void OnEpicDiceRewardsGenerated(List<Dice> diceList)
    {
        if (diceList.Count == 0)
        {
            EndWithoutOffer();
            return;
        }
        // Takes the colour from the first die, which is why the empty offer has to be dealt with
        // above.
        SetBackground(diceList[0].DiceTier.DiceRewardBackgroundColor);
        InitializeDiceRewardPanel("ChooseEpicDie", epicDiceReward: true, diceList);
        // Goes over all places, so that cards left from a larger offer are hidden: two dice light
        // places 0 and 1 and switch off 2.
        for (var i = 0; i < Slots; i++)
        {
            epicDiceRewards[i].Object.SetActive(i < diceList.Count);
            if (i < diceList.Count)
                Lay(epicDiceRewards[i], diceList, i);
        }
        InputManager.Instance.Lead<DiceRewardJoystickInput>(lead => lead.Initialize(this));
    }

    /// <summary>The chosen card has heard the same press, and its die is on its way before the others are put away.</summary>
    public void OnConfirmDieRewardButtonPressed() => this.InvokeAfterFrame(DiceChosenOrSkipPressed);

    public void OnSkipDiceRewardButtonPressed()
    {
        Debug.Log("-----------------DICE REWARD PANEL OnSkipRewardButtonPressed-----------------");
        DiceChosenOrSkipPressed();
    }

    public void ShuffleOmenButtonPressed()
    {
        // The old dice are put away before Shuffle, which raises the channel again and lays new
        // cards within the same call.
        StoreReceiveDiceAnimations();
        CurrentDiceReward?.Shuffle();
    }

    public void DiceChosenOrSkipPressed()
    {
        // After a skip this stores the dice of all cards in use. After a choice the picked card
        // merely lets go of its die, which flies on.
        StoreReceiveDiceAnimations();
        EndRewardState();
    }

    public void ToggleDiceRewardCanvas(bool toggle, Action? afterFadeAction = null) => screen.Fade.Fade(toggle, afterFadeAction);

    public void StoreReceiveDiceAnimations()
    {
        foreach (var card in Cards)
            card.StoreReceiveDiceAnimation();
    }

    public void EndRewardState()
    {
        Channels.OnEndedDiceRewardPanel.Raise();
        Buttons.EndReward();
        // The cursor is already past the reward on the screen. With two equal dice rewards and
        // then a blessing, the first end finds the same reward again and keeps the panel open; the
        // second finds the blessing and closes it.
        var nextReward = MapHandler.Instance.CurrentReward?.GetNextReward();
        LogEnd(nextReward);
        // The null check keeps a missing next reward from counting as the same one when
        // CurrentDiceReward is null too.
        if (nextReward is not null && nextReward == CurrentDiceReward)
            GoOnWithSameReward();
        else
            CloseAndGoOn();
    }

    private static void GoOn() => GameStateManager.Instance.SetEndOfBattleStateWithQueueLockFalse();

    private static void Lay(DiceRewardInstance card, IReadOnlyList<Dice> dice, int index)
    {
        // Centres the row: three cards lie at -448, 0 and 448, two at -224 and 224, and a single
        // one at 0.
        RewardPanels.Deal((RectTransform)card.Transform, new((index - (dice.Count - 1) / 2f) * CardStep, 0), index);
        card.Populate(dice[index], diceReward: true, CompendiumItemState.Discovered);
    }

    private static List<Dice> ForceChapterMuteDie(List<Dice> diceList)
    {
        // The lesson goes into the second place, so a smaller offer is left as drawn.
        if (diceList.Count < 2)
            return diceList;
        // The lesson takes the tier of the die it replaces: for a Risky one the name becomes
        // "Starlight++Die". Tiers not listed get no plus.
        var stars = diceList[1].DiceTier.Name switch
        {
            DiceTier.Balanced => "+",
            DiceTier.Risky => "++",
            DiceTier.Epic => "+++",
            _ => "",
        };
        var name = $"{ChapterMuteTutorialDiceBaseName}{stars}Die";
        Debug.Log(name);
        if (AllPlayerDicesList.Instance.GetDice(name) is not { } lesson)
            return diceList;
        // Drawn for another place already, it changes places, and isn't offered twice.
        if (diceList.IndexOf(lesson) is >= 0 and var drawn)
            diceList[drawn] = diceList[1];
        // With A, B, lesson the swap above gives A, B, B, and this line makes it A, lesson, B. A
        // lesson that already lay second stays where it is.
        diceList[1] = lesson;
        return diceList;
    }

    /// <summary>The panel stays open for the next offer, whose skip must not catch the rest of a double click.</summary>
    private void GoOnWithSameReward()
    {
        // The skip is locked after this call, so that nothing the next offer does to the button
        // within it can undo the lock.
        GoOn();
        Buttons.Skip.Interactable = false;
        // Without cards the skip stays locked even after the three frames.
        this.InvokeAfterMultipleFrames(FramesUntilNextSkip, () => Buttons.Skip.Interactable = Cards.Any());
    }

    /// <summary>The fade begins first: the next reward may open this very panel again.</summary>
    private void CloseAndGoOn()
    {
        // GoOn waits for the end of the fade here; with animations off, or with the panel not
        // open, it follows at once.
        if (IsOpen && !GameplayHandler.Instance.DisableRewardsAnimation)
        {
            ToggleDiceRewardCanvas(toggle: false, GoOn);
            return;
        }
        // Closed before GoOn, which may open the panel again and would otherwise have it shut
        // under the new offer.
        screen.Close();
        GoOn();
    }

    /// <summary>Not before the give is over: the cursor of the node's rewards has yet to move.</summary>
    private void EndWithoutOffer() => this.InvokeAfterFrame(EndRewardState);

    /// <summary>What a newcomer has to meet takes the place of what was drawn. Each of a character's first picks comes once.</summary>
    private List<Dice> PutInForcedDice(List<Dice> diceList)
    {
        // The lesson goes before a first pick, and doesn't use one up.
        if (IsChapterMuteTutorialDue)
            return ForceChapterMuteDie(diceList);
        // A daily run offers the same to everybody, and a modifier's rule holds from the first offer on.
        var isFirstPick =
            RunModifiersHandler.Instance.EarnsExperience
            && Progression is { FirstChestPicksCounter: 0 or 2, EnableFirstChestPicksStrings: true }
            && Progression.GetCharacterLevel() == 0
            && firstCheckPicksCounter < Progression.FirstChestPicksStrings.Count;
        if (!isFirstPick)
            return diceList;
        // The counter moves only when a forced pick is really used; the check above keeps it
        // inside the list.
        var names = Progression.FirstChestPicksStrings[firstCheckPicksCounter++].FirstChestPickStrings;
        // The names set the size of the offer: two names turn three drawn dice into two. A name
        // that isn't found falls back to the die drawn for that place, and is dropped if there is
        // none.
        return [.. names.Select((name, i) => AllPlayerDicesList.Instance.GetDice(name) ?? diceList.ElementAtOrDefault(i)).OfType<Dice>()];
    }

    private void InitializeDiceRewardPanel(string tierID, bool epicDiceReward, List<Dice> diceList)
    {
        // Build hides the skip for a draft. It comes back here once the player has left the start
        // of the first map, unless the dice hoarder modifier is active.
        if (IsDraft && !Modifiers.DiceHoarderRunModifierActive && !MapHandler.Instance.IsPlayerAtTheBeginningOfTheFirstChapterMap())
            Buttons.SkipRewardButton.Enable();
        Channels.OnInitializedDiceRewardPanel.Raise();
        LogOffer();
        DicesRewardsListsList.Instance.DiceDiscovered(diceList, dontGetOtherTiersDiscover: false);
        // Set before the cards are laid, since Cards picks its row by it.
        EpicDiceReward = epicDiceReward;
        Buttons.BeginOffer();
        Buttons.CheckIfShuffleOmenActive();
        chooseDieText.Object.Get<LocalizedLabel>()!.Key = tierID;
        diceRewardContainer.SetActive(!epicDiceReward);
        epicDiceRewardContainer.SetActive(epicDiceReward);
        ToggleDiceRewardCanvas(toggle: true);
    }

    private void LogOffer()
    {
        // Counts the offers laid since the last end. A shuffle lays one without ending the reward,
        // so the number then reaches 2.
        counterDebug++;
        Debug.Log($"DICE REWARD PANEL InitializeDiceRewardPanel call counter:{counterDebug}");
        Debug.Log($"-----END OF BATTLE STATE CURRENT REWARD: {GameStateManager.Instance.EndOfBattleState.CurrentReward}");
        Debug.Log($"-----currentDiceReward: {CurrentDiceReward}");
    }

    private void LogEnd(Reward? nextReward)
    {
        counterDebug = 0;
        Debug.Log("DICE REWARD PANEL EndRewardState");
        if (CurrentDiceReward is null)
            Debug.LogMistake("--------------currentDiceReward IS NULL ---------------");
        if (MapHandler.Instance.CurrentReward is null)
            Debug.LogMistake("--------------mapHandler.CurrentReward IS NULL ---------------");
        Debug.Log($"nextReward: {nextReward}");
        if (nextReward is not null)
            Debug.Log(nextReward == CurrentDiceReward ? "nextReward == currentDiceReward" : "nextReward != currentDiceReward");
    }

    private void PopulateReward(IReadOnlyList<Dice> offer)
    {
        // A debug offer can be longer than the row, and an index past the last slot would throw.
        List<Dice> dice = [.. offer.Take(Slots)];
        // The old cards go back before new ones are fetched, so the pool can hand them out again.
        foreach (var card in diceRewards)
            PoolHandler.Instance.StoreObject(card?.Object);
        // A shorter offer would otherwise leave stored cards in the last places, where Cards could
        // still find them.
        Array.Clear(diceRewards);
        for (var i = 0; i < dice.Count; i++)
        {
            // A tier may bring its own card; the plain one serves the others.
            var template = dice[i].DiceTier.RewardTemplate ?? DiceRewardInstance.Template;
            var card = PoolHandler.Instance.GetObject(template, diceRewardContainer).Get<DiceRewardInstance>()!;
            diceRewards[i] = card;
            Lay(card, dice, i);
        }
        // A single die, a debug offer, or first two dice of different tiers get the night colour
        // instead of a tier's.
        var isOfOneTier = DebugDiceRewards is null && dice is [var first, var second, ..] && first.DiceTier == second.DiceTier;
        SetBackground(isOfOneTier ? dice[0].DiceTier.DiceRewardBackgroundColor : null);
    }

    /// <summary>
    /// Only the hue changes; the background's own alpha is kept.
    /// </summary>
    private void SetBackground(Color? color) =>
        diceRewardBackgroundImage.Color = (color ?? ChartSky.Night).WithAlpha(diceRewardBackgroundImage.Color.A);

    private void Build()
    {
        chooseDieText = screen.Heading("ChooseDie", RewardPanels.MiddleOfCards);
        diceRewardContainer = screen.Around(RewardPanels.MiddleOfCards, CardsY, 0, 0).Object;
        epicDiceRewardContainer = screen.Around(RewardPanels.MiddleOfCards, CardsY, 0, 0).Object;
        epicDiceRewards =
        [
            .. Enumerable
                .Range(0, Slots)
                .Select(_ => DiceRewardInstance.Template.Create(epicDiceRewardContainer).Get<DiceRewardInstance>()!),
        ];
        if (Modifiers.DraftDiceRunModifier is not null)
            DraftCaption.Add(screen);
        Buttons = RewardButtons.Add(screen, StarShardsForSkip);
        screen.PanelPrompts(x: 960).FollowOffers();
        // Must follow the creation of the buttons. For a draft InitializeDiceRewardPanel may show
        // the skip again; for a dice hoarder it doesn't.
        if (Modifiers.DiceHoarderRunModifierActive || IsDraft)
            Buttons.SkipRewardButton.Disable();
        chooseDieText.Object.Add<OfferNumber>();
        // Read once, when the panel is built; later changes to the saved counter don't move this
        // one.
        firstCheckPicksCounter = Progression.FirstChestPicksCounter;
        // DiceReward relies on these subscriptions being in place as soon as Create returns, for
        // it raises its channel right afterwards.
        Object
            .When(Channels.OnDiceRewardsGenerated, OnDiceRewardsGenerated)
            .When(Channels.OnEpicDiceRewardsGenerated, OnEpicDiceRewardsGenerated)
            .When(Buttons.Confirm.OnClick, OnConfirmDieRewardButtonPressed)
            .When(Buttons.Skip.OnClick, OnSkipDiceRewardButtonPressed)
            .When(Buttons.Shuffle.OnClick, ShuffleOmenButtonPressed);
    }
}
