using System.Text.RegularExpressions;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Dice purify and corrupt at once, until they are cast.</summary>
public sealed class SuperpositionedEffect : DieConvertingEffect
{
    /// <summary>The confusing action of the same name, which every action on the player's dice should have.</summary>
    public static BattleAction? GetConvertedBattleAction(BattleAction action) =>
        BattleActionsList.Instance.GetBattleAction(Regex.Replace(action.Name, "Purify|Corrupt(?!ion)", "Confuse"));

    /// <summary>What had raised or lowered a face becomes part of its value, since no modifier fits a confusing face.</summary>
    public override bool Convert(Dice dice)
    {
        if (!base.Convert(dice))
            return false;
        foreach (var face in dice.GetDiceFaces())
        {
            face.TurnActionValueIntoModifiedActionValueAndReset();
            if (face.EnableSecondAction)
                face.TurnSecondActionValueIntoModifiedActionValueAndReset();
        }
        return true;
    }

    protected override BattleAction Convert(BattleAction action) =>
        action is PurifyAction or CorruptAction ? GetConvertedBattleAction(action) ?? action : action;
}
