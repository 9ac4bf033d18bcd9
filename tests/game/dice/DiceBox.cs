/*
 * Gives dice tests a small world: one purifying and one corrupting action, a character who draws
 * five dice, and helpers that make models and put copies of them into the hand. Whatever is made
 * goes through Add into the world's assets, where the game's own lookups by name can find it.
 * NewDie reuses a tier that is already registered, so dice of one tier share one tier object.
 */
using Ondrel.BattleActions;

namespace Ondrel.Tests;

/// <summary>A world with two actions and what it takes to make dice of them.</summary>
public abstract class DiceBox : GameTest
{
    protected DiceBox()
    {
        Purify = Add(
            new PurifyAction
            {
                Name = "PurifyAction",
                BaseBattleActionData = new() { BattleActionInteractionEnums = [BattleActionInteractionEnum.PURIFY] },
            }
        );
        Corrupt = Add(
            new CorruptAction
            {
                Name = "CorruptAction",
                BaseBattleActionData = new() { BattleActionInteractionEnums = [BattleActionInteractionEnum.CORRUPT] },
            }
        );
        PlayerData.Instance.CurrentCharacter = new() { CharacterName = "Vevuvu", DefaultDrawDiceAmount = 5 };
    }

    protected BattleAction Purify { get; }

    protected BattleAction Corrupt { get; }

    protected static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;

    protected static PlayerDiceInventoryData DicePool => Holder.DicePool;

    protected T Add<T>(T asset)
        where T : DataAsset
    {
        // Registers the object itself and not a copy, so a test can compare what a lookup finds
        // with what it made.
        World.Assets.Add(asset);
        return asset;
    }

    /// <summary>Five faces purify 1 to 5, the last corrupts 1.</summary>
    protected PlayerDice NewDie(string name, string tier = DiceTier.Safe) =>
        Add(
            new PlayerDice
            {
                Name = name.Replace(" ", "") + "Die",
                DiceName = name,
                DiceTier = World.Assets.Find<DiceTier>(tier) ?? Add(new DiceTier { Name = tier, DiceMesh = new() }),
                DiceFaces = [.. Enumerable.Range(1, 5).Select(value => new DiceFace("", value, Purify)), new("", 1, Corrupt)],
            }
        );

    /// <summary>A copy of the die in the player's hand, showing one of its faces.</summary>
    protected static DiceInstance Draw(Dice die, int face = 0)
    {
        var instance = DiceTemplates.DiceInstance3D.Create().Get<DiceInstance>()!;
        // The instance gets its own copy of the die, so changes in battle stay off the model.
        instance.Initialize(die.InstantiateDataAssetTryingToCopyDiceFacesModded(), new(), null, DiceOwnerEnum.PLAYER, hideDiceFace: false);
        // Keeps the link from the copy to the model, which is what the bags hold.
        instance.SetOriginalDice(die);
        instance.SetDiceFaceIndex(face);
        Holder.AddDiceInstanceToHand(instance);
        // The holder has separate lists for the instances in the hand and for their dice, so both
        // are filled.
        Holder.HandDicePreview.Add(instance.Dice);
        return instance;
    }
}
