namespace Ondrel.BattleActions;

/// <summary>Trades dice for as many new ones, and a Light Shield for each.</summary>
public sealed class CleromancyAction : GiveUpDiceAction
{
    public DefaultEffectAction LightShieldAction { get; init; } = null!;

    public int AmountOfLightShieldPerDice { get; init; } = 1;

    protected override CustomBattleActionDescription DefaultDescription => new CleromancyCustomDescription();

    public override void Cast(SceneObject? source)
    {
        var count = DiceList.Count;
        States.SetActionQueueLock(true);
        LightShieldAction.DefaultCast(BattleHandler.Instance.PlayerSceneObject!, AmountOfLightShieldPerDice * count, source);
        // First, so that a draw for which the bag runs short finds them on the pile.
        DiscardChosenDice();
        States.DrawDiceState.DrawActionCast(count, spectralHarvesterDraw: false);
        ResetVariables();
    }
}
