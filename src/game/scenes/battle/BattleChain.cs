namespace Ondrel.Scenes;

/// <summary>
/// Holds the map's place: the battles of the first area follow one another, up to its boss. Then, or once the player has
/// lost his last heart, he is told how the run went, and can begin anew.
/// </summary>
public sealed class BattleChain : Component
{
    protected override void Start()
    {
        var states = GameStateManager.Instance;
        Object.When(states.MapState.OnGoToMap, BeginArea).When(states.EndOfBattleState.OnEnteredMap, FightNext);
    }

    private void BeginArea()
    {
        if (!MapHandler.Instance.IsStartingNewArea)
            return;
        World.Scenes.FindFirst<BattleSceneInitializer>()!.OnInitializeScenario.Raise();
        FightNext();
    }

    private void FightNext()
    {
        var map = MapHandler.Instance;
        if (map.BossBattle)
            GameStateManager.Instance.EndOfBattleState.RunPlayerFinalVictoryRoutine(ondrelsGate: true);
        else
            map.NodePressed(0, map.BattleIndexes.First(level => level > map.CurrentAreaLevelIndex));
    }
}
