using System.Collections;

namespace Ondrel.GameStates;

/// <summary>What happens once the player has ended his turn, or the battle is decided: then it leads on to its end.</summary>
public sealed class EndPlayerTurnState() : ActivationsState("End Turn", secondsBeforeHandingOver: .2f)
{
    private bool corruptionSourcePurged,
        calmTriggered;

    public VoidEvent OnPlayerBattleVictory { get; } = new();

    public SoundEvent? EndTurnButtonSFX { get; set; }

    /// <summary>The hand is swept off the table.</summary>
    public SoundEvent? DiscardDiceEndTurnSFX { get; set; }

    private bool IsEndOfBattle => corruptionSourcePurged || !CurrentCorruptedAnimals.Instance.IsAnyEnemyActive();

    public void OnCorruptionSourcePurged() => corruptionSourcePurged = true;

    /// <summary>The player keeps his hand this time.</summary>
    public void SetCalmTriggered() => calmTriggered = true;

    public override void OnReset()
    {
        base.OnReset();
        corruptionSourcePurged = calmTriggered = false;
    }

    /// <summary>Timeless dice stay until the battle is over. Tells whether any went.</summary>
    public bool DiscardAllDiceFromHand()
    {
        var dice = PlayerDiceManager.Instance.GetAllDicesFromHand();
        if (!IsEndOfBattle)
        {
            var isKept =
                RunModifiersManager.Instance.TimeDistortionRunModifier || Omens.IsPerpetualClockOmenActiveActivateAction() || calmTriggered;
            calmTriggered = false;
            if (isKept)
                return false;
            dice.RemoveAll(static die => die.DisableDiscard);
        }
        if (dice.Count == 0)
            return false;
        if (!IsEndOfBattle)
            SFXHandler.InstanceOrNull?.PlaySFX(DiscardDiceEndTurnSFX);
        DiceChannels.Current.OnDiscardUsedDicesWithoutExhaustEndOfTurn.Raise(dice);
        PlayerDiceManager.Instance.UpdateDiceInHandPosition(null);
        return true;
    }

    protected override IEnumerator Prepare()
    {
        GameplayHandler.Instance.SetTimeScaleSpeedBasedOnBattleSpeed();
        Debug.Log("============================== END PLAYER TURN ==================================");
        yield return Wait.EndOfStep;
        Activations.Add(ActivateEndOfTurnOmenActionsAndDiscardDice());
        if (IsEndOfBattle)
        {
            Activations.Add(WinBattle());
            yield break;
        }
        Activations.Add(
            React([.. Player, .. Sentinels, .. Enemies], static unit =>
                unit is CorruptedAnimalEffects enemy ? enemy.EndPlayerTurnEffects() : unit.OnEndTurnEffects()
            )
        );
        Activations.Add(React([.. Sentinels, .. Player], static unit => unit.OnEndTurnDecreaseEffects()));
    }

    protected override void HandOver()
    {
        if (!IsEndOfBattle)
        {
            if (BattleHandler.Instance.PlayerEffects?.IsHourglassMirageTurnActive() != true)
                TurnManager.Instance.StartNextTurn();
        }
        else if (DiscardAllDiceFromHand())
            InvokeAlternatives.Invoke(RoutineHost.Instance, .3f, States.TryEnterEndOfBattleStateFirstTimeOnly);
        else
            States.TryEnterEndOfBattleStateFirstTimeOnly();
    }

    /// <summary>Blessings act on the hand before it goes.</summary>
    private IEnumerator ActivateEndOfTurnOmenActionsAndDiscardDice()
    {
        if (!IsEndOfBattle)
        {
            SFXHandler.InstanceOrNull?.PlaySFX(EndTurnButtonSFX);
            if (Omens.EndOfTurnOmenCheckActivateActions.Count > 0)
            {
                yield return Omens.ActivateEndOfTurnOmenActions(() => DiscardAllDiceFromHand());
                yield break;
            }
        }
        if (DiscardAllDiceFromHand())
            yield return Wait.Seconds(.1);
    }

    private IEnumerator WinBattle()
    {
        OnPlayerBattleVictory.Raise();
        BattleHandler.Instance.PlayerEffects?.OnEndOfBattleEffects();
        yield return Wait.Seconds(.5);
    }
}
