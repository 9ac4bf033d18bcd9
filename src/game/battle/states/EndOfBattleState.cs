using System.Collections;

namespace Ondrel.GameStates;

/// <summary>The battle is won: it is cleared away, the player is told, and the way leads on.</summary>
public sealed class EndOfBattleState : GameState
{
    private const float SecondsBeforeVictory = .8f,
        SecondsOfVictory = 1.7f,
        SecondsAfterVictory = .5f;

    public VoidEvent OnPlayerVictory { get; } = new();

    /// <summary>Whoever was purified and stayed where he stood is no longer seen.</summary>
    public VoidEvent OnStoreAllCorruptedAnimalsPurified { get; } = new();

    private static AchievementData PurificationPioneerAchievementData => AssetsReference.Asset<AchievementData>();

    public override void OnStartState()
    {
        base.OnStartState();
        GameplayHandler.Instance.ResetTimeScale();
        if (MapHandler.Instance is { CurrentAreaIndex: 0, CurrentAreaLevelIndex: 0 })
            PurificationPioneerAchievementData.Unlock();
        RoutineHost.Instance.Run(GoToMapRoutine());
    }

    /// <summary>Whoever wants his rewards at once doesn't wait for them here either.</summary>
    private IEnumerator GoToMapRoutine()
    {
        var isHurried = GameplayHandler.Instance.DisableRewardsAnimation;
        BattleHandler.Instance.EndOfBattleInitialize();
        TurnManager.Instance.EndOfBattleInitialize();
        if (!isHurried)
            yield return Wait.Seconds(SecondsBeforeVictory);
        OnPlayerVictory.Raise();
        yield return Wait.Seconds(isHurried ? SecondsOfVictory : SecondsOfVictory + SecondsAfterVictory);
        OnStoreAllCorruptedAnimalsPurified.Raise();
        States.SetState(States.MapState);
    }
}
