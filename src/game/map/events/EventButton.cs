/*
 * Fills a button as an event's option, a reward, a shrine's prayer or an answer on the stage, and
 * carries out its press. Each of the four initializers stores its own deed in pressed, which the
 * click listener calls. For an option, Press runs the EventAction, lets its Ending decide how the
 * panel goes on, and then raises OnEventButtonClick, which the panel hears too. Texts are kept raw
 * in lore and result and are worded anew whenever the button goes on or off.
 */
namespace Ondrel;

/// <summary>The button of an event's option, or of a shrine's prayer.</summary>
public sealed partial class EventButton : ZoomableInstance, IPointerHover
{
    /// <summary>
    /// The story's text fades for the same time. The panel switches the old buttons off when the
    /// story has faded, so a longer fade here would be cut short.
    /// </summary>
    public const float TextsUpdateFadeOutDuration = .2f;

    private Action? pressed;
    private string lore = "",
        result = "";

    public EventButton() => ZoomScale = 1.03f;

    public Button Button { get; private set; } = null!;

    /// <summary>
    /// Set by every initializer but InitializeAnswer. On an answer that was never anything else it
    /// is null, and whatever reads Action would fail; ToggleButton does not read it.
    /// </summary>
    public EventButtonData EventButtonData { get; private set; } = null!;

    /// <summary>A prayer has none.</summary>
    public EventsPanel EventsPanel { get; private set; } = null!;

    /// <summary>The place on the event's first page of the option that has led here.</summary>
    public int ButtonIndex { get; private set; }

    public string LoreText => OptionWording.Plain(lore);

    public string ResultText => OptionWording.Plain(result);

    /// <summary>The tooltip stands over the picture, so that the story and the other options stay in sight.</summary>
    protected override SceneObject TooltipSurroundings => Object;

    private EventAction Action => EventButtonData.EventAction;

    public void Initialize(EventButtonData eventButtonData, EventsPanel eventsPanel, int buttonIndex, bool firstInitialize)
    {
        EventButtonData = eventButtonData;
        EventsPanel = eventsPanel;
        ButtonIndex = buttonIndex;
        ShowPreview(Action);
        // The dice are still flying past the picture.
        IsExplainedBelow = Action is SkipEventAction { DiceGiver: not null };
        if (firstInitialize)
            Action.FirstInitialize(this);
        // On the event's first page the options stand there at once; on a later page the button
        // starts unseen and fades in.
        fadeCanvasGroup.CanvasGroup.Alpha = firstInitialize ? 1 : 0;
        FadeCanvasGroupFadeIn();
        Action.Initialize(this);
        UpdateIsEventButtonEnabled();
        UpdateEventButtonText();
        // Settled now, not at the press. Such an option turns the page on its first press without
        // running its action; when the same data comes back on the next page, firstInitialize is
        // false and the press does run it.
        var onlyTurnsPage = firstInitialize && eventButtonData.IgnoreFirstButtonClickLogicAndUpdateEventDescriptionAndButtons;
        pressed = () => Press(onlyTurnsPage);
    }

    /// <summary>One of several rewards. A face is shown and explained as by the option that would give it.</summary>
    public void Initialize(Reward reward, EventsPanel eventsPanel)
    {
        EventButtonData = new()
        {
            EventAction = reward is ForgeDiceReward forge
                ? new ForgeDiceRewardEventAction { ForgeDiceReward = forge, EventActionWithTooltip = true }
                : new EventAction(),
        };
        ShowPreview(Action);
        EnableActionDescriptionPanel = Action.EventActionWithTooltip;
        FadeCanvasGroupFadeIn();
        ToggleButton(value: true);
        ShowTexts(reward.GetRewardName(), "");
        // The reward is given directly; the action made above serves only the preview and the
        // tooltip, and is never executed.
        pressed = () =>
        {
            reward.GetReward();
            // The player may yet go back to the event.
            eventsPanel.EventButtonPressedFadeOutEventsPanel(dontStoreAfterFadeOut: true, 0, ignoreDisableRewardsAnimation: false);
            PoolEditChannels.Current.OnEventButtonClick.Raise();
        };
    }

