namespace Ondrel;

/// <summary>The ways of aiming from which a mod may choose for an action of its own.</summary>
public sealed class DiceActionLogicsList
{
    /// <summary>Mods store these by number, so the order is fixed.</summary>
    public enum DiceActionLogicEnum
    {
        DiceActionLogic_AllCompanions,
        DiceActionLogic_AllCompanionsFainted,
        DiceActionLogic_AllEnemies,
        DiceActionLogic_AllTargets,
        DiceActionLogic_ChooseCompanion,
        DiceActionLogic_ChooseCompanionAliveOrFainted,
        DiceActionLogic_ChooseCompanionFainted,
        DiceActionLogic_ChooseDice,
        DiceActionLogic_ChooseEnemy,
        DiceActionLogic_ChooseEnemyDice,
        DiceActionLogic_ChoosePlayer,
        DiceActionLogic_ChoosePlayerDice,
        DiceActionLogic_ChooseSelfTarget,
        DiceActionLogic_ChooseTarget,
        DiceActionLogic_NoTarget,
        DiceActionLogic_RandomCompanion,
        DiceActionLogic_RandomCompanionXTimes,
        DiceActionLogic_RandomEnemy,
        DiceActionLogic_RandomEnemyXTimes,
        DiceActionLogic_RandomTarget,
        DiceActionLogic_RandomTargetXTimes,
    }

    public static DiceActionLogicsList Instance => World.Current.Get<DiceActionLogicsList>();

    public DiceActionLogic? GetDiceActionLogic(DiceActionLogicEnum diceActionLogicEnum) =>
        World.Current.Assets.Find<DiceActionLogic>(diceActionLogicEnum.ToString());
}
