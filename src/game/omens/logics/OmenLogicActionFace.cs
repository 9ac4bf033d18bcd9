namespace Ondrel;

/// <summary>An action with its value, and where it goes.</summary>
public sealed class OmenLogicActionFace
{
    public OmenLogic OmenLogic { get; init; } = null!;

    public ActionFace ActionFace { get; init; } = null!;

    public void Activate() => OmenLogic.ActivateOmen(ActionFace.BattleAction, ActionFace.ActionValue);
}
