/*
 * Stocks the cards for dice and blessings and keeps them while the shop stays initialized. The
 * first Initialize draws both kinds; a later one only opens the screen and restores the cards from
 * their bought state. A draw hands the previous result to the reward's generator, then fills cards
 * by index and leaves those without goods empty. Dice animations are stored before a shuffle or a
 * close, and the cards still for sale spawn their dice again on return.
 */
namespace Ondrel;

/// <summary>Sells epic dice and star blessings. A shuffle replaces all of them, also those that were bought.</summary>
public sealed class EpicShopPanel : ShopPanel
{
    /// <summary>
    /// The latest draw, handed to the next one as the previous result. It starts empty when the
    /// shop is first initialized.
    /// </summary>
    private List<Dice> dice = [];
    private List<OmenData> blessings = [];

    public IReadOnlyList<DiceRewardInstance> DiceRewardInstances { get; set; } = [];

    public IReadOnlyList<OmenRewardInstance> OmenRewardInstances { get; set; } = [];

    /// <summary>For developers: shown in place of whatever was drawn.</summary>
    public IReadOnlyList<Dice>? DebugDiceList { get; set; }

    /// <inheritdoc cref="DebugDiceList"/>
    public IReadOnlyList<OmenData>? DebugOmensList { get; set; }

    private EpicShop EpicShop => (EpicShop)GenericShop;

    /// <summary>
    /// A card left empty has no shop item and so counts as sold out, just like a one-use card that
    /// was bought.
    /// </summary>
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
            dice = [];
            blessings = [];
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
        // GetEpicDice reads this field as the previous draw before the assignment replaces it.
        dice = GetEpicDice();
        DicesRewardsListsList.Instance.DiceDiscovered(dice, dontGetOtherTiersDiscover: true);
        foreach (var (i, card) in DiceRewardInstances.Index())
        {
            // A debug list replaces the draw as a whole: with two debug dice and three cards, the
            // third card stays empty and no drawn die fills it.
            if ((DebugDiceList ?? dice).ElementAtOrDefault(i) is not { } die)
            {
                card.ShopItemInstance!.LeaveEmpty();
                continue;
            }
            // This also clears the bought mark, which puts a card that was sold before the shuffle
            // back on sale.
            card.ShopItemInstance!.Initialize(EpicShop.EpicDiceShopItem);
            card.Populate(die, diceReward: true, CompendiumItemState.Discovered);
        }
    }

    public void PopulateOmens()
    {
        blessings = OmenReward.StarBlessing.GetOmens(OmenRewardInstances.Count, blessings);
        OmensListsList.Instance.BlessingsDiscovered(blessings);
        foreach (var (i, blessing) in OmenRewardInstances.Index())
        {
            if ((DebugOmensList ?? blessings).ElementAtOrDefault(i) is not { } omen)
            {
                blessing.ShopItemInstance!.LeaveEmpty();
                continue;
            }
            blessing.Initialize(omen);
            blessing.ShopItemInstance!.Initialize(EpicShop.OmenShopItem);
        }
    }

    public List<Dice> GetEpicDice() => DiceReward.Epic.GetDice([DiceTier.EpicDiceTier], DiceRewardInstances.Count, shop: true, dice);

    public void StoreReceiveDiceAnimations()
    {
        foreach (var card in CardsForSale)
            card.StoreReceiveDiceAnimation();
    }

    public override void OnShuffleRandomShopItems()
    {
        // Must come before the new draw, which clears the bought marks by which CardsForSale tells
        // the cards that still hold a die.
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
