namespace Ondrel;

/// <summary>Begins each battle with something strong, for the price of hearts.</summary>
public class ModifyHeartWithEffectOmenData : OnStartOfBattleOmenData
{
    /// <summary>The player's maximum while the blessing is held.</summary>
    [Range(1)]
    public int HeartsAmount { get; init; } = 2;

    /// <summary>A second blessing that acts through this one's icon.</summary>
    public OnStartOfTurnOmenData? OnStartOfTurnOmenData { get; init; }

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        PopUp();
        HoldMaxHeartsAt(HeartsAmount);
        OnStartOfTurnOmenData?.Initialize(omenInstance);
    }

    public override void OmenRemoved()
    {
        base.OmenRemoved();
        OnStartOfTurnOmenData?.OmenRemoved();
    }

    public override string OmenConvertedDescription() =>
        OnStartOfTurnOmenData is { } second
            ? Lines(GetStartOfBattleFormatedDescription(), second.OmenConvertedDescription(), DescribeMaxHearts(HeartsAmount))
            : Lines(GetStartOfBattleFormatedDescription(), DescribeMaxHearts(HeartsAmount));
}
