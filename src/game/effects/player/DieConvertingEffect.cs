using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Rewrites dice as the player draws them: in each draw as many as there is of it.</summary>
public abstract class DieConvertingEffect : Effect
{
    /// <summary>Changes all faces that it concerns, and tells whether there were any.</summary>
    public virtual bool Convert(Dice dice)
    {
        var hasChanged = false;
        foreach (var face in dice.GetDiceFaces())
        {
            if (face.BattleAction is { } first && Convert(first) is var newFirst && newFirst != first)
            {
                face.BattleAction = newFirst;
                face.ActionValue = ConvertValue(face.ActionValue);
                hasChanged = true;
            }
            if (face.ActiveSecondAction is { } second && Convert(second) is var newSecond && newSecond != second)
            {
                face.SecondBattleAction = newSecond;
                face.SecondActionValue = ConvertValue(face.SecondActionValue);
                hasChanged = true;
            }
        }
        return hasChanged;
    }

    /// <summary>What becomes of an action; itself if it is none of this effect's business.</summary>
    protected abstract BattleAction Convert(BattleAction action);

    protected virtual int ConvertValue(int value) => value;
}
