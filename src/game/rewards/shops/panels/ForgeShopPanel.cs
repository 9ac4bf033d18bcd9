/*
 * Fills the sockets of the forge shop from the shop's random items, sorted into tiers by their
 * exact cost. The first Initialize clears the record of offered faces and draws; a later one
 * reopens the same stock. A draw takes the dearest tier first, then the middle and the cheapest,
 * records the result and lays it out by index. What remains unrecorded decides whether another
 * shuffle is offered.
 */
namespace Ondrel;

/// <summary>Sells faces in three tiers of price. In one visit no face is offered twice.</summary>
public sealed class ForgeShopPanel : ShopPanel
{
    private const int ForgeActionTierOnePrice = 50,
        ForgeActionTierOneAmount = 1,
        ForgeActionTierTwoPrice = 150,
        ForgeActionTierTwoAmount = 1,
        ForgeActionTierThreePrice = 200,
        ForgeActionNeutralTierThreeAmount = 3,
        ForgeActionCharacterSpecificTierThreeMaximumAmount = 1;

    /// <summary>
    /// Grows with each draw and is cleared only on first initialization, so it holds the faces of
    /// all draws in this visit and not just those of the last.
    /// </summary>
    private readonly List<ShopItem> justShuffledForgeDiceRewards = [];

    public IReadOnlyList<DiceFaceInstance2DForgeShop> DiceFaceInstance2DForgeShops { get; set; } = [];

    /// <summary>The forge's fire.</summary>
    public ParticleEmissionController ParticleEmissionController { get; set; } = null!;

    public override void Initialize(GenericShop genericShop)
    {
        if (Initialized)
            Screen.Open();
        else
        {
            base.Initialize(genericShop);
            justShuffledForgeDiceRewards.Clear();
            PopulateForgeShopItems();
        }
        ParticleEmissionController.EnableParticles();
        InitializeJoystick();
    }

    public void InitializeJoystick() => InputManager.Lead<ForgeShopJoystickInput>(lead => lead.Initialize(this));

    /// <summary>Once faces run out, sockets stay empty; and a shuffle that would leave some empty is not for sale.</summary>
    public void PopulateForgeShopItems() =>
        Draw(() =>
        {
            // The order of drawing is the order of the sockets. A full draw gives three faces at
            // 200, one at 150 and one at 50; if a tier falls short, the later ones move up.
            var stock = DrawTierThree();
            stock.AddRange(Candidates(ForgeActionTierTwoPrice).PickRandom(ForgeActionTierTwoAmount, seeded: true));
            stock.AddRange(Candidates(ForgeActionTierOnePrice).PickRandom(ForgeActionTierOneAmount, seeded: true));
            // Must precede the shuffle check below: Candidates skips recorded offers, so the check
            // counts only what a next draw could still use.
            justShuffledForgeDiceRewards.AddRange(stock);
            if (stock.Count < DiceFaceInstance2DForgeShops.Count)
                Debug.Log($"{GenericShop.Name} finds only {stock.Count} faces to offer.");
            foreach (var (i, slot) in DiceFaceInstance2DForgeShops.Index())
                Lay(slot, stock.ElementAtOrDefault(i));
            ShuffleShopItemInstance.Object.SetActive(
                Candidates(ForgeActionTierOnePrice).Count >= ForgeActionTierOneAmount
                    && Candidates(ForgeActionTierTwoPrice).Count >= ForgeActionTierTwoAmount
                    && Candidates(ForgeActionTierThreePrice).Count >= ForgeActionNeutralTierThreeAmount
            );
        });

    public override void OnShuffleRandomShopItems() => PopulateForgeShopItems();

    public override void OnCloseShopButtonPressed()
    {
        ParticleEmissionController.DisableParticles();
        base.OnCloseShopButtonPressed();
    }

    /// <summary>
    /// An item priced at one of the tiers must carry a ForgeDiceReward, or the cast or the access
    /// after it fails.
    /// </summary>
    private static ForgeDiceReward RewardOf(ShopItem offer) => (ForgeDiceReward)offer.Reward!;

    private static bool IsRestricted(ShopItem offer) => RewardOf(offer).EnableCharacter;

    private static void Lay(DiceFaceInstance2DForgeShop slot, ShopItem? offer)
    {
        if (offer is null)
        {
            slot.ShopItemInstance.LeaveEmpty();
            return;
        }
        slot.ShopItemInstance.Initialize(offer);
        slot.InitializeShop(RewardOf(offer).DiceFace);
    }

    /// <summary>
    /// The cost must equal the tier's price; an item at any other cost is not offered.
    /// </summary>
    private List<ShopItem> Candidates(int price) =>
        [
            .. GenericShop.RandomShopItems.Where(offer =>
                offer.Cost == price && RewardOf(offer).IsForCurrentCharacter && !justShuffledForgeDiceRewards.Contains(offer)
            ),
        ];

    /// <summary>Of too many faces for this character alone, the last drawn stay, and shared ones fill the gaps.</summary>
    private List<ShopItem> DrawTierThree()
    {
        var tier = Candidates(ForgeActionTierThreePrice);
        var stock = tier.PopRandom(Math.Min(ForgeActionNeutralTierThreeAmount, tier.Count), seeded: true);
        // At most one restricted face stays. If A and B are restricted and C is shared, A is
        // removed and one gap is left. FindAll returns a new list, so stock can be changed inside
        // the loop. A never reaches the record, so a later shuffle may still offer it.
        foreach (var surplus in stock.FindAll(IsRestricted).SkipLast(ForgeActionCharacterSpecificTierThreeMaximumAmount))
            stock.Remove(surplus);
        // Without this, the refill could bring in a second restricted face.
        tier.RemoveAll(IsRestricted);
        stock.AddRange(tier.PopRandom(Math.Min(ForgeActionNeutralTierThreeAmount - stock.Count, tier.Count), seeded: true));
        return stock;
    }
}
