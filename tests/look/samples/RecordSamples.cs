namespace Ondrel.Look;

/// <summary>The totals and the past runs.</summary>
internal static class RecordSamples
{
    [Sample(In = "MainMenu")]
    public static void Statistics()
    {
        foreach (var (index, character) in CharactersList.Instance.Playable.Take(4).Index())
            for (var run = 0; run < 5; run++)
                Record(character, isVictory: (index + run) % 3 > 0, number: index * 5 + run);
        TitleSamples.Title();
        MenuSamples.Press("Entries", "Statistics");
    }

    private static void Record(Character character, bool isVictory, int number)
    {
        var player = PlayerData.Instance;
        var goddessLevel = number % 3;
        character.CharacterProgression.OndrelHeartReached |= isVictory;
        player.CurrentCharacter = character;
        player.CurrentRunAnomalyLevel = number % 5;
        player.HighestPurification = 14 + number * 3;
        player.VirtuesUsedAmount = 20 + number;
        player.DiceFacesForgedAmount = number % 4;
        PlayerRunData.Instance.RunTotalTime = 2100 + number * 137;
        SaveRunStatsComponent.Instance.SaveRunStats(isVictory, 900 + number * 83, ondrelVictory: goddessLevel > 0, goddessLevel);
    }
}
