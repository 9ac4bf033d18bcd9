/*
 * Language and toggles take different paths here. A picked language goes through SetLanguage at
 * once, while a cached index remembers the one to return to until SaveSettings stores the new one.
 * The toggles are wrapped as player settings, which are loaded, saved and reset together.
 */
namespace Ondrel;

/// <summary>The language, which changes at once, and how much the picture moves, which changes when the player is done.</summary>
public sealed class CanvasAccessibility : Component
{
    /// <summary>
    /// The language last loaded or stored. It differs from LanguagesIndexes.LanguageIndex only
    /// while a choice is in force without being saved.
    /// </summary>
    private int cacheLanguageIndex = LanguagesIndexes.AUTO_INDEX;

    public BoolEvent OnScreenShakeToggle { get; } = new();

    public BoolEvent OnDisableVFXToggle { get; } = new();

    public LanguagesDropdown LanguageDropdown { get; set; } = null!;

    /// <summary>Seen while the language can't be changed.</summary>
    public SceneObject LockedLanguageIcon { get; set; } = null!;

    public Toggle ScreenshakeToggle { get; set; } = null!;

    public Toggle DisableVFXSettingToggle { get; set; } = null!;

    /// <summary>The toggle's value is neither stored nor read.</summary>
    public Toggle DataCollectionToggle { get; set; } = null!;

    private static SaveSystem SaveSystem => SaveSystem.Instance;

    /// <summary>
    /// Built on first use and then kept, so both toggles must be assigned before that.
    /// </summary>
    private IReadOnlyList<IPlayerSetting> Settings =>
        field ??= [
            new PlayerSetting<bool>(ScreenshakeToggle, SaveSystem.ScreenShakeSetting, OnScreenShakeToggle.Raise),
            new PlayerSetting<bool>(DisableVFXSettingToggle, SaveSystem.DisableVFXSetting, OnDisableVFXToggle.Raise),
        ];

    /// <summary>Later scenes only show the language that the first one has put in force.</summary>
    public void Initialize(bool onlyVisual)
    {
        // The options must exist before LoadLanguage, which looks its language up among them to
        // select a row.
        LanguageDropdown.InitializeOptions();
        VerifySceneToLockLanguage();
        LoadLanguage(onlyVisual);
        foreach (var setting in Settings)
            setting.Load();
    }

    public void OnValueChanged() => SetLanguage(LanguageDropdown.GetSelectedLanguage());

    public void SaveSettings()
    {
        SaveLanguage();
        foreach (var setting in Settings)
            setting.Save();
    }

    public void ResetSettings()
    {
        // With 4 cached and 5 picked, 4 is put in force again and then shown. The dropdown is set
        // without notifying, so OnValueChanged doesn't select it a second time.
        if (cacheLanguageIndex != LanguagesIndexes.LanguageIndex)
        {
            SetLanguage(cacheLanguageIndex);
            LanguageDropdown.SetSelectedLanguage(cacheLanguageIndex);
        }
        foreach (var setting in Settings)
            setting.Reset();
        DataCollectionToggle.Value = false;
    }

    public void OnIntroductionCutsceneButtonClick() => GameController.Instance.GoToIntroCutscene();

    /// <summary>For a save that was erased.</summary>
    public void ResetLanguageLocaleToAutoDetect()
    {
        SettingsPanel.AlreadyInitialized = false;
        SetLanguage(LanguagesIndexes.AUTO_INDEX);
    }

    /// <summary>A battle has put its texts together already.</summary>
    public void VerifySceneToLockLanguage()
    {
        // A GameStateManager means that a battle is there; only a release build with debug leaves
        // the language open then.
        var isLocked = GameStateManager.InstanceOrNull is not null && !GameController.Instance.IsReleaseBuildWithDebug;
        LanguageDropdown.DropDown.Interactable = !isLocked;
        LockedLanguageIcon.SetActive(isLocked);
    }

    private void LoadLanguage(bool onlyVisual)
    {
        LanguagesIndexes.LoadLanguage(SaveSystem.Language.Load());
        // Read back from LanguagesIndexes, so that the cache starts equal to what is in force and
        // nothing counts as changed.
        cacheLanguageIndex = LanguagesIndexes.LanguageIndex;
        if (!onlyVisual)
            SetLanguage(cacheLanguageIndex);
        LanguageDropdown.SetSelectedLanguage(cacheLanguageIndex);
    }

    private void SaveLanguage()
    {
        if (cacheLanguageIndex == LanguagesIndexes.LanguageIndex)
            return;
        cacheLanguageIndex = LanguagesIndexes.LanguageIndex;
        SaveSystem.Language.Save(cacheLanguageIndex);
    }

    private void SetLanguage(int languageIndex)
    {
        // Set before CurrentLanguageIndex is read, since the choice may be AUTO_INDEX, and it is
        // the current index that gets selected.
        LanguagesIndexes.LanguageIndex = languageIndex;
        World.Get<LocalizationSettings>().Select(LanguagesIndexes.CurrentLanguageIndex);
    }
}
