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

    /// <summary>The weights of the completion. They add up to 100, with that of the hidden levels once for each ladder.</summary>
    public int OndrelsHeartReachedPercentage => 10;

    public int OndrelDefeatedPercentage => 10;

    public int CharacterLevelUpPercentage => 20;

    public int AchievementsPercentage => 15;

    public int DiscoverSystemPercentage => 15;

    public int AnomalyLevelPercentage => 15;

    public int OndrelLevelPercentage => 11;

    public int HiddenDifficultyLevelsPercentage => 2;

    /// <summary>How much of the whole game is done.</summary>
    public float PlayerProgressionPercentage { get; private set; }

    /// <summary>From 0 to 1; of nothing, nothing is done.</summary>
    public static float Share(float done, float all) => all > 0 ? done / all : 0;

    /// <summary>A player is new until the first run has opened the second character.</summary>
    public bool IsFirstTimePlayer() => !AssetsReference.Asset<Character>("Vizuvodad").CharacterProgression.CharacterUnlocked;

    public void CalculatePlayerProgressionPercentage()
    {
        const float characters = 6;
        PlayerProgressionPercentage = 0;
        foreach (var character in CharactersList.Instance.Playable)
        {
            character.SetCharacterPercentageProgression();
            PlayerProgressionPercentage += character.GetCharacterNonNeutralPercentage() / characters;
        }
        var blessings = OmensListsList.Instance;
        var dice = AllPlayerDicesList.Instance;
        var sentinels = CompanionsListsList.Instance;
        var discovered = Share(
            blessings.GetBlessingsDiscoveredAmount() + dice.GetAllPlayerDiceDiscoveredTotal() + sentinels.GetSentinelDiscoveredAmount(),
            blessings.GetBlessingsTotal() + dice.GetAllPlayerDiceTotalWithoutTutorialAndDebug() + sentinels.GetSentinelTotal()
        );
        PlayerProgressionPercentage += AchievementsList.Instance.GetUnlockedAchievementsPercentage() * AchievementsPercentage;
        PlayerProgressionPercentage += discovered * DiscoverSystemPercentage;
    }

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
        OpenWhatNoRunCanEarn();
    }

    /// <summary>No run unlocks anything yet, so all characters and the visible levels of both ladders can be chosen.</summary>
    private static void OpenWhatNoRunCanEarn()
    {
        foreach (var character in CharactersList.Instance.Playable)
            character.CharacterProgression.CharacterUnlocked = true;
        var ladders = DifficultyLevels.Instance;
        ladders.AnomalyLevel.FreeLevel = ladders.AnomalyLevel.MaxNonHiddenLevel;
        ladders.OndrelLevel.FreeLevel = ladders.OndrelLevel.MaxNonHiddenLevel;
    }
}
