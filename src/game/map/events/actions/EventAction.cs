namespace Ondrel;

/// <summary>What an option of an event or a prayer does, what it says of itself, and how the event's page goes on after it.</summary>
[Kind("event_actions")]
public class EventAction : DataAsset
{
    /// <summary>The page fades out even for a player who has switched the animations of rewards off.</summary>
    public bool IgnoreDisableRewardsAnimation { get; init; }

    /// <summary>The action drives the page itself.</summary>
    public bool DontCallOnEventButtonPressed { get; init; }

    public bool DontDisableShopRewardJoystickInput { get; init; }

    [Range(0)]
    public float StoreEventsPanelDelay { get; init; }

    /// <summary>The faded page stays until the map is entered.</summary>
    public bool DontStoreEventsPanel { get; init; }

    /// <summary>The page tells what came of the option, and offers one more button.</summary>
    public bool EventButtonPressedUpdateEventDescriptionAndButtons { get; init; }

    public bool InstantlyUpdate { get; init; } = true;

    /// <summary>That one more button; without it the event's last one is built again.</summary>
    public EventButtonData? CustomEventButtonOnUpdate { get; init; }

    public bool EnableCustomEventButtonResultText { get; init; }

    [Stored]
    public bool UseResultTextOnLoreTextAndDisableResultText { get; set; }

    public bool EnableCustomEventButtonLoreText { get; init; }

    public bool EventActionWithTooltip { get; init; }

    public static string GetLocalizedString(string id) => LocalizationManager.Instance.GetLocalizedString(id);

    /// <summary>Only on the first page of an event.</summary>
    public virtual void FirstInitialize(EventButton eventButton) { }

    /// <summary>Each time that the button is built.</summary>
    public virtual void Initialize(EventButton eventButton) { }

    public virtual void ExecuteAction(EventButton eventButton) { }

    public virtual string GetEventButtonLoreText(string loreTextID) => "";

    public virtual string GetEventButtonResultText(string resultTextID) => "";

    public virtual bool IsEventButtonEnabled() => true;

    public virtual void InitializeActionDescriptionPanel(ActionDescriptionPanel actionDescriptionPanel) { }

    protected static string WithDot(string text) => SmartText.PlainFormat(GetLocalizedString("DotAtTheEndFormat"), text);

    /// <summary>One line for each reward.</summary>
    protected static string ListRewards(ClearingReward clearingReward, bool addDotAtTheEnd = false) =>
        string.Join(
            '\n',
            clearingReward.GetRewards().Select(reward => addDotAtTheEnd ? WithDot(reward.GetRewardName()) : reward.GetRewardName())
        );

    protected static void Give(ClearingReward? clearingReward) =>
        MapHandler.Instance.SetClearingReward(clearingReward, goToEndOfBattleState: true);

    protected override void Check(AssetCheck check)
    {
        bool[] endings = [EventButtonPressedUpdateEventDescriptionAndButtons, DontCallOnEventButtonPressed, DontStoreEventsPanel];
        check.That(endings.Count(static isOn => isOn) <= 1, "A press ends in one way only");
    }
}
