namespace Ondrel;

/// <summary>Acts every turn, for the price of a heart.</summary>
public sealed class AeonTentacleOmenData : OnStartOfTurnOmenData
{
    /// <summary>The player's maximum while the blessing is held.</summary>
    [Range(1)]
    public int HeartsAmount { get; init; } = 2;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        HoldMaxHeartsAt(HeartsAmount);
    }

    public override string OmenConvertedDescription() =>
        Lines(base.OmenConvertedDescription(), GetOmenRawLocalizedDescription(), DescribeMaxHearts(HeartsAmount));
}
