namespace Ondrel;

/// <summary>
/// The player's settings. Sound and picture belong to this computer and outlive an erased game; the way of playing
/// travels with the game. A load without a missing value follows a look whether there is one.
/// </summary>
public sealed partial class SaveSystem
{
    private const string ResolutionWidthKey = "ResolutionWidthSave",
        ResolutionHeightKey = "ResolutionHeightSave",
        ScreenModeKey = "ScreenModeSave",
        FpsKey = "FpsSave",
        VSyncKey = "VSyncSave",
        QualityKey = "QualitySave";

    private const string RunTimerKey = "RunTimerSettingSave",
        NoDiceRollingKey = "NoDiceRollingSave",
        BattleSpeedKey = "BattleSpeedSave",
        DisableRewardAnimationsKey = "DisableRewardAnimationsSave",
        LanguageKey = "LanguageSave",
        DisableVFXKey = "DisableVFXSettingSave",
        ScreenShakeKey = "ScreenshakeSave",
        ControlsKey = "ControlsSave",
        AgreementKey = "AgreementSave",
        IntroductionCutsceneKey = "IntroductionCutsceneSave";

    public static string MasterVolumeSaveString => "MasterVolumeSave";

    /// <summary>Like the other two of its kind true while the channel is heard, whatever its name says.</summary>
    public static string MasterMuteSaveString => "MasterMuteSave";

    public static string BgmVolumeSaveString => "BGMVolumeSave";

    public static string BgmMuteSaveString => "BGMMuteSave";

    public static string SfxVolumeSaveString => "SFXVolumeSave";

    public static string SfxMuteSaveString => "SFXMuteSave";

    public float LoadVolume(string key) => LoadKeyOnPreferences(key, 1f);

    public void SaveVolume(string key, float value) => SaveKeyOnPreferences(key, value);

    public bool LoadMute(string key) => LoadKeyOnPreferences(key, defaultValue: false);

    public void SaveMute(string key, bool value) => SaveKeyOnPreferences(key, value);

    public bool IsSFXEnabled() =>
        LoadKeyOnPreferences(MasterMuteSaveString, defaultValue: true)
        && LoadKeyOnPreferences(SfxMuteSaveString, defaultValue: true)
        && LoadVolume(MasterVolumeSaveString) > 0
        && LoadVolume(SfxVolumeSaveString) > 0;

    /// <summary>A width without its height is no resolution.</summary>
    public bool HasResolutionWidthSaveKey() =>
        HasKeyOnPreferences<int>(ResolutionWidthKey) && HasKeyOnPreferences<int>(ResolutionHeightKey);

    public void SaveResolutionWidth(int value) => SaveKeyOnPreferences(ResolutionWidthKey, value);

    public int LoadResolutionWidth() => LoadKeyOnPreferences<int>(ResolutionWidthKey);

    public void SaveResolutionHeight(int value) => SaveKeyOnPreferences(ResolutionHeightKey, value);

    public int LoadResolutionHeight() => LoadKeyOnPreferences<int>(ResolutionHeightKey);

    public bool HasScreenModeSaveKey() => HasKeyOnPreferences<int>(ScreenModeKey);

    public void SaveScreenMode(int value) => SaveKeyOnPreferences(ScreenModeKey, value);

    public int LoadScreenMode() => LoadKeyOnPreferences<int>(ScreenModeKey);

    public bool HasFpsIndexSaveKey() => HasKeyOnPreferences<int>(FpsKey);

    public void SaveFpsIndex(int value) => SaveKeyOnPreferences(FpsKey, value);

    public int LoadFpsIndex() => LoadKeyOnPreferences<int>(FpsKey);

    public void SaveVsync(bool value) => SaveKeyOnPreferences(VSyncKey, value);

    public bool LoadVsync() => LoadKeyOnPreferences(VSyncKey, defaultValue: false);

    public bool HasQualitySaveKey() => HasKeyOnPreferences<int>(QualityKey);

    public void SaveQuality(int value) => SaveKeyOnPreferences(QualityKey, value);

    public int LoadQuality() => LoadKeyOnPreferences(QualityKey, 1);

    /// <summary>No settings were ever kept on this computer.</summary>
    public bool FirstTimePlaying() => !HasQualitySaveKey();

    public void SaveRunTimerSetting(bool value) => SaveKey(RunTimerKey, value, saveAndStoreCache: true);

    public bool LoadRunTimerSetting() => LoadKey<bool>(RunTimerKey);

    public bool HasRunTimerSettingSaveKey() => HasKey<bool>(RunTimerKey);

    public void SaveNoDiceRollingSetting(bool value) => SaveKey(NoDiceRollingKey, value, saveAndStoreCache: true);

    public bool LoadNoDiceRollingSetting() => LoadKey<bool>(NoDiceRollingKey);

    public bool HasNoDiceRollingSettingSaveKey() => HasKey<bool>(NoDiceRollingKey);

    public void SaveBattleSpeedSetting(int value) => SaveKey(BattleSpeedKey, value, saveAndStoreCache: true);

    public int LoadBattleSpeedSetting() => LoadKey(BattleSpeedKey, 0, least: 0, GameplayHandler.FastestSpeed);

    public bool HasBattleSpeedSettingSaveKey() => HasKey<int>(BattleSpeedKey);

    public void SaveDisableRewardAnimationsSetting(bool value) => SaveKey(DisableRewardAnimationsKey, value, saveAndStoreCache: true);

    public bool LoadDisableRewardAnimationsSetting() => LoadKey(DisableRewardAnimationsKey, defaultValue: false);

    public bool HasDisableRewardAnimationsSettingSaveKey() => HasKey<bool>(DisableRewardAnimationsKey);

    public void SaveLanguage(int languageIndex) => SaveKey(LanguageKey, languageIndex, saveAndStoreCache: true);

    public int LoadLanguage() => LoadKey<int>(LanguageKey);

    public bool HasLanguageSaveKey() => HasKey<int>(LanguageKey);

    public void SaveDisableVFXSetting(bool value) => SaveKey(DisableVFXKey, value, saveAndStoreCache: true);

    public bool LoadDisableVFXSetting() => LoadKey<bool>(DisableVFXKey);

    public bool HasDisableVFXSettingSaveKey() => HasKey<bool>(DisableVFXKey);

    /// <summary>Reaches the disk with whatever is written next.</summary>
    public void SaveScreenShake(bool value) => SaveKey(ScreenShakeKey, value);

    public bool LoadScreenShake() => LoadKey(ScreenShakeKey, defaultValue: true);

    public bool HasScreenShakeSaveKey() => HasKey<bool>(ScreenShakeKey);

    /// <summary>Whether keys (1) or the mouse (0) led through the menus last.</summary>
    public void SaveControls(int controlsIndex) => SaveKey(ControlsKey, controlsIndex, saveAndStoreCache: true);

    public int LoadControls() => LoadKey<int>(ControlsKey);

    public bool HasControlsSaveKey() => HasKey<int>(ControlsKey);

    public void SaveAgreement(bool value) => SaveKey(AgreementKey, value, saveAndStoreCache: true);

    public bool LoadAgreement() => LoadKey<bool>(AgreementKey);

    public bool HasAgreementSaveKey() => HasKey<bool>(AgreementKey);

    public void SaveIntroductionCutscene(bool value) => SaveKey(IntroductionCutsceneKey, value, saveAndStoreCache: true);

    public bool LoadIntroductionCutscene() => LoadKey<bool>(IntroductionCutsceneKey);

    public bool HasIntroductionCutsceneSaveKey() => HasKey<bool>(IntroductionCutsceneKey);
}
