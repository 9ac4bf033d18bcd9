namespace Tallbrook;

/// <summary>A statistic whose entries are one number each.</summary>
public abstract class NumberStatistics<T> : StatisticsData
    where T : struct, INumber<T>
{
    private const string ValueKey = "value";

    /// <summary>More than all runs of a player add up to.</summary>
    private static readonly T Most = T.CreateChecked(999_999_999);

    public T Value { get; protected set; }

    public override void Clear() => Value = T.Zero;

    /// <summary>The character's entry, which takes the place of the one that is loaded.</summary>
    public T GetCurrentValue(string characterName)
    {
        LoadStatisticsData(characterName);
        return Value;
    }

    public void SubtractAndSave(string characterName, T subtractValue) => ChangeEntry(characterName, () => Value -= subtractValue);

    protected override void SerializeValue(KeyStore data) => data.Set(ValueKey, T.IsFinite(Value) ? Value : T.Zero);

    protected override void DeserializeValue(KeyStore data) => Value = T.Clamp(data.Get(ValueKey, Value), -Most, Most);

    protected void SetEntry(string characterName, T newValue) => ChangeEntry(characterName, () => Value = newValue);
}

/// <summary>How many times over, such as "3x".</summary>
public sealed class CountTimesStatistics : NumberStatistics<float>
{
    public override string GetValue() => $"{Value}x";

    public void SetValueAndSave(string characterName, int newValue) => SetEntry(characterName, newValue);

    public void AddAndSave(string characterName, int addValue) => ChangeEntry(characterName, () => Value += addValue);
}

public sealed class PercentageStatistics : NumberStatistics<float>
{
    public override string GetValue() => $"{Value}{PercentSuffix}";

    public void SetValuAndSave(string characterName, float newValue) => SetEntry(characterName, newValue);

    public void AddAndSave(string characterName, float addValue) => ChangeEntry(characterName, () => Value += addValue);
}
