/*
 * Runs the opening of a battle as one routine, from the start panel to the first turn. Open takes
 * one of three ways in and raises the events for panel and music; then the turns are set up, the
 * enemies play their feedbacks, and the start-of-battle blessings and run modifiers act. Each step
 * is yielded before the next, so their order here is the order in play. IsOpening covers the whole
 * stretch, and TurnManager takes over at its end unless the death state has come up.
 */
using System.Collections;

namespace Ondrel.GameStates;

/// <summary>The battle opens: the enemies show what they bring along, then the first turn begins.</summary>
public sealed class InitializeBattleState : GameState
{
    private const float ShakePower = .25f,
        ShakeSeconds = .8f;

    public VoidEvent OnShowBattleStartPanel { get; } = new();

    public VoidEvent OnPlayBattleBGM { get; } = new();

    public VoidEvent OnPlayBossBattleBGM { get; } = new();

    /// <summary>Until the first turn begins. A blessing may free an enemy meanwhile, so the queue can run within the opening.</summary>
    public bool IsOpening { get; private set; }

    private static List<SceneObject> Enemies => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;

    public override void OnStartState()
    {
        base.OnStartState();
        IsOpening = true;
        RoutineHost.Instance.Run(InitializeBattleRoutine());
    }

    private IEnumerator InitializeBattleRoutine()
    {
        yield return Open();
        TurnManager.Instance.InitializeTurnsBattle();
        // The enemies play at the same time, so the longest one counts: with .5 and 1.2 seconds,
        // the wait below is 1.8. DefaultIfEmpty turns an empty list into a single 0, where Max
        // could throw, and 0 skips that wait.
        var showing = Enemies.Select(static enemy => Feedbacks(enemy).GetTotalTimeEffectFeedbacksAnimation()).DefaultIfEmpty().Max();
        yield return Wait.Seconds(1.2);
        foreach (var enemy in Enemies)
            Feedbacks(enemy).Play();
        if (showing > 0)
            yield return Wait.Seconds(showing + .6);
        yield return StartBattleStartEndTurnOmensHandler.Instance.ActivateStartOfBattleOmenActions();
        yield return RunModifiersManager.Instance.ActivateStartOfBattleRunModifierActions();
        yield return Wait.Seconds(.3);
        // Blessings can leave the queue at work, and the first turn must not cut into it. Death
        // ends this wait early, and the check below then withholds the turn.
        while (States.ActionsQueueState.IsExecuting && !States.IsOnDeathState)
            yield return null;
        IsOpening = false;
        if (!States.IsOnDeathState)
            TurnManager.Instance.InitializeTurn();
    }

    /// <summary>The goddess has made her own entrance, with her own music.</summary>
    private IEnumerator Open()
    {
        if (BattleHandler.Instance.IsOnOndrelFirstPhaseBattle())
        {
            ShowStart();
            yield break;
        }
        if (TurnManager.Instance.AmbushBattle)
            BattleHandler.Instance.OnShowThenHideDialogueCustomizedPlayer.Raise(UnitDialogue.GetLocalizedDialogue("AmbushNoticed"));
        var hasEntrance = CurrentCorruptedAnimals.Instance.IsAnyEnemyWithStartOfBattleSFX();
        // An entrance that nobody would notice falls through to the plain opening, which spares
        // the player its 2.5 seconds of waiting.
        if (hasEntrance && IsEntranceNoticed())
        {
            yield return MakeEntrance();
            yield break;
        }
        if (!MapHandler.Instance.IsTutorialSetup)
            PlayMusic();
        ShowStart();
        yield return Wait.Seconds(.4);
    }

    private IEnumerator MakeEntrance()
    {
        yield return Wait.Seconds(.5);
        CurrentCorruptedAnimals.Instance.IsAnyEnemyWithStartOfBattleSFXPlayIt();
        if (BattleCorruptedAnimals.Current.CorruptedAnimals[0].UnitsMiscData?.StartOfBattleVFX is { } effect)
            VFXHandler.InstanceOrNull?.SpawnVFX(effect);
        ScreenShake.Instance.OnScreenShake.Raise(ShakePower, ShakeSeconds);
        yield return Wait.Seconds(2);
        ShowStart();
        PlayMusic();
    }

    /// <summary>Whoever has switched off everything that would announce the enemy does not wait for it.</summary>
    private static bool IsEntranceNoticed() =>
        SaveSystem.Instance.IsSFXEnabled() || SaveSystem.Instance.ScreenShakeSetting.Load() || VFXHandler.AreEffectsOn;

    private void ShowStart()
    {
        // All three ways through Open pass here once, so the battle speed is set whichever was
        // taken.
        OnShowBattleStartPanel.Raise();
        GameplayHandler.Instance.SetTimeScaleSpeedBasedOnBattleSpeed();
    }

    private void PlayMusic() => (MapHandler.Instance.BossBattle ? OnPlayBossBattleBGM : OnPlayBattleBGM).Raise();

    private static UnitFeedbackHandler Feedbacks(SceneObject enemy) => enemy.Get<UnitFeedbackHandler>()!;
}
