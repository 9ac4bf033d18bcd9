/*
 * Spends the player's money in a shop, one purchase for each Play. Choose ranks the items by Gain
 * over cost if the skill is careful, or else draws one. When nothing is chosen, a sentinel shop is
 * switched once to its other side, and after that the bot leaves. The two counters last from one
 * Play to the next and are reset on leaving, ready for the next shop.
 */
namespace Ondrel.Look;

/// <summary>Buys what brings most for its price until nothing is worth it; or, without care, whatever comes.</summary>
internal sealed class ShopBot : ScreenBot
{
    private const int StepsToFade = 16;

    /// <summary>Against a bot that keeps choosing an offer and backing out of it.</summary>
    private const int MostChoices = 12;

    /// <summary>In points a turn, as all gains here. A turn throws five dice of the pool.</summary>
    private const float SentinelLevel = .9f,
        FirstSentinelLevel = 1.5f,
        Blessing = 2,
        DiceInATurn = 5;

    private int choices;
    private bool hasSeenUpgrades;

    public static ShopPanel? Panel => ScreenStack.Current.Top?.Object.GetAbove<ShopPanel>();

    public override bool IsUp => Panel is not null;

    private static List<Dice> Pool => PlayerDiceHolder.Instance.DicePool.GetAllDices();

    /// <summary>The keeper's bubble has to open before its button can be hit.</summary>
    public static void Buy(Gestures gestures, ShopPanel panel, ShopItemInstance item)
    {
        gestures.Click(item.PriceTagSceneObject);
        gestures.Wait(StepsToFade);
        gestures.Click(panel.ConfirmButtonZoomableInstance.Object);
        gestures.Leave();
    }

    public override void Play()
    {
        var panel = Panel!;
        Gestures.Wait(StepsToFade);
        var items = panel.Object.AllBelow<ShopItemInstance>().FindAll(static item => item.IsShopItemInstanceActive && item.CanBeBought);
        // Each Play counts, whether it buys or not; after twelve, Choose is not asked any more.
        if (choices++ < MostChoices && Choose(items) is { } item)
            Buy(Gestures, panel, item);
        else if (panel is SentinelShopPanel sentinels && !hasSeenUpgrades)
        {
            hasSeenUpgrades = true;
            Gestures.Click(sentinels.SwitchBetweenSentinelUpgradeAndNewSentinelButton.Object);
        }
        else
        {
            // The same bot plays the next shop, so both start over here.
            choices = 0;
            hasSeenUpgrades = false;
            Gestures.Click(panel.LeaveButtonZoomableInstance.Object);
            Gestures.Leave();
        }
    }

    private static float Gain(ShopItemInstance item)
    {
        if (item.Object.Get<CompanionRewardInstance>() is { } card)
            return Gain(card);
        // Half the blessing's worth, but at least 1: a worth of 6 gives 3, and a worth of 1 still
        // gives 1.
        if (item.Object.Get<OmenRewardInstance>() is { } blessing)
            return Math.Max(Blessing / 2, Worth.Of(blessing.OmenData) / 2);
        var pool = Pool;
        // An empty pool has a mean of 0, where Average alone would throw.
        var mean = pool.Select(Worth.Of).DefaultIfEmpty().Average();
        // The change in the worth of an average die. A forged face replaces the worst one and
        // counts for a sixth: 9 over 3 gives 1. An item without a reward is a die for sale,
        // measured against the mean. Destroying in a pool of eight or fewer falls through to 0.
        var change = item.ShopItem!.Reward switch
        {
            ForgeDiceReward forge => (Worth.Of(forge.DiceFace) - pool.SelectMany(static die => die.GetDiceFaces()).Min(Worth.Of)) / 6,
            DestroyDiceReward when pool.Count > PoolEditBot.FewestDice => mean - pool.Min(Worth.Of),
            DuplicateDiceReward => pool.Where(static die => die.DiceTier.Name != DiceTier.Epic).Select(Worth.Of).DefaultIfEmpty().Max()
                - mean,
            null => Worth.Of(item.Object.Get<DiceRewardInstance>()!.Dice!) - mean,
            _ => 0,
        };
        // Only the dice thrown count: in a pool of ten, a change of 2 gives 2 * 5 / 10 = 1 point a
        // turn.
        return change * DiceInATurn / pool.Count;
    }

    private static float Gain(CompanionRewardInstance card)
    {
        if (card.SentinelUpgradeShopItemInstance is not null)
            return SentinelLevel;
        var own = CurrentCompanions.Instance.RuntimeCompanions;
        var level = card.RuntimeCompanion!.CompanionLevel;
        // With a place free, a sentinel of level 1 gains 1.5 + .9 = 2.4. Otherwise it replaces the
        // weakest, and the extra 1 asks for two levels more: 3 against 1 gains .9, 2 against 1
        // gains 0 and is not bought.
        return own.Count < CurrentCompanions.MaxCompanions
            ? FirstSentinelLevel + level * SentinelLevel
            : (level - own.Min(static sentinel => sentinel.CompanionLevel) - 1) * SentinelLevel;
    }

    private ShopItemInstance? Choose(List<ShopItemInstance> items)
    {
        if (Skill.SkipsRewards)
            return null;
        // The careless draw reaches one place past the end, which gives null and so buys nothing:
        // with three items, that is place 3.
        return Skill is Careful
            ? items.Where(static item => Gain(item) > 0).MaxBy(static item => Gain(item) / item.GetCost())
            : items.ElementAtOrDefault(Skill.Luck.Int(0, items.Count + 1));
    }
}
