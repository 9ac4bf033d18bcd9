namespace Ondrel;

/// <summary>Goes round the turns: draw, player, enemies, end.</summary>
public sealed class TurnManager : ReferenceSingleton<TurnManager>
{
    private const int PlayerTurnIndex = 1;

    private readonly Turn[] turns;
    private int turnIndex;

    public TurnManager() => turns = [DrawTurn, new PlayerTurn(), EnemyTurn, EndOfAllTurn];

    /// <summary>Also known without a battle: then it is nobody's turn.</summary>
    public static bool IsDrawTurn => InstanceOrNull is { } turns && turns.CurrentTurn == turns.DrawTurn;

    /// <inheritdoc cref="IsDrawTurn"/>
    public static bool IsPlayerTurn => InstanceOrNull is { } turns && turns.CurrentTurn == turns.PlayerTurn;

    /// <summary>Carries the key of the new turn's name.</summary>
    public StringEvent OnTurnChange { get; } = new();

    public Turn DrawTurn { get; } = new DrawTurn { TurnName = "DrawTurn" };

    public Turn PlayerTurn => turns[PlayerTurnIndex];

    public Turn EnemyTurn { get; } = new EnemyTurn { TurnName = "EnemyTurn" };

    public Turn EndOfAllTurn { get; } = new EndOfAllTurn();

    public Turn? CurrentTurn { get; private set; }

    public Turn? PreviousTurn { get; private set; }

    public bool AmbushBattle { get; set; }

    public void InitializeTurnsBattle() => PlayerRunData.Instance.InitializeTurnsBattle();

    public void InitializeTurn() => SetTurn(turns[0]);

    public void SetTurn(Turn turn)
    {
        if (CurrentTurn is { } old)
        {
            PreviousTurn = old;
            old.OnEndTurn();
        }
        if (Array.LastIndexOf(turns, turn) is >= 0 and var index)
            turnIndex = index;
        CurrentTurn = turn;
        turn.OnStartTurn();
    }

    public void StartNextTurn()
    {
        Advance(1);
        SetTurn(turns[turnIndex]);
    }

    /// <summary>Leaves the next turn out; past the last one the round begins anew.</summary>
    public void JumpNextTurn()
    {
        Advance(2);
        SetTurn(turns[turnIndex]);
    }

    /// <summary>Moves on in name only: nothing of either turn happens.</summary>
    public void StartNextTurnWithNoActivations()
    {
        Advance(1);
        SetTurnWithNoActivations(turns[turnIndex]);
    }

    public void SetTurnWithNoActivations(Turn turn)
    {
        PreviousTurn = CurrentTurn;
        CurrentTurn = turn;
        turn.SetTurnName();
    }

    /// <summary>The lesson's turn takes over the banner of the one that it replaces, and whoever waits for it to start.</summary>
    public void SetPlayerTurnTutorial(PlayerTurnTutorial playerTurnTutorial)
    {
        playerTurnTutorial.TurnPanelStatesData = PlayerTurn.TurnPanelStatesData;
        playerTurnTutorial.OnStartTurnEvent = PlayerTurn.OnStartTurnEvent;
        turns[PlayerTurnIndex] = playerTurnTutorial;
    }

    public void EndOfBattleInitialize()
    {
        AmbushBattle = false;
        PlayerRunData.Instance.EndTurnsBattle();
    }

    private void Advance(int steps)
    {
        PreviousTurn = CurrentTurn;
        turnIndex = turnIndex + steps < turns.Length ? turnIndex + steps : 0;
    }
}
