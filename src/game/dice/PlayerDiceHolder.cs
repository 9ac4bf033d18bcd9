using System.Globalization;
using System.Runtime.CompilerServices;

namespace Ondrel;

/// <summary>All of the player's dice in a run: the bags, the hand and what is counted about them.</summary>
public sealed class PlayerDiceHolder
{
    private readonly List<DiceInstance> handDices = [];
    private readonly List<ActionValueModifier> actionValueModifiers = [];

    public static PlayerDiceHolder Instance => World.Current.Get<PlayerDiceHolder>();

    /// <summary>All dice that the player owns.</summary>
    public PlayerDiceInventoryData DicePool => AssetsReference.Instance.DicePool;

    /// <summary>What is still to be drawn in this battle.</summary>
    public PlayerDiceInventoryData DrawPool => field ??= AssetsReference.Asset<PlayerDiceInventoryData>();

    public PlayerDiceInventoryData Discard => field ??= AssetsReference.Asset<PlayerDiceInventoryData>();

    /// <summary>Used up until the battle ends.</summary>
    public PlayerDiceInventoryData OncePerBattleDice => field ??= AssetsReference.Asset<PlayerDiceInventoryData>();

    /// <summary>The dice in the hand, from the left.</summary>
    public IReadOnlyList<DiceInstance> HandDices => handDices;

    /// <summary>The run-time dice of the hand, which come and go with <see cref="HandDices"/>.</summary>
    public List<Dice> HandDicePreview { get; } = [];

    /// <summary>What currently changes the values of the player's dice, one for each kind.</summary>
    public IReadOnlyList<ActionValueModifier> ActionValueModifiers => actionValueModifiers;

    public void AddDiceInstanceToHand(DiceInstance instance) => handDices.Add(instance);

    public void RemoveDiceFromHand(DiceInstance instance) => handDices.Remove(instance);
}
