/*
 * Fills the inherited Activations list with the steps that open the player's turn, then hands over
 * to the dice draw. Counters kept per turn are reset before the list is filled, so the steps start
 * from fresh ones. Enemies react in the two steps before the draw phase, but not in the closing
 * one, which belongs to the player and the sentinels.
 */
using System.Collections;

namespace Ondrel.GameStates;

/// <summary>What happens before the player draws: the turn begins for effects, blessings and sentinels.</summary>
public sealed class StartPlayerTurnState() : ActivationsState("Start Turn")
{
    protected override float SecondsBeforeHandingOver => .3f;

    protected override IEnumerator Prepare()
    {
        Debug.Log("============================== PLAYER TURN ==================================");
        var virtues = PlayerCurrentRunes.Instance;
        // With the fallen star, runes used in earlier turns stay marked as used.
        if (!virtues.PlayerHaveFallenStar)
            virtues.UsedRuneIndexes.Clear();
        yield return Wait.EndOfStep;
        Omens.RestartOmensStartOfPlayerTurn();
        PlayerDiceHolder.Instance.RestartEffectsPerTurnCounters();
        Activations.AddRange([
            Omens.ActivateBrightResonatorOmenAction(),
            React(static unit => unit.OnBeforeBeforeDrawDicePhaseEffect(), Player, Sentinels, Enemies),
            OnBeforeDrawDicePhaseEffects(),
            Omens.ActivateStartOfTurnOmenActions(),
            RunModifiersManager.Instance.ActivateStartOfTurnRunModifierActions(),
            PlayerAndCompanionsStartTurnActivation(),
        ]);
    }

    protected override void HandOver()
    {
        States.SetState(States.DrawDiceState);
        PlayerCurrentRunes.Instance.OnUpdatePlayerCorruption.Raise();
    }

    private static void LogSentinels()
    {
        Debug.Log($"Sentinels of the run: {CurrentCompanions.Instance.RuntimeCompanions.Count}");
        Debug.Log($"Active sentinels: {CurrentCompanions.Instance.ActiveCompanions.Count}");
    }

    private static IEnumerator PlayerAndCompanionsStartTurnActivation()
    {
        LogSentinels();
        yield return React(static unit => unit.OnStartTurnEffects(), Player, Sentinels);
    }

    private static IEnumerator OnBeforeDrawDicePhaseEffects()
    {
        LogSentinels();
        yield return React(static unit => unit.OnBeforeDrawDicePhaseEffects(), Player, Sentinels, Enemies);
        // Under this modifier the broken sentinels' counters are not checked, so no repair is
        // waited for.
        if (RunModifiersManager.Instance.MalfunctioningSentinelsRunModifierActive)
            yield break;
        var broken = CurrentCompanions.Instance.DecayedCompanions;
        var seconds = 0f;
        // Counting down keeps the indexes still to come valid, even if a check takes this sentinel
        // off the list.
        for (var i = broken.Count - 1; i >= 0; i--)
        {
            var sentinel = broken[i].Sentinel;
            var isRepaired = sentinel.CheckSentinelBrokenTurnsCounter();
            // Delays replace each other and don't add up: with .8 at index 1 and .5 at index 0,
            // the wait is .5. Without a repair it stays 0 and is skipped.
            if (isRepaired)
                seconds = sentinel.SentinelAutoRepairHUD.CompanionRepairedAutomaticallyDelayForStartPlayerTurnState;
        }
        if (seconds > 0)
            yield return Wait.Seconds(seconds);
    }
}
