namespace Ondrel;

/// <summary>
/// Shows the area's map, and hides it again, behind a curtain. The map opens for the choice of the next node, or from within
/// a node, only to be looked at.
/// </summary>
public sealed partial class MapManager : ReferenceSingleton<MapManager>
{
    private const int GroundZeroIndex = 2;

    private const float SecondsBeforeFirstTooltips = .3f;

    private Routine? curtainDelay;
    private RectTransform? currentNodeView;
    private Stage stage;
    private bool battleSceneInitializedOnBattle,
        highlightedNodesShowingTooltip;

    /// <summary>An area's map has been built: the scenery follows.</summary>
    public VoidEvent OnInitializeScenario { get; } = new();

    /// <summary>Seconds for which the curtain stays closed once the map behind it is ready.</summary>
    public float DelayToFadeOut { get; } = .1f;

    /// <summary>Holds all that is seen, and is active only while the map is.</summary>
    public SceneObject MapObject { get; set; } = null!;

    public Canvas MapCanvas { get; set; } = null!;

    public FadeCanvasGroup PurpleNebulosaFadeCanvasGroup { get; set; } = null!;

    public MapScroll MapScroll { get; set; } = null!;

    /// <summary>Leads back to the node from which the map was opened.</summary>
    public Button BackButton { get; set; } = null!;

    /// <summary>Stands in the button's place for whoever has no mouse, while the next node is chosen.</summary>
    public SceneObject SelectPrompt { get; set; } = null!;

    /// <summary>Stands for the map among the open screens while it is looked at, so that Escape leaves the node's own alone.</summary>
    public Screen LookingScreen { get; set; } = null!;

    /// <summary>The foot of the tower, which is scrolled to before any node is entered.</summary>
    public RectTransform LayoutBottom { get; set; } = null!;

    /// <summary>The map is open only to be looked at.</summary>
    public bool IsOpened => stage == Stage.Looking;

    /// <summary>The player is on the way to the map, and the stage can still be seen.</summary>
    public bool IsStillToCome => stage == Stage.ComingForChoice && !MapObject.IsActive;

    /// <summary>The map stands still and waits for the player to enter a node.</summary>
    public bool IsWaitingForChoice => stage == Stage.Choosing && !MapScroll.IsMoving && EnterableNodes.Any();

    /// <summary>The player points at the place that was entered last. A shop there is still open.</summary>
    public bool IsLastPlacePointedAt => NodeAt(LevelIndex, Map.CurrentNodeIndex)?.NodeView?.Tooltip.MouseOver == true;

    private bool IsForChoice => stage is Stage.ComingForChoice or Stage.Choosing;

    private static MapHandler Map => MapHandler.Instance;

    private static MapChannels Channels => MapChannels.Current;

    private static int LevelIndex => Map.CurrentAreaLevelIndex;

    public void OnGoToMap()
    {
        HideTooltips();
        if (Map.Map.MapLevels.Count > 0 && Map.BossBattle)
            Map.ResetMapToNewArea();
        BackButton.Object.SetActive(false);
        SelectPrompt.SetActive(true);
        LookingScreen.Hide();
        BeginShowing(Stage.ComingForChoice);
        PutNodesOut();
        if (builtArea != Map.CurrentAreaIndex)
            CloseCurtain(ShowNewMap);
        else if (PurpleNebulosaFadeCanvasGroup.CanvasGroupAlpha == 1)
            EnableMapManager();
        else
            CloseCurtain(EnableMapManager);
    }

    public void OnToggleMap(bool toggle)
    {
        if (toggle && stage == Stage.Hidden)
        {
            Debug.Log("toggle on");
            BeginShowing(Stage.ComingForLook);
            LookingScreen.Open();
            CloseCurtain(ShowForLooking);
        }
        else if (!toggle && stage is Stage.Choosing or Stage.ComingForLook or Stage.Looking)
        {
            Debug.Log("toggle off");
            stage = Stage.Leaving;
            HideTooltips();
            DisableJoystick();
            CloseCurtain(Hide);
        }
    }