    public void InitializeShrine(EventButtonData eventButtonData, ShrineProp shrineProp)
    {
        EventButtonData = eventButtonData;
        Action.Initialize(this);
        UpdateIsEventButtonEnabled();
        // Set by hand and not through UpdateEventButtonText, because ShowTexts writes to the
        // result label, which a prayer lacks.
        lore = eventButtonData.GetEventButtonLoreText();
        ShowWording();
        icon.Sprite = eventButtonData.Icon;
        icon.Enabled = eventButtonData.Icon is not null;
        pressed = () =>
        {
            Action.ExecuteAction(this);
            shrineProp.EventButtonPressed();
        };
    }

    public void UpdateEventButtonText() => ShowTexts(EventButtonData.GetEventButtonLoreText(), EventButtonData.GetEventButtonResultText());

    public void UpdateIsEventButtonEnabled()
    {
        ToggleButton(EventButtonData.IsEventButtonEnabled());
        // An option without a tooltip of its own still gets one while something stands in its way,
        // so that the player learns why it is off.
        EnableActionDescriptionPanel = Action.EventActionWithTooltip || !string.IsNullOrEmpty(Action.Obstacle);
        // A press may have used up the option under the pointer.
        MoveTooltip();
    }

    /// <summary>An answer in an event that plays on the stage.</summary>
    public void InitializeAnswer(string textID, string picture, Action answer)
    {
        lore = LocalizationManager.Instance.GetLocalizedString(textID);
        ShowWording();
        icon.Sprite = Gallery.Shared.Find(picture);
        pressed = answer;
    }

    /// <summary>
    /// Besides dimming the icon under the lock, this words the texts again, since their tint
    /// depends on Interactable, which must therefore be set first.
    /// </summary>
    public void ToggleButton(bool value)
    {
        Button.Interactable = value;
        icon.SetAlpha(value ? 1 : .45f);
        offSign.SetActive(!value);
        ShowWording();
    }

    public void StartShowingButtonTexts()
    {
        loreTextAnimatorPlayer.Play();
        resultTextAnimatorPlayer.Play();
    }

    public void FadeCanvasGroupFadeOut(Action? afterFadeAction = null)
    {
        // The pointer may still rest on the button as it goes, so the hover is ended here and not
        // left to OnPointerExit.
        EndHover();
        fadeCanvasGroup.Fade(toggle: false, afterFadeAction);
    }

    public void FadeCanvasGroupFadeIn() => fadeCanvasGroup.Fade(toggle: true);

    public void OnPointerEnter(PointerEvent pointer) => BeginHover();

    public void OnPointerExit(PointerEvent pointer) => EndHover();

    protected override void InitializeActionDescriptionPanel()
    {
        var tooltip = ActionDescriptionPanel!;
        var obstacle = Action.Obstacle ?? "";
        // Without a tooltip of the action's own, the obstacle is the whole note; otherwise it
        // follows the action's lines.
        if (!Action.EventActionWithTooltip)
        {
            tooltip.InitializeNote(obstacle);
            return;
        }
        Action.InitializeActionDescriptionPanel(tooltip);
        if (obstacle != "")
            tooltip.AddLines(obstacle);
    }

    private void Press(bool onlyTurnsPage)
    {
        // Held in a local, so that the ending is that of the pressed option even if running it
        // changes EventButtonData. Ending and DrawnDice are read only after ExecuteAction, so they
        // may depend on what it did.
        var action = Action;
        if (!onlyTurnsPage)
            action.ExecuteAction(this);
        switch (onlyTurnsPage ? EventEnding.TurnsPage : action.Ending)
        {
            case EventEnding.TurnsPage:
                EventsPanel.EventButtonPressedUpdateEventDescriptionAndButtons(
                    ButtonIndex,
                    action.CustomEventButtonOnUpdate,
                    EventsPanel.DescribeOutcome(ButtonIndex, onlyTurnsPage ? [] : action.DrawnDice)
                );
                break;
            case EventEnding.TurnsPageAfterPanel:
                // Only the index is noted here; the panel turns the page when
                // OnUpdateUpdateEventDescriptionAndButtonsNotInstantly is raised.
                EventsPanel.TurnPageAfterPanel(ButtonIndex);
                break;
            case EventEnding.Fades or EventEnding.FadesBeforeMap:
                EventsPanel.EventButtonPressedFadeOutEventsPanel(
                    dontStoreAfterFadeOut: action.Ending == EventEnding.FadesBeforeMap,
                    action.StoreEventsPanelDelay,
                    action.IgnoreDisableRewardsAnimation
                );
                break;
        }
        PoolEditChannels.Current.OnEventButtonClick.Raise();
    }
}
