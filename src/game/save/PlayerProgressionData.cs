namespace Ondrel;

/// <summary>How far the player has come over all runs.</summary>
public sealed class PlayerProgressionData
{
    public static PlayerProgressionData Instance => World.Current.Get<PlayerProgressionData>();

    /// <summary>The battles that a new player meets first. An empty name leaves the map's battle.</summary>
    public string FirstBattleOverrideCorruptedAnimalPackageName { get; set; } = "";

    public string SecondBattleOverrideCorruptedAnimalPackageName { get; set; } = "";

    public string ThirdBattleOverrideCorruptedAnimalPackageName { get; set; } = "";

    public string ThirdBattleHardOverrideCorruptedAnimalPackageName { get; set; } = "";
}
