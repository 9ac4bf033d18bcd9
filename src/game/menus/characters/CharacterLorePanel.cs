/*
 * Fills the panel beside the portraits from the player's current character and the modifiers
 * chosen for the next run. OnInitializeCharacterLorePanel writes everything anew and has to be
 * called again when the character changes, since nothing here watches for that. ShowModifiers is
 * part of it, but can also be called alone when only the modifiers have changed. Between calls the
 * panel remembers just the modifier icons that it has taken.
 */
namespace Ondrel;

/// <summary>Who the chosen character is, how far the player has come with it, and how hard the run will be.</summary>
public sealed class CharacterLorePanel : Component
{
    public const string PLAY_WITH_ID = "PlayWith";

    private const float ComplexityDisabledStarsAlpha = .25f;

    /// <summary>
    /// The icons now on show. They are kept so that the next ShowModifiers can hand them back to
    /// the pool.
    /// </summary>
    private readonly List<ModifierLevelIconModifiersPanel> modifiers = [];

    public CharacterIconPanel CharacterIconPanel { get; set; } = null!;

    public Label NameText { get; set; } = null!;

    public Label TitleText { get; set; } = null!;

    public List<Image> ComplexityStars { get; } = [];

    /// <summary>As many as a run can begin with.</summary>
    public List<SceneObject> Hearts { get; } = [];

    /// <summary>The icons of the modifiers with their title.</summary>
    public SceneObject ModifiersBlock { get; set; } = null!;

    public GridLayout ModifiersGridLayoutGroup { get; set; } = null!;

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
    /// The order counts: the key and pad navigation joins the ladders from left to right as they
    /// stand here.
    /// </summary>
    public DifficultyLevelPanel[] DifficultyLevelPanels => [AnomalyDifficultyLevelPanel, OndrelDifficultyLevelPanel];

    public SceneObject SetsModsButton { get; set; } = null!;

    public SceneObject PlayButton { get; set; } = null!;

    public SceneObject RunCustomizationButton { get; set; } = null!;

    public Label PlayButtonText { get; set; } = null!;

    public void OnInitializeCharacterLorePanel()
    {
        var texts = LocalizationManager.Instance;
        var character = PlayerData.Instance.CurrentCharacter;
        NameText.Text = character.LocalizedCharacterName;
        TitleText.Text = character.LocalizedTitle;
        // Stars beyond the complexity are dimmed, not hidden: with a complexity of 2, the stars at
        // 0 and 1 are opaque and the one at 2 has an alpha of .25.
        foreach (var (index, star) in ComplexityStars.Index())
            star.SetAlpha(index < character.Complexity ? 1 : ComplexityDisabledStarsAlpha);
        ShowModifiers();
        ShowLevel(character);
        ProfessionText.Text = character.LocalizedProfession;
        ZizadudavText.Text = character.LocalizedZizadudav;
        PlanetText.Text = character.LocalizedCharacterPlanetName;
        DescriptionText.Text = $"{character.LocalizedPlayStyle.Bold()}\n{character.LocalizedLore}";
        // The gap between the words is a localized text too, so each language decides what stands
        // there.
        PlayButtonText.Text = texts.GetLocalizedString(PLAY_WITH_ID) + texts.GetLocalizedString("Space") + character.LocalizedCharacterName;
        CharacterIconPanel.UpdateCharacterIcon(forceOndrelHeartReached: false, forceOndrelDefeated: false);
        AnomalyDifficultyLevelPanel.Initialize();
        OndrelDifficultyLevelPanel.Initialize();
    }

    /// <summary>Those that are chosen for the next run, and the hearts with which it begins then.</summary>
    public void ShowModifiers()
    {
        // Gathered once into an array, so that the hearts, the icons and the block's visibility
        // all rest on the same choice.
        RunModifier[] chosen = [.. SaveSystem.Instance.FindChosenModifiers()];
        var (hearts, _) = PlayerData.Instance.CurrentCharacter.CountStartingHearts(chosen);
        // With 3 hearts the objects at 0, 1 and 2 are seen and the rest hidden. A count above the
        // length of the list shows no more than the list has.
        foreach (var (index, heart) in Hearts.Index())
            heart.SetActive(index < hearts);

        // The old icons go back before new ones are taken. Without the Clear that follows, the
        // next call would store the same objects a second time.
        foreach (var icon in modifiers)
            PoolHandler.Instance.StoreObject(icon.Object);
        modifiers.Clear();
        foreach (var modifier in chosen)
            modifiers.Add(ModifierLevelIconModifiersPanel.Take(ModifiersGridLayoutGroup.Object, modifier));
        // Without modifiers the title goes too, not just the icons.
        ModifiersBlock.SetActive(chosen.Length > 0);
    }

    private void ShowLevel(Character character)
    {
        var level = character.GetCharacterLevel();
        // At the highest level the gauge gets 0 for both amounts, and the character isn't asked
        // for the XP of a level.
        if (level == CharacterProgression.MaxLevel)
            CharacterXPGaugePanel.Initialize(level, 0, 0);
        else
            CharacterXPGaugePanel.Initialize(level, character.GetCharacterCurrentLevelXP(level), character.GetCharacterNextLevelXP(level));
    }
}
