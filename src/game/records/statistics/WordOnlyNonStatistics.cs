namespace Tallbrook;

/// <summary>A heading among the rows.</summary>
public sealed class WordOnlyNonStatistics : StatisticsData
{
    public override string GetValue() => "";
}
