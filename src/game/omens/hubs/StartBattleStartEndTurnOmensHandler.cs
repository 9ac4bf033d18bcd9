using System.Collections;

namespace Ondrel;

/// <summary>
/// The hub for the start and end of battles and turns. It lets blessings act one after the other, so that each can be seen.
/// In a turn every check runs first, and queues its blessing's action if there is something to do.
/// </summary>
public sealed class StartBattleStartEndTurnOmensHandler
{
    private const int FramesAfterChecks = 3;

    public static StartBattleStartEndTurnOmensHandler Instance => OmenHubs.Current.StartEnd;

    /// <summary>Seconds between two blessings: long enough for the first to have fired and been seen.</summary>
    public float TimeBetweenOmenFeedback => .7f;

    /// <summary>The first of all.</summary>
    public Hook<Action> TwistedScrollOmenAction { get; } = new();

    public Hook<Action> StartOfBattleBeforeSaviorPendantOmenActions { get; } = new();

    public Hook<Action> SaviorPendantOmenAction { get; } = new();

    public Hook<Action> StartOfBattleOmenActions { get; } = new();

    /// <summary>The last of all.</summary>
    public Hook<Action> BlazarDiskStartOfBattleOmenAction { get; } = new();

    public Hook<Action> EndOfBattleOmenActions { get; } = new();

    /// <summary>The blessings that begin to count anew after each battle. All others carry their counters on.</summary>
    public Hook<OmenInstance> RestartEndBattleOmens { get; } = new();

    /// <summary>The same for those without an icon.</summary>
    public Hook<OmenData> RestartEndBattleOmensDifficultyLevel { get; } = new();

    /// <summary>Comes first in a turn, while the last turn's light shield is still up.</summary>
    public Hook<Action> BrightResonatorOmenAction { get; } = new();

    public Hook<Action> StartOfTurnOmenCheckActivateActions { get; } = new();

    /// <summary>Queued for this turn only.</summary>
    public Hook<Action> StartOfTurnOmenActions { get; } = new();

    /// <summary>The blessings that begin to count anew in each turn.</summary>
    public Hook<OmenInstance> RestartStartTurnOmens { get; } = new();

    /// <summary>How many dice more each turn's draw brings, or fewer.</summary>
    public Hook<int> DrawAdditionalDieOmenActions { get; } = new();

    public Hook<Action> EndOfTurnOmenCheckActivateActions { get; } = new();

    /// <summary>Queued for this turn only.</summary>
    public Hook<Action> EndOfTurnOmenActions { get; } = new();

    /// <summary>Set for this turn only.</summary>
    public Action? BrightResonatorEndOfTurnOmenAction { get; set; }

    /// <summary>Set for this turn only.</summary>
    public Action? PerpetualClockReceiveCorruptionOmenAction { get; set; }

    /// <summary>The hand stays at the end of the turn, and must-use dice can wait.</summary>
    public Hook<OmenData> PerpetualClockOmenAction { get; } = new();

    /// <summary>An enemy gets its bar in the middle of a battle: how much corruption it can take in before it strikes out of turn.</summary>
    public Hook<Func<int, int>> CrypticMementoOmenAction { get; } = new();

    private static DifficultyLevel AnomalyLevel => DifficultyLevels.Instance.AnomalyLevel;

    private float Pause => TimeBetweenOmenFeedback;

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
        yield return Play(DuzuvOmensHandler.Instance.HeartFragmentStartOfBattleAction);
        BlazarDiskStartOfBattleOmenAction.Call();
    }

    public IEnumerator ActivateBrightResonatorOmenAction()
    {
        if (!BrightResonatorOmenAction.IsHeld)
            yield break;
        yield return Wait.Seconds(Pause / 2);
        BrightResonatorOmenAction.Call();
    }

    public IEnumerator ActivateStartOfTurnOmenActions()
    {
        StartOfTurnOmenCheckActivateActions.Call();
        yield return Wait.Frames(FramesAfterChecks);
        if (StartOfTurnOmenActions.Any())
            yield return Wait.Seconds(Pause / 2);
        yield return Play(StartOfTurnOmenActions);
        StartOfTurnOmenActions.Clear();
    }

    /// <summary>The hand goes once all blessings have acted.</summary>
    public IEnumerator ActivateEndOfTurnOmenActions(Action? discardDiceAction)
    {
        EndOfTurnOmenCheckActivateActions.Call();
        yield return Wait.Frames(FramesAfterChecks);
        if (EndOfTurnOmenActions.Any() || PerpetualClockReceiveCorruptionOmenAction is not null || BrightResonatorOmenAction.IsHeld)
            yield return Wait.Seconds(Pause / 2);
        yield return Play(EndOfTurnOmenActions);
        yield return Play(BrightResonatorEndOfTurnOmenAction);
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
        foreach (var act in EndOfBattleOmenActions.ToArray())
            act();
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

    private IEnumerator Play(Hook<Action> actions)
    {
        foreach (var act in actions)
            yield return Play(act);
    }

    /// <summary>A blessing may win the battle, and then the next can't lose it any more.</summary>
    private IEnumerator Play(Action? action)
    {
        if (action is null || CurrentCorruptedAnimals.Instance.IsDecided)
            yield break;
        action();
        yield return Wait.Seconds(Pause);
    }
}
