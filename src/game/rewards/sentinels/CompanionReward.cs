namespace Ondrel;

/// <summary>An offer of sentinels, of which the player takes one. The sentinel shop draws its stock here as well.</summary>
public sealed class CompanionReward : Reward
{
    private const int VisitsPerLevel = 2;

    private readonly Offer<RuntimeCompanion> offer = new();

    public static CompanionReward Instance => AssetsReference.Asset<CompanionReward>(nameof(CompanionReward));

    /// <summary>The word on the button that takes a sentinel: whoever has no free place reads there that one will leave.</summary>
    public static string ConfirmKey => Current.IsFull ? "ReplaceSentinel" : "Confirm";

    [Range(1, CompanionRewardPanel.Slots)]
    public int CompanionRewardAmount { get; init; } = CompanionRewardPanel.Slots;

    private static CurrentCompanions Current => CurrentCompanions.Instance;

    /// <summary>A whole sentence, which the map says as well.</summary>
    public override string GetRewardName() =>
        LocalizationManager.Instance.GetLocalizedString(Current.IsFull ? "NodeSentinelFull_D" : "NodeSentinel_D");

    public override void GetReward()
    {
        offer.Begin();
        Show();
    }

    public void Shuffle() => Show();

    /// <inheritdoc cref="GetCompanionDatas"/>
    public List<RuntimeCompanion> GetRuntimeCompanions(int amount, IReadOnlyList<RuntimeCompanion> shown)
    {
        var datas = GetCompanionDatas(amount, shown);
        var level = GetCompanionRewardLevel();
        return datas.ConvertAll(data => NewCompanion(data, level));
    }

    /// <summary>All of one rarity. Where too few of it are left, others fill the gap.</summary>
    /// <param name="shown">Lie on the screen, and don't come again.</param>
    public List<CompanionData> GetCompanionDatas(int amount, IReadOnlyList<RuntimeCompanion> shown)
    {
        var lists = CompanionsTierListsList.Instance;
        var picked = Pick(lists.GetCompanionsTierListCompanionDatas(CompanionRarity.Instance.GetCompanionRarityTier()), amount);
        var others = lists.CompanionsLists.SelectMany(static list => list.Companions).Except(picked);
        return [.. picked, .. Pick(others, amount - picked.Count)];

        List<CompanionData> Pick(IEnumerable<CompanionData> from, int count) =>
            from.Where(data => CanBeOffered(data) && shown.All(companion => companion.CompanionData != data))
                .ToList()
                .PickRandom(count, seeded: true);
    }

    /// <summary>The level of the next offer. The prices that the map promises follow it.</summary>
    public int GetCompanionRewardLevel() => Math.Max(GetSentinelShopRewardTimesVisitedBasedRewardLevel(), GetCompanionBasedRewardLevel());

    public int GetSentinelShopRewardTimesVisitedBasedRewardLevel() =>
        Math.Min(PlayerData.Instance.SentinelShopOrRewardTimesVisitedCounter / VisitsPerLevel, CompanionData.MaxLevel);

    /// <summary>With both places taken, an offer is better than the weaker sentinel.</summary>
    public int GetCompanionBasedRewardLevel() =>
        Current.IsFull ? Math.Min(Current.RuntimeCompanions.Min(static owned => owned.CompanionLevel) + 1, CompanionData.MaxLevel) : 0;

    private static RuntimeCompanion NewCompanion(CompanionData data, int level)
    {
        var companion = new RuntimeCompanion(data, level);
        foreach (var effect in RunModifiersManager.Instance.SentinelStartingEffectsRunModifiers)
            companion.AddStartingEffect(effect);
        foreach (var blessed in MiscOmensHandler.Instance.SentinelStartingEffectOmenList)
            companion.AddStartingEffect(blessed);
        if (CompanionRewardStartingEffect.Instance.PickStartingEffect(level) is { } gift)
            companion.AddStartingEffect(gift);
        return companion;
    }

    private bool CanBeOffered(CompanionData data)
    {
        var isForExperts = data.HasID(CompanionData.UnknownDevice) || data.HasID(CompanionData.HaywireThopter);
        return Current.CanJoin(data) && !(isForExperts && PlayerData.Instance.IsNewcomer());
    }

    private void Show()
    {
        var panel = RewardReferences.Instance.CompanionRewardPanel;
        if (panel.Value is null)
            panel.Set(CompanionRewardPanel.Create().Object);
        panel.Value!.Get<CompanionRewardPanel>()!.CurrentCompanionReward = this;
        offer.Draw(shown => GetRuntimeCompanions(CompanionRewardAmount, shown));
        RewardChannels.Current.OnRuntimeCompanionRewardsGenerated.Raise(offer.Shown);
    }
}
