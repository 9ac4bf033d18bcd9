namespace Ondrel;

/// <summary>
/// The page of an event: its picture, its story and its options. The page may make way for a reward and come back; at the
/// latest it goes back to the pool when the map hides it.
/// </summary>
public sealed partial class EventsPanel : Component
{
    public const int MostOptions = 5;

    private const float DelayToShowText = .3f,
        DelayToUpdateEventText = .3f;

    private ButtonCustomEventSetup? buttonCustomEventSetup;
    private Action? comingBackFromFadeAction;
    private int buttonPressedIndex;
    private bool keepsBackground;

    public static Template Template { get; } = new(nameof(EventsPanel), static thing => thing.Add<EventsPanel>().Build());

    /// <summary>The options on the page, from the top.</summary>
    public IEnumerable<EventButton> EventButtons => buttons.Where(static button => button.Object.IsSwitchedOn);

    public SceneObject? EventSpriteSceneObject { get; private set; }

    public bool IsOnTop => screen.IsOnTop;

    public string EventText => eventText.Text;

    private ButtonCustomEventSetup Setup => buttonCustomEventSetup!;

    private EventSprites? Picture => EventSpriteSceneObject?.Get<EventSprites>();

    private static bool AreRewardsAnimated => !GameplayHandler.Instance.DisableRewardsAnimation;

    /// <summary>A panel that is still out is taken again: two of them would both hear that a reward is over.</summary>
    public static EventsPanel Take()
    {
        var reference = RewardReferences.Instance.EventsPanel;
        if (reference.Value is not { IsActive: true })
            reference.Set(PoolHandler.Instance.GetObject(Template));
        return reference.Value!.Get<EventsPanel>()!;
    }

    public void Initialize(ButtonCustomEventSetup setup)
    {
        Open(setup, setup.EventName);
        StorePicture();
        EventSpriteSceneObject = setup.SpawnEventSpritesSceneObject(eventSpriteSceneObjectHolder);
        var customSize = LanguagesIndexes.IsCurrentLanguageRussian ? setup.RussianLanguageCustomEventTextSize : null;
        eventText.FontSize = customSize ?? DefaultEventTextSize;
        eventText.Text = setup.EventDescription;
        foreach (var (index, option) in setup.GetEventButtonDatas().Index())
            InitializeButton(option, index, firstInitialize: true);
        KeepRoomForOptions();
        this.Invoke(DelayToShowText, StartShowingTexts);
    }

    /// <summary>Lets the player choose one of several rewards by their names. The event in which this happens stays in sight.</summary>
    public void Initialize(string rewardName, IReadOnlyList<Reward> rewards)
    {
        if (!screen.IsOpen)
        {
            StorePicture();
            eventText.Text = "";
            roomForOptions.MinHeight = null;
            buttonCustomEventSetup = null;
        }
        Open(buttonCustomEventSetup, rewardName);
        foreach (var reward in rewards)
        {
            var button = NextButton();
            button.Initialize(reward, this);
            button.StartShowingButtonTexts();
        }
        CheckJoystick();
    }

    public void SetComingBackFromFadeAction(Action action) => comingBackFromFadeAction = action;

    /// <summary>What a pad walks through.</summary>
    public List<ZoomableInstance> GetEventsButtonZoomableInstance() => [.. EventButtons];

    /// <summary>Whoever has no mouse is led through the options.</summary>
    public void CheckJoystick()
    {
        if (InputManager.Instance.IsJoystickBeingUsed)
            InputManager.Instance.Lead<EventJoystickInput>(lead => lead.Initialize(this));
    }

    public string GetButtonPressedEventDescriptionSuccess(int buttonIndex) => Setup.GetButtonPressedEventDescriptionSuccess(buttonIndex);

    public string GetButtonPressedEventDescriptionFailure(int buttonIndex) => Setup.GetButtonPressedEventDescriptionFailure(buttonIndex);

