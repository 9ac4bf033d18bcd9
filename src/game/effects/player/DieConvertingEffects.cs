using System.Text.RegularExpressions;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Whom the dice purify and corrupt is left to chance.</summary>
public sealed class DazedEffect : DieConvertingEffect
{
    public PurifyAction RandomPurifyAction { get; init; } = null!;

    public CorruptAction RandomCorruptAction { get; init; } = null!;

    protected override BattleAction Convert(BattleAction action) =>
        action switch
        {
            PurifyAction when !action.Name.Contains("RandomPurify") => RandomPurifyAction,
            CorruptAction when !action.Name.Contains("RandomCorrupt") => RandomCorruptAction,
            _ => action,
        };
}

/// <summary>Dice that corrupt do so everywhere, if only a little.</summary>
public sealed class CorruptedKnowledgeEffect : DieConvertingEffect
{
    public CorruptAction AreaCorruptAction { get; init; } = null!;

    protected override BattleAction Convert(BattleAction action) =>
        action is CorruptAction && !action.Name.Contains("AreaCorrupt") ? AreaCorruptAction : action;

    protected override int ConvertValue(int value) => 1;
}

/// <summary>Dice that purify corrupt instead.</summary>
public sealed class CorruptedConvertEffect : DieConvertingEffect
{
    /// <summary>And those that corrupt purify.</summary>
    public bool ConvertBothPurifyAndCorrupt { get; init; }

    public bool DontConvertHexDie { get; init; }

    /// <summary>A hex that is spared uses up the effect like any other die with such faces.</summary>
    public override bool Convert(Dice dice) =>
        DontConvertHexDie && dice.DiceTier?.Name == DiceTier.Hex
            ? base.Convert(dice.InstantiateDataAssetTryingToCopyDiceFacesModded())
            : base.Convert(dice);

    protected override BattleAction Convert(BattleAction action) =>
        action switch
        {
            PurifyAction => ConvertAction.GetConvertedBattleActionReverse(action),
            CorruptAction when ConvertBothPurifyAndCorrupt => ConvertAction.GetConvertedBattleAction(action),
            _ => action,
        };
}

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
