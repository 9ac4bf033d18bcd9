namespace Ondrel;

/// <summary>An offer that a shop always has, and the item that shows it.</summary>
public sealed record FixedShopItem(ShopItem ShopItem, ShopItemInstance ShopItemInstance);

/// <summary>
/// What all shops have in common. The stock depends only on the run's seed and the node, and stays as the player left it
/// until the run moves on to another level of the map. Only then is the visit saved.
/// </summary>
public class ShopPanel : Component
{
    private readonly OfferDraws draws = new();

    public Screen Screen { get; set; } = null!;

    public List<FixedShopItem> FixedShopItems { get; } = [];

    public ShopItemInstance ShuffleShopItemInstance { get; set; } = null!;

    public Transform ShuffleButtonTransform => ShuffleShopItemInstance.Transform;

    public MouseOverButtons LeaveButtonZoomableInstance { get; set; } = null!;

    public MouseOverButtons ConfirmButtonZoomableInstance { get; set; } = null!;

    protected static InputManager InputManager => InputManager.Instance;

    protected GenericShop GenericShop { get; private set; } = null!;

    /// <summary>The player has been here on this level of the map.</summary>
    protected bool Initialized { get; private set; }

    public virtual void Initialize(GenericShop genericShop)
    {
        Initialized = true;
        MapHandler.Instance.AddOnLastShopNodeExit(EndVisit);
        GenericShop = genericShop;
        draws.Seed(MapHandler.Instance.GetSeedWithCurrentMapPlayerTracker());
        PopulateFixedShopItems();
        Screen.Open();
    }

    public virtual void PopulateFixedShopItems()
    {
        foreach (var (offer, item) in FixedShopItems)
            item.Initialize(offer);
    }

    public virtual void OnShuffleRandomShopItems() { }

    public virtual void OnCloseShopButtonPressed() => Screen.Fade.Fade(toggle: false, () => PoolHandler.Instance.StoreObject(Object));

    /// <summary>Goes on with the shop's own sequence of chance, whatever else has drawn since.</summary>
    protected void Draw(Action draw) => draws.Draw(draw);

    protected override void Wake()
    {
        Screen.Fade.OnFadeInStarted.Add(() => MenuManagerCanvasGroup.InstanceOrNull?.CanvasListSceneObject[0].Set(Screen.Object));
        Screen.Fade.OnFadeInEnd.Add(static () => MenuManagerCanvasGroup.InstanceOrNull?.DisableLowerMenus(withDice: false));
        Screen.Fade.OnFadeOutStarted.Add(static () => MenuManagerCanvasGroup.InstanceOrNull?.EnableLowerMenus(withDice: false));
        Object
            .When(RewardChannels.Current.OnShuffleRandomShopItems, OnShuffleRandomShopItems)
            .When(RewardChannels.Current.OnCloseShopButtonPressed, OnCloseShopButtonPressed);
    }

    private void EndVisit()
    {
        SaveSystem.Instance.SaveDiceInventoryCompanionOmenPlayerRun();
        SaveSystem.Instance.OnBattle.Save(value: false);
        Initialized = false;
    }
}
