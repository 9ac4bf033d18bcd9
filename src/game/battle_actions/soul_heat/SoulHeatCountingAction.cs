namespace Ondrel.BattleActions;

/// <summary>Reads the heat as a number: Ravavi's own, or that of her oracle.</summary>
public abstract class SoulHeatCountingAction : BattleAction
{
    public bool IsEvilSoulHeatBased { get; init; }

    public bool ResetSoulHeatAfterUse { get; init; }

    public int Counter => IsEvilSoulHeatBased ? EvilSoulHeat.Instance.EvilSoulHeatCounter : SoulHeat.Instance.SoulHeatCounter;

    protected void ResetCounter()
    {
        if (IsEvilSoulHeatBased)
            EvilSoulHeat.Instance.ResetSoulHeat();
        else
            SoulHeat.Instance.Spend();
    }
}
