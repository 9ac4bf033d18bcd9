namespace Ondrel;

/// <summary>An offer of dice, of which the player takes one.</summary>
public sealed class DiceReward : Reward
{
    /// <summary>How many dice of one offer may be shared ones by chance; all further ones are the character's own.</summary>
    private const int SharedQuota = 2,
        SharedQuotaInShop = 1;

    private readonly OfferDraws draws = new();

    public static DiceReward Epic => AssetsReference.Asset<DiceReward>("EpicDiceReward");

    public IReadOnlyList<DiceTier> DiceTiers { get; init; } = [];

    /// <summary>Of each tier.</summary>
    [Range(1, DiceRewardPanel.Slots)]
    public int Amount { get; init; } = 1;

    /// <summary>The offer lies on the panel's epic row.</summary>
    public bool IsEpicOffer { get; init; }

    public bool RemoveDotAtTheEnd { get; init; }

    /// <summary>The dice on the screen, which a shuffle leaves out.</summary>
    public List<Dice> JustShuffledDiceData { get; private set; } = [];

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

        void Remove(IEnumerable<Dice> dice) => diceList.RemoveAll(dice.Contains);
    }

    public static void RemoveChapterMutedDiceFromList(List<Dice> diceList) =>
        diceList.RemoveAll(static die => die is PlayerDice playerDie && IsMutedInThisChapter(playerDie.ChapterMute));

    public override string GetRewardName()
    {
        var name = LocalizationManager.Instance.GetLocalizedString(RewardName);
        return RemoveDotAtTheEnd ? name[..^1] : name;
    }

    public override void GetReward()
    {
        Debug.Log("-----------------GET DICE REWARD-----------------");
        if (JustShuffledDiceData.Count == 0)
            draws.Seed();
        var chest = References.ChestRewardProp.Value?.Get<ChestRewardProp>();
        if (chest is { IsActive: true, IsStillToOpen: true } && !GameplayHandler.Instance.DisableRewardsAnimation)
        {
            Debug.Log("The dice wait for their chest to open.");
            chest.SetAfterAnimationAction(Offer);
            return;
        }
        Debug.Log(chest is null ? "The dice come without a chest." : "The dice don't wait for the chest.");
        Offer();
    }

    /// <summary>Where the pools hold too few dice, fewer are drawn.</summary>
    public List<Dice> GetDice(IReadOnlyList<DiceTier> diceTiers, int amount, bool shop)
    {
        var lists = DicesRewardsListsList.Instance;
        var settings = DiceRewardSettings.Instance;
        var quota = shop ? SharedQuotaInShop : SharedQuota;
        var counter = 0;
        List<Dice> result = [];
        foreach (var tier in diceTiers)
        {
            var anyPool = WithoutJustShown(lists.GetAnyCharacterUnlockedDiceTierDiceList(tier));
            var charPool = WithoutJustShown(lists.GetCurrentCharacterUnlockedDiceTierDiceList(tier));
            RemoveCharactersAndChapterMutedDiceFromList(charPool);
            RemoveChapterMutedDiceFromList(anyPool);
            if (!settings.PercentBasedDiceReward)
            {
                result.AddRange(anyPool.Concat(charPool).ToList().PickRandom(amount, seeded: true));
                continue;
            }
            for (var i = 0; i < amount; i++)
            {
                var isOwn = RandomUtilities.RandomChanceWithSeed(settings.SpecificCharDicePercentage) || counter == quota;
                if (!isOwn)
                    counter++;
                var (wanted, other) = isOwn ? (charPool, anyPool) : (anyPool, charPool);
                Draw(wanted.Count > 0 ? wanted : other, result);
            }
        }
        if (result.Count < diceTiers.Count * amount)
            Debug.Log($"{Name} finds only {result.Count} dice to offer.");
        JustShuffledDiceData.Clear();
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
            pool.RemoveAll(other => other == die);
            if (pool.Count == 0)
                return;
            die = pool.PopRandom(seeded: true);
        }
        result.Add(die);
    }

    /// <summary>By name, for a modifier may have put a forged copy on the screen.</summary>
    private List<Dice> WithoutJustShown(DiceTierDiceList? pool) =>
        pool?.DiceList.FindAll(die => !JustShuffledDiceData.Exists(shown => shown.Name == die.Name)) ?? [];

    private void Offer() =>
        draws.Draw(() =>
        {
            GameStateManager.Instance.SetPlayerRewardStateState();
            SpawnDiceRewardPanel().CurrentDiceReward = this;
            var isShuffle = JustShuffledDiceData.Count > 0;
            var dice = GetDice(DiceTiers, Amount, shop: false);
            // A shuffle must not cost the player the reward: where there are no other dice, the same ones come again.
            if (isShuffle && dice.Count == 0)
                dice = GetDice(DiceTiers, Amount, shop: false);
            var channels = RewardChannels.Current;
            (IsEpicOffer ? channels.OnEpicDiceRewardsGenerated : channels.OnDiceRewardsGenerated).Raise(dice);
            JustShuffledDiceData = dice;
        });
}
