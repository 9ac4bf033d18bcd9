namespace Ondrel;

/// <summary>
/// Hides what lies below a screen that covers the battle, and shows it again. What is hidden lives on: the dice pool can be opened
/// in the middle of an enemy's attack, and the attack must still land.
/// </summary>
public sealed class MenuManagerCanvasGroup : ReferenceSingleton<MenuManagerCanvasGroup>
{
    private const float SecondsToRetry = .2f;

    private const string Failure = "Error Menu Manager Canvas Group: ";

    private readonly HashSet<SceneObject> enemyListSceneObject = [],
        companionListSceneObject = [],
        hiddenUnits = [];

    /// <summary>What a menu that fills the picture has hidden in place of the battle.</summary>
    private readonly HashSet<SceneObjectReference> menuStack = [];

    /// <summary>Of the battle's groups, before such a menu came. A panel may have hidden some of them already.</summary>
    private float[] alphasBelowMenu = [];

    public SceneObjectReference OmenRewardPanelReference { get; } = new();

    public SceneObjectReference MapCanvasReference { get; } = new();

    public SceneObjectReference DiceRewardCanvasReference { get; } = new();

    public SceneObjectReference ScenarioReference { get; } = new();

    /// <summary>Chests, shrines and whatever else stands in the scenery.</summary>
    public HashSet<SceneObject> RewardsObjects { get; } = [];

    /// <summary>The first group is the upper bar, which stays over the map and over most panels.</summary>
    public List<CanvasGroup> GameplayCanvasGroup { get; } = [];

    /// <summary>The first is the shop, which makes room for the forge.</summary>
    public IReadOnlyList<SceneObjectReference> CanvasListSceneObject { get; } = [new()];

    public bool IsOnBattle { get; private set; }

    public void SetOnIsOnBattle(bool value) => IsOnBattle = value;

    public void AddEnemy(SceneObject enemy) => enemyListSceneObject.Add(enemy);

    public void AddCompanion(SceneObject companion) => companionListSceneObject.Add(companion);

    public void RemoveCompanion(SceneObject companion) => companionListSceneObject.Remove(companion);

    public void OnStoreAllCorruptedAnimalsPurified() => enemyListSceneObject.Clear();

    /// <summary>For a menu that fills the picture. Where the map or a reward covers the battle already, only they are hidden.</summary>
    public void DisableAllMenus() =>
        Guarded(() =>
        {
            alphasBelowMenu = [.. GameplayCanvasGroup.Select(static group => group.Alpha)];
            DisableMapCanvas(isHidden => Remember(MapCanvasReference, isHidden));
            DisableSceneObjectReference(OmenRewardPanelReference, isHidden => Remember(OmenRewardPanelReference, isHidden));
            DisableSceneObjectReference(DiceRewardCanvasReference, isHidden => Remember(DiceRewardCanvasReference, isHidden));
            if (menuStack.Count == 0)
                DisableAllGameplayMenus(withDice: true);

            void Remember(SceneObjectReference overlay, bool isHidden)
            {
                if (isHidden)
                    menuStack.Add(overlay);
            }
        });

    /// <summary>A menu that goes before it fills the picture has hidden nothing.</summary>
    public void EnableAllMenus() =>
        Guarded(() =>
        {
            if (alphasBelowMenu is [])
                return;
            if (menuStack.Count == 0)
                EnableAllGameplayMenus(withDice: true);
            foreach (var overlay in menuStack)
                EnableSceneObjectReference(overlay);
            menuStack.Clear();
            foreach (var (group, alpha) in GameplayCanvasGroup.Zip(alphasBelowMenu))
                group.Alpha = alpha;
            alphasBelowMenu = [];
        });

    public void DisableAllGameplayMenus(bool withDice) => Disable(firstGroup: 0, withDice);

    public void EnableAllGameplayMenus(bool withDice) => Enable(firstGroup: 0, withDice);

    public void DisableLowerMenus(bool withDice) => Disable(firstGroup: 1, withDice);

    public void EnableLowerMenus(bool withDice) => Enable(firstGroup: 1, withDice);

    /// <param name="disableMap">Is told whether there was a map to hide.</param>
    public void DisableMapCanvas(Action<bool> disableMap)
    {
        if (MapCanvasReference.Value is not { } canvas || canvas.Get<MapManager>() is not { MapObject.IsActive: true })
        {
            disableMap(false);
            Log("The map's canvas is hidden already");
            return;
        }
        GroupOf(canvas).Alpha = 0;
        GameplayCanvasGroup[0].Alpha = 0;
        disableMap(true);
        Log("The map's canvas was hidden");
    }

