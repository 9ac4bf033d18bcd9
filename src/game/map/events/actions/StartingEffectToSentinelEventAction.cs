/*
 * Gives a starting effect through its reward and brings the page back afterwards.
 * InitializeEffectInstance must run before the tooltip is built, since
 * InitializeActionDescriptionPanel reads the instance stored there.
 */
namespace Ondrel;

/// <summary>One sentinel begins every battle with one more effect.</summary>
public sealed class StartingEffectToSentinelEventAction : EventAction
{
    private const float SecondsUntilChoiceCovers = .45f;

    private EffectInstance effectInstance = null!;

    public required CompanionStartingEffectReward CompanionStartingEffectReward { get; init; }

    /// <summary>Shows the effect on the button's preview, which the tooltip then describes.</summary>
    public void InitializeEffectInstance(EffectInstance preview)
    {
        effectInstance = preview;
        var gift = CompanionStartingEffectReward.StartingEffect;
        // The option is shown even without sentinels, though disabled, so the preview then takes
        // the player's scene object as its bearer.
        var bearer = CurrentCompanions.Instance.ActiveCompanions.FirstOrDefault() ?? BattleHandler.Instance.PlayerSceneObject!;
        preview.Initialize(gift.Effect!, gift.EffectAmount, bearer);
    }

    public override void ExecuteAction(EventButton eventButton)
    {
        var panel = eventButton.EventsPanel;
        // Only with the maximum number of sentinels is the background held, for .45, while the
        // page makes way.
        if (SentinelsOnBoard == CurrentCompanions.MaxCompanions)
            panel.KeepBackgroundFor(SecondsUntilChoiceCovers);
        // The way back is registered before the reward starts and the page fades, so it is in
        // place when the page returns.
        TurnPageAfterReward(eventButton, buttonIndex: 0);
        CompanionStartingEffectReward.GetReward();
        MakeWay(panel, EventChannels.Current.OnDisableTinkeringLabGlow.Raise);
    }

    public override string GetEventButtonResultText(string resultTextID) =>
        Format(resultTextID, CompanionStartingEffectReward.StartingEffect.EffectAmount);

    public override string? Obstacle => NoSentinels;

    public override void InitializeActionDescriptionPanel(ActionDescriptionPanel actionDescriptionPanel) =>
        actionDescriptionPanel.Initialize(effectInstance, effectInstance.EffectOwner, upAlignment: true);
}
