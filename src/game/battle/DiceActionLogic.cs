using Ondrel.GameStates;

namespace Ondrel;

/// <summary>Where a grabbed die may go.</summary>
public class DiceActionLogic : DataAsset
{
    /// <summary>In which the player aims.</summary>
    public GameState ActionGameState { get; init; } = null!;

    public virtual void ActionGrabbed() => GameStateManager.Instance.SetState(ActionGameState);
}
