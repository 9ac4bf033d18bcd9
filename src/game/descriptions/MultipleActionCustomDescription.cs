using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// A line for each thing that the action may do. In a battle, the one that it would do now is bold and the others are faint.
/// </summary>
public abstract class MultipleActionCustomDescription<T> : CustomBattleActionDescription<T>
    where T : BattleAction
{
    public override bool HasOwnText => false;

    protected static bool IsAddHighlight() =>
        BattleAction.IsOnBattleScene
        && GameStateManager.InstanceOrNull is { IsOnPlayerUnlockablesState: false } states
        && states.CurrentState != states.PlayerRewardState
        && states.CurrentState != states.MapState;

    protected static string GetHighlightedDescription(string text) => text.Bold();

    /// <summary>Keywords are bold in every line, so boldness alone doesn't tell the lines apart.</summary>
    protected static string Marked(string line, bool holdsNow) =>
        !IsAddHighlight() ? line
        : holdsNow ? GetHighlightedDescription(line)
        : $"<alpha=#98>{line}<alpha=#FF>";
}
