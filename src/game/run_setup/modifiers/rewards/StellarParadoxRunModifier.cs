namespace Ondrel;

/// <summary>Every die that is gained comes with the amount of copies.</summary>
public sealed class StellarParadoxRunModifier : RunModifier
{
    public override void Initialize() => Hooks.StellarParadoxRunModifier = this;

    public List<Dice> AddAdditionalDiceToList(List<Dice> dice) =>
        [.. dice.SelectMany(die => Enumerable.Repeat(die, RunModifierVariableAmount + 1))];

    /// <summary>The copies are the player's at once, and fly after the die that was picked.</summary>
    public void GainAdditionalDiceOnDiceRewardInstance(Vector3 position, Dice die, PlayerDiceInventoryData pool)
    {
        pool.IncreaseDiceAmount(die, RunModifierVariableAmount, insertAsFirst: false, updateDicePoolText: false);
        var animation = GainDiceAnimation.Instance;
        var flights = animation.GetRewards(
            [.. Enumerable.Repeat(die, RunModifierVariableAmount)],
            pool,
            startAction: null,
            endAction: null,
            position,
            ignoreTimeBeforeReceivingAnimation: true,
            dontIncreaseDiceAmount: true
        );
        RoutineHost.Instance.Invoke(animation.TimeBetweenDice, () => RoutineHost.Instance.Run(flights));
    }
}
