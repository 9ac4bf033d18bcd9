namespace Ondrel.Scenes;

/// <summary>
/// Holds the map's place: the battles of the first area follow one another, up to its boss. Then, or once the player has
/// lost his last heart, he is told how the run went, and can begin anew.
/// </summary>
public sealed class BattleChain : Component
{
    private Screen won = null!,
        lost = null!;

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
        Object.When(GameStateManager.Instance.MapState.OnStateChangeVoid, FightNext);
    }

    private void FightNext()
    {
        var map = MapHandler.Instance;
        if (map.BossBattle)
            End(won);
        else
            map.NodePressed(0, map.BattleIndexes.First(level => level > map.CurrentAreaLevelIndex));
    }

    private static void End(Screen end)
    {
        GameStateManager.Instance.RunEnded = true;
        end.Open();
    }
}
