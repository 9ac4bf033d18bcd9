/*
 * Finds the playable character with the highest or lowest entry in another statistic each time the
 * value is asked for, and shows that entry as the other statistic words it. Unless hidden, this
 * leaves the linked statistic with the shown character's entry loaded.
 */
namespace Tallbrook;

/// <summary>The best of a record that each character keeps alone.</summary>
public sealed class HighestOrLowerstAmongCharacterStatistics : StatisticsData
{
    private const float AboveAnyRecord = 1e10f;

    public bool GetTheHighest { get; init; }

    public StatisticsData StatisticsDataToGetTheHighestOrLowest { get; init; } = null!;

    public override string GetValue()
    {
        if (IsHidden())
            return "";
        var holder = FindHolder() ?? CharactersList.Instance.Characters[0];
        // The search leaves the entry of the last character it looked at loaded, so the chosen one
        // has to be loaded again.
        StatisticsDataToGetTheHighestOrLowest.LoadStatisticsData(holder.CharacterName);
        return StatisticsDataToGetTheHighestOrLowest.GetValue();
    }

    private Character? FindHolder()
    {
        Character? holder = null;
        var best = GetTheHighest ? 0 : AboveAnyRecord;
        foreach (var character in CharactersList.Instance.Playable)
        {
            var value = RecordOf(character);
            // For the lowest, 0 means no record: 0, 310 and 290 give 290. Ties go to the later
            // character, and null never wins, as it fails both >= and <=.
            var isBest = GetTheHighest ? value >= best : value != 0 && value <= best;
            if (!isBest)
                continue;
            holder = character;
            best = value!.Value;
        }
        return holder;
    }

    private float? RecordOf(Character character) =>
        StatisticsDataToGetTheHighestOrLowest switch
        {
            CountStatistics count => count.GetCurrentValue(character.CharacterName),
            TimerStatistics timer => timer.GetCurrentValue(character.CharacterName),
            _ => null,
        };
}
