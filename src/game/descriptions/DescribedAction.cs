using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>An action as a text tells of it: by how much it acts, and where the player reads of it.</summary>
public readonly record struct DescribedAction(BattleAction BattleAction, Amount Amount)
{
    /// <summary>The die that shows the action.</summary>
    public Dice? Dice { get; init; }

    /// <summary>The face is on offer, to be forged onto a die.</summary>
    public bool ForgeDiceFace { get; init; }

    /// <summary>Says so if the action stays in the hand. A tooltip says it itself of a whole face that does.</summary>
    public bool AddTimelessTag { get; init; }

    /// <summary>It acts only if at least one die has been rerolled.</summary>
    public bool FirstActionIsRerollAction { get; init; }

    /// <summary>It is cast by a sentinel, which hits itself where the player would say "you".</summary>
    public bool IsSentinels { get; init; }

    /// <summary>The text around it says the rest.</summary>
    public bool IsPartOfAnotherText { get; init; }
}