    /// <summary>The panel of a reward that is given on the map must lie above the map.</summary>
    public void OnGoToMapAlreadyOnMap()
    {
        Layers.MapBelowNode.ApplyTo(MapCanvas);
        FetchMapHistoryAndRefreshLayout();
        AnimateScrollToCurrentNode();
    }

    /// <summary>A saved run goes on within a node.</summary>
    public void OnBattleSceneInitializedOnBattle() => battleSceneInitializedOnBattle = true;

    public void AnimateScrollToCurrentNode()
    {
        FetchScrollTarget();
        MapScroll.AnimateScrollToPosition(currentNodeView, OnScrollComplete);
    }

    public void MoveToCurrentNode()
    {
        FetchScrollTarget();
        MapScroll.MoveToPosition(currentNodeView, null);
    }

    public void MoveToPreviewsNode() => MapScroll.MoveToPosition(scrollPositions.ElementAtOrDefault(LevelIndex), null);

    public void AnimateScrollTopBottom() => MapScroll.AnimateScrollTopBottom(OnScrollComplete);

    public void AnimateScrollToBossNode() => MapScroll.AnimateScrollToPosition(bossNodeView, OnScrollComplete);

    public void JoystickScrollToNextVerticalZoomableList(int verticalIndex, Action? onScrollCompleteAction) =>
        MapScroll.AnimateScrollToPositionJoystick(scrollPositions.ElementAtOrDefault(verticalIndex), onScrollCompleteAction);

    /// <summary>
    /// Those with which the nodes that can be entered greet the player. They lie above everything, and would cover whatever
    /// opens over the map.
    /// </summary>
    public void HideTooltips()
    {
        if (!highlightedNodesShowingTooltip)
            return;
        highlightedNodesShowingTooltip = false;
        foreach (var node in Nodes)
            node.ToggleActionDescriptionPanel(false);
    }

    /// <summary>Tooltips don't follow their nodes, so the wheel closes them as a click does.</summary>
    protected override void Step()
    {
        var isMouseUsed = World.Devices.WasPressed(MouseButton.Left) || World.Devices.Wheel != 0;
        if (isMouseUsed && !InputManager.Instance.IsJoystickBeingUsed)
            HideTooltips();
    }

    private static void DisableJoystick()
    {
        if (InputManager.Instance.IsJoystickBeingUsed)
            InputManager.Instance.DisableInteractionJoystick();
    }

    private void BeginShowing(Stage stage)
    {
        this.stage = stage;
        MapCanvas.Enabled = true;
        DisableJoystick();
    }

    private void Activate()
    {
        Layers.Map.ApplyTo(MapCanvas);
        MapObject.SetActive(true);
        MenuManagerCanvasGroup.InstanceOrNull?.DisableLowerMenus(withDice: true);
    }

    private void ShowNewMap()
    {
        Activate();
        BuildMap();
        FetchMapHistoryAndRefreshLayout();
        OnInitializeScenario.Raise();
        var showWholeMap = Map.IsStartingNewArea;
        if (!showWholeMap && battleSceneInitializedOnBattle)
            MoveToPreviewsNode();
        else if (!showWholeMap)
            MoveToCurrentNode();
        AfterDelay(() =>
        {
            if (Map.CurrentAreaIndex == GroundZeroIndex)
                MiscOmensHandler.Instance.CrimsonVaultReachedGroundZeroAction.Call();
            if (showWholeMap)
                AnimateScrollTopBottom();
            OpenCurtain(Arrive);
        });

        void Arrive()
        {
            if (!showWholeMap && battleSceneInitializedOnBattle)
            {
                battleSceneInitializedOnBattle = false;
                AnimateScrollToCurrentNode();
            }
            else if (!showWholeMap)
                OnScrollComplete();
            EndGoingToMap();
        }
    }

    private void EnableMapManager()
    {
        Activate();
        MoveToPreviewsNode();
        FetchMapHistoryAndRefreshLayout();
        AfterDelay(() => OpenCurtain(Arrive));

        void Arrive()
        {
            AnimateScrollToCurrentNode();
            EndGoingToMap();
        }
    }

