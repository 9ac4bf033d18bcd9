namespace Ondrel;

/// <summary>
/// Leads keys or a pad over the nodes of the map, row by row: to the next one to be entered, or only to be looked at from within
/// a node.
/// </summary>
public sealed class MapJoystickInput : BaseJoystickInput
{
    /// <summary>Until the press that closes the map can no longer mean anything to what lies below.</summary>
    private const int FramesBeforeClosing = 5;

    private MapManager mapManager = null!;
    private int horizontalIndex,
        verticalIndex;
    private bool isScrolling;

    private static MapHandler Map => MapHandler.Instance;

    private static GameStateManager States => GameStateManager.Instance;

    private static UpperHUDJoystickInput UpperHUD => InputManager.UpperHUDJoystickInput;

    private IReadOnlyList<IReadOnlyList<ZoomableInstance>> Rows => mapManager.VerticalZoomableInstanceList;

    public override ZoomableInstance? GetCurrentZoomableInstance() =>
        Rows.ElementAtOrDefault(verticalIndex)?.ElementAtOrDefault(horizontalIndex).OrNull();

    public void Initialize(MapManager mapManager)
    {
        if (Enabled)
            CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        this.mapManager = mapManager;
        isScrolling = false;
        States.DisableCurrentStateInput = true;
        // It was pressed before the player could see where it leads.
        InputManager.IgnoreHastyPresses();
        FocusFirstNode();
        if (States.CurrentState == States.ChooseActionState)
            InputManager.CurrentZoomableInstance?.EndHover();
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
        UpperHUD.Initialize(this, map: true);
        Enabled = true;
    }

    public void DisableMapJoystickInput()
    {
        var isLookedAt = !MapButton.IsOnMapState;
        if (isLookedAt && mapManager.IsOpened)
        {
            InputManager.DisableInteractionJoystick();
            RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeClosing, static () => Map.OnToggleMap.Raise(false));
        }
        if (isLookedAt && !States.IsOnChooseActionState)
        {
            UpperHUD.SetPreviouslyBaseJoystickInput();
            // The map was opened with its button, where the focus still is.
            if (UpperHUD.CurrentZoomableInstanceUpperHUD is null)
                UpperHUD.GoToMapButton();
        }
        else
        {
            UpperHUD.SetUpperHUDNavigationRightIndex(-1);
            InputManager.OnToggleUpperHUDJoystickGlyph.Raise(false);
        }
        States.DisableCurrentStateInput = false;
        Enabled = false;
        UpperHUD.SetMapOn(false);
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
    }

    public override void OnAfterOptionPressed() => (UpperHUD.CurrentZoomableInstanceUpperHUD ?? GetCurrentZoomableInstance())?.EndHover();

    public override void OnAfterResumePressed() => (UpperHUD.CurrentZoomableInstanceUpperHUD ?? GetCurrentZoomableInstance())?.BeginHover();

    protected override void Step()
    {
        if (!IsLeading || isScrolling)
            return;
        if (UpperHUD.Execute())
        {
            if (UpperHUD.CurrentZoomableInstanceUpperHUD is not null)
                mapManager.HideTooltips();
            return;
        }
        if (!MapButton.IsOnMapState && InputManager.GetCancelButtonUp())
            DisableMapJoystickInput();
        else if (InputManager.GetSelectButtonUp())
            EnterNode();
        else if (GetArrow() is { } arrow)
            Move(arrow);
        else
            KeepFrame();
    }

    /// <summary>A place that can't be entered yet is only looked at, as is a blessing.</summary>
    protected override void LateStep() =>
        mapManager.SelectPrompt.SetActive(
            MapButton.IsOnMapState
                && (UpperHUD.CurrentZoomableInstanceUpperHUD ?? GetCurrentZoomableInstance()) is MouseOverButtons focus
                && focus.IsButtonClickable()
        );

    /// <summary>The first to which the player's node leads; from within a node, that node itself.</summary>
    private void FocusFirstNode()
    {
        var level = Map.CurrentAreaLevelIndex;
        var current = mapManager.MapLevelNodes.ElementAtOrDefault(level)?.Nodes.ElementAtOrDefault(Map.CurrentNodeIndex);
        if (!MapButton.IsOnMapState)
            (verticalIndex, horizontalIndex) = (Math.Max(0, level), Map.CurrentNodeIndex);
        else
            (verticalIndex, horizontalIndex) = (level + 1, current?.Outgoing.FirstOrDefault()?.NodeIndex ?? 0);
    }

    private void EnterNode()
    {
        if (!MapButton.IsOnMapState || GetCurrentZoomableInstance() is not MouseOverButtons node || !node.IsButtonClickable())
        {
            World.Focus.Refuse();
            return;
        }
        DisableMapJoystickInput();
        node.ClickButton();
    }

    /// <summary>The nodes that can be entered open their tooltips all at once, and the frame would stay with the last of them.</summary>
    private void KeepFrame()
    {
        if (GetCurrentZoomableInstance() is { MouseOver: true } focus && InputManager.LastZoomableInstance != focus)
            InputManager.MoveToNextZoomableInstance(focus);
    }

    private void Move(Arrow arrow)
    {
        if (GetCurrentZoomableInstance() is not { } focus)
            return;
        var row = Rows[verticalIndex];
        if (arrow is Arrow.Left or Arrow.Right)
        {
            var next = horizontalIndex + (arrow == Arrow.Right ? 1 : -1);
            if (next < 0 || next >= row.Count)
                return;
            Leave(focus);
            horizontalIndex = next;
            CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
            return;
        }
        var nextRow = verticalIndex + (arrow == Arrow.Up ? 1 : -1);
        if (Rows.ElementAtOrDefault(nextRow)?.IndexOfNearest(focus, left: row) is not (>= 0 and var nearest))
            return;
        Leave(focus);
        (verticalIndex, horizontalIndex) = (nextRow, nearest);
        isScrolling = true;
        mapManager.JoystickScrollToNextVerticalZoomableList(verticalIndex, () =>
        {
            isScrolling = false;
            if (Enabled)
                CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
        });
    }

    private void Leave(ZoomableInstance focus)
    {
        mapManager.HideTooltips();
        focus.EndHover();
    }
}
