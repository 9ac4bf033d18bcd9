/*
 * Sends dice from the hand to the discard pile, the draw pool or the pile of dice used up for the
 * battle. Wake ties three handlers to their events: used dice get their pile from ChoosePile,
 * unused ones go straight to the discard pile. Discard takes a die out of the hand at once and,
 * unless it is used up, starts two routines side by side: PutOn counts it on its pile, and FlyAway
 * shows the flight and then stores the instance.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// Takes dice out of the hand. The die itself is on its pile a moment later, long before the flight that shows it is
/// over, so that no count depends on what is seen.
/// </summary>
public sealed class DiceDiscardingHandler : Component
{
    /// <summary>
    /// The shrinking starts at .15 and takes .3, so it ends together with the flight at .45.
    /// </summary>
    private const float DiscardAnimDuration = .45f,
        DiscardAnimHeight = 1.2f,
        ScaleDuration = .3f,
        StartScallingDelay = .15f;

    private static readonly Curve DiscardAnimCurve = Curve.Smooth((0, 0), (1, 1)),
        DiscardAnimHeightCurve = RoutineUtility.GetDefaultArcCurve(),
        ScaleCurve = Curve.Smooth((0, 0), (1, 1));

    public SoundEvent? UiDeckShuffleIn { get; set; }

    private static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;

    public void OnDiscardUsedDices(List<DiceInstance> usedDice)
    {
        Debug.LogFormat("Dice Discarding: Discarding {0} dice", usedDice.Count);
        // Holds only for a die that is used alone; two or more take the usual way below.
        if (usedDice is [var eaten] && CurrentCorruptedAnimals.Instance.IsDiceGorgerActiveWithAtLeastOneAmount())
        {
            PlayerDiceManager.Instance.RemoveDiceInstanceFromHand(eaten);
            eaten.StoreDiceInstance();
            Holder.VanishedDiceAmount++;
            // It lies on no pile: neither is an older die taken for it, nor does it hold up the next one's rebound.
            BattleHandler.Instance.JustDiscardedDice = null;
            PlayerEffectsList.Instance.AstralReboundEffect.CheckAstralReboundJustApplied();
            return;
        }
        // The pile is chosen die by die because choosing may use up an omen or a point of rebound:
        // the first die may take the last one, and the second then goes to the discard pile.
        foreach (var die in usedDice)
        {
            var pile = ChoosePile(die);
            Discard(die, pile);
            if (pile != Holder.OncePerBattleDice)
                AddSeaRequiem([die]);
        }
    }

    public void OnDiscardUsedDicesWithoutExhaust(List<DiceInstance> dice)
    {
        DiscardUnused(dice);
        AddSeaRequiem(dice);
    }

    public void OnDiscardUsedDicesWithoutExhaustEndOfTurn(List<DiceInstance> dice) => DiscardUnused(dice);

    protected override void Wake() =>
        Object
            .When(DiceChannels.Current.OnDiscardUsedDices, OnDiscardUsedDices)
            .When(DiceChannels.Current.OnDiscardUsedDicesWithoutExhaust, OnDiscardUsedDicesWithoutExhaust)
            .When(DiceChannels.Current.OnDiscardUsedDicesWithoutExhaustEndOfTurn, OnDiscardUsedDicesWithoutExhaustEndOfTurn);

    /// <summary>What sends a die back to the bag is spent only on one that would else go to the discard pile.</summary>
    private static PlayerDiceInventoryData ChoosePile(DiceInstance used)
    {
        if (IsExhausted(used))
            return Holder.OncePerBattleDice;
        // The second check spends a point and is skipped if the first says yes, so a die that its
        // own action sends back costs nothing.
        if (used.ActionFace.BattleAction?.ToDrawPoolOnDisposeAction == true || IsRebound())
            return Holder.DrawPool;
        if (MiscOmensHandler.Instance.StarChartAction.FirstOrDefault(static omen => !omen.AlreadyUsed) is not { } chart)
            return Holder.Discard;
        chart.Use();
        return Holder.DrawPool;
    }

    /// <summary>Used up for this battle: the die comes back neither to the bag nor to the pile.</summary>
    private static bool IsExhausted(DiceInstance used) =>
        used.ActionFace.BattleAction?.OncePerBattle == true
        && GameStateManager.Instance.CurrentState != GameStateManager.Instance.EndPlayerTurnState;

    /// <summary>Costs the player a point of the effect.</summary>
    private static bool IsRebound()
    {
        // The last condition takes the point away, so it must stay behind the others. Moved up, it
        // would charge the player even where no rebound follows.
        var rebound = PlayerEffectsList.Instance.AstralReboundEffect;
        return BattleHandler.Instance.PlayerEffects is { } player
            && player.IsEffectActive(rebound)
            && !rebound.CheckAstralReboundJustApplied()
            && player.IsEffectActiveAndDecreaseEffect(rebound, 1);
    }

    private static void AddSeaRequiem(List<DiceInstance> dice)
    {
        // Dice without a requiem give null and are dropped. If two of three dice have one, the
        // first requiem is called once, with 2.
        var requiems = dice.Select(static die => SeaRequiemAction.On(die.Dice)).OfType<SeaRequiemAction>().ToList();
        if (requiems.Count > 0)
            requiems[0].AddSeaRequiem(requiems.Count);
    }

    private void DiscardUnused(List<DiceInstance> dice)
    {
        Debug.LogFormat("Dice Discarding Without Exhaust: Discarding {0} dice", dice.Count);
        // AsEnumerable picks the Reverse that leaves the list as it is. The list's own Reverse
        // would turn the caller's list round in place and return nothing to loop over.
        foreach (var die in dice.AsEnumerable().Reverse())
            Discard(die, Holder.Discard);
    }

    private void Discard(DiceInstance die, PlayerDiceInventoryData pile)
    {
        PlayerDiceManager.Instance.RemoveDiceInstanceFromHand(die);
        Holder.RemoveDiceRerolledFromRerolledDiceInstances(die);
        // A used-up die is counted at once and has no flight, so its instance is stored here and
        // not at the end of FlyAway.
        if (pile == Holder.OncePerBattleDice)
        {
            pile.IncreaseDiceAmount(die.Dice, 1, insertAsFirst: false, updateDicePoolText: true);
            die.StoreDiceInstance();
            die.Discarding = false;
            return;
        }
        RoutineHost.Instance.Run(PutOn(pile, die));
        RoutineHost.Instance.Run(FlyAway(die, pile));
    }

    private static IEnumerator PutOn(PlayerDiceInventoryData pile, DiceInstance die)
    {
        // Until this step is over, whoever threw the die away may still ask about it.
        yield return Wait.EndOfStep;
        // A die still being forged is waited for, so that OriginalDice is read only when the
        // forging is done.
        if (die.Forging is { } forging)
            yield return forging;
        if (die.OriginalDice is not { } original)
        {
            Debug.LogMistake("-------diceToAddToPool is NULL------");
            yield break;
        }
        pile.IncreaseDiceAmount(original, 1, insertAsFirst: false, updateDicePoolText: false);
        // Only a die on the discard pile is remembered; one that went back to the draw pool clears
        // the memory.
        BattleHandler.Instance.JustDiscardedDice = pile == Holder.DrawPool ? null : original;
    }

    private IEnumerator FlyAway(DiceInstance die, PlayerDiceInventoryData pile)
    {
        die.Discarding = true;
        die.DiceMovement.StopAnimationRoutine();
        die.ActionInstanceTrailHandler.TryDiscardDiceFromTraySetTrailEmissionRate();
        var place = die.Transform;
        var start = die.Transform.Position;
        var scale = die.Transform.LocalScale;
        var references = BattleReferences.Instance;
        var toDrawPool = pile == Holder.DrawPool;
        // If the button isn't there, the die's own position stands in, and it flies just the short
        // offset added below.
        var button = (toDrawPool ? references.DiceBagButton : references.DiscardPoolButton).Value?.Position ?? start;
        var end = new Vector3(button.X + (toDrawPool ? 1 : -.5f), button.Y + .5f, DiceTable.Instance.DiceRollingZPosition.Value);
        yield return RoutineUtility.CurveRoutine(DiscardAnimDuration, DiscardAnimCurve, (t, value) =>
        {
            place.Position =
                Vector3.Lerp(start, end, Math.Clamp(value, 0, 1)) + Vector3.UnitY * DiscardAnimHeight * DiscardAnimHeightCurve.Evaluate(t);
            // Until .15 has passed the clamp gives 0 and the die keeps its size. At .3 it gives
            // (.3 - .15) / .3 = .5, and at .45 it gives 1, where nothing is left of the die.
            place.LocalScale =
                scale * (1 - ScaleCurve.Evaluate(Math.Clamp((t * DiscardAnimDuration - StartScallingDelay) / ScaleDuration, 0, 1)));
        });
        die.StoreDiceInstance();
        die.Discarding = false;
        die.SetDisableDiscard(false);
        // PutOn raised the count without touching the text, so the number on show changes only
        // when the die lands.
        pile.UpdateDicePoolText();
        SFXHandler.InstanceOrNull?.PlaySFX(UiDeckShuffleIn);
    }
}