    private void EndGoingToMap()
    {
        stage = Stage.Choosing;
        SetNodesClickable(true);
        Channels.OnMapManagerEndedTransitionShowMap.Raise();
    }

    private void ShowForLooking()
    {
        // The node may have ended while the curtain closed: the map is opening for the next choice then.
        if (stage != Stage.ComingForLook)
            return;
        Activate();
        if (builtArea is null)
        {
            BuildMap();
            FetchMapHistoryAndRefreshLayout();
            battleSceneInitializedOnBattle = false;
        }
        MoveToCurrentNode();
        stage = Stage.Looking;
        BackButton.Object.SetActive(true);
        SelectPrompt.SetActive(false);
        AfterDelay(() =>
        {
            OpenCurtain(OnScrollComplete);
            Channels.OnMapManagerEndedTransitionShowMap.Raise();
        });
    }

    private void Hide()
    {
        if (stage != Stage.Leaving)
            return;
        MapObject.SetActive(false);
        LookingScreen.Hide();
        MenuManagerCanvasGroup.InstanceOrNull?.EnableLowerMenus(withDice: true);
        AfterDelay(() => OpenCurtain(Leave));

        void Leave()
        {
            stage = Stage.Hidden;
            MapCanvas.Enabled = false;
            Channels.OnMapManagerEndedTransitionHideMap.Raise();
        }
    }

    /// <summary>An opening that is still to come is called off: it would end this fade, and nobody would go on.</summary>
    private void CloseCurtain(Action then)
    {
        curtainDelay?.Stop();
        PurpleNebulosaFadeCanvasGroup.Fade(toggle: true, then);
    }

    private void OpenCurtain(Action then) => PurpleNebulosaFadeCanvasGroup.Fade(toggle: false, then);

    private void AfterDelay(Action then)
    {
        curtainDelay?.Stop();
        curtainDelay = RoutineHost.Instance.Invoke(DelayToFadeOut, then);
    }

    /// <summary>The row to choose from; from within a node, the node's own row.</summary>
    private void FetchScrollTarget()
    {
        var states = GameStateManager.Instance;
        var row = states.CurrentState == states.MapState ? LevelIndex + 1 : LevelIndex;
        if (LevelIndex < 0 || LevelIndex >= scrollPositions.Count)
            currentNodeView = LayoutBottom;
        else if (row < scrollPositions.Count)
            currentNodeView = scrollPositions[row];
    }

    /// <summary>Only now can the player aim at a node, so only now do those shine that can be entered.</summary>
    private void OnScrollComplete()
    {
        if (IsForChoice)
            UpdateNodes();
        if (Map.IsStartingNewArea)
            this.Invoke(SecondsBeforeFirstTooltips, () =>
            {
                // The player may have entered a node meanwhile.
                if (stage is Stage.Choosing or Stage.Looking)
                    ShowTooltips();
            });
        else
            ShowTooltips();
        InputManager.Instance.Lead<MapJoystickInput>(lead => lead.Initialize(this));
    }

    private void ShowTooltips()
    {
        // On the way here the player may have pointed at another node, whose tooltip would cover these.
        foreach (var node in Nodes)
            node.ToggleActionDescriptionPanel(false);
        InputManager.Instance.IgnoreHastyPresses(secondsToCome: HoverFeel.Current.TooltipDelay.Value);
        highlightedNodesShowingTooltip = true;
        // In the middle there is the least room, so its tooltip chooses first.
        foreach (var node in NodesOf(LevelIndex + 1).OrderBy(static node => Math.Abs(node.Transform.Position.X)))
            node.ToggleActionDescriptionPanel(true);
    }

    private enum Stage
    {
        Hidden,

        /// <summary>The player must choose the next node, and the curtain still closes or opens.</summary>
        ComingForChoice,
        Choosing,

        /// <summary>The player has asked for a look, and the curtain still closes.</summary>
        ComingForLook,
        Looking,
        Leaving,
    }
}
