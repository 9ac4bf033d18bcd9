namespace Ondrel;

/// <summary>Leads keys or a pad over the grid of bindings, which scrolls along, and gives the lead back at its ends.</summary>
public sealed class ControlMapperManagerJoystickInput : BaseJoystickInput
{
    private ControlMapperManager? controlMapperManager;
    private FocusBlock block = new();
    private ZoomableInstance? hovered;
    private Action? onLeaveUpAction,
        onLeaveDownAction;
    private long listensFrom;
    private bool isOnWindowControlMapperManager;

    private static InputMapper Mapper => World.Current.Get<InputMap>().Mapper;

    /// <summary>Begins where the focus was when the grid was left.</summary>
    public void Initialize(ControlMapperManager controlMapperManager, Action? onLeaveUpAction, Action? onLeaveDownAction)
    {
        if (this.controlMapperManager != controlMapperManager)
            block = new() { View = controlMapperManager.Scrollbar };
        this.controlMapperManager = controlMapperManager;
        this.onLeaveUpAction = onLeaveUpAction;
        this.onLeaveDownAction = onLeaveDownAction;
        var last = block.Current;
        var rows = controlMapperManager.CurrentControlsButtonListList;
        block.Fill(rows.SelectMany(static row => row), rows[0].Count);
        if (last is not null)
            block.MoveTo(last);
        // Until this step is over, the focus still hovers by itself what it comes to.
        RoutineHost.Instance.InvokeAfterFrame(block.Select);
        listensFrom = World.Clock.Steps + 1;
        Mapper.ControllerConnected += OnControllerConnected;
        Mapper.ControllerDisconnected += OnControllerConnected;
        Enabled = true;
    }

    public void Disable()
    {
        if (!Enabled)
            return;
        Mapper.ControllerConnected -= OnControllerConnected;
        Mapper.ControllerDisconnected -= OnControllerConnected;
        ZoomableInstance.MoveHover(ref hovered, next: null);
        Enabled = false;
    }

    public void OnOpenWindowControlMapperManager() => isOnWindowControlMapperManager = true;

    public void OnCloseWindowControlMapperManager()
    {
        isOnWindowControlMapperManager = false;
        listensFrom = World.Clock.Steps + 1;
    }

    public override ZoomableInstance? GetCurrentZoomableInstance() => block.Current as ZoomableInstance;

    /// <summary>No window lies over the grid, and the press that has led here, which is still to be seen in its step, is over.</summary>
    private bool Listens => !isOnWindowControlMapperManager && World.Clock.Steps >= listensFrom;

    /// <summary>In any mode, and while the game is paused: the settings belong to the pause.</summary>
    protected override void Step()
    {
        if (!Listens)
            return;
        if (GetArrow() is { } arrow)
            Move(arrow);
        else if (InputManager.GetSelectButtonUp())
            block.Current?.Object.Get<Button>()!.OnPointerClick(default);
        else if (InputManager.GetCancelButtonUp() || InputManager.GetStartButtonUp())
            Leave(onLeaveUpAction);
    }

    /// <summary>A frame stays where it comes, so nothing has one before it has scrolled into its place.</summary>
    protected override void LateStep() =>
        ZoomableInstance.MoveHover(ref hovered, isOnWindowControlMapperManager || block.IsScrolling ? null : GetCurrentZoomableInstance());

    private void Move(Arrow arrow)
    {
        var staysInGrid = block.Move(arrow);
        if (staysInGrid)
            block.Select();
        else
            Leave(arrow == Arrow.Up ? onLeaveUpAction : onLeaveDownAction);
    }

    /// <summary>The screen around the grid must not see the press that leads out of it.</summary>
    private void Leave(Action? onLeaveAction)
    {
        Disable();
        RoutineHost.Instance.InvokeAfterFrame(onLeaveAction);
    }

    /// <summary>The column of the pad comes or goes.</summary>
    private void OnControllerConnected(Controller controller) => Leave(onLeaveUpAction);
}
