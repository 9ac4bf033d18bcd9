/*
 * Keeps the progress that outlasts a run: who is unlocked, who has reached the Heart, and how
 * complete the game is. The facts themselves live in each character's CharacterProgression; the
 * methods here change them and save at once, or pass questions about all characters on to
 * CharactersList. LoadPlayerProgression has to run before the answers mean anything for a saved
 * profile. The completion is a stored figure that is only as fresh as the last call of
 * CalculatePlayerProgressionPercentage.
 */
namespace Ondrel;

/// <summary>How far the player has come over all runs.</summary>
public sealed class PlayerProgressionData
{
    public static PlayerProgressionData Instance => World.Current.Get<PlayerProgressionData>();

    /// <summary>Open from the start.</summary>
    public Character VevuvuCharacter => field ??= AssetsReference.Asset<Character>("Vevuvu");

    /// <summary>Joins after the first run.</summary>
    public Character VizuvodadCharacter => field ??= AssetsReference.Asset<Character>("Vizuvodad");

    /// <summary>Joins once all others have reached the gate.</summary>
    public Character DuzuvCharacter => field ??= AssetsReference.Asset<Character>("Duzuv");

    public bool IsDuzuvUnlocked => DuzuvCharacter.CharacterProgression.CharacterUnlocked;

    /// <summary>The weights of the completion. They add up to 100, with that of the hidden levels once for each ladder.</summary>
    public int OndrelsHeartReachedPercentage => 10;

    public int OndrelDefeatedPercentage => 10;

    public int CharacterLevelUpPercentage => 20;

    public int AchievementsPercentage => 15;

    public int DiscoverSystemPercentage => 15;

    public int AnomalyLevelPercentage => 15;

    public int OndrelLevelPercentage => 11;

    /// <summary>
    /// The other seven weights add up to 96, and 2 for each of the two ladders makes 100. Whoever
    /// raises one weight must lower another.
    /// </summary>
    public int HiddenDifficultyLevelsPercentage => 2;

    /// <summary>How much of the whole game is done.</summary>
    public float PlayerProgressionPercentage { get; private set; }

    private static CharactersList Characters => CharactersList.Instance;

    private static Character Current => PlayerData.Instance.CurrentCharacter;

    private static SaveSystem Saves => SaveSystem.Instance;

    /// <summary>A player is new until the first run has opened the second character.</summary>
    public bool IsFirstTimePlayer() => !VizuvodadCharacter.CharacterProgression.CharacterUnlocked;

    /// <summary>
    /// Characters can bring 70, achievements 15 and discoveries 15. The first loop also refreshes
    /// each character's own stored percentage.
    /// </summary>
    public void CalculatePlayerProgressionPercentage()
    {
        // A fixed divisor, not read from the list: six complete characters give 6 * 70 / 6 = 70.
        // If the number of playable characters changes, this must change with it.
        const float characters = 6;
        // The parts are added onto the property itself, so without this a second call would count
        // on from the first.
        PlayerProgressionPercentage = 0;
        foreach (var character in Characters.Playable)
        {
            character.SetCharacterPercentageProgression();
            // Takes the figure without achievements and discoveries, since those are added below
            // for the whole profile and would otherwise count twice.
            PlayerProgressionPercentage += character.GetCharacterNonNeutralPercentage() / characters;
        }
        var blessings = OmensListsList.Instance;
        var dice = AllPlayerDicesList.Instance;
        var sentinels = CompanionsListsList.Instance;
        // The three kinds are added up before the share is taken, so one blessing weighs as much
        // as one die or one sentinel.
        var discovered = Share.Of(
            blessings.GetBlessingsDiscoveredAmount() + dice.GetAllPlayerDiceDiscoveredTotal() + sentinels.GetSentinelDiscoveredAmount(),
            blessings.GetBlessingsTotal() + dice.GetAllPlayerDiceTotalWithoutTutorialAndDebug() + sentinels.GetSentinelTotal()
        );
        PlayerProgressionPercentage += AchievementsList.Instance.GetUnlockedAchievementsPercentage() * AchievementsPercentage;
        PlayerProgressionPercentage += discovered * DiscoverSystemPercentage;
    }

    /// <summary>
    /// Leaves Vevuvu unlocked in any case. On an empty profile this also writes a first save for
    /// her character.
    /// </summary>
    public void LoadPlayerProgression()
    {
        Saves.LoadPlayerProgression();
        if (!VevuvuCharacter.CharacterProgression.CharacterUnlocked)
            UnlockCharacter(VevuvuCharacter, unlock: true);
    }

    /// <summary>
    /// With unlock false the character is locked again, and that is saved too.
    /// </summary>
    public void UnlockCharacter(Character character, bool unlock)
    {
        character.CharacterProgression.CharacterUnlocked = unlock;
        Saves.SaveCharacterProgression(character);
    }

    public void UnlockDuzuv() => UnlockCharacter(DuzuvCharacter, unlock: true);

    public void OndrelHeartReachedCurrentCharacter() => OndrelHeartReached(Current, reached: true);

    public void OndrelHeartReached(Character character, bool reached)
    {
        character.CharacterProgression.OndrelHeartReached = reached;
        Saves.SaveCharacterProgression(character);
    }

    public bool AllCharactersReachedOndrelHeart() => Characters.AllCharactersReachedOndrelHeart();

    public bool AllCharactersButDuzuvReachedOndrelHeart() => Characters.AllCharactersButDuzuvReachedOndrelHeart(DuzuvCharacter);

    /// <summary>
    /// Leaves the current character out because a run's result is asked about before that
    /// character's own arrival need be recorded.
    /// </summary>
    public bool AllCharactersButDuzuvAndCurrentCharacterReachedOndrelHeart() =>
        Characters.AllCharactersButDuzuvAndCurrentCharacterReachedOndrelHeart(DuzuvCharacter, Current);

    public bool AllCharactersOnMaxLevel() => Characters.AllCharactersOnMaxLevel();

    public bool AllCharactersButCurrentDefeatedMaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime() =>
        Characters.AllCharactersButCurrentDefeatedMaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime(Current);

    public bool IsAnyCharacterWitUnlockedAnomalyLevelHigherThanMinusOne() =>
        Characters.Playable.Any(static character => character.CharacterProgression.Anomaly.IsOpen);
}
