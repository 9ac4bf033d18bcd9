/*
 * Moves each entry of the discard pile into the draw pool, as a coroutine that the caller has to
 * run to its end. The flights start one after another and overlap; their routines are collected on
 * the way and awaited only after the last has started.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Lets the whole discard pile fly back into the bag, die by die.</summary>
public sealed class ReshuffleDiscardedDicesHandler
{
    private const float SecondsBetweenDice = .1f,
        SecondsAfterLast = .65f;

    public static ReshuffleDiscardedDicesHandler Instance => World.Current.Get<ReshuffleDiscardedDicesHandler>();

    public SoundEvent? UiDeckShuffleOut { get; set; }

    /// <summary>Ends once all of them have landed: who draws next finds every die in the bag.</summary>
    public IEnumerator ReshuffleDices(bool duringBattle)
    {
        // The shuffle effects run before the shuffle is counted and while the pile is still full.
        if (duringBattle)
            ActivateOnShuffle();
        var holder = PlayerDiceHolder.Instance;
        var pile = holder.Discard;
        var depth = DiceTable.Instance.DiceRollingZPosition.Value;
        holder.ShuffledPoolAmount++;
        List<Routine> flights = [];
        // Backwards, so that an entry that leaves the pile shifts none of those still to come.
        for (var i = pile.InventoryItems.Count - 1; i >= 0; i--)
        {
            var item = pile.InventoryItems[i];
            var flight = PoolHandler.Instance.GetObject(ReceiveDiceAnimation.Template).Get<ReceiveDiceAnimation>()!;
            SFXHandler.InstanceOrNull?.PlaySFX(UiDeckShuffleOut);
            var start = BattleReferences.Instance.DiscardPoolButton.Value?.Position ?? Vector3.Zero;
            flight.Transform.Position = start with { Z = depth };
            // One flight carries the entry's whole amount, read before the pile is decreased
            // below.
            flight.Initialize(BagEnum.DrawPool, item.Dice, holder.DrawPool, item.Amount, CompendiumItemState.Discovered);
            flights.Add(flight.StartAnimation(reshuffling: true));
            pile.DecreaseDiceAmount(item.Dice, item.Amount, updateDicePoolText: true);
            yield return Wait.Seconds(SecondsBetweenDice);
        }
        // Three entries take at least 3 × .1 + .65 = .95 seconds; an empty pile still takes .65.
        yield return Wait.Seconds(SecondsAfterLast);
        foreach (var flight in flights)
            yield return flight;
    }

    private static void ActivateOnShuffle()
    {
        // Run modifiers act first, then the faces of the difficulty level.
        RunModifiersManager.Instance.OnShuffleDicePoolRunModifierActions.Call();
        foreach (var face in DifficultyLevels.Instance.GetCurrentDifficultyLevelOnShuffleDicePoolAction())
            face.Activate();
    }
}