    /// <summary>What came of an option, and which dice chance has given with it.</summary>
    public string DescribeOutcome(int buttonIndex, IReadOnlyList<Dice> drawnDice)
    {
        var story = Setup.GetButtonPressedEventDescription(buttonIndex);
        if (drawnDice.Count == 0)
            return story;
        var names = RunModifiersManager
            .Instance.CheckStellarParadoxRunModifierAddAdditionalDiceToList([.. drawnDice])
            .CountBy(static die => die.GetLocalizedName())
            .Select(static drawn => drawn.Value == 1 ? drawn.Key : $"{drawn.Value} x {drawn.Key}");
        var texts = LocalizationManager.Instance;
        return $"{story}\n{texts.Format("EventDrawnDice", texts.List(names))}";
    }

    /// <summary>Turns the page: it tells what came of an option, and offers one more button.</summary>
    /// <param name="customEventButtonOnUpdate">Without one, the event's last button comes again.</param>
    /// <param name="customEventText">Without one, the event tells the outcome of the option.</param>
    public void EventButtonPressedUpdateEventDescriptionAndButtons(
        int buttonIndex,
        EventButtonData? customEventButtonOnUpdate,
        string? customEventText = null,
        bool useLoreSuccess = false,
        bool useLoreFailure = false
    )
    {
        FadeCanvasGroupButtons();
        ReplaceEventText(customEventText ?? Setup.GetButtonPressedEventDescription(buttonIndex), () =>
        {
            StoreAllButtons();
            if (customEventButtonOnUpdate is null)
                InitializationLastButton();
            else
                InitializeButton(customEventButtonOnUpdate, buttonIndex, firstInitialize: false, useLoreSuccess, useLoreFailure);
            StartShowingTexts();
        });
    }

    public void TurnPageAfterPanel(int buttonIndex) => buttonPressedIndex = buttonIndex;

    /// <summary>The story goes on, and the options stay.</summary>
    public void EventButtonPressedUpdateEventDescriptionFailure(string eventTextFailure) =>
        ReplaceEventText(eventTextFailure, StartShowingEventText);

    public void EventButtonPressedFadeOutEventsPanel(
        bool dontStoreAfterFadeOut,
        float storeEventsPanelDelay,
        bool ignoreDisableRewardsAnimation
    )
    {
        var staysUntilMap = dontStoreAfterFadeOut || !(AreRewardsAnimated || ignoreDisableRewardsAnimation);
        keepsBackground |= staysUntilMap;
        Fade(value: false, staysUntilMap ? null : () => this.Invoke(storeEventsPanelDelay, Store));
    }

    /// <summary>Makes way for a reward. For a player who has switched their animations off, the page stays where it is.</summary>
    public void OnFadeEventsPanelWithAction(bool value, Action afterFadeAction)
    {
        if (AreRewardsAnimated)
            Fade(value, afterFadeAction);
        else
            afterFadeAction();
    }

    public void OnFadeEventsPanelWithActionIgnoreDisableRewardsAnimation(bool value, Action afterFadeAction) =>
        Fade(value, afterFadeAction);

    public void CleanEventDescriptionAndButtons(bool ignoreDisableRewardsAnimation)
    {
        if (!AreRewardsAnimated && !ignoreDisableRewardsAnimation)
        {
            CleanEventDescriptionAndButtonsWithFade();
            return;
        }
        eventText.Text = "";
        StoreAllButtons();
    }

    public void CleanEventDescriptionAndButtonsWithFade()
    {
        FadeCanvasGroupButtons();
        ReplaceEventText("", StoreAllButtons);
    }

    /// <summary>While on, the background stays when the page fades, and the stage is not seen.</summary>
    public void ToggleBackgroundPurpleForTransitionIgnoreParentGroups(bool value)
    {
        keepsBackground = value;
        ShowBackground();
    }

    /// <summary>Hides the stage until the panel that comes next has covered it.</summary>
    public void KeepBackgroundFor(float seconds)
    {
        ToggleBackgroundPurpleForTransitionIgnoreParentGroups(value: true);
        this.Invoke(seconds, () => ToggleBackgroundPurpleForTransitionIgnoreParentGroups(value: false));
    }

    public void ChangeSkeletonAnimation(string skillAnimationName, string skillIdleAnimationName) =>
        Picture?.Skeleton.PlayThenLoop(skillAnimationName, skillIdleAnimationName);

