namespace Ondrel.GameStates;

/// <summary>Dice that already lay on the table are thrown again.</summary>
public sealed class RerollingDiceState : GameState
{
    private Routine? heavierFall;

    /// <summary>Throws that the battle waits for. The last of them leads on.</summary>
    public int RollsUnderWay { get; set; }

    /// <summary>Dice that have been announced for these throws, be they in the air already or not.</summary>
    public IntReference DiceToRerollAmountIntReference { get; } = new();

    public List<DiceInstance> ThrownDice { get; } = [];

    public void ForgetThrownDice()
    {
        ThrownDice.Clear();
        DiceToRerollAmountIntReference.SetValue(0);
    }

    public override void OnReset()
    {
        RollsUnderWay = 0;
        ForgetThrownDice();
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
