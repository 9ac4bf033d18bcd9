using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Another action that is explained beside a text.</summary>
public sealed class ActionFaceForDescription
{
    public BattleAction BattleAction { get; init; } = null!;

    /// <summary>In place of the amount of what the text is about.</summary>
    public int? ActionValue { get; init; }
}
