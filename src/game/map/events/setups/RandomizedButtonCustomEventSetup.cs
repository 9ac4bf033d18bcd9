namespace Ondrel;

/// <summary>Offers a few of its options, the same ones whenever the node is entered.</summary>
public sealed class RandomizedButtonCustomEventSetup : ButtonCustomEventSetup
{
    [Range(1, EventsPanel.MostOptions)]
    public int RandomButtonAmountToPick { get; init; } = 1;

    /// <summary>These follow the drawn ones.</summary>
    public IReadOnlyList<EventButtonData> FixedEventButtonDatas { get; init; } = [];

    /// <summary>The options are blessings, and only those are drawn that would change something.</summary>
    public bool DustyAmphitheater { get; init; }

    /// <summary>The options are of no use without dice.</summary>
    public bool AncestralForge { get; init; }

    /// <summary>The only option where none of the others is of use.</summary>
    public EventButtonData? SkipButton { get; init; }

    public bool DustyAmphitheaterOrAncestralForge => DustyAmphitheater || AncestralForge;

    public override IReadOnlyList<EventButtonData> GetEventButtonDatas()
    {
        RandomUtilities.SetEngineRandomSeed(MapHandler.Instance.GetSeedWithCurrentMapPlayerTracker());
        List<EventButtonData> options = [.. EventButtonDatas];
        if (DustyAmphitheater)
            options.RemoveAll(static option => IsOfNoUse(((OmenDataEventAction)option.EventAction).OmenData));
        if (options.Count == 0 || (AncestralForge && PlayerDiceHolder.Instance.DicePool.GetDicesAmount() == 0))
            return [SkipButton!];
        return [.. options.PickRandom(RandomButtonAmountToPick, seeded: true), .. FixedEventButtonDatas];
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(SkipButton is not null || !DustyAmphitheaterOrAncestralForge, "The player needs a way out", nameof(SkipButton));
        check.That(
            RandomButtonAmountToPick + FixedEventButtonDatas.Count <= EventsPanel.MostOptions,
            "The page has no room for so many options",
            nameof(FixedEventButtonDatas)
        );
        if (DustyAmphitheater)
            check.That(
                FixedEventButtonDatas.Count == 0
                    && EventButtonDatas.All(static option => option.EventAction is DustyAmphitheaterOmenDataEventAction),
                "The amphitheater offers nothing but its blessings",
                nameof(EventButtonDatas)
            );
    }

    private static bool IsOfNoUse(OmenData blessing) =>
        PlayerCurrentOmens.Instance.PlayerHasBlessing(blessing) || blessing is OnNewRuneOmenData { HasSlotToActOn: false };
}
