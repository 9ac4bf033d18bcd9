/*
 * Fills one row of a list from a CompanionData and passes the row's clicks and hovers on to
 * CompendiumItemEvents. SetSentinel does the work: it stores what Reload needs, builds a
 * RuntimeCompanion for a card to show, and hands the state and the name to Show. It has to run
 * before the row is clicked or reloaded, since both use what it stored.
 */
namespace Ondrel;

/// <summary>A sentinel in a list, named with its owner, or with its level in a past run.</summary>
public class SentinelItem : CompendiumItem
{
    private CompanionData companionData = null!;
    private int level;
    private bool runStats;

    public static Template Template { get; } = NewTemplate<SentinelItem>();

    /// <summary>The entry's own sentinel, for a card to show. None until the entry is first filled.</summary>
    public RuntimeCompanion? RuntimeCompanionReward { get; private set; }

    public static string GetCompanionName(CompanionData value) => value.GetLocalizedCompanionName();

    /// <param name="forceDiscovered">Changes the look alone: the entry still tells the sentinel's own state.</param>
    public void SetSentinel(
        CompanionData value,
        int level = 0,
        bool runStats = false,
        IEnumerable<StartingEffect>? startingEffectsAdded = null,
        int lineIndex = 0,
        int elementIndex = 0,
        bool forceDiscovered = false
    )
    {
        LineIndex = lineIndex;
        ElementIndex = elementIndex;
        companionData = value;
        this.level = level;
        this.runStats = runStats;
        // The level is an index into the sentinel's levels, so 0 is the first and a number outside
        // them fails. Each call makes a new RuntimeCompanion, and whoever holds the old one has to
        // be given the new.
        RuntimeCompanionReward = new(value, level, value.GetCompanionLevels()[level].StartingEffects, [.. startingEffectsAdded ?? []]);
        CompendiumItemState = value.CompendiumItemState;
        var shown = forceDiscovered ? CompendiumItemState.Discovered : CompendiumItemState;
        Row.Icon!.Sprite = PictureOf(value.AnimationData);
        // Tinted black, the picture shows only its outline until the sentinel counts as
        // discovered.
        Row.Icon.Color = shown == CompendiumItemState.Discovered ? Color.White : Color.Black;
        Show(shown, GetFullName());
    }

    public override void Deselect()
    {
        base.Deselect();
        this.InvokeAfterFrame(HideTooltip);
    }

    public override void Reload() => SetSentinel(companionData, level, runStats, RuntimeCompanionReward!.StartingEffectsAdded);

    protected override void RaisePreview() => Events.OnShowRuntimeCompanionPreview.Raise(RuntimeCompanionReward!);

    protected override void RaiseSelect() => Events.OnSelectSentinelItem.Raise(this);

    protected override void RaiseMouseOver()
    {
        // Before SetSentinel has run there is nothing to preview, so the hover isn't told.
        if (RuntimeCompanionReward is not null)
            Events.OnMouseOverSentinelItem.Raise(this);
    }

    protected override void RaiseMouseExit() => Events.OnMouseExitSentinelItem.Raise();

    /// <summary>
    /// Slashes in a figure's path become colons: a/b is looked up as compendium/small:a:b.
    /// </summary>
    private static Sprite? PictureOf(AnimationData looks) =>
        looks.Modded
            ? looks.GetModdedSpriteByType(AnimationType.Idle)
            : Gallery.Shared.Find("compendium/small:" + looks.Figure.Replace('/', ':'));

    private string GetFullName()
    {
        var name = GetCompanionName(companionData);
        if (!runStats)
            name = SmartText.PlainFormat(
                Texts.GetLocalizedString("DiceTypeCharacterOwnerFormatt"),
                companionData.Character.CompendiumName,
                name
            );
        if (companionData.IsCustom)
            name += Texts.GetLocalizedString("Space") + Texts.GetLocalizedString("Custom");
        // The stored level counts from 0 and the shown one from 1, so level 2 reads as 3.
        return runStats ? $"{name} {Texts.Format("LevelGauge", level + 1)}" : name;
    }
}
