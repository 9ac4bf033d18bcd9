namespace Ondrel.Look;

/// <summary>The saved game with which a bot begins: every character at the last level, and the ladders open as far as is asked for.</summary>
internal sealed record Profile(int AnomalyLevel = 0, int OndrelLevel = 0)
{
    public static Profile From(Words words) => new(words.Number("--anomaly", 0), words.Number("--goddess", 0));

    /// <summary>Before the first scene of a world, which loads it.</summary>
    public void Save()
    {
        var saves = SaveSystem.Instance;
        saves.SavePassedTroughSentinelShopFirstTime(true);
        saves.SetPlayedTutorial();
        foreach (var character in CharactersList.Instance.Playable)
        {
            var progression = character.CharacterProgression;
            progression.CharacterUnlocked = true;
            progression.CharacterXP = progression.GetXPSumAmount();
            progression.CurrentAnomalyLevel = 0;
            progression.UnlockedAnomalyLevel = AnomalyLevel;
            progression.CurrentOndrelLevel = 0;
            progression.UnlockedOndrelLevel = OndrelLevel;
            saves.SaveCharacterUnlocked(character);
            saves.SaveCharacterXP(character, saveAndStoreCache: true);
            saves.SaveCharacterCurrentAnomalyLevel(character);
            saves.SaveCharacterUnlockedAnomalyLevel(character);
        }
        saves.SaveCurrentAndUnlockedOndrelLevelAllCharacters();
    }
}
