namespace Ondrel;

/// <summary>On which dice are thrown away. What is on the list leaves the hand.</summary>
public sealed class DiceChannels
{
    public static DiceChannels Current => World.Current.Get<DiceChannels>();

    /// <summary>Dice that were cast.</summary>
    public ListDiceInstanceEvent OnDiscardUsedDices { get; } = new();

    /// <summary>Dice thrown away unused.</summary>
    public ListDiceInstanceEvent OnDiscardUsedDicesWithoutExhaust { get; } = new();

    /// <summary>Dice left in the hand at the end of the turn.</summary>
    public ListDiceInstanceEvent OnDiscardUsedDicesWithoutExhaustEndOfTurn { get; } = new();
}
