/*
 * Builds the logics that say how dice are aimed, and registers each as an asset of the world under
 * its name. Most of the first logics carry a game state, put together by Aimed from one action
 * that lights up targets and one casting action each for mouse and pad. Confirm covers the states
 * without a chosen target, and Choose those where one unit is picked. The second logics and those
 * that choose dice get no state here.
 */
using Ondrel.GameStates;

namespace Ondrel;

/// <summary>The ways in which dice are aimed, under the names by which content asks for them.</summary>
public static class CastLogics
{
    public static void AddTo(World world)
    {
        // Stays entered until the method returns, so building the logics and adding them both
        // happen inside this world.
        using var _ = world.Enter();
        // One state object is shared by the four logics that hit everybody of a kind. Whatever is
        // changed on it, or remembered by its actions, holds for all four.
        var all = Confirm(
            "MultipleTargetsCastState",
            new OnMouseOverMultipleTargetsCastAction(),
            new MultipleTargetsCastStateMouseAction()
        );
        // Shares its kind of light with the state below but not the object, so each remembers its
        // own highlight.
        var random = Confirm("RandomTargetCastState", new OnMouseOverRandomTargetAction(), new RandomTargetCastStateMouseAction());
        // The action finds its targets by itself, and the player only sees who they may be.
        var randomXTimes = Confirm("RandomTargetXTimesCastState", new OnMouseOverRandomTargetAction(), new NoTargetCastStateMouseAction());
        // Uses the same kind of mouse action as randomXTimes; only the light differs.
        var none = Confirm("NoTargetCastState", new OnMouseOverNoTargetCastAction(), new NoTargetCastStateMouseAction());
        // The cast gives the list its common element type, as the logics are of different classes.
        // Names must be unique and match what content asks for: Choose("Enemy", ...) registers
        // "DiceActionLogic_ChooseEnemy", which is not the same as
        // "DiceActionLogic_ChooseEnemyDice" further down. Each Choose call builds a state of its
        // own, and its light, mouse and pad actions share one array of kinds, so what lights up
        // and what can be hit agree.
        foreach (
            var logic in (ReadOnlySpan<DataAsset>)
                [
                    new DiceActionLogic_AllCompanions { Name = "DiceActionLogic_AllCompanions", ActionGameState = all },
                    new DiceActionLogic_AllCompanionsFainted { Name = "DiceActionLogic_AllCompanionsFainted", ActionGameState = all },
                    new DiceActionLogic_AllEnemies { Name = "DiceActionLogic_AllEnemies", ActionGameState = all },
                    new DiceActionLogic_AllTargets { Name = "DiceActionLogic_AllTargets", ActionGameState = all },
                    Choose("Companion", TargetEnum.COMPANION),
                    Choose("CompanionAliveOrFainted", TargetEnum.COMPANION, TargetEnum.COMPANIONFAINTED),
                    Choose("CompanionFainted", TargetEnum.COMPANIONFAINTED),
                    Choose("Enemy", TargetEnum.ENEMY),
                    Choose("Player", TargetEnum.PLAYER),
                    Choose("Target", TargetEnum.PLAYER, TargetEnum.COMPANION, TargetEnum.ENEMY),
                    new DiceActionLogic
                    {
                        Name = "DiceActionLogic_ChooseSelfTarget",
                        ActionGameState = Aimed(
                            new ChooseSelfTargetState(),
                            new OnMouseOverChooseSelfTarget(),
                            new OnDiceDropChooseSelfTarget(),
                            new ChooseSelfTargetStateJoystickAction()
                        ),
                    },
                    new DiceActionLogic_ChooseDice { Name = "DiceActionLogic_ChooseDice" },
                    new DiceActionLogic_ChooseDice { Name = "DiceActionLogic_ChooseEnemyDice", OnlyDiceOf = DiceOwnerEnum.ENEMY },
                    new DiceActionLogic_ChooseDice { Name = "DiceActionLogic_ChoosePlayerDice", OnlyDiceOf = DiceOwnerEnum.PLAYER },
                    new DiceActionLogic { Name = "DiceActionLogic_NoTarget", ActionGameState = none },
                    new DiceActionLogic_RandomCompanion { Name = "DiceActionLogic_RandomCompanion", ActionGameState = random },
                    new DiceActionLogic_RandomCompanion { Name = "DiceActionLogic_RandomCompanionXTimes", ActionGameState = randomXTimes },
                    new DiceActionLogic_RandomEnemy { Name = "DiceActionLogic_RandomEnemy", ActionGameState = random },
                    new DiceActionLogic_RandomEnemy { Name = "DiceActionLogic_RandomEnemyXTimes", ActionGameState = randomXTimes },
                    new DiceActionLogic_RandomTarget { Name = "DiceActionLogic_RandomTarget", ActionGameState = random },
                    new DiceActionLogic_RandomTarget { Name = "DiceActionLogic_RandomTargetXTimes", ActionGameState = randomXTimes },
                    new DiceActionLogic_RandomTarget_RandomPurifyCorruptAction
                    {
                        Name = "DiceActionLogic_RandomTarget_RandomPurifyCorruptAction",
                        ActionGameState = random,
                    },
                    Second<DiceSecondActionLogic_AllCompanions>(),
                    Second<DiceSecondActionLogic_AllEnemies>(),
                    Second<DiceSecondActionLogic_AllTargets>(),
                    Second<DiceSecondActionLogic_ChooseTarget>(),
                    Second<DiceSecondActionLogic_NoCast>(),
                    Second<DiceSecondActionLogic_NoTarget>(),
                    Second<DiceSecondActionLogic_PlayerTarget>(),
                    Second<DiceSecondActionLogic_RandomEnemyTarget>(),
                    Second<DiceSecondActionLogic_RandomTarget>(),
                    Second<DiceSecondActionLogic_RandomTarget_RandomPurifyCorruptAction>(),
                ]
        )
            world.Assets.Add(logic);
    }

