/*
 * Says which action replaces which for two effects. DieConvertingEffect.Convert(Dice) asks for
 * each face's actions and rewrites only those that come back different.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Dice purify and corrupt random units.</summary>
public sealed class DazedEffect : DieConvertingEffect
{
    public PurifyAction RandomPurifyAction { get; init; } = null!;

    public CorruptAction RandomCorruptAction { get; init; } = null!;

    /// <summary>
    /// An action already random is returned as it is, so a die with no others counts as unchanged.
    /// </summary>
    protected override BattleAction Convert(BattleAction action) =>
        action switch
        {
            PurifyAction when !action.Name.Contains("RandomPurify") => RandomPurifyAction,
            CorruptAction when !action.Name.Contains("RandomCorrupt") => RandomCorruptAction,
            _ => action,
        };
}

/// <summary>Dice that corrupt do it to all enemies, by 1.</summary>
public sealed class CorruptedKnowledgeEffect : DieConvertingEffect
{
    public CorruptAction AreaCorruptAction { get; init; } = null!;

    protected override BattleAction Convert(BattleAction action) =>
        action is CorruptAction && !action.Name.Contains("AreaCorrupt") ? AreaCorruptAction : action;

    /// <summary>
    /// Asked only for replaced actions: a corrupt of 5 becomes an area corrupt of 1, while an
    /// existing area corrupt keeps its value.
    /// </summary>
    protected override int ConvertValue(int value) => 1;
}
