/*
 * Casts a number of strikes, each on a unit drawn at random from a list, as one routine on the
 * battle queue. The public casts all lead to CastVariableAndTimesAmount, which settles the list,
 * activates the safe critical omen and enqueues the routine. That runs the caller's callbacks
 * around DefaultCast, which drops fallen units before each strike and stops early when nobody is
 * left or the storm is over. Subclasses supply the units, and Corrupt chooses which of the two
 * actions strikes.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Each of its strikes hits somebody else, if fate will. It ends with the last who can be hit.</summary>
public abstract class RandomLightningAction : LightningAction
{
    public bool Corrupt { get; init; }

    /// <summary>One strike, unless the strikes <see cref="Corrupt"/>.</summary>
    public PurifyAction? PurifyAction { get; init; }

    public CorruptAction? CorruptAction { get; init; }

    /// <summary>
    /// The mantis's rain of meteors: her effects and blessings answer it, and other casters have the second visual effect.
    /// </summary>
    public bool MeteorRain { get; init; }

    public bool IgnoreElectrostaticField { get; init; }

    /// <summary>A corrupting strike is seen before it lands.</summary>
    public bool SpawnVFXAndDelayBetweenPurifyCorruptEarly { get; init; }

    public bool PlaySFXEvenWithoutVFXEnabled { get; init; }

    /// <summary>Seconds from the sight of a coming strike to its sound.</summary>
    public float DelayToSFX { get; init; }

    public override bool IsPurifying => !Corrupt;

    protected static List<SceneObject> Enemies => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;

    private static BattleHandler Battle => BattleHandler.Instance;

    public override void CastAmount(int actionAmount, SceneObject? source) => CastVariableTimes(actionAmount, source);

    /// <summary>Each strike is as hard as the action says.</summary>
    public void CastVariableTimes(
        int timesAmount,
        SceneObject? source,
        List<SceneObject>? units = null,
        Action? afterLightningAction = null,
        Action? rightAfterLastLightningAction = null,
        float delayToStart = 0,
        Action? beforeDelayAction = null
    ) =>
        CastVariableAndTimesAmount(
            timesAmount,
            CorruptPurifyAmountWithModifier,
            source,
            units,
            afterLightningAction,
            rightAfterLastLightningAction,
            delayToStart,
            beforeDelayAction
        );

    /// <summary>Strikes the action's own units, unless it is given others. Such a list is used up: a unit that falls leaves it.</summary>
    public void CastVariableAndTimesAmount(
        int timesAmount,
        int purifyCorruptAmount,
        SceneObject? source,
        List<SceneObject>? units = null,
        Action? afterLightningAction = null,
        Action? rightAfterLastLightningAction = null,
        float delayToStart = 0,
        Action? beforeDelayAction = null
    )
    {
        // Settled at the call, before the queue reaches the cast. Units that fall in between are
        // dropped by IsAnybodyLeft before the first strike.
        units ??= GetUnits();
        ActivateSafeCriticalOmen(source);
        Queue.EnqueueAction(Cast());

        IEnumerator Cast()
        {
            beforeDelayAction?.Invoke();
            if (delayToStart > 0)
                yield return Wait.Seconds(delayToStart);
            yield return DefaultCast(timesAmount, purifyCorruptAmount, units, source, rightAfterLastLightningAction);
            // Comes after the strikes however they ended, by count, by lack of units or by the end
            // of the storm, and before the caller's callback, which thus runs with the omen
            // already off.
            DeactivateSafeCriticalOmen();
            afterLightningAction?.Invoke();
        }
    }

    /// <summary>A new list of those that a strike may hit.</summary>
    protected abstract List<SceneObject> GetUnits();

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        // Strike uses the chosen action without a null check, so the one that Corrupt selects must
        // be set. The other may stay empty.
        check.That(
            Corrupt ? CorruptAction is not null : PurifyAction is not null,
            $"{(Corrupt ? nameof(CorruptAction) : nameof(PurifyAction))} is missing"
        );
    }

    private IEnumerator DefaultCast(
        int timesAmount,
        int amount,
        List<SceneObject> units,
        SceneObject? source,
        Action? rightAfterLastLightningAction
    )
    {
        var isAlly = Battle.IsSourcePlayerOrCompanions(source);
        if (Zarove && MeteorRain && isAlly && ZaroveOmensHandler.Instance.MeteorShieldOmenAction.IsHeld)
        {
            ZaroveOmensHandler.Instance.MeteorShieldOmenAction.Call();
            yield return Wait.Seconds(1.5);
        }
        yield return Wait.EndOfStep;
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        // Null for casters who are not allies and for actions that ignore the field. A null stays
        // null for the whole cast, as the loop searches again only while it has a bearer.
        var field = isAlly && !IgnoreElectrostaticField ? FindField(units) : null;
        // IsAnybodyLeft also cleans the list, so it has to run before each draw: PickRandom then
        // sees only units that can still be hit, and at least one of them.
        for (var i = 0; i < timesAmount && IsAnybodyLeft(units); i++)
        {
            if (IsStormOver(source))
            {
                // The strike that would have made this call will not come, so it is made here
                // before the loop is left.
                rightAfterLastLightningAction?.Invoke();
                break;
            }
            // Purifying strikes look for the field anew each time; corrupting ones stay with its first bearer.
            if (field is not null && !Corrupt)
                field = FindField(units);
            // Drawn even if the field then overrides it, so the seeded sequence moves on alike
            // with and without a field.
            var drawn = units.PickRandom(seeded: true);
            // A corrupting cast keeps its first bearer, who may have fallen and left the list
            // since. The draw stands in that case.
            var target = field is not null && units.Contains(field) ? field : drawn;
            var isLast = i == timesAmount - 1;
            var isEarly = SpawnVFXAndDelayBetweenPurifyCorruptEarly && IsVFXEnabled();
            if (isEarly && Corrupt)
            {
                // The early order is show, pause, blow. Otherwise the blow comes first, then the
                // show and the pause.
                ShowComing(target, isAlly);
                yield return PauseAfter(isLast);
            }
            Strike(target, amount, source, isAlly);
            if (!isEarly)
            {
                ShowLanded(target);
                yield return PauseAfter(isLast);
            }
        }

        // The callback runs as the last pause begins, not when it is over. In the early order that
        // is after the last show but before its blow.
        Wait PauseAfter(bool isLast)
        {
            if (isLast)
                rightAfterLastLightningAction?.Invoke();
            return Pause;
        }
    }

    private static SceneObject? FindField(List<SceneObject> units) => units.Find(static unit => unit.Effects.IsElectrostaticField());

    private void ShowComing(SceneObject target, bool isAlly)
    {
        if (MeteorRain && !isAlly)
            SpawnSecondVFXOn(target);
        else
            SpawnVFXOn(target);
        InvokeAlternatives.InvokeNowOrLater(DelayToSFX, PlaySFX);
    }

    private void ShowLanded(SceneObject target)
    {
        SpawnVFXOn(target);
        // An action with the early flag gets here only while visual effects are off, and this
        // condition still gives it its sound.
        if (IsVFXEnabled() || PlaySFXEvenWithoutVFXEnabled || SpawnVFXAndDelayBetweenPurifyCorruptEarly)
            PlaySFX();
    }

    private void Strike(SceneObject target, int amount, SceneObject? source, bool isAlly)
    {
        if (!Corrupt)
        {
            PurifyAction!.CastTargetAmountXTime(target, amount, source);
            return;
        }
        // Null unless an ally casts the meteor rain, which skips both calls on it. One effect is
        // asked before the blow and the other after it, so the order of these lines matters.
        var player = MeteorRain && isAlly ? Battle.PlayerEffects : null;
        player?.IsPlayerSkyPiercerActivateIt();
        CorruptAction!.CastTargetAmountXTime(target, amount, source, CorruptionPurifyModifierEnum.NONE);
        player?.IsPlayerChargingAntennasActivateIt(target);
    }

    private bool IsAnybodyLeft(List<SceneObject> units)
    {
        units.RemoveAll(static unit => !unit.IsActive || unit.Corruption.IsDefeated());
        // Purifying also needs an active enemy. With two units left in the list and no enemy
        // active, a purifying cast ends while a corrupting one goes on.
        return units.Count > 0 && (Corrupt || Enemies.Count > 0);
    }
}

public sealed class RandomAllTargetsLightningAction : RandomLightningAction
{
    /// <summary>
    /// These units don't come from Enemies, so a list that isn't empty doesn't prove that an enemy
    /// is left. IsAnybodyLeft checks that apart.
    /// </summary>
    protected override List<SceneObject> GetUnits() => CurrentActiveUnits.Instance.GetCurrentActiveUnits();
}
