using System.Collections;

namespace Ondrel.GameStates;

/// <summary>The battle is won: it is cleared away, the player is told, and the way leads on.</summary>
public sealed class EndOfBattleState : GameState
{
    private const float SecondsBeforeVictory = .8f, SecondsOfVictory = 2.2f;

    public VoidEvent OnPlayerVictory { get; } = new();

    /// <summary>Whoever was purified and stayed where he stood is no longer seen.</summary>
    public VoidEvent OnStoreAllCorruptedAnimalsPurified { get; } = new();

    public override void OnStartState()
    {
        base.OnStartState();
        GameplayHandler.Instance.ResetTimeScale();
        RoutineHost.Instance.Run(GoToMapRoutine());
    }

    private IEnumerator GoToMapRoutine()
    {
        BattleHandler.Instance.EndOfBattleInitialize();
        TurnManager.Instance.EndOfBattleInitialize();
        yield return Wait.Seconds(SecondsBeforeVictory);
        OnPlayerVictory.Raise();
        yield return Wait.Seconds(SecondsOfVictory);
        OnStoreAllCorruptedAnimalsPurified.Raise();
        States.SetState(States.MapState);
    }
}
