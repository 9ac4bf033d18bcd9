/*
 * Turns one cast into a timed series of strikes. A cast method enqueues an iterator, which waits
 * first and then calls the shared PurifyAction or CorruptAction once a round, with a delay between
 * rounds. The face's value arrives as the number of rounds, while the strength is the base amount
 * plus its modifier, unless the caller names one. PurifyCorruptXTimesAction turns this round: its
 * count is set on the action, and the face's value goes to a lightning action as strength.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Strikes again and again. The value of its face is how often; how hard, is always the same.</summary>
public abstract class LightningAction : BattleAction
{
    /// <summary>What one strike is worth.</summary>
    public int BaseCorruptPurifyAmount { get; init; } = 1;

    /// <summary>Blessings make each strike stronger.</summary>
    public int CorruptPurifyAmountModifier { get; set; }

    public int CorruptPurifyAmountWithModifier => BaseCorruptPurifyAmount + CorruptPurifyAmountModifier;

    /// <summary>Seconds.</summary>
    public float DelayBetweenCorruptPurify { get; init; } = .35f;

    /// <summary>The blessing of safe dice covers all of its strikes.</summary>
    public bool Zarove { get; init; }

    protected static PurifyAction PurifyAction => BattleActionsList.Instance.PurifyAction;

    protected static CorruptAction CorruptAction => BattleActionsList.Instance.CorruptAction;

    protected Wait Pause => Wait.Seconds(DelayBetweenCorruptPurify);

    /// <summary>
    /// Does nothing unless Zarove is set and the source is the player. It is called before the
    /// iterator is enqueued, so the omen is already on at the first strike.
    /// </summary>
    protected void ActivateSafeCriticalOmen(SceneObject? source)
    {
        if (Zarove && BattleHandler.Instance.IsSourcePlayer(source)) ZaroveOmensHandler.Instance.ActivateSafeCriticalOmen();
    }

    protected void DeactivateSafeCriticalOmen()
    {
        if (Zarove) ZaroveOmensHandler.Instance.DeactivateSafeCriticalOmen();
    }
}

public class CorruptedLightningAction : LightningAction
{
    /// <summary>
    /// The strength is worked out here, at the cast, so a modifier that changes while the iterator
    /// waits its turn doesn't count. MultipleTargetCast differs: it reads the strength anew each
    /// round.
    /// </summary>
    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        EnqueueAction(SingleTargetCast(target, amount, CorruptPurifyAmountWithModifier, source, CorruptionPurifyModifierEnum.NONE));

    /// <summary>For callers that say how hard it strikes.</summary>
    public void SingleTargetCastDefault(SceneObject target, int timesAmount, int corruptAmount, SceneObject? source)
    {
        ActivateSafeCriticalOmen(source);
        EnqueueAction(SingleTargetCast(target, timesAmount, corruptAmount, source, CorruptionPurifyModifierEnum.NONE));
    }

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int actionAmount, SceneObject? source) =>
        EnqueueAction(MultipleTargetCast(targets, actionAmount, source));

    public IEnumerator SingleTargetCast(SceneObject target, int timesAmount, int corruptAmount, SceneObject? source, CorruptionPurifyModifierEnum modifier)
    {
        yield return Wait.EndOfStep;
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        for (var i = 0; i < timesAmount; i++)
        {
            CorruptAction.CastTargetAmountXTime(target, corruptAmount, source, modifier);
            // Called after the first strike and before the first pause, so ahead of the second
            // strike. With timesAmount 0 it isn't reached.
            if (i == 0) SingleTargetCastAfterFirstCorruption(source);
            yield return Pause;
        }
        DeactivateSafeCriticalOmen();
    }

    protected virtual void SingleTargetCastAfterFirstCorruption(SceneObject? source) { }

    private IEnumerator MultipleTargetCast(IReadOnlyList<SceneObject> targets, int timesAmount, SceneObject? source)
    {
        yield return Wait.EndOfStep;
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        for (var i = 0; i < timesAmount; i++)
        {
            // A fresh copy of targets each round keeps a callee that alters its list from changing
            // whom the next round hits.
            CorruptAction.AreaCastTargetAmountXTime([.. targets], CorruptPurifyAmountWithModifier, source);
            yield return Pause;
        }
    }
}

/// <summary>Its first bite sets off the second action of its die, on every enemy. Nothing makes its bites harder.</summary>
public sealed class SharkRushAction : CorruptedLightningAction
{
    /// <summary>
    /// The die that was current at the cast. It is kept because the iterator runs later, when
    /// CurrentActionInstance may be something else. Null if the current instance was no die, and
    /// then no second action follows.
    /// </summary>
    private DiceInstance? diceInstance;

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        diceInstance = BattleHandler.Instance.CurrentActionInstance as DiceInstance;
        EnqueueAction(SingleTargetCast(target, amount, CorruptPurifyAmountWithModifier, source, CorruptionPurifyModifierEnum.CANTBEINCREASEDCORRUPTION));
    }

    protected override void SingleTargetCastAfterFirstCorruption(SceneObject? source)
    {
        // The face is read at the first strike, not at the cast. If its second action is switched
        // off or missing, the bites simply go on alone.
        if (diceInstance?.ActionFace is { EnableSecondAction: true, SecondBattleAction: { } second } face)
            second.AreaCastTargetAmount(CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals, face.SecondModifiedActionValue, source);
    }
}

public sealed class PurifiedLightningAction : LightningAction
{
    /// <summary>Seconds from the sight of a strike to its blow, when the player sees any.</summary>
    public float VfxDelay { get; init; }

    /// <summary>What is seen has a pace of its own; only the first blow waits for it.</summary>
    public bool SequenceVFX { get; init; }

    public override void CastTargetAmount(SceneObject target, int timesAmount, SceneObject? source) =>
        SingleTargetCastDefault(target, timesAmount, CorruptPurifyAmountWithModifier, source);

    /// <summary>For callers that say how hard it strikes, and do something before, between and after.</summary>
    public void SingleTargetCastDefault(SceneObject target, int timesAmount, int purifyAmount, SceneObject? source,
        Action? onEachPurifyAction = null, Action? startAction = null, Action? afterAllLightningsAction = null)
    {
        ActivateSafeCriticalOmen(source);
        EnqueueAction(SingleTargetCast(target, timesAmount, purifyAmount, source, onEachPurifyAction, startAction, afterAllLightningsAction));
    }

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int timesAmount, SceneObject? source)
    {
        ActivateSafeCriticalOmen(source);
        EnqueueAction(MultipleTargetCast(targets, timesAmount, source));
    }

    private IEnumerator SingleTargetCast(SceneObject target, int timesAmount, int purifyAmount, SceneObject? source,
        Action? onEachPurifyAction, Action? startAction, Action? afterAllLightningsAction)
    {
        startAction?.Invoke();
        // A startAction gets a full Pause to be noticed before the strikes; without one, the end
        // of the step is enough.
        yield return startAction is null ? Wait.EndOfStep : Pause;
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        // Zero when effects are off, so nobody waits for what isn't shown. Take VfxDelay .2, a
        // pause of .35 and three strikes. Without SequenceVFX each strike is shown and then waited
        // for, so the blows fall at .2, .4 and .6. With it, VFXRoutine shows them at 0, .35 and .7
        // on its own, and the blows follow at .2, .55 and .9.
        var secondsToBlow = IsVFXEnabled() ? VfxDelay : 0;
        if (SequenceVFX && IsVFXEnabled())
        {
            RoutineHost.Instance.Run(VFXRoutine(timesAmount, target));
            yield return Wait.Seconds(secondsToBlow);
        }
        for (var i = 0; i < timesAmount; i++)
        {
            if (!SequenceVFX)
            {
                Show(target);
                if (secondsToBlow > 0) yield return Wait.Seconds(secondsToBlow);
            }
            PurifyAction.CastTargetAmountXTime(target, purifyAmount, source);
            onEachPurifyAction?.Invoke();
            // Where each strike has already waited for its own effect, that wait spaces the blows,
            // and a pause on top would stretch the series.
            if (SequenceVFX || secondsToBlow == 0) yield return Pause;
        }
        // Runs before the omen is switched off, so what it does at once still happens under it.
        afterAllLightningsAction?.Invoke();
        DeactivateSafeCriticalOmen();
    }

    private IEnumerator MultipleTargetCast(IReadOnlyList<SceneObject> targets, int timesAmount, SceneObject? source)
    {
        yield return Wait.EndOfStep;
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        for (var i = 0; i < timesAmount; i++)
        {
            foreach (var target in targets) SpawnVFX(GetVFXOwnerPosition(target), 3);
            if (IsVFXEnabled()) PlaySFX();
            PurifyAction.AreaCastTargetAmountXTime([.. targets], CorruptPurifyAmountWithModifier, source);
            yield return Pause;
        }
        DeactivateSafeCriticalOmen();
    }

    private IEnumerator VFXRoutine(int timesAmount, SceneObject target)
    {
        for (var i = 0; i < timesAmount; i++)
        {
            Show(target);
            yield return Pause;
        }
    }

    private void Show(SceneObject target)
    {
        SpawnVFX(GetVFXOwnerPosition(target), 4);
        if (IsVFXEnabled()) PlaySFX();
    }
}

/// <summary>A few strikes, each as strong as its face says.</summary>
public sealed class PurifyCorruptXTimesAction : BattleAction
{
    public PurifiedLightningAction? PurifiedLightningAction { get; init; }

    /// <summary>In place of the other one.</summary>
    public CorruptedLightningAction? CorruptedLightningAction { get; init; }

    public int TimesAmount { get; init; } = 2;

    /// <summary>A blessing of the ferryman adds strikes to it.</summary>
    public bool TwinSmash { get; init; }

    public override void CastTargetAmount(SceneObject target, int purifyCorruptAmount, SceneObject? source)
    {
        // The corrupting action wins if both are set. If it is null, PurifiedLightningAction must
        // be there, or the cast throws.
        if (CorruptedLightningAction is { } corrupting) corrupting.SingleTargetCastDefault(target, TimesAmount, purifyCorruptAmount, source);
        else PurifiedLightningAction!.SingleTargetCastDefault(target, TimesAmount + MoreTimes(activate: true), purifyCorruptAmount, source);
    }

    /// <summary>How often it strikes, and how many of the strikes a blessing gives.</summary>
    public Amount GetTimesAmount() => new(TimesAmount, MoreTimes(activate: false));

    /// <summary>
    /// The cast passes true and GetTimesAmount false, so that asking for the number doesn't
    /// activate the omen. No handler means 0. With TimesAmount 2 and an omen that returns 1, the
    /// cast strikes three times, and GetTimesAmount gives 2 and 1 apart. Corrupting strikes get no
    /// extra.
    /// </summary>
    private int MoreTimes(bool activate) =>
        TwinSmash && CorruptedLightningAction is null ? VizuvodadOmensHandler.Instance.RunicOarOmenAction?.Invoke(activate) ?? 0 : 0;
}
