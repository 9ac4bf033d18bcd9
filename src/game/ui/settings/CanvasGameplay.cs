namespace Ondrel;

/// <summary>How a run is played and shown. What has changed is told once the player is done.</summary>
public sealed class CanvasGameplay : Component
{
    private bool cacheRunTimerSetting, cacheNoDiceRollingSetting, cacheDisableRewardAnimationsSetting;
    private int cacheBattleSpeedIndex;

    public VoidEvent OnShowRunTimer { get; } = new();

    public VoidEvent OnHideRunTimer { get; } = new();

    public BoolEvent OnNoDiceRollingToggle { get; } = new();

    public IntEvent OnBattleSpeedChanged { get; } = new();

    public BoolEvent OnDisableRewardAnimationsToggle { get; } = new();

    public Toggle RunTimerToggle { get; set; } = null!;

    /// <summary>On, dice land on their faces without being thrown.</summary>
    public Toggle NoDiceRollingToggle { get; set; } = null!;

    public DropDown BattleSpeedDropdown { get; set; } = null!;

    public Toggle DisableRewardAnimationsToggle { get; set; } = null!;

    private static SaveSystem SaveSystem => SaveSystem.Instance;

    public void Initialize()
    {
        BattleSpeedDropdown.Object.Get<DropdownLocalizer>()!.Initialize();
        cacheRunTimerSetting = SaveSystem.HasRunTimerSettingSaveKey() && SaveSystem.LoadRunTimerSetting();
        cacheNoDiceRollingSetting = SaveSystem.HasNoDiceRollingSettingSaveKey() && SaveSystem.LoadNoDiceRollingSetting();
        cacheDisableRewardAnimationsSetting = SaveSystem.LoadDisableRewardAnimationsSetting();
        cacheBattleSpeedIndex = SaveSystem.LoadBattleSpeedSetting();
        ResetSettings();
    }

    public void SaveSettings()
    {
        if (cacheRunTimerSetting != RunTimerToggle.Value)
        {
            SaveSystem.SaveRunTimerSetting(cacheRunTimerSetting = RunTimerToggle.Value);
            (cacheRunTimerSetting ? OnShowRunTimer : OnHideRunTimer).Raise();
        }
        if (cacheDisableRewardAnimationsSetting != DisableRewardAnimationsToggle.Value)
        {
            SaveSystem.SaveDisableRewardAnimationsSetting(cacheDisableRewardAnimationsSetting = DisableRewardAnimationsToggle.Value);
            OnDisableRewardAnimationsToggle.Raise(cacheDisableRewardAnimationsSetting);
        }
        if (cacheBattleSpeedIndex != BattleSpeedDropdown.Value)
        {
            SaveSystem.SaveBattleSpeedSetting(cacheBattleSpeedIndex = BattleSpeedDropdown.Value);
            OnBattleSpeedChanged.Raise(cacheBattleSpeedIndex);
        }
        if (cacheNoDiceRollingSetting != NoDiceRollingToggle.Value)
        {
            SaveSystem.SaveNoDiceRollingSetting(cacheNoDiceRollingSetting = NoDiceRollingToggle.Value);
            OnNoDiceRollingToggle.Raise(cacheNoDiceRollingSetting);
        }
    }

    public void ResetSettings()
    {
        (RunTimerToggle.Value, DisableRewardAnimationsToggle.Value) = (cacheRunTimerSetting, cacheDisableRewardAnimationsSetting);
        (NoDiceRollingToggle.Value, BattleSpeedDropdown.Value) = (cacheNoDiceRollingSetting, cacheBattleSpeedIndex);
    }
}
