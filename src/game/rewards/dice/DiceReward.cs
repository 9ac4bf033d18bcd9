/*
 * Draws an offer of dice and sends it to the panel. GetReward begins an offer and calls Show, at
 * once or when the chest has opened; Shuffle calls Show again without beginning anew. Show makes
 * sure that the panel exists, lets GetDice fill the offer, and raises the result on a channel to
 * which the panel listens. GetDice filters copies of the pools, draws tier by tier, and gives the
 * run's modifiers the last word.
 */
namespace Ondrel;

/// <summary>An offer of dice, of which the player takes one.</summary>
public sealed class DiceReward : Reward
{
    /// <summary>How many dice of one offer may be shared ones by chance; all further ones are the character's own.</summary>
    private const int SharedQuota = 2,
        SharedQuotaInShop = 1;

    private readonly Offer<Dice> offer = new();

    public static DiceReward Epic => AssetsReference.Asset<DiceReward>("EpicDiceReward");

    public IReadOnlyList<DiceTier> DiceTiers { get; init; } = [];

    /// <summary>Of each tier.</summary>
    [Range(1, DiceRewardPanel.Slots)]
    public int Amount { get; init; } = 1;

    /// <summary>The offer lies on the panel's epic row.</summary>
    public bool IsEpicOffer { get; init; }

    public bool RemoveDotAtTheEnd { get; init; }

    private static RewardReferences References => RewardReferences.Instance;

    /// <summary>Takes out what would be of no use to this player here, as well as what the chapter doesn't have.</summary>
    public static void RemoveCharactersAndChapterMutedDiceFromList(List<Dice> diceList)
    {
        var player = PlayerData.Instance;
        if (player.IsNewcomer() && MapHandler.Instance.CurrentAreaIndex == 0)
            Remove(player.CurrentCharacter.CharacterDice.TrickyDice);
        foreach (var blessing in PlayerCurrentOmens.Instance.GetOmenDataList())
            Remove(blessing.UselessDice.Where(static die => die.IsUseless).Select(static die => die.Die));
        RemoveChapterMutedDiceFromList(diceList);

        // Changes the list in place, so a caller has to pass a list of its own, as GetDice does.
        void Remove(IEnumerable<Dice> dice) => diceList.RemoveAll(dice.Contains);
    }

    public static void RemoveChapterMutedDiceFromList(List<Dice> diceList) =>
        diceList.RemoveAll(static die => die is PlayerDice playerDie && IsMutedInThisChapter(playerDie.ChapterMute));

    public override string GetRewardName()
    {
        // The cut takes the last character whatever it is, so the flag is only for names that end
        // in a dot in every language.
        var name = LocalizationManager.Instance.GetLocalizedString(RewardName);
        return RemoveDotAtTheEnd ? name[..^1] : name;
    }

    public override void GetReward()
    {
        Debug.Log("-----------------GET DICE REWARD-----------------");
        offer.Begin();
        var chest = References.ChestRewardProp.Value?.Get<ChestRewardProp>();
        // Only an active chest that is still closed delays the dice. Show then runs as its
        // after-animation action, and GetReward returns before an offer is on the panel.
        if (chest is { IsActive: true, IsStillToOpen: true } && !GameplayHandler.Instance.DisableRewardsAnimation)
        {
            Debug.Log("The dice wait for their chest to open.");
            chest.SetAfterAnimationAction(Show);
            return;
        }
        Debug.Log(chest is null ? "The dice come without a chest." : "The dice don't wait for the chest.");
        Show();
    }

    public void Shuffle() => Show();

