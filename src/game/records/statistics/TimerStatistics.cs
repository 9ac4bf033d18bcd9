/*
 * Keeps times as running sums, shortest times or averages of two other statistics, and shows them
 * as a localized duration with fractions of a second cut off.
 */
namespace Tallbrook;

/// <summary>A time, in seconds.</summary>
public class TimerStatistics : NumberStatistics<float>
{
    public override string GetValue()
    {
        if (IsHidden())
            return "";
        // An average over no victories is 0 / 0, which is NaN. Saving writes 0 for it, but Value
        // stays NaN until the next load.
        if (float.IsNaN(Value))
            Value = 0;
        return Texts.GetLocalizedTotalTime((long)Value);
    }

    public void AddAndSave(string characterName, float seconds) => ChangeBothEntries(characterName, () => Value += seconds);

    /// <summary>An entry of 0 is no record yet.</summary>
    public void SetLowerValueAndSave(string characterName, float newValue)
    {
        var record = GetCurrentValue(characterName);
        if (record == 0 || newValue < record)
            SetEntry(characterName, newValue);
    }
}

/// <summary>How long a victory takes.</summary>
public sealed class VictoryTimeAverageStatistics : TimerStatistics
{
    public CountStatistics TotalVictory { get; init; } = null!;

    public TimerStatistics TotalTimeVictory { get; init; } = null!;

    public void SetVictoryAverageTime(string characterName)
    {
        // Reads only stored entries, so both totals must already include the run.
        foreach (var entry in (ReadOnlySpan<string>)[AllCharacters, characterName])
            SetEntry(entry, TotalTimeVictory.GetCurrentValue(entry) / TotalVictory.GetCurrentValue(entry));
    }
}
