namespace Ondrel;

/// <summary>The player goes back to the map without a prayer.</summary>
public class LeaveEventShrineAction : EventAction
{
    [Range(0)]
    public float DelayToGoToMap { get; init; } = .25f;

    public override void ExecuteAction(EventButton eventButton)
    {
        GameStateManager.Instance.EndOfBattleState.GoToMapRoutineWithoutDelays = true;
        InvokeAlternatives.InvokeNowOrLater(DelayToGoToMap, static () => Give(null));
    }

    public override string GetEventButtonResultText(string resultTextID) => GetLocalizedString("Leave");
}

/// <summary>The same from an event's page. The stage is not seen in between.</summary>
public sealed class SkipEventAction : LeaveEventShrineAction
{
    /// <summary>The option that has led here by giving random dice. The tooltip shows their faces.</summary>
    public EventAction? DiceGiver { get; init; }

    public override void ExecuteAction(EventButton eventButton)
    {
        eventButton.EventsPanel.ToggleBackgroundPurpleForTransitionIgnoreParentGroups(value: true);
        base.ExecuteAction(eventButton);
    }

    public override string GetEventButtonResultText(string resultTextID) => GetLocalizedString("LeaveEvent");

    public override void InitializeActionDescriptionPanel(ActionDescriptionPanel actionDescriptionPanel) =>
        actionDescriptionPanel.InitializeDice([.. DiceGiver!.DrawnDice.DistinctBy(static die => die.GetLocalizedName())]);
}
