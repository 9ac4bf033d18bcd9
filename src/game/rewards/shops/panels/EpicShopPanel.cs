namespace Ondrel;

/// <summary>Sells epic dice and star blessings. A shuffle replaces all of them, also those that were bought.</summary>
public sealed class EpicShopPanel : ShopPanel
{
    public IReadOnlyList<DiceRewardInstance> DiceRewardInstances { get; set; } = [];

    public IReadOnlyList<OmenRewardInstance> OmenRewardInstances { get; set; } = [];

    /// <summary>For developers: shown in place of whatever was drawn.</summary>
    public IReadOnlyList<Dice>? DebugDiceList { get; set; }

    /// <inheritdoc cref="DebugDiceList"/>
    public IReadOnlyList<OmenData>? DebugOmensList { get; set; }

    // The shop has draws of its own, so that its stock is never mistaken for an offer that is being shuffled.
    private static DiceReward DiceReward => AssetsReference.Asset<DiceReward>("EpicShopDice");

    private static OmenReward OmenReward => AssetsReference.Asset<OmenReward>("EpicShopBlessings");

    private EpicShop EpicShop => (EpicShop)GenericShop;

    private IEnumerable<DiceRewardInstance> CardsForSale => DiceRewardInstances.Where(static card => !card.ShopItemInstance!.IsSoldOut);

    public override void Initialize(GenericShop genericShop)
    {
        if (Initialized)
        {
            Screen.Open();
            LoadLastStateBeforeExitShop();
        }
        else
        {
            base.Initialize(genericShop);
            DiceReward.JustShuffledDiceData.Clear();
            OmenReward.JustShuffledOmenData.Clear();
            PopulateEpicAndOmenShopItems();
        }
        InitializeJoystick();
    }

    public void LoadLastStateBeforeExitShop()
    {
        foreach (var card in CardsForSale)
            card.SpawnDice(CompendiumItemState.Discovered);
        foreach (var blessing in OmenRewardInstances.Where(static blessing => blessing.WasBought))
            blessing.ToggleSceneObjectToHideWhenBought(value: false);
    }

    public void InitializeJoystick() => InputManager.Lead<EpicShopJoystickInput>(lead => lead.Initialize(this));

    public void PopulateEpicAndOmenShopItems() =>
        Draw(() =>
        {
            PopulateEpicDice();
            PopulateOmens();
        });

    public void PopulateEpicDice()
    {
        var drawn = GetEpicDice();
        DicesRewardsListsList.Instance.DiceDiscovered(drawn, dontGetOtherTiersDiscover: true);
        DiceReward.JustShuffledDiceData.AddRange(drawn);
        foreach (var (i, card) in DiceRewardInstances.Index())
        {
            if ((DebugDiceList ?? drawn).ElementAtOrDefault(i) is not { } die)
            {
                card.ShopItemInstance!.LeaveEmpty();
                continue;
            }
            card.ShopItemInstance!.Initialize(EpicShop.EpicDiceShopItem);
            card.Populate(die, diceReward: true, CompendiumItemState.Discovered);
        }
    }

    public void PopulateOmens()
    {
        var drawn = OmenReward.GetOmens(OmenRewardInstances.Count);
        OmensListsList.Instance.BlessingsDiscovered(drawn);
        OmenReward.JustShuffledOmenData.AddRange(drawn);
        foreach (var (i, blessing) in OmenRewardInstances.Index())
        {
            if ((DebugOmensList ?? drawn).ElementAtOrDefault(i) is not { } omen)
            {
                blessing.ShopItemInstance!.LeaveEmpty();
                continue;
            }
            blessing.Initialize(omen);
            blessing.ShopItemInstance!.Initialize(EpicShop.OmenShopItem);
        }
    }

    public List<Dice> GetEpicDice() => DiceReward.GetDice([AssetsReference.Instance.EpicDiceTier], DiceRewardInstances.Count, shop: true);

    public void StoreReceiveDiceAnimations()
    {
        foreach (var card in CardsForSale)
            card.StoreReceiveDiceAnimation();
    }

    public override void OnShuffleRandomShopItems()
    {
        StoreReceiveDiceAnimations();
        PopulateEpicAndOmenShopItems();
    }

    public override void OnCloseShopButtonPressed()
    {
        StoreReceiveDiceAnimations();
        base.OnCloseShopButtonPressed();
    }

    public void OnFadeEpicShopCanvas(bool value)
    {
        Screen.Fade.Fade(value);
        foreach (var card in DiceRewardInstances)
            card.ToggleReceiveDiceAnimation(value);
        if (value)
            InitializeJoystick();
    }

    protected override void Wake()
    {
        base.Wake();
        Object.When(OmenChannels.Current.OnFadeEpicShopCanvas, OnFadeEpicShopCanvas);
    }
}
