namespace Ondrel;

/// <summary>Asked at the turning points of a battle for what blessings do there.</summary>
public sealed class StartBattleStartEndTurnOmensHandler
{
    public static StartBattleStartEndTurnOmensHandler Instance => World.Current.Get<StartBattleStartEndTurnOmensHandler>();

    /// <summary>How much more corruption enemies can take in before they strike out of turn.</summary>
    public int GetCrypticMementoOmenActionAmount() => 0;

    public int GetDrawAdditionalDieAmountOmens() => 0;
}
