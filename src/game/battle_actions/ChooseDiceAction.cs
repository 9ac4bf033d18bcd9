namespace Ondrel.BattleActions;

/// <summary>An action that works on dice which the player chooses.</summary>
public abstract class ChooseDiceAction : BattleAction
{
    /// <summary>Whether this die may be chosen.</summary>
    public virtual bool CheckCondition(DiceInstance diceInstance) => true;
}
