/*
 * Ties an action and its value to a logic, so that a blessing can hold and fire the three as one.
 */
namespace Ondrel;

/// <summary>An action with its value, and where it goes.</summary>
public sealed class OmenLogicActionFace
{
    public OmenLogic OmenLogic { get; init; } = null!;

    public ActionFace ActionFace { get; init; } = null!;

    /// <summary>
    /// No target is passed, so a logic that relies on the caller's one, such as
    /// BattleActionToThatTargetOmenLogic, does nothing when fired from here.
    /// </summary>
    public void Activate(SceneObject? source = null) =>
        OmenLogic.ActivateOmen(ActionFace.BattleAction, ActionFace.ActionValue, source: source);

    public string GetActionDescription() => ActionFace.BattleAction!.GetActionDescription(ActionFace.ActionValue);

    public IEnumerable<Effect> GetEffects() => ActionFace.BattleAction!.GetEffects();
}
