using Ondrel.GameStates;

namespace Ondrel;

/// <summary>The die goes onto a slot of its own; then the player chooses others.</summary>
public sealed class DiceActionLogic_ChooseDice : DiceActionLogic
{
    /// <summary>Tells whose dice may be chosen.</summary>
    public GameState ChooseDicesState { get; init; } = null!;
}