    /// <summary>Where the pools hold too few dice, fewer are drawn.</summary>
    /// <param name="shown">Lie on the screen, and don't come again.</param>
    public List<Dice> GetDice(IReadOnlyList<DiceTier> diceTiers, int amount, bool shop, IReadOnlyList<Dice> shown)
    {
        var lists = DicesRewardsListsList.Instance;
        var settings = DiceRewardSettings.Instance;
        var quota = shop ? SharedQuotaInShop : SharedQuota;
        // Counts across all tiers. If three draws all miss the chance for an own die, the offer is
        // shared, shared, own; in a shop it is shared, own, own.
        var counter = 0;
        List<Dice> result = [];
        foreach (var tier in diceTiers)
        {
            // FindAll makes new lists, so the muting and drawing below leave the pools themselves
            // untouched. A missing pool counts as empty.
            var anyPool = Without(shown, lists.GetAnyCharacterUnlockedDiceTierDiceList(tier));
            var charPool = Without(shown, lists.GetCurrentCharacterUnlockedDiceTierDiceList(tier));
            RemoveCharactersAndChapterMutedDiceFromList(charPool);
            RemoveChapterMutedDiceFromList(anyPool);
            if (!settings.PercentBasedDiceReward)
            {
                // Here both pools are one, and neither the chance nor the quota applies.
                result.AddRange(anyPool.Concat(charPool).ToList().PickRandom(amount, seeded: true));
                continue;
            }
            for (var i = 0; i < amount; i++)
            {
                // The roll stands first, so it is made even when the quota is used up. Swapping
                // the two sides would shift the later draws of a seed.
                var isOwn = RandomUtilities.RandomChanceWithSeed(settings.SpecificCharDicePercentage) || counter == quota;
                if (!isOwn)
                    counter++;
                var (wanted, other) = isOwn ? (charPool, anyPool) : (anyPool, charPool);
                // The other pool steps in for an empty one, even if that takes more shared dice
                // than the quota allows.
                Draw(wanted.Count > 0 ? wanted : other, result);
            }
        }
        if (result.Count < diceTiers.Count * amount)
            Debug.Log($"{Name} finds only {result.Count} dice to offer.");
        return RunModifiersManager.Instance.GetModifiedDiceRunModifier(result);
    }

    public DiceRewardPanel SpawnDiceRewardPanel()
    {
        if (References.DiceRewardPanel.Value is null)
            References.DiceRewardPanel.Set(DiceRewardPanel.Create().Object);
        return References.DiceRewardPanel.Value!.Get<DiceRewardPanel>()!;
    }

    protected override void Check(AssetCheck check)
    {
        check.HasText(RewardName, nameof(RewardName));
        // Three tiers of one die or one tier of three pass; two tiers of two make four and fail.
        check.That(DiceTiers.Count * Amount is > 0 and <= DiceRewardPanel.Slots, "An offer has from one to three dice", nameof(DiceTiers));
    }

    /// <summary>A die that is offered already is drawn anew, once.</summary>
    private static void Draw(List<Dice> pool, List<Dice> result)
    {
        if (pool.Count == 0)
            return;
        var die = pool.PopRandom(seeded: true);
        if (result.Contains(die))
        {
            // With all equal entries gone, the second draw can't bring the same die again.
            pool.RemoveAll(other => other == die);
            if (pool.Count == 0)
                return;
            die = pool.PopRandom(seeded: true);
        }
        result.Add(die);
    }

    /// <summary>By name, for a modifier may have put a forged copy on the screen.</summary>
    private static List<Dice> Without(IReadOnlyList<Dice> shown, DiceTierDiceList? pool) =>
        pool?.DiceList.FindAll(die => shown.All(other => other.Name != die.Name)) ?? [];

    private void Show()
    {
        GameStateManager.Instance.SetPlayerRewardStateState();
        // The panel subscribes to the channels while it is built, so it has to exist before the
        // Raise below.
        SpawnDiceRewardPanel().CurrentDiceReward = this;
        offer.Draw(shown => GetDice(DiceTiers, Amount, shop: false, shown));
        var channels = RewardChannels.Current;
        (IsEpicOffer ? channels.OnEpicDiceRewardsGenerated : channels.OnDiceRewardsGenerated).Raise(offer.Shown);
    }
}
