namespace Ondrel.Scenes;

/// <summary>
/// Holds the map's place: the battles of the first area follow one another, up to its boss. Then, or once the player has
/// lost his last heart, a new run begins.
/// </summary>
public sealed class BattleChain : Component
{
    private const float SecondsAfterDefeat = 3;

    private int next;

    private static IReadOnlyList<BattleCorruptedAnimals> Battles => BattleCorruptedAnimalsList.Instance.EnemiesPackages;

    public void OnPlayerCompletelyCorrupted() => InvokeAlternatives.Invoke(this, SecondsAfterDefeat, StartAnew);

    protected override void Start()
    {
        (MapHandler.Instance.CurrentAreaIndex, MapHandler.Instance.BattleIndexes) = (0, [.. Enumerable.Range(0, Battles.Count)]);
        Object.When(GameStateManager.Instance.MapState.OnStateChangeVoid, FightNext);
    }

    private void FightNext()
    {
        if (next == Battles.Count)
        {
            StartAnew();
            return;
        }
        var (map, battle) = (MapHandler.Instance, Battles[next]);
        map.CurrentAreaLevelIndex = next++;
        map.CurrentNodeData = new(next == Battles.Count ? NodeEnum.BATTLEBOSS : NodeEnum.BATTLE, battle.Name);
        BattleHandler.Instance.InitializeBattle(ambushBattle: false, resetDiceBagAndDiscard: true, dontPickCorruptedAnimalsToBattle: false);
    }

    private void StartAnew() => World.Scenes.Load(World.Scenes.Active.Name);
}
