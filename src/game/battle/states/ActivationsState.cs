using System.Collections;

namespace Ondrel.GameStates;

/// <summary>
/// A part of the round whose activations go through the queue one at a time: the end of the queue leads back here for the
/// next. So everything that one of them causes has happened before the next begins.
/// </summary>
public abstract class ActivationsState(string whose) : GameState
{
    protected const float SecondsToSeeEffects = .3f;

    private bool isPreparing;

    /// <summary>It has begun and not handed over yet, whatever state is entered in between.</summary>
    public bool IsUnderWay { get; private set; }

    protected static StartBattleStartEndTurnOmensHandler Omens => StartBattleStartEndTurnOmensHandler.Instance;

    protected static IEnumerable<UnitEffects> Player => BattleHandler.Instance.PlayerEffects is { } player ? [player] : [];

    protected static IEnumerable<UnitEffects> Sentinels => CurrentCompanions.Instance.ActiveCompanions.Select(static unit => unit.Effects);

    protected static IEnumerable<UnitEffects> Enemies =>
        CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Select(static unit => unit.Effects);

    protected List<IEnumerator> Activations { get; } = [];

    protected virtual float SecondsBeforeHandingOver => 0;

    /// <summary>What has happened since leaves no place for the rest of the list, and another is made.</summary>
    protected virtual bool IsOutdated => false;

    public override void OnReset()
    {
        Activations.Clear();
        IsUnderWay = false;
        isPreparing = false;
    }

    public override void OnStartState()
    {
        base.OnStartState();
        if (isPreparing)
            return;
        if (!IsUnderWay || IsOutdated)
            RoutineHost.Instance.Run(Begin());
        else
            ActivateNext();
    }

    /// <summary>Fills the list.</summary>
    protected abstract IEnumerator Prepare();

    /// <summary>All of them are over.</summary>
    protected abstract void HandOver();

    private IEnumerator Begin()
    {
        Activations.Clear();
        IsUnderWay = true;
        isPreparing = true;
        yield return Prepare();
        isPreparing = false;
        ActivateNext();
    }

    private void ActivateNext()
    {
        if (Activations.Count == 0)
        {
            Say("No more activations");
            RoutineHost.Instance.Run(Leave());
            return;
        }
        Say($"Activating Next {whose} Activation");
        Say($"{whose.Replace(" ", "")}Activations: {Activations.Count}");
        States.ActionsQueueState.EnqueueAction(Activations.PopFirst(), ignoreNextRunActionWaitForFrames: true);
    }

    /// <summary>If something has to be played first after all, the end of the queue leads back here.</summary>
    private IEnumerator Leave()
    {
        if (SecondsBeforeHandingOver > 0)
            yield return Wait.Seconds(SecondsBeforeHandingOver);
        if (States.CurrentState != this)
            yield break;
        IsUnderWay = false;
        HandOver();
    }

    /// <summary>
    /// The units of all groups react at once; if any did, there is a moment to see it. Who belongs to a group is asked only
    /// when its turn comes, since units arrive and leave between activations.
    /// </summary>
    protected static IEnumerator React(Func<UnitEffects, bool> react, params IEnumerable<UnitEffects>[] groups)
    {
        var hasReacted = false;
        foreach (var unit in groups.SelectMany(static group => group.ToArray()))
            hasReacted |= react(unit);
        if (hasReacted)
            yield return Wait.Seconds(SecondsToSeeEffects);
    }
}
