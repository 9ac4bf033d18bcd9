/*
 * Moves dice out of the hand to the draw pool, the discard pile or the once-per-battle pile. Wake
 * subscribes to three events on DiceChannels, which lead to DiscardDices unless a lone used die is
 * eaten first. DiscardDices takes each die from the hand, then UpdateDicePools books it on its
 * pile after a frame while FlyAway shows the flight. The pile's text is refreshed, and the die's
 * object stored, only when that flight ends.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// Takes dice out of the hand. The die itself is on its pile a moment later, long before the flight that shows it is
/// over, so that no count depends on what is seen.
/// </summary>
public sealed class DiceDiscardingHandler : Component
{
    public Curve DiscardAnimCurve { get; set; } = Curve.Smooth((0, 0), (1, 1));

    public float DiscardAnimDuration { get; set; } = .45f;

    public Curve DiscardAnimHeightCurve { get; set; } = RoutineUtility.GetDefaultArcCurve();

    public float DiscardAnimHeight { get; set; } = 1.2f;

    public Curve ScaleCurve { get; set; } = Curve.Smooth((0, 0), (1, 1));

    public float ScaleDuration { get; set; } = .3f;

    /// <summary>
    /// Delay and shrinking take .15 + .3 = .45 seconds, exactly as long as the flight. Change them
    /// together: a longer shrink would still be writing the scale after the flight has stored the
    /// die.
    /// </summary>
    public float StartScallingDelay { get; set; } = .15f;

    public SoundEvent? UiDeckShuffleIn { get; set; }

    private static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;

    public void OnDiscardUsedDices(List<DiceInstance> usedDice)
    {
        Debug.LogFormat("Dice Discarding: Discarding {0} dice", usedDice.Count);
        // A lone used die can be eaten: it leaves the hand and is stored at once, reaching no pile
        // and making no flight. With two or more dice this is skipped.
        if (usedDice is [var eaten] && CurrentCorruptedAnimals.Instance.IsDiceGorgerActiveWithAtLeastOneAmount())
        {
            PlayerDiceManager.Instance.RemoveDiceInstanceFromHand(eaten);
            eaten.StoreDiceInstance();
            return;
        }
        // The order of the tests matters, because IsRebound spends a point when it succeeds. It is
        // asked only for a single die whose own action doesn't already send it to the draw pool.
        // The star chart applies to any number of dice.
        var toDrawPool = usedDice is [var used] && (used.ActionFace.BattleAction?.ToDrawPoolOnDisposeAction == true || IsRebound())
            || MiscOmensHandler.Instance.IsStarChartActiveActivateAction();
        DiscardDices(usedDice, withoutExhaust: false, toDrawPool, endOfTurn: false);
    }

    public void OnDiscardUsedDicesWithoutExhaust(List<DiceInstance> dice) => DiscardUnused(dice, endOfTurn: false);

    public void OnDiscardUsedDicesWithoutExhaustEndOfTurn(List<DiceInstance> dice) => DiscardUnused(dice, endOfTurn: true);

    /// <summary>
    /// With withoutExhaust set, once-per-battle dice go to the ordinary piles. With endOfTurn set,
    /// requiem dice aren't counted and a cast anchor is treated like any other die.
    /// </summary>
    public void DiscardDices(List<DiceInstance> dice, bool withoutExhaust, bool toDrawPool, bool endOfTurn)
    {
        var requiems = 0;
        SeaRequiemAction? requiem = null;
        // Going from the end keeps the indexes still to come valid, even if removing a die from
        // the hand shortens this same list.
        for (var i = dice.Count - 1; i >= 0; i--)
        {
            var die = dice[i];
            PlayerDiceManager.Instance.RemoveDiceInstanceFromHand(die);
            Holder.RemoveDiceRerolledFromRerolledDiceInstances(die);
            // Such a die gets its own pile, with the text updated right away. It is stored without
            // a flight, and the continue also keeps it out of the requiem count.
            if (!withoutExhaust && die.ActionFace.BattleAction?.OncePerBattle == true && GameStateManager.Instance.CurrentState != GameStateManager.Instance.EndPlayerTurnState)
            {
                Holder.OncePerBattleDice.IncreaseDiceAmount(die.Dice, 1, insertAsFirst: false, updateDicePoolText: true);
                die.StoreDiceInstance();
                die.Discarding = false;
                continue;
            }
            // Requiems are only counted here and applied once after the loop: three such dice give
            // a single call with 3, made on the last one found.
            if (!endOfTurn && SeaRequiemAction.On(die.Dice) is { } song) (requiem, requiems) = (song, requiems + 1);
            UpdateDicePools(die, toDrawPool, endOfTurn);
            FlyAway(die, toDrawPool);
        }
        requiem?.AddSeaRequiem(requiems);
    }

    /// <summary>It comes to the pile when this step is over: until then whoever threw it away may still ask about it.</summary>
    public void UpdateDicePools(DiceInstance die, bool toDrawPool, bool endOfTurn)
    {
        if (die.OriginalDice is not { } original)
        {
            Debug.Log("-------diceToAddToPool is NULL------");
            return;
        }
        InvokeAlternatives.InvokeAfterFrame(RoutineHost.Instance, () =>
        {
            // This runs a frame later, so an anchor cast in the meantime still counts. It isn't
            // added to a pile here, but only told which one was meant.
            if (!endOfTurn && die.ActionFace.BattleAction is PurgingAnchorAction { IsCasted: true } anchor) anchor.ToDrawPool = toDrawPool;
            else PileOf(toDrawPool).IncreaseDiceAmount(original, 1, insertAsFirst: false, updateDicePoolText: false);
        });
    }

    protected override void Wake() => Object
        .When(DiceChannels.Current.OnDiscardUsedDices, OnDiscardUsedDices)
        .When(DiceChannels.Current.OnDiscardUsedDicesWithoutExhaust, OnDiscardUsedDicesWithoutExhaust)
        .When(DiceChannels.Current.OnDiscardUsedDicesWithoutExhaustEndOfTurn, OnDiscardUsedDicesWithoutExhaustEndOfTurn);

    /// <summary>Only asked for a die that would else go to the discard pile: it costs a point.</summary>
    private static bool IsRebound()
    {
        // The last call both tests the effect and takes a point from it, so it must stay behind
        // the other conditions. An effect that was only just applied is thereby left whole.
        var rebound = PlayerEffectsList.Instance.AstralReboundEffect;
        return BattleHandler.Instance.PlayerEffects is { } player && player.IsEffectActive(rebound)
            && !rebound.CheckAstralReboundJustApplied() && player.IsEffectActiveAndDecreaseEffect(rebound, 1, true);
    }

    private static PlayerDiceInventoryData PileOf(bool toDrawPool) => toDrawPool ? Holder.DrawPool : Holder.Discard;

    private void DiscardUnused(List<DiceInstance> dice, bool endOfTurn)
    {
        Debug.LogFormat("Dice Discarding Without Exhaust: Discarding {0} dice", dice.Count);
        DiscardDices(dice, withoutExhaust: true, toDrawPool: false, endOfTurn);
    }

    private void FlyAway(DiceInstance die, bool toDrawPool)
    {
        die.Discarding = true;
        // The die's own animation has to end first, or two routines would move the same transform.
        die.DiceMovement.StopAnimationRoutine();
        die.ActionInstanceTrailHandler.TryDiscardDiceFromTraySetTrailEmissionRate();
        var (place, scale, depth) = (die.Transform, die.Transform.LocalScale, DiceTable.Instance.DiceRollingZPosition.Value);
        // The clamp keeps a curve that overshoots from turning the scale negative or above the one
        // the die had when it was thrown away.
        InvokeAlternatives.Invoke(RoutineHost.Instance, StartScallingDelay, () => RoutineHost.Instance.Run(RoutineUtility.CurveRoutine(ScaleDuration, ScaleCurve,
            (_, value) => place.LocalScale = Vector3.Lerp(scale, Vector3.Zero, Math.Clamp(value, 0, 1)))));
        var references = BattleReferences.Instance;
        // Without a button the die flies from and towards its own place. The offset depends on the
        // pile: a button at (5, -3) gives (6, -2.5) for the draw pool and (4.5, -2.5) for the
        // discard pile.
        var button = (toDrawPool ? references.DiceBagButton : references.DiscardPoolButton).Value?.Position ?? place.Position;
        var end = new Vector3(button.X + (toDrawPool ? 1 : -.5f), button.Y + .5f, depth);
        RoutineHost.Instance.Run(RoutineUtility.MoveRoutineWithArc(DiscardAnimDuration, DiscardAnimCurve, null, place, place.Position, end, DiscardAnimHeight, () =>
        {
            die.StoreDiceInstance();
            die.Discarding = false;
            die.SetDisableDiscard(false);
            // The action is cleared before it is called, so it runs once, and a new one that it
            // sets isn't wiped.
            var then = die.AfterDiscardAction;
            die.AfterDiscardAction = null;
            then?.Invoke();
            PileOf(toDrawPool).UpdateDicePoolText();
            SFXHandler.Instance?.PlaySFX(UiDeckShuffleIn);
        }, DiscardAnimHeightCurve));
    }
}
