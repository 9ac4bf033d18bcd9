namespace Ondrel.GameStates;

/// <summary>A state of the battle with the input that is live in it.</summary>
public class GameState : DataAsset
{
    private IReadOnlyList<Action> actions = [];

    public GameState() => Name = GetType().Name;

    public GameState(string name) => Name = name;

    public Allow Allows { get; set; }

    /// <summary>Writes to the log what it does.</summary>
    public bool Verbose { get; set; }

    public StringEvent OnStateChange { get; } = new();

    public VoidEvent OnStateChangeVoid { get; } = new();

    public VoidEvent OnEndStateEvent { get; } = new();

    public IReadOnlyList<Action> MouseActions { get; set; } = [];

    public IReadOnlyList<Action> JoystickActions { get; set; } = [];

    /// <summary>Whom a cast hits in a state that leaves the player no choice of target.</summary>
    public List<SceneObject> Targets { get; private set; } = [];

    protected static GameStateManager States => GameStateManager.Instance;

    /// <summary>Which input is live is decided here, for as long as the state lasts.</summary>
    public virtual void OnStartState()
    {
        actions = InputManager.Instance.IsJoystickBeingUsed ? JoystickActions : MouseActions;
        foreach (var action in actions)
            action.OnStartState();
        OnStateChange.Raise(Name);
        OnStateChangeVoid.Raise();
    }

    public virtual void OnEndState()
    {
        foreach (var action in actions)
            action.OnEndState();
        OnEndStateEvent.Raise();
    }

    /// <summary>A new battle: nothing of the last one may remain.</summary>
    public virtual void OnReset() { }

    /// <summary>An action that changes the state does not keep the others from their turn.</summary>
    public void Execute(float d)
    {
        var current = actions;
        for (var i = 0; i < current.Count; i++)
            current[i].Execute(d);
    }

    /// <summary>The list itself is handed on: it may still change while the player aims.</summary>
    public virtual void SetTargetOnActions(List<SceneObject> targets)
    {
        Targets = targets;
        foreach (var action in actions)
            action.SetActionTargets(targets);
    }

    public virtual void SetHighlightTargetOnActions(List<SceneObject> targets)
    {
        foreach (var action in actions)
            action.SetActionHighlightTargets(targets);
    }

    protected virtual void Say(string line)
    {
        if (Verbose)
            Debug.Log(line);
    }
}
