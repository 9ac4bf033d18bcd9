using System.Globalization;

namespace Ondrel;

/// <summary>An offer as it lies in a shop: it shows the price, and takes it.</summary>
public class ShopItemInstance : Component
{
    /// <summary>A struck out star shard.</summary>
    public const string TooDear = "shops/too-dear";

    /// <summary>Buying gives the offer's reward. Else the card that the item is on gives the goods.</summary>
    public bool GetReward { get; set; }

    public bool OneUseOnly { get; set; }

    /// <summary>The price tag is among them.</summary>
    public List<SceneObject> SceneObjectsToHideWhenBought { get; } = [];

    public Label ShopItemCostText { get; set; } = null!;

    public SceneObject PriceTagSceneObject { get; set; } = null!;

    /// <summary>What lies here is called so.</summary>
    public Func<string> WareName { get; set; } = null!;

    /// <summary>The star shard beside the price. It is struck out while the player has too few.</summary>
    public Image ShardSign { get; set; } = null!;

    /// <summary>None until the item is first filled.</summary>
    public ShopItem? ShopItem { get; private set; }

    public bool WasBought { get; private set; }

    public bool IsShopItemInstanceActive => PriceTagSceneObject.IsActive;

    public bool IsSoldOut => ShopItem is null || OneUseOnly && WasBought;

    /// <summary>The word on the button that buys it. It names the choice with which the purchase goes on, and can still be called off.</summary>
    public virtual string ConfirmKey =>
        (GetReward ? ShopItem?.Reward : null) switch
        {
            ForgeDiceReward => "ReplaceFace",
            ConfirmReward => "ChooseDie",
            _ => "Confirm",
        };

    public bool CanBeBought => !IsSoldOut && IsAffordable && ShopItem!.CheckCondition();

    private static PlayerData PlayerData => PlayerData.Instance;

    private bool IsAffordable => PlayerData.CurrentGold >= GetCost();

    public void Initialize(ShopItem shopItem)
    {
        WasBought = false;
        ShopItem = shopItem;
        SetShopItemCostText();
        if (OneUseOnly)
            ToggleSceneObjectToHideWhenBought(value: true);
    }

    /// <summary>The stock had nothing for this place.</summary>
    public void LeaveEmpty()
    {
        ShopItem = null;
        ToggleSceneObjectToHideWhenBought(value: false);
    }

    public virtual int GetCost() => ShopItem!.GetCost();

    public virtual void ToggleSceneObjectToHideWhenBought(bool value)
    {
        foreach (var thing in SceneObjectsToHideWhenBought)
            thing.SetActive(value);
    }

    /// <summary>A card that only previews something else has no price.</summary>
    public void TogglePrice(bool value) => PriceTagSceneObject.Get<CanvasGroup>()!.Alpha = value ? 1 : 0;

    public void SetShopItemCostText()
    {
        if (ShopItem is null)
            return;
        ShopItemCostText.Text = GetCost().ToString(CultureInfo.InvariantCulture);
        ShopItemCostText.Color = IsAffordable ? Color.White : Colors.Price;
        ShardSign.Sprite = Gallery.Shared.Find(IsAffordable ? "icons/shard" : TooDear);
    }

    /// <summary>What changes the pool is paid only once the change is confirmed in its own panel.</summary>
    public void ConfirmShopItemButtonPressed()
    {
        if (!CanBeBought)
            return;
        var reward = GetReward ? ShopItem!.Reward! : null;
        if (reward is ConfirmReward poolEdit)
        {
            poolEdit.GetReward(() => PayFor(poolEdit));
            return;
        }
        BuyShopItem();
        reward?.GetReward();
        HideIfUsedUp();
    }

    public void BuyShopItem()
    {
        WasBought = true;
        PlayerData.ModifyGold(-GetCost());
    }

    /// <summary>Waits until the selected offer has been paid, whichever that is.</summary>
    public void ConfirmShopItemButtonPressedUpdateCosts()
    {
        Debug.Log("********ConfirmShopItemButtonPressedUpdateCosts********");
        RoutineHost.Instance.InvokeAfterFrame(() =>
        {
            if (ShopItem is null || !Object.IsAlive())
                return;
            SetShopItemCostText();
            LogPriceTag();
        });
    }

    public void OnUpdateCosts() => ConfirmShopItemButtonPressedUpdateCosts();

    protected override void Wake() => Object.When(ShopChannels.Current.OnUpdateCosts, OnUpdateCosts);

    /// <summary>The player may have spent star shards in the shop next door.</summary>
    protected override void OnActivated() => SetShopItemCostText();

    private void PayFor(ConfirmReward poolEdit)
    {
        BuyShopItem();
        if (poolEdit is DestroyDiceReward)
            PlayerData.DestroyDiceShopItemBought();
        else if (poolEdit is DuplicateDiceReward)
            PlayerData.DuplicateDiceShopItemBought();
        HideIfUsedUp();
    }

    private void LogPriceTag()
    {
        Debug.Log($"********ConfirmShopItemButtonPressedUpdateCosts AFTER FRAME: {PriceTagSceneObject}********");
        Debug.Log($"********ConfirmShopItemButtonPressedUpdateCosts AFTER FRAME NAME: {PriceTagSceneObject.Name}********");
        Debug.Log($"********ConfirmShopItemButtonPressedUpdateCosts AFTER FRAME PARENT: {PriceTagSceneObject.Parent!.Name}********");
    }

    private void HideIfUsedUp()
    {
        if (OneUseOnly)
            ToggleSceneObjectToHideWhenBought(value: false);
    }
}
