using Ondrel.GameStates;

namespace Ondrel;

public enum WaitForFramesType
{
    NoFrame,
    ThreeFrames,
    WaitToUpdateCorruptionFrames,
}

/// <summary>
/// Holds the battle's states and makes every change between them. Changes may nest: a state that is entered, left or
/// heard of can lead on to the next at once.
/// </summary>
public sealed class GameStateManager : ReferenceSingleton<GameStateManager>
{
    public ChooseActionState ChooseActionState { get; } = new() { Allows = Allow.Silence | Allow.Choice };

    public ActionsQueueState ActionsQueueState { get; } = new() { Allows = Allow.Homecoming | Allow.BattleSpeed };

    public DrawDicesState DrawDiceState { get; } = new() { Allows = Allow.Homecoming | Allow.EmptyQueue | Allow.BattleSpeed };

    public InitializeBattleState InitializeBattleState { get; } = new() { Allows = Allow.BattleSpeed };

    public StartPlayerTurnState StartPlayerTurnState { get; } = new() { Allows = Allow.EmptyQueue };

    public RerollingDiceState RerollingDiceState { get; } = new() { Allows = Allow.Homecoming | Allow.EmptyQueue | Allow.BattleSpeed };

    /// <summary>A grabbed die looks for its target.</summary>
    public GameState DiceTargetCastState { get; } = new("DiceTargetCastState") { Allows = Allow.Aiming };

    public GameState ChooseDiceState { get; } = new("ChooseDiceState") { Allows = Allow.Silence | Allow.Homecoming };

    public GameState ChooseDiceOnPoolState { get; } =
        new("ChooseDiceOnPoolState") { Allows = Allow.Silence | Allow.Homecoming | Allow.EmptyQueue };

    public GameState ChoosePlayerDiceState { get; } = new("ChoosePlayerDiceState") { Allows = Allow.Silence | Allow.Homecoming };

    public GameState ChooseEnemyDiceState { get; } = new("ChooseEnemyDiceState") { Allows = Allow.Silence | Allow.Homecoming };

    public EndPlayerTurnState EndPlayerTurnState { get; } = new() { Allows = Allow.EmptyQueue | Allow.BattleSpeed };

    public GameState PrecisionActionState { get; } = new("PrecisionActionState") { Allows = Allow.Homecoming | Allow.EmptyQueue };

    public EndOfAllTurnState EndOfAllTurnState { get; } = new();

    public GameState DeathState { get; } = new("DeathState") { Allows = Allow.Homecoming };

    /// <summary>Input is closed while something plays out.</summary>
    public GameState NoInteractionState { get; } = new("NoInteractionState") { Allows = Allow.Choice };

    public ChooseActionStateInspectOnly ChooseActionStateInspectOnly { get; } = new() { Allows = Allow.Silence | Allow.Choice };

    /// <summary>The tutorial waits for the player to open a die: nothing can be cast.</summary>
    public GameState ChooseActionTutorialDicePreviewState { get; } = new("ChooseActionTutorialDicePreviewState") { Allows = Allow.Silence };

    public EndOfBattleState EndOfBattleState { get; } = new() { Allows = Allow.Haste };

    public GameState PlayerRewardState { get; } = new("PlayerRewardState") { Allows = Allow.Haste };

    public MapState MapState { get; } = new() { Allows = Allow.Haste };

    public GameState PlayerUnlockablesState { get; } = new("PlayerUnlockablesState");

    public CorruptPlayerState CorruptPlayerState { get; } = new();

    public GameState SealedPoolRunModifierChoosingDiceState { get; } = new("SealedPoolRunModifierChoosingDiceState");

    public IReadOnlyList<GameStates.Action> AlwaysActiveActions { get; set; } = [];

    public IReadOnlyList<GameStates.Action> AlwaysActiveDuringBattleSceneButOnPauseMenuActions { get; set; } = [];

    public bool Verbose { get; set; }

    /// <summary>There while Ravavi's first battle waits for its lesson.</summary>
    public RavaviTutorialHandler? RavaviTutorialHandler
    {
        get => field.OrNull();
        private set;
    }

    /// <summary>The end of the run is told over the stage.</summary>
    public VoidEvent OnMoveCameraToCenter { get; } = new();

    public GameState? CurrentState { get; private set; }

    public GameState? PreviouslyGameState { get; private set; }

    /// <summary>While set, no step of the battle is played.</summary>
    public bool ActionQueueLock { get; private set; }

    /// <summary>While set, a won battle waits for its rewards.</summary>
    public bool EndOfBattleStateQueueLock { get; set; }

    public bool EndOfBattleStateAlreadyCalled { get; private set; }

