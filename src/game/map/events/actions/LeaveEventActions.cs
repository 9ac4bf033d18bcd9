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
    public override void ExecuteAction(EventButton eventButton)
    {
        eventButton.EventsPanel.ToggleBackgroundPurpleForTransitionIgnoreParentGroups(value: true);
        base.ExecuteAction(eventButton);
    }

    public override string GetEventButtonResultText(string resultTextID) => GetLocalizedString("LeaveEvent");
}
