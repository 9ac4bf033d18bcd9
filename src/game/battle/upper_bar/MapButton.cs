namespace Ondrel;

/// <summary>Opens the map from within a node, only to be looked at, and closes it again.</summary>
public sealed class MapButton : Component
{
    private bool isOnMap,
        isTransitioning,
        clickedOnMapButton;

    public Button ButtonMap { get; set; } = null!;

    public MouseOverButtons MouseOverButtons { get; set; } = null!;

    public Image ImageMapButton { get; set; } = null!;

    public Sprite SprMapIconOpen { get; set; } = null!;

    public Sprite SprMapIconClose { get; set; } = null!;

    /// <summary>The player is choosing the next node: that map can't be closed.</summary>
    public static bool IsOnMapState => GameStateManager.Instance.CurrentState == GameStateManager.Instance.MapState;

    public void OnClickMapButton()
    {
        if (isTransitioning || IsOnMapState)
            return;
        MouseOverButtons.EndHover();
        isTransitioning = true;
        clickedOnMapButton = true;
        if (InputManager.Instance.IsJoystickBeingUsed)
            InputManager.Instance.DisableInteractionJoystick();
        MapHandler.Instance.OnToggleMap.Raise(!isOnMap);
    }

    /// <summary>The map also comes and goes without this button, and must not be turned back on its way.</summary>
    public void OnMapTransitionStarted()
    {
        isTransitioning = true;
        // What the button does next is only known at the end of the way.
        MouseOverButtons.EndHoverTooltipOnly();
    }

    public void OnMapManagerEndedTransitionShowMap()
    {
        isOnMap = true;
        EndTransition(closesMap: !IsOnMapState);
    }

    public void OnMapManagerEndedTransitionHideMap()
    {
        isOnMap = false;
        EndTransition(closesMap: false);
        if (InputManager.Instance.Navigation<MapJoystickInput>().Enabled)
            InputManager.Instance.Lead<MapJoystickInput>(static lead => lead.DisableMapJoystickInput());
    }

    public void SetMapSprite(Sprite sprite) => ImageMapButton.Sprite = sprite;

    protected override void Wake() => Become(closesMap: false);

    private void Become(bool closesMap)
    {
        SetMapSprite(closesMap ? SprMapIconClose : SprMapIconOpen);
        ButtonMap.Interactable = true;
        MouseOverButtons.ButtonDescriptionData = World.Assets.Find<ButtonDescriptionData>(closesMap ? "CloseMapButton" : "OpenMapButton");
        // A tooltip that is open still tells what the button did before.
        if (MouseOverButtons.MouseOver)
            MouseOverButtons.ShowTooltip();
    }

    private void EndTransition(bool closesMap)
    {
        Become(closesMap);
        MouseOverButtons.RefreshTooltip();
        isTransitioning = false;
        var input = InputManager.Instance;
        if (!input.IsJoystickBeingUsed)
            return;
        input.EnableInteractionJoystick(useDelay: clickedOnMapButton);
        if (closesMap || !clickedOnMapButton)
            return;
        clickedOnMapButton = false;
        MouseOverButtons.BeginHover();
    }
}

public sealed class MapButtonDescriptionData : ButtonDescriptionData
{
    public override bool IsButtonClickable() => !MapButton.IsOnMapState;
}