    /// <summary>Set by panels that own the input. A map that is only looked at hides the battle, and keeps the keys from it too.</summary>
    public bool DisableCurrentStateInput
    {
        get => field || MapManager.InstanceOrNull is { LookingScreen.IsOpen: true };
        set;
    }

    /// <summary>The timers of the run stand still.</summary>
    public bool RunEnded { get; set; }

    /// <summary>The upper bar is gone meanwhile, and so are its keys and the pause, which would lie under the ending's black.</summary>
    public bool IsEndingShown { get; set; }

    /// <summary>Until the curtain opens, no time counts.</summary>
    public bool Loading { get; set; } = true;

    public bool IsOnChooseActionState => CurrentState == ChooseActionState || CurrentState == ChooseActionStateInspectOnly;

    /// <summary>An action that works on dice waits for them.</summary>
    public bool IsOnChooseDiceState =>
        CurrentState == ChooseDiceState || CurrentState == ChooseEnemyDiceState || CurrentState == ChoosePlayerDiceState;

    /// <summary>The player holds a die or a virtue, and looks for where it goes.</summary>
    public bool IsAiming => Allows(Allow.Aiming);

    public bool IsOnDeathState => CurrentState == DeathState;

    public bool IsOnDrawDicesState => CurrentState == DrawDiceState;

    public bool IsOnRerollDiceState => CurrentState == RerollingDiceState;

    public bool IsOnPlayerUnlockablesState => CurrentState == PlayerUnlockablesState;

    /// <summary>The battle is in a state in which this may happen.</summary>
    public bool Allows(Allow what) => CurrentState is { } state && (state.Allows & what) == what;

    public void SetState(GameState? gameState, bool skipOnStart = false, bool skipOnEnd = false)
    {
        if (Refusal(gameState) is { } refusal)
        {
            Say($"GameStateManager: {gameState?.Name} {refusal}");
            return;
        }
        if (CurrentState is { } old)
        {
            Say($"============================== ON END STATE: {old.Name}  ==================================");
            if (!skipOnEnd)
                old.OnEndState();
        }
        // The end of the old state may have led there already.
        var isPrevious = gameState == CurrentState;
        Say($"GameStateManager: Trying to change to {(isPrevious ? "previously" : "new")} state");
        if (isPrevious && gameState is null)
        {
            Say("GameStateManager: No previously state, go to default state ChooseActionState");
            SetState(ChooseActionState);
            return;
        }
        Say(
            gameState is null
                ? "GameStateManager: State null"
                : $"============================== ON START {(isPrevious ? "PREVIOUSLY " : "")}STATE: {gameState.Name}  =================================="
        );
        PreviouslyGameState = isPrevious ? null : CurrentState;
        CurrentState = gameState;
        if (!skipOnStart)
            gameState?.OnStartState();
    }

    public void SetChooseActionState() => SetState(ChooseActionState);

    /// <summary>A late step calls off the choice of dice that it interrupts: the queue never leads back to one.</summary>
    public void SetActionsQueueState()
    {
        if (!ActionQueueLock && DiceTargetCastSpacePanel.InstanceOrNull is { IsChoosing: true } choice)
            choice.CancelActionButtonPressed();
        SetState(ActionsQueueState);
    }

    public void SetPlayerRewardStateState() => SetState(PlayerRewardState);

    public void SetNoInteractionState() => SetState(NoInteractionState);

    /// <summary>A reward has been taken: on to the next one.</summary>
    public void SetEndOfBattleStateWithQueueLockFalse()
    {
        EndOfBattleStateQueueLock = false;
        SetState(EndOfBattleState);
    }

    /// <summary>Set while dice are on their way, so that no step of the battle runs before they lie.</summary>
    public void SetActionQueueLock(bool value)
    {
        Debug.Log($"SetActionQueueLock: {value}");
        ActionQueueLock = value;
    }

    public void TryEnterEndOfBattleStateFirstTimeOnly()
    {
        if (IsCurrentGameStateNonBattleStateAndUnlockablesStateOrEndOfBattleStateHasAlreadyBeingCalled())
        {
            Debug.LogMistake("--GameStateManager: Trying to enter EndOfBattleState with endOfBattleStateAlreadyCalled!!!--");
            return;
        }
        EndOfBattleStateAlreadyCalled = true;
        SetEndOfBattleStateWithQueueLockFalse();
    }

    public void TryEnterEndPlayerTurnStateIfNotEndOfBattleStateAlreadyCalled()
    {
        if (EndOfBattleStateAlreadyCalled)
        {
            Debug.LogMistake("--GameStateManager: Trying to enter EndPlayerTurnState with endOfBattleStateAlreadyCalled!!!--");
            return;
        }
        ActionsQueueState.OnActionsOnQueueEnded.Raise();
        SetState(EndPlayerTurnState);
    }

