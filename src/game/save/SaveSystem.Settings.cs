namespace Ondrel;

/// <summary>
/// The player's settings. Sound and picture belong to this computer and outlive an erased game; the way of playing
/// travels with the game.
/// </summary>
public sealed partial class SaveSystem
{
    public SavedValue<float> MasterVolume => Preference("MasterVolumeSave", 1f);

    public SavedValue<float> BgmVolume => Preference("BGMVolumeSave", 1f);

    public SavedValue<float> SfxVolume => Preference("SFXVolumeSave", 1f);

    /// <summary>Like the other two of its kind true while the channel is heard, whatever its key says.</summary>
    public SavedValue<bool> IsMasterHeard => Preference("MasterMuteSave", missing: true);

    public SavedValue<bool> IsBgmHeard => Preference("BGMMuteSave", missing: true);

    public SavedValue<bool> IsSfxHeard => Preference("SFXMuteSave", missing: true);

    public SavedValue<int> ResolutionWidth => Preference("ResolutionWidthSave", 0);

    public SavedValue<int> ResolutionHeight => Preference("ResolutionHeightSave", 0);

    public SavedValue<int> ScreenMode => Preference("ScreenModeSave", (int)WindowMode.FullScreenWindow);

    /// <summary>-1 for as many pictures as the screen shows.</summary>
    public SavedValue<int> FpsIndex => Preference("FpsSave", -1);

    public SavedValue<bool> Vsync => Preference("VSyncSave", missing: false);

    public SavedValue<int> Quality => Preference("QualitySave", 1);

    public SavedValue<bool> RunTimerSetting => InGame("RunTimerSettingSave", missing: false);

    public SavedValue<bool> NoDiceRollingSetting => InGame("NoDiceRollingSave", missing: false);

    public SavedValue<int> BattleSpeedSetting =>
        InGame("BattleSpeedSave", 0, static speed => Math.Clamp(speed, 0, GameplayHandler.FastestSpeed));

    public SavedValue<bool> DisableRewardAnimationsSetting => InGame("DisableRewardAnimationsSave", missing: false);

    public SavedValue<int> Language => InGame("LanguageSave", LanguagesIndexes.AUTO_INDEX);

    public SavedValue<bool> DisableVFXSetting => InGame("DisableVFXSettingSave", missing: false);

    public SavedValue<bool> ScreenShakeSetting => InGame("ScreenshakeSave", missing: true);

    /// <summary>Whether keys (1) or the mouse (0) led through the menus last.</summary>
    public SavedValue<int> Controls => InGame("ControlsSave", 0);

    public SavedValue<bool> Agreement => InGame("AgreementSave", missing: false);

    public SavedValue<bool> IntroductionCutscene => InGame("IntroductionCutsceneSave", missing: false);

    public bool IsSFXEnabled() => IsMasterHeard.Load() && IsSfxHeard.Load() && MasterVolume.Load() > 0 && SfxVolume.Load() > 0;

    public SavedValue<T> Preference<T>(string key, T missing) => new(preferences, key, missing);

    /// <summary>No settings were ever kept on this computer.</summary>
    public bool FirstTimePlaying() => !Quality.Exists;

    private SavedValue<T> InGame<T>(string key, T missing, Func<T, T>? within = null) => new(SavedGame, key, missing, within);
}
