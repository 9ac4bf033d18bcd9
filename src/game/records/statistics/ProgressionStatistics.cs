namespace Tallbrook;

/// <summary>How much is done: by the character for whom it was loaded, or else of the whole game.</summary>
public sealed class ProgressionStatistics : StatisticsData
{
    private CharacterProgression? characterProgression;

    public override void LoadStatisticsData(string characterName) =>
        characterProgression = CharactersList.Instance.GetCharacter(characterName)?.CharacterProgression;

    public override string GetValue()
    {
        var done = characterProgression?.CharacterProgressionPercentage ?? PlayerProgressionData.Instance.PlayerProgressionPercentage;
        return string.Create(LanguagesIndexes.Culture, $"{done:F2}{PercentSuffix}");
    }
}