    /// <param name="disableObject">Is told whether the object could be seen.</param>
    public void DisableSceneObjectReference(SceneObjectReference reference, Action<bool>? disableObject = null)
    {
        if (reference.Value is not { } thing)
            return;
        var group = GroupOf(thing);
        var isSeen = thing.IsActive && group.Alpha > 0;
        Log(isSeen ? $"Hiding {thing.Name}" : $"{thing.Name} is hidden already");
        group.Alpha = 0;
        disableObject?.Invoke(isSeen);
    }

    public void EnableSceneObjectReference(SceneObjectReference reference)
    {
        if (reference.Value is { } thing)
            GroupOf(thing).Alpha = 1;
    }

    /// <summary>A scenery that isn't there yet is hidden as soon as it is.</summary>
    public void DisableScenario() =>
        Guarded(() =>
        {
            if (ScenarioReference.Value is { } scenario)
            {
                HideScenario(scenario, isHidden: true);
                Log("Sucefull DisableScenario  and rewards characters");
                return;
            }
            Log("Error On DisableScenario and rewards characters");
            this.Invoke(SecondsToRetry, DisableScenario);
        });

    public void EnableScenario() =>
        Guarded(() =>
        {
            if (ScenarioReference.Value is not { } scenario)
            {
                Log("Error scenarioReference is null");
                return;
            }
            HideScenario(scenario, isHidden: false);
            Log("Sucefull EnableScenario");
        });

    public void DisablePlayer() =>
        Guarded(() =>
        {
            hiddenUnits.UnionWith(CurrentCompanions.Instance.ActiveCompanions);
            hiddenUnits.UnionWith(CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals);
            if (BattleHandler.Instance.PlayerSceneObject is { } player)
            {
                hiddenUnits.Add(player);
                if (player.SpriteControl.Skeleton is { } body)
                    hiddenUnits.Add(body.Object);
            }
            if (IsOnBattle)
                hiddenUnits.UnionWith(enemyListSceneObject);
            hiddenUnits.UnionWith(companionListSceneObject);
            foreach (var unit in hiddenUnits)
                unit.IsHidden = true;
            Log(IsOnBattle ? "Sucefull DisablePlayer" : "Sucefull DisablePlayer but isOnBattle is false");
        });

    /// <summary>Shows all who were hidden, also those who have gone back to the pool meanwhile.</summary>
    public void EnablePlayer() =>
        Guarded(() =>
        {
            foreach (var unit in hiddenUnits)
                unit.IsHidden = false;
            hiddenUnits.Clear();
            Log(IsOnBattle ? "Sucefull EnablePlayer" : "Sucefull Enable but isOnBattle is false");
        });

    public void DisableCameraDice() =>
        Guarded(() =>
        {
            Log("Sucefull DisableCameraDice");
            World.Get<View>().HiddenLayer = SortingLayer.Table;
        });

    public void EnableCameraDice() =>
        Guarded(() =>
        {
            Log("Sucefull EnableCameraDice");
            World.Get<View>().HiddenLayer = null;
        });

    /// <summary>The view outlives the scene.</summary>
    protected override void OnDeactivated() => World.Get<View>().HiddenLayer = null;

    private static void Log(string text) => Debug.Log(text);

    private static CanvasGroup GroupOf(SceneObject thing) => thing.Get<CanvasGroup>() ?? thing.Add<CanvasGroup>();

    /// <summary>A screen must open even if something below it can't be hidden.</summary>
    private void Guarded(Action work)
    {
        try
        {
            work();
        }
        catch (Exception failure)
        {
            Log(Failure + failure.Message);
            World.Log.Failure(nameof(MenuManagerCanvasGroup), failure);
        }
    }

    private void Disable(int firstGroup, bool withDice)
    {
        foreach (var group in GameplayCanvasGroup.Skip(firstGroup))
            group.Alpha = 0;
        DisableScenario();
        DisablePlayer();
        if (withDice)
            DisableCameraDice();
    }

    private void Enable(int firstGroup, bool withDice)
    {
        foreach (var group in GameplayCanvasGroup.Skip(firstGroup))
            group.Alpha = 1;
        EnableScenario();
        EnablePlayer();
        if (withDice)
            EnableCameraDice();
    }

    private void HideScenario(SceneObject scenario, bool isHidden)
    {
        RewardsObjects.RemoveWhere(static thing => thing.OrNull() is null);
        scenario.IsHidden = isHidden;
        foreach (var thing in RewardsObjects)
            thing.IsHidden = isHidden;
    }
}
