namespace Ondrel;

/// <summary>Rich gifts, and a curse with them.</summary>
public sealed class TempleOfTheBlindGodOmenDataEventAction : OmenDataEventAction
{
    /// <summary>The last of them is the curse, which brings the page back.</summary>
    public required ClearingReward ClearingReward { get; init; }

    /// <summary>Lends its words, where the gifts are star blessings.</summary>
    public GainMultipleStarBlessingsRewardEventAction? GainMultipleStarBlessingsRewardEventAction { get; init; }

    /// <summary>Lends its words, where the gifts are epic dice.</summary>
    public GainMultipleEpicDieRewardEventAction? GainMultipleEpicDieRewardEventAction { get; init; }

    public override void ExecuteAction(EventButton eventButton)
    {
        var panel = eventButton.EventsPanel;
        panel.SetComingBackFromFadeAction(() =>
        {
            EventChannels.Current.OnDisableFalseProphecyImage.Raise();
            var outcome = GetLocalizedString("TempleOfTheBlindGodButtonPressedEventDescription");
            panel.EventButtonPressedUpdateEventDescriptionAndButtons(NoOption, customEventButtonOnUpdate: null, outcome);
        });
        // Between the gifts, too: the page comes back after the last.
        panel.ToggleBackgroundPurpleForTransitionIgnoreParentGroups(value: true);
        MakeWay(panel);
        Give(ClearingReward);
    }

    public override string GetEventButtonResultText(string resultTextID)
    {
        var gifts = (EventAction?)GainMultipleStarBlessingsRewardEventAction ?? GainMultipleEpicDieRewardEventAction;
        return gifts is null ? "" : Format("GainFalseProphecy", gifts.GetEventButtonResultText(resultTextID));
    }
}
