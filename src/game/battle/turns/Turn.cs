namespace Ondrel;

/// <summary>A turn of the battle. Its start leads into the state that plays it.</summary>
public abstract class Turn : DataAsset
{
    protected Turn(string name) => Name = name;

    public VoidEvent OnStartTurnEvent { get; set; } = new();

    /// <summary>The key of its name as players read it.</summary>
    public string TurnName { get; init; } = "";

    /// <summary>How its banner looks.</summary>
    public TurnPanelStatesData TurnPanelStatesData { get; set; } = new();

    public virtual void OnStartTurn()
    {
        OnStartTurnEvent.Raise();
        Debug.Log("On Start Turn: " + Name);
        SetTurnName();
    }

    public virtual void OnEndTurn() { }

    public void SetTurnName()
    {
        if (TurnName != "")
            TurnManager.Instance.OnTurnChange.Raise(TurnName);
    }
}

public sealed class DrawTurn() : Turn("DrawTurn")
{
    public override void OnStartTurn()
    {
        PlayerRunData.Instance.IncreaseBattleTurn();
        base.OnStartTurn();
        GameStateManager.Instance.SetState(GameStateManager.Instance.StartPlayerTurnState);
    }
}

public class PlayerTurn : Turn
{
    public PlayerTurn()
        : base("PlayerTurn") => TurnName = Name;

    public override void OnStartTurn()
    {
        base.OnStartTurn();
        GameStateManager.Instance.SetChooseActionState();
    }
}

/// <summary>The player's turn in a lesson, whose first one the tutorial opens itself.</summary>
public sealed class PlayerTurnTutorial : PlayerTurn
{
    public VoidEvent OnPlayerTurnTutorialStartedSkipPlayerStartTurn { get; } = new();

    public bool SkipPlayerStartTurn { get; set; } = true;

    public override void OnStartTurn()
    {
        if (!SkipPlayerStartTurn)
        {
            base.OnStartTurn();
            return;
        }
        SkipPlayerStartTurn = false;
        OnPlayerTurnTutorialStartedSkipPlayerStartTurn.Raise();
    }
}

public sealed class EnemyTurn() : Turn("EnemyTurn")
{
    public override void OnStartTurn()
    {
        base.OnStartTurn();
        GameStateManager.Instance.SetState(GameStateManager.Instance.CorruptPlayerState);
    }
}

/// <summary>Closes a round without a word.</summary>
public sealed class EndOfAllTurn() : Turn("EndOfAllTurn")
{
    public override void OnStartTurn() => GameStateManager.Instance.SetState(GameStateManager.Instance.EndOfAllTurnState);
}
