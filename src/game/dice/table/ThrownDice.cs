using System.Collections;

namespace Ondrel;

/// <summary>
/// Dice that go to their places together once the last of them has settled. Others may join until then, and one that
/// vanishes on the way is not waited for.
/// </summary>
public sealed class ThrownDice
{
    private readonly List<DiceInstance> dice = [];

    public int Count => dice.Count;

    public bool IsAnyRolling => dice.Exists(static die => die.DiceState == DiceState.Rolling);

    /// <summary>None is in the air, or still hangs over the table.</summary>
    public bool HaveSettled =>
        dice.TrueForAll(static die => !die.Object.IsActive || die.DiceState is not (DiceState.WaitingToBeRolled or DiceState.Rolling));

    public void Add(DiceInstance die) => dice.Add(die);

    public void Clear() => dice.Clear();

    /// <summary>Throws those that still hang over the table.</summary>
    public void Throw()
    {
        foreach (var die in dice)
            if (die.DiceState is not (DiceState.Rolling or DiceState.FinishedRolling))
                die.DiceRolling.RollDice();
    }

    /// <summary>Ends when each lies in its place, or on the pile if the hand can't hold it.</summary>
    public IEnumerator SendHome()
    {
        List<DiceInstance> settled = [.. dice];
        dice.Clear();
        DiceGravity.Reset();
        PlayerDiceManager.Instance.UpdateDiceInHandPosition();
        foreach (var die in settled)
            if (die.DiceOwnerEnum != DiceOwnerEnum.PLAYER && die.Object.IsActive)
                die.PlayAnimationAfterDiceDrawCompanionsAndEnemies();
        // Younger than what moves the dice, this routine ends in the very step in which the last one arrives.
        yield return RoutineHost.Instance.Run(WaitFor(settled));
    }

    private static IEnumerator WaitFor(List<DiceInstance> settled)
    {
        while (settled.Exists(static die => die.Object.IsActive && die.DiceState == DiceState.FinishedRolling))
            yield return Wait.EndOfStep;
    }
}
