using System.Collections;

namespace Ondrel.GameStates;

/// <summary>What happens before the player draws: the turn begins for effects, blessings and sentinels.</summary>
public sealed class StartPlayerTurnState() : ActivationsState("Start Turn", secondsBeforeHandingOver: .3f)
{
    /// <summary>The turn's activations are over.</summary>
    public VoidEvent OnUpdatePlayerCorruption { get; } = new();

    protected override IEnumerator Prepare()
    {
        Debug.Log("============================== PLAYER TURN ==================================");
        var virtues = PlayerCurrentRunes.Instance;
        if (!virtues.PlayerHaveFallenStar)
            virtues.UsedRuneIndexes.Clear();
        yield return Wait.EndOfStep;
        Omens.RestartOmensStartOfPlayerTurn();
        PlayerDiceHolder.Instance.RestartEffectsPerTurnCounters();
        Activations.AddRange([
            Omens.ActivateBrightResonatorOmenAction(),
            React([.. Player, .. Sentinels, .. Enemies], static unit => unit.OnBeforeBeforeDrawDicePhaseEffect()),
            React([.. Player, .. Sentinels, .. Enemies], static unit => unit.OnBeforeDrawDicePhaseEffects()),
            Omens.ActivateStartOfTurnOmenActions(),
            RunModifiersManager.Instance.ActivateStartOfTurnRunModifierActions(),
            React([.. Player, .. Sentinels], static unit => unit.OnStartTurnEffects()),
        ]);
    }

    protected override void HandOver()
    {
        States.SetState(States.DrawDiceState);
        OnUpdatePlayerCorruption.Raise();
    }
}
