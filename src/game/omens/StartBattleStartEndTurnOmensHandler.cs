namespace Ondrel;

/// <summary>Asked at the turning points of a battle for what blessings do there.</summary>
public sealed class StartBattleStartEndTurnOmensHandler
{
    public static StartBattleStartEndTurnOmensHandler Instance => World.Current.Get<StartBattleStartEndTurnOmensHandler>();

    public int GetDrawAdditionalDieAmountOmens() => 0;
}
