using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// Takes dice out of the hand. The die itself is on its pile a moment later, long before the flight that shows it is
/// over, so that no count depends on what is seen.
/// </summary>
public sealed class DiceDiscardingHandler : Component
{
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
        if (usedDice is [var eaten] && CurrentCorruptedAnimals.Instance.IsDiceGorgerActiveWithAtLeastOneAmount())
        {
            PlayerDiceManager.Instance.RemoveDiceInstanceFromHand(eaten);
            eaten.StoreDiceInstance();
            Holder.VanishedDiceAmount++;
            return;
        }
        var canReturn = !usedDice.TrueForAll(IsExhausted);
        var toDrawPool =
            canReturn && usedDice is [var used] && (used.ActionFace.BattleAction?.ToDrawPoolOnDisposeAction == true || IsRebound());
        if (
            canReturn
            && !toDrawPool
            && MiscOmensHandler.Instance.StarChartAction.FirstOrDefault(static omen => !omen.AlreadyUsed) is { } chart
        )
        {
            chart.Use();
            toDrawPool = true;
        }
        DiscardDices(usedDice, withoutExhaust: false, toDrawPool, endOfTurn: false);
    }

    public void OnDiscardUsedDicesWithoutExhaust(List<DiceInstance> dice) => DiscardUnused(dice, endOfTurn: false);

    public void OnDiscardUsedDicesWithoutExhaustEndOfTurn(List<DiceInstance> dice) => DiscardUnused(dice, endOfTurn: true);

    protected override void Wake() =>
        Object
            .When(DiceChannels.Current.OnDiscardUsedDices, OnDiscardUsedDices)
            .When(DiceChannels.Current.OnDiscardUsedDicesWithoutExhaust, OnDiscardUsedDicesWithoutExhaust)
            .When(DiceChannels.Current.OnDiscardUsedDicesWithoutExhaustEndOfTurn, OnDiscardUsedDicesWithoutExhaustEndOfTurn);

    /// <summary>The die comes to the pile when this step is over: until then whoever threw it away may still ask about it.</summary>
    private void UpdateDicePools(DiceInstance die, bool toDrawPool, bool endOfTurn)
    {
        if (die.OriginalDice is not { } original)
        {
            Debug.Log("-------diceToAddToPool is NULL------");
            return;
        }
        InvokeAlternatives.InvokeAfterFrame(RoutineHost.Instance, () =>
        {
            if (endOfTurn || die.ActionFace.BattleAction is not PurgingAnchorAction anchor)
                PileOf(toDrawPool).IncreaseDiceAmount(original, 1, insertAsFirst: false, updateDicePoolText: false);
            else if (anchor.IsCasted)
                anchor.Pile = PileOf(toDrawPool);
            else
                // A die that is seen to fly to the bag would never bring the pile's count up to date.
                Holder.Discard.IncreaseDiceAmount(original, 1, insertAsFirst: false, updateDicePoolText: toDrawPool);
            BattleHandler.Instance.JustDiscardedDice = toDrawPool ? null : original;
        });
    }

    private void DiscardDices(List<DiceInstance> dice, bool withoutExhaust, bool toDrawPool, bool endOfTurn)
    {
        List<SeaRequiemAction> requiems = [];
        for (var i = dice.Count - 1; i >= 0; i--)
        {
            var die = dice[i];
            PlayerDiceManager.Instance.RemoveDiceInstanceFromHand(die);
            Holder.RemoveDiceRerolledFromRerolledDiceInstances(die);
            if (!withoutExhaust && IsExhausted(die))
            {
                Holder.OncePerBattleDice.IncreaseDiceAmount(die.Dice, 1, insertAsFirst: false, updateDicePoolText: true);
                die.StoreDiceInstance();
                die.Discarding = false;
                continue;
            }
            if (!endOfTurn && SeaRequiemAction.On(die.Dice) is { } requiem)
                requiems.Add(requiem);
            UpdateDicePools(die, toDrawPool, endOfTurn);
            RoutineHost.Instance.Run(FlyAway(die, toDrawPool));
        }
        if (requiems.Count > 0)
            requiems[0].AddSeaRequiem(requiems.Count);
    }

    /// <summary>Used up for this battle: the die comes back neither to the bag nor to the pile.</summary>
    private static bool IsExhausted(DiceInstance used) =>
        used.ActionFace.BattleAction?.OncePerBattle == true
        && GameStateManager.Instance.CurrentState != GameStateManager.Instance.EndPlayerTurnState;

    /// <summary>Only asked for a die that would else go to the discard pile: it costs a point.</summary>
    private static bool IsRebound()
    {
        var rebound = PlayerEffectsList.Instance.AstralReboundEffect;
        return BattleHandler.Instance.PlayerEffects is { } player
            && player.IsEffectActive(rebound)
            && !rebound.CheckAstralReboundJustApplied()
            && player.IsEffectActiveAndDecreaseEffect(rebound, 1, activateFeedback: true);
    }

    private static PlayerDiceInventoryData PileOf(bool toDrawPool) => toDrawPool ? Holder.DrawPool : Holder.Discard;

    private void DiscardUnused(List<DiceInstance> dice, bool endOfTurn)
    {
        Debug.LogFormat("Dice Discarding Without Exhaust: Discarding {0} dice", dice.Count);
        DiscardDices(dice, withoutExhaust: true, toDrawPool: false, endOfTurn);
    }

    private IEnumerator FlyAway(DiceInstance die, bool toDrawPool)
    {
        die.Discarding = true;
        die.DiceMovement.StopAnimationRoutine();
        die.ActionInstanceTrailHandler.TryDiscardDiceFromTraySetTrailEmissionRate();
        var place = die.Transform;
        var start = die.Transform.Position;
        var scale = die.Transform.LocalScale;
        var references = BattleReferences.Instance;
        var button = (toDrawPool ? references.DiceBagButton : references.DiscardPoolButton).Value?.Position ?? start;
        var end = new Vector3(button.X + (toDrawPool ? 1 : -.5f), button.Y + .5f, DiceTable.Instance.DiceRollingZPosition.Value);
        yield return RoutineUtility.CurveRoutine(DiscardAnimDuration, DiscardAnimCurve, (t, value) =>
        {
            place.Position =
                Vector3.Lerp(start, end, Math.Clamp(value, 0, 1)) + Vector3.UnitY * DiscardAnimHeight * DiscardAnimHeightCurve.Evaluate(t);
            place.LocalScale =
                scale * (1 - ScaleCurve.Evaluate(Math.Clamp((t * DiscardAnimDuration - StartScallingDelay) / ScaleDuration, 0, 1)));
        });
        die.StoreDiceInstance();
        die.Discarding = false;
        die.SetDisableDiscard(false);
        PileOf(toDrawPool).UpdateDicePoolText();
        SFXHandler.InstanceOrNull?.PlaySFX(UiDeckShuffleIn);
    }
}
