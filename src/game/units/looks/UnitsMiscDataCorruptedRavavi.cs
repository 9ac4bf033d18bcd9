namespace Ondrel;

/// <summary>The oracle's soul heats up with every purifying of the player's turn, and cools only after it has boiled over.</summary>
public sealed class UnitsMiscDataCorruptedRavavi : UnitsMiscData
{
    private static EvilSoulHeat Heat => EvilSoulHeat.Instance;

    public override void OnEndOfAllTurns()
    {
        if (Heat.EvilSoulHeatCounter == EvilSoulHeat.EvilSoulHeatMaxCounter)
            Heat.ResetSoulHeat();
    }

    public override void CustomOnPurifyEffects()
    {
        var turns = TurnManager.Instance;
        if (turns.CurrentTurn == turns.PlayerTurn)
            Heat.ModifyEvilSoulHeat(1);
    }
}
