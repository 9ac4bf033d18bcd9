namespace Ondrel.Scenes;

/// <summary>
/// Holds the map's place: the battles of the first area follow one another, up to its boss. Then, or once the player has
/// lost his last heart, he is told how the run went, and can begin anew.
/// </summary>
public sealed class BattleChain : Component
{
    private int next;
    private FadeCanvasGroup won = null!,
        lost = null!;

    private static IReadOnlyList<BattleCorruptedAnimals> Battles => BattleCorruptedAnimalsList.Instance.EnemiesPackages;

    public void OnPlayerCompletelyCorrupted() => End(lost);

    protected override void Wake()
    {
        var screen = Widgets.NewScreen("RunEnd", SortingLayer.Preview, 50);
        won = AddEnd(isWon: true);
        lost = AddEnd(isWon: false);

        FadeCanvasGroup AddEnd(bool isWon) =>
            screen.AddRunEnd(isWon, static () => Curtain.Instance.GoTo("BattleScene"), static () => Curtain.Instance.GoTo("MainMenu"));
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
        BattleHandler.Instance.InitializeBattle(ambushBattle: false, resetDiceBagAndDiscard: true, dontPickCorruptedAnimalsToBattle: false);
    }

    /// <summary>Keys lead through its answers now, and to nothing else.</summary>
    private void End(FadeCanvasGroup end)
    {
        GameStateManager.Instance.RunEnded = World.Focus.Enabled = true;
        end.Fade(toggle: true);
    }
}
