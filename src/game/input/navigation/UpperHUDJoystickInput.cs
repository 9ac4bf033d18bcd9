namespace Ondrel;

/// <summary>
/// Leads keys or a pad along the upper bar, which the shoulder buttons reach from any panel of the run. Whoever leads through a
/// panel hands it the focus and asks it first in every step.
/// </summary>
public sealed class UpperHUDJoystickInput : BaseJoystickInput
{
    public const int TotalBlessingByLine = 12;

    public bool MapOn { get; private set; }

    public int UpperHUDNavigationRightIndex { get; private set; } = -1;

    /// <summary>What has the focus in the bar.</summary>
    public ZoomableInstance? CurrentZoomableInstanceUpperHUD => null;

    public void Initialize(BaseJoystickInput baseJoystickInput, bool map) { }

    /// <returns>True when the bar has used this step's input, or nobody may use it.</returns>
    public bool Execute() => false;

    public void TryGoToUpperHUDLeftFirstItemIfNotGoUpperHUDRight() { }

    public void GoToUpperHUDRightFirstItem() { }

    public void GoToUpperHUDLeftFirstItem() { }

    public void GoToUpperHUDSetup() { }

    public void CancelUpperHUDNavigationGoToNormalNavigation() { }

    public void SetDicePoolPanelOn(bool value) { }

    public void SetPreviewOn(bool value) { }

    public void SetCompanionPreviewOn(bool value) { }

    public void SetMapOn(bool value) => MapOn = value;

    public void SetHeartPreviewOn(bool value) { }

    public void SetModifiersPanelOn(bool value) { }

    public void SetJoystickInteraction(bool value) { }

    public void SetUpperHUDNavigationRightIndex(int value) => UpperHUDNavigationRightIndex = value;

    public void RegisterPreviouslyBaseJoystickInput() { }

    public void SetPreviouslyBaseJoystickInput() { }
}
