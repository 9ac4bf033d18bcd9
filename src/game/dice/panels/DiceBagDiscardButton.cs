namespace Ondrel;

/// <summary>The bowl that stands for a bag of dice: some lie on top, all are counted, and a click lays them open.</summary>
public sealed class DiceBagDiscardButton : Component
{
    private Button button = null!;

    public PlayerDiceInventoryData DicePool { get; set; } = null!;

    public Label CounterText { get; set; } = null!;

    /// <summary>Those that are seen, from the lowest to the uppermost.</summary>
    public IReadOnlyList<(Image Body, Image Plate)> Dice { get; set; } = [];

    /// <summary>It holds dice of the battle, which mean nothing between two of them.</summary>
    public bool IsOfBattle { get; set; }

    public void OpenDicePanel()
    {
        if (button.Interactable)
            DiceChannels.Current.OnShowPoolCanvas.Raise(DicePool);
    }

    public void DisableIfNoDiceOrNotOnBattle() =>
        button.Interactable =
            DicePool.GetDicesAmount() > 0 && !(IsOfBattle && GameStateManager.Instance.CurrentGameStateIsNonBattleState());

    protected override void Wake()
    {
        button = Object.Get<Button>()!;
        var states = GameStateManager.Instance;
        Object
            .When(DicePool.OnDicePoolChange, Change)
            .When(DicePool.OnDicePoolChangeNoShake, Show)
            .When(states.InitializeBattleState.OnStateChangeVoid, DisableIfNoDiceOrNotOnBattle)
            .When(states.EndOfBattleState.OnStateChangeVoid, DisableIfNoDiceOrNotOnBattle)
            .When(button.OnClick, OpenDicePanel);
    }

    private void Change(string total)
    {
        Show(total);
        Motions.Pop(CounterText.Transform);
    }

    private void Show(string total)
    {
        CounterText.Text = total;
        DisableIfNoDiceOrNotOnBattle();
        var top = DicePool.GetAllDices().Take(Dice.Count).Select(static die => die.DiceTier.DiceMesh).ToArray();
        foreach (var (index, (body, plate)) in Dice.Index())
        {
            body.Object.SetActive(index < top.Length);
            if (index < top.Length)
            {
                body.Sprite = top[index].Painted;
                plate.Sprite = top[index].Plate;
            }
        }
    }
}
