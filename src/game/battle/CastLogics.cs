using Ondrel.GameStates;

namespace Ondrel;

/// <summary>The ways in which dice are aimed, under the names by which content asks for them.</summary>
public static class CastLogics
{
    public static void AddTo(World world)
    {
        using var _ = world.Enter();
        var anybody = new ChooseTargetStateMouseAction { TargetUnits = [TargetEnum.PLAYER, TargetEnum.COMPANION, TargetEnum.ENEMY] };
        foreach (var asset in (ReadOnlySpan<DataAsset>)
        [
            new DiceActionLogic { Name = "DiceActionLogic_ChooseTarget", ActionGameState = State("ChooseTargetState", anybody) },
            new DiceActionLogic { Name = "DiceActionLogic_ChoosePlayer", ActionGameState = State("ChoosePlayerState", new ChooseTargetStateMouseAction { TargetUnits = [TargetEnum.PLAYER] }) },
            new DiceActionLogic_AllEnemies { Name = "DiceActionLogic_AllEnemies", ActionGameState = State("AllEnemiesCastState", new MultipleTargetsCastStateMouseAction()) },
            new DiceActionLogic_RandomTarget { Name = "DiceActionLogic_RandomTarget", ActionGameState = State("RandomTargetCastState", new RandomTargetCastStateMouseAction()) },
            new DiceActionLogic { Name = "DiceActionLogic_NoTarget", ActionGameState = State("NoTargetCastState", new NoTargetCastStateMouseAction()) },
            new DiceSecondActionLogic_ChooseTarget { Name = "DiceSecondActionLogic_ChooseTarget" },
            new DiceSecondActionLogic_AllEnemies { Name = "DiceSecondActionLogic_AllEnemies" },
            new DiceSecondActionLogic_RandomTarget { Name = "DiceSecondActionLogic_RandomTarget" },
        ])
            world.Assets.Add(asset);
    }

    private static GameState State(string name, GameStates.Action mouse) => new(name) { MouseActions = [mouse] };
}
