/*
 * Builds an offer of blessings and hands it to the blessings' panel, or gives one fixed blessing
 * straight away. GetReward seeds the offer and has Show called, after a delay when the blessings
 * are drawn; Shuffle calls Show again without seeding, so the draws go on from where they stopped.
 * Show makes sure the panel exists, lets GetOffer choose between fixed and drawn blessings, and
 * raises the result on the reward channels. GetOmens draws from what GetCandidates leaves after
 * its filters.
 */
namespace Ondrel;

/// <summary>An offer of blessings, of which the player takes one.</summary>
public sealed class OmenReward : Reward
{
    private const int FullOffer = 3;

    private const float SecondsOfTelescope = 3.8f,
        SecondsWithoutTelescope = .2f;

    private readonly Offer<OmenData> offer = new();

    public static OmenReward StarBlessing => AssetsReference.Asset<OmenReward>("StarBlessingReward");

    public static OmenReward BlackHoleBlessing => AssetsReference.Asset<OmenReward>("BlackHoleBlessingReward");

    public required OmenTier OmenTier { get; init; }

    [Range(1, FullOffer)]
    public int OmenRewardAmount { get; init; } = FullOffer;

    public bool NonSkippableOmen { get; init; }

    /// <summary>Nothing is drawn: this one is offered.</summary>
    public OmenData? SpecificOmenDataReward { get; init; }

    /// <summary>The <see cref="SpecificOmenDataReward"/> is given without asking, and the event that gave it goes on.</summary>
    public bool DontUseOmenRewardPanel { get; init; }

    /// <summary>Nothing is drawn: these are offered.</summary>
    public IReadOnlyList<OmenData> SpecificOmenRewardList { get; init; } = [];

    /// <summary>One drawn blessing stands between those of the <see cref="SpecificOmenRewardList"/>.</summary>
    public bool VeduzuBattle { get; init; }

    /// <summary>A modifier may put other blessings in place of the reward's own.</summary>
    public OmenTier OfferedTier => RunModifiersManager.Instance.ReplaceBlessingsRunModifierOmenTier ?? OmenTier;

    /// <summary>Lends its words and its picture.</summary>
    private OmenReward Announced =>
        OfferedTier == OmenTier ? this
        : OfferedTier == OmenTier.BlackHole ? BlackHoleBlessing
        : StarBlessing;

    private static RewardReferences References => RewardReferences.Instance;

    private static RewardChannels Channels => RewardChannels.Current;

    public override string GetRewardName() => LocalizationManager.Instance.GetLocalizedString(Announced.RewardName);

    /// <summary>
    /// Names the tier that is really offered, which a modifier may have changed.
    /// </summary>
    public override string GetRewardName(int amount) =>
        amount == 1 ? GetRewardName() : LocalizationManager.Instance.Format("GainStarBlessingMultiple", amount, OfferedTier);

    public override RewardPreview? GetPreview() => Announced.Preview;

    public override void GetReward()
    {
        // Without a specific blessing DontUseOmenRewardPanel has no effect, and a specific one
        // without that flag is shown as an offer of one.
        if (SpecificOmenDataReward is { } specific && DontUseOmenRewardPanel)
        {
            OmenChannels.Current.OnOmenRewardChosenEvent.Raise(specific);
            OmensListsList.Instance.BlessingDiscovered(specific);
            return;
        }
        offer.Begin();
        var isDrawn = SpecificOmenDataReward is null && SpecificOmenRewardList.Count == 0;
        InvokeAlternatives.InvokeNowOrLater(isDrawn ? GetDelay() : 0, Show);
    }

    public void Shuffle() => Show();