    private void Open(ButtonCustomEventSetup? setup, string name)
    {
        buttonCustomEventSetup = setup;
        comingBackFromFadeAction = null;
        keepsBackground = false;
        this.StopInvoke(InvokeAlternatives.InvokeType.Invoke);
        screen.Open();
        backgroundPurpleForTransition.Fade(toggle: true, fadeDurationOverride: 0);
        eventNameText.Text = name;
        eventTextFadeCanvasGroup.Fade(toggle: true, fadeDurationOverride: 0);
        StoreAllButtons();
    }

    private void StorePicture()
    {
        PoolHandler.Instance.StoreObject(EventSpriteSceneObject);
        EventSpriteSceneObject = null;
    }

    private void Fade(bool value, Action? afterFadeAction)
    {
        screen.Fade.Fade(value, afterFadeAction);
        ShowBackground();
    }

    private void ShowBackground() => backgroundPurpleForTransition.Fade(screen.IsOpen || keepsBackground);

    private void Store()
    {
        screen.Hide();
        PoolHandler.Instance.StoreObject(Object);
    }

    private void InitializeButton(
        EventButtonData option,
        int index,
        bool firstInitialize,
        bool useLoreSuccess = false,
        bool useLoreFailure = false
    )
    {
        var number = option.GetEventButtonDataIDIndex(index);
        option.LoreTextID =
            useLoreSuccess ? Setup.GetEventButtonLoreDescriptionSuccessID(number)
            : useLoreFailure ? Setup.GetEventButtonLoreDescriptionFailureID(number)
            : Setup.GetEventButtonLoreDescriptionID(number);
        option.ResultTextID = Setup.GetEventButtonResultDescriptionID(number);
        NextButton().Initialize(option, this, index, firstInitialize);
    }

    private void InitializationLastButton()
    {
        var options = Setup.GetEventButtonDatas();
        InitializeButton(options[^1], options.Count - 1, firstInitialize: false);
    }

    private EventButton NextButton()
    {
        var button = buttons.First(static button => !button.Object.IsSwitchedOn);
        button.Object.SetActive(true);
        return button;
    }

    private void StoreAllButtons()
    {
        foreach (var button in buttons)
            button.Object.SetActive(false);
    }

    private void FadeCanvasGroupButtons()
    {
        foreach (var button in EventButtons)
            button.FadeCanvasGroupFadeOut();
    }

    private void ReplaceEventText(string text, Action then) => eventTextFadeCanvasGroup.Fade(toggle: false, () =>
        {
            eventText.Text = text;
            eventTextFadeCanvasGroup.Fade(toggle: true, fadeDurationOverride: 0);
            then();
        });

    private void StartShowingEventText()
    {
        eventTextAnimatorPlayer.Play();
        CheckJoystick();
    }

    private void StartShowingTexts()
    {
        foreach (var button in EventButtons)
            button.StartShowingButtonTexts();
        StartShowingEventText();
    }

    /// <summary>Only an option that has sent the page away brings it back.</summary>
    private void OnAfterRewardFadeInCanvasAndUpdateEventsPanel()
    {
        if (comingBackFromFadeAction is not { } goOn)
            return;
        comingBackFromFadeAction = null;
        GameStateManager.Instance.SetPlayerRewardStateState();
        keepsBackground = false;
        Fade(value: true, afterFadeAction: null);
        goOn();
    }

    private void OnUpdateUpdateEventDescriptionAndButtonsNotInstantly()
    {
        eventText.Text = Setup.GetButtonPressedEventDescription(buttonPressedIndex);
        StoreAllButtons();
        InitializationLastButton();
        this.Invoke(DelayToUpdateEventText, StartShowingTexts);
    }

    private void OnEventButtonClick()
    {
        if (buttonCustomEventSetup is { CanInitializeAgain: true })
            PoolEditChannels.Current.OnShowBackButtonHideSkipButtonDiceReward.Raise();
    }

    private void StartOver()
    {
        if (buttonCustomEventSetup is not { CanInitializeAgain: true } setup)
            return;
        GameStateManager.Instance.SetPlayerRewardStateState();
        Initialize(setup);
    }

    /// <summary>A player who has only looked at the sentinels must not get the event's gifts a second time.</summary>
    private void OnCompanionPreviewBackButtonPressed()
    {
        if (CompanionPreviewPanel.Instance.CompanionPreviewType != CompanionPreviewType.PREVIEW)
            StartOver();
    }
}
