using System.Collections;

namespace Ondrel;

/// <summary>Asked at the turning points of a battle for what blessings do there.</summary>
public sealed class StartBattleStartEndTurnOmensHandler
{
    public static StartBattleStartEndTurnOmensHandler Instance => World.Current.Get<StartBattleStartEndTurnOmensHandler>();

    /// <summary>Seconds between two blessings that act one after the other.</summary>
    public float TimeBetweenOmenFeedback => .6f;

    /// <summary>Blessings that look at the end of a turn whether they have something to do.</summary>
    public List<Action> EndOfTurnOmenCheckActivateActions { get; } = [];

    /// <summary>How much more corruption enemies can take in before they strike out of turn.</summary>
    public int GetCrypticMementoOmenActionAmount() => 0;

    public int GetDrawAdditionalDieAmountOmens() => 0;

    public IEnumerator ActivateStartOfBattleOmenActions() => Nothing();

    public IEnumerator ActivateBrightResonatorOmenAction() => Nothing();

    public IEnumerator ActivateStartOfTurnOmenActions() => Nothing();

    /// <summary>The hand goes once all of them have acted.</summary>
    public IEnumerator ActivateEndOfTurnOmenActions(Action? discardDiceAction)
    {
        discardDiceAction?.Invoke();
        yield break;
    }

    public void RestartOmensStartOfPlayerTurn() { }

    public void RestartOmensEndOfBattle() { }

    /// <summary>The hand stays at the end of the turn, and must-use dice can wait.</summary>
    public bool IsPerpetualClockOmenActive => false;

    public bool IsPerpetualClockOmenActiveActivateAction() => false;

    private static IEnumerator Nothing()
    {
        yield break;
    }
}