    /// <summary>Where too few are left to be had, fewer are drawn.</summary>
    /// <param name="shown">Lie on the screen, and don't come again while there are enough others.</param>
    public List<OmenData> GetOmens(int omensAmount, IReadOnlyList<OmenData> shown)
    {
        var modifiers = RunModifiersManager.Instance;
        var tier = OfferedTier;
        var omens = GetCandidates(tier, shown);
        // With fewer than three candidates no chance is involved: they are taken in list order, up
        // to the amount asked for.
        if (omens.Count < FullOffer)
            return [.. omens.Take(omensAmount)];
        var drawMoreDice = omens.FindAll(static omen => omen.DrawAdditionalDieOmen);
        // A full offer of three from a boss tier is sure to hold a blessing that draws an
        // additional die, provided a candidate is left and DicelessAnomalyRunModifierAction isn't
        // held. Other offers are drawn without that promise.
        if (omensAmount != FullOffer || !tier.Boss || modifiers.DicelessAnomalyRunModifierAction.IsHeld || drawMoreDice.Count == 0)
            return omens.PopRandom(Math.Min(omensAmount, omens.Count), seeded: true);
        var first = drawMoreDice.PickRandom(seeded: true);
        // Taken out first, so that the other two draws can't repeat it.
        omens.Remove(first);
        return [first, .. omens.PopRandom(FullOffer - 1, seeded: true)];
    }

    /// <summary>
    /// RewardName is a key to be looked up here, so it can't be left empty.
    /// </summary>
    protected override void Check(AssetCheck check) => check.HasText(RewardName, nameof(RewardName));

    private static float GetDelay() =>
        References.TelescopeRewardProp.Value is { IsActive: true } && !GameplayHandler.Instance.DisableRewardsAnimation
            ? SecondsOfTelescope
            : SecondsWithoutTelescope;

    private List<OmenData> GetCandidates(OmenTier tier, IReadOnlyList<OmenData> shown)
    {
        List<OmenData> omens = [.. OmensListsList.Instance.GetCurrentCharacterUnlockedOmenTierOmenDataList(tier)?.OmenDatas ?? []];
        omens.RemoveAll(PlayerCurrentOmens.Instance.PlayerHasBlessing);
        // Counted before the filters below. With three or fewer left, the shown ones stay in, so a
        // shuffle can bring them again.
        if (omens.Count > FullOffer)
            omens.RemoveAll(shown.Contains);
        omens.RemoveAll(static omen => IsMutedInThisChapter(omen.ChapterMute));
        if (CurrentCompanions.Instance.RuntimeCompanions.Count == 0 && omens.Find(static omen => omen is ArtisanStaffOmenData) is { } staff)
            omens.Remove(staff);
        omens.RemoveAll(static omen => omen is OnNewRuneOmenData { HasSlotToActOn: false });
        return omens;
    }

    private List<OmenData> GetOffer(IReadOnlyList<OmenData> shown)
    {
        if (SpecificOmenDataReward is { } specific)
            return [specific];
        if (SpecificOmenRewardList.Count == 0)
            return GetOmens(OmenRewardAmount, shown);
        List<OmenData> omens = [.. SpecificOmenRewardList];
        // Goes in at index 1: fixed blessings A and B become A, drawn, B. The list has at least
        // one entry here, and where nothing can be drawn it stays as it is.
        if (VeduzuBattle)
            omens.InsertRange(1, GetOmens(1, shown));
        return omens;
    }

    private void Show()
    {
        if (References.OmenRewardPanel.Value is null)
            References.OmenRewardPanel.Set(OmenRewardPanel.Create().Object);
        // Set before the channels are raised, so that whoever hears them finds the panel pointing
        // at this reward.
        References.OmenRewardPanel.Value!.Get<OmenRewardPanel>()!.CurrentOmenReward = this;
        offer.Draw(GetOffer);
        // Raised ahead of the offer it applies to, and not for an empty one.
        if (NonSkippableOmen && offer.Shown.Count > 0)
            Channels.OnNonSkippableOmen.Raise();
        Channels.OnOmenRewardsGenerated.Raise(offer.Shown);
    }
}
