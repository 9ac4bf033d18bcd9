/*
 * Fills a world's assets with the logics that decide how a die finds its targets. Most of the
 * first eight carry a game state of their own, built by State from the mouse actions that run in
 * it; Choose covers those that differ only in which units they accept. The second-action logics
 * get a name and no state here.
 */
using Ondrel.GameStates;

namespace Ondrel;

/// <summary>The ways in which dice are aimed, under the names by which content asks for them.</summary>
public static class CastLogics
{
    public static void AddTo(World world)
    {
        // The world stays entered until the method returns, so the logics and states below are
        // also created inside it.
        using var _ = world.Enter();
        // The names are lookup keys, so renaming one here means renaming it in the content too.
        foreach (var asset in (ReadOnlySpan<DataAsset>)
        [
            Choose("Target", TargetEnum.PLAYER, TargetEnum.COMPANION, TargetEnum.ENEMY),
            Choose("Player", TargetEnum.PLAYER),
            Choose("Companion", TargetEnum.COMPANION),
            Choose("Enemy", TargetEnum.ENEMY),
            new DiceActionLogic_AllEnemies { Name = "DiceActionLogic_AllEnemies", ActionGameState = State("AllEnemiesCastState", new MultipleTargetsCastStateMouseAction(), new OnMouseOverMultipleTargetsCastAction()) },
            new DiceActionLogic_RandomTarget { Name = "DiceActionLogic_RandomTarget", ActionGameState = State("RandomTargetCastState", new RandomTargetCastStateMouseAction(), new OnMouseOverRandomTargetAction()) },
            new DiceActionLogic { Name = "DiceActionLogic_NoTarget", ActionGameState = State("NoTargetCastState", new NoTargetCastStateMouseAction(), new OnMouseOverNoTargetSelectionAction()) },
            new DiceActionLogic_ChooseDice { Name = "DiceActionLogic_ChoosePlayerDice", OnlyPlayerDice = true },
            new DiceSecondActionLogic_ChooseTarget { Name = "DiceSecondActionLogic_ChooseTarget" },
            new DiceSecondActionLogic_AllEnemies { Name = "DiceSecondActionLogic_AllEnemies" },
            new DiceSecondActionLogic_RandomTarget { Name = "DiceSecondActionLogic_RandomTarget" },
            new DiceSecondActionLogic_PlayerTarget { Name = "DiceSecondActionLogic_PlayerTarget" },
        ])
            world.Assets.Add(asset);
    }

    /// <summary>One unit of these kinds.</summary>
    private static DiceActionLogic Choose(string whom, params TargetEnum[] units) =>
        new() { Name = "DiceActionLogic_Choose" + whom, ActionGameState = State($"Choose{whom}State", new ChooseTargetStateMouseAction { TargetUnits = units }) };

    /// <summary>
    /// The mouse actions keep the order in which they are passed: above, the casting one comes
    /// before the one that highlights.
    /// </summary>
    private static GameState State(string name, params GameStates.Action[] mouse) => new(name) { MouseActions = mouse };
}
