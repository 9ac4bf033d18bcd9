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

    private static InputMap Map => World.Current.Get<InputMap>();

    public void Initialize()
    {
        if (isInitialized)
            return;
        isInitialized = true;
        ControlMapper.OnWindowToggled.EventListeners += OnWindowToggled;
        Map.Mapper.ControllerConnected += OnJoystickConnected;
        Map.Mapper.ControllerDisconnected += OnJoystickConnected;
    }

    public void RefreshControlMapper(CategoryEnum category)
    {
        Initialize();
        CurrentCategory = category;
        ControlMapper.SelectMapCategory((InputCategory)category);
        ResetScrollBar();
        RestoreDefaultsButtonControlMapperManager?.Object.SetActive(true);
    }

    public void Hide()
    {
        InputManager.InstanceOrNull?.Navigation<ControlMapperManagerJoystickInput>().Disable();
        RestoreDefaultsButtonControlMapperManager?.Object.SetActive(false);
    }

    /// <summary>Leads keys or a pad into the grid, and out of it again at its ends.</summary>
    public void InitializeJoystick(Action? onLeaveUpAction, Action? onLeaveDownAction) =>
        InputManager.Instance.Navigation<ControlMapperManagerJoystickInput>().Initialize(this, onLeaveUpAction, onLeaveDownAction);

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

    public void ResetScrollBar()
    {
        if (Object.IsActive)
            RoutineHost.Instance.InvokeAfterFrame(() => Scrollbar.Position = 1);
    }

    protected override void OnDeactivated() => Hide();

    protected override void OnDestroyed()
    {
        Map.Mapper.ControllerConnected -= OnJoystickConnected;
        Map.Mapper.ControllerDisconnected -= OnJoystickConnected;
    }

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

    /// <summary>Here and in the prompts of all screens.</summary>
    private void ShowChanges()
    {
        ControlMapper.ForceRefresh();
        InputManager.Instance.ForceUpdateGlyphs();
    }
}
