namespace Ondrel;

/// <summary>Opens a shop: the keepers arrive first, then their panel.</summary>
public class GenericShop : Reward
{
    private const float OpenShopDelay = 4.8f,
        OpenShopDelayLevel4 = 5.1f;

    /// <summary>What the forge shop draws its faces from.</summary>
    public IReadOnlyList<ShopItem> RandomShopItems { get; init; } = [];

    /// <summary>Has a <see cref="ShopPanel"/>, whose class decides what is sold.</summary>
    public required Template GenericShopTemplate { get; init; }

    public required Template ShopScenarioPropsTemplate { get; init; }

    public required Sprite ShopScenarioPropsSprite { get; init; }

    /// <summary>What the antiquarian calls out as he climbs out of his hole. On the Heart he has other words.</summary>
    public required DialogueData Greeting { get; init; }

    public override void GetReward()
    {
        PoolHandler.Instance.GetObject(ShopScenarioPropsTemplate).Get<ShopScenarioProps>()!.Initialize(ShopScenarioPropsSprite, Greeting);
        var delay = MapHandler.Instance.IsOnOndrelsHeart ? OpenShopDelayLevel4 : OpenShopDelay;
        InvokeAlternatives.InvokeNowOrLater(GameplayHandler.Instance.DisableRewardsAnimation ? 0 : delay, () =>
        {
            // A player in haste gets here while the keepers still greet.
            DialogueChannels.Current.OnHideAllDialogueBoxes.Raise();
            PoolHandler.Instance.GetObject(GenericShopTemplate).Get<ShopPanel>()!.Initialize(this);
        });
    }

    protected override void Check(AssetCheck check) =>
        check.That(RandomShopItems.All(static item => item.Reward is ForgeDiceReward), "Only faces are drawn", nameof(RandomShopItems));
}

public sealed class SentinelShop : GenericShop
{
    public required SentinelShopItem SentinelShopItem { get; init; }

    public required SentinelUpgradeShopItem SentinelUpgradeShopItem { get; init; }
}

public sealed class EpicShop : GenericShop
{
    /// <summary>The offer behind every die.</summary>
    public required ShopItem EpicDiceShopItem { get; init; }

    /// <summary>The offer behind every blessing.</summary>
    public required ShopItem OmenShopItem { get; init; }
}
