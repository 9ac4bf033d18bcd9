namespace Ondrel;

/// <summary>How far the player has come over all runs.</summary>
public sealed class PlayerProgressionData
{
    public static PlayerProgressionData Instance => World.Current.Get<PlayerProgressionData>();

    /// <summary>The battles that a new player meets first. An empty name leaves the map's battle.</summary>
    public string FirstBattleOverrideCorruptedAnimalPackageName { get; set; } = "SandyCove";

    public string SecondBattleOverrideCorruptedAnimalPackageName { get; set; } = "KelpForest";

    public string ThirdBattleOverrideCorruptedAnimalPackageName { get; set; } = "TidePools";

    public string ThirdBattleHardOverrideCorruptedAnimalPackageName { get; set; } = "GulpersRock";

    /// <summary>No run earns experience yet, so no level opens a character: all of them can be chosen.</summary>
    public void LoadPlayerProgression()
    {
        var saves = SaveSystem.Instance;
        var first = AssetsReference.Asset<Character>("Vevuvu");
        if (!saves.HasCharacterUnlockedKey(first))
        {
            first.CharacterProgression.CharacterUnlocked = true;
            saves.SaveCharacterUnlocked(first);
        }
        saves.LoadPlayerProgression();
        foreach (var character in CharactersList.Instance.Playable)
            character.CharacterProgression.CharacterUnlocked = true;
    }
}
