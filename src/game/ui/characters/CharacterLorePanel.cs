/*
 * Fills the character screen from the player's current character and the modifiers chosen for the
 * next run. OnInitializeCharacterLorePanel writes the texts and stars, then hands over to
 * ShowHearts, ShowLevel and the child panels. Nothing here listens for changes, so it has to be
 * called again once another character is current, while ShowHearts alone is enough after a change
 * of modifiers.
 */
namespace Ondrel;

/// <summary>Who the chosen character is, how far the player has come with it, and how hard the run will be.</summary>
public sealed class CharacterLorePanel : Component
{
    public const string PLAY_WITH_ID = "PlayWith";

    private const float ComplexityDisabledStarsAlpha = .25f;

    public CharacterIconPanel CharacterIconPanel { get; set; } = null!;

    public Label NameText { get; set; } = null!;

    public Label TitleText { get; set; } = null!;

    public List<Image> ComplexityStars { get; } = [];

    /// <summary>As many as a run can begin with.</summary>
    public List<SceneObject> Hearts { get; } = [];

    public CharacterXPGaugePanel CharacterXPGaugePanel { get; set; } = null!;

    public Label ProfessionText { get; set; } = null!;

    public Label ZizadudavText { get; set; } = null!;

    /// <summary>What its tooltip opens on.</summary>
    public SceneObject ZizadudavTopic { get; set; } = null!;

    public Label PlanetText { get; set; } = null!;

    public Label DescriptionText { get; set; } = null!;

    public DifficultyLevelPanel AnomalyDifficultyLevelPanel { get; set; } = null!;

    public DifficultyLevelPanel OndrelDifficultyLevelPanel { get; set; } = null!;

    /// <summary>
    /// Builds a new array on each read, so changing its elements doesn't change the panels held
    /// here.
    /// </summary>
    public DifficultyLevelPanel[] DifficultyLevelPanels => [AnomalyDifficultyLevelPanel, OndrelDifficultyLevelPanel];

    public SceneObject SetsModsButton { get; set; } = null!;

    public SceneObject PlayButton { get; set; } = null!;

    public SceneObject RunCustomizationButton { get; set; } = null!;

    public Label PlayButtonText { get; set; } = null!;

    /// <summary>
    /// The current character must be set before this call, as everything shown is read from it.
    /// </summary>
    public void OnInitializeCharacterLorePanel()
    {
        var texts = LocalizationManager.Instance;
        var character = PlayerData.Instance.CurrentCharacter;
        NameText.Text = character.LocalizedCharacterName;
        TitleText.Text = character.LocalizedTitle;
        // The index starts at zero, so a complexity of 3 leaves the first three stars opaque and
        // dims the others to a quarter instead of hiding them.
        foreach (var (index, star) in ComplexityStars.Index())
            star.SetAlpha(index < character.Complexity ? 1 : ComplexityDisabledStarsAlpha);
        ShowHearts();
        ShowLevel(character);
        ProfessionText.Text = character.LocalizedProfession;
        ZizadudavText.Text = character.LocalizedZizadudav;
        PlanetText.Text = character.LocalizedCharacterPlanetName;
        // The play style stands in bold on a line of its own above the lore.
        DescriptionText.Text = $"{character.LocalizedPlayStyle.Bold()}\n{character.LocalizedLore}";
        // Even the gap before the name is a localized text, so it can differ between languages.
        PlayButtonText.Text = texts.GetLocalizedString(PLAY_WITH_ID) + texts.GetLocalizedString("Space") + character.LocalizedCharacterName;
        CharacterIconPanel.UpdateCharacterIcon(forceOndrelHeartReached: false, forceOndrelDefeated: false);
        AnomalyDifficultyLevelPanel.Initialize();
        OndrelDifficultyLevelPanel.Initialize();
    }

    /// <summary>They follow the modifiers that are chosen for the next run.</summary>
    public void ShowHearts()
    {
        // With a count of 3, the first three hearts are active and the rest are switched off; a
        // count beyond the list simply shows them all.
        var hearts = PlayerData.Instance.CurrentCharacter.CountStartingHearts(SaveSystem.Instance.FindChosenModifiers());
        foreach (var (index, heart) in Hearts.Index())
            heart.SetActive(index < hearts);
    }

    private void ShowLevel(Character character)
    {
        // The last level has no next one to measure against, so no XP is looked up and zeros are
        // passed; the gauge panel doesn't divide by them at that level.
        var level = character.GetCharacterLevel();
        if (level == CharacterProgression.MaxLevel)
            CharacterXPGaugePanel.Initialize(level, 0, 0);
        else
            CharacterXPGaugePanel.Initialize(level, character.GetCharacterCurrentLevelXP(level), character.GetCharacterNextLevelXP(level));
    }
}
