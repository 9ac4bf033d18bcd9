namespace Ondrel;

/// <summary>All characters, in the order in which they are shown. Questions and changes leave out the neutral one.</summary>
public sealed class CharactersList
{
    public static CharactersList Instance => World.Current.Get<CharactersList>();

    public IReadOnlyList<Character> Characters { get; } = World.Current.Assets.All<Character>();

    public IEnumerable<Character> Playable => Characters.Where(static character => !character.CharacterEnum);

    private IEnumerable<CharacterProgression> Progressions => Playable.Select(static character => character.CharacterProgression);

    public Character? GetCharacter(string name) => Characters.FirstOrDefault(character => character.Name == name);

    public void LockAllCharacters()
    {
        foreach (var progression in Progressions)
            progression.CharacterUnlocked = false;
    }

    public bool AllCharactersReachedOndrelHeart() => Playable.All(HasReachedHeart);

    public bool NoCharactersReachedOndrelHeart() => !Playable.Any(HasReachedHeart);

    public bool AllCharactersButDuzuvReachedOndrelHeart(Character duzuv) => Playable.Except([duzuv]).All(HasReachedHeart);

    public bool AllCharactersButDuzuvAndCurrentCharacterReachedOndrelHeart(Character duzuv, Character current) =>
        Playable.Except([duzuv, current]).All(HasReachedHeart);

    public bool AllCharactersOnMaxLevel() =>
        Playable.All(static character => character.GetCharacterLevel() >= CharacterProgression.MaxLevel);

    public bool AllCharactersDefeatedOndrel() => Playable.All(static character => character.CharacterAchievement.HasDefeatedOndrel);

    public bool AllCharactersButCurrentDefeatedMaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime(Character current) =>
        Playable
            .Except([current])
            .All(static character => character.CharacterProgression.MaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime);

    public void SetAllCharactersCurrentAndUnlockedOndrelLevel(int level)
    {
        foreach (var progression in Progressions)
        {
            progression.Ondrel.CurrentLevel = level;
            progression.Ondrel.UnlockedLevel = level;
        }
    }

    public void IncreaseAllCharactersUnlockedAnomalyLevelAndOndrelLevel()
    {
        foreach (var progression in Progressions)
        {
            progression.Anomaly.UnlockedLevel++;
            progression.Ondrel.UnlockedLevel++;
        }
    }

    private static bool HasReachedHeart(Character character) => character.CharacterProgression.OndrelHeartReached;
}
