namespace Ondrel.GameStates;

/// <summary>Dice that already lay on the table are thrown again.</summary>
public sealed class RerollingDiceState : GameState
{
    private Routine? heavierFall;

    public override void OnStartState()
    {
        GameplayHandler.Instance.SetTimeScaleSpeedBasedOnBattleSpeed();
        base.OnStartState();
        heavierFall = DiceGravity.IncreaseLater();
    }

    public override void OnEndState()
    {
        heavierFall?.Stop();
        DiceGravity.Reset();
        base.OnEndState();
    }
}
