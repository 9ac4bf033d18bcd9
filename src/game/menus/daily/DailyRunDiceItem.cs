namespace Ondrel;

/// <summary>A die of the day's pool. Everybody sees it, whether or not they have discovered it.</summary>
public sealed class DailyRunDiceItem : DiceItem
{
    public static Template DailyTemplate { get; } = NewTemplate<DailyRunDiceItem>();

    public DailyRunCanvas DailyRunCanvas { get; private set; } = null!;

    public void SetDice(DailyRunCanvas canvas, Dice die, int count, bool isForged, int lineIndex, int elementIndex)
    {
        DailyRunCanvas = canvas;
        NameText.FontSize = TextSizes.Small;
        SetDice(die, count, compendium: false, isForged, lineIndex, elementIndex, forceDiscovered: true);
    }
}
