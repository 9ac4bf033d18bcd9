using System.Collections;

namespace Ondrel;

/// <summary>Gives the player dice, which then fly into the pool one after the other.</summary>
public sealed class GainDiceAnimation
{
    /// <summary>The first die hangs in the air for that long, so that it can be seen.</summary>
    public const float TimeBeforeReceivingAnimation = .8f;

    public static GainDiceAnimation Instance => World.Current.Get<GainDiceAnimation>();

    public float TimeBetweenDice => .3f;

    /// <summary>A die that waits above every screen for its flight into the pool.</summary>
    public static ReceiveDiceAnimation Spawn(Dice die, PlayerDiceInventoryData pool, Vector3 position)
    {
        var flight = PoolHandler.Instance.GetObject(ReceiveDiceAnimation.Template, position).Get<ReceiveDiceAnimation>()!;
        flight.Initialize(BagEnum.DicePool, die, pool, 1, CompendiumItemState.Discovered);
        flight.DiceVisuals.SetDicePreviewLayer(Layers.HudButtons);
        return flight;
    }

    /// <summary>From the middle of the picture, and to the end even if the caller leaves the scene.</summary>
    public IEnumerator GetRewards(
        List<Dice> diceToGainList,
        PlayerDiceInventoryData playerDiceInventoryData,
        Action? startAction = null,
        Action? endAction = null,
        bool ignoreTimeBeforeReceivingAnimation = false,
        bool dontIncreaseDiceAmount = false
    )
    {
        yield return RoutineHost.Instance.Run(
            GetRewards(
                diceToGainList,
                playerDiceInventoryData,
                startAction,
                endAction,
                Vector3.Zero,
                ignoreTimeBeforeReceivingAnimation,
                dontIncreaseDiceAmount
            )
        );
    }

    public IEnumerator GetRewards(
        List<Dice> diceToGainList,
        PlayerDiceInventoryData playerDiceInventoryData,
        Action? startAction,
        Action? endAction,
        Vector3 spawnPosition,
        bool ignoreTimeBeforeReceivingAnimation,
        bool dontIncreaseDiceAmount
    )
    {
        startAction?.Invoke();
        if (!dontIncreaseDiceAmount)
        {
            diceToGainList = RunModifiersManager.Instance.CheckStellarParadoxRunModifierAddAdditionalDiceToList(diceToGainList);
            foreach (var die in diceToGainList)
                playerDiceInventoryData.IncreaseDiceAmount(die, 1, insertAsFirst: false, updateDicePoolText: false);
        }
        for (var i = 0; i < diceToGainList.Count; i++)
        {
            var flight = Spawn(diceToGainList[i], playerDiceInventoryData, spawnPosition);
            if (i == 0 && !ignoreTimeBeforeReceivingAnimation)
                yield return Wait.Seconds(TimeBeforeReceivingAnimation);
            flight.StartAnimation(reshuffling: false);
            yield return Wait.Seconds(TimeBetweenDice);
        }
        endAction?.Invoke();
    }
}