    /// <summary>
    /// Gives the player control back once all chosen dice are home, unless by then something else has begun, or the player is
    /// aiming the next die.
    /// </summary>
    public void TryEnterChooseActionState(WaitForFramesType waitForFramesType)
    {
        var frames = waitForFramesType switch
        {
            WaitForFramesType.ThreeFrames => 3,
            WaitForFramesType.WaitToUpdateCorruptionFrames => BattleHandler.FramesToWaitToUpdateCorruption + 1,
            _ => 0,
        };
        if (frames == 0)
            Try();
        else
            this.InvokeAfterMultipleFrames(frames, Try);

        void Try()
        {
            if (!TurnManager.IsPlayerTurn || !Allows(Allow.Choice))
                return;
            if (CurrentState == NoInteractionState && BattleActions.ChooseDiceAction.IsAnyDieBeingWorkedOn)
                this.InvokeAfterFrame(Try);
            else
                SetState(ChooseActionState);
        }
    }

    /// <summary>
    /// Takes the player's hands off while an action plays out without the queue. One that lands late leaves a choice of dice alone
    /// which has begun since: nobody could end that any more.
    /// </summary>
    public void TryEnterNoInteractionState()
    {
        var isChoosing = DiceTargetCastSpacePanel.InstanceOrNull?.IsChoosing == true;
        if (TurnManager.IsPlayerTurn && Allows(Allow.Silence) && !isChoosing)
            SetState(NoInteractionState);
    }

    public void InitializeBattle()
    {
        if (RavaviTutorialHandler is { } tutorial)
            tutorial.PlayHighlightAnimationAndShowTooltip();
        else
            SetState(InitializeBattleState);
    }

    public void CheckRavaviTutorial()
    {
        var map = MapHandler.Instance;
        if (!PlayerData.Instance.IsFirstRunOf("Ravavi") || map.CurrentAreaIndex != 0 || map.CurrentAreaLevelIndex != map.BattleIndexes[0])
            return;
        SetNoInteractionState();
        RavaviTutorialHandler = RavaviTutorialHandler.Template.Create().Get<RavaviTutorialHandler>();
    }

    public void OnBossDefeated() => RunEnded |= RunVictory.IsAtLastBoss;

    public void ResetGameStateSOs()
    {
        EndOfBattleStateQueueLock = false;
        EndOfBattleStateAlreadyCalled = false;
        InputManager.InstanceOrNull?.OnMouseRightClickPreviewDice.TryTurnOffDicePreview();
        foreach (
            var state in (ReadOnlySpan<GameState>)
                [
                    CorruptPlayerState,
                    StartPlayerTurnState,
                    EndPlayerTurnState,
                    ActionsQueueState,
                    ChooseActionState,
                    EndOfBattleState,
                    DrawDiceState,
                    RerollingDiceState,
                    EndOfAllTurnState,
                ]
        )
            state.OnReset();
    }

    public bool CurrentGameStateIsNonBattleState() =>
        CurrentState is { } state && (state == EndOfBattleState || state == PlayerRewardState || state == MapState);

    public bool CurrentGameStateIsNonBattleStateAndUnlockablesState() => CurrentGameStateIsNonBattleState() || IsOnPlayerUnlockablesState;

    public bool IsCurrentGameStateNonBattleStateAndUnlockablesStateOrEndOfBattleStateHasAlreadyBeingCalled() =>
        EndOfBattleStateAlreadyCalled || CurrentGameStateIsNonBattleStateAndUnlockablesState();

    protected override void Step()
    {
        var input = InputManager.Instance;
        var delta = World.Clock.Delta;
        if (!RunEnded && !input.IsPaused && !Loading)
            PlayerRunData.Instance.Execute();
        if (!DisableCurrentStateInput && !input.IsPaused && !input.IsPressAnswered)
            CurrentState?.Execute(delta);
        for (var i = 0; i < AlwaysActiveActions.Count; i++)
            AlwaysActiveActions[i].Execute(delta);
        if (input.IsPaused || input.IsJoystickBeingUsed)
            return;
        for (var i = 0; i < AlwaysActiveDuringBattleSceneButOnPauseMenuActions.Count; i++)
            AlwaysActiveDuringBattleSceneButOnPauseMenuActions[i].Execute(delta);
    }

    private string? Refusal(GameState? target) =>
        IsOnDeathState && target != PlayerUnlockablesState ? "Trying to enter another state when on death state"
        : target == CurrentState && target is not null ? "Trying to enter same state again"
        : target == ActionsQueueState && ActionQueueLock ? "Trying to enter ActionsQueueState with ActionQueueLock On"
        : target == EndOfBattleState && EndOfBattleStateQueueLock ? "Trying to enter EndOfBattleState with EndOfBattleStateQueueLock On"
        : null;

    private void Say(string line)
    {
        if (Verbose)
            Debug.Log(line);
    }
}
