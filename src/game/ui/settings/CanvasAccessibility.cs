/*
 * Keeps the language and two picture toggles in step with the save. The caches hold what was last
 * loaded or saved: Initialize fills them, SaveSettings renews them and ResetSettings returns to
 * them. A language picked in the dropdown goes through SetLanguage at once, whereas the toggles
 * are only read when SaveSettings stores them and raises their events.
 */
namespace Ondrel;

/// <summary>The language, which changes at once, and how much the picture moves, which changes when the player is done.</summary>
public sealed class CanvasAccessibility : Component
{
    private int cacheLanguageIndex = LanguagesIndexes.AUTO_INDEX;
    private bool screenshakeCache,
        disableVFXSettingCache;

    public BoolEvent OnScreenShakeToggle { get; } = new();

    public BoolEvent OnDisableVFXToggle { get; } = new();

    public LanguagesDropdown LanguageDropdown { get; set; } = null!;

    /// <summary>Seen while the language can't be changed.</summary>
    public SceneObject LockedLanguageIcon { get; set; } = null!;

    public Toggle ScreenshakeToggle { get; set; } = null!;

    public Toggle DisableVFXSettingToggle { get; set; } = null!;

    /// <summary>Its value is neither stored nor read.</summary>
    public Toggle DataCollectionToggle { get; set; } = null!;

    private static SaveSystem SaveSystem => SaveSystem.Instance;

    /// <summary>Later scenes only show the language that the first one has put in force.</summary>
    public void Initialize(bool onlyVisual)
    {
        LanguageDropdown.InitializeOptions();
        VerifySceneToLockLanguage();
        LanguagesIndexes.LoadLanguage(SaveSystem.HasLanguageSaveKey() ? SaveSystem.LoadLanguage() : null);
        // Read back from LanguagesIndexes and not from the save, so the cache also holds a valid
        // starting point when no language was stored and null was passed.
        cacheLanguageIndex = LanguagesIndexes.LanguageIndex;
        if (!onlyVisual)
            SetLanguage(cacheLanguageIndex);
        LanguageDropdown.SetSelectedLanguage(cacheLanguageIndex);
        screenshakeCache = SaveSystem.LoadScreenShake();
        // With nothing stored this is false, so the effects stay on.
        disableVFXSettingCache = SaveSystem.HasDisableVFXSettingSaveKey() && SaveSystem.LoadDisableVFXSetting();
        ShowToggles();
    }

    public void OnValueChanged() => SetLanguage(LanguageDropdown.GetSelectedLanguage());

    public void SaveSettings()
    {
        // The dropdown has changed LanguageIndex already, so a difference means a choice not yet
        // saved. The assignment inside the call renews the cache, and a second save skips this
        // step.
        if (cacheLanguageIndex != LanguagesIndexes.LanguageIndex)
            SaveSystem.SaveLanguage(cacheLanguageIndex = LanguagesIndexes.LanguageIndex);
        // Unlike the language, both toggles are stored and told on every save, changed or not.
        SaveSystem.SaveScreenShake(screenshakeCache = ScreenshakeToggle.Value);
        OnScreenShakeToggle.Raise(screenshakeCache);
        SaveSystem.SaveDisableVFXSetting(disableVFXSettingCache = DisableVFXSettingToggle.Value);
        OnDisableVFXToggle.Raise(disableVFXSettingCache);
    }

    public void ResetSettings()
    {
        if (cacheLanguageIndex != LanguagesIndexes.LanguageIndex)
        {
            // The new language is already in force, so it has to be put back and not just shown
            // differently.
            SetLanguage(cacheLanguageIndex);
            LanguageDropdown.SetSelectedLanguage(cacheLanguageIndex);
        }
        ShowToggles();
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
        // Without a GameStateManager the language is free, and GameController is not even asked.
        var isLocked = GameStateManager.InstanceOrNull is not null && !GameController.Instance.IsReleaseBuildWithDebug;
        LanguageDropdown.DropDown.Interactable = !isLocked;
        LockedLanguageIcon.SetActive(isLocked);
    }

    private void SetLanguage(int languageIndex)
    {
        LanguagesIndexes.LanguageIndex = languageIndex;
        // Read only after the new index is written, since that index may be AUTO_INDEX, which
        // names no language itself.
        World.Get<LocalizationSettings>().Select(LanguagesIndexes.CurrentLanguageIndex);
    }

    private void ShowToggles()
    {
        ScreenshakeToggle.Value = screenshakeCache;
        DisableVFXSettingToggle.Value = disableVFXSettingCache;
        DataCollectionToggle.Value = false;
    }
}
