using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Dice that purify corrupt instead.</summary>
public sealed class CorruptedConvertEffect : DieConvertingEffect
{
    /// <summary>And those that corrupt purify.</summary>
    public bool ConvertBothPurifyAndCorrupt { get; init; }

    public bool DontConvertHexDie { get; init; }

    /// <summary>A hex die keeps its faces, but uses up the effect all the same if it has any to convert.</summary>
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
