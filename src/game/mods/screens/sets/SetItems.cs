namespace Ondrel;

/// <summary>A die of a set. It is shown whether or not the player has met it.</summary>
public sealed class StarterDiceSetsModDiceItem : DiceItem
{
    public static Template SetTemplate { get; } = NewTemplate<StarterDiceSetsModDiceItem>(HorizontalSet.IconSize);

    /// <summary>The row in which the die stands.</summary>
    public HorizontalStarterDiceSet HorizontalStarterDiceSet { get; private set; } = null!;

    public void SetDice(
        HorizontalStarterDiceSet horizontalStarterDiceSet,
        Dice value,
        int count,
        bool isForged,
        int lineIndex,
        int elementIndex
    )
    {
        HorizontalStarterDiceSet = horizontalStarterDiceSet;
        SetDice(value, count, compendium: false, isForged, lineIndex, elementIndex, forceDiscovered: true);
    }
}

/// <summary>A sentinel of a set. It is shown whether or not the player has met it.</summary>
public sealed class SentinelItemSentinelsSetsMod : SentinelItem
{
    public static Template SetTemplate { get; } = NewTemplate<SentinelItemSentinelsSetsMod>(HorizontalSet.IconSize);

    /// <summary>The row in which the sentinel stands.</summary>
    public HorizontalSentinelsSet HorizontalSentinelsSet { get; private set; } = null!;

    public void SetSentinel(
        HorizontalSentinelsSet horizontalSentinelsSet,
        CompanionData value,
        int level,
        bool runStats,
        IEnumerable<StartingEffect> startingEffectsAdded,
        int lineIndex,
        int elementIndex
    )
    {
        HorizontalSentinelsSet = horizontalSentinelsSet;
        SetSentinel(value, level, runStats, startingEffectsAdded, lineIndex, elementIndex, forceDiscovered: true);
    }
}
