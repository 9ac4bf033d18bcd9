namespace Ondrel;

public enum ShopEnum
{
    FORGE,
    SENTINEL,
    EPIC,
}

/// <summary>A shop. Where a run modifier has broken the forges, something else stands in their place.</summary>
public sealed class ShopLocation : Location
{
    public required ClearingReward ClearingReward { get; init; }

    public ShopEnum ShopEnum { get; init; }

    public override NodeData GetNodeData()
    {
        if (ShopEnum != ShopEnum.FORGE || Modifiers.BrokenForgeRunModifierClearingReward is not { } instead)
            return new() { NodeEnum = NodeEnum.SHOP, Reward = ClearingReward.Name };
        return Modifiers.MysteriousAdventureRunModifier?.GetCurrentEventLocation().GetNodeData()
            ?? new() { NodeEnum = NodeEnum.REWARD, Reward = instead.Name };
    }
}
