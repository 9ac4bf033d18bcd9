/*
 * Binds four controls to their stored values and to the events that announce them. Initialize
 * loads the values into the controls, SaveSettings writes those that changed, and ResetSettings
 * resets them all. The work on each goes through one shared list, so a new option needs only an
 * entry there.
 */
namespace Ondrel;

/// <summary>How a run is played and shown. What has changed is told once the player is done.</summary>
public sealed class CanvasGameplay : Component
{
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

    /// <summary>
    /// Built on first use and then kept, so the controls must be assigned before Initialize. The
    /// run timer has two events without a value, and its lambda picks one: true raises
    /// OnShowRunTimer, false OnHideRunTimer.
    /// </summary>
    private IReadOnlyList<IPlayerSetting> Settings =>
        field ??= [
            new PlayerSetting<bool>(RunTimerToggle, SaveSystem.RunTimerSetting, isShown =>
                (isShown ? OnShowRunTimer : OnHideRunTimer).Raise()
            ),
            new PlayerSetting<bool>(
                DisableRewardAnimationsToggle,
                SaveSystem.DisableRewardAnimationsSetting,
                OnDisableRewardAnimationsToggle.Raise
            ),
            new PlayerSetting<int>(BattleSpeedDropdown, SaveSystem.BattleSpeedSetting, OnBattleSpeedChanged.Raise),
            new PlayerSetting<bool>(NoDiceRollingToggle, SaveSystem.NoDiceRollingSetting, OnNoDiceRollingToggle.Raise),
        ];

    public void Initialize()
    {
        BattleSpeedDropdown.Object.Get<DropdownLocalizer>()!.Initialize();
        foreach (var setting in Settings)
            setting.Load();
    }

    public void SaveSettings()
    {
        // The filter is lazy: HasChanged is asked of each setting just before its turn to be
        // saved.
        foreach (var setting in Settings.Where(static setting => setting.HasChanged))
            setting.Save();
    }

    public void ResetSettings()
    {
        foreach (var setting in Settings)
            setting.Reset();
    }
}
