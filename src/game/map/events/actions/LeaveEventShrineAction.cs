/*
 * Leaves by giving a null clearing reward after DelayToGoToMap. The routine flag is set first,
 * before Give moves on to the end-of-battle state that holds it.
 */
namespace Ondrel;

/// <summary>The player goes back to the map without a prayer.</summary>
public sealed class LeaveEventShrineAction : EventAction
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
