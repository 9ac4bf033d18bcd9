/*
 * Builds the screen of the run's map and the curtain before it, and connects both to the battle.
 * Add makes the screen with its hidden content, puts a MapManager on it and fills in the manager's
 * references, having MapTower build the tower and the scroll. AddCurtain makes a second screen on
 * a layer of its own, and Wire subscribes last, when the parts the handlers work with have been
 * built. Battle states, the input manager and shared channels then drive the manager.
 */
namespace Ondrel.Scenes;

/// <summary>The map of a run: the area's tower before its sky, and the curtain behind which the map comes and goes.</summary>
public static class MapScreen
{
    private const float CurtainSeconds = .24f;

    public static void Add(BattleScene.Parts battle)
    {
        var screen = Widgets.NewScreen("Map", Layers.Map);
        var content = screen.NewRect("Content", 0, 0, 1920, 1080).Object;
        // The manager is added to the screen and not to this content, so hiding the map doesn't
        // switch the manager off with it.
        content.SetActive(false);
        content.Add<FocusGroup>();
        var map = screen.Add<MapManager>();
        map.MapObject = content;
        battle.Menus.MapCanvasReference.Set(screen);
        map.MapCanvas = screen.Get<Canvas>()!;
        // This needs MapObject, set above, and itself sets map.MapScroll, which the input blocker
        // below is assigned to. The call has to stay between the two.
        MapTower.Add(map);
        var leave = new Box(content).At(Gaps.Margin, 996, 200, 60);
        map.BackButton = leave.Button("Back", static () => MapHandler.Instance.OnToggleMap.Raise(false)).WithIcon("frame/chevron-left");
        map.SelectPrompt = new Box(content).At(172, 998, 0, 56).Prompts((InputConsts.Action.Select, "Select")).Object;
        map.LookingScreen = Screen.Over("Looking at the map", Layers.Map);
        map.LookingScreen.Back = map.BackButton;
        map.LookingScreen.TakesEscape = true;
        map.LookingScreen.Prompts(x: 348, (InputConsts.Action.Cancel, "Back"));
        map.MapScroll.InputBlocker = content.NewRect("Input blocker", 0, 0, 1920, 1080).Object;
        map.MapScroll.InputBlocker.Add<HitRect>();
        map.MapScroll.InputBlocker.SetActive(false);
        map.PurpleNebulosaFadeCanvasGroup = AddCurtain();
        Wire(map, battle);
    }

    private static FadeCanvasGroup AddCurtain()
    {
        var curtain = Widgets.NewScreen("Map curtain", Layers.MapCurtain);
        var nebula = curtain.NewPicture("map/nebula");
        // Ten units beyond the 1920 by 1080 picture on every side, so no edge shows.
        nebula.Rect.SizeDelta = new(1940, 1100);
        nebula.IsPointerTarget = true;
        return curtain.Add<FadeCanvasGroup>(static fade =>
        {
            fade.LinearCurve = true;
            fade.BlocksRaycastsDuringFadeTransition = true;
            fade.FadeDefaultDurationOverride = CurtainSeconds;
        });
    }

    /// <summary>
    /// The subscriptions hang on the map's object. OnGoToMap has three listeners here, and
    /// OnShowPoolCanvas passes a value that HideTooltips has no use for.
    /// </summary>
    private static void Wire(MapManager map, BattleScene.Parts battle)
    {
        var model = MapHandler.Instance;
        var dice = DiceChannels.Current;
        map.Object.When(battle.States.MapState.OnGoToMap, map.OnGoToMap)
            // Only now is the run in the new area, if it has come to one.
            .When(battle.States.MapState.OnGoToMap, static () => BackgroundMusic.InstanceOrNull?.OnGoToMap())
            // Already before the curtain, which the name lies on. The scenery of a new area follows behind it.
            .When(battle.States.MapState.OnGoToMap, battle.Scenery.UpdateAreaText)
            .When(battle.Initializer.OnBattleSceneInitializedOnBattle, map.OnBattleSceneInitializedOnBattle)
            .When(map.OnInitializeScenario, battle.Scenery.OnInitializeScenario)
            .When(model.OnToggleMap, map.OnToggleMap)
            .When(model.OnGoToMapAlreadyOnMap, map.OnGoToMapAlreadyOnMap)
            .When(MapChannels.Current.OnNodePressed, map.OnNodePressed)
            .When(battle.States.Object.Get<InputManager>()!.OnOptionsButtonPressedAlternative, map.HideTooltips)
            .When(dice.OnShowPoolCanvas, _ => map.HideTooltips())
            .When(CompanionChannels.Current.OnInitializeCompanionPreviewPanel, map.HideTooltips)
            .When(dice.OnShowHeartsPreview, map.HideTooltips);
    }
}
