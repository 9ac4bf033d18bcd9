namespace Ondrel.Scenes;

/// <summary>
/// Holds the map's place: the battles of the first area follow one another, up to its boss. Then, or once the player has
/// lost his last heart, he is told how the run went, and can begin anew.
/// </summary>
public sealed class BattleChain : Component
{
    private int next;
    private FadeCanvasGroup won = null!, lost = null!;

    private static IReadOnlyList<BattleCorruptedAnimals> Battles => BattleCorruptedAnimalsList.Instance.EnemiesPackages;

    public void OnPlayerCompletelyCorrupted() => lost.Fade(true);

    protected override void Wake()
    {
        var screen = Widgets.NewScreen("RunEnd", SortingLayer.Preview, 50);
        (won, lost) = (AddEnd("RunWon"), AddEnd("RunLost"));

        FadeCanvasGroup AddEnd(string text)
        {
            var end = screen.AddQuestion(text, "TryAgain", StartAnew, "LeaveBattle", static () => Curtain.Instance.GoTo("MainMenu"));
            // On the table: who still stands on the stage stays in sight.
            ((RectTransform)end.Transform).AnchoredPosition = new(0, -356);
            var reached = end.Object.NewLabel("", 0, 112, 600, 40, TextSizes.Text);
            (reached.Style, reached.Color) = (FontStyle.Bold, Colors.GoldLight);
            end.OnFadeInStarted.Add(() =>
            {
                World.Focus.Enabled = true;
                reached.Text = SmartText.Format(LocalizationManager.Instance.GetLocalizedString("BattleCounter"), next, Battles.Count);
            });
            return end;
        }
    }

    protected override void Start()
    {
        (MapHandler.Instance.CurrentAreaIndex, MapHandler.Instance.BattleIndexes) = (0, [.. Enumerable.Range(0, Battles.Count)]);
        Object.When(GameStateManager.Instance.MapState.OnStateChangeVoid, FightNext);
    }

    private void FightNext()
    {
        if (next == Battles.Count)
        {
            won.Fade(true);
            return;
        }
        var (map, battle) = (MapHandler.Instance, Battles[next]);
        map.CurrentAreaLevelIndex = next++;
        map.CurrentNodeData = new(next == Battles.Count ? NodeEnum.BATTLEBOSS : NodeEnum.BATTLE, battle.Name);
        BattleHandler.Instance.InitializeBattle(ambushBattle: false, resetDiceBagAndDiscard: true, dontPickCorruptedAnimalsToBattle: false);
    }

    private static void StartAnew() => Curtain.Instance.GoTo("BattleScene");
}
