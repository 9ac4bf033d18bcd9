using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The dice of a sentinel, which the player casts.</summary>
public sealed class CompanionAbility : UnitsDiceActivation
{
    public void PlayActivationAnimation() { }

    /// <summary>How many of the sentinel's unused dice have the action on a face.</summary>
    public int GetSeaRequiemAmount(BattleAction seaRequiemAction) =>
        GetDiceInstancesToRoll(ignoreDisabledActions: true).Count(die => die.Dice.DiceHasAction(seaRequiemAction));
}
