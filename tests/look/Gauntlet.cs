using Ondrel.Scenes;
using Tallbrook.Events;

namespace Ondrel.Look;

/// <summary>The first area's battles one after the other, without the map and without rewards, for whoever works on a battle.</summary>
internal sealed class Gauntlet : Component
{
    /// <summary>In that world, this is the run's scene from now on.</summary>
    public static void Load(World world)
    {
        world.Scenes.Register(GameScenesUtils.BATTLE_SCENE_NAME, Build);
        world.Scenes.Load(GameScenesUtils.BATTLE_SCENE_NAME);
    }

    public static void Build()
    {
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        BattleScene.AddBattle();
        new SceneObject("Gauntlet").Add<Gauntlet>();
    }

    protected override void Start()
    {
        var states = GameStateManager.Instance;
        Object
            .When(states.MapState.OnGoToMap, BeginArea)
            .When(states.EndOfBattleState.OnEnteredMap, FightNext)
            .When(states.EndOfBattleState.OnPlayerVictory, LeaveRewards);
    }

    private static void LeaveRewards()
    {
        MapHandler.Instance.SetClearingReward(null, goToEndOfBattleState: false);
        GameStateManager.Instance.EndOfBattleState.CollectAllRewardsButtonPressed();
    }

    private static void FightNext()
    {
        var map = MapHandler.Instance;
        if (map.BossBattle)
            GameStateManager.Instance.EndOfBattleState.RunPlayerFinalVictoryRoutine(ondrelsGate: true);
        else
        {
            map.NodePressed(0, map.BattleIndexes.First(level => level > map.CurrentAreaLevelIndex));
            // Else a map that has hidden lets a pad in again.
            InputManager.Instance.SetJoystickInteractionEnabled(true);
        }
    }

    private void BeginArea()
    {
        if (!MapHandler.Instance.IsStartingNewArea)
            return;
        World.Scenes.FindFirst<EnviromentInitializer>()!.OnInitializeScenario();
        FightNext();
    }
}
