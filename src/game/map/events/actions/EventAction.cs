namespace Ondrel;

public enum EventEnding
{
    /// <summary>The page fades and is gone.</summary>
    Fades,

    /// <summary>The page fades, and its background stays until the map is entered.</summary>
    FadesBeforeMap,

    /// <summary>The page tells what came of the option, and offers one more button.</summary>
    TurnsPage,

    /// <summary>The same once the panel that the option opens has closed.</summary>
    TurnsPageAfterPanel,

    /// <summary>The action drives the page itself.</summary>
    LeadsOn,
}

/// <summary>What an option of an event or a prayer does, what it says of itself, and how the event's page goes on after it.</summary>
[Kind("event_actions")]
public class EventAction : DataAsset
{
    /// <summary>In place of an option's index, on a page that doesn't depend on it.</summary>
    protected const int NoOption = -1;

    /// <summary>The page fades out even for a player who has switched the animations of rewards off.</summary>
    public bool IgnoreDisableRewardsAnimation { get; init; }

    /// <summary>What the page does once the option is pressed.</summary>
    public EventEnding Ending { get; init; }

    /// <summary>A pad stays with the page's buttons after this one is pressed.</summary>
    public bool DontDisableShopRewardJoystickInput { get; init; }

    [Range(0)]
    public float StoreEventsPanelDelay { get; init; }

    /// <summary>The button on the turned page; without it the event's last one is built again.</summary>
    public EventButtonData? CustomEventButtonOnUpdate { get; init; }

    public bool EnableCustomEventButtonResultText { get; init; }

    [Stored]
    public bool UseResultTextOnLoreTextAndDisableResultText { get; set; }

    public bool EnableCustomEventButtonLoreText { get; init; }

    public bool EventActionWithTooltip { get; init; }

    /// <summary>The dice that chance has just given, which the turned page names.</summary>
    public virtual IReadOnlyList<Dice> DrawnDice => [];

    /// <summary>Why the option can't be taken now, or null. Empty where its own words say so.</summary>
    public virtual string? Obstacle => null;

    /// <summary>The last heart is never a price.</summary>
    protected static string? LastHeart => PlayerData.Instance.CurrentPlayerHearts > 1 ? null : GetLocalizedString("OptionLastHeart");

    protected static string? FullHearts =>
        PlayerData.Instance.CurrentPlayerHearts < PlayerData.Instance.CurrentPlayerMaxHearts
            ? null
            : GetLocalizedString("OptionFullHearts");

    protected static string? NoSentinels => SentinelsOnBoard > 0 ? null : GetLocalizedString("CompanionPreviewButtonNoCompanion");

    protected static int SentinelsOnBoard => CurrentCompanions.Instance.ActiveCompanions.Count;

    public static string GetLocalizedString(string id) => LocalizationManager.Instance.GetLocalizedString(id);

    /// <summary>Only on the first page of an event.</summary>
    public virtual void FirstInitialize(EventButton eventButton) { }

    /// <summary>Each time that the button is built.</summary>
    public virtual void Initialize(EventButton eventButton) { }

    public virtual void ExecuteAction(EventButton eventButton) { }

    public virtual string GetEventButtonLoreText(string loreTextID) => "";

    public virtual string GetEventButtonResultText(string resultTextID) => "";

    public bool IsEventButtonEnabled() => Obstacle is null;

    public virtual void InitializeActionDescriptionPanel(ActionDescriptionPanel actionDescriptionPanel) { }

    protected static string? TooFewShards(int price) =>
        PlayerData.Instance.CurrentGold >= price ? null : GetLocalizedString("OptionTooFewShards");

    protected static string Format(string id, params object[] values) => LocalizationManager.Instance.Format(id, values);

    protected static string WithDot(string text) => SmartText.PlainFormat(GetLocalizedString("DotAtTheEndFormat"), text);

    /// <summary>One line for each reward.</summary>
    protected static string ListRewards(ClearingReward clearingReward, bool addDotAtTheEnd = false) =>
        string.Join('\n', clearingReward.GetRewards().Select(NameOf).Select(name => addDotAtTheEnd ? WithDot(name) : name));

    protected static void Give(ClearingReward? clearingReward) =>
        MapHandler.Instance.SetClearingReward(clearingReward, goToEndOfBattleState: true);

    /// <summary>The rewards that are given once something else ends the node.</summary>
    protected static void Prepare(ClearingReward? clearingReward) =>
        MapHandler.Instance.SetClearingReward(clearingReward, goToEndOfBattleState: false);

    /// <summary>What is drawn next is the same whenever the node is entered.</summary>
    protected static void SeedNode() => RandomUtilities.SetEngineRandomSeed(MapHandler.Instance.GetSeedWithCurrentMapPlayerTracker());

    /// <summary>The page is cleared for a reward, and fades where rewards are animated.</summary>
    protected static void MakeWay(EventsPanel panel, Action? then = null) => panel.OnFadeEventsPanelWithAction(value: false, () =>
        {
            panel.CleanEventDescriptionAndButtons(ignoreDisableRewardsAnimation: false);
            then?.Invoke();
        });

    /// <summary>The page fades for every player: a heart is not lost unseen.</summary>
    protected static void ShowStage(EventsPanel panel, Action then) =>
        panel.OnFadeEventsPanelWithActionIgnoreDisableRewardsAnimation(value: false, () =>
        {
            panel.CleanEventDescriptionAndButtons(ignoreDisableRewardsAnimation: true);
            then();
        });

    protected void TurnPage(EventButton eventButton) =>
        eventButton.EventsPanel.EventButtonPressedUpdateEventDescriptionAndButtons(eventButton.ButtonIndex, CustomEventButtonOnUpdate);

    protected void TurnPageAfterReward(EventButton eventButton, int buttonIndex, string? customEventText = null)
    {
        var panel = eventButton.EventsPanel;
        panel.SetComingBackFromFadeAction(() =>
            panel.EventButtonPressedUpdateEventDescriptionAndButtons(buttonIndex, CustomEventButtonOnUpdate, customEventText)
        );
    }

    private static string NameOf(Reward reward) =>
        reward is SacrificeHeartReward ? OptionWording.AsPrice(reward.GetRewardName()) : reward.GetRewardName();
}
