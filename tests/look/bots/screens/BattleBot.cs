namespace Ondrel.Look;

/// <summary>Casts what the bot's skill chooses, and then ends the turn.</summary>
internal sealed class BattleBot : ScreenBot
{
    private const int StepsBetweenMoves = 4;

    /// <summary>Some dice bring themselves back for ever. A player tires of that, and ends the turn.</summary>
    private const int MostRollsInATurn = 50;

    private EndTurnButton? endTurnButton;
    private GameStateManager? watched;
    private int rollsInTurn;

    /// <summary>The player may choose, and every die of the hand and every virtue lies in its place.</summary>
    public static bool IsFree =>
        GameStateManager.InstanceOrNull is { } states
        && states.CurrentState == states.ChooseActionState
        && BattleHandler.Instance.CurrentActionInstance is null
        && PlayerDiceHolder.Instance.HandDices.All(static die => die.DiceState == DiceState.OnHand)
        && RunesPanelInitializer.InstanceOrNull?.RuneInstances.TrueForAll(static virtue => virtue?.IsAtRest != false) != false;

    public override bool IsUp => IsFree;

    public override void Play()
    {
        var states = GameStateManager.Instance;
        CountRolls(states);
        var canEndTurn = states.ChooseActionState.EndTurnAvailable;
        var isTired = rollsInTurn >= MostRollsInATurn && canEndTurn;
        if (!isTired && Skill.Choose(Move.FindAll()) is { } move)
            Gestures.Cast(move);
        else if (canEndTurn)
            Gestures.EndTurn(endTurnButton = endTurnButton.OrNull() ?? World.Current.Scenes.FindFirst<EndTurnButton>()!);
        Gestures.Wait(StepsBetweenMoves);
    }

    private void CountRolls(GameStateManager states)
    {
        if (states == watched)
            return;
        watched = states;
        states.RerollingDiceState.OnStateChangeVoid.EventListeners += _ => rollsInTurn++;
        states.EndPlayerTurnState.OnStateChangeVoid.EventListeners += _ => rollsInTurn = 0;
        states.EndOfBattleState.OnStateChangeVoid.EventListeners += _ => rollsInTurn = 0;
    }
}
