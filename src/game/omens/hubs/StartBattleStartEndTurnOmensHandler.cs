using System.Collections;

namespace Ondrel;

/// <summary>
/// The hub for the start and end of battles and turns. It lets blessings act one after the other, so that each can be seen.
/// In a turn every check runs first, and queues its blessing's action if there is something to do.
/// </summary>
public sealed class StartBattleStartEndTurnOmensHandler : OmensHandler
{
    private const int FramesAfterChecks = 3;

    public static StartBattleStartEndTurnOmensHandler Instance => OmenHubs.Current.StartEnd;

    /// <summary>Seconds between two blessings: long enough for the first to have fired and been seen.</summary>
    public float TimeBetweenOmenFeedback => .7f;

    public Action? TwistedScrollOmenAction { get; set; }

    public List<Action> StartOfBattleBeforeSaviorPendantOmenActions { get; } = [];

    public Action? SaviorPendantOmenAction { get; set; }

    public List<Action> StartOfBattleOmenActions { get; } = [];

    public Action? BlazarDiskStartOfBattleOmenAction { get; set; }

    public List<Action> EndOfBattleOmenActions { get; } = [];

    /// <summary>The blessings that begin to count anew after each battle. All others carry their counters on.</summary>
    public List<OmenInstance> RestartEndBattleOmens { get; } = [];

    /// <summary>The same for those without an icon.</summary>
    public List<OmenData> RestartEndBattleOmensDifficultyLevel { get; } = [];

    /// <summary>Comes first in a turn, while the last turn's light shield is still up.</summary>
    public Action? BrightResonatorOmenAction { get; set; }

    public List<Action> StartOfTurnOmenCheckActivateActions { get; } = [];

    /// <summary>Queued for this turn only.</summary>
    public List<Action> StartOfTurnOmenActions { get; } = [];

    /// <summary>The blessings that begin to count anew in each turn.</summary>
    public List<OmenInstance> RestartStartTurnOmens { get; } = [];

    public List<Func<int>> DrawAdditionalDieOmenActions { get; } = [];

    public List<Action> EndOfTurnOmenCheckActivateActions { get; } = [];

    /// <summary>Queued for this turn only.</summary>
    public List<Action> EndOfTurnOmenActions { get; } = [];

    /// <summary>Set for this turn only.</summary>
    public Action? BrightResonatorEndOfTurnOmenAction { get; set; }

    /// <summary>Set for this turn only.</summary>
    public Action? PerpetualClockReceiveCorruptionOmenAction { get; set; }

    /// <summary>Runs in place of the discarding of the hand.</summary>
    public Action? PerpetualClockOmenAction { get; set; }

    public Func<int>? CrypticMementoOmenAction { get; set; }

    /// <summary>The hand stays at the end of the turn, and must-use dice can wait.</summary>
    public bool IsPerpetualClockOmenActive => PerpetualClockOmenAction is not null;

    private static DifficultyLevel AnomalyLevel => DifficultyLevels.Instance.AnomalyLevel;

    private float Pause => TimeBetweenOmenFeedback;

    public bool IsPerpetualClockOmenActiveActivateAction() => TryCall(PerpetualClockOmenAction);

    /// <summary>How much more corruption enemies can take in before they strike out of turn.</summary>
    public int GetCrypticMementoOmenActionAmount() => CrypticMementoOmenAction?.Invoke() ?? 0;

    public int GetDrawAdditionalDieAmountOmens() => DrawAdditionalDieOmenActions.Sum(static amount => amount());

    public IEnumerator ActivateStartOfBattleOmenActions()
    {
        foreach (var face in AnomalyLevel.GetDifficultyLevelPlayerStartingAction())
        {
            face.Activate();
            yield return Wait.Seconds(Pause / 2);
        }
        foreach (var starting in AnomalyLevel.GetDifficultyLevelPlayerStartingEffects())
        {
            BattleHandler.Instance.PlayerEffects!.AddEffect(starting.Effect!, starting.EffectAmount);
            yield return Wait.Seconds(Pause / 2);
        }
        yield return Play(TwistedScrollOmenAction);
        yield return Play(StartOfBattleBeforeSaviorPendantOmenActions);
        yield return Play(SaviorPendantOmenAction);
        yield return Play(StartOfBattleOmenActions);
        yield return Play([.. DuzuvOmensHandler.Instance.HeartFragmentStartOfBattleAction]);
        BlazarDiskStartOfBattleOmenAction?.Invoke();
    }

    public IEnumerator ActivateBrightResonatorOmenAction()
    {
        if (BrightResonatorOmenAction is null)
            yield break;
        yield return Wait.Seconds(Pause / 2);
        BrightResonatorOmenAction?.Invoke();
    }

    public IEnumerator ActivateStartOfTurnOmenActions()
    {
        Call(StartOfTurnOmenCheckActivateActions);
        yield return Wait.Frames(FramesAfterChecks);
        if (StartOfTurnOmenActions.Count > 0)
            yield return Wait.Seconds(Pause / 2);
        yield return Play(StartOfTurnOmenActions);
        StartOfTurnOmenActions.Clear();
    }

    /// <summary>The hand goes once all blessings have acted.</summary>
    public IEnumerator ActivateEndOfTurnOmenActions(Action? discardDiceAction)
    {
        Call(EndOfTurnOmenCheckActivateActions);
        yield return Wait.Frames(FramesAfterChecks);
        if (
            EndOfTurnOmenActions.Count > 0
            || PerpetualClockReceiveCorruptionOmenAction is not null
            || BrightResonatorOmenAction is not null
        )
            yield return Wait.Seconds(Pause / 2);
        yield return Play(EndOfTurnOmenActions);
        if (BrightResonatorEndOfTurnOmenAction is { } resonate)
        {
            yield return Wait.Seconds(Pause);
            resonate();
        }
        yield return Play(PerpetualClockReceiveCorruptionOmenAction);
        ClearEndOfTurnQueue();
        discardDiceAction?.Invoke();
    }

    public void RestartOmensStartOfPlayerTurn()
    {
        foreach (var icon in RestartStartTurnOmens)
        {
            icon.OmenData.Restart();
            icon.UpdateOmenCounter();
        }
    }

    public void RestartOmensEndOfBattle()
    {
        // A blessing that turns into another leaves the list, and the next one must not be skipped for that.
        Call([.. EndOfBattleOmenActions]);
        foreach (var icon in RestartEndBattleOmens)
        {
            icon.OmenData.Restart();
            icon.UpdateOmenCounter();
            icon.StopBlinkingFeedback();
        }
        foreach (var omen in RestartEndBattleOmensDifficultyLevel)
            omen.Restart();
    }

    public void SubscribeDifficultyLevelEveryXTurnsEffect() => AnomalyLevel.InitializeDifficultyLevelEveryXTurnsEffect();

    private void ClearEndOfTurnQueue()
    {
        EndOfTurnOmenActions.Clear();
        BrightResonatorEndOfTurnOmenAction = null;
        PerpetualClockReceiveCorruptionOmenAction = null;
    }

    /// <summary>By index, since an action may change the list that it stands in.</summary>
    private IEnumerator Play(List<Action> actions)
    {
        for (var i = 0; i < actions.Count; i++)
            yield return Play(actions[i]);
    }

    private IEnumerator Play(Action? action)
    {
        if (action is null)
            yield break;
        action();
        yield return Wait.Seconds(Pause);
    }
}
