/*
 * Fills the player's corner of the upper bar: name, title, ladder badges and the ribbon of run
 * modifiers. Initialize runs one frame after Start, shows what applies to the run and sets the
 * ribbon's height from the number of lines in use. The texts depend on the localization table, so
 * they are written either by Initialize, if the table is there, or by the event that Wake
 * subscribes to.
 */
namespace Ondrel;

/// <summary>The character's name and title, and the ribbon with the run's difficulty levels and modifiers.</summary>
public sealed class CharacterInfoPanel : Component
{
    public const float OneDifficultyLevelSize = 44,
        TwoDifficultyLevelSize = 88,
        LINE_SIZE_BY_MODIFIER = 40;

    private const float DifficultyLevelXPosition = -873.1f;

    public Label CharacterNameText { get; set; } = null!;

    public Label CharacterTitleText { get; set; } = null!;

    public LevelBadge AnomalyLevelPanel { get; set; } = null!;

    public LevelBadge OndrelLevelPanel { get; set; } = null!;

    public RectTransform DifficultyLevelsLine { get; set; } = null!;

    /// <summary>Makes room for the ribbon.</summary>
    public RectTransform LeftUpperHUDJoystickKeyboardGlyph { get; set; } = null!;

    public IReadOnlyList<ModifierLevelIconAndLevelPanelUpperHUD> ModifierLevelIconAndLevelPanelUpperHUDList { get; set; } = [];

    public MoreModifierLevelIconAndLevelPanelUpperHUD MoreModifierLevelIconAndLevelPanelUpperHUD { get; set; } = null!;

    public void OnLocalizedTableLoaded()
    {
        var character = PlayerData.Instance.CurrentCharacter;
        CharacterNameText.Text = character.LocalizedCharacterName;
        CharacterTitleText.Text = character.LocalizedTitle;
    }

    /// <summary>
    /// Does nothing unless the build is a release build with debug.
    /// </summary>
    public void OnLanguageChanged()
    {
        if (GameController.Instance.IsReleaseBuildWithDebug)
            OnLocalizedTableLoaded();
    }

    public void Initialize()
    {
        var player = PlayerData.Instance;
        var ladders = DifficultyLevels.Instance;
        var hasAnomaly = player.CurrentRunAnomalyLevelActive;
        // While the modifier OndrelsHeartActive is on, the Heart gets no badge of its own, even
        // though it is enabled for the run.
        var hasGoddess = player.CurrentRunOndrelsHeartEnabled && !RunModifiersManager.Instance.OndrelsHeartActive;
        AnomalyLevelPanel.Show(ladders.AnomalyLevel, hasAnomaly);
        OndrelLevelPanel.Show(ladders.OndrelLevel, hasGoddess);
        var levels =
            hasAnomaly && hasGoddess ? TwoDifficultyLevelSize
            : hasAnomaly || hasGoddess ? OneDifficultyLevelSize
            : 0;
        // ShowRunModifiers also fills the icons, so it must run here even if only the height
        // matters. With both ladders and three modifiers that all fit, the height is 88 + 40 * 3 =
        // 208.
        var height = levels + LINE_SIZE_BY_MODIFIER * ShowRunModifiers();
        DifficultyLevelsLine.SizeDelta = DifficultyLevelsLine.SizeDelta with { Y = height };
        // With no ladder and no modifier the height is 0 and the whole ribbon is switched off.
        DifficultyLevelsLine.Object.SetActive(height > 0);
        var prompt = LeftUpperHUDJoystickKeyboardGlyph;
        if (InputManager.Instance.IsJoystickBeingUsed && height > 0)
            prompt.AnchoredPosition = prompt.AnchoredPosition with { X = DifficultyLevelXPosition };
        // The event may have been raised before this point, so the texts are written here too. If
        // the table is still missing, the handler from Wake writes them later.
        if (LocalizationManager.Instance.LocalizationTableLoaded)
            OnLocalizedTableLoaded();
    }

    protected override void Wake() => Object.When(LocalizationManager.Instance.OnLocalizedTableLoaded, OnLocalizedTableLoaded);

    protected override void Start() => this.InvokeAfterFrame(Initialize);

    /// <summary>
    /// Paired with OnDeactivated, so that a panel that is switched off gets no language events and
    /// isn't subscribed twice when it returns.
    /// </summary>
    protected override void OnActivated() => LocalizationManager.InstanceOrNull?.OnLanguageChanged += OnLanguageChanged;

    protected override void OnDeactivated() => LocalizationManager.InstanceOrNull?.OnLanguageChanged -= OnLanguageChanged;

    /// <summary>Gives back the number of lines.</summary>
    private int ShowRunModifiers()
    {
        var modifiers = RunModifiersHandler.Instance.ActiveRunModifiers;
        var icons = ModifierLevelIconAndLevelPanelUpperHUDList;
        // Zip stops at the shorter list: modifiers beyond the last icon get none, and icons
        // without a modifier are left untouched.
        foreach (var (icon, modifier) in icons.Zip(modifiers))
            icon.Initialize(modifier);
        if (modifiers.Count <= icons.Count)
            return modifiers.Count;
        MoreModifierLevelIconAndLevelPanelUpperHUD.Initialize();
        // The sign for the remaining modifiers takes one line, however many it stands for. With
        // four icons, six modifiers give five lines, while four modifiers give four.
        return icons.Count + 1;
    }

    /// <summary>A ladder's sign with the run's level on it.</summary>
    public sealed record LevelBadge(Image Image, Label Text)
    {
        public void Show(DifficultyLevel ladder, bool isShown)
        {
            // Read and applied even when the badge is hidden, so the ladder must be able to answer
            // in either case.
            var level = ladder.GetCurrentDifficultyLevelIndex();
            Image.Object.SetActive(isShown);
            Image.Sprite = ladder.GetLevelSprite(isHidden: level == ladder.HiddenLevel);
            Text.Text = ladder.GetLevelSign(level);
        }
    }
}
