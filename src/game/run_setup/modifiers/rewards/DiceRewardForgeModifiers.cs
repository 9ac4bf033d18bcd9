using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Changes the dice that rewards hand out. A changed die is a copy: its model stays as it is.</summary>
[Kind("dice_reward_forges")]
public class DiceRewardForgeModifier : DataAsset
{
    public virtual Dice GetModifiedDice(Dice die) => die;

    protected static Dice Forged(Dice die, Index place, BattleAction action, int value)
    {
        var copy = die.InstantiateDataAssetTryingToCopyDiceFacesModded();
        var face = copy.GetDiceFaces()[place];
        face.Become(action, value);
        face.KeepForRun();
        return copy;
    }
}

/// <summary>The last face of a risky die costs a heart.</summary>
public sealed class FatalJinxDiceRewardForgeModifier : DiceRewardForgeModifier
{
    public required DiceTier RiskyDiceTier { get; init; }

    public required LoseHeartAction DissolveLifeAction { get; init; }

    public override Dice GetModifiedDice(Dice die) =>
        die.DiceTier == RiskyDiceTier ? Forged(die, ^1, DissolveLifeAction, EffectsValues.NO_VALUE) : die;
}

/// <summary>The last face that costs no heart becomes one of those that the forge sells.</summary>
public sealed class DicesmithFeverDiceRewardForgeModifier : DiceRewardForgeModifier
{
    public required GenericShop GenericShop { get; init; }

    public required LoseHeartAction DissolveLifeAction { get; init; }

    public override Dice GetModifiedDice(Dice die)
    {
        var place = Array.FindLastIndex(die.GetDiceFaces(), face => face.BattleAction != DissolveLifeAction);
        if (place < 0)
            return die;
        var offered = GenericShop
            .RandomShopItems.Select(static item => (ForgeDiceReward)item.Reward!)
            .Where(static offer => offer.IsForCurrentCharacter)
            .ToList()
            .PickRandom(seeded: true)
            .DiceFace;
        return Forged(die, place, offered.BattleAction!, offered.ActionValue);
    }
}
