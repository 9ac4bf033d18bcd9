/*
 * Holds four settings of a run as a cache, a control and a stored value each. Initialize loads the
 * caches and shows them, and must run before the others, which compare with them or copy from
 * them. Moving a control has no effect here until SaveSettings passes each pair to Keep, which
 * stores and tells only what differs.
 */
namespace Ondrel;

/// <summary>How a run is played and shown. What has changed is told once the player is done.</summary>
public sealed class CanvasGameplay : Component
{
    private bool cacheRunTimerSetting,
        cacheNoDiceRollingSetting,
        cacheDisableRewardAnimationsSetting;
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
        cacheRunTimerSetting = SaveSystem.RunTimerSetting.Load();
        cacheNoDiceRollingSetting = SaveSystem.NoDiceRollingSetting.Load();
        cacheDisableRewardAnimationsSetting = SaveSystem.DisableRewardAnimationsSetting.Load();
        cacheBattleSpeedIndex = SaveSystem.BattleSpeedSetting.Load();
        // The caches are fresh from the save, so showing them is the same work as taking back
        // changes.
        ResetSettings();
    }

    public void SaveSettings()
    {
        // One setting has two events: switched on it raises OnShowRunTimer, switched off
        // OnHideRunTimer.
        Keep(ref cacheRunTimerSetting, RunTimerToggle, SaveSystem.RunTimerSetting.Save, isShown =>
            (isShown ? OnShowRunTimer : OnHideRunTimer).Raise()
        );
        Keep(
            ref cacheDisableRewardAnimationsSetting,
            DisableRewardAnimationsToggle,
            SaveSystem.DisableRewardAnimationsSetting.Save,
            OnDisableRewardAnimationsToggle.Raise
        );
        Keep(ref cacheBattleSpeedIndex, BattleSpeedDropdown, SaveSystem.BattleSpeedSetting.Save, OnBattleSpeedChanged.Raise);
        Keep(ref cacheNoDiceRollingSetting, NoDiceRollingToggle, SaveSystem.NoDiceRollingSetting.Save, OnNoDiceRollingToggle.Raise);
    }

    public void ResetSettings()
    {
        RunTimerToggle.Value = cacheRunTimerSetting;
        DisableRewardAnimationsToggle.Value = cacheDisableRewardAnimationsSetting;
        NoDiceRollingToggle.Value = cacheNoDiceRollingSetting;
        BattleSpeedDropdown.Value = cacheBattleSpeedIndex;
    }

    /// <summary>
    /// The cache comes by reference so that the next call compares with the new value. With 0
    /// cached and 2 chosen, 2 is cached, saved and told, in that order; a second call finds 2 equal
    /// to 2 and does nothing. Listeners are thus told after the save has the value.
    /// </summary>
    private static void Keep<T>(ref T cache, ValueControl<T> control, Action<T> save, Action<T> tell)
        where T : struct, IEquatable<T>
    {
        if (cache.Equals(control.Value))
            return;
        cache = control.Value;
        save(cache);
        tell(cache);
    }
}
