using System.Collections;
using Ondrel.Scenes;

namespace Ondrel.Look;

/// <summary>Leads a new run straight into a node with certain rewards, or with an event.</summary>
internal static class NodeVisit
{
    /// <summary>Loads the scene of a run. A battle node is won as soon as it is entered.</summary>
    /// <param name="reward">The name of a clearing reward, or else of an event.</param>
    /// <param name="prepare">Done once the run has begun, before the node is entered.</param>
    /// <param name="withMap">The map can be looked at from the node. It takes seconds to arrive first.</param>
    public static void Begin(string reward, Action? prepare = null, int area = 0, bool withMap = false)
    {
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        var scenes = World.Current.Scenes;
        scenes.Register("BattleScene", () =>
        {
            var battle = BattleScene.AddBattle();
            if (withMap)
                MapScreen.Add(battle);
            new SceneObject("Visit").Add<Entrance>(entrance => entrance.Enter = () => Enter(reward, prepare, area));
        });
        scenes.Load("BattleScene");
    }

    /// <summary>No offer is forced on the player or explained any more, as the first ones are.</summary>
    public static void SkipLessons()
    {
        PlayerData.Instance.CurrentCharacterProgression.FirstChestPicksCounter = 4;
        SaveSystem.Instance.ChapterMuteTutorialShowed.Save(value: true);
        PlayerData.Instance.SentinelShopTutorialShowed = true;
    }

    public static void AddSentinels(params string[] names)
    {
        foreach (var name in names)
        {
            var place = CurrentCompanions.Instance.RuntimeCompanions.Count;
            RuntimeCompanion sentinel = new(AssetsReference.Asset<CompanionData>(name), 0);
            CurrentCompanions.Instance.AddCompanion(sentinel);
            CompanionPanel.Instance.SpawnCompanion(sentinel, place, spawnWithPositioningAnimation: false);
        }
    }

    private static void Enter(string name, Action? prepare, int area)
    {
        var map = MapHandler.Instance;
        var reward = World.Current.Assets.Find<ClearingReward>(name);
        var isBattle = reward is BattleClearingReward;
        var kind =
            reward is null ? NodeEnum.EVENT
            : reward == map.BossBattleReward ? NodeEnum.BATTLEBOSS
            : isBattle ? NodeEnum.BATTLENORMAL
            : reward.Rewards is [GenericShop] ? NodeEnum.SHOP
            : NodeEnum.REWARD;
        Whereabouts.StandOn(kind, area, level: 2);
        map.MapPlayerTracker.CurrentAreaLevelIndex = 1;
        if (reward is null)
            map.CurrentNodeData.Event = name;
        else
            map.CurrentNodeData.Reward = name;
        World.Current.Scenes.FindFirst<EnviromentInitializer>()!.OnInitializeScenario();
        prepare?.Invoke();
        if (!isBattle)
        {
            map.NodePressed(0, 1);
            // Else a map that has hidden lets a pad in again.
            if (MapManager.InstanceOrNull is null)
                InputManager.Instance.SetJoystickInteractionEnabled(true);
            return;
        }
        map.OnToggleMap.Raise(item: false);
        map.SetClearingReward(reward, goToEndOfBattleState: true);
    }

    /// <summary>Waits until the run stands on its map.</summary>
    private sealed class Entrance : Component
    {
        private const int FramesToSettle = 10;

        public Action Enter { get; set; } = null!;

        protected override void Start() => Run(EnterFromMap());

        private IEnumerator EnterFromMap()
        {
            var states = GameStateManager.Instance;
            yield return Wait.Until(() => states.CurrentState == states.MapState);
            yield return Wait.Until(static () => MapManager.InstanceOrNull is null or { IsWaitingForChoice: true });
            yield return Wait.Frames(FramesToSettle);
            Enter();
        }
    }
}
