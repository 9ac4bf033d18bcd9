using System.Text.RegularExpressions;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Rewrites dice as the player draws them: in each draw as many as there is of it.</summary>
public abstract class DieConvertingEffect : Effect
{
    /// <summary>Changes all faces that it concerns, and tells whether there were any.</summary>
    public bool Convert(Dice dice)
    {
        var hasChanged = false;
        foreach (var face in dice.GetDiceFaces())
        {
            if (face.BattleAction is { } first && Convert(first) is var newFirst && newFirst != first)
                (face.BattleAction, face.ActionValue, hasChanged) = (newFirst, ConvertValue(face.ActionValue), true);
            if (face.EnableSecondAction && face.SecondBattleAction is { } second && Convert(second) is var newSecond && newSecond != second)
                (face.SecondBattleAction, face.SecondActionValue, hasChanged) = (newSecond, ConvertValue(face.SecondActionValue), true);
        }
        return hasChanged;
    }

    /// <summary>What becomes of an action; itself if it is none of this effect's business.</summary>
    protected abstract BattleAction Convert(BattleAction action);

    protected virtual int ConvertValue(int value) => value;

    protected static BattleAction Find(string name, BattleAction otherwise) => BattleActionsList.Instance.GetBattleAction(name) ?? otherwise;
}

/// <summary>Whom the dice purify and corrupt is left to chance.</summary>
public sealed class DazedEffect : DieConvertingEffect
{
    protected override BattleAction Convert(BattleAction action) => action switch
    {
        PurifyAction when !action.Name.Contains("RandomPurify") => Find("RandomPurify", action),
        CorruptAction when !action.Name.Contains("RandomCorrupt") => Find("RandomCorrupt", action),
        _ => action,
    };
}

/// <summary>Dice that corrupt do so everywhere, if only a little.</summary>
public sealed class CorruptedKnowledgeEffect : DieConvertingEffect
{
    protected override BattleAction Convert(BattleAction action) =>
        action is CorruptAction && !action.Name.Contains("AreaCorrupt") ? Find("AreaCorrupt", action) : action;

    protected override int ConvertValue(int value) => 1;
}

/// <summary>Dice that purify corrupt instead.</summary>
public sealed class CorruptedConvertEffect : DieConvertingEffect
{
    /// <summary>And those that corrupt purify.</summary>
    public bool ConvertBothPurifyAndCorrupt { get; init; }

    protected override BattleAction Convert(BattleAction action) => action switch
    {
        PurifyAction => ConvertAction.GetConvertedBattleActionReverse(action),
        CorruptAction when ConvertBothPurifyAndCorrupt => ConvertAction.GetConvertedBattleAction(action),
        _ => action,
    };
}

/// <summary>Dice purify and corrupt at once, until they are cast.</summary>
public sealed class SuperpositionedEffect : DieConvertingEffect
{
    protected override BattleAction Convert(BattleAction action) =>
        action is PurifyAction or CorruptAction ? Find(Regex.Replace(action.Name, "Purify|Corrupt(?!ion)", "Confuse"), action) : action;
}