    /// <summary>One unit of these kinds.</summary>
    private static DiceActionLogic Choose(string whom, params TargetEnum[] units) =>
        new()
        {
            Name = "DiceActionLogic_Choose" + whom,
            ActionGameState = Aimed(
                new($"Choose{whom}State"),
                new OnMouseOverChooseTarget { TargetUnits = units },
                new ChooseTargetStateMouseAction { TargetUnits = units },
                new ChooseTargetStateJoystickAction { TargetUnits = units }
            ),
        };

    /// <summary>
    /// The class name is the asset name, so Second&lt;DiceSecondActionLogic_NoCast&gt;() registers
    /// "DiceSecondActionLogic_NoCast". Renaming such a class also changes the name under which it
    /// is found.
    /// </summary>
    private static T Second<T>()
        where T : DiceSecondActionLogic, new() => new() { Name = typeof(T).Name };

    /// <summary>
    /// Only the light and the mouse action vary between these states; the pad always gets a new
    /// action of the same kind, since there is no target to step through.
    /// </summary>
    private static GameState Confirm(string name, AimingAction light, NoTargetSelectionCastStateMouseAction mouse) =>
        Aimed(new(name), light, mouse, new NoTargetSelectionCastStateJoystickAction());

    /// <summary>What lights up comes before what casts: else the cast, which ends the state, would leave a light on.</summary>
    private static GameState Aimed(
        GameState state,
        AimingAction light,
        BattleActionCastStatesAction mouse,
        BattleActionCastStatesAction joystick
    )
    {
        // Fills in the state it was given and returns that same object, so each call needs a state
        // of its own.
        state.Allows = Allow.Aiming;
        // Besides aiming, the mouse can also reach for other dice, through the last two actions.
        // They are created anew for each state.
        state.MouseActions = [light, mouse, new ChooseDiceStatePlayerDiceMouseKeyboardAction(), new GrabAnotherMouseAction()];
        // The same light object serves both lists, so what it remembers as lit is still known to
        // it when the player changes from mouse to pad. It therefore has to work with either
        // device. The pad list has no action for grabbing another die.
        state.JoystickActions = [light, joystick];
        return state;
    }
}
