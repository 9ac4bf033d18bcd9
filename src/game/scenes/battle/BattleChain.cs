namespace Ondrel.Scenes;

/// <summary>
/// Holds the map's place: the battles of the first area follow one another, up to its boss. Then, or once the player has
/// lost his last heart, he is told how the run went, and can begin anew.
/// </summary>
public sealed class BattleChain : Component
{
    private int next;
    private Screen won = null!,
        lost = null!;

    private static IReadOnlyList<BattleCorruptedAnimals> Battles => BattleCorruptedAnimalsList.Instance.EnemiesPackages;

    public void OnPlayerCompletelyCorrupted() => End(lost);

    protected override void Wake()
    {
        won = AddEnd(isWon: true);
        lost = AddEnd(isWon: false);

        static Screen AddEnd(bool isWon) =>
            RunEnd.Add(isWon, static () => Curtain.Instance.GoTo("BattleScene"), static () => Curtain.Instance.GoTo("MainMenu"));
    }

    protected override void Start()
    {
        MapHandler.Instance.CurrentAreaIndex = 0;
        MapHandler.Instance.BattleIndexes = [.. Enumerable.Range(0, Battles.Count)];
        Object.When(GameStateManager.Instance.MapState.OnStateChangeVoid, FightNext);
    }

    private void FightNext()
    {
        if (next == Battles.Count)
        {
            End(won);
            return;
        }
        var map = MapHandler.Instance;
        var battle = Battles[next];
        map.CurrentAreaLevelIndex = next++;
        map.CurrentNodeData = new(next == Battles.Count ? NodeEnum.BATTLEBOSS : NodeEnum.BATTLE, battle.Name);
        map.BattleSetup.SetupScene();
    }

    private static void End(Screen end)
    {
        GameStateManager.Instance.RunEnded = true;
        GameStateManager.Instance.AlwaysActiveDuringBattleSceneButOnPauseMenuActions = [];
        end.Open();
    }
}
