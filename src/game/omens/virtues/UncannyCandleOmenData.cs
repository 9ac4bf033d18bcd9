namespace Ondrel;

/// <summary>A virtue for the price of hearts.</summary>
public sealed class UncannyCandleOmenData : OnNewRuneOmenData
{
    /// <summary>The player's maximum while the blessing is held.</summary>
    [Range(1)]
    public int HeartsAmount { get; init; } = 2;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        HoldMaxHeartsAt(HeartsAmount);
    }

    public override string OmenConvertedDescription() => Lines(base.OmenConvertedDescription(), DescribeMaxHearts(HeartsAmount));
}
