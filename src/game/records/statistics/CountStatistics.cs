namespace Tallbrook;

public class CountStatistics : NumberStatistics<int>
{
    public override string GetValue() => IsHidden() ? "" : $"{Value}";

    public void AddAndSave(string characterName, int addValue, bool dontSaveAllCharacters = false)
    {
        if (!dontSaveAllCharacters)
            ChangeEntry(AllCharacters, () => Value += addValue);
        ChangeEntry(characterName, () => Value += addValue);
    }

    public void SetValueAndSave(string characterName, int newValue) => ChangeBothEntries(characterName, () => Value = newValue);

    /// <summary>An entry of 0 is no record yet, and gives way even to a value below it.</summary>
    public void SetHighestValueAndSave(string characterName, int newValue)
    {
        var record = GetCurrentValue(characterName);
        if (record == 0 || record < newValue)
            SetEntry(characterName, newValue);
    }

    /// <summary>Lets a record climb along with a count that has just passed it.</summary>
    public void AddAndSaveIfNewValueIsEqualValue(string characterName, int addValue, int value)
    {
        var record = GetCurrentValue(characterName);
        if (record + addValue == value)
            SetEntry(characterName, value);
    }
}

/// <summary>The dice of one tier that the player's runs have ended with.</summary>
public sealed class DiceTierCountStatistics : CountStatistics
{
    public DiceTier DiceTier { get; init; } = null!;

    public override string GetCustomName() => Texts.Format(ID, DiceTier.GetLocalizedDiceTierWithDie());

    public void AddAndSaveDiceTier(string characterName) =>
        AddAndSave(characterName, PlayerDiceHolder.Instance.DicePool.GetDiceAmountFromSpecificTier(DiceTier));
}

/// <summary>How many dice a winning pool has, rounded down.</summary>
public sealed class VictoryDicePoolSizeAverageStatistics : CountStatistics
{
    public CountStatistics TotalVictory { get; init; } = null!;

    public CountStatistics TotalVictoryDicePoolSize { get; init; } = null!;

    public void SetVictoryDicePoolSizeAverage(string characterName)
    {
        foreach (var entry in (ReadOnlySpan<string>)[AllCharacters, characterName])
            SetEntry(entry, (int)((float)TotalVictoryDicePoolSize.GetCurrentValue(entry) / TotalVictory.GetCurrentValue(entry)));
    }
}
