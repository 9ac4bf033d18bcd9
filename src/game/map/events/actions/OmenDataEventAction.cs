namespace Ondrel;

/// <summary>Gives one certain blessing, after which the page comes back.</summary>
public class OmenDataEventAction : EventAction
{
    public required OmenData OmenData { get; init; }

    /// <summary>Off, something else must give the blessing and bring the page back.</summary>
    public bool EnableOnOmenRewardChosenEvent { get; init; } = true;

    public override void ExecuteAction(EventButton eventButton)
    {
        TurnPageAfterReward(eventButton, eventButton.ButtonIndex);
        FadeEventsPanelWithAction(eventButton.EventsPanel);
    }

    /// <summary>What the blessing costs and gives, with its own numbers.</summary>
    public override string GetEventButtonResultText(string resultTextID) =>
        Format(resultTextID, OmenData.TriggerAmount, OmenData.ActionValue);

    public override void InitializeActionDescriptionPanel(ActionDescriptionPanel actionDescriptionPanel)
    {
        OmenData.InitializeActionDescriptionPanel();
        actionDescriptionPanel.InitializeOmenRewardInstance(OmenData);
    }

    /// <summary>The blessing shines before the event's sky: a glimpse of the battlefield would tell nothing.</summary>
    protected void FadeEventsPanelWithAction(EventsPanel eventsPanel)
    {
        eventsPanel.ToggleBackgroundPurpleForTransitionIgnoreParentGroups(value: true);
        MakeWay(eventsPanel, () =>
        {
            if (EnableOnOmenRewardChosenEvent)
                OmenChannels.Current.OnOmenRewardChosenEvent.Raise(OmenData);
        });
    }
}

/// <summary>Whichever part the player takes, the play ends alike.</summary>
public sealed class DustyAmphitheaterOmenDataEventAction : OmenDataEventAction
{
    public override void ExecuteAction(EventButton eventButton)
    {
        TurnPageAfterReward(eventButton, NoOption, GetLocalizedString("DustyAmphitheaterButtonPressedEventDescription"));
        FadeEventsPanelWithAction(eventButton.EventsPanel);
    }

    public override string GetEventButtonResultText(string resultTextID) => OmenData.GetOmenName();
}
