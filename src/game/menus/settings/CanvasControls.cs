namespace Ondrel;

/// <summary>
/// Shows what leads through the game now, and its keys. The device that the player used last decides that, not this page.
/// </summary>
public sealed class CanvasControls : Component
{
    /// <summary>The mouse first, then keys and pads.</summary>
    public DropDown ControlsDropdown { get; set; } = null!;

    /// <summary>Seen while the choice is locked.</summary>
    public SceneObject LockedControlsIcon { get; set; } = null!;

    /// <summary>The keys and buttons of the choice, which the player can change.</summary>
    public ControlMapperManager ControlMapperManager { get; set; } = null!;

    /// <summary>The choice as it was last loaded or changed.</summary>
    public int CacheControlsIndex { get; private set; }

    public void LoadDropdown(bool onlyVisual)
    {
        CacheControlsIndex = InputManager.Instance.IsJoystickBeingUsed ? 1 : 0;
        if (onlyVisual)
            ControlsDropdown.SetValueWithoutNotify(CacheControlsIndex);
        else
            ControlsDropdown.Value = CacheControlsIndex;
        ShowBindings();
    }

    /// <summary>A run is played as it was entered.</summary>
    public void VerifyScene()
    {
        if (GameStateManager.InstanceOrNull is null)
            ActivateControls();
        else
            DeactivateControls();
    }

    public void ActivateControls() => SetLocked(isLocked: false);

    public void DeactivateControls() => SetLocked(isLocked: true);

    public void OnValueChanged(int value)
    {
        CacheControlsIndex = value;
        ShowBindings();
    }

    protected override void Wake() =>
        Object
            .When(ControlsDropdown.OnValueChanged, OnValueChanged)
            .When(InputManager.Instance.OnInputChangedToMouseToggleObjects, _ => LoadDropdown(onlyVisual: true));

    protected override void OnActivated()
    {
        ControlsDropdown.Object.Get<DropdownLocalizer>()!.Initialize();
        VerifyScene();
        LoadDropdown(onlyVisual: true);
    }

    private void ShowBindings()
    {
        if (!Object.IsActive)
            return;
        var isMouse = CacheControlsIndex == 0;
        ControlMapperManager.RefreshControlMapper(
            isMouse ? ControlMapperManager.CategoryEnum.Mouse : ControlMapperManager.CategoryEnum.KeyboardOrJoystick
        );
    }

    private void SetLocked(bool isLocked)
    {
        ControlsDropdown.Interactable = !isLocked;
        LockedControlsIcon.SetActive(isLocked);
    }
}
