using Ondrel.GameStates;

namespace Ondrel;

/// <summary>How things of one kind are grabbed and described.</summary>
public sealed class ActionInstanceData
{
    /// <summary>The states of the battle in which they can be grabbed.</summary>
    public IReadOnlyList<GameState> PointAndClickDraggableStates { get; init; } = [];
}
