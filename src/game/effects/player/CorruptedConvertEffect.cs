using Ondrel.BattleActions;

namespace Ondrel;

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
