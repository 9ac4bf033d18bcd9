namespace Ondrel.GameStates;

/// <summary>Dice that already lay on the table are thrown again.</summary>
public sealed class RerollingDiceState : GameState
{
    private Routine? heavierFall;

    /// <summary>Throws that the battle waits for. The last of them leads on.</summary>
    public int RollsUnderWay { get; set; }

    /// <summary>Throws that overlap come home together.</summary>
    public ThrownDice ThrownDice { get; } = new();

    public override void OnReset()
    {
        RollsUnderWay = 0;
        ThrownDice.Clear();
    }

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
