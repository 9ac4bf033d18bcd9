using Ondrel.GameStates;

namespace Ondrel;

/// <summary>The die goes onto a slot of its own; then the player chooses others for it.</summary>
public sealed class DiceActionLogic_ChooseDice : DiceActionLogic
{
    /// <summary>Only dice of the player's hand may be chosen.</summary>
    public bool OnlyPlayerDice { get; init; }

    public GameState ChooseDicesState => OnlyPlayerDice ? GameStateManager.Instance.ChoosePlayerDiceState : GameStateManager.Instance.ChooseDiceState;

    public override void ActionGrabbed() => GameStateManager.Instance.SetState(GameStateManager.Instance.DiceTargetCastState);
}
