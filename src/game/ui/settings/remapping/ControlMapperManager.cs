using InputAction = Ondrel.InputConsts.Action;
using InputCategory = Ondrel.InputConsts.Category;

namespace Ondrel;

/// <summary>
/// The keys and buttons on the controls page. There are two sets of keys: one for playing without a mouse, which goes with a
/// pad's buttons, and one for the shortcuts beside it.
/// </summary>
public sealed class ControlMapperManager : Component
{
    private bool isInitialized;

    public enum CategoryEnum
    {
        KeyboardOrJoystick = InputCategory.Default,
        Mouse = InputCategory.MouseWithKeyboard,
    }

    public ControlMapper ControlMapper { get; set; } = null!;

    public ScrollView Scrollbar => ControlMapper.ScrollView;

    /// <summary>Stands among the buttons of the whole screen, and is seen with this page.</summary>
    public Button? RestoreDefaultsButtonControlMapperManager { get; set; }

    public CategoryEnum CurrentCategory { get; private set; }

    /// <summary>What can be pressed, line by line.</summary>
    public IReadOnlyList<IReadOnlyList<ZoomableInstance>> CurrentControlsButtonListList =>
        [
            .. ControlMapper
                .ShownFields.GroupBy(static shown => (shown.ActionId, shown.Pole))
                .Select(static row => row.Select(static shown => shown.ZoomableInstance).ToArray()),
        ];

    /// <summary>The player still has a key for this.</summary>
    public bool HasAnyKeyAssignedOnSelectAction { get; set; } = true;

    /// <inheritdoc cref="HasAnyKeyAssignedOnSelectAction"/>
    public bool HasAnyKeyAssignedOnUpAction { get; set; } = true;

    /// <inheritdoc cref="HasAnyKeyAssignedOnSelectAction"/>
    public bool HasAnyKeyAssignedOnDownAction { get; set; } = true;

    /// <inheritdoc cref="HasAnyKeyAssignedOnSelectAction"/>
    public bool HasAnyKeyAssignedOnLeftAction { get; set; } = true;

    /// <inheritdoc cref="HasAnyKeyAssignedOnSelectAction"/>
    public bool HasAnyKeyAssignedOnRightAction { get; set; } = true;

    private static InputMap Map => World.Current.Get<InputMap>();

    public void Initialize()
    {
        if (isInitialized)
            return;
        isInitialized = true;
        ControlMapper.OnWindowToggled.EventListeners += OnWindowToggled;
        Map.Mapper.ControllerConnected += OnJoystickConnected;
        Map.Mapper.ControllerDisconnected += OnJoystickConnected;
        VerifyDefaultKeys();
    }

    public void RefreshControlMapper(CategoryEnum category)
    {
        Initialize();
        CurrentCategory = category;
        ControlMapper.SelectMapCategory((InputCategory)category);
        ResetScrollBar();
        RestoreDefaultsButtonControlMapperManager?.Object.SetActive(true);
    }

    public void Show() => RefreshControlMapper(CurrentCategory);

    public void Hide()
    {
        InputManager.InstanceOrNull?.Navigation<ControlMapperManagerJoystickInput>().Disable();
        RestoreDefaultsButtonControlMapperManager?.Object.SetActive(false);
    }

    /// <summary>Leads keys or a pad into the grid, and out of it again at its ends.</summary>
    public void InitializeJoystick(
        PlatformSpecificUtilityWithDefaultKeysUpdate settingsMenuPlatformSpecific,
        Action? onLeaveUpAction,
        Action? onLeaveDownAction
    ) =>
        InputManager
            .Instance.Navigation<ControlMapperManagerJoystickInput>()
            .Initialize(this, settingsMenuPlatformSpecific, onLeaveUpAction, onLeaveDownAction);

    public void Save() => Map.Mapper.DataStore?.Save();

    /// <summary>Takes back what has been changed since it was last saved.</summary>
    public void Load()
    {
        if (Map.Mapper.DataStore is not { } store)
            return;
        foreach (var controller in Map.Player.Controllers)
        foreach (var map in Map.Player.GetMaps(controller).ToArray())
            Map.Player.LoadDefaultMap(controller, map.CategoryId, map.LayoutId);
        store.Load();
        ShowChanges();
    }

    /// <summary>Tells the menus whether their usual keys have to stand in.</summary>
    public void VerifyDefaultKeys()
    {
        HasAnyKeyAssignedOnSelectAction = HasAnyKeyInputAssignedOnAction(InputAction.Select, Pole.Positive);
        HasAnyKeyAssignedOnUpAction = HasAnyKeyInputAssignedOnAction(InputAction.MoveVertical, Pole.Positive);
        HasAnyKeyAssignedOnDownAction = HasAnyKeyInputAssignedOnAction(InputAction.MoveVertical, Pole.Negative);
        HasAnyKeyAssignedOnRightAction = HasAnyKeyInputAssignedOnAction(InputAction.MoveHorizontal, Pole.Positive);
        HasAnyKeyAssignedOnLeftAction = HasAnyKeyInputAssignedOnAction(InputAction.MoveHorizontal, Pole.Negative);
    }

    public void ResetScrollBar()
    {
        if (Object.IsActive)
            InvokeAlternatives.InvokeAfterFrame(RoutineHost.Instance, () => Scrollbar.Position = 1);
    }

    protected override void OnDeactivated() => Hide();

    protected override void OnDestroyed()
    {
        Map.Mapper.ControllerConnected -= OnJoystickConnected;
        Map.Mapper.ControllerDisconnected -= OnJoystickConnected;
    }

    /// <summary>Counts the keys that always stand in for what a stored set lacks: nothing may move twice.</summary>
    private static bool HasAnyKeyInputAssignedOnAction(InputAction action, Pole pole) =>
        Map.FirstElement(action, controller: "", pole) is not null;

    private void OnJoystickConnected(Controller controller)
    {
        if (Object.IsActive)
            ControlMapper.ForceRefresh();
    }

    private void OnWindowToggled(bool isOpen)
    {
        var input = InputManager.Instance;
        var lead = input.Navigation<ControlMapperManagerJoystickInput>();
        if (isOpen)
        {
            input.OnOpenWindowControlMapperManager();
            lead.OnOpenWindowControlMapperManager();
            return;
        }
        input.OnCloseWindowControlMapperManager();
        lead.OnCloseWindowControlMapperManager();
        ShowChanges();
    }

    /// <summary>Here, in the prompts of all screens, and in what the menus listen to.</summary>
    private void ShowChanges()
    {
        ControlMapper.ForceRefresh();
        VerifyDefaultKeys();
        InputManager.Instance.ForceUpdateGlyphs();
    }
}
