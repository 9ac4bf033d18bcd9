/*
 * Gives a fixed number of copies of one named die. GetReward starts Give as a routine: it sets the
 * player's reward state, marks the die as discovered, adds the copies to the pool, then launches
 * one flight per copy and calls End after the last pause.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Copies of one certain die.</summary>
public sealed class GainSpecificDieReward : Reward
{
    private const float SecondsBetweenDice = .3f;

    [Range(1)]
    public int DiceAmount { get; init; } = 1;

    /// <summary>The name of the die's asset without its last word.</summary>
    public required string SpecificDieName { get; init; }

    /// <summary>
    /// The suffix is joined without a space, so "bone" looks up "bonedie". Null means no match,
    /// which Check reports; Give relies on a match.
    /// </summary>
    public PlayerDice? Die => AllPlayerDicesList.Instance.GetDice(SpecificDieName + "die");

    public override void GetReward() => RoutineHost.Instance.Run(Give());

    protected override void Check(AssetCheck check) => check.That(Die is not null, "No die has this name", nameof(SpecificDieName));

    private IEnumerator Give()
    {
        GameStateManager.Instance.SetPlayerRewardStateState();
        var die = Die!;
        var pool = PlayerDiceHolder.Instance.DicePool;
        DicesRewardsListsList.Instance.DiceDiscovered([die], dontGetOtherTiersDiscover: true);
        // The full amount enters the pool before the loop's first wait, not copy by copy as the
        // dice fly.
        pool.IncreaseDiceAmount(die, DiceAmount, insertAsFirst: false, updateDicePoolText: false);
        for (var i = 0; i < DiceAmount; i++)
        {
            GainDiceAnimation.Spawn(die, pool, Vector3.Zero).StartAnimation(reshuffling: false);
            RunModifiersManager.Instance.CheckStellarParadoxRunModifierGainAdditionalDiceOnDiceRewardInstance(Vector3.Zero, die, pool);
            yield return Wait.Seconds(SecondsBetweenDice);
        }
        End();
    }
}
