/*
 * Gives the input actions of the battle's states their common base: starting and ending a state
 * both empty the two lists of things to zoom and to target, and in between Execute reads the
 * input.
 */
namespace Ondrel.GameStates;

/// <summary>What the player can do in a state of the battle, looked at once a step.</summary>
public abstract class Action : DataAsset
{
    protected List<SceneObject> ActionTargets { get; private set; } = [];

    protected List<SceneObject> ActionHighlightTargets { get; private set; } = [];

    /// <summary>
    /// Looked up afresh at each use and null while nothing is held, so test and use one local copy.
    /// </summary>
    protected static ActionInstance? ActionInstance => BattleHandler.Instance.CurrentActionInstance;

    protected static InputManager InputManager => InputManager.Instance;

    protected static GameStateManager States => GameStateManager.Instance;

    /// <summary>
    /// An override that fills the lists calls this first, or its own rows would be wiped.
    /// </summary>
    public virtual void OnStartState() => ClearNavigation();

    public virtual void OnEndState() => ClearNavigation();

    public abstract void Execute(float d);

    /// <summary>
    /// Keeps the caller's list itself, no copy: what is added to it later shows up here too.
    /// </summary>
    public virtual void SetActionTargets(List<SceneObject> targets) => ActionTargets = targets;

    public virtual void SetActionHighlightTargets(List<SceneObject> targets) => ActionHighlightTargets = targets;

    /// <summary>What the player holds can't go there.</summary>
    protected static void PutBack(string reason)
    {
        // With nothing held this does nothing, and the reason is still logged.
        ActionInstance?.StopFollowingMouse();
        Debug.Log(reason);
    }

    private static void ClearNavigation()
    {
        InputManager.ClearZoomableInstanceVerticalList();
        InputManager.ClearTargetInstanceVerticalList();
    }
}
